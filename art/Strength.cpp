// What strength is drawn on: rings with six corners around one middle.

#include <algorithm>
#include <cmath>
#include <numbers>

#include "art/Palette.h"

namespace art {
namespace {

void radarWeb(const Sketch& s) {
  const float outer = std::min(72.5f, s.unit * 0.95f);  // where the best stands
  const Point middle{std::floor(s.w / 2), std::floor(s.h / 2)};
  const auto corner = [&](int number, float radius) {
    const float turn = float(number) * std::numbers::pi_v<float> / 3;
    return Point{middle.x + std::cos(turn) * radius, middle.y + std::sin(turn) * radius};
  };
  const auto ring = [&](float radius) {
    std::vector<Point> corners;
    for (int i = 0; i < 6; ++i) corners.push_back(corner(i, radius));
    return polygon(corners);
  };
  s.paint.fill(ring(outer), {Colour{62, 78, 122, 220}, Colour{34, 42, 74, 220}});
  for (int i = 0; i < 6; ++i) s.paint.fill(stroke(middle, corner(i, outer), 1), Colour{150, 170, 214, 90});
  for (int i = 1; i < 4; ++i) s.paint.fill(outline(ring(outer * float(i) / 4), 1), Colour{150, 170, 214, 110});
  s.paint.fill(outline(ring(outer), 2.5f), {GOLD, DEEP_GOLD});
}

const RegisterMotifs STRENGTH({{"radarweb", radarWeb}});

}  // namespace
}  // namespace art
