// The town: a village around a paved square, with a wood on all four sides.

#include "art/lands/Town.h"

namespace art {
namespace {

constexpr Colour GRASS{116, 164, 84, 255}, MEADOW{150, 196, 100, 255}, SHADE{70, 120, 62, 255},
    PATH{214, 190, 144, 255}, PLASTER{244, 230, 202, 255}, STONE{182, 172, 156, 255}, TIMBER{124, 84, 54, 255},
    TILES{196, 92, 66, 255}, SLATE{92, 116, 158, 255}, STRAW{214, 168, 88, 255}, LEAVES{58, 138, 44, 255},
    ROSES{250, 150, 170, 255}, IRON{70, 74, 90, 255}, LIGHT{255, 222, 132, 255}, SAND{208, 192, 142, 255},
    WATER{92, 164, 208, 255};

constexpr Thing BUILDINGS[] = {
    {longHouse, PLASTER, SLATE, {270, 420}, 86},     {gabledHouse, PLASTER, TILES, {900, 420}, 84},
    {gabledHouse, PLASTER, STRAW, {92, 650}, 80},    {longHouse, STONE, SLATE, {1194, 690}, 76},
    {gabledHouse, PLASTER, SLATE, {668, 730}, 78},   {longHouse, PLASTER, TILES, {440, 745}, 78},
    {longHouse, PLASTER, STRAW, {942, 742}, 76},     {well, STONE, TILES, {682, 830}, 40},
    {longHouse, STONE, TILES, {1192, 1176}, 78},     {stall, RED, TIMBER, {836, 1264}, 54},
    {gabledHouse, PLASTER, SLATE, {196, 1400}, 84},  {gabledHouse, PLASTER, TILES, {1200, 1430}, 78},
    {longHouse, PLASTER, TILES, {310, 1640}, 76},    {longHouse, PLASTER, STRAW, {808, 1660}, 74},
    {mill, PLASTER, TILES, {1130, 1790}, 150, 0.5f},
};

// Several alike.
struct Row {
  Thing thing;
  std::vector<Point> places;
};

std::vector<Row> smallThings() {
  return {
      {{lantern, IRON, LIGHT, {}, 34, 0.4f}, {{330, 840}, {950, 838}, {330, 1186}, {960, 1180}}},
      {{fence, TIMBER, TIMBER, {}, 42}, {{1014, 424}, {64, 1424}, {436, 1656}}},
      {{bush, LEAVES, ROSES, {}, 22},
       {{540, 748}, {766, 736}, {1046, 748}, {356, 752}, {366, 428}, {96, 1408}, {736, 1668}, {400, 1648}, {996, 428}}},
      {{reeds, {124, 156, 76, 255}, {136, 86, 52, 255}, {}, 36, 0.4f}, {{172, 1826}, {490, 1812}}},
  };
}

std::vector<Point> placesOfTrees() {
  std::vector<Point> places;
  const auto row = [&](float from, float y) {  // where the way leads through, nothing grows
    for (float x = from; x < 1280; x += 92)
      if (x < 520 || x > 680) places.push_back({x, y});
  };
  row(20, 70);
  row(66, 160);
  row(20, 1936);
  for (const float x : {14.f, 1268.f})
    for (const float y : {250.f, 330.f, 510.f, 820.f, 900.f, 1560.f, 1720.f, 1800.f, 1880.f}) places.push_back({x, y});
  places.push_back({14, 1260});
  places.push_back({14, 1410});
  return places;
}

void meadow(const Sketch& s, Dice& dice) {
  s.paint.fill(box(s.inset(-1)), GRASS);
  patches(s, dice, 80, MEADOW, SHADE);
  for (int i = 0; i < 120; ++i) {
    Colour flower = hue(dice.roll(0, 1), 0.3f, 1);
    if (i % 3) flower.a = 0;
    tuft(Brush(s.paint, {dice.roll(0, s.w), dice.roll(0, s.h)}, 12), lighter(GRASS, 0.16f), flower);
  }
}

// One band of all ways before the next, so that crossings have no seams.
void ways(const Sketch& s) {
  const std::vector<Point> all[] = {
      {{604, -40}, {556, 500}, {560, 800}},     // from the north to the square
      {{630, 1230}, {632, 1500}, {560, 1980}},  // on to the south
      {{-40, 1080}, {400, 1030}},               // west
      {{900, 1050}, {1320, 1090}},              // east
      {{614, 1743}, {1130, 1810}},              // to the mill
      {{112, 664}, {300, 494}, {556, 500}},     // the upper lane
      {{556, 500}, {900, 486}, {1174, 704}},
  };
  const Brush brush(s.paint, {0, 0}, 1);
  for (const auto [wide, colour] : {std::pair{84.f, darker(GRASS, 0.18f)}, {70.f, PATH}, {34.f, lighter(PATH, 0.16f)}})
    for (const std::vector<Point>& way : all) brush.line(way, wide, colour);
}

void square(const Sketch& s, Dice& dice) {
  constexpr Point MIDDLE{640, 1010};
  constexpr float HALF = 336, HIGH = 252, WIDE = 48, DEEP = 28, JOINT = 3;
  const Brush brush(s.paint, MIDDLE, 1);
  brush.mark({0, 0}, HALF + 12, HIGH + 12, darker(GRASS, 0.2f));
  brush.mark({0, 0}, HALF, HIGH, darker(STONE, 0.04f));
  s.paint.clip(
      [=](Point p) { return (std::hypot((p.x - MIDDLE.x) / (HALF - 8), (p.y - MIDDLE.y) / (HIGH - 8)) - 1) * HIGH; });
  int row = 0;
  for (float y = MIDDLE.y - HIGH; y < MIDDLE.y + HIGH; y += DEEP, ++row)
    for (float x = MIDDLE.x - HALF - (row % 2 ? WIDE / 2 : 0); x < MIDDLE.x + HALF; x += WIDE) {
      const Rect slab{x, y, WIDE - JOINT, DEEP - JOINT};
      s.paint.fill(box(slab, 7), lighter(STONE, dice.roll(0.06f, 0.18f)), slab);
    }
  s.paint.clip({});
}

void pond(const Sketch& s) {
  const Brush brush(s.paint, {330, 1790}, 162);
  pool(brush, WATER, SAND);
  for (const Point pad : {Point{-0.56f, -0.12f}, {-0.36f, 0.02f}, {0.56f, 0.14f}}) {
    brush.mark(pad, 0.09f, 0.05f, {96, 160, 90, 255});
    brush.mark({pad.x, pad.y - 0.02f}, 0.03f, 0.024f, {250, 214, 224, 255});
  }
}

Thing someTree(Point place, Dice& dice) {
  const Point feet{place.x + dice.roll(-14, 14), place.y + dice.roll(-14, 14)};
  const float unit = dice.roll(48, 62);
  if (dice.roll(0, 1) < 0.4f) return {pine, {48, 108, 76, 255}, {96, 156, 90, 255}, feet, unit};
  return {tree, lighter(LEAVES, dice.roll(0, 0.2f)), WOOD, feet, unit};
}

void town(const Sketch& s) {
  Dice dice{s.seed | 1};
  meadow(s, dice);
  ways(s);
  square(s, dice);
  pond(s);
  std::vector<Thing> things(std::begin(BUILDINGS), std::end(BUILDINGS));
  for (const Row& row : smallThings())
    for (const Point place : row.places) things.push_back(row.thing.at(place));
  for (const Point place : placesOfTrees()) things.push_back(someTree(place, dice));
  setOut(s.paint, std::move(things));
}

const RegisterMotifs TOWN({{"<maptown", town}});

}  // namespace

std::span<const Thing> townBuildings() { return BUILDINGS; }

}  // namespace art
