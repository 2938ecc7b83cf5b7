// What belongs to the gifts for coming back.

#include "art/Moment.h"

namespace art {
namespace {

// A seal across what has been taken.
void stamp(const Sketch& s) {
  s.paint.fill(circle(s.centre, s.unit * 0.92f), Colour{30, 20, 20, 110});
  s.paint.fill(outline(circle(s.centre, s.unit * 0.8f), s.unit * 0.12f), RED);
  const Shape tick = stroke(s.at(-0.42f, 0.02f), s.at(-0.08f, 0.38f), s.unit * 0.2f);
  const Shape stem = stroke(s.at(-0.08f, 0.38f), s.at(0.46f, -0.36f), s.unit * 0.2f);
  s.paint.fill([&](Point p) { return std::min(tick(p), stem(p)); }, lighter(RED, 0.2f));
}

void cardBack(const Sketch& s) {
  s.paint.fill(box(s.inset(1), 16), {Colour{96, 60, 150, 255}, Colour{44, 28, 84, 255}});
  s.paint.fill(outline(box(s.inset(5), 12), 4), {GOLD, DEEP_GOLD});
  s.paint.fill(outline(box(s.inset(16), 8), 2), Colour{232, 190, 96, 120});
  s.paint.fill(circle(s.centre, s.unit * 0.52f), Colour{24, 16, 52, 160});
  s.show("star");
}

// A month of diamonds: a moon, and a day below it for each week.
void monthCard(const Sketch& s) {
  const Rect card{s.at(-0.66f, 0).x, s.at(0, -0.9f).y, s.unit * 1.32f, s.unit * 1.8f};
  s.paint.fill(box(card, s.unit * 0.14f), {Colour{92, 120, 220, 255}, Colour{48, 40, 120, 255}});
  s.paint.fill(outline(box(card, s.unit * 0.14f), s.unit * 0.09f), {GOLD, DEEP_GOLD});
  s.paint.fill(without(circle(s.at(0, -0.24f), s.unit * 0.42f), circle(s.at(0.2f, -0.36f), s.unit * 0.36f)),
               {CREAM, GOLD});
  for (const float x : {-0.36f, -0.12f, 0.12f, 0.36f}) {
    Sketch day = s;
    day.centre = s.at(x, 0.54f);
    day.unit *= 0.13f;
    gem(day, {110, 210, 255, 255});
  }
}

// Marks along a bar.
void ruler(const Sketch& s) {
  constexpr int MARKS = 40, LONG = 5;
  for (int i = 0; i <= MARKS; ++i) {
    const float x = 1 + (s.w - 3) * float(i) / MARKS, high = i % LONG ? s.h * 0.5f : s.h;
    s.paint.fill(box({x, (s.h - high) / 2, 2, high}), Colour{GOLD.r, GOLD.g, GOLD.b, 170}, {x - 1, 0, 4, s.h});
  }
}

// A small lock in the corner of what is still to come. It lies in the shade, so that the prize of today stands out.
void lockedDay(const Sketch& s) {
  s.paint.fill(box(s.inset(4), 6), Colour{18, 12, 28, 130});
  Sketch lock = s;
  lock.unit = s.unit * 0.34f;
  lock.centre = {lock.unit, lock.unit + 2};
  lock.show("lock");
}

// Over a prize that is worth waiting for: stars that light up one after the other around it.
void glitter(const Sketch& s) {
  constexpr int STARS = 8;
  const Moment moment(s);
  for (int i = 2; i < STARS; ++i) {  // a count stands at its lower right
    const float turn = 2 * PI * float(i) / STARS, light = std::sin(PI * moment.rise(float(i * 3) / STARS));
    const Point at{std::sin(turn) * 0.72f, std::cos(turn) * 0.72f};
    for (const Point way : {Point{0.2f, 0}, Point{0, 0.2f}})
      s.paint.fill(stroke(s.at(at.x - way.x * light, at.y - way.y * light),
                          s.at(at.x + way.x * light, at.y + way.y * light), s.unit * 0.05f),
                   faded({255, 246, 190, 255}, light));
  }
}

const RegisterMotifs EFFECTS({{"8046", glitter}}, "effect");
const RegisterMotifs GIFTS(
    {{"ruler", ruler}, {"lockedday", lockedDay}, {"stamp", stamp}, {"cardback", cardBack}, {"monthcard", monthCard}});

}  // namespace
}  // namespace art
