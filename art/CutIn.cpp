// What flies past when an ultimate is cast.

#include "art/Palette.h"

namespace art {
namespace {

// Paints four things that cross the screen, each by a distance formula or by rows, from the
// sketch's size alone; only the splash also takes a random hue.
void feather(const Sketch& s) {
  const float bend = s.w * 0.14f;
  const auto middle = [&](float y) { return s.w / 2 + bend * std::sin(y / s.h * PI); };
  const Shape vane = [=, h = s.h, w = s.w](Point p) {
    // Widest at about 0.37 of the height, since 0.37 to the power of 0.7 is about 0.5. The clamp
    // keeps the power away from negative numbers. Below 0.86 the vane loses a tenth of the width
    // and ends, while the shaft goes on.
    const float part = std::clamp(p.y / h, 0.f, 1.f), wide = w * 0.36f * std::sin(std::pow(part, 0.7f) * PI);
    return std::abs(p.x - middle(p.y)) - wide + (part > 0.86f ? w * 0.1f : 0);
  };
  s.paint.fill(vane, {Colour{255, 255, 255, 240}, Colour{176, 206, 255, 220}});
  s.paint.fill([&](Point p) { return std::abs(p.x - middle(p.y)) - s.w * 0.02f; }, Colour{120, 150, 210, 230});
}

// Thin lines of light, all one way.
void streaks(const Sketch& s) {
  for (int i = 0; i < 9; ++i) {
    // The remainders scatter the ends without chance. As from is at most 0.48 and to at least 0.58
    // of the height, their difference below stays above zero.
    const float x = s.w * (0.08f + 0.105f * float(i)), from = s.h * 0.08f * float(i * 5 % 7),
                to = s.h * (1 - 0.07f * float(i * 3 % 7)), middle = (from + to) / 2;
    s.paint.fill([=](Point p) { return std::abs(p.x - x) / 2.5f - 1 + std::abs(p.y - middle) / (to - from) * 2; },
                 Colour{255, 250, 220, 200});
  }
}

// A broad band of light that fades towards its edges.
void lightBand(const Sketch& s) {
  const int rows = int(s.h);
  for (int y = 0; y < rows; ++y) {
    const float far = std::abs(float(y) / s.h * 2 - 1), light = 1 - far * far;
    s.paint.fill([](Point) { return -1.f; }, Colour{255, 244, 206, uint8_t(210 * light)}, {0, float(y), s.w, 1});
  }
  for (float y : {0.16f, 0.84f}) s.paint.fill(box({0, s.h * y - 2, s.w, 4}), Colour{255, 255, 255, 230});
}

// A splash behind a skill's name.
void splash(const Sketch& s) {
  const Colour colour = hue(s.random(3), 0.75f, 0.8f);
  // The radius swings between 0.61 and 0.95. Whole numbers of waves, 9 and 17, let the edge close
  // where the angle jumps.
  const Shape edge = [&](Point p) {
    const float x = (p.x - s.centre.x) / s.w * 2, y = (p.y - s.centre.y) / s.h * 2, turn = std::atan2(y, x);
    return (std::hypot(x, y) - 0.78f - 0.1f * std::sin(turn * 9) - 0.07f * std::sin(turn * 17)) * s.unit;
  };
  s.paint.fill(edge, {lighter(colour, 0.3f), darker(colour, 0.4f)});
  s.paint.glow(s.unit * 0.06f, {255, 240, 190, 230});
}

const RegisterMotifs CUT_IN({{"yumao", feather}, {"guangxian", streaks}, {"guangdai", lightBand}, {"<bisha_", splash}});

}  // namespace
}  // namespace art
