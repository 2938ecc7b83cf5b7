/*
 * Draws one frame in two ways, through a Card on SDL's software renderer and by the engine alone,
 * and compares the pixels. The renderer writes into a bitmap in memory, so no window is needed.
 * The same card is kept from frame to frame, so the test also covers pages that change after the
 * card has taken them over.
 */
#include <algorithm>

#include "engine/device/Card.h"
#include "engine/gui/Controls.h"
#include "tests/TestClient.h"

using namespace engine;

namespace {

struct CardTest : testing::Test {
  static constexpr int W = 640, H = 960;
  TestEngine test;
  Bitmap display{W, H, std::vector<uint32_t>(size_t(W) * H)};
  // The surface uses the pixels of display without copying them, and the renderer draws onto the
  // surface. Members go in reverse order, so each has to stand behind what it uses.
  std::unique_ptr<SDL_Surface, void (*)(SDL_Surface*)> surface{
      SDL_CreateRGBSurfaceWithFormatFrom(display.pixels.data(), W, H, 32, W * 4, SDL_PIXELFORMAT_RGBA32),
      SDL_FreeSurface};
  std::unique_ptr<SDL_Renderer, void (*)(SDL_Renderer*)> renderer{SDL_CreateSoftwareRenderer(surface.get()),
                                                                  SDL_DestroyRenderer};
  Card card{*renderer, test.engine.pictures};

  // The share of pixels that a player would call another colour than in the picture drawn without a card.
  double wrong() {
    SDL_SetRenderDrawColor(renderer.get(), 0, 0, 0, 255);
    SDL_RenderClear(renderer.get());
    card.draw(test.engine.gui.draw());
    // SDL may gather commands before it carries them out. Without this, display could still lack
    // what was just drawn.
    SDL_RenderFlush(renderer.get());
    const Bitmap right = test.engine.picture();
    int count = 0;
    for (size_t i = 0; i < right.pixels.size(); ++i)
      for (const int shift : {0, 8, 16})
        if (std::abs(int(right.pixels[i] >> shift & 0xFF) - int(display.pixels[i] >> shift & 0xFF)) > 24) {
          // The break counts a pixel once, however many of its colours are off.
          ++count;
          break;
        }
    return double(count) / double(right.pixels.size());
  }
};

TEST_F(CardTest, DrawsWhatIsDrawnWithoutOne) {
  Control& frame = test.engine.gui.makeFrame("frame");
  frame.setSize(W, H);
  const auto show = [&](const char* image, Rect at) -> Control& {
    Control& made = frame.add<Control>(image);
    made.setPos(at.x, at.y);
    made.setSize(at.w, at.h);
    made.addDraw(Draw::Kind::Image, image);
    return made;
  };
  Control& large = show("map1", {0, 0, 640, 600});  // has a page of its own, the first one
  show("touXiang3", {40, 640, 96, 96});
  EXPECT_LT(wrong(), 0.01);
  show("touXiang4", {200, 640, 96, 96}).setGrey(true);  // comes onto a page that the card has already
  EXPECT_LT(wrong(), 0.01);
  test.engine.pictures.renew();
  large.toFront();
  EXPECT_LT(wrong(), 0.01) << "the pages were emptied, and come in another order";
}

}  // namespace
