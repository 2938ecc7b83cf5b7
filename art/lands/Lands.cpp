// The lands that a campaign leads through, each as a ground to fight on and as a page of the map. The number in the
// name chooses one; after the last the first comes again.

#include <algorithm>
#include <array>

#include "art/lands/Props.h"

namespace art {
namespace {

// Pairs a prop's drawing function with its two colours, so that a land can name what grows on it
// without drawing it. put() hands main over as the first colour and second as the other; which
// part of the prop takes which is up to the prop.
struct Growth {
  Prop paint;
  Colour main, second;
};

struct Land {
  // sky() compares only the alpha of light with 0, to choose between a sun and hanging rock. The
  // sun's circles bring their own alpha values, so another alpha than 0 here changes nothing.
  Colour skyTop, skyLow, light;  // what shines above; a clear one stands for a roof of rock
  // Values from 0 to 1 blend the two outlines in horizon(). Anything above 1 leaves the blend and
  // gives battlements, as the 2 of the castle does.
  float jagged;                  // of what lies at the horizon: 0 for hills, 1 for peaks
  Colour ridge, far, near, path;
  Growth tall, small, other, landmark;
};

// The order counts: the first entry is number 1 in a name, so a land put in between moves those
// behind it to other numbers. A land added at the end changes where the row starts again, since
// landOf() divides by the size of the table.
constexpr std::array<Land, 10> LANDS = {{
    // a meadow
    {.skyTop = {84, 160, 230, 255},
     .skyLow = {206, 236, 250, 255},
     .light = {255, 248, 200, 255},
     .jagged = 0.1f,
     .ridge = {126, 172, 130, 255},
     .far = {142, 190, 98, 255},
     .near = {88, 146, 68, 255},
     .path = {214, 190, 130, 255},
     .tall = {tree, {84, 150, 66, 255}, WOOD},
     .small = {tuft, {70, 128, 56, 255}, {250, 130, 160, 255}},
     .other = {rock, {150, 150, 146, 255}, {210, 212, 206, 255}},
     .landmark = {mill, {236, 222, 196, 255}, {190, 80, 60, 255}}},
    // a forest
    {.skyTop = {34, 78, 74, 255},
     .skyLow = {140, 190, 130, 255},
     .light = {240, 255, 190, 255},
     .jagged = 0.3f,
     .ridge = {50, 96, 76, 255},
     .far = {88, 132, 78, 255},
     .near = {44, 84, 56, 255},
     .path = {150, 124, 84, 255},
     .tall = {pine, {40, 100, 66, 255}, {90, 150, 84, 255}},
     .small = {toadstool, {214, 70, 60, 255}, CREAM},
     .other = {tuft, {50, 104, 58, 255}, {170, 210, 250, 255}},
     .landmark = {oldTree, {70, 136, 74, 255}, {110, 76, 52, 255}}},
    // a cave
    {.skyTop = {18, 16, 36, 255},
     .skyLow = {66, 56, 100, 255},
     .light = {130, 220, 250, 0},
     .jagged = 0.8f,
     .ridge = {46, 40, 76, 255},
     .far = {96, 88, 126, 255},
     .near = {50, 46, 78, 255},
     .path = {132, 122, 158, 255},
     .tall = {spike, {90, 82, 122, 255}, {140, 130, 176, 255}},
     .small = {crystal, {90, 200, 240, 255}, {214, 250, 255, 255}},
     .other = {crystal, {214, 110, 230, 255}, {255, 220, 255, 255}},
     .landmark = {grotto, {84, 76, 120, 255}, {110, 230, 250, 255}}},
    // ruins
    {.skyTop = {216, 120, 90, 255},
     .skyLow = {255, 220, 150, 255},
     .light = {255, 250, 214, 255},
     .jagged = 0.2f,
     .ridge = {176, 124, 110, 255},
     .far = {196, 178, 122, 255},
     .near = {138, 126, 84, 255},
     .path = {226, 210, 170, 255},
     .tall = {column, {236, 226, 204, 255}, {96, 142, 76, 255}},
     .small = {rock, {214, 202, 180, 255}, {250, 244, 226, 255}},
     .other = {tuft, {112, 134, 70, 255}, {250, 210, 110, 255}},
     .landmark = {temple, {240, 226, 196, 255}, {204, 150, 110, 255}}},
    // snow
    {.skyTop = {92, 136, 196, 255},
     .skyLow = {226, 240, 252, 255},
     .light = {255, 255, 250, 255},
     .jagged = 1,
     .ridge = {168, 196, 226, 255},
     .far = {238, 246, 252, 255},
     .near = {186, 208, 232, 255},
     .path = {206, 220, 236, 255},
     .tall = {pine, {60, 112, 118, 255}, {250, 253, 255, 255}},
     .small = {mound, {255, 255, 255, 255}, {176, 200, 228, 255}},
     .other = {rock, {130, 146, 172, 255}, {250, 253, 255, 255}},
     .landmark = {iceTower, {150, 200, 244, 255}, {240, 250, 255, 255}}},
    // a desert
    {.skyTop = {70, 170, 214, 255},
     .skyLow = {255, 232, 180, 255},
     .light = {255, 255, 226, 255},
     .jagged = 0,
     .ridge = {226, 176, 108, 255},
     .far = {246, 212, 142, 255},
     .near = {222, 168, 94, 255},
     .path = {252, 234, 186, 255},
     .tall = {cactus, {92, 150, 82, 255}, {250, 100, 140, 255}},
     .small = {rock, {200, 134, 84, 255}, {246, 196, 140, 255}},
     .other = {tuft, {170, 150, 80, 255}, {250, 240, 200, 255}},
     .landmark = {pyramid, {240, 200, 124, 255}, {200, 146, 84, 255}}},
    // a swamp
    {.skyTop = {56, 70, 66, 255},
     .skyLow = {156, 164, 110, 255},
     .light = {226, 232, 170, 255},
     .jagged = 0.2f,
     .ridge = {70, 84, 66, 255},
     .far = {112, 122, 74, 255},
     .near = {62, 78, 54, 255},
     .path = {134, 118, 80, 255},
     .tall = {bareTree, {84, 70, 62, 255}, {110, 140, 70, 255}},
     .small = {reeds, {104, 140, 66, 255}, {120, 74, 44, 255}},
     .other = {mound, {70, 120, 110, 255}, {44, 78, 70, 255}},
     .landmark = {hut, {110, 84, 62, 255}, {126, 130, 70, 255}}},
    // a castle at night
    {.skyTop = {24, 26, 60, 255},
     .skyLow = {90, 80, 130, 255},
     .light = {250, 246, 214, 255},
     .jagged = 2,
     .ridge = {58, 56, 90, 255},
     .far = {150, 146, 160, 255},
     .near = {96, 94, 114, 255},
     .path = {150, 60, 66, 255},
     .tall = {torch, {70, 64, 76, 255}, {255, 150, 40, 255}},
     .small = {rock, {130, 128, 146, 255}, {186, 184, 200, 255}},
     .other = {rock, {110, 106, 128, 255}, {170, 168, 186, 255}},
     .landmark = {keep, {112, 108, 140, 255}, {130, 50, 70, 255}}},
    // above the clouds
    {.skyTop = {60, 110, 220, 255},
     .skyLow = {190, 220, 255, 255},
     .light = {255, 250, 200, 255},
     .jagged = 0.1f,
     .ridge = {226, 236, 255, 255},
     .far = {246, 244, 255, 255},
     .near = {186, 196, 240, 255},
     .path = {255, 236, 190, 255},
     .tall = {column, {255, 250, 240, 255}, {240, 196, 90, 255}},
     .small = {cloud, {255, 255, 255, 255}, {170, 186, 232, 255}},
     .other = {crystal, {250, 200, 110, 255}, {255, 250, 214, 255}},
     .landmark = {island, {130, 200, 120, 255}, {170, 150, 160, 255}}},
    // a volcano
    {.skyTop = {50, 20, 34, 255},
     .skyLow = {226, 90, 44, 255},
     .light = {255, 196, 80, 255},
     .jagged = 1,
     .ridge = {80, 36, 44, 255},
     .far = {112, 76, 74, 255},
     .near = {62, 44, 52, 255},
     .path = {150, 104, 90, 255},
     .tall = {spike, {86, 60, 66, 255}, {230, 110, 50, 255}},
     .small = {ember, {70, 50, 56, 255}, {250, 110, 30, 255}},
     .other = {rock, {84, 66, 72, 255}, {150, 120, 120, 255}},
     .landmark = {volcano, {92, 60, 62, 255}, {255, 140, 40, 255}}},
}};

const Land& landOf(const Sketch& s) {
  const size_t number = s.name.find_last_of('_');
  // A name without an underscore gets land 1. atoi stops at the first character that is no digit,
  // so the letter of a view does no harm: "12c" gives 12.
  const int wanted = number == s.name.npos ? 1 : std::atoi(s.name.c_str() + number + 1);
  // Numbers count from 1 and the table from 0. 12 becomes 11 and, with ten lands, index 1, the
  // forest. No digits behind the underscore give 0, which would lead to -1; the maximum lifts that
  // to 0, the meadow.
  return LANDS[size_t(std::max(wanted - 1, 0)) % LANDS.size()];
}

// A letter behind the number is another view of the same land: "b" towards its first houses, "c" back from there, when
// evening comes.
Land viewOf(const Sketch& s) {
  // A copy, because the table is constant and shared by all views of the land. What is changed
  // below stays with this one picture.
  Land land = landOf(s);
  if (s.name.ends_with('b')) land.landmark = {longHouse, {236, 222, 196, 255}, {190, 80, 60, 255}};
  if (!s.name.ends_with('c')) return land;
  // The evening colours are mixed in and not set, so that lands still differ at dusk. The red of
  // the meadow's lower sky, for one, goes from 206 by 0.7 of the way to 255, to about 240.
  land.skyTop = mix(land.skyTop, {80, 60, 130, 255}, 0.6f);
  land.skyLow = mix(land.skyLow, {255, 176, 110, 255}, 0.7f);
  land.light = {255, 214, 130, 255};
  // The loop runs over pointers so that the fields of the copy themselves are changed. The path is
  // left out and keeps its daylight colour.
  for (Colour* ground : {&land.ridge, &land.far, &land.near}) *ground = mix(*ground, {150, 92, 90, 255}, 0.22f);
  land.landmark = {keep, {196, 180, 170, 255}, {150, 70, 70, 255}};
  return land;
}

// Haze runs from 0, the prop's own colours, to 1, nothing but the colour of the air. Both colours
// fade by the same share, which sets far things back. With the default haze of 0 the empty air has
// no weight.
void put(const Sketch& s, const Growth& growth, Point at, float size, float haze = 0, Colour air = {}) {
  growth.paint(Brush(s.paint, at, size), mix(growth.main, air, haze), mix(growth.second, air, haze));
}

// Gives the height of the skyline as a share between 0 and 1, for an x counted in picture widths;
// sky() scales it.
float horizon(const Land& land, float x) {
  // Thirteen merlons to a picture width, each taking 0.55 of its stretch: x = 0.02 gives 0.26 and
  // stands at 0.3, x = 0.06 gives 0.78 and is a gap.
  if (land.jagged > 1) return std::fmod(x * 13, 1.f) < 0.55f ? 0.3f : 0;  // battlements
  // Hills are a sine lifted into 0 to 1. Peaks are a zigzag that is 1 at whole multiples of 1/3.4
  // and 0 halfway between, its height varied by a slower wave. At x = 0 they are about 0.92 and
  // 0.6, so the meadow's 0.1 gives about 0.89.
  const float hills = 0.5f + 0.5f * std::sin(x * 9 + 1),
              peaks = std::abs(std::fmod(x * 3.4f, 1.f) * 2 - 1) * (0.6f + 0.4f * std::sin(x * 7));
  return hills + (peaks - hills) * land.jagged;
}

// Paints from the back to the front: the gradient, then rock or sun, then two ridges that may hide
// the lower part of either. It has to run before the ground is filled, since the ridges reach a
// little below the horizon.
void sky(const Sketch& s, const Land& land, float ground) {
  s.paint.fill(box(s.inset(-1)), {land.skyTop, land.skyLow}, {0, 0, s.w, ground});
  if (land.light.a == 0)
    for (int i = 0; i < 12; ++i) {
      // One spike in the middle of each twelfth. The sine stands in for dice, so the roof is the
      // same for every seed: the first spike hangs down 0.3 of the sky, the second about 0.05.
      const float x = s.w * (float(i) + 0.5f) / 12, wide = s.w * 0.06f,
                  tall = ground * (0.3f + 0.26f * std::sin(float(i) * 5));
      // The root lies 9 above the upper edge, where the picture cuts it off. The tip is a fifth of
      // the half width beside the middle, so that the spikes lean.
      Brush(s.paint, {x, 0}, 1)
          .plate({{-wide, -9}, {wide, -9}, {wide * 0.2f, tall}}, mix(land.ridge, land.tall.main, 0.4f), 1);
    }
  // The sun keeps to the other side from the landmark, which battleGround() puts at 0.66 of the
  // width for "b" and at 0.3 otherwise. For "c" it hangs lower.
  const Point sun{s.w * (s.name.ends_with('b') ? 0.2f : 0.74f), ground * (s.name.ends_with('c') ? 0.6f : 0.36f)};
  // From the largest and faintest circle to the smallest, which is opaque; in the other order the
  // halo would lie over the disc.
  for (auto [size, cover] : {std::pair{0.13f, 50}, {0.1f, 90}, {0.07f, 255}}) {
    if (land.light.a == 0) break;
    const float r = size * s.w;
    s.paint.fill(circle(sun, r), Colour{land.light.r, land.light.g, land.light.b, uint8_t(cover)},
                 {sun.x - r, sun.y - r, 2 * r, 2 * r});
  }
  // The layer 1 is the far ridge and comes first: higher, taller and mixed more with the sky. The
  // shift by 0.37 of a width keeps the near ridge from repeating its outline.
  for (float layer : {1.f, 0.f}) {
    const float base = ground - layer * s.h * 0.03f, high = s.h * (0.08f + 0.05f * layer);
    // The value is negative below the skyline, which is the inside of the shape. It measures
    // straight down, which is more than the real distance to a slope, so it is scaled down. The
    // rectangle ends 2 below the horizon, so that no gap opens above the ground.
    s.paint.fill(
        [&](Point p) { return (base - high * horizon(land, p.x / s.w + layer * 0.37f) - p.y) * 0.7f; },
        {mix(land.ridge, land.skyLow, 0.1f + layer * 0.4f), mix(land.ridge, land.skyLow, 0.35f + layer * 0.3f)},
        {0, base - high * 1.2f, s.w, ground - base + high * 1.2f + 2});
  }
}

// Two rows of fighters a side have room on it: nothing stands between 0.28 and 0.94 of its height but at its sides.
void battleGround(const Sketch& s) {
  const Land land = viewOf(s);
  // Lengths are written for a picture 640 wide and scaled by this unit.
  const float ground = s.h * 0.23f, unit = s.w / 640;
  // The lowest bit is set so that the seed is not 0; 6 and 7 therefore give the same picture.
  // Rolls are taken in the order of the code, so one more roll changes what is placed after it.
  Dice dice{s.seed | 1};
  sky(s, land, ground);
  // The feet are 2 units below the horizon. The ground is filled afterwards and covers them, so
  // the landmark seems to stand behind its edge. The same holds for the row of tall growth that
  // follows.
  put(s, land.landmark, {s.w * (s.name.ends_with('b') ? 0.66f : 0.3f), ground + 2 * unit}, 84 * unit, 0.15f,
      land.skyLow);
  // The width is cut into nine places, and those around the landmark stay empty: 0.3 of the width
  // falls into place 2, so 1 to 3 are left out; for "b", 0.66 falls into place 5, so 4 to 7 are.
  for (int i = 0; i < 9; ++i)
    if (s.name.ends_with('b') ? i < 4 || i > 7 : i < 1 || i > 3)
      put(s, land.tall, {s.w * (float(i) + dice.roll(0.1f, 0.9f)) / 9, ground + 4 * unit}, dice.roll(22, 34) * unit,
          0.4f, land.skyLow);
  s.paint.fill(box(s.inset(-1)), {land.far, land.near}, {0, ground, s.w, s.h - ground});
  for (int i = 0; i < 30; ++i) {
    const Point at{dice.roll(0, s.w), dice.roll(ground + 60 * unit, s.h)};
    // 0 at the horizon and 1 at the lower edge. It picks the ground's own colour at that height
    // and lets the patches grow, from 50 units to 140, which gives the flat ground depth.
    const float near = (at.y - ground) / (s.h - ground);
    const Colour there = mix(land.far, land.near, near);
    patch(s, dice, at, (50 + 90 * near) * unit, i % 2 ? lighter(there, 0.08f) : mix(there, land.near, 0.35f));
  }
  const float rx = s.w * 0.5f, ry = s.h * 0.34f;  // trodden earth, without a clear edge
  const Point middle{s.w / 2, s.h * 0.61f};
  // The ellipse has its edge at 0.85 of its radii. A factor of 3 lets the value climb by 1 only
  // over a third of a radius, about 107 where rx is 320, and so the edge is soft.
  s.paint.fill([=](Point p) { return (std::hypot((p.x - middle.x) / rx, (p.y - middle.y) / ry) - 0.85f) * 3; },
               Colour{land.path.r, land.path.g, land.path.b, 150}, {0, ground, s.w, s.h - ground});
  for (int i = 0; i < 70; ++i) {  // pebbles and blades where feet have worn it down
    // From half the radius to 0.86, just past the edge of the worn earth, so the middle stays
    // bare.
    const float turn = dice.roll(0, 2 * PI), far = dice.roll(0.5f, 0.86f);
    const Colour tone = i % 3 ? lighter(land.path, 0.35f) : darker(land.near, 0.3f);
    Brush(s.paint, {middle.x + rx * far * std::cos(turn), middle.y + ry * far * std::sin(turn)}, dice.roll(3, 8) * unit)
        .mark({0, 0}, 1, 0.5f, {tone.r, tone.g, tone.b, 150});
  }
  for (int i = 0; i < 8; ++i) {  // from the back to the front, along both sides
    // The first pair stands at 0.28 of the height with 20 units, the last at 0.91 with 55. Going
    // down the picture, the nearer ones are painted over those behind.
    const float y = ground + s.h * (0.05f + 0.09f * float(i)), size = (20 + 5 * float(i)) * unit;
    const float x = dice.roll(0.02f, 0.06f) * s.w;
    // Odd steps put the main growth on the left and even ones on the right, with a smaller one
    // opposite. Steps 1, 4 and 7 take the tall kind.
    put(s, i % 3 == 1 ? land.tall : i % 2 ? land.small : land.other, {i % 2 ? x : s.w - x, y}, size);
    put(s, land.small, {i % 2 ? s.w - x : x, y + 20 * unit}, size * 0.7f);
  }
  // What is nearest stands in the shade, and looks out over the cards of the player's pets.
  const Colour shade = darker(land.near, 0.55f);
  // The sizes shrink towards the middle and nothing stands between 0.3 and 0.72 of the width, so
  // the view between them stays open.
  for (const auto [x, size] :
       {std::pair{0.02f, 110.f}, {0.17f, 70}, {0.3f, 40}, {0.72f, 42}, {0.85f, 76}, {0.99f, 116}})
    put(s, size > 50 ? land.small : land.other, {s.w * x, s.h * 0.755f}, size * unit, 0.72f, shade);
  // The last row has its feet close to the lower edge, the outer ones slightly higher: 0.9885 of
  // the height at x = 0.05, 0.9966 at 0.32. It is painted without haze, in front of the shaded
  // row.
  for (float x : {0.05f, 0.17f, 0.32f, 0.68f, 0.84f, 0.96f})
    put(s, x > 0.1f && x < 0.9f ? land.small : land.other, {s.w * x, s.h * (1.002f - std::abs(x - 0.5f) * 0.03f)},
        (x > 0.2f && x < 0.8f ? 26 : 40) * unit);
}

// The same at dusk: white letters can be read on it.
void duskGround(const Sketch& s) {
  // The letters of the name and the seed work as they do by day, since the whole scene is painted
  // first. The violet veil over it covers about 0.59 at the top and 0.41 at the bottom.
  battleGround(s);
  s.paint.fill(box(s.inset(-1)), {Colour{44, 18, 76, 150}, Colour{50, 22, 84, 104}}, {0, 0, s.w, s.h});
}

// The way through a chapter is the same on every page, so that its stages can be told by their height.
Point wayAt(const Sketch& s, float part) {
  // Part 0 is at 0.95 of the height and part 1 at 0.15, both in the middle. Between them lie two
  // and a half swings, from 0.2 to 0.8 of the width: part 0.1 is at 0.8 across and 0.87 down. A
  // part below 0 is allowed and goes on downwards.
  return {s.w * (0.5f + 0.3f * std::sin(part * 5 * PI)), s.h * (0.95f - 0.8f * part)};
}

// Takes the land straight from landOf(), so a letter behind the number changes nothing here. The
// way is painted before places are chosen, and both ask wayAt(), so what grows keeps clear of it.
void chapterMap(const Sketch& s) {
  const Land& land = landOf(s);
  const float unit = s.w / 640;
  Dice dice{s.seed | 1};
  s.paint.fill(box(s.inset(-1)), {land.far, mix(land.far, land.near, 0.7f)});
  for (int i = 0; i < 44; ++i) {
    const Point at{dice.roll(0, s.w), dice.roll(0, s.h)};
    // The same mix as the fill has at this height, so that a patch differs from the ground by its
    // own small step alone.
    const Colour ground = mix(land.far, land.near, 0.7f * at.y / s.h);
    patch(s, dice, at, dice.roll(50, 110) * unit, i % 2 ? mix(ground, land.near, 0.3f) : lighter(ground, 0.07f));
  }
  constexpr int STEPS = 400;
  // Each colour runs the whole length before the next, narrower one begins. Were all three laid
  // down step by step, the dark rim of one step would cover the light middle of the step before.
  // The count starts at -33, a part of about -0.08, so that the way comes in from below the
  // picture.
  for (auto [wide, colour] :
       {std::pair{27.f, darker(land.path, 0.45f)}, {23.f, land.path}, {15.f, lighter(land.path, 0.25f)}})
    for (int i = -STEPS / 12; i <= STEPS; ++i)
      Brush(s.paint, wayAt(s, float(i) / STEPS), wide * unit).mark({0, 0}, 1, 0.8f, colour);
  for (int i = 0; i < 90; ++i) {
    const Point way = wayAt(s, dice.roll(-0.08f, 1));
    Brush(s.paint, {way.x + dice.roll(-17, 17) * unit, way.y + dice.roll(-12, 12) * unit}, dice.roll(1.5f, 3.5f) * unit)
        .mark({0, 0}, 1, 0.6f, darker(land.path, dice.roll(0.06f, 0.2f)));
  }
  std::vector<Point> places;
  // The limit on tries ends the search when little room is left; the map then has fewer than 46
  // things.
  for (int tries = 0; tries < 400 && places.size() < 46; ++tries) {
    const Point at{dice.roll(0.03f, 0.97f) * s.w, dice.roll(0.2f, 1) * s.h};
    bool free = true;  // of the way, also for what is tall, and of the others
    // Looks at every fourth step of the way, a hundredth of its length apart, and stops at the
    // first one that is too close.
    for (int i = -STEPS / 12; i <= STEPS && free; i += 4) {
      const Point way = wayAt(s, float(i) / STEPS);
      // A thing rises from its feet, so more room is kept above them than below. With a unit of 1
      // and feet at y = 500, the way must not pass between 400 and 534 within 62 to either side.
      free = std::abs(way.x - at.x) > 62 * unit || way.y > at.y + 34 * unit || way.y < at.y - 100 * unit;
    }
    // Distance down the page counts 1.4 times, so things may stand closer behind each other than
    // side by side: 40 units below counts as 56 and will do, 40 units beside will not.
    for (const Point other : places) free = free && std::hypot(other.x - at.x, (other.y - at.y) * 1.4f) > 54 * unit;
    if (free) places.push_back(at);
  }
  const Point end = wayAt(s, 1);
  put(s, land.landmark, {end.x, end.y + 12 * unit}, 66 * unit);
  std::vector<Thing> things;
  for (const Point at : places) {
    // One roll decides both kind and size: 0.55 of the things are tall, 0.25 small and 0.2 of the
    // other kind.
    const float kind = dice.roll(0, 1);
    const Growth& growth = kind < 0.55f ? land.tall : kind < 0.8f ? land.small : land.other;
    things.push_back({growth.paint, growth.main, growth.second, at, (kind < 0.55f ? 34 : 24) * unit});
  }
  setOut(s.paint, std::move(things));
}

// Building this constant at start-up ties the names to their painters. The number and the letter
// are read from s.name later, when a picture is painted.
const RegisterMotifs LANDSCAPES({{"<battleground", battleGround},
                                 {"<duskground", duskGround},
                                 {"<chaptermap", chapterMap}});

}  // namespace
}  // namespace art
