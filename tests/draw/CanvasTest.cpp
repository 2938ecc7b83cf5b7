/*
 * Compares a canvas, which paints again only what has changed, with the same list rendered from
 * nothing. A story is played and every picture must match to the pixel, at full size and scaled.
 * The last test looks at the areas that the canvas reports as changed.
 */
#include <gtest/gtest.h>

#include "engine/draw/Canvas.h"
#include "engine/files/DataFolder.h"
#include "engine/gui/Gui.h"
#include "story/Player.h"
#include "story/Story.h"
#include "tests/TestFolder.h"

using namespace engine;

namespace {

struct CanvasTest : testing::Test {
  TestFolder folder;
  story::Player player{dataFolder(), folder.path};
  Canvas plain, small;  // at the design's own size, and in a window that is smaller and not as high

  // Lets time pass and compares what was drawn by changes with the same drawn from scratch.
  void expectTheSame(const char* where) {
    constexpr Point BESIDE{40, 0};
    constexpr float SCALE = 0.7f;
    for (int i = 0; i < 12; ++i) {
      // Small steps, together 0.84 s, catch animations halfway, where leftovers of an earlier
      // picture would show.
      player.wait(0.07);
      const DrawList& list = player.engine.gui.draw();
      plain.draw({{list}}, player.engine.pictures, 640, 960);
      ASSERT_EQ(plain.bitmap().pixels, player.engine.picture().pixels) << where << ", picture " << i;
      small.draw({{list, SCALE, BESIDE}}, player.engine.pictures, 528, 672);
      // 640 x 960 at 0.7 is 448 x 672, and 40 pixels on either side make the width of 528. The
      // scratch starts black because these margins must be black in the canvas too.
      Bitmap scratch{528, 672, std::vector<uint32_t>(528 * 672, 0xFF000000)};
      render(list, player.engine.pictures, scratch, SCALE, BESIDE);
      ASSERT_EQ(small.bitmap().pixels, scratch.pixels) << where << ", small picture " << i;
    }
  }
};

TEST_F(CanvasTest, ShowsTheSameAsADrawingFromScratch) {
  player.startGame();
  expectTheSame("map");
  for (const char* line : {"press MainMenuFrame/beibao_btn", "swipe 300 700 300 400", "back", "tap 500 600",
                           "open SecondMenuFrame", "back", "fight 1013", "wait 2", "wait 2"}) {
    story::playLine(player, line);
    expectTheSame(line);
  }
}

TEST_F(CanvasTest, DrawsOnlyWhatCanBeSeenAndHasChanged) {
  Pictures& pictures = player.engine.pictures;
  DrawList list;
  // Draws a red square, a large blue one over it and a small white one at the top, and returns the
  // areas that were painted again. The canvas keeps its state between calls, so each expectation
  // depends on the call before it.
  const auto changes = [&](float beneath, float above, uint8_t alpha) {
    const Region white = pictures.white();
    const Sprite sprites[] = {{{beneath, 200, 50, 50}, white, Colour{255, 0, 0, 255}},
                              {{100, 100, 400, 400}, white, Colour{0, 0, 255, alpha}},
                              {{above, 0, 10, 10}, white, Colour{}}};
    list.clear({0, 0, 640, 960});
    list.add(sprites);
    return plain.draw({{list}}, pictures, 640, 960);
  };
  EXPECT_FALSE(changes(200, 0, 255).empty());
  EXPECT_TRUE(changes(200, 0, 255).empty());
  // Both places of the red square, 200 and 300, lie wholly behind the blue one, which reaches from
  // 100 to 500.
  EXPECT_TRUE(changes(300, 0, 255).empty()) << "it moved beneath something solid";
  const auto moved = changes(300, 40, 255);
  ASSERT_EQ(moved.size(), 1u);
  // The white square is 10 high, but areas are rounded outwards. Its old and its new place are
  // joined in one.
  EXPECT_EQ(moved[0].bottom, 32);
  EXPECT_FALSE(changes(300, 40, 200).empty());
  EXPECT_FALSE(changes(200, 40, 200).empty()) << "it moved beneath something that it shines through";
}

}  // namespace
