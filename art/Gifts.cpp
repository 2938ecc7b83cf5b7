// What belongs to the gifts for coming back.

#include "art/Palette.h"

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

const RegisterMotifs GIFTS({{"stamp", stamp}, {"cardback", cardBack}});

}  // namespace
}  // namespace art
