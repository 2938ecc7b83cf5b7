// Wheels, golden eggs and their hammer.

#include <cmath>

#include "art/Palette.h"

namespace art {
namespace {

// Eight fields of two colours, a pointer above them.
void wheel(const Sketch& s) {
  const Point middle = s.at(0, 0.08f);
  const float radius = s.unit * 0.84f;
  const Shape round = circle(middle, radius);
  s.paint.fill(round, {lighter(RED, 0.2f), RED});
  for (int field = 0; field < 8; field += 2) {
    const float from = PI * float(field) / 4, to = PI * float(field + 1) / 4;
    // Turn 0 points up and grows clockwise. The corners lie at 1.3, so that the straight edge
    // between two of them, 1.3 * cos(22.5 degrees) = 1.2 from the middle, stays outside the radius
    // of 0.84.
    const auto rim = [&](float turn) { return Point{1.3f * std::sin(turn), 0.08f - 1.3f * std::cos(turn)}; };
    const Shape wedge = s.shape({{0, 0.08f}, rim(from), rim(to)});
    // The greater of two distances is below zero only where both are, so the disc cuts off what
    // sticks out of the wedge.
    s.paint.fill([&](Point p) { return std::max(wedge(p), round(p)); }, {CREAM, GOLD});
  }
  s.paint.fill(outline(round, s.unit * 0.14f), {GOLD, DEEP_GOLD});
  s.paint.fill(circle(middle, s.unit * 0.2f), {CREAM, GOLD});
  s.paint.fill(s.shape({{-0.18f, -0.98f}, {0.18f, -0.98f}, {0, -0.56f}}), {CREAM, GOLD});
}

// eggSmash uses this too, with a moved and smaller copy of its sketch, so places and widths must
// go on coming from s.at and s.unit.
void mallet(const Sketch& s) {
  s.paint.fill(stroke(s.at(0.56f, 0.8f), s.at(-0.1f, -0.1f), s.unit * 0.2f), {lighter(WOOD, 0.3f), WOOD});
  s.paint.fill(stroke(s.at(-0.56f, 0.16f), s.at(0.3f, -0.5f), s.unit * 0.56f), {CREAM, GOLD});
  for (const float end : {0.f, 1.f})
    s.paint.fill(stroke(s.at(-0.7f + 0.86f * end, -0.02f - 0.66f * end),
                        s.at(-0.42f + 0.86f * end, 0.34f - 0.66f * end), s.unit * 0.14f),
                 DEEP_GOLD);
}

// --- the eggs, moment by moment

struct Egg {
  explicit Egg(const Sketch& sketch) : s(sketch) {
    // The number after the last underscore, in ninths: a name that ends in _3 gives 3 / 9 = 0.33.
    // Without an underscore, npos + 1 wraps to 0 and the name is read from its start; letters
    // there give 0.
    part = float(std::atoi(s.name.c_str() + s.name.rfind('_') + 1)) / 9;
  }
  Shape shell(float lean = 0) const {
    const Point middle = s.at(lean, 0.3f);
    return [=, unit = s.unit](Point p) {  // rounder below than above
      const float x = (p.x - middle.x) / unit, y = (p.y - middle.y) / unit;
      // Above the middle, y counts for 0.68 of itself, so the top lies 0.56 / 0.68 = 0.82 units
      // up, the bottom 0.56 down.
      return (std::hypot(x, y < 0 ? y * 0.68f : y) - 0.56f) * unit;
    };
  }
  void paint(const Shape& shape) const {
    s.paint.fill(shape, {Colour{255, 240, 160, 255}, Colour{226, 150, 30, 255}});
    s.paint.fill(outline(shape, s.unit * 0.05f), DEEP_GOLD);
  }
  // Its lower half, with a jagged edge.
  void half() const {
    const Shape whole = shell();
    const float edge = s.at(0, 0.24f).y, tooth = s.unit * 0.14f;
    paint([&, x = s.centre.x](Point p) {
      // A zigzag between 0 and one tooth: on the middle line the cut lies a tooth below the edge,
      // one tooth aside at the edge itself.
      const float teeth = std::abs(std::fmod(std::abs(p.x - x) / tooth, 2.f) - 1) * tooth;
      return std::max(whole(p), edge + teeth - p.y);
    });
  }
  const Sketch& s;
  float part = 0;
};

void eggWhole(const Sketch& s) {
  const Egg egg(s);
  egg.paint(egg.shell());
  const float gleam = 0.08f * std::sin(egg.part * 2 * PI);
  s.paint.fill(circle(s.at(-0.2f, -0.02f + gleam), s.unit * 0.11f), Colour{255, 255, 240, 200});
}

// The mallet comes down, the egg cracks, and light breaks out of it.
void eggSmash(const Sketch& s) {
  const Egg egg(s);
  // Number 4 gives 0.44 and is still before the blow, number 5 gives 0.56 and is after it.
  const bool hit = egg.part > 0.5f;
  if (hit) {
    // From 0.11 at number 5 to 1 at number 9; meanwhile the light grows from 0.37 to 0.9 and its
    // alpha falls from 193 to 60.
    const float burst = (egg.part - 0.5f) * 2;
    s.paint.fill(circle(s.at(0, 0.1f), s.unit * (0.3f + 0.6f * burst)),
                 Colour{255, 236, 130, uint8_t(210 - 150 * burst)});
    egg.half();
    for (int i = 0; i < 7; ++i) {
      const float turn = PI * (float(i) - 3) / 7, far = 0.3f + 0.55f * burst;
      s.paint.fill(circle(s.at(far * std::sin(turn), 0.1f - far * std::cos(turn)), s.unit * 0.07f), {CREAM, GOLD});
    }
  } else {
    egg.paint(egg.shell(egg.part > 0.4f ? 0.04f : 0));
  }
  Sketch above = s;
  above.centre = s.at(0.42f, hit ? -0.24f : -0.62f + egg.part * 0.7f);
  above.unit *= 0.46f;
  mallet(above);
}

void eggBroken(const Sketch& s) { Egg(s).half(); }

// Light around a cell of a board of prizes: the frame that runs, and the glow of what is won.
void boardLight(const Sketch& s) {
  const Shape edge = outline(box(s.inset(3), 12), s.unit * 0.2f);
  s.paint.fill([&](Point p) { return edge(p) / 3; }, Colour{255, 196, 40, 255});
  s.paint.fill(outline(box(s.inset(5), 10), s.unit * 0.08f), Colour{255, 252, 214, 255});
}
void boardGlow(const Sketch& s) {
  const Shape whole = box(s.inset(3), 12);
  // Half covered on the edge itself, and gone a quarter of a unit to either side, where this
  // reaches 0.5.
  s.paint.fill([&](Point p) { return std::abs(whole(p)) / (s.unit * 0.5f); }, Colour{255, 226, 110, 255});
  boardLight(s);
}

// Beneath a board of prizes: faint rays out of its middle, which fade towards the edge.
void rays(const Sketch& s) {
  constexpr float EACH = PI / 9;
  const float far = std::max(s.w, s.h) / 2 - 5;
  // Three very faint layers: the inner half gets all of them, the outermost quarter just one,
  // which makes the fading.
  for (const float reach : {0.5f, 0.75f, 1.f})
    s.paint.fill(
        [=](Point p) {
          const float x = p.x - s.centre.x, y = p.y - s.centre.y, away = std::hypot(x, y);
          // Folds the round into rays of 20 degrees; as 18 of them fill it, no seam shows where
          // atan2 jumps.
          const float turn = std::remainder(std::atan2(y, x), EACH);
          // Times the distance, the angle becomes a length, so a ray's edges stay equally sharp
          // far out.
          return std::max((std::abs(turn) - EACH / 4) * away, away - far * reach);
        },
        Colour{190, 206, 255, 10}, s.inset(5));
}

// A golden chest that shines, and is too full to close.
void gearChest(const Sketch& s) {
  const auto put = [&s](const char* words, Point at, float size, std::string_view family) {
    Sketch thing = s;
    thing.words = words;
    thing.centre = s.at(at.x, at.y);
    thing.unit *= size;
    thing.show(thing.words, family);
  };
  // From back to front: the chest comes last, so that sword and helmet seem to stick out of it.
  put("guangxiao", {0, -0.2f}, 1.1f, "");
  put("sword 200", {0.34f, -0.38f}, 0.56f, "thing");
  put("helmet 210", {-0.26f, -0.34f}, 0.5f, "thing");
  put("chest 45", {0, 0.3f}, 0.8f, "thing");
}

const RegisterMotifs LUCK({{"gearchest", gearChest},
                           {"fortunewheel", wheel},
                           {"goldegg", eggWhole},
                           {"mallet", mallet},
                           {"chuizi", mallet},
                           {"boardlight", boardLight},
                           {"boardglow", boardGlow},
                           {"choujiangditu", rays}});
const RegisterMotifs EGGS({{"_idle", eggWhole}, {"_attack_", eggSmash}, {"_attack2", eggBroken}}, "effect");

}  // namespace
}  // namespace art
