// What the companion spirit and mounts wear.

#include <cmath>

#include "art/Palette.h"

namespace art {
namespace {

constexpr Colour STEEL{226, 232, 244, 255}, DARK_STEEL{112, 126, 158, 255}, LEATHER{158, 98, 54, 255};

Shape starAt(const Sketch& s, Point middle, float size) {
  const Point c = s.at(middle.x, middle.y);
  return [=, r = size * s.unit](Point p) {
    // Turn 0 is up, and the cosine peaks up, down, left and right, which gives four points; the
    // third power makes them slender.
    const float turn = std::atan2(p.x - c.x, c.y - p.y), beam = std::pow(std::abs(std::cos(2 * turn)), 3.f);
    // The radius goes from r at a point to 0.3 r on the diagonals, where the cosine is 0; at 22.5
    // degrees it is 0.3 + 0.7 * 0.35 = 0.55 r.
    return std::hypot(p.x - c.x, p.y - c.y) - r * (0.3f + 0.7f * beam);
  };
}

void wand(const Sketch& s) {
  const Colour colour = ownColour(s);
  s.paint.fill(stroke(s.at(-0.7f, 0.78f), s.at(0.16f, -0.12f), s.unit * 0.18f), {GOLD, DEEP_GOLD});
  s.paint.fill(circle(s.at(0.3f, -0.28f), s.unit * 0.56f), Colour{colour.r, colour.g, colour.b, 90});
  s.paint.fill(starAt(s, {0.3f, -0.28f}, 0.66f), {lighter(colour, 0.75f), colour});
  s.paint.fill(circle(s.at(0.3f, -0.28f), s.unit * 0.13f), Colour{255, 255, 255, 255});
  s.paint.fill(starAt(s, {-0.5f, -0.56f}, 0.24f), lighter(colour, 0.6f));
}

void cape(const Sketch& s) {
  const Colour colour = ownColour(s);
  s.paint.fill(s.shape({{-0.34f, -0.66f},
                        {0.34f, -0.66f},
                        {0.78f, 0.66f},
                        {0.3f, 0.84f},
                        {0, 0.7f},
                        {-0.3f, 0.84f},
                        {-0.78f, 0.66f}}),
               {lighter(colour, 0.4f), darker(colour, 0.35f)});
  // The folds spread with the cloth: an outer one runs from 0.34 * 0.4 = 0.14 at the top to 0.34 *
  // 1.3 = 0.44 near the hem.
  for (float x : {-0.34f, 0.f, 0.34f})
    s.paint.fill(stroke(s.at(x * 0.4f, -0.4f), s.at(x * 1.3f, 0.66f), s.unit * 0.05f), darker(colour, 0.45f));
  s.paint.fill(stroke(s.at(-0.36f, -0.64f), s.at(0.36f, -0.64f), s.unit * 0.2f), {GOLD, DEEP_GOLD});
  s.paint.fill(circle(s.at(0, -0.6f), s.unit * 0.15f), lighter(colour, 0.7f));
}

void tiara(const Sketch& s) {
  const Colour colour = ownColour(s);
  s.paint.fill(
      s.shape(
          {{-0.8f, -0.4f}, {-0.4f, 0.06f}, {0, -0.76f}, {0.4f, 0.06f}, {0.8f, -0.4f}, {0.62f, 0.6f}, {-0.62f, 0.6f}}),
      {Colour{255, 232, 150, 255}, DEEP_GOLD});
  s.paint.fill(box({s.at(-0.64f, 0).x, s.at(0, 0.4f).y, s.unit * 1.28f, s.unit * 0.26f}, s.unit * 0.1f),
               {GOLD, DEEP_GOLD});
  for (Point stone : {Point{-0.8f, -0.44f}, Point{0, -0.78f}, Point{0.8f, -0.44f}, Point{0, 0.16f}})
    s.paint.fill(circle(s.at(stone.x, stone.y), s.unit * 0.14f), {lighter(colour, 0.6f), colour});
}

void pinions(const Sketch& s) {
  const Colour colour = ownColour(s);
  for (float side : {-1.f, 1.f})
    for (int feather = 3; feather >= 0; --feather) {
      // Feather 3, the lowest and shortest, is painted first and feather 0, which reaches out to
      // 0.86, last, so that upper ones overlap lower ones. Each step down takes a smaller share of
      // white and so shows more of the own colour.
      const float f = float(feather);
      s.paint.fill(stroke(s.at(side * 0.12f, 0.1f + f * 0.12f), s.at(side * (0.86f - f * 0.14f), -0.62f + f * 0.4f),
                          s.unit * 0.3f),
                   {lighter(colour, 0.85f - 0.14f * f), mix(colour, {255, 255, 255, 255}, 0.5f - 0.12f * f)});
    }
  s.paint.fill(s.shape({{0, -0.3f}, {0.2f, 0.16f}, {0, 0.66f}, {-0.2f, 0.16f}}), {GOLD, DEEP_GOLD});
}

void lance(const Sketch& s) {
  const Colour colour = ownColour(s);
  s.paint.fill(stroke(s.at(-0.8f, 0.8f), s.at(0, 0), s.unit * 0.16f), {LEATHER, darker(LEATHER, 0.4f)});
  s.paint.fill(s.shape({{-0.24f, -0.06f}, {0.86f, -0.86f}, {0.06f, 0.24f}}), {STEEL, DARK_STEEL});
  // The guard comes last and hides where shaft and head meet.
  s.paint.fill(s.shape({{-0.5f, -0.02f}, {-0.16f, -0.16f}, {0.16f, 0.16f}, {0.02f, 0.5f}}),
               {lighter(colour, 0.3f), darker(colour, 0.2f)});
}

void saddle(const Sketch& s) {
  const Colour colour = ownColour(s);
  s.paint.fill(s.shape({{-0.7f, -0.1f}, {0.7f, -0.1f}, {0.6f, 0.72f}, {-0.6f, 0.72f}}),
               {lighter(colour, 0.2f), darker(colour, 0.3f)});
  s.paint.fill(outline(box({s.at(-0.5f, 0).x, s.at(0, 0.1f).y, s.unit, s.unit * 0.5f}, 4), s.unit * 0.06f), GOLD);
  // The seat reaches down to 0.1 and so covers the upper edge of the cloth at -0.1.
  s.paint.fill(s.shape({{-0.86f, -0.62f},
                        {-0.5f, -0.3f},
                        {0.36f, -0.3f},
                        {0.7f, -0.8f},
                        {0.88f, -0.66f},
                        {0.7f, 0.1f},
                        {-0.7f, 0.1f}}),
               {lighter(LEATHER, 0.35f), darker(LEATHER, 0.35f)});
}

void bridle(const Sketch& s) {
  const Colour colour = ownColour(s);
  s.paint.fill(outline(circle(s.at(0, -0.1f), s.unit * 0.62f), s.unit * 0.15f), {lighter(LEATHER, 0.3f), LEATHER});
  // The bar is a diameter of the leather ring: both have their middle at y -0.1 and reach 0.62 to
  // the sides, where the steel rings then cover the joints.
  s.paint.fill(stroke(s.at(-0.62f, -0.1f), s.at(0.62f, -0.1f), s.unit * 0.14f), {LEATHER, darker(LEATHER, 0.3f)});
  s.paint.fill(stroke(s.at(0.5f, 0.3f), s.at(0.74f, 0.84f), s.unit * 0.12f), LEATHER);
  for (float x : {-0.62f, 0.62f})
    s.paint.fill(outline(circle(s.at(x, -0.1f), s.unit * 0.2f), s.unit * 0.1f), {STEEL, DARK_STEEL});
  s.paint.fill(circle(s.at(0, -0.1f), s.unit * 0.16f), {lighter(colour, 0.5f), colour});
}

void horseshoe(const Sketch& s) {
  // Three fifths steel, so that the own colour is just a tint.
  const Colour metal = mix(ownColour(s), STEEL, 0.6f);
  const Point middle = s.at(0, -0.08f);
  const float r = s.unit * 0.62f, thick = s.unit * 0.17f;
  s.paint.fill(
      [=](Point p) {
        // thick is half the width: the metal lies between 0.62 - 0.17 = 0.45 and 0.79 units from
        // the middle.
        const float ring = std::abs(std::hypot(p.x - middle.x, p.y - middle.y) - r) - thick;
        // The min is above zero just where a point is lower than 0.75 r and nearer than 0.42 r to
        // the middle line, and the max then cuts it out of the ring.
        return std::max(ring, std::min(p.y - middle.y - r * 0.75f, r * 0.42f - std::abs(p.x - middle.x)));
      },
      {lighter(metal, 0.3f), darker(metal, 0.4f)});
  // Seven nails from -2.4 to 2.4, with 0 at the top; the limit of 2.5 leaves room for rounding, or
  // the last one could get lost.
  for (float turn = -2.4f; turn < 2.5f; turn += 0.8f)
    s.paint.fill(circle({middle.x + r * std::sin(turn), middle.y - r * std::cos(turn)}, s.unit * 0.06f), INK);
}

// A spool of the thread that mends all this gear.
void thread(const Sketch& s) {
  const Colour colour = ownColour(s);
  for (float y : {-0.66f, 0.46f})
    s.paint.fill(box({s.at(-0.56f, 0).x, s.at(0, y).y, s.unit * 1.12f, s.unit * 0.22f}, s.unit * 0.1f),
                 {lighter(WOOD, 0.35f), WOOD});
  // The thread runs from -0.46 to 0.48 and so overlaps both ends of the spool, at -0.44 and 0.46,
  // without a gap.
  s.paint.fill(box({s.at(-0.42f, 0).x, s.at(0, -0.46f).y, s.unit * 0.84f, s.unit * 0.94f}, s.unit * 0.08f),
               {lighter(colour, 0.45f), darker(colour, 0.15f)});
  // A winding lies 0.08 lower on the left than on the right, which makes it slant.
  for (float y = -0.32f; y < 0.4f; y += 0.18f)
    s.paint.fill(stroke(s.at(-0.4f, y + 0.08f), s.at(0.4f, y), s.unit * 0.05f), lighter(colour, 0.75f));
  s.paint.fill(stroke(s.at(0.4f, 0.3f), s.at(0.8f, 0.74f), s.unit * 0.06f), lighter(colour, 0.5f));
}

const RegisterMotifs MAGIC_GEAR{{"wand", wand},       {"cape", cape},           {"tiara", tiara},
                                {"pinions", pinions}, {"lance", lance},         {"saddle", saddle},
                                {"bridle", bridle},   {"horseshoe", horseshoe}, {"thread", thread}};

}  // namespace
}  // namespace art
