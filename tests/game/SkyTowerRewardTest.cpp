/*
 * Opens the prize window of the sky tower for three floors in turn and checks that its words show
 * the floor's number whole, with a blank on either side.
 */
#include <gtest/gtest.h>

#include "engine/device/Device.h"
#include "engine/files/DataFolder.h"
#include "game/logic/ui/SkyTower/SkyTowerPopups.h"
#include "story/Player.h"
#include "tests/TestFolder.h"

namespace {

// Behind a colour some numbers could be read as the size of letters.
TEST(SkyTowerReward, NamesItsFloorWhateverTheNumber) {
  TestFolder folder;
  story::Player player(engine::dataFolder(), folder.path);
  player.startGame();
  for (const int floor : {5, 20, 33}) {
    player.engine.call("test", [floor] { showSkyTowerGetPrizeFrame(floor); });
    player.wait(0.5);
    const std::string words = player.shownText("SkyTowerGetPrizeFrame/words");
    EXPECT_NE(words.find(" " + std::to_string(floor) + " "), words.npos) << words;
    // Going back closes the window, so the next floor is read from a new one.
    player.ask(player.engine.device.onBack);
    player.wait(0.5);
  }
}

}  // namespace
