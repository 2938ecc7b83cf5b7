// What activities look like on their way in.

#include <cmath>

#include "art/Palette.h"

namespace art {
namespace {

// Two doors, one for each answer, in the hall of the quiz.
void quizHall(const Sketch& s) {
  const float floor = s.h * 0.78f;
  s.paint.fill(box(s.inset(-1), 14), {NIGHT, NAVY});
  s.paint.fill(box({0, floor, s.w, s.h - floor}, 6), {WOOD, darker(WOOD, 0.4f)}, {0, floor, s.w, s.h - floor});
  for (const auto& [middle, glow] : {std::pair{0.27f, Colour{96, 170, 255, 255}}, {0.73f, Colour{255, 140, 90, 255}}}) {
    const float x = s.w * middle, half = s.w * 0.11f, top = s.h * 0.2f + half;
    for (const auto& [size, colour] : {std::pair{1.25f, GOLD}, {1.1f, darker(glow, 0.6f)}, {0.85f, glow}}) {
      const float wide = half * size;
      const Shape round = circle({x, top}, wide), straight = box({x - wide, top, 2 * wide, floor - top});
      s.paint.fill([&](Point p) { return std::min(round(p), straight(p)); }, {lighter(colour, 0.2f), colour});
    }
  }
  for (int i = 0; i < 24; ++i)
    s.paint.fill(circle({s.w * s.random(i), s.h * 0.5f * s.random(i + 30)}, 1.5f), Colour{255, 240, 200, 160});
}

// What a paper is rolled up on.
void scrollRod(const Sketch& s) {
  const float knob = s.w * 0.2f;
  for (const float y : {knob, s.h - knob}) s.paint.fill(circle({s.w / 2, y}, knob), {GOLD, DEEP_GOLD});
  const Rect roll{s.w * 0.12f, knob, s.w * 0.76f, s.h - 2 * knob};
  s.paint.fill(box(roll, 10), {CREAM, Colour{206, 176, 122, 255}}, roll);
  s.paint.fill(outline(box(roll, 10), 3), {DEEP_GOLD, WOOD});
}

// A line around something to be touched; it breathes.
void glow(const Sketch& s, const Shape& around) {
  const int picture = s.name.back() - '0';  // 1 to 6
  const float bright = 0.5f + 0.5f * std::sin(float(picture) * PI / 3);
  const Shape edge = outline(around, 5);
  s.paint.fill([&](Point p) { return edge(p) / 4; }, Colour{255, 214, 110, uint8_t(90 + 150 * bright)});
}
void glowingFrame(const Sketch& s) { glow(s, box(s.inset(6), 16)); }
void glowingRing(const Sketch& s) { glow(s, circle(s.centre, s.unit - 6)); }

const RegisterMotifs CALENDAR(
    {{"quizhall", quizHall}, {"scrollrod", scrollRod}, {"guidefang", glowingFrame}, {"guideyuan", glowingRing}});

}  // namespace
}  // namespace art
