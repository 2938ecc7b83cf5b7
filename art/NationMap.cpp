// The map of the nation war: what stands on its cells, and the grounds beneath.

#include <array>
#include <cmath>

#include "art/lands/Props.h"

namespace art {
namespace {

constexpr Colour GRASS{134, 178, 84, 255}, WATER{70, 148, 206, 255}, STONE{148, 144, 150, 255},
    LEAVES{74, 134, 62, 255}, BARK{110, 74, 44, 255}, WALL{222, 204, 168, 255}, ROOF{190, 74, 54, 255},
    SLATE{84, 100, 140, 255}, ROSE{250, 150, 170, 255};

// Props stand on a cell, each at its place and of its size.
struct Stand {
  Prop prop;
  Colour first, second;
  float x, y, size;  // the feet, from -1 to 1; the size of a unit
};
// Paints in the order given, so a later prop covers an earlier one. The lists below go from small
// y to large, which puts what stands nearer in front; keep that order when adding one.
void stand(const Sketch& s, std::initializer_list<Stand> props) {
  for (const Stand& each : props) {
    const Brush brush(s.paint, s.at(each.x, each.y), s.unit * each.size);
    // The shadow comes before the prop, or it would lie over its feet.
    brush.mark({0.2f, 0}, 0.95f, 0.2f, {16, 34, 40, 70});
    each.prop(brush, each.first, each.second);
  }
}

// From a meadow to a castle: the higher the level, the more there is.
void land(const Sketch& s) {
  const Stand TREE{tree, LEAVES, BARK, -0.55f, 0.45f, 0.3f}, HUT{hut, WOOD, ROOF, 0.2f, 0.6f, 0.42f},
      MILL{mill, WALL, ROOF, 0, 0.7f, 0.5f}, KEEP{keep, STONE, SLATE, 0, 0.75f, 0.62f};
  // Only the last character decides, so words must not be empty, and a level is a single digit.
  // Whatever is not 1 to 6 gets the largest keep.
  switch (s.words.back()) {
    case '1': return stand(s, {{blooms, CREAM, LEAVES, -0.3f, 0.1f, 0.3f}, {blooms, ROSE, LEAVES, 0.3f, 0.5f, 0.26f}});
    case '2': return stand(s, {TREE, {tree, LEAVES, BARK, 0.35f, 0.65f, 0.36f}});
    case '3': return stand(s, {TREE, HUT});
    case '4': return stand(s, {{hut, WOOD, ROOF, -0.4f, 0.35f, 0.34f}, HUT});
    case '5': return stand(s, {TREE, MILL});
    case '6': return stand(s, {KEEP});
    default: return stand(s, {{keep, STONE, ROOF, -0.1f, 0.7f, 0.72f}, {hut, WALL, ROOF, 0.6f, 0.8f, 0.3f}});
  }
}

void house(const Sketch& s) {
  constexpr Colour ROOFS[] = {{168, 116, 70, 255}, ROOF, SLATE, {126, 84, 150, 255}, {206, 158, 60, 255}};
  // Counts from 0: a name that ends in 3 gives level 2, the SLATE roof and two huts. From 4 on a
  // single temple stands there, and the clamp keeps digits above 5 on the last roof.
  const int level = s.words.back() - '1';
  const Colour roof = ROOFS[std::clamp(level, 0, 4)];
  if (level >= 3) return stand(s, {{temple, WALL, roof, 0, 0.7f, 0.6f}});
  // No return here: the hut at the back is painted first, then the front one that every level
  // below 3 has.
  if (level >= 1) stand(s, {{hut, WALL, roof, -0.4f, 0.3f, 0.34f}});
  stand(s, {{hut, WALL, roof, 0.15f, 0.7f, 0.46f}});
}

void rocks(const Sketch& s) {
  stand(s, {{spike, STONE, CREAM, -0.3f, 0.5f, 0.5f}, {spike, STONE, CREAM, 0.3f, 0.75f, 0.6f}});
}
void lake(const Sketch& s) {
  s.paint.fill(box(s.inset(s.unit * 0.08f), s.unit * 0.5f), {lighter(WATER, 0.2f), darker(WATER, 0.15f)});
  for (int i = 0; i < 4; ++i) {
    // The ripples keep to rows 0.34 apart, from -0.5 to 0.52; only their place along the row is
    // random.
    const Point at = s.at(-0.5f + 0.9f * s.random(i * 3), -0.5f + float(i) * 0.34f);
    s.paint.fill(stroke(at, {at.x + s.unit * 0.3f, at.y}, 2), Colour{255, 255, 255, 130});
  }
}
void wood(const Sketch& s) {
  stand(s, {{pine, LEAVES, GRASS, -0.45f, 0.3f, 0.36f},
            {pine, LEAVES, GRASS, 0.45f, 0.4f, 0.36f},
            {pine, LEAVES, GRASS, 0, 0.75f, 0.42f}});
}
void garden(const Sketch& s) {
  stand(s, {{blooms, ROSE, LEAVES, -0.5f, 0.2f, 0.26f},
            {blossomTree, {244, 166, 190, 255}, BARK, 0.2f, 0.6f, 0.5f},
            {blooms, CREAM, LEAVES, -0.4f, 0.8f, 0.26f}});
}
void city(const Sketch& s) {
  stand(s, {{keep, WALL, SLATE, -0.42f, 0.35f, 0.44f},
            {keep, WALL, ROOF, 0.42f, 0.4f, 0.46f},
            {keep, WALL, ROOF, 0, 0.8f, 0.66f}});
}
void palace(const Sketch& s) { stand(s, {{temple, CREAM, GOLD, 0, 0.75f, 0.85f}}); }
void home(const Sketch& s) {
  stand(s, {{hut, WALL, SLATE, 0, 0.7f, 0.6f}});
  Sketch heart = s;
  heart.centre = s.at(0.55f, -0.55f);
  heart.unit *= 0.3f;
  heart.show("heart");
}

// --- grounds

void plain(const Sketch& s) {  // shown in many times its size
  const Colour green = s.says("wilds") ? darker(GRASS, 0.28f) : GRASS;
  // The lowest bit is set so that the dice never start from zero.
  Dice dice{s.seed | 1};
  s.paint.fill(box(s.inset(-1)), green);
  patches(s, dice, 40, lighter(green, 0.07f), darker(green, 0.06f), std::min(s.w, s.h) / 14);
}
void ground(const Sketch& s) {
  // The name is asked for own before ally, so one with both counts as own.
  const Colour colour = s.says("own")    ? Colour{120, 230, 80, 95}
                        : s.says("ally") ? Colour{80, 170, 255, 95}
                                         : Colour{150, 16, 44, 190};  // dark: not everybody sees red on grass
  s.paint.fill(box(s.inset(1), 7), {lighter(colour, 0.14f), colour});
}
void clouds(const Sketch& s) {
  for (int i = 0; i < 3; ++i) {
    const Point middle{s.w * (0.2f + 0.3f * float(i)), s.h * (0.2f + 0.6f * s.random(unsigned(i) * 7))};
    // The nearest of five circles joins them into one cloud, and the max cuts it flat 30 pixels
    // below its middle. The circle at (-74, 14) with radius 22 would reach down to 36 and loses
    // its lowest 6.
    const Shape cloud = [middle](Point p) {
      float nearest = 1e9f;
      for (const auto& [x, y, radius] :
           {std::array{-74.f, 14.f, 22.f}, {-36, 0, 32}, {4, -12, 40}, {46, 2, 30}, {78, 16, 18}})
        nearest = std::min(nearest, std::hypot(p.x - middle.x - x, p.y - middle.y - y) - radius);
      return std::max(nearest, p.y - middle.y - 30);
    };
    // Must hold the whole cloud: the circles span -96 to 96 across and start at -52, so 4 pixels
    // stay free all round.
    const Rect around{middle.x - 100, middle.y - 56, 200, 90};
    s.paint.fill(cloud, {Colour{255, 255, 255, 170}, Colour{255, 255, 255, 70}}, around);
  }
}
void field(const Sketch& s, float horizon, float dusk) {
  constexpr Colour DUSK{24, 40, 52, 255};
  // Both are shares of the height. The sky ends at horizon, the meadow darkens from there to dusk,
  // and below that the first fill stays. For banner dusk is 1.2, past the lower edge, so the
  // meadow never gets fully dark.
  const Rect sky{0, 0, s.w, s.h * horizon}, meadow{0, sky.h, s.w, s.h * dusk - sky.h};
  s.paint.fill(box({0, 0, s.w, s.h}), DUSK);
  s.paint.fill(box(sky), {{116, 170, 220, 255}, CREAM}, sky);
  s.paint.fill(box(meadow), {GRASS, DUSK}, meadow);
  // Turns a share of the height, 0 to 1, into the -1 to 1 of a stand: 0.4 becomes -0.2.
  const float feet = 2 * horizon - 1;
  stand(s, {{keep, STONE, SLATE, -0.68f, feet - 0.06f, 0.3f},
            {keep, STONE, ROOF, 0.68f, feet - 0.06f, 0.3f},
            {keep, WALL, GOLD, 0, feet + 0.04f, 0.46f},
            {tree, LEAVES, BARK, -0.46f, feet + 0.18f, 0.18f},
            {tree, LEAVES, BARK, 0.48f, feet + 0.19f, 0.18f}});
}
void screen(const Sketch& s) { field(s, 0.4f, 0.66f); }
void banner(const Sketch& s) { field(s, 0.64f, 1.2f); }  // buttons stand below it, not on it

const RegisterMotifs MAP({{"nationland", land},
                          {"nationhouse", house},
                          {"nationrock", rocks},
                          {"nationlake", lake},
                          {"nationwood", wood},
                          {"nationgarden", garden},
                          {"nationcity", city},
                          {"nationpalace", palace},
                          {"nationhome", home},
                          {"nationplain", plain},
                          {"nationground", ground},
                          {"nationclouds", clouds},
                          {"nationfield", screen},
                          {"nationbanner", banner}});

}  // namespace
}  // namespace art
