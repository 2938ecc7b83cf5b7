#include "art/Palette.h"

namespace art {
namespace {

void flower(const Sketch& s) {
  s.paint.fill(stroke(s.at(0, 0), s.at(0.1f, 0.95f), s.unit * 0.12f), Colour{70, 160, 70, 255});
  for (int i = 0; i < 6; ++i) {
    const float turn = float(i) * float(M_PI) / 3;
    s.paint.fill(circle(s.at(std::sin(turn) * 0.42f, std::cos(turn) * 0.42f - 0.25f), s.unit * 0.3f),
                 {Colour{255, 150, 190, 255}, Colour{224, 70, 130, 255}});
  }
  s.paint.fill(circle(s.at(0, -0.25f), s.unit * 0.24f), DEEP_GOLD);
}

void egg(const Sketch& s) {
  const auto low = circle(s.at(0, 0.2f), s.unit * 0.66f), high = circle(s.at(0, -0.3f), s.unit * 0.46f);
  s.paint.fill([&](Point p) { return std::min(low(p), high(p)); }, {CREAM, Colour{226, 196, 150, 255}});
}

const RegisterMotifs VISITS({{"flower", flower}, {"xianhua", flower}, {"egg", egg}, {"jidan", egg}});

}  // namespace
}  // namespace art
