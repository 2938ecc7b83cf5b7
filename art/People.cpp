// What the hero can do with another player.

#include <algorithm>

#include "art/Palette.h"

namespace art {
namespace {

// Shapes give a number below zero inside, so min joins two of them and max keeps what lies in
// both. The body is a circle cut off below its own centre, at hem. For size 1 the head ends at
// -0.28 + 0.24 = -0.04 and the body begins at 0.42 - 0.42 = 0, which leaves a thin gap between
// them. x is not scaled by size.
void person(const Sketch& s, float x, float size, Colour colour) {
  const Shape head = circle(s.at(x, -0.28f * size), s.unit * 0.24f * size);
  const Shape body = circle(s.at(x, 0.42f * size), s.unit * 0.42f * size);
  const float hem = s.at(0, 0.42f * size).y;
  s.paint.fill([&](Point p) { return std::min(head(p), std::max(body(p), p.y - hem)); }, colour);
}

void befriend(const Sketch& s) {
  disc(s, {70, 140, 80, 255});
  person(s, -0.16f, 1, CREAM);
  s.paint.fill(stroke(s.at(0.26f, -0.16f), s.at(0.66f, -0.16f), s.unit * 0.12f), GOLD);
  s.paint.fill(stroke(s.at(0.46f, -0.36f), s.at(0.46f, 0.04f), s.unit * 0.12f), GOLD);
}

void talk(const Sketch& s) {
  disc(s, {74, 110, 170, 255});
  // The bubble reaches down to -0.46 + 0.72 = 0.26 and its tail starts at 0.2, so the two join
  // without a gap.
  s.paint.fill(box({s.at(-0.58f, 0).x, s.at(0, -0.46f).y, s.unit * 1.16f, s.unit * 0.72f}, s.unit * 0.26f), CREAM);
  s.paint.fill(stroke(s.at(-0.2f, 0.2f), s.at(-0.36f, 0.5f), s.unit * 0.14f), CREAM);
  for (float x : {-0.28f, 0.f, 0.28f}) s.paint.fill(circle(s.at(x, -0.1f), s.unit * 0.08f), NAVY);
}

void team(const Sketch& s) {
  disc(s, {206, 134, 46, 255});
  // The outer two come first, so that the one in the middle covers them where they overlap.
  for (float x : {-0.4f, 0.4f}) person(s, x, 0.72f, darker(CREAM, 0.2f));
  person(s, 0, 1, CREAM);
}

void unheard(const Sketch& s) {
  disc(s, {120, 70, 80, 255});
  person(s, 0, 1, CREAM);
  s.paint.fill(stroke(s.at(-0.52f, -0.52f), s.at(0.52f, 0.52f), s.unit * 0.14f), RED);
}

void putOut(const Sketch& s) {
  disc(s, {120, 70, 80, 255});
  person(s, -0.2f, 0.94f, CREAM);
  s.paint.fill(stroke(s.at(0.24f, -0.1f), s.at(0.66f, -0.1f), s.unit * 0.12f), GOLD);
}

void bond(const Sketch& s) {
  disc(s, {126, 86, 170, 255});
  for (float x : {-0.3f, 0.3f}) person(s, x, 0.94f, CREAM);
  Sketch star = s;
  star.centre = s.at(0, -0.6f);
  star.unit *= 0.24f;
  star.show("star");
}

void home(const Sketch& s) {
  disc(s, {74, 110, 170, 255});
  s.paint.fill(box({s.at(-0.36f, 0).x, s.at(0, -0.1f).y, s.unit * 0.72f, s.unit * 0.58f}, s.unit * 0.04f), CREAM);
  s.paint.fill(stroke(s.at(-0.54f, -0.06f), s.at(0, -0.54f), s.unit * 0.16f), RED);
  s.paint.fill(stroke(s.at(0.54f, -0.06f), s.at(0, -0.54f), s.unit * 0.16f), RED);
  // Walls and door end on one line: -0.1 + 0.58 and 0.14 + 0.34 are both 0.48.
  s.paint.fill(box({s.at(-0.11f, 0).x, s.at(0, 0.14f).y, s.unit * 0.22f, s.unit * 0.34f}, s.unit * 0.04f), NAVY);
}

void comrade(const Sketch& asked) {
  Sketch s = asked;
  s.unit = std::min(s.unit, s.h * 0.4f);  // as large as others whose picture is narrower, and as low
  // The larger figure ends 1.6 * 0.42 = 0.672 units below the centre, so this puts its hem just
  // above the lower edge.
  s.centre.y = s.h - s.unit * 0.7f;
  // INK goes first and larger, so a dark edge shows around the figure in its own colour.
  person(s, 0, 1.6f, INK);
  person(s, 0, 1.48f, ownColour(s));
}

const RegisterMotifs PEOPLE({{"comrade", comrade},
                             {"wjcd_icon1", befriend},
                             {"wjcd_icon2", talk},
                             {"wjcd_icon3", team},
                             {"wjcd_icon4", unheard},
                             {"wjcd_icon5", bond},
                             {"wjcd_icon6", putOut},
                             {"zhuyetubiao", home}});

}  // namespace
}  // namespace art
