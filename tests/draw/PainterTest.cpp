/*
 * Paints each shape twice, once by the short way and once as a general ellipse, and demands equal
 * pixels.
 */
#include <gtest/gtest.h>

#include "engine/draw/Painter.h"

using namespace engine;

namespace {

// `oval` is only a faster way to paint an ellipse.
TEST(Painter, AnOvalIsAnEllipse) {
  struct Case {
    Point middle;
    float rx, ry;
  };
  // Places between pixels, very thin ones, one across a corner, one wholly outside and one that
  // covers the whole canvas.
  for (const auto& [middle, rx, ry] : {Case{{50, 50}, 40, 30},
                                       {{50.3f, 49.6f}, 45, 3},
                                       {{20, 60}, 0.4f, 9},
                                       {{3, 98}, 30, 20},
                                       {{-90, 50}, 8, 8},
                                       {{50, 50}, 300, 300},
                                       {{60, 40}, 1.5f, 1.5f}})
    for (const uint8_t cover : {255, 90})
      for (const bool isClipped : {false, true}) {
        Painter oval(100, 100), shape(100, 100);
        for (Painter* painter : {&oval, &shape}) {
          // The ground ends at 60 of 100, so the shapes are blended over solid and over clear
          // pixels.
          painter->fill(box({0, 0, 100, 60}), Colour{20, 90, 160, 255});
          if (isClipped) painter->clip(circle({40, 40}, 30));
        }
        const Colour colour{240, 120, 30, cover};
        oval.oval(middle, rx, ry, colour);
        // The bounds leave one pixel around the ellipse, so its soft edge is not cut off.
        shape.fill(ellipse(middle, rx, ry), colour, {middle.x - rx - 1, middle.y - ry - 1, 2 * rx + 2, 2 * ry + 2});
        // Compared with == so that a failure does not print thousands of pixels.
        EXPECT_TRUE(oval.take().pixels == shape.take().pixels) << rx << " x " << ry << " at " << middle.x;
      }
}

}  // namespace
