// The siege of the champions: a castle's walls, and those who fight over them.

#include "art/lands/Props.h"

namespace art {
namespace {

constexpr Colour STONE{170, 164, 170, 255}, DARK{96, 90, 98, 255}, ROOF{190, 74, 54, 255}, SLATE{84, 100, 140, 255},
    MEADOW{150, 176, 104, 255}, SAND{206, 190, 140, 255}, OUTLINE{40, 34, 40, 255};

void tower(const Sketch& s) {
  const Brush brush(s.paint, s.at(0, 0.8f), s.unit * 0.72f);
  if (!s.says("ruin")) keep(brush, s.says("broken") ? DARK : STONE, s.says("broken") ? DARK : SLATE);
  if (s.says("broken")) torch(Brush(s.paint, s.at(0.45f, 0.8f), s.unit * 0.4f), DARK, GOLD);
  if (!s.says("ruin")) return;
  for (const float x : {-0.5f, 0.1f, 0.55f}) rock(Brush(s.paint, s.at(x, 0.8f), s.unit * 0.42f), DARK, STONE);
}

void castle(const Sketch& s) { keep(Brush(s.paint, s.at(0, 0.8f), s.unit * 0.72f), STONE, ROOF); }

void bricks(const Sketch& s) {
  constexpr int COURSES = 6;
  const float high = s.h / COURSES;
  for (int i = 0; i < COURSES; ++i)
    s.paint.fill(box({0.5f, float(i) * high + 0.5f, s.w - 1, high - 1}, 2),
                 i % 2 ? Fill{lighter(STONE, 0.1f), STONE} : Fill{STONE, darker(STONE, 0.12f)});
}

// A row of helmets and shields, as far as one can see.
void army(const Sketch& s) {
  constexpr int MEN = 16;
  for (int i = 0; i < MEN; ++i) {
    const Point at{s.w * (float(i) + 0.5f) / MEN, s.h * (0.42f + 0.12f * s.random(unsigned(i)))};
    const float size = s.w / MEN * 0.4f;
    s.paint.fill(stroke({at.x + size, at.y - size * 1.6f}, {at.x + size, at.y + size * 1.8f}, 3), DARK);
    s.paint.fill(circle(at, size * 0.95f), OUTLINE);
    s.paint.fill(box({at.x - size * 1.1f, at.y, size * 2.2f, size * 2.2f}, size * 0.6f), OUTLINE);
    s.paint.fill(box({at.x - size * 0.95f, at.y + 2, size * 1.9f, size * 1.9f}, size * 0.5f), i % 3 ? SLATE : ROOF);
    s.paint.fill(circle(at, size * 0.8f), {lighter(STONE, 0.2f), STONE});
  }
}

void arrowUp(const Sketch& s) {
  const Colour red{235, 90, 50, 70};
  s.paint.fill(s.shape({{-0.28f, 0.95f}, {-0.16f, -0.2f}, {0.16f, -0.2f}, {0.28f, 0.95f}}), red);
  s.paint.fill(s.shape({{-0.55f, -0.2f}, {0, -0.95f}, {0.55f, -0.2f}}), red);
}

void ground(const Sketch& s) {
  s.paint.fill(box({0, 0, s.w, s.h}), {MEADOW, SAND}, {0, 0, s.w, s.h});
  for (unsigned i = 0; i < 120; ++i)
    s.paint.fill(circle({s.w * s.random(i), s.h * s.random(i * 5 + 9)}, 2 + 6 * s.random(i + 17)),
                 Colour{110, 120, 60, 50});
}

const RegisterMotifs SIEGE({{"siegetower", tower},
                            {"siegecastle", castle},
                            {"siegebricks", bricks},
                            {"siegearmy", army},
                            {"siegearrow", arrowUp},
                            {"siegeground", ground}});

}  // namespace
}  // namespace art
