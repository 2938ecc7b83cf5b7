/*
 * Watches actors and the stage through the sprites that they paint, the pixels of the whole
 * picture and the question whether the gui has changed. Time moves only when a test updates an
 * actor or lets the engine pass some. The first tests deal with states, art and movement of
 * actors, the later ones with the ground of the map and with how little is painted again.
 */
#include <gtest/gtest.h>

#include "engine/draw/Pictures.h"
#include "engine/files/Files.h"
#include "engine/stage/Stage.h"
#include "tests/TestClient.h"

using namespace engine;

namespace {

struct ActorTest : testing::Test {
  TestEngine test;
  ActorViewer& viewer = test.engine.gui.makeFrame("frame").add<ActorViewer>("viewer");
  // Paints afresh at each call without letting time pass, so two calls in a row see the same
  // moment.
  std::vector<Sprite> sprites() {
    std::vector<Sprite> all;
    viewer.paint(all);
    return all;
  }
};

TEST_F(ActorTest, EveryStateOfABattleShowsItselfAndTellsItsEnd) {
  Actor& actor = viewer.add(101);
  const Sprite calm = sprites().at(0);
  int ends = 0;
  // Set once for all six states: playing another state must not remove it.
  actor.onEnd = {[&] { ++ends; }};
  for (const char* state : {"attack", "shoot", "cast", "hit", "fall", "cheer"}) {
    SCOPED_TRACE(state);
    ends = 0;
    actor.play(state, false);
    actor.update(0.2f);
    // The part of the picture that is taken must differ from the calm one, not just the place
    // where it is painted.
    const Sprite sprite = sprites().at(0);
    EXPECT_NE(std::tuple(sprite.from.x, sprite.from.y), std::tuple(calm.from.x, calm.from.y));
    actor.update(1);
    // A second update after the end shows that the end is told once and not again.
    actor.update(1);
    EXPECT_EQ(ends, 1);
  }
}

TEST_F(ActorTest, RealArtServesForAllStatesUnlessItHasTheirPictures) {
  for (const char* name : {"figure_7", "figure_8", "figure_8_act"})
    test.engine.pictures.addArea(
        {.name = name, .file = "art.png", .w = std::string(name).size() > 8 ? 20 : 10, .h = 10});
  for (int art : {7, 8}) viewer.add(art).play("attack");
  EXPECT_EQ(sprites().at(0).from.w, 10);
  EXPECT_EQ(sprites().at(1).from.w, 20);
  EXPECT_EQ(sprites().at(0).place.w, 10);  // at the size that its list tells
}

TEST_F(ActorTest, AFlashGoesWhenItHasPlayedAndAGlideArrives) {
  Actor& runner = viewer.add(101);
  runner.at = {0, 50};
  runner.glide({100, 150}, 0.5f);
  viewer.flash("flame", {10, 20});
  ASSERT_EQ(sprites().size(), 2u);
  // The flame was added last yet is painted first: its y is 20, that of the runner at least 50.
  EXPECT_EQ(sprites()[0].from.w, sprites()[0].from.h) << "figures are higher than wide";
  test.engine.pass(0.25);
  // Half of the 0.5 s is over, so x is about halfway from 0 to 100.
  EXPECT_NEAR(runner.at.x, 50, 8);
  test.engine.pass(2);
  EXPECT_EQ(runner.at, (Point{100, 150}));
  EXPECT_EQ(sprites().size(), 1u);
}

TEST_F(ActorTest, WhoStandsThereForDaysMovesAsOnTheFirstOne) {
  Actor& actor = viewer.add(101);
  // That is 691,200 seconds. Floats of this size lie 0.0625 apart, so a clock kept in one would
  // swallow steps of 1/60 and the figure would freeze.
  actor.update(8 * 24 * 3600);
  std::set<float> heights;
  for (int frame = 0; frame < 120; ++frame) {
    actor.update(1 / 60.f);
    heights.insert(sprites().at(0).place.h);
  }
  EXPECT_GT(heights.size(), 20u);
}

TEST_F(ActorTest, WhoWalksIsPaintedInEachFrameAndWhoStandsInSome) {
  Actor& walker = viewer.add(101);
  const auto pictures = [&] {
    int changed = 0;
    for (int frame = 0; frame < 12; ++frame) {
      // Drawing settles the changes so far, so isChanged afterwards answers for this one frame.
      test.engine.gui.draw();
      test.engine.pass(1 / 60.);
      changed += test.engine.gui.isChanged();
    }
    return changed;
  };
  EXPECT_LE(pictures(), 4);
  walker.glide({400, 0}, 1);
  // Twelve frames are 0.2 s, well within the glide of one second.
  EXPECT_EQ(pictures(), 12);
}

TEST_F(ActorTest, WhoeverFightsSeesAWholeLandscape) {
  test.engine.stage.open("battleGround_1", {640, 960});
  std::vector<Sprite> ground;
  test.engine.gui.root().child("map")->paint(ground);
  EXPECT_EQ(ground.at(0).from.w, 640);
}

TEST_F(ActorTest, OfAMapWithoutEndOnlyWhatIsInSightIsLaid) {
  Engine& engine = test.engine;
  engine.files.addSearchPath(test.folder.path);
  constexpr float ENDLESS = 99'999'999;
  constexpr int TILE = 300;
  for (const int side : {TILE, 1}) {
    const std::string ground = "ground" + std::to_string(side), file = ground + ".png";
    // With a side of 1, one sprite for each tile would mean 614,400 of them on the screen. The
    // limit of 100 vertices below rules that out.
    writePng(test.folder.path + file, {side, side, std::vector<uint32_t>(size_t(side) * side, 0xFF123456)});
    engine.pictures.addArea({.name = ground, .file = file, .w = side, .h = side});
    engine.stage.open(ground, {ENDLESS, ENDLESS});
    engine.stage.lookAt({320, 480});
    const Bitmap corner = engine.picture();
    EXPECT_EQ(corner.at(639, 959), 0xFF123456);
    EXPECT_LE(engine.gui.draw().vertices().size(), 100u);
    // Moves the view by whole tiles, 6000 to the right and 9000 down, so the pattern must fall on
    // the very same pixels.
    engine.stage.lookAt({320 + 20 * TILE, 480 + 30 * TILE});
    EXPECT_EQ(engine.picture().pixels, corner.pixels);
  }
}

TEST_F(ActorTest, TheMapStandsStillBeneathAWindowThatFillsTheScreen) {
  Engine& engine = test.engine;
  engine.stage.open("mapTown", {1280, 2040});
  engine.stage.add(101).at = {300, 300};
  // Tells whether 0.2 s of the actor's life ask for a new picture. It draws first so that changes
  // made by the test itself do not count.
  const auto moves = [&] {
    engine.gui.draw();
    engine.pass(0.2);
    return engine.gui.isChanged();
  };
  EXPECT_TRUE(moves());
  Frame& window = engine.gui.makeFrame("window");
  window.setSize(640, 960);
  EXPECT_TRUE(moves()) << "it shows nothing itself";
  window.addDraw(Draw::Kind::Image, "JGGheiDi50%");
  EXPECT_TRUE(moves()) << "one sees through a shade";
  // Now something solid covers the whole map, and what moves beneath it must cause no new picture.
  window.addDraw(Draw::Kind::NineSlice, "mianBanDi");
  EXPECT_FALSE(moves());
  window.setVisible(false);
  EXPECT_TRUE(moves());
}

}  // namespace
