// What a ground is made of, and what is laid on it: one can walk over all of this. The light comes from the upper left.

#include <algorithm>

#include "art/lands/Props.h"

namespace art {
namespace {

// Draws a tuft of three strokes that start close together and spread. Up is negative y, and a
// leaning blade ends lower: the upright one reaches -0.9, the one with a lean of -0.5 only 0.25 -
// 0.9 = -0.65.
void blades(const Brush& b, Colour green) {
  for (const float lean : {-0.5f, 0.f, 0.45f})
    b.line({{lean * 0.4f, 0}, {lean, std::abs(lean) * 0.5f - 0.9f}}, 0.2f, green);
}

// Finds a point on an ellipse half as high as it is wide, which is how a circle on the ground
// looks when seen at a slant.
Point around(Dice& dice, Point middle, float far) {
  const float turn = dice.roll(0, 2 * PI);
  return {middle.x + far * std::cos(turn), middle.y + far * 0.5f * std::sin(turn)};
}

// One stone of a ring, from one turn to another, and from one distance to another. Its corners are worn.
void stoneOf(const Sketch& s, const Square& square, Point turns, Point far, Colour colour) {
  const float along = (turns.y - turns.x) * 0.12f, across = (far.y - far.x) * 0.12f;
  const std::vector<Point> corners{square.at(turns.x, far.x + across), square.at(turns.x + along, far.x),
                                   square.at(turns.y - along, far.x),  square.at(turns.y, far.x + across),
                                   square.at(turns.y, far.y - across), square.at(turns.y - along, far.y),
                                   square.at(turns.x + along, far.y),  square.at(turns.x, far.y - across)};
  const auto [left, right] = std::ranges::minmax(corners, {}, &Point::x);
  const auto [top, bottom] = std::ranges::minmax(corners, {}, &Point::y);
  s.paint.fill(polygon(corners), {lighter(colour, 0.1f), darker(colour, 0.05f)},
               {left.x - 1, top.y - 1, right.x - left.x + 2, bottom.y - top.y + 2});
}

}  // namespace

void patch(const Sketch& s, Dice& dice, Point middle, float wide, Colour colour) {
  const Brush brush(s.paint, middle, wide);
  for (int i = 0; i < 6; ++i) {
    const Point lobe{dice.roll(-0.6f, 0.6f), dice.roll(-0.22f, 0.22f)};
    // A lobe reaches at most 0.22 + 0.55 * 0.5 = 0.495 up or down, so a patch stays within half of
    // `wide` above and below its middle. The margin in patches counts on this.
    const float rx = dice.roll(0.3f, 0.55f), ry = rx * dice.roll(0.36f, 0.5f);
    brush.mark(lobe, rx, ry, colour);
  }
}

void patches(const Sketch& s, Dice& dice, int count, Colour light, Colour dark, float wide) {
  for (int i = 0; i < count; ++i) {
    // The middle keeps `high` away from the upper and the lower edge, so a patch is not cut off
    // there. At the sides it may run over.
    const float own = wide * dice.roll(0.6f, 1.4f), high = own / 2;
    patch(s, dice, {dice.roll(0, s.w), dice.roll(high, s.h - high)}, own, i % 2 ? dark : light);
  }
}

void grass(const Sketch& s, Dice& dice, int count, Colour ground) {
  for (int i = 0; i < count; ++i)
    blades(Brush(s.paint, {dice.roll(0, s.w), dice.roll(12, s.h)}, dice.roll(8, 13)),
           i % 2 ? lighter(ground, 0.18f) : darker(ground, 0.14f));
}

void flower(const Brush& b, Colour petals) {
  b.mark({0.1f, 0.45f}, 1, 0.6f, darker(petals, 0.35f));
  for (const Point petal : {Point{0, -0.56f}, {-0.56f, -0.1f}, {0.56f, -0.1f}, {-0.32f, 0.46f}, {0.32f, 0.46f}})
    b.mark(petal, 0.5f, 0.46f, petals);
  b.mark({0, -0.02f}, 0.34f, 0.3f, {255, 220, 110, 255});
}

void drift(const Sketch& s, Dice& dice, Point middle, float wide, Colour petals) {
  std::vector<Point> places;
  for (float i = 0; i < wide / 1.9f; ++i) {  // denser in the middle
    // Two rolls multiplied give small distances more often than large ones, and the result does
    // not exceed `wide`.
    const float far = wide * dice.roll(0.05f, 1) * dice.roll(0.4f, 1);
    places.push_back(around(dice, middle, far));
  }
  // From back to front, so that a flower covers those behind it.
  std::ranges::sort(places, {}, &Point::y);
  // The leaves are all laid before the first flower, otherwise they would cover the petals of
  // their neighbours.
  for (const Point place : places) Brush(s.paint, place, 1).mark({0, 3}, 12, 6, {100, 152, 74, 255});
  for (const Point place : places)
    flower(Brush(s.paint, place, dice.roll(3.2f, 5)), lighter(petals, dice.roll(0, 0.3f)));
}

void fallenPetals(const Sketch& s, Dice& dice, Point middle, float wide, Colour petals) {
  for (int i = 0; i < 56; ++i)
    Brush(s.paint, around(dice, middle, wide * dice.roll(0.1f, 1)), dice.roll(1.6f, 3))
        .mark({0, 0}, 1, 0.7f, lighter(petals, dice.roll(0, 0.4f)));
}

void cobble(const Brush& b, Colour stone, Colour shade) {
  b.mark({0.12f, 0.2f}, 1.1f, 0.74f, shade);
  b.mark({0, 0}, 1, 0.62f, darker(stone, 0.2f));
  b.mark({-0.08f, -0.09f}, 0.84f, 0.46f, stone);
}

void steppingStones(const Sketch& s, Dice& dice, const std::vector<Point>& path, Colour stone, Colour shade) {
  for (const Step& step : stepsAlong(path, 23))
    cobble(Brush(s.paint, step.aside(dice.roll(-3, 3)), dice.roll(8.5f, 11)), lighter(stone, dice.roll(0.04f, 0.16f)),
           shade);
}

void lay(const Sketch& s, Dice& dice, const Ways& ways) {
  const Brush brush(s.paint, {0, 0}, 1);
  // Paints one colour along all the ways before the next colour begins. Where ways cross, the
  // earth therefore runs through, and no way lays its dark edge over another.
  const auto band = [&](float wide, Colour colour) {
    for (const std::vector<Point>& way : ways.all) brush.line(way, wide, colour);
  };
  band(ways.wide + 14, darker(ways.grass, 0.18f));
  for (const std::vector<Point>& way : ways.all)
    for (const Step& step : stepsAlong(way, 9)) {
      // Blades root 3 to 9 beyond the edge of the way. With a way 40 wide they stand 23 to 29 from
      // its middle, while the dark edge of the earth, painted afterwards, reaches 21.5 and leaves
      // their roots free.
      const float side = dice.roll(0, 1) < 0.5f ? -0.5f : 0.5f;
      blades(Brush(s.paint, step.aside(side * (ways.wide + dice.roll(6, 18))), dice.roll(9, 14)),
             lighter(ways.grass, dice.roll(0, 0.14f)));
    }
  band(ways.wide + 3, darker(ways.earth, 0.24f));
  band(ways.wide - 3, ways.earth);
  band(ways.wide * 0.5f, lighter(ways.earth, 0.2f));
  for (const std::vector<Point>& way : ways.all)
    for (const Step& step : stepsAlong(way, 12)) {
      const float size = dice.roll(2, 5);
      brush.mark(step.aside(dice.roll(-0.45f, 0.45f) * ways.wide), size, size * 0.6f,
                 darker(ways.earth, dice.roll(0.04f, 0.16f)));
    }
}

void pave(const Sketch& s, Dice& dice, const Square& square, Colour stone) {
  constexpr Colour CLAY{216, 150, 104, 255}, SLATE{134, 146, 166, 255};
  constexpr int RINGS = 8, OF_CLAY = 2, OF_SLATE = 6;
  constexpr float INNER = 0.27f, DEEP = (1 - INNER) / RINGS, LONG = 44, JOINT = 3;
  const Brush brush(s.paint, square.middle, 1);
  brush.mark({0, 5}, square.half + 8, square.high + 8, darker(stone, 0.5f));
  brush.mark({0, 0}, square.half + 8, square.high + 8, lighter(stone, 0.1f));
  brush.mark({0, 0}, square.half, square.high, darker(stone, 0.2f));
  for (int ring = 0; ring < RINGS; ++ring) {
    const float from = INNER + DEEP * float(ring), round = 2 * PI * (from + DEEP / 2) * square.half;
    // Only a whole number of stones closes the ring, so their length gives way. With a `half` of
    // 200 the first ring is about 397 round, which makes 9 stones of about 44.1. A ring must be at
    // least 22 round, or the count becomes zero and is divided by.
    const float one = 1 / std::round(round / LONG);
    const Colour own = ring == OF_CLAY ? mix(stone, CLAY, 0.5f) : ring == OF_SLATE ? mix(stone, SLATE, 0.4f) : stone;
    // Every other ring begins half a stone further on, as in a wall. Its last stone then passes
    // turn 1, so `at` is also asked for turns a little above 1.
    for (float turn = ring % 2 ? one / 2 : 0; turn < 1; turn += one) {
      const Point way = square.at(turn, 0.07f);  // the stones that lie towards the light are brighter
      const float light = (square.middle.x - way.x + square.middle.y - way.y) / square.half;
      stoneOf(s, square, {turn, turn + one - JOINT / round}, {from, from + DEEP - JOINT / square.half},
              lighter(own, 0.13f + light + dice.roll(-0.05f, 0.07f)));
    }
  }
}

// Six petals in a round.
void rosette(const Sketch& s, const Square& square, Colour stone, Colour petals, Colour leaves) {
  // Half a petal from its tip to its foot: the share of its length, and how far the edge lies
  // aside, in turns. The widest place takes 2 * 0.075 = 0.15, less than the sixth of a turn each
  // petal has, so neighbours do not touch.
  constexpr std::pair<float, float> HALF[] = {
      {0.9f, 0.012f}, {0.72f, 0.034f}, {0.5f, 0.06f}, {0.32f, 0.075f}, {0.16f, 0.05f}};
  const auto round = [&](float far, Colour colour) {
    Brush(s.paint, square.middle, 1).mark({0, 0}, square.half * far, square.high * far, colour);
  };
  const auto star = [&](float shift, float far, Colour colour) {
    for (float i = 0; i < 6; ++i) {
      const float turn = (i + shift) / 6;
      std::vector<Point> edge{square.at(turn, far)};
      for (const auto& [part, aside] : HALF) {
        // The tip stays in the middle of the list and each pair goes to both ends, so the outline
        // runs up one side and down the other without crossing itself.
        edge.insert(edge.begin(), square.at(turn - aside, far * part));
        edge.push_back(square.at(turn + aside, far * part));
      }
      const Point middle = square.at(turn, far / 2);
      const float reach = square.half * far * 0.6f;
      s.paint.fill(polygon(edge), colour, {middle.x - reach, middle.y - reach, 2 * reach, 2 * reach});
    }
  };
  // Each round leaves only a rim of the one before it, so they have to go from large to small.
  round(0.262f, darker(stone, 0.25f));
  round(0.25f, lighter(stone, 0.4f));
  round(0.232f, leaves);
  round(0.218f, lighter(stone, 0.4f));
  star(0.5f, 0.2f, leaves);
  star(0, 0.205f, petals);
}

void wreath(const Sketch& s, Dice& dice, const Square& square, std::span<const Gate> gates) {
  constexpr Colour SHADE{88, 140, 66, 255}, LEAVES{112, 164, 76, 255},
      COLOURS[] = {{244, 166, 190, 255}, {250, 246, 236, 255}, {176, 148, 226, 255}, {252, 214, 100, 255}};
  constexpr int PLACES = 150, ALIKE = 8;
  std::vector<std::pair<Point, Colour>> places;
  for (int i = 0; i < PLACES; ++i) {
    const float turn = float(i) / PLACES;
    // The turns tested run from 0 to just below 1. A gate from 0.95 to 1.05 would therefore clear
    // only the places above 0.95; an opening across turn 0 takes two gates. Colours go by `i`, so
    // a gate does not shift them.
    if (std::ranges::none_of(gates, [=](Gate gate) { return turn > gate.from && turn < gate.to; }))
      places.push_back({square.at(turn, 1.075f), COLOURS[i / ALIKE % std::size(COLOURS)]});
  }
  for (const auto& [colour, size] : {std::pair{SHADE, 1.f}, {LEAVES, 0.8f}})
    for (const auto& [place, petals] : places) Brush(s.paint, place, size).mark({0, 2}, 17, 13, colour);
  for (const auto& [place, petals] : places)
    for (int bloom = 0; bloom < 4; ++bloom)
      flower(Brush(s.paint, {place.x + dice.roll(-9, 9), place.y + dice.roll(-10, 9)}, dice.roll(3.6f, 5.2f)),
             lighter(petals, dice.roll(0, 0.25f)));
}

}  // namespace art
