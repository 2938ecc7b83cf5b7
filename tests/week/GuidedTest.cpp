#include <gtest/gtest.h>

#include <algorithm>
#include <set>

#include "engine/core/Find.h"
#include "engine/files/DataFolder.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/guide/Lessons.h"
#include "story/Player.h"
#include "story/Story.h"
#include "tests/TestFolder.h"

namespace {

// Does what the guide says, but loses the connection at every step before he does it.
struct Unlucky {
  Unlucky() {
    player.isGuided = true;
    player.startGame(false);
    player.type("LoginRoleSpecFrame/name", "Wren");
    player.press("LoginRoleSpecFrame/create");
    enter();
  }

  void follow() {
    if (FightSystem::getInstance().isFight()) return leaveBattle();
    if (player.isShown("ActivityLottoPetFrame/btnForClose")) return player.press("ActivityLottoPetFrame/btnForClose");
    const bool isSpokenTo = player.isShown("DramaTipsFrame");
    if (!isSpokenTo && !player.isShown("GuideMaskFrame")) return;
    if (seen.insert(player.shownText(isSpokenTo ? "DramaTipsFrame/content" : "GuideTipsFrame/content")).second) {
      player.breakConnection();
      player.wait(0.5);  // touches rest while the mask closes in
      player.press("ConfirmFrame/ok");
      player.wait(0.5);
      player.press("LoginAuthFrame/play");
      player.wait(0.3);
      return enter();
    }
    const engine::Control& next = player.control(isSpokenTo ? "DramaTipsFrame" : "GuideMaskFrame");
    player.tap(next.toScreen({next.w() / 2, next.h() / 2}));
  }

  void enter() { player.press("LoginRoleListFrame/enter"); }
  void leaveBattle() {
    if (player.isShown("HeroLevelUpFrame")) player.tap({320, 20});
    if (player.isShown("FightPrizeFrame/return")) player.press("FightPrizeFrame/return");
  }

  TestFolder folder;
  story::Player player{engine::dataFolder(), folder.path};
  std::set<std::string> seen;
};

TEST(Guided, EveryStepCanBeTakenUpAgain) {
  constexpr int PATIENCE = 400;
  Unlucky wren;
  for (int i = 0; i < PATIENCE && !Lessons::getInstance().isOver(); ++i) {
    wren.player.wait(1);
    wren.follow();
  }
  EXPECT_TRUE(Lessons::getInstance().isOver()) << "he is held in " << wren.player.window();
  EXPECT_EQ(wren.player.window(), "");
}

// Recruits before he has seen an ultimate. The wild pet is strong: his own may fall before they can cast one.
struct Recruiter {
  Recruiter(unsigned luck, double delay) {
    for (const char* line : {"newcomer", "passed 1003", "game", "guide 6"}) playLine(player, line);
    player.realm.random.seed(luck);
    for (const char* line :
         {"open SelectPetToChallengeFrame", "wait 0.5", "press SelectPetToChallengeFrame/challenge_btn"})
      playLine(player, line);
    player.delayPackets(delay);
    player.wait(2);
  }
  // Does what the guide says until the battle is over, and tells how often that was.
  int fight() {
    const FightSystem& fights = FightSystem::getInstance();
    int taps = 0;
    while (fights.isFight() && !fights.isFightEnding()) {
      player.wait(0.1);
      if (!player.isShown("GuideMaskFrame")) continue;
      player.wait(0.6);  // touches rest while the mask closes in
      const engine::Control& card = player.control("GuideMaskFrame");
      player.tap(card.toScreen({card.w() / 2, card.h() / 2}));
      ++taps;
    }
    return taps;
  }
  static bool hasSeenOne() {
    const BattleRecord& record = FightSystem::getInstance().record();
    return std::ranges::any_of(record.events, [&](const BattleEvent& event) {
      const BattleFighter* who = findBy(record.fighters, &BattleFighter::combatId, event.actor);
      return event.what == BattleMoment::Cast && record.skill(event.skill).ultimate && who && who->side == FIGHT_LEFT;
    });
  }

  TestFolder folder;
  story::Player player{engine::dataFolder(), folder.path};
};

// The realm fights ahead of what he sees. So a pet may have fallen there that still glows here.
TEST(Guided, WhoeverIsToldToTapForTheFirstUltimateSeesIt) {
  constexpr int BATTLES = 20;
  for (const double delay : {0.0, 0.2}) {
    int told = 0, inVain = 0;
    for (int luck = 1; luck <= BATTLES; ++luck) {
      Recruiter wren(unsigned(luck), delay);
      const int taps = wren.fight();
      const bool isLearnt = !Lessons::getInstance().current();
      EXPECT_EQ(isLearnt, Recruiter::hasSeenOne()) << "with luck " << luck;
      told += taps;
      inVain += taps - isLearnt;
    }
    EXPECT_GT(told, BATTLES / 2);
    EXPECT_LE(inVain, 1) << "of " << told;  // an enemy may still be faster
  }
}

}  // namespace
