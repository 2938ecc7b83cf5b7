// Words for battles.

#include "engine/core/Find.h"
#include "engine/core/Format.h"
#include "game/logic/fight/FightSystem.h"
#include "game/net/Campaign.h"
#include "game/net/GameNetDispatcher.h"
#include "story/Word.h"

namespace {

using story::Line;
using story::Player;

// One that still runs ends first.
void enter(Player& player, Line& line) {
  const int stage = int(engine::readNumber(line.word()).value_or(0));
  FightSystem& fights = FightSystem::getInstance();
  if (fights.isFight()) {
    player.engine.call("story", [&] { fights.forceEndFight(); });
    player.wait(0.5);
  }
  player.engine.call("story", [&] { Send<C2G_FIGHT_ENTER_CAMPAIGN>({stage}); });
  const auto runs = [&fights] { return fights.isFight() && !fights.isFightEnding(); };
  for (int i = 0; i < 20 && !runs(); ++i) player.wait(0.1);
  story::expect(runs(), "the battle does not begin");
}

const story::Word WORDS[] = {
    {"fight", enter},  // of the campaign, by its stage
    {"freeze",
     [](Player& p, Line& l) {  // as the tutorial does, until the player presses that card
       const int card = int(engine::readNumber(l.word()).value_or(0));
       p.engine.call("story", [&] { FireEvent(COMBAT_GUIDE_FREEZE, {.isFreeze = true, .windowIndex = card}); });
     }},
};

}  // namespace
