// What is left of a temple: two columns that time has broken, and a third one that lies before them.

#include "art/Palette.h"

namespace art {
namespace {

constexpr Colour MARBLE{236, 226, 204, 255}, MOSS{96, 142, 76, 255};

void brokenColumns(const Sketch& s) {
  // Fractions of width and height, from 0 to 1, while s.shape counts from the centre.
  const auto at = [&](float x, float y, float w, float h) { return Rect{s.w * x, s.h * y, s.w * w, s.h * h}; };
  for (const auto& [x, top] : {std::pair{0.14f, 0.1f}, {0.56f, 0.34f}}) {
    const Rect shaft = at(x + 0.04f, top, 0.2f, 0.74f - top);
    // A fraction f becomes 2f - 1, which fits a square sketch: with x = 0.14 the left edge at 0.18
    // turns into -0.64. The two upper corners differ in height, and that is the break. The foot at
    // 0.5 lies at 0.75 of the height, behind the base that starts at 0.72.
    s.paint.fill(s.shape({{x * 2 - 0.92f, 2 * top - 1.1f},
                          {x * 2 - 0.5f, 2 * top - 0.86f},
                          {x * 2 - 0.5f, 0.5f},
                          {x * 2 - 0.92f, 0.5f}}),
                 {lighter(MARBLE, 0.2f), darker(MARBLE, 0.25f)}, shaft);
    // The height takes top off again, so the grooves of both columns end at 0.7, just above the
    // base.
    for (int groove = 0; groove < 3; ++groove)
      s.paint.fill(box(at(x + 0.075f + 0.06f * float(groove), top + 0.08f, 0.014f, 0.62f - top)),
                   Colour{90, 76, 60, 110});
    s.paint.fill(box(at(x, 0.72f, 0.28f, 0.08f), 2), {lighter(MARBLE, 0.3f), darker(MARBLE, 0.2f)},
                 at(x, 0.72f, 0.28f, 0.08f));
  }
  // Painted after both columns, so that it lies in front of their bases.
  s.paint.fill(box(at(0.3f, 0.78f, 0.5f, 0.13f), 5), {MARBLE, darker(MARBLE, 0.35f)}, at(0.3f, 0.78f, 0.5f, 0.13f));
  for (int tuft = 0; tuft < 6; ++tuft)
    s.paint.fill(
        circle({s.w * (0.12f + 0.15f * float(tuft)), s.h * 0.92f}, s.unit * (0.1f + 0.06f * s.random(unsigned(tuft)))),
        MOSS);
}

const RegisterMotifs RUINS({{"brokencolumns", brokenColumns}});

}  // namespace
}  // namespace art
