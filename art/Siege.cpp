// The siege of the champions: a castle's walls, and those who fight over them.

#include "art/lands/Props.h"

namespace art {
namespace {

constexpr Colour STONE{170, 164, 170, 255}, DARK{96, 90, 98, 255}, ROOF{190, 74, 54, 255}, SLATE{84, 100, 140, 255},
    MEADOW{150, 176, 104, 255}, SAND{206, 190, 140, 255};

// What is left of a tower: a jagged wall, with its stones before it.
void ruin(const Brush& b) {
  // Height is negative y here, and both pieces of wall start and end at y 0, the ground on which
  // the brush stands.
  b.plate(
      {{-1.05f, 0}, {-1.05f, -0.6f}, {-0.85f, -0.95f}, {-0.6f, -0.7f}, {-0.4f, -0.76f}, {-0.28f, -0.3f}, {-0.3f, 0}},
      DARK, 0.02f);
  b.plate({{0.4f, 0}, {0.46f, -0.36f}, {0.66f, -0.42f}, {0.78f, -0.66f}, {1.05f, -0.5f}, {1.05f, 0}}, DARK, 0.02f);
  // Three joints in the wall, each 0.24 long. They lie within the two outlines at height 0.3, so a
  // change to the outlines must keep them covered.
  for (const float x : {-0.92f, -0.62f, 0.62f}) b.line({{x, -0.3f}, {x + 0.24f, -0.3f}}, 0.05f, darker(DARK, 0.4f));
  b.ball({-0.16f, -0.12f}, 0.16f, STONE);
  b.ball({0.22f, -0.1f}, 0.13f, DARK);
  b.ball({0.04f, -0.02f}, 0.12f, STONE);
  // Smoke that grows and drifts to the right as it climbs: at y -0.5 it stands at x 0.175 with
  // size 0.12, at y -1.15 at x 0.27 with size 0.22.
  for (const auto [y, size] : {std::pair{-0.5f, 0.12f}, {-0.8f, 0.17f}, {-1.15f, 0.22f}})
    b.mark({0.1f - y * 0.15f, y}, size, size * 0.9f, {70, 64, 70, 110});
}

void tower(const Sketch& s) {
  // The brush has its origin at the foot of the building, 0.8 below the middle, and one brush unit
  // is 0.72 of the sketch's.
  const Brush brush(s.paint, s.at(0, 0.8f), s.unit * 0.72f);
  // Asked first, so a sketch that says both "ruin" and "broken" is drawn as a ruin.
  if (s.says("ruin")) return ruin(brush);
  const bool isBroken = s.says("broken");
  keep(brush, isBroken ? DARK : STONE, isBroken ? DARK : SLATE);
  // Laid after the keep so that it burns in front of it, with a smaller brush of its own whose
  // foot is 0.45 to the right.
  if (isBroken) torch(Brush(s.paint, s.at(0.45f, 0.8f), s.unit * 0.4f), DARK, GOLD);
}

// Foot and scale are the same as in tower, so the two stand alike on sketches of one size and
// differ in their roof.
void castle(const Sketch& s) { keep(Brush(s.paint, s.at(0, 0.8f), s.unit * 0.72f), STONE, ROOF); }

void bricks(const Sketch& s) {
  constexpr int COURSES = 6;
  // A course fills one sixth of the height, less half a pixel above and below. With a height of
  // 60, the second course runs from 10.5 to 19.5, one pixel clear of the next. The height must be
  // above 6 for a course to have any thickness.
  const float high = s.h / COURSES;
  for (int i = 0; i < COURSES; ++i)
    s.paint.fill(box({0.5f, float(i) * high + 0.5f, s.w - 1, high - 1}, 2),
                 i % 2 ? Fill{lighter(STONE, 0.1f), STONE} : Fill{STONE, darker(STONE, 0.12f)});
}

// The origin is between the feet, and the spear's point is highest, at 3 units. Parts go from back
// to front: shadow, spear, body, head, helmet, and last the shield, which covers part of the body.
void soldier(const Brush& b, Colour cloth) {
  b.mark({0, 0}, 0.9f, 0.16f, {30, 30, 20, 90});
  b.limb({{0.78f, 0}, {0.78f, -2.7f}}, 0.12f, 0.1f, WOOD);
  b.plate({{0.64f, -2.6f}, {0.78f, -3}, {0.92f, -2.6f}}, STONE, 0.02f);
  b.plate({{-0.5f, 0}, {-0.58f, -1.1f}, {0.58f, -1.1f}, {0.5f, 0}}, cloth, 0.1f);
  b.ball({0, -1.46f}, 0.46f, {238, 196, 160, 255});
  b.plate({{-0.56f, -1.54f}, {-0.46f, -1.96f}, {0, -2.2f}, {0.46f, -1.96f}, {0.56f, -1.54f}}, STONE, 0.04f);
  b.ball({-0.3f, -0.6f}, 0.42f, darker(cloth, 0.2f));
  b.mark({-0.3f, -0.6f}, 0.14f, 0.14f, GOLD);
}

// Groups of three, each under its banner.
void army(const Sketch& s) {
  constexpr int GROUPS = 5;
  for (int i = 0; i < GROUPS; ++i) {
    // Even groups take SLATE and odd ones ROOF, which makes three of the first and two of the
    // second.
    const Colour cloth = i % 2 ? ROOF : SLATE;
    // Centres lie at 0.1, 0.3, 0.5, 0.7 and 0.9 of the width, while a soldier's size follows the
    // height. Side men stand 0.425 heights from their centre, so those of neighbouring groups
    // would share a spot at a width of 4.25 heights; the motif wants a wider strip than that.
    const Point middle{s.w * (float(i) + 0.5f) / GROUPS, s.h * (0.9f + 0.06f * s.random(unsigned(i)))};
    const float unit = s.h * 0.25f;
    // The banner stands furthest back, 0.4 units up; the side men follow at 0.3, and the leader at
    // 0 is drawn last and largest. Whoever is nearer covers what is behind, so the order of
    // drawing must follow these offsets.
    const Brush pole(s.paint, {middle.x, middle.y - unit * 0.4f}, unit);
    pole.limb({{0, 0}, {0, -3.1f}}, 0.12f, 0.1f, WOOD);
    pole.plate({{0.05f, -3.1f}, {1.3f, -2.9f}, {0.9f, -2.6f}, {1.3f, -2.3f}, {0.05f, -2.2f}}, cloth, 0.03f);
    for (const float side : {-1.f, 1.f})
      soldier(Brush(s.paint, {middle.x + side * unit * 1.7f, middle.y - unit * 0.3f}, unit * 0.78f), cloth);
    soldier(Brush(s.paint, middle, unit * 0.95f), cloth);
  }
}

void arrowUp(const Sketch& s) {
  // The colour lets the ground show through, so shaft and head meet at y -0.2 without overlapping;
  // an overlap would show as a darker patch.
  const Colour red{235, 90, 50, 70};
  s.paint.fill(s.shape({{-0.28f, 0.95f}, {-0.16f, -0.2f}, {0.16f, -0.2f}, {0.28f, 0.95f}}), red);
  s.paint.fill(s.shape({{-0.55f, -0.2f}, {0, -0.95f}, {0.55f, -0.2f}}), red);
}

// Before the walls runs a moat, with a way over it.
void ground(const Sketch& s) {
  constexpr Colour WATER{92, 150, 176, 255}, PATH{222, 200, 150, 255};
  // Setting the lowest bit keeps the seed from being zero; seeds 6 and 7 thus give the same dice.
  // Planks and tufts draw from these dice in turn, so one roll more or less for the planks shifts
  // all the tufts.
  Dice dice{s.seed | 1};
  s.paint.fill(box({0, 0, s.w, s.h}), {MEADOW, SAND}, {0, 0, s.w, s.h});
  patches(s, dice, 30, mix(MEADOW, SAND, 0.4f), mix(MEADOW, SAND, 0.6f));
  // An origin of (0, 0) and a scale of 1 let the lines below be given in the sketch's own
  // coordinates.
  const Brush brush(s.paint, {0, 0}, 1);
  // The same course is drawn twice, 74 wide and then 58, which leaves an edge of 8 on either side;
  // both calls must keep the same points. The ends lie 20 outside the sketch, so they are not
  // seen.
  brush.line({{s.w / 2 - 14, -20}, {s.w / 2 + 12, s.h * 0.4f}, {s.w / 2, s.h + 20}}, 74, darker(PATH, 0.12f));
  brush.line({{s.w / 2 - 14, -20}, {s.w / 2 + 12, s.h * 0.4f}, {s.w / 2, s.h + 20}}, 58, PATH);
  const float moat = s.h * 0.55f;
  const std::vector<Point> course{{-30, moat}, {s.w * 0.3f, moat + 8}, {s.w * 0.7f, moat - 6}, {s.w + 30, moat + 4}};
  // Widest first: the bank of 46 shows 5 on either side of the water of 36, and the light streak
  // goes on top.
  for (const auto [wide, colour] : {std::pair{46.f, darker(SAND, 0.3f)}, {36.f, WATER}, {14.f, lighter(WATER, 0.2f)}})
    brush.line(course, wide, colour);
  // Seven planks of 8 at a step of 9, so a gap of 1 stays between them. They reach from 32 above
  // the moat's line to 30 below it, past both banks, and therefore come after the water.
  for (float y = moat - 32; y < moat + 28; y += 9) {
    const Rect plank{s.w / 2 - 38 + dice.roll(-3, 3), y, 80, 8};
    s.paint.fill(box(plank, 2), {lighter(WOOD, 0.4f), lighter(WOOD, 0.15f)}, plank);
  }
  // Forty tries, not forty tufts: a place near the path or the moat is dropped, not rolled again.
  // With a height of 400 the moat lies at 220, and the band from 186 + 6 to 254 + 6 stays bare.
  for (int i = 0; i < 40; ++i) {
    // Both rolls are made before the place is judged, so a dropped tuft uses up as many as a
    // planted one. The braces also fix the order, x before y.
    const Point at{dice.roll(0, s.w), dice.roll(20, s.h)};
    if (std::abs(at.x - s.w / 2) > 50 && std::abs(at.y - moat - 6) > 34)
      tuft(Brush(s.paint, at, 10), darker(MEADOW, 0.2f), CREAM);
  }
}

const RegisterMotifs SIEGE({{"siegetower", tower},
                            {"siegecastle", castle},
                            {"siegebricks", bricks},
                            {"siegearmy", army},
                            {"siegearrow", arrowUp},
                            {"siegeground", ground}});

}  // namespace
}  // namespace art
