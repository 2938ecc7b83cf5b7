// The lands that people walk through. Each has a light road down its middle, open ground beside it, dark edges, and
// some large things by which it is known. Each repeats downwards.

#include <algorithm>

#include "art/lands/Props.h"

namespace art {
namespace {

// Fixed lengths and not shares of s.w. Like the places written into the lands below, they suit a
// picture 1280 wide, of which 640 is the middle.
constexpr float MIDDLE = 640, ROAD = 88;  // where the road lies, and how far it reaches to each side

// Named ahead because Layer takes a Land, while Land itself holds two Layers.
struct Land;
using Layer = void (*)(const Sketch&, const Land&, Dice&);
// Paints nothing. As the default ground it lets show() call land.ground without asking whether
// there is one.
void plain(const Sketch&, const Land&, Dice&) {}
// Declared here because Land names it as its default way; its body needs the fields of Land and so
// has to come after it.
void gravel(const Sketch& s, const Land& land, Dice& dice);

// A land is data alone, and show() turns it into a picture. The designated initialisers below have
// to keep the order of these fields, and a field left out takes its default: no things, no fog,
// plain ground and a gravel road.
struct Land {
  Colour earth, edge, road;
  // Patterns whose feet are left empty, since strew() gives them a place. The list must hold at
  // least one thing, because strew() takes a remainder by its size.
  std::vector<Thing> small;  // strewn about in groups
  Thing border;              // in a row along both edges
  // Painted in the order of the list and before what stands, so a glow has to come ahead of the
  // pool that lies on it. goOn() does not see these, so they are not carried over the upper or
  // lower edge.
  std::vector<Thing> flat;   // what one can walk over
  std::vector<Thing> large;
  // Middles of the banks that show() lays over everything else.
  std::vector<Point> fog;
  Layer ground = plain, way = gravel;
};

// Two whole waves from top to bottom: the value is 0 at both edges and rises at both, so the next
// picture joins on. Any other number of waves would have to be whole too.
float swing(const Sketch& s, float y) { return std::sin(y / s.h * 4 * PI); }

// A band around the middle whose edges swing alike, so that it goes on in the next picture below.
void band(const Sketch& s, float half, float far, Colour colour) {
  // The band shifts by up to far to either side, so the painted rectangle is that much wider. Far
  // may be negative, which makes the band swing the other way and is why its size is taken: 589
  // and -24 give 613.
  const float reach = half + std::abs(far);
  // How far a point lies outside the band, measured sideways from the middle at its own height; it
  // is negative inside.
  s.paint.fill([&](Point p) { return std::abs(p.x - MIDDLE - far * swing(s, p.y)) - half; }, colour,
               {MIDDLE - reach, 0, 2 * reach, s.h});
}

// Lays the bands from the widest to the narrowest, each over the last. The trodden one swings by
// 22 and the others by 16, so its rim beside the road is now wider, now narrower.
void gravel(const Sketch& s, const Land& land, Dice& dice) {
  band(s, ROAD + 34, 22, mix(land.earth, land.road, 0.16f));  // trodden
  band(s, ROAD + 6, 16, darker(land.earth, 0.22f));
  band(s, ROAD, 16, land.road);
  band(s, ROAD / 2, 16, lighter(land.road, 0.2f));
  for (int i = 0; i < 40; ++i) {
    // The pebbles swing by 16 as the road does, and 0.85 of ROAD holds their middles within it.
    // They are kept 6 from the upper and lower edge because nothing repeats them on the other
    // side.
    const float y = dice.roll(6, s.h - 6), x = MIDDLE + 16 * swing(s, y) + dice.roll(-0.85f, 0.85f) * ROAD;
    const float size = dice.roll(3, 8);
    Brush(s.paint, {x, y}, size).mark({0, 0}, 1, 0.6f, darker(land.road, dice.roll(0.05f, 0.15f)));
  }
  const Colour stone = mix(land.road, land.edge, 0.3f);
  // The uneven step and the coin for the side keep the stones from looking like a fence. They lie
  // 2 to 16 outside the road's edge and follow its swing.
  for (float y = 14; y < s.h - 8; y += dice.roll(12, 64)) {  // stones along both sides
    const float aside = (dice.roll(0, 1) < 0.5f ? -1 : 1) * (ROAD + dice.roll(2, 16));
    cobble(Brush(s.paint, {MIDDLE + 16 * swing(s, y) + aside, y}, dice.roll(4, 12)),
           lighter(stone, dice.roll(0.06f, 0.22f)), darker(land.earth, 0.3f));
  }
}

void planks(const Sketch& s, const Land& land, Dice& dice) {
  band(s, ROAD + 8, 16, darker(land.earth, 0.25f));
  band(s, ROAD, 16, darker(land.road, 0.5f));
  // Planks are 20 high and 24 apart, so the dark band below shows as gaps of 4. Starting at 2
  // leaves half a gap at the top, and the rhythm runs on evenly into the next picture where s.h is
  // a multiple of 24.
  for (float y = 2; y < s.h; y += 24) {
    const Rect plank{MIDDLE - ROAD + 16 * swing(s, y) + dice.roll(-7, 7), y, 2 * ROAD, 20};
    s.paint.fill(box(plank, 3), lighter(land.road, dice.roll(0, 0.16f)), plank);
  }
}

// Straight and without dice, so its stripes meet at the edges by themselves. Only the pattern on
// it depends on the height.
void carpet(const Sketch& s, const Land& land, Dice&) {
  const auto stripe = [&](float x, float wide, Colour colour) {
    const Rect all{x - wide / 2, 0, wide, s.h};
    // The shape reaches 9 past the upper and lower edge while the painted rectangle does not, so
    // no end of the stripe shows where two pictures meet.
    s.paint.fill(box({all.x, -9, wide, s.h + 18}), colour, all);
  };
  stripe(MIDDLE, 228, land.road);
  for (const float side : {-1.f, 1.f}) {
    // The carpet reaches 114 to each side, so this hem, from 106.5 to 113.5, lies just within its
    // edge.
    stripe(MIDDLE + side * 110, 7, GOLD);
    stripe(MIDDLE + side * 91, 3, lighter(GOLD, 0.3f));
  }
  for (float y = 60; y < s.h; y += 120) {
    // The marks stand at 60, 180, 300 and so on, and each fourth one is a rosette: 300, then 780.
    // Comparing for equality works because these are whole numbers, which a float holds exactly.
    // The pattern repeats cleanly where s.h is a multiple of 480.
    if (std::fmod(y, 480.f) == 300) {
      rosette(s, {{MIDDLE, y}, 340, 255}, land.earth, {226, 160, 120, 255}, {206, 186, 136, 255});
      continue;
    }
    const Rect all{MIDDLE - 30, y - 20, 60, 40};
    s.paint.fill(polygon({{all.x, y}, {MIDDLE, all.y}, {all.right(), y}, {MIDDLE, all.bottom()}}),
                 {Colour{250, 222, 150, 255}, Colour{216, 190, 126, 255}}, all);
  }
}

void slabs(const Sketch& s, const Land& land, Dice& dice) {
  // Seventeen columns from 130 to 1150, even around the middle. Each slab leaves 1 free on its
  // sides, so the earth shows as joints of 2. The carpet is laid over them later, as the way
  // follows the ground.
  for (float x = 130; x < 1150; x += 60)
    for (float y = 0; y < s.h; y += 60) {
      const Rect slab{x + 1, y + 1, 58, 58};
      s.paint.fill(box(slab, 4), lighter(land.earth, dice.roll(0.1f, 0.34f)), slab);
    }
}

void dunes(const Sketch& s, const Land&, Dice& dice) {
  for (int i = 0; i < 20; ++i) {
    // The ripples stay 20 from the upper and lower edge and reach only about 8 up and down, so
    // none is cut where the pictures meet.
    const Brush brush(s.paint, {dice.roll(60, s.w - 60), dice.roll(20, s.h - 20)}, 1);
    brush.line({{-75, 8}, {0, -8}, {75, 8}}, 3, {186, 134, 78, 150});
  }
}

// Fits grass() to the form that Layer asks for.
void sward(const Sketch& s, const Land& land, Dice& dice) { grass(s, dice, 180, land.earth); }

// Grass, with the ruts of what has been drawn to its place.
void trampled(const Sketch& s, const Land& land, Dice& dice) {
  sward(s, land, dice);
  // The tracks begin 80 from the middle, where the road will cover their ends, and lead to the
  // tents and catapults of battlefield(). Whoever moves those has to move the tracks as well.
  const std::vector<Point> tracks[] = {{{560, 640}, {500, 540}, {330, 500}},
                                       {{560, 960}, {520, 896}, {400, 884}},
                                       {{720, 560}, {760, 490}, {880, 484}},
                                       {{720, 980}, {790, 900}, {880, 890}}};
  for (const std::vector<Point>& track : tracks)
    for (const float wheel : {-13.f, 13.f}) {
      std::vector<Point> rut;
      for (const Step& step : stepsAlong(track, 24)) rut.push_back(step.aside(wheel));
      Brush(s.paint, {0, 0}, 1).line(rut, 6, mix(land.earth, land.road, 0.34f));
    }
}

void bank(const Sketch& s, Point middle) {
  constexpr float WIDE = 230, HIGH = 60;
  const auto thin = [=](Point p) {  // covers less and less towards its edge
    // Inner is 1 in the middle and 0 on the ellipse's edge, so the result goes from -0.5 to 0.5.
    // Without the maximum, inner would be negative outside the ellipse and its square would grow
    // again, filling the corners of the rectangle with fog.
    const float x = (p.x - middle.x) / WIDE, y = (p.y - middle.y) / HIGH, inner = std::max(0.f, 1 - x * x - y * y);
    return 0.5f - inner * inner;
  };
  s.paint.fill(thin, Colour{226, 238, 232, 110}, {middle.x - WIDE, middle.y - HIGH, 2 * WIDE, 2 * HIGH});
}

// Adds to the list it is given, which already holds the large things. A group is tested against
// what is large and flat in the land, not against other groups.
void strew(const Sketch& s, const Land& land, Dice& dice, std::vector<Thing>& things) {
  constexpr int GROUPS = 28;
  for (int i = 0; i < GROUPS; ++i) {
    const Thing& kind = land.small[size_t(i) % land.small.size()];
    // Squaring the roll draws the groups inwards: a roll of 0.5 gives 262 and not 388. The least
    // is 136, clear of the road and its stones.
    const float part = dice.roll(0, 1), aside = 136 + (MIDDLE - 136) * part * part;  // more of them near the road
    // Each group has its own slice of the height, so they spread evenly and still look random.
    const float y = s.h * (float(i) + dice.roll(0, 1)) / GROUPS;
    // Puts the groups right, left, left, right, and so on in the same order.
    const Point place{MIDDLE + (i * 7 % 4 < 2 ? aside : -aside), y};
    const auto isThere = [&](const Thing& thing) {
      // The room kept is wider than high, as one thing may well stand behind another. For the
      // marsh's hut of 96 and reeds of 26 it is about 141 to each side and 58 up and down.
      return std::abs(place.x - thing.feet.x) < thing.unit * 1.2f + kind.unit &&
             std::abs(place.y - thing.feet.y) < thing.unit * 0.6f;
    };
    // A group in the way is dropped and not moved, so there may be fewer than 28.
    if (std::ranges::any_of(land.large, isThere) || std::ranges::any_of(land.flat, isThere)) continue;
    // Up to three of a kind: a large one in the middle and two smaller ones lower down beside it.
    // Each appears with a chance of 0.8, so groups differ and one may even be empty.
    for (const auto& [x, y, size] : {std::array{0.f, 0.f, 1.3f}, {-1.9f, 0.5f, 0.9f}, {1.5f, 0.9f, 0.75f}})
      if (dice.roll(0, 1) < 0.8f) things.push_back(kind.at({place.x + x * kind.unit, place.y + y * kind.unit}, size));
  }
}

void line(const Sketch& s, const Thing& border, std::vector<Thing>& things) {
  for (int i = 0; i < 6; ++i) {
    // Standing alternately 32 and 86 from the edge, the row looks deep and not like a fence. The
    // right side is 26 lower and has its smaller ones at other steps, so that the two sides do not
    // mirror each other.
    const float inwards = i % 2 ? 86 : 32, y = 150 + 156 * float(i);
    things.push_back(border.at({inwards, y}, i % 3 ? 1 : 0.8f));
    things.push_back(border.at({s.w - inwards, y + 26}, i % 3 == 1 ? 0.8f : 1));
  }
}

// What reaches over the upper or the lower edge goes on at the other one.
void goOn(const Sketch& s, std::vector<Thing>& things) {
  // Counts down from the old end by index. The copies are added behind it and so are not copied
  // again, and an index stays good when the vector moves its contents to grow.
  for (size_t i = things.size(); i-- > 0;)
    for (const float next : {-s.h, s.h}) {
      const Thing again = things[i].at({things[i].feet.x, things[i].feet.y + next});
      // Keeps a copy only if it can show. Things rise from their feet, so more is allowed below
      // the picture than above. With a height of 960, a thing of 20 at y = 40 gets a copy at 1000,
      // within 1008; one at y = 60 gets none.
      if (again.feet.y > -again.unit && again.feet.y < s.h + 2.4f * again.unit) things.push_back(again);
    }
}

// Paints a land from the ground up: edge, earth, ground, way, flat things, standing things, fog.
// The layers share one set of dice, so a change to the rolls of an early one also moves what later
// ones place.
void show(const Sketch& s, const Land& land) {
  Dice dice{s.seed | 1};
  s.paint.fill(box(s.inset(-1)), land.edge);
  // Three bands lead from the dark edge to the earth. The inner one swings against the other two,
  // so the margins widen and narrow: where the swing is 1, the last step is 152 wide on the left
  // and 28 on the right.
  band(s, 589, -24, mix(land.edge, land.earth, 0.3f));
  band(s, 512, -32, mix(land.edge, land.earth, 0.65f));
  band(s, 422, 30, land.earth);
  patches(s, dice, 60, lighter(land.earth, 0.07f), mix(land.earth, land.edge, 0.24f));
  land.ground(s, land, dice);
  land.way(s, land, dice);
  for (const Thing& thing : land.flat) thing.paint(Brush(s.paint, thing.feet, thing.unit), thing.first, thing.second);
  // A copy, because the land is constant and the strewn things, the border and the repeats are
  // added to it.
  std::vector<Thing> things = land.large;
  strew(s, land, dice, things);
  line(s, land.border, things);
  // Has to come after strew() and line(), so that their things are repeated too, and before
  // setOut(), which takes the list over.
  goOn(s, things);
  setOut(s.paint, std::move(things));
  for (const Point middle : land.fog) bank(s, middle);
}

void meadow(const Sketch& s) {
  constexpr Colour GREEN{112, 164, 76, 255};
  // No large or flat things are given, so strew() finds nothing in its way and sets a group in
  // every slice.
  show(s, {.earth = {124, 172, 86, 255},
           .edge = {84, 134, 78, 255},
           .road = {218, 194, 148, 255},
           .small = {{blooms, CREAM, GREEN, {}, 18, 0},
                     {tuft, {150, 196, 100, 255}, CREAM, {}, 18, 0.7f},
                     {blooms, {250, 150, 170, 255}, GREEN, {}, 18, 0}},
           .border = {tree, {70, 142, 56, 255}, WOOD, {}, 52, 0.7f},
           .ground = sward});
}

void cave(const Sketch& s) {
  constexpr Colour LIGHT{224, 250, 255, 255}, BLUE{70, 190, 240, 255}, PINK{216, 100, 232, 255},
      STONE{88, 80, 122, 255}, PALE{140, 130, 176, 255}, GLOW{60, 200, 214, 255}, RIM{39, 130, 139, 255};
  // The glows come first among the flat things, and pools and large crystals stand on them: the
  // pool at 330, 660 has its glow at the same place. A light and what gives it have to be moved
  // together.
  show(s, {.earth = {74, 68, 104, 255},
           .edge = {34, 30, 56, 255},
           .road = {134, 126, 164, 255},
           .small = {{crystal, BLUE, LIGHT, {}, 20, 0.7f},
                     {toadstool, GLOW, LIGHT, {}, 24, 0.5f},
                     {rock, STONE, PALE, {}, 22, 0.7f},
                     {crystal, PINK, LIGHT, {}, 18, 0.7f}},
           .border = {spike, STONE, PALE, {}, 62, 0.7f},
           .flat = {{glow, GLOW, GLOW, {330, 660}, 190},
                    {glow, GLOW, GLOW, {960, 200}, 170},
                    {glow, BLUE, LIGHT, {450, 480}, 250},
                    {glow, PINK, LIGHT, {850, 890}, 120},
                    {pool, GLOW, RIM, {330, 660}, 90},
                    {pool, GLOW, RIM, {960, 200}, 80}},
           .large = {{crystal, BLUE, LIGHT, {430, 474}, 120},
                     {crystal, PINK, LIGHT, {504, 490}, 60},
                     {crystal, PINK, LIGHT, {868, 890}, 120},
                     {crystal, BLUE, LIGHT, {794, 906}, 56},
                     {spike, STONE, PALE, {880, 490}, 74},
                     {spike, STONE, PALE, {400, 910}, 74}}});
}

void desert(const Sketch& s) {
  constexpr Colour GREEN{92, 150, 82, 255}, FLOWER{250, 100, 140, 255}, BARK{170, 118, 74, 255},
      WATER{84, 178, 200, 255}, SHORE{168, 178, 96, 255};
  // Pool and lilies share their place and size, with the lilies second so that they float on top.
  // The two palms stand at the pool's left shore.
  show(s, {.earth = {232, 190, 122, 255},
           .edge = {196, 142, 84, 255},
           .road = {250, 226, 170, 255},
           .small = {{rock, {206, 142, 90, 255}, {246, 200, 146, 255}, {}, 20, 0.7f},
                     {tuft, {160, 160, 84, 255}, CREAM, {}, 20, 0.7f},
                     {cactus, GREEN, FLOWER, {}, 22, 0.7f}},
           .border = {cactus, GREEN, FLOWER, {}, 56, 0.7f},
           .flat = {{pool, WATER, SHORE, {330, 690}, 100}, {lilies, GREEN, FLOWER, {330, 690}, 100}},
           .large = {{dragonBones, {250, 240, 214, 255}, {214, 196, 160, 255}, {400, 480}, 74, 1.6f},
                     {pyramid, {244, 204, 132, 255}, {206, 152, 90, 255}, {880, 890}, 90},
                     {palm, GREEN, BARK, {224, 686}, 66},
                     {palm, GREEN, BARK, {262, 736}, 56},
                     {cactus, GREEN, FLOWER, {800, 490}, 62},
                     {cactus, GREEN, FLOWER, {440, 890}, 62}},
           .ground = dunes});
}

void snow(const Sketch& s) {
  constexpr Colour WHITE{255, 255, 255, 255}, NEEDLES{60, 116, 122, 255}, ICE{150, 204, 244, 255},
      SHADE{190, 210, 232, 255}, IRON{70, 74, 90, 255}, LIGHT{255, 214, 120, 255};
  // The first two glows have the very places of the two lanterns among the large things, so that
  // the light falls at their feet.
  show(s, {.earth = {228, 238, 248, 255},
           .edge = {168, 194, 222, 255},
           .road = {196, 210, 228, 255},
           .small = {{mound, WHITE, SHADE, {}, 26, 0},
                     {bush, {90, 146, 140, 255}, RED, {}, 20, 0.7f},
                     {mound, WHITE, SHADE, {}, 22, 0},
                     {rock, {150, 166, 192, 255}, WHITE, {}, 20, 0.7f}},
           .border = {pine, NEEDLES, WHITE, {}, 64, 0.7f},
           .flat = {{glow, LIGHT, LIGHT, {790, 520}, 64},
                    {glow, LIGHT, LIGHT, {500, 900}, 64},
                    {pool, ICE, darker(ICE, 0.35f), {350, 680}, 120},
                    {pool, ICE, darker(ICE, 0.35f), {980, 210}, 100}},
           .large = {{iceTower, {150, 200, 244, 255}, {240, 250, 255, 255}, {880, 504}, 84},
                     {snowman, WHITE, RED, {420, 900}, 62},
                     {lantern, IRON, LIGHT, {790, 520}, 36, 0.4f},
                     {lantern, IRON, LIGHT, {500, 900}, 36, 0.4f},
                     {pine, NEEDLES, WHITE, {420, 490}, 76},
                     {pine, NEEDLES, WHITE, {870, 890}, 76},
                     {pine, NEEDLES, WHITE, {936, 918}, 56}}});
}

void marsh(const Sketch& s) {
  constexpr Colour BARK{92, 76, 66, 255}, MOSS{122, 156, 78, 255}, CAP{190, 120, 240, 255}, WATER{52, 104, 104, 255},
      DEEP{34, 68, 68, 255}, PAD{104, 150, 84, 255}, FIREFLY{236, 240, 130, 255};
  // Kept in a variable, unlike most of the lands here, because ponds and swarms are still to be
  // added before show() reads it.
  Land land{.earth = {92, 116, 78, 255},
            .edge = {40, 62, 56, 255},
            .road = {186, 158, 112, 255},
            .small = {{reeds, {124, 156, 76, 255}, {136, 86, 52, 255}, {}, 26, 0.4f},
                      {toadstool, CAP, CREAM, {}, 24, 0.6f},
                      {blooms, {226, 214, 250, 255}, {96, 134, 74, 255}, {}, 18, 0},
                      {rock, {110, 118, 104, 255}, MOSS, {}, 24, 0.7f}},
            .border = {bareTree, BARK, MOSS, {}, 72, 0.7f},
            .large = {{hut, {134, 102, 74, 255}, {150, 150, 84, 255}, {876, 620}, 96},
                      {bareTree, BARK, MOSS, {410, 590}, 100},
                      {toadstool, CAP, CREAM, {850, 250}, 70},
                      {toadstool, CAP, CREAM, {910, 274}, 40},
                      {toadstool, CAP, CREAM, {480, 610}, 46},
                      {toadstool, CAP, CREAM, {440, 950}, 60}},
            .fog = {{90, 260}, {1200, 420}, {60, 720}, {1220, 840}, {330, 480}, {980, 540}},
            .way = planks};
  // The first Point is spelled out so that the compiler can tell the type of the list. Each pond
  // is a pool with lilies of the same size pushed after it, and so painted over it.
  for (const Point pond : {Point{320, 190}, {960, 380}, {270, 700}, {1010, 760}}) {
    land.flat.push_back({pool, WATER, DEEP, pond, 110});
    land.flat.push_back({lilies, PAD, CAP, pond, 110});
  }
  // Swarms count as large things, so strew() leaves room around them and goOn() can repeat them.
  for (const Point swarm : {Point{460, 300}, {800, 480}, {480, 740}, {830, 860}})
    land.large.push_back({fireflies, FIREFLY, CREAM, swarm, 60, 0});
  show(s, land);
}

void battlefield(const Sketch& s) {
  constexpr Colour TIMBER{146, 100, 60, 255}, IRON{110, 112, 124, 255}, RIM{186, 170, 112, 255}, PIT{92, 74, 54, 255},
      BLUE{72, 112, 190, 255}, FIRE{255, 160, 50, 255}, GREEN{118, 144, 70, 255};
  // The ground is trampled(), whose tracks lead to the tents and catapults placed here. Each
  // camp's tent, banner and campfire stand close together and on opposite sides of the road.
  show(s, {.earth = {142, 162, 96, 255},
           .edge = {92, 116, 74, 255},
           .road = {214, 188, 142, 255},
           .small = {{blooms, {228, 84, 66, 255}, GREEN, {}, 20, 0},
                     {plantedSword, {206, 214, 226, 255}, GOLD, {}, 22, 0.7f},
                     {tuft, {184, 186, 112, 255}, CREAM, {}, 20, 0.7f},
                     {shields, RED, BLUE, {}, 22, 0.9f},
                     {rock, {150, 146, 130, 255}, {206, 202, 184, 255}, {}, 20, 0.7f}},
           .border = {stakes, {132, 94, 58, 255}, {106, 74, 46, 255}, {}, 54, 0.7f},
           .flat = {{crater, PIT, RIM, {340, 660}, 64},
                    {crater, PIT, RIM, {300, 200}, 64},
                    {crater, PIT, RIM, {960, 220}, 82},
                    {crater, PIT, RIM, {930, 650}, 82}},
           .large = {{tent, RED, GOLD, {410, 484}, 84},
                     {tent, BLUE, GOLD, {880, 880}, 84},
                     {banner, RED, GOLD, {500, 476}, 44, 0.5f},
                     {banner, BLUE, GOLD, {772, 872}, 44, 0.5f},
                     {campfire, TIMBER, FIRE, {400, 556}, 30, 0},
                     {campfire, TIMBER, FIRE, {872, 948}, 30, 0},
                     {catapult, TIMBER, IRON, {880, 480}, 70},
                     {catapult, TIMBER, IRON, {400, 880}, 70}},
           .ground = trampled});
}

void templeYard(const Sketch& s) {
  constexpr Colour MARBLE{250, 242, 224, 255}, IVY{112, 160, 84, 255}, FIRE{255, 196, 70, 255},
      ROSE{244, 150, 160, 255};
  Land land{.earth = {232, 214, 178, 255},
            .edge = {172, 142, 104, 255},
            .road = MARBLE,
            .small = {{tuft, {150, 170, 90, 255}, GOLD, {}, 18, 0.7f}, {blooms, ROSE, IVY, {}, 18, 0}},
            .border = {column, MARBLE, IVY, {}, 74, 0.7f},
            .ground = slabs,
            .way = carpet};
  // Two rows of two columns, each 200 from the middle. The bush goes 78 further out, away from the
  // carpet, whichever side its column is on.
  for (const float y : {500.f, 950.f})
    for (const float x : {440.f, 840.f}) {
      land.large.push_back({column, MARBLE, IVY, {x, y}, 96, 0.7f});
      land.large.push_back({bush, IVY, ROSE, {x + (x < MIDDLE ? -78 : 78), y}, 30});
    }
  // The glow goes to the flat things and the torch to the large ones, so the light lies on the
  // slabs and the torch stands over it.
  for (const float y : {265.f, 725.f})
    for (const float x : {446.f, 834.f}) {
      land.flat.push_back({glow, FIRE, FIRE, {x, y}, 130});
      land.large.push_back({torch, DEEP_GOLD, FIRE, {x, y}, 54, 0.4f});
    }
  show(s, land);
}

// Ties each name to its painter when the program starts. A new land needs a line here besides its
// function, or no name leads to it.
const RegisterMotifs MAPS({{"<map", meadow},
                           {"<mapcave", cave},
                           {"<mapdesert", desert},
                           {"<mapsnow", snow},
                           {"<mapmarsh", marsh},
                           {"<mapbattle", battlefield},
                           {"<maptemple", templeYard}});

}  // namespace
}  // namespace art
