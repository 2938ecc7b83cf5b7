/*
 * Makes windows flash and counts what reaches the display, where large and strong flashes are held
 * down to three a second. Two tests go through the device and SDL's window surface, the third asks
 * Flashes directly about each frame of a real game. Together they guard both sides: flashes must
 * be held back, while small or weak ones, taps and honest effects must come through.
 */
#include <SDL.h>

#include <cstdlib>

#include "engine/device/Device.h"
#include "engine/draw/Flashes.h"
#include "engine/draw/Pictures.h"
#include "story/Player.h"
#include "story/Story.h"
#include "tests/TestClient.h"

using namespace engine;

namespace {

constexpr int FRAMES = 60;  // a second

struct Case {
  const char* what;
  Colour one, other;
  float height;     // of what flashes
  int asked;        // flashes a second
  int most, least;  // that the display shows in a second
};
constexpr Colour BLACK{0, 0, 0}, WHITE{}, DIM{70, 70, 70}, RED{255, 0, 0}, GREY{127, 127, 127};
// Where the last two numbers equal what is asked for, nothing may be held back. The other rows ask
// for 15 flashes and must get two or three.
const Case CASES[] = {
    {"white and black", WHITE, BLACK, 960, 15, 3, 2},          {"a few times", WHITE, BLACK, 960, 3, 3, 3},
    {"a fifth of the display", WHITE, BLACK, 190, 15, 15, 15}, {"a little lighter", BLACK, DIM, 960, 15, 15, 15},
    {"a red that is as bright", RED, GREY, 960, 15, 3, 2},
};

// What the display really shows.
struct FlashesTest : testing::Test, TestEngine {
  FlashesTest() {
    // SDL reads these variables when it starts, so they must be set before the device opens. With
    // the dummy drivers it needs neither display nor sound.
    for (const char* driver : DRIVERS) setenv(driver, "dummy", 1);
    EXPECT_TRUE(engine.device.open());
  }
  ~FlashesTest() override {
    for (const char* driver : DRIVERS) unsetenv(driver);
  }
  // Looks at one pixel in the middle of the tenth row. So near the top it lies within the lowest
  // of the flashing windows too.
  static uint32_t shown() {
    const SDL_Surface* surface = SDL_GetWindowSurface(SDL_GetWindowFromID(1));
    return static_cast<const uint32_t*>(surface->pixels)[surface->w * 10 + surface->w / 2];
  }
  static constexpr const char* DRIVERS[] = {"SDL_VIDEODRIVER", "SDL_AUDIODRIVER"};
};

TEST_F(FlashesTest, NothingLargeFlashesMoreThanThreeTimesASecond) {
  Frame& window = engine.gui.makeFrame("window");
  Draw& draw = window.addDraw(Draw::Kind::Rectangle);
  for (const Case& each : CASES) {
    window.setSize(640, each.height);
    // A pause without changes, so the flashes of one case do not count against the next.
    engine.pass(2);
    constexpr int SECONDS = 4;
    int changes = 0;
    uint32_t before = shown();
    for (int frame = 0; frame < SECONDS * FRAMES; ++frame) {
      // With 15 flashes a second the colour changes every 2 frames, with 3 every 10. One flash is
      // both colours once, hence the 2.
      draw.colour = frame * each.asked * 2 / FRAMES % 2 ? each.one : each.other;
      draw.changed();
      engine.pass(1. / FRAMES);
      engine.device.present();
      changes += becomes(before, shown());
    }
    // Each flash is two changes. For at most 3 in a second that makes 3 * 2 * 4 + 1 = 25, the 1
    // being for a change at the border of the time.
    EXPECT_LE(changes, each.most * 2 * SECONDS + 1) << each.what;
    EXPECT_GE(changes, each.least * 2 * SECONDS - 1) << each.what;
  }
}

// A host may show one window after the other. His visitor still answers the question that stands before them.
TEST_F(FlashesTest, WhoeverIsFlashedAtStillFindsHisWayHome) {
  constexpr Colour LOOKS[] = {BLACK, WHITE, DIM, {200, 200, 200}};
  std::vector<Frame*> windows;
  for (const Colour& look : LOOKS) {
    windows.push_back(&engine.gui.makeFrame("window" + std::to_string(windows.size())));
    windows.back()->setSize(640, 960);
    windows.back()->addDraw(Draw::Kind::Rectangle).colour = look;
  }
  Frame& question = engine.gui.makeFrame("question");
  // Above the windows that take turns, so the question is there to be pressed in every frame.
  question.setLayer(Layer::Effect);
  question.setPos(120, 600);
  question.setSize(400, 100);
  int answers = 0;
  question.on(GuiEvent::MouseUp, {[&](const GuiArgs&) { ++answers; }});
  for (const int each : {2, 4, 7})  // frames
    for (const size_t kinds : {2, 4}) {
      constexpr int TAPS = 10;
      answers = 0;
      for (int frame = 0; frame < TAPS * FRAMES; ++frame) {
        // Shows one window at a time, for `each` frames. With two kinds the last two windows stay
        // hidden throughout.
        for (size_t i = 0; i < windows.size(); ++i) windows[i]->setVisible(size_t(frame / each) % kinds == i);
        engine.pass(1. / FRAMES);
        engine.device.present();
        // One tap every 61 frames, ten in all. 61 is prime and shares no factor with the cycles of
        // 4 to 28 frames, so the taps meet the windows at changing moments.
        if (frame % (FRAMES + 1) != FRAMES / 2) continue;
        engine.gui.press({320, 650});
        engine.gui.release({320, 650});
      }
      // Some taps may be lost while pictures are held back, but at least half must arrive.
      EXPECT_GE(answers, TAPS / 2) << kinds << " windows, each for " << each << " frames";
    }
}

// The strongest lights of our own, and battles that follow each other by themselves.
TEST(Flashes, AreNoneInAnHonestGame) {
  const TestFolder folder;
  story::Player player{dataFolder(), folder.path};
  Flashes flashes;
  // Asks about every frame in order, with the time of the game's own clock. The assertion leaves
  // only this lambda, so later lines are still played.
  const auto watch = [&](double seconds) {
    for (int frame = 0; frame < int(seconds * FRAMES); ++frame) {
      player.engine.pass(1. / FRAMES);
      const DrawList& list = player.engine.gui.draw();
      ASSERT_TRUE(flashes.allow(list, player.engine.pictures, player.engine.clock.seconds())) << player.window();
    }
  };
  // Prepares the hero and the fight without watching. The lines of the second loop are each
  // followed by two seconds that are watched.
  for (const char* line : {"hero level 60", "passed 1080", "combined 9006 9003", "game", "fight 1049", "wait 1"})
    story::playLine(player, line);
  for (const char* line : {"press FightBackerFrame/skill_1", "ultimate 1", "ultimate 2", "fought", "open SkyTowerFrame",
                           "press SkyTowerFrame/autoStartBtn"}) {
    story::playLine(player, line);
    watch(2);
  }
  watch(8);
}

}  // namespace
