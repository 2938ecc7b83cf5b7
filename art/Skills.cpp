/*
 * Paints the tile of a skill and the signs that can stand on it. skill lays down the tile and its
 * glow, then shows a picture for the same words from the group "skill" on a smaller copy of the
 * sketch, and closes with the frame. The second table adds signs to that group; they are drawn in
 * units from the middle, so they fit the smaller copy as they are. thing hands the words on to yet
 * another group, "thing".
 */
#include "art/Palette.h"

namespace art {
namespace {

void moon(const Sketch& s) {
  // The cutting circle lies about 0.45 from the first one's middle and reaches 1.17 that way, past
  // the edge at 0.9. It therefore opens the disc into a crescent instead of punching a hole.
  s.paint.fill(without(circle(s.at(-0.1f, 0), s.unit * 0.9f), circle(s.at(0.3f, -0.2f), s.unit * 0.72f)),
               {CREAM, GOLD});
}

void flame(const Sketch& s) {
  for (auto [part, colour] : {std::pair{1.f, Colour{236, 84, 40, 255}}, {0.55f, Colour{255, 214, 96, 255}}}) {
    // Shrinks a point towards (0, 0.9), so both flames stand on one foot. With part 0.55 the tip
    // (0.1, -1) becomes (0.055, -0.145); with part 1 nothing moves.
    const auto p = [&](float x, float y) { return Point{x * part, 0.9f - (0.9f - y) * part}; };
    s.paint.fill(s.shape({p(0.1f, -1), p(0.34f, -0.3f), p(0.52f, -0.52f), p(0.7f, 0.2f), p(0.34f, 0.9f),
                          p(-0.34f, 0.9f), p(-0.7f, 0.24f), p(-0.44f, -0.36f), p(-0.22f, -0.1f)}),
                 {lighter(colour, 0.2f), colour});
  }
}

void wings(const Sketch& s) {
  const Fill fur{Colour{222, 202, 255, 255}, Colour{140, 106, 200, 255}};
  // Multiplying x by side mirrors the wing. The mirrored corners run round the other way, so the
  // shape must not depend on their direction.
  for (float side : {-1.f, 1.f}) {
    s.paint.fill(s.shape({{0, -0.1f},
                          {0.36f * side, -0.4f},
                          {1.1f * side, -0.7f},
                          {side, 0.4f},
                          {0.74f * side, 0.1f},
                          {0.5f * side, 0.5f},
                          {0.28f * side, 0.2f},
                          {0, 0.7f}}),
                 fur);
    s.paint.fill(s.shape({{0, -0.4f}, {0.2f * side, -0.8f}, {0.24f * side, -0.2f}}), fur);
  }
  // Comes last to cover the feet of the ears and the place where the wings meet.
  s.paint.fill(circle(s.at(0, -0.22f), s.unit * 0.24f), fur);
}

void eye(const Sketch& s) {
  // What two large circles share is a lens: 1.16 - 0.62 = 0.54 high on either side of the middle
  // and about 0.98 wide. The iris of 0.44 fits between the lids because of that 0.54.
  const auto lids = both(circle(s.at(0, 0.62f), s.unit * 1.16f), circle(s.at(0, -0.62f), s.unit * 1.16f));
  s.paint.fill(lids, {CREAM, Colour{214, 196, 160, 255}});
  s.paint.fill(circle(s.at(0, 0), s.unit * 0.44f), {Colour{255, 206, 84, 255}, Colour{214, 120, 30, 255}});
  s.paint.fill(circle(s.at(0, 0), s.unit * 0.22f), INK);
}

void claws(const Sketch& s) {
  for (float x : {-0.55f, 0.f, 0.55f})
    s.paint.fill(s.shape({{x + 0.34f, -0.9f}, {x + 0.1f, 0.1f}, {x - 0.34f, 0.9f}, {x - 0.16f, -0.1f}}), {CREAM, RED});
}

void bolt(const Sketch& s) {
  s.paint.fill(s.shape({{0.3f, -1}, {-0.6f, 0.14f}, {-0.06f, 0.14f}, {-0.3f, 1}, {0.6f, -0.22f}, {0.08f, -0.22f}}),
               {Colour{255, 250, 190, 255}, Colour{250, 190, 50, 255}});
}

void leaf(const Sketch& s) {
  // The circles lie on one diagonal, so the leaf stretches along the other, with tips near (-0.65,
  // -0.65) and (0.65, 0.65). The vein starts at (-0.9, -0.9), beyond the tip, and so becomes the
  // stalk as well.
  s.paint.fill(both(circle(s.at(-0.5f, 0.5f), s.unit * 1.16f), circle(s.at(0.5f, -0.5f), s.unit * 1.16f)),
               {Colour{170, 224, 110, 255}, Colour{66, 140, 60, 255}});
  s.paint.fill(stroke(s.at(-0.9f, -0.9f), s.at(0.5f, 0.5f), s.unit * 0.08f), Colour{40, 90, 44, 255});
}

void wave(const Sketch& s) {
  for (float y : {-0.5f, 0.f, 0.5f})
    s.paint.fill(
        [&](Point p) {
          // The larger of two distances keeps what lies within both limits: 0.13 above or below
          // the curve, and 0.9 to either side. Bands are 0.5 apart and swing together, so 0.24
          // stays free between them. The sine runs through 9 radians across the sign, nearly one
          // and a half waves.
          return std::max(
              std::abs(p.y - s.at(0, y + 0.14f * std::sin((p.x - s.centre.x) / s.unit * 5)).y) - s.unit * 0.13f,
              std::abs(p.x - s.centre.x) - s.unit * 0.9f);
        },
        {Colour{170, 230, 255, 255}, Colour{60, 140, 220, 255}});
}

// A skill is a sign on a tile that glows in a colour of its own.
void skill(const Sketch& s) {
  const Colour glow = hue(s.random(6), 0.7f, 0.75f);
  const auto tile = box(s.inset(0.5f), s.unit * 0.28f);
  s.paint.fill(tile, {darker(glow, 0.35f), darker(glow, 0.75f)});
  // Each disc is faint, but they overlap towards the middle, where all three add up and the glow
  // is strongest.
  for (float part : {0.9f, 0.7f, 0.5f})
    s.paint.fill(circle(s.centre, s.unit * part), Colour{glow.r, glow.g, glow.b, 60});
  // The smaller unit keeps the sign clear of the frame, and working on a copy leaves s at full
  // size for the frame drawn afterwards.
  Sketch inner = s;
  inner.unit *= 0.68f;
  inner.show(s.words, "skill");
  // Below a unit of 25 the width would fall under 2 pixels, so it is held there to keep the frame
  // visible on small tiles.
  s.paint.fill(outline(tile, std::max(2.f, s.unit * 0.08f)), {GOLD, DEEP_GOLD});
}

void thing(const Sketch& s) { s.show(s.words, "thing"); }

// The tile is kept out of the group "skill", since that is where it looks for the sign to put on
// itself.
const RegisterMotifs TILE({{"skill_", skill}});
const RegisterMotifs SIGNS({{"", thing},
                            {"moon", moon},
                            {"flame", flame},
                            {"wings", wings},
                            {"eye", eye},
                            {"claws", claws},
                            {"bolt", bolt},
                            {"leaf", leaf},
                            {"wave", wave}},
                           "skill");

}  // namespace
}  // namespace art
