// What strength is drawn on: rings with six corners around one middle.

#include <algorithm>
#include <cmath>
#include <numbers>

#include "art/Palette.h"

namespace art {
namespace {

void radarWeb(const Sketch& s) {
  // From a unit of about 76.3 on, the fixed 72.5 pixels win and the web stops growing with the
  // sketch.
  const float outer = std::min(72.5f, s.unit * 0.95f);  // where the best stands
  // Whole pixels: a width of 151 puts the middle at 75, not 75.5.
  const Point middle{std::floor(s.w / 2), std::floor(s.h / 2)};
  const auto corner = [&](int number, float radius) {
    // Corner 0 points right and the others follow clockwise on the screen, 60 degrees apart. What
    // is laid over the web must count its corners in the same way.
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
  // Rings at a quarter, a half and three quarters, which is 18.1, 36.3 and 54.4 for a radius of
  // 72.5. The fourth is the rim, drawn last and thicker so that it covers the ends of the spokes.
  for (int i = 1; i < 4; ++i) s.paint.fill(outline(ring(outer * float(i) / 4), 1), Colour{150, 170, 214, 110});
  s.paint.fill(outline(ring(outer), 2.5f), {GOLD, DEEP_GOLD});
}

// Where the stars of an awakening stand, before they shine.
void starSeats(const Sketch& s) {
  s.paint.fill(outline(circle(s.centre, s.unit * 0.78f), s.unit * 0.1f), {GOLD, DEEP_GOLD});
  for (int i = 0; i < 6; ++i) {
    const float turn = float(i) * std::numbers::pi_v<float> / 3;
    // Seats are centred on the golden ring's own radius and drawn after it, so they interrupt it.
    // The first is at the top, unlike the web's first corner.
    const Point at = s.at(std::sin(turn) * 0.78f, -std::cos(turn) * 0.78f);
    s.paint.fill(circle(at, s.unit * 0.17f), {NAVY, NIGHT});
    s.paint.fill(outline(circle(at, s.unit * 0.17f), 1.5f), DEEP_GOLD);
  }
}
void hollow(const Sketch& s) { s.paint.fill(circle(s.centre, s.unit * 0.78f), {Colour{44, 36, 66, 235}, NIGHT}); }

const RegisterMotifs STRENGTH({{"radarweb", radarWeb}, {"starseats", starSeats}, {"hollow", hollow}});

}  // namespace
}  // namespace art
