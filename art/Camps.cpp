// The war of the camps: the queen's rose and the witch's moon, and the field between them.

#include <cmath>

#include "art/Palette.h"

namespace art {
namespace {

// One colour for each side, shared by the field, the emblems and their halos, so that a change
// here reaches all of them.
constexpr Colour QUEEN{70, 176, 214, 255}, WITCH{206, 64, 72, 255};

void field(const Sketch& s) {
  const float ground = s.h * 0.7f;
  // The left half and its x come with one colour, the right half with the other. Sky and ground
  // meet at 0.7 of the height.
  for (const auto& [x, colour] : {std::pair{0.f, QUEEN}, {s.w / 2, WITCH}}) {
    s.paint.fill(box({x, 0, s.w / 2, ground}), {darker(colour, 0.75f), darker(colour, 0.35f)}, {x, 0, s.w / 2, ground});
    s.paint.fill(box({x, ground, s.w / 2, s.h - ground}), {darker(colour, 0.55f), darker(colour, 0.8f)},
                 {x, ground, s.w / 2, s.h - ground});
  }
  for (int i = 0; i < 9; ++i) {  // tents along the horizon
    // Nine tents from 0.04 to 0.04 + 8 * 0.115 = 0.96 of the width. The height is also half the
    // width, so the sides slope at 45 degrees.
    const float x = s.w * (0.04f + 0.115f * float(i)), high = s.h * (0.08f + 0.05f * s.random(i));
    const Colour cloth = darker(x < s.w / 2 ? QUEEN : WITCH, 0.45f);
    s.paint.fill(polygon({{x - high, ground}, {x, ground - high}, {x + high, ground}}), cloth);
  }
  const float middle = s.w / 2;
  // A bolt down the seam of the two halves, drawn last to cover it. The corners run down one side
  // and back up the other; sideways they are fixed distances, while the heights follow the
  // picture.
  s.paint.fill(polygon({{middle - 3, 0},
                        {middle + 9, s.h * 0.4f},
                        {middle - 9, s.h * 0.55f},
                        {middle + 3, s.h},
                        {middle + 1, s.h * 0.62f},
                        {middle + 17, s.h * 0.4f},
                        {middle + 3, 0}}),
               Colour{255, 240, 190, 220});
}

void plate(const Sketch& s, Colour colour) {
  s.paint.fill(circle(s.centre, s.unit * 0.98f), {GOLD, DEEP_GOLD});
  // Leaves a golden rim of 0.98 - 0.86 = 0.12 units.
  s.paint.fill(circle(s.centre, s.unit * 0.86f), {lighter(colour, 0.1f), darker(colour, 0.6f)});
}

void rose(const Sketch& s) {
  plate(s, QUEEN);
  for (int ring = 0; ring < 3; ++ring) {
    // Rings go from the outside in, at 0.42, 0.23 and 0.04, with smaller petals each time, so that
    // the inner ones lie on top.
    const float far = 0.42f - 0.19f * float(ring), size = 0.27f - 0.05f * float(ring);
    for (int petal = 0; petal < 5; ++petal) {
      // Petals are 72 degrees apart and each ring is turned by 36, which puts its petals over the
      // gaps of the ring before. The -0.5 starts the first ring at the top.
      const float turn = PI * (0.4f * float(petal) + 0.2f * float(ring) - 0.5f);
      s.paint.fill(circle(s.at(far * std::cos(turn), far * std::sin(turn)), s.unit * size),
                   {lighter(CREAM, 0.3f), darker(CREAM, 0.12f * float(ring + 1))});
    }
  }
  s.paint.fill(circle(s.centre, s.unit * 0.12f), GOLD);
}

void moon(const Sketch& s) {
  plate(s, WITCH);
  const Shape full = circle(s.at(-0.06f, 0), s.unit * 0.58f), shadow = circle(s.at(0.22f, -0.12f), s.unit * 0.48f);
  // Inside the full disc and outside the shadow: the greater of the two distances leaves a
  // crescent that opens to the right.
  s.paint.fill([&](Point p) { return std::max(full(p), -shadow(p)); }, {lighter(CREAM, 0.3f), GOLD});
  // A copy, moved into the hollow of the crescent and shrunk, lets another motif draw there
  // without touching this sketch.
  Sketch star = s;
  star.centre = s.at(0.3f, -0.12f);
  star.unit *= 0.22f;
  star.show("star");
}

// Rays around an emblem.
void halo(const Sketch& s) {
  // A motif without a 1 in it gets the witch's colour.
  const Colour colour = lighter(s.says("1") ? QUEEN : WITCH, 0.4f);
  constexpr int RAYS = 12;
  for (int ray = 0; ray < RAYS; ++ray) {
    // Even rays are long and broad, odd ones short and narrow. They stand 30 degrees apart and
    // begin at 0.55, which leaves the middle free for the emblem.
    const float turn = 2 * PI * float(ray) / RAYS, half = ray % 2 ? 0.09f : 0.14f;
    const float far = ray % 2 ? 0.82f : 0.98f;
    const auto on = [&](float angle, float by) { return s.at(by * std::cos(angle), by * std::sin(angle)); };
    s.paint.fill(polygon({on(turn - half, 0.55f), on(turn, far), on(turn + half, 0.55f)}),
                 Colour{colour.r, colour.g, colour.b, 190});
  }
}

// The functions above are local to this file, so a new motif needs an entry here to be found by
// its name.
const RegisterMotifs CAMPS({{"campfield", field}, {"camprose", rose}, {"campmoon", moon}, {"camphalo", halo}});

}  // namespace
}  // namespace art
