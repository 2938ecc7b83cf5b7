/*
 * Drives a whole client through a Player and checks where the map scene lets the hero and other
 * people stand. Input comes as touches, as story lines or as JSON messages handed to deliver().
 * The outcome is read from GameMap inside player.engine.call(), with wait() in between where
 * somebody has to walk first. Each test makes its own folder and then a player on it, so none
 * builds on what another has left there.
 */
#include <gtest/gtest.h>

#include <cmath>

#include "engine/files/DataFolder.h"
#include "game/logic/scene/GameMap.h"
#include "story/Player.h"
#include "story/Story.h"
#include "tests/TestFolder.h"

namespace {

TEST(Map, TheHeroStaysWhenATouchAsksToGoHome) {
  TestFolder folder;
  story::Player player{engine::dataFolder(), folder.path};
  player.startGame();
  // The position goes out through a captured local, so call() must have run the lambda by the time
  // it returns.
  const auto heroAt = [&] {
    engine::Point at;
    player.engine.call("test", [&] { at = GameMap::getInstance().heroAt(); });
    return at;
  };
  const engine::Point home = heroAt();
  // This first tap proves that a touch does move the hero. Without it the last check would also
  // pass if touches did nothing.
  player.tap({420, 640});
  player.wait(1);
  const engine::Point gone = heroAt();
  EXPECT_NE(gone.x, home.x);
  story::playLine(player, "abroad union");
  const engine::Point abroad = heroAt();
  player.tap({200, 640});
  player.wait(1);
  EXPECT_TRUE(player.isShown("ConfirmFrame"));
  EXPECT_EQ(heroAt().x, abroad.x);
}

// Behind the guardian of the forest stands a door, and the riddle asks for its number.
TEST(Map, ANameLeavesThoseBehindItInSight) {
  constexpr float A_LINE = 20;
  TestFolder folder;
  story::Player player{engine::dataFolder(), folder.path};
  for (const char* line :
       {"hero level 60", "game", "press SecondMenuButton/more_btn", "press SecondMenuFrame/fogForest", "wait 1"})
    story::playLine(player, line);
  std::vector<engine::Rect> names;
  for (const auto& anchor : player.engine.stage.view().children())
    if (const engine::Control* plate = anchor->child("CharacterUpperFrame")) {
      const engine::Control& name = *plate->child("name_bg");
      if (!name.isVisible()) continue;
      // The text is taken as a strip of 20 in the middle of the plate: with a height of 40 it
      // reaches from 10 to 30.
      const engine::Point at = name.toScreen({0, name.h() / 2 - A_LINE / 2});
      // Each name is compared with those before it, so every pair is met once. Names may share
      // their columns if they are a line apart, as at y 100 and 120.
      for (const engine::Rect& other : names)
        EXPECT_TRUE(at.x >= other.right() || at.x + name.w() <= other.x || std::abs(at.y - other.y) >= A_LINE);
      names.push_back({at.x, at.y, name.w(), A_LINE});
    }
  // With no plates found the loop would compare nothing and pass, so their number is checked too.
  EXPECT_EQ(names.size(), 4);
}

// From its front to its back, the hero and somebody else.
TEST(Map, AllWalkAroundAHouse) {
  constexpr engine::Point FRONT{440, 790}, BACK{440, 570};
  constexpr int64_t OTHER = 900'999;
  TestFolder folder;
  story::Player player{engine::dataFolder(), folder.path};
  player.startGame();
  const auto othersStandAt = [&](engine::Point at) {
    // The id is the same in both messages, so the second one has to move the person who is already
    // there.
    const Value person =
        Value::record({{"id", OTHER}, {"name", "Alder"}, {"art", 105}, {"x", int(at.x)}, {"y", int(at.y)}});
    player.deliver("G2C_MAP_PEOPLE", writeJson(Value::record({{"people", Value::list({person})}})));
  };
  player.engine.call("test", [&] { GameMap::getInstance().goTo(FRONT); });
  othersStandAt(FRONT);
  player.wait(3);
  player.engine.call("test", [&] { GameMap::getInstance().goTo(BACK); });
  othersStandAt(BACK);
  engine::Point hero, other;
  // A hundred steps of 0.05 make five seconds, and the whole way is checked, not only its end.
  for (int i = 0; i < 100; ++i) {
    player.wait(0.05);
    player.engine.call("test", [&] {
      const GameMap& map = GameMap::getInstance();
      hero = map.heroAt();
      other = map.actor(OTHER)->at();
      const Walls walls(map.getMapId());
      for (const engine::Point at : {hero, other})
        EXPECT_EQ(walls.before(at, {0, 0, 1280, 2040}), at) << at.x << ' ' << at.y;
    });
  }
  EXPECT_EQ(hero, BACK);
  EXPECT_EQ(other, BACK);
}

// The hero comes from the west, where the cook stands in his way.
TEST(Map, WhoeverMeetsSomebodyStandsBesideHerAndNotOnHerNeighbour) {
  constexpr int64_t LINNET = 4, COOK = 900'999;
  TestFolder folder;
  story::Player player{engine::dataFolder(), folder.path};
  player.startGame();
  player.deliver("G2C_MAP_PEOPLE", R"({"people": [
      {"id": 4, "name": "Linnet", "art": 913, "x": 520, "y": 485, "says": "Hello!"},
      {"id": 900999, "name": "Cook", "art": 921, "x": 340, "y": 500, "says": "Eat!"}]})");
  // He starts west of both, at x 140 against 340 and 520.
  player.engine.call("test", [&] { GameMap::getInstance().goTo({140, 560}); });
  player.wait(6);
  player.engine.call("test", [&] { GameMap::getInstance().meet(LINNET); });
  player.wait(4);
  player.engine.call("test", [&] {
    const GameMap& map = GameMap::getInstance();
    // The two are about 181 apart, so no point on the line between them is more than 100 from
    // both.
    for (const int64_t person : {LINNET, COOK}) {
      const engine::Point at = map.actor(person)->at();
      EXPECT_GT(std::hypot(at.x - map.heroAt().x, at.y - map.heroAt().y), 100) << person;
    }
    EXPECT_LT(std::abs(map.heroAt().x - 520), 200);
  });
}

