#include <gtest/gtest.h>

#include <set>

#include "engine/files/DataFolder.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/guide/Lessons.h"
#include "story/Player.h"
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

}  // namespace
