// What stands at the edge of the map.

#include <algorithm>

#include "art/Palette.h"

namespace art {
namespace {

// Beneath an icon with its caption, so that neither mixes with what walks there.
void plate(const Sketch& s) {
  // The edge comes second and half a pixel further in, so it lies on the plate.
  s.paint.fill(box(s.inset(1), 14), Colour{14, 18, 34, 246});
  s.paint.fill(outline(box(s.inset(1.5f), 13), 1.5f), Colour{GOLD.r, GOLD.g, GOLD.b, 130});
}

// The icon of an offer: a thing on a dark round ground, with its words across the lower edge.
constexpr float WORDS = 19, MARGIN = 1;
// Works on a copy of the sketch, moved up by a third of WORDS and shrunk to leave room below. At a
// height of 100 the unit is 45.25, the ground's radius 43.25, and the thing gets a unit of about
// 29.9.
void badge(const Sketch& s) {
  Sketch thing = s;
  thing.centre.y -= WORDS / 3;
  thing.unit = (s.h - WORDS / 2) / 2;
  s.paint.fill(circle(thing.centre, thing.unit - 2), {Colour{52, 62, 104, 240}, Colour{14, 18, 34, 240}});
  s.paint.fill(outline(circle(thing.centre, thing.unit - 2), 2), {GOLD, DEEP_GOLD});
  thing.unit *= 0.66f;
  // Drops the first word and the space after it, so the rest names the thing to show.
  thing.words.erase(0, thing.words.find(' ') + 1);
  thing.show(thing.words);
}
void words(const Sketch& s) { write(s, s.word, {MARGIN, s.h - WORDS, s.w - 2 * MARGIN, WORDS}); }

void target(const Sketch& s) {
  // Largest first, since each smaller ring is painted over the one before.
  for (const auto& [size, colour] : {std::pair{0.82f, RED}, {0.58f, CREAM}, {0.34f, RED}})
    s.paint.fill(circle(s.centre, s.unit * size), {lighter(colour, 0.15f), darker(colour, 0.2f)});
  s.paint.fill(outline(circle(s.centre, s.unit * 0.82f), s.unit * 0.07f), INK);
  s.paint.fill(stroke(s.at(0, 0), s.at(0.6f, -0.6f), s.unit * 0.1f), {WOOD, darker(WOOD, 0.3f)});
  for (const float side : {-1.f, 1.f})
    s.paint.fill(stroke(s.at(0.5f, -0.5f), s.at(0.6f + side * 0.14f, -0.6f + side * 0.14f), s.unit * 0.1f), GOLD);
}

// A leaf of a calendar, with a square for each day of a week.
void week(const Sketch& s) {
  const auto area = [&](float x, float y, float w, float h) {
    const Point from = s.at(x, y);
    return Rect{from.x, from.y, w * s.unit, h * s.unit};
  };
  // Reaches 0.06 units further than the cream page on each side, which leaves a dark rim once that
  // is painted over it.
  s.paint.fill(box(area(-0.76f, -0.66f, 1.52f, 1.42f), s.unit * 0.16f), INK);
  s.paint.fill(box(area(-0.7f, -0.6f, 1.4f, 1.3f), s.unit * 0.12f), {CREAM, darker(CREAM, 0.15f)});
  s.paint.fill(box(area(-0.7f, -0.6f, 1.4f, 0.38f), s.unit * 0.12f), {lighter(RED, 0.15f), RED});
  for (const float x : {-0.36f, 0.36f}) s.paint.fill(stroke(s.at(x, -0.8f), s.at(x, -0.5f), s.unit * 0.12f), INK);
  // Four squares in the upper row and three in the lower: day 5 falls in column 1 of row 1, at
  // (-0.27, 0.28). The first three are gold.
  for (int day = 0; day < 7; ++day)
    s.paint.fill(box(area(-0.56f + 0.29f * float(day % 4), -0.06f + 0.34f * float(day / 4), 0.22f, 0.24f), 2),
                 day < 3 ? GOLD : darker(CREAM, 0.35f));
}

void bubble(const Sketch& s, const char* says) {
  const Shape round = circle(s.at(0, -0.1f), s.unit * 0.74f),
              tail = stroke(s.at(-0.3f, 0.4f), s.at(-0.56f, 0.8f), s.unit * 0.2f);
  // The smaller of two distances joins both shapes into one, so no line runs between bubble and
  // tail.
  const Shape whole = [&](Point p) { return std::min(round(p), tail(p)); };
  // Taking away 0.07 units widens the shape; painted first, only its rim stays visible.
  s.paint.fill([&](Point p) { return whole(p) - s.unit * 0.07f; }, INK);
  s.paint.fill(whole, {CREAM, darker(CREAM, 0.12f)});
  Sketch small = s;
  small.centre = s.at(0, -0.1f);
  small.unit *= 0.5f;
  small.show(says);
}
void wish(const Sketch& s) { bubble(s, "heart"); }
void wishReady(const Sketch& s) { bubble(s, "bravetick"); }

const RegisterMotifs MAP_OFFERS({{"mapplate", plate},
                                 {"maptarget", target},
                                 {"mapweek", week},
                                 {"mapwish", wish},
                                 {"mapwishready", wishReady},
                                 {"<badgeofthemap ", badge}});
const RegisterMotifs WORDS_ON_BADGES({{"<badgeofthemap ", words}}, "letters");

}  // namespace
}  // namespace art
