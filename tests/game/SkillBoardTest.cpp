#include <gtest/gtest.h>

#include <algorithm>
#include <string>

#include "game/logic/fight/FightEvents.h"
#include "game/logic/skill/SkillSystem.h"
#include "launch/ui/ui_util.h"
#include "tests/game/TestGame.h"

namespace {

// The boards in battle are narrow: a name may take a line for each of its words, but none is broken in two.
TEST(SkillBoardTest, NamesStandThereInWholeWords) {
  constexpr int FIRST = 201, LAST = 299, PET = 101;
  constexpr float LINE = 18;
  TestGame game;
  SetRichDisplayerWrapWord(true);  // as in each English client
  int named = 0;
  for (int skill = FIRST; skill <= LAST; ++skill) {
    if (!SkillSystem::getInstance().isSkillShowBoard(skill)) continue;
    FireEvent(COMBAT_SKILL_CAST, {.skillId = skill, .entryId = PET});
    game.engine.pass(0.5);
    auto& name = dynamic_cast<RichDisplayer&>(game.at("FightSkillBoardFrame/skillBoard1/skillBoard1name"));
    const std::string text = name.plainText();
    EXPECT_LE(name.textSize().h, LINE * float(1 + std::ranges::count(text, ' '))) << text;
    game.engine.pass(3);  // the board has left
    ++named;
  }
  EXPECT_GT(named, 0);
}

}  // namespace
