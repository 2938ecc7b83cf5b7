/*
 * Taps the same spot twice with varying pauses, to see that a hasty second tap neither reaches
 * what lies beneath a closed window nor orders again. Story lines bring the client to the right
 * window, the spot is taken from a control's centre while it is there, and the outcome is read
 * from the names of the messages sent.
 */
#include <gtest/gtest.h>

#include <algorithm>

#include "engine/files/DataFolder.h"
#include "story/Player.h"
#include "story/Story.h"
#include "tests/TestFolder.h"

namespace {

struct HasteTest : testing::Test {
  HasteTest() { player.startGame(); }
  void play(std::initializer_list<const char*> lines) {
    for (const char* line : lines) story::playLine(player, line);
  }
  int sent(const std::string& message) const {
    return int(std::ranges::count(player.sent, message, &story::Player::Sent::name));
  }
  engine::Point centreOf(const std::string& name) const {
    const engine::Control& control = player.control(name);
    return control.toScreen({control.w() / 2, control.h() / 2});
  }

  // The player is built from this folder's path, so the folder must be declared first; it also
  // outlives the player.
  TestFolder folder;
  story::Player player{engine::dataFolder(), folder.path};
};

// "OK" lies where the window above it was closed, and what it orders leaves only when the lineup has slid out.
TEST_F(HasteTest, ATapWhereAWindowHasGoneBeginsNoBattleBeneath) {
  play({"open ChampionFrame", "wait 1", "tap 320 800", "wait 2", "press ChampionFrame/enemy3", "wait 0.5",
        "press ChampionEnemyFrame/enemy_frame_fight", "wait 0.5"});
  const auto tapAfter = [this](double pause) {
    play({"press EmbattleFrame/gear_btn", "wait 1"});
    const engine::Point cross = centreOf("GemPetArrayFrame/close_btn");
    player.tap(cross);
    player.wait(pause);
    player.tap(cross);
    player.wait(1);
    // The count runs from the start of the game, not from this tap. The pause that does begin a
    // battle must therefore be tried last.
    return sent("C2G_FIGHT_CHAMPION_BATTLE");
  };
  for (const double pause : {0.2, 0.3, 0.4, 0.5}) EXPECT_EQ(tapAfter(pause), 0) << pause;
  EXPECT_EQ(tapAfter(1), 1) << "now he has looked";
}

// The pause runs from when he can see the result, however late that comes.
TEST_F(HasteTest, ASecondTapPaysForNothingThatHeCannotHaveSeen) {
  play({"open GlodAndPowerBuyFrame", "wait 1"});
  const engine::Point buy = centreOf("GlodAndPowerBuyFrame/sure_btn");
  const auto ordersIn = [&](double line, double pause) {
    player.delayPackets(line);
    player.tap(buy);
    // An order and its answer each take one delay, so the pause starts when the answer is in: with
    // a delay of 1 and a pause of 0.4, the second tap comes after 2.4 seconds.
    player.wait(2 * line + pause);
    player.tap(buy);
    const int second = sent("C2G_BUY_WITH_DIAMONDS");
    player.wait(2 * line + 2);
    return 1 + second;
  };
  for (const double line : {0., 1.}) {
    for (const double pause : {0.2, 0.4, 0.5}) EXPECT_EQ(ordersIn(line, pause), 1) << line << " " << pause;
    EXPECT_EQ(ordersIn(line, 1), 2) << line;
  }
}

}  // namespace
