/*
 * These tests drive the window that tells where an item can be got, through a started player and
 * the engine behind him. Each test opens the window from inside the engine, by showHowToGet or by
 * canPay with a price he cannot meet, then presses controls by path and looks at which windows are
 * shown. The thread between them is the trip: the windows left behind come back when it ends.
 */
#include <gtest/gtest.h>

#include "engine/files/DataFolder.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/Price.h"
#include "rules/PetGrowth.h"
#include "rules/SkyTower.h"
#include "rules/SpecialItems.h"
#include "story/Player.h"
#include "tests/TestFolder.h"

namespace {

constexpr int FOX_CHARM = 40201;

struct HowToGetTest : testing::Test {
  HowToGetTest() { player.startGame(); }
  // The pause after act lets the windows settle, so that what follows finds them as a player
  // would.
  void inside(const std::function<void(WngMrg& windows)>& act) {
    player.engine.call("test", [&] { act(WngMrg::getInstance()); });
    player.wait(0.4);
  }
  void press(const char* control) {
    player.press(control);
    player.wait(0.4);
  }

  // The folder stands before the player, because members are made in this order and the player is
  // given its path.
  TestFolder folder;
  story::Player player{engine::dataFolder(), folder.path};
};

TEST_F(HowToGetTest, ACallerThatHidItselfComesBackWithoutAJumpToo) {
  inside([](WngMrg& windows) {
    windows.showWindow("SubordinateInfoFrame");
    showHowToGet(FOX_CHARM);
    windows.hideWindow("SubordinateInfoFrame");
  });
  EXPECT_FALSE(player.isShown("SubordinateInfoFrame"));
  press("FunTipsFrame/close_btn");
  EXPECT_TRUE(player.isShown("SubordinateInfoFrame"));
  press("SubordinateInfoFrame/return");
  EXPECT_FALSE(player.isShown("SubordinateInfoFrame"));
}

TEST_F(HowToGetTest, WhatTheTowerGivesLeadsThere) {
  inside([](WngMrg&) { showHowToGet(TOWER_KEY); });
  press("FunTipsFrame/The sky tower/go_btn");
  EXPECT_TRUE(player.isShown("SkyTowerFrame"));
}

// Some works take six things, and he may lack them all.
TEST_F(HowToGetTest, WhateverElseIsShortStandsWithinTheWindow) {
  constexpr int FOX = 101, MORE_THAN_HE_HAS = 100;
  for (int level = 0; auto step = nextGrowth(PetGrowth::Awakening, FOX, level); ++level) {
    // With 100 added to each part of the price, canPay finds him short and the window lists what
    // he lacks.
    for (Prize& part : step->price) part.count += MORE_THAN_HE_HAS;
    inside([&](WngMrg&) { canPay(step->price); });
    auto& text = dynamic_cast<engine::RichDisplayer&>(player.control("FunTipsFrame/besides"));
    EXPECT_GE(text.h(), text.textSize().h) << text.plainText();
    EXPECT_GE(text.w(), text.textSize().w) << text.plainText();
    EXPECT_GE(player.control("FunTipsFrame/scroll").y(), text.place().bottom());
    press("FunTipsFrame/close_btn");
  }
}

// The way to the charm leads on to other windows, and from one of them another way leads to coins.
TEST_F(HowToGetTest, OnlyTheEndOfATripBringsWindowsBack) {
  inside([](WngMrg& windows) {
    windows.showWindow("ItemBeiBaoFrame");
    showHowToGet(FOX_CHARM);
  });
  press("FunTipsFrame/row1/go_btn");
  inside([](WngMrg& windows) {
    // The second trip starts at SubordinateInfoFrame while the first still waits to end, so
    // closing the coins window may end the inner one alone.
    windows.hideWindow("SelectPetToChallengeFrame");
    windows.showWindow("SubordinateInfoFrame");
    showHowToGet(COINS);
  });
  EXPECT_FALSE(player.isShown("ItemBeiBaoFrame"));
  press("FunTipsFrame/Buy coins/go_btn");
  EXPECT_FALSE(player.isShown("SubordinateInfoFrame"));
  press("GlodAndPowerBuyFrame/close_btn");
  EXPECT_TRUE(player.isShown("SubordinateInfoFrame"));
  EXPECT_FALSE(player.isShown("ItemBeiBaoFrame"));
  press("SubordinateInfoFrame/return");
  EXPECT_TRUE(player.isShown("ItemBeiBaoFrame"));
}

}  // namespace