// A server need not know where tents are, neither for the hero nor for others.
TEST(Map, WhoeverIsSentIntoATentStandsBeforeIt) {
  // The tent reaches from x 322 to 498 and down to y 320 + 168 = 488. Whoever is sent to (410,
  // 440) therefore keeps his x and comes out at (410, 488).
  constexpr engine::Rect TENT{322, 320, 176, 168};
  TestFolder folder;
  story::Player player{engine::dataFolder(), folder.path};
  player.startGame();
  player.deliver("G2C_MAP_ENTER", R"({"mapId": 50017, "x": 640, "y": 1600})");
  player.deliver("G2C_MAP_PEOPLE", R"({"people": [{"id": 9, "name": "Alder", "art": 105, "x": 410, "y": 440}]})");
  player.engine.call("test",
                     [&] { EXPECT_EQ(GameMap::getInstance().actor(9)->at(), (engine::Point{410, TENT.bottom()})); });
  player.deliver("G2C_MAP_ENTER", R"({"mapId": 50017, "x": 440, "y": 440})");
  player.engine.call("test", [&] { EXPECT_EQ(GameMap::getInstance().heroAt(), (engine::Point{440, TENT.bottom()})); });
}

// A server may send any number of people, and the window would stand still.
TEST(Map, ShowsSoManyPeopleAsAnybodyCouldTellApart) {
  TestFolder folder;
  story::Player player{engine::dataFolder(), folder.path};
  player.startGame();
  // The ids run from 900000 to 919999 without a repeat, so nobody is left out merely for being the
  // same person.
  Value crowd = Value::list({});
  for (int i = 0; i < 20'000; ++i)
    crowd.items().push_back(Value::record({{"id", 900'000 + i}, {"name", "Alder"}, {"art", 105}, {"level", 17}}));
  player.deliver("G2C_MAP_PEOPLE", writeJson(Value::record({{"people", crowd}})));
  size_t shown = 0;
  player.engine.call("test", [&] { shown = GameMap::getInstance().players().size(); });
  EXPECT_EQ(shown, 1000u);
}

}  // namespace
