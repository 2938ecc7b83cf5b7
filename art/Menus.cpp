// What the buttons of the menus show, where no thing of the game says it.

#include "art/Palette.h"

namespace art {
namespace {

void chart(const Sketch& s) {
  // All three bars stand on y = 0.78 and differ in height: the first, 0.7 high, starts at 0.08,
  // the last at -0.72.
  for (const auto& [x, high, turn] : {std::tuple{-0.78f, 0.7f, 0.58f}, {-0.22f, 1.1f, 0.38f}, {0.34f, 1.5f, 0.1f}})
    s.paint.fill(box({s.at(x, 0).x, s.at(0, 0.78f - high).y, s.unit * 0.44f, s.unit * high}, s.unit * 0.08f),
                 {hue(turn, 0.5f, 1), hue(turn, 0.75f, 0.8f)});
  s.paint.fill(stroke(s.at(-0.9f, 0.84f), s.at(0.9f, 0.84f), s.unit * 0.13f), {GOLD, DEEP_GOLD});
}

void calendar(const Sketch& s) {
  const Rect page{s.at(-0.8f, 0).x, s.at(0, -0.7f).y, s.unit * 1.6f, s.unit * 1.56f};
  const Shape sheet = box(page, s.unit * 0.14f);
  s.paint.fill(sheet, {CREAM, Colour{226, 196, 150, 255}});
  // The red box spans the whole width; only its overlap with the sheet is painted, which keeps the
  // sheet's round upper corners.
  s.paint.fill(both(sheet, box({0, 0, s.w, s.at(0, -0.26f).y})), {lighter(RED, 0.2f), RED});
  for (const float x : {-0.4f, 0.4f}) s.paint.fill(stroke(s.at(x, -0.88f), s.at(x, -0.54f), s.unit * 0.15f), INK);
  // One dot of the twelve is red. Comparing floats with == holds here because x and y are copies
  // of the same literals.
  for (const float y : {0.02f, 0.34f, 0.66f})
    for (const float x : {-0.5f, -0.17f, 0.17f, 0.5f})
      s.paint.fill(circle(s.at(x, y), s.unit * 0.1f), x == 0.17f && y == 0.34f ? RED : WOOD);
}

const RegisterMotifs MENUS{{"chart", chart}, {"calendar", calendar}};

}  // namespace
}  // namespace art
