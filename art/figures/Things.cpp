// What stands on a map like somebody, and can be touched like him.

#include "art/figures/Creature.h"

namespace art {
namespace {

// Paints a door, two flags and a chest from back to front, with the ground at y 0 and up negative.
// Unlike living figures they ask for no mood and hold one pose. The painters are reached through
// the list at the end, which is built at program start.
constexpr Colour IRON{110, 116, 132, 255};

// A way on, with a light behind it.
void door(const Brush& b, const Coat& c) {
  b.blob({{-0.66f, 0}, {-0.7f, -0.9f}, {-0.56f, -1.56f}, {0, -1.92f}, {0.56f, -1.56f}, {0.7f, -0.9f}, {0.66f, 0}},
         c.second);
  b.blob({{-0.46f, -0.04f},
          {-0.48f, -0.9f},
          {-0.38f, -1.4f},
          {0, -1.66f},
          {0.38f, -1.4f},
          {0.48f, -0.9f},
          {0.46f, -0.04f}},
         c.main);
  // The outer boards start lower to stay under the arch: at 0.24 the top is -1.4 + 0.096, or
  // -1.304, against -1.4 in the middle.
  for (float x : {-0.24f, 0.f, 0.24f})
    b.line({{x, -1.4f + std::abs(x) * 0.4f}, {x, -0.1f}}, 0.03f, darker(c.main, 0.35f));
  for (float y : {-1.16f, -0.42f}) b.limb({{-0.44f, y}, {0.1f, y}}, 0.09f, 0.06f, IRON);
  b.ball({0.3f, -0.78f}, 0.08f, c.third);
}

void flag(const Brush& b, const Coat& c) {
  b.oval({-0.3f, -0.06f}, 0.26f, 0.09f, IRON);
  b.limb({{-0.3f, -0.08f}, {-0.3f, -2.26f}}, 0.1f, 0.08f, c.second);
  b.blob({{-0.26f, -2.16f},
          {0.1f, -2.24f},
          {0.5f, -2.06f},
          {0.9f, -2.14f},
          {0.78f, -1.72f},
          {0.9f, -1.34f},
          {0.5f, -1.28f},
          {0.1f, -1.44f},
          {-0.26f, -1.34f}},
         c.main);
  b.ball({0.26f, -1.76f}, 0.16f, c.third);
  b.ball({-0.3f, -2.3f}, 0.09f, c.third);
}

// With a shield before it.
void guardedFlag(const Brush& b, const Coat& c) {
  // The whole flag goes first, so that the shield covers the foot of its pole. A change to flag
  // changes both figures.
  flag(b, c);
  b.blob({{-0.7f, -0.9f}, {-0.3f, -1}, {0.1f, -0.9f}, {0.04f, -0.38f}, {-0.3f, -0.08f}, {-0.64f, -0.38f}}, IRON);
  b.blob({{-0.54f, -0.78f}, {-0.3f, -0.84f}, {-0.06f, -0.78f}, {-0.12f, -0.42f}, {-0.3f, -0.26f}, {-0.48f, -0.42f}},
         c.main);
}

void chest(const Brush& b, const Coat& c) {
  b.blob({{-0.74f, -0.66f}, {-0.7f, -1.02f}, {-0.4f, -1.22f}, {0.4f, -1.22f}, {0.7f, -1.02f}, {0.74f, -0.66f}}, c.main);
  b.plate({{-0.7f, -0.66f}, {0.7f, -0.66f}, {0.64f, -0.06f}, {-0.64f, -0.06f}}, darker(c.main, 0.1f));
  for (float x : {-0.5f, 0.5f}) b.limb({{x, -1.16f}, {x * 1.08f, -0.66f}, {x, -0.08f}}, 0.12f, 0.12f, c.third);
  // Lid and body meet at -0.66; this band is drawn over both to cover the seam.
  b.limb({{-0.72f, -0.66f}, {0.72f, -0.66f}}, 0.1f, 0.1f, c.third);
  b.plate({{-0.12f, -0.76f}, {0.12f, -0.76f}, {0.12f, -0.46f}, {-0.12f, -0.46f}}, c.third);
  b.mark({0, -0.6f}, 0.04f, 0.06f, INK);
}

// Trailing values may be left out. The chest writes its 1 because the point after it could not be
// given otherwise.
const RegisterCreatures THINGS({
    {902, door, {WOOD, {132, 140, 150, 255}, GOLD}},
    {941, flag, {{60, 110, 190, 255}, WOOD, GOLD}, 0.96f},
    {942, guardedFlag, {{200, 56, 50, 255}, WOOD, GOLD}, 0.96f},
    {961, chest, {{150, 92, 50, 255}, WOOD, GOLD}, 1, {0, -0.66f}},
});

}  // namespace
}  // namespace art
