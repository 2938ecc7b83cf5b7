// The town: a village around a paved square, with a wood on all four sides.

#include "art/lands/Town.h"

#include <algorithm>

namespace art {
namespace {

constexpr Colour GRASS{124, 172, 86, 255}, SUNNY{146, 188, 92, 255}, SHADY{108, 160, 88, 255},
    UNDERWOOD{84, 134, 78, 255}, PATH{218, 194, 148, 255}, PLASTER{244, 230, 202, 255}, STONE{182, 172, 156, 255},
    PAVING{202, 186, 158, 255}, TIMBER{124, 84, 54, 255}, TILES{196, 92, 66, 255}, SLATE{92, 116, 158, 255},
    STRAW{214, 168, 88, 255}, LEAVES{70, 142, 56, 255}, IRON{70, 74, 90, 255}, LIGHT{255, 222, 132, 255},
    SAND{208, 192, 142, 255}, WATER{92, 164, 208, 255}, WHITE{250, 246, 236, 255}, ROSE{250, 150, 170, 255},
    BLOSSOM{244, 166, 190, 255}, LILAC{176, 148, 226, 255}, BUTTER{252, 214, 100, 255}, CLAY{204, 142, 114, 255},
    PALE_SLATE{150, 164, 180, 255}, PLUM{150, 100, 140, 255}, EMBERS{122, 88, 92, 255}, TEAL{70, 140, 142, 255};

// Each entry gives the painter, two colours, the feet, the unit and, for the mill alone, a
// narrower shadow. The order here hardly matters, as setOut sorts by the feet. The small things,
// lanes and flags are placed to fit these houses by hand, so a house that moves needs them moved
// too.
constexpr Thing BUILDINGS[] = {
    {bakery, PLASTER, PLUM, {270, 420}, 86},         {gabledHouse, PLASTER, TILES, {900, 420}, 84},
    {gabledHouse, PLASTER, STRAW, {92, 650}, 80},    {guardhouse, STONE, SLATE, {1194, 690}, 76},
    {gabledHouse, PLASTER, SLATE, {668, 730}, 78},   {longHouse, PLASTER, TILES, {440, 745}, 78},
    {longHouse, PLASTER, STRAW, {942, 742}, 76},     {well, STONE, TILES, {682, 830}, 40},
    {smithy, STONE, EMBERS, {1192, 1176}, 78},       {wagon, TEAL, CREAM, {836, 1264}, 54},
    {gabledHouse, PLASTER, SLATE, {196, 1400}, 84},  {gabledHouse, PLASTER, TILES, {1200, 1430}, 78},
    {longHouse, PLASTER, TILES, {310, 1640}, 76},    {longHouse, PLASTER, STRAW, {808, 1660}, 74},
    {mill, PLASTER, TILES, {1130, 1790}, 150, 0.5f},
};

// It is three quarters as high as wide, as ground seen at a slant, and covers 304 to 976 across
// and 758 to 1262 down.
constexpr Square SQUARE{{640, 1010}, 336, 252};
// East, south, west and north, each where one of the WAYS meets the edge. The middle of the first,
// 0.0275, lies at a height of about 1053, and the eastern way starts at 1050. When a way moves,
// its gate must follow, or flowers grow across it.
constexpr Gate GATES[] = {{0, 0.055f}, {0.225f, 0.272f}, {0.455f, 0.525f}, {0.688f, 0.74f}};

// Several things alike.
struct Row {
  // Its feet are left empty, and Thing::at fills them in for each place.
  Thing thing;
  std::vector<Point> places;
};

// Kept apart from smallThings because flowersOf strews petals under the same places, and
// quizSquare borrows the tree without them.
const Row BLOSSOMS{{blossomTree, BLOSSOM, {122, 84, 70, 255}, {}, 54},
                   {{470, 372}, {686, 330}, {862, 628}, {232, 1010}, {446, 1346}, {1000, 1496}}};

// A last number after the unit is the width of the shadow. The roses have 0, as they hang on
// walls, and their feet are one lower than those of their house, 421 against 420, so that setOut
// paints them after it.
std::vector<Row> smallThings() {
  return {
      BLOSSOMS,
      {{fruitTree, {112, 160, 66, 255}, {224, 78, 62, 255}, {}, 48},
       {{112, 330}, {1080, 320}, {1176, 286}, {1178, 392}}},
      {{lantern, IRON, LIGHT, {}, 34, 0.4f}, {{330, 840}, {950, 838}, {330, 1186}, {960, 1180}}},
      {{picket, WHITE, {222, 214, 200, 255}, {}, 30, 1.9f}, {{411, 418}, {1040, 424}, {466, 1650}, {966, 1664}}},
      {{bush, LEAVES, ROSE, {}, 22},
       {{540, 748}, {766, 736}, {1046, 748}, {356, 752}, {366, 428}, {96, 1408}, {736, 1668}, {400, 1648}, {996, 428}}},
      {{reeds, {124, 156, 76, 255}, {136, 86, 52, 255}, {}, 36, 0.4f}, {{172, 1826}, {490, 1812}}},
      {{bush, {58, 118, 62, 255}, {150, 196, 100, 255}, {}, 24},
       {{112, 176}, {330, 190}, {492, 168}, {742, 178}, {936, 192}, {1118, 176}, {44, 566}, {1238, 962}, {40, 1318}}},
      {{toadstool, {214, 90, 74, 255}, CREAM, {}, 24, 0.6f}, {{206, 188}, {1010, 196}, {62, 590}, {70, 1790}}},
      {{rock, {158, 156, 146, 255}, {216, 214, 202, 255}, {}, 18},
       {{148, 1772}, {512, 1776}, {534, 1788}, {1216, 968}}},
      {{bench, {168, 116, 72, 255}, IRON, {}, 26}, {{476, 392}, {522, 1342}, {308, 1916}}},
      {{barrels, {150, 104, 66, 255}, IRON, {}, 20}, {{918, 1260}, {1256, 1190}}},
      {{sheaves, STRAW, {176, 108, 60, 255}, {}, 26, 1.2f}, {{900, 1560}}},
      {{beehives, STRAW, TIMBER, {}, 24}, {{1126, 786}}},
      {{sheep, WHITE, {92, 78, 80, 255}, {}, 24}, {{716, 1886}, {800, 1910}, {900, 1892}}},
      {{roses, LEAVES, ROSE, {}, 80, 0}, {{960, 421}, {506, 746}, {256, 1401}, {871, 1661}}},
      {{washing, BLOSSOM, {140, 176, 220, 255}, {}, 34, 1.5f}, {{92, 1610}}},
  };
}

// Takes no dice, so both callers get the same list: meadow darkens the ground at these places, and
// town later plants the trees there.
std::vector<Point> placesOfTrees() {
  std::vector<Point> places;
  // Trees stand 92 apart. A row from 20 skips 572 and 664, which keeps the ways to the north and
  // south open. The second row starts at 66, half a step on, and fills the gaps of the first.
  const auto row = [&](float from, float y) {  // where the way leads through, nothing grows
    for (float x = from; x < 1280; x += 92)
      if (x < 520 || x > 680) places.push_back({x, y});
  };
  row(20, 70);
  row(66, 160);
  row(20, 2052);
  for (const float x : {14.f, 1268.f})
    for (const float y : {250.f, 330.f, 510.f, 820.f, 900.f, 1560.f, 1720.f, 1800.f, 1880.f, 1960.f})
      places.push_back({x, y});
  places.push_back({14, 1260});
  places.push_back({14, 1410});
  return places;
}

void meadow(const Sketch& s, Dice& dice) {
  s.paint.fill(box(s.inset(-1)), GRASS);
  patches(s, dice, 70, SUNNY, SHADY);
  // The wide shade is laid for all the trees before the first dark heart, or a neighbour's lighter
  // patch would cover it.
  for (const auto& [wide, colour] : {std::pair{120.f, SHADY}, {84.f, UNDERWOOD}})
    for (const Point place : placesOfTrees()) patch(s, dice, place, wide, colour);
  grass(s, dice, 320, GRASS);
}

// Outer ends lie beyond the picture, at -40 or 1320, so they don't show. Inner ends lie inside
// SQUARE, where the paving covers them later. Lanes that meet share the point 556, 500.
const Ways WAYS{{
                    {{604, -40}, {556, 500}, {560, 800}},     // from the north to the square
                    {{630, 1230}, {632, 1500}, {560, 2100}},  // on to the south
                    {{-40, 1080}, {400, 1030}},               // west
                    {{900, 1050}, {1320, 1090}},              // east
                    {{614, 1743}, {1120, 1800}},              // to the mill
                    {{112, 638}, {300, 494}, {556, 500}},     // the upper lane
                    {{556, 500}, {900, 486}, {1156, 676}},
                },
                70,
                PATH,
                GRASS};

// From doors to the next way, or to the pond.
const std::vector<Point> GARDEN_PATHS[] = {
    {{226, 436}, {232, 464}},
    {{922, 436}, {916, 460}},
    {{216, 1414}, {300, 1462}, {430, 1440}, {596, 1452}},
    {{1220, 1444}, {1080, 1400}, {880, 1330}, {668, 1340}},
    {{270, 1656}, {286, 1690}, {284, 1712}},
    {{766, 1676}, {760, 1724}},
    {{1114, 1202}, {1078, 1180}, {1066, 1114}},
};

void flowersOf(const Sketch& s, Dice& dice) {
  constexpr struct {
    Point middle;
    float wide;
    Colour petals;
  } DRIFTS[] = {
      {{250, 250}, 64, WHITE},  {{420, 250}, 50, BUTTER},  {{800, 250}, 70, WHITE},   {{740, 410}, 46, LILAC},
      {{420, 590}, 60, ROSE},   {{250, 610}, 46, WHITE},   {{1030, 600}, 56, BUTTER}, {{120, 870}, 56, LILAC},
      {{1120, 960}, 60, WHITE}, {{120, 1190}, 50, WHITE},  {{360, 1270}, 56, BUTTER}, {{820, 1400}, 62, LILAC},
      {{1080, 1330}, 56, ROSE}, {{720, 1540}, 50, WHITE},  {{460, 1500}, 60, WHITE},  {{960, 1730}, 40, BUTTER},
      {{190, 1912}, 56, LILAC}, {{420, 1908}, 50, BUTTER}, {{1090, 1886}, 60, ROSE},
  };
  for (const auto& [middle, wide, petals] : DRIFTS) drift(s, dice, middle, wide, petals);
  // The petals lie a little to the lower right of each trunk.
  for (const Point tree : BLOSSOMS.places) fallenPetals(s, dice, {tree.x + 8, tree.y + 6}, 84, BLOSSOM);
}

// Must follow lay, so that the stepping stones lie on top of the ways they lead to. The plants
// have no feet yet, since bed sets them out in rows.
void gardens(const Sketch& s, Dice& dice) {
  for (const std::vector<Point>& path : GARDEN_PATHS)
    steppingStones(s, dice, path, {204, 194, 172, 255}, darker(GRASS, 0.4f));
  bed(s, dice, {88, 1456, 110, 74}, {cabbage, {120, 176, 92, 255}, {196, 222, 150, 255}, {}, 18});
  bed(s, dice, {430, 1664, 92, 62}, {pumpkin, {236, 140, 52, 255}, {86, 140, 66, 255}, {}, 18});
  bed(s, dice, {928, 1570, 156, 86}, {wheat, {200, 156, 76, 255}, {240, 200, 104, 255}, {}, 17});
  bed(s, dice, {1060, 800, 126, 60}, {lavender, {110, 156, 96, 255}, LILAC, {}, 17});
}

// Pool and lilies share one brush because the lilies are placed in the pool's units; the ducks
// have a smaller unit of their own. Nothing here goes through setOut, so it gets no shadow, and
// the reeds on the bank are painted over it.
void pond(const Sketch& s) {
  const Brush brush(s.paint, {330, 1790}, 162);
  pool(brush, WATER, SAND);
  lilies(brush, {96, 160, 90, 255}, {250, 214, 224, 255});
  ducks(Brush(s.paint, {350, 1772}, 34), WHITE, BUTTER);
}

// Moves the place by up to 14 each way, so that rows don't look ruled. Braces evaluate from left
// to right, which fixes the order of the rolls. About four in ten become pines, with one roll
// fewer than the others, so a change here alters the trees that come after.
Thing someTree(Point place, Dice& dice) {
  const Point feet{place.x + dice.roll(-14, 14), place.y + dice.roll(-14, 14)};
  const float unit = dice.roll(48, 62);
  if (dice.roll(0, 1) < 0.4f) return {pine, {48, 108, 76, 255}, {96, 156, 90, 255}, feet, unit};
  return {tree, lighter(LEAVES, dice.roll(0, 0.2f)), WOOD, feet, unit};
}

// The order is that of the layers: ground, ways, gardens and flowers, then the square over the
// ends of the ways, and last what stands upright. One Dice runs through all of it, so a roll added
// early changes what follows. The seed is made odd and thus never 0: 6 and 7 give the same town.
void town(const Sketch& s) {
  Dice dice{s.seed | 1};
  meadow(s, dice);
  lay(s, dice, WAYS);
  gardens(s, dice);
  flowersOf(s, dice);
  pave(s, dice, SQUARE, PAVING);
  wreath(s, dice, SQUARE, GATES);
  rosette(s, SQUARE, PAVING, CLAY, PALE_SLATE);
  // These three places are on the square, so the petals must come after the paving.
  for (const Point blown : {Point{470, 1190}, {380, 950}, {800, 830}}) fallenPetals(s, dice, blown, 110, BLOSSOM);
  pond(s);
  std::vector<Thing> things(std::begin(BUILDINGS), std::end(BUILDINGS));
  for (const Row& row : smallThings())
    for (const Point place : row.places) things.push_back(row.thing.at(place));
  for (const Point place : placesOfTrees()) things.push_back(someTree(place, dice));
  setOut(s.paint, std::move(things));
  // Strung in front of the houses and therefore after setOut, across the two gaps between those at
  // 440, 668 and 942.
  bunting(s, {520, 682}, {594, 668});
  bunting(s, {742, 668}, {866, 684});
}

// Where the quiz is held: two fields in the colours of the answers, with a letter each.
void quizSquare(const Sketch& s) {
  // One straight way crosses from north to south, so the gates lie evenly round 0.75 and 0.25.
  constexpr Gate WAY_IN[] = {{0.72f, 0.78f}, {0.22f, 0.28f}};
  const Point middle{s.w / 2, s.h * 0.533f};
  const Square square{middle, 312, 250};
  Dice dice{s.seed | 1};
  s.paint.fill(box(s.inset(-1)), GRASS);
  patches(s, dice, 24, SUNNY, SHADY);
  grass(s, dice, 100, GRASS);
  lay(s, dice, {{{{middle.x, -40}, {middle.x, s.h + 40}}}, 70, PATH, GRASS});
  pave(s, dice, square, PAVING);
  wreath(s, dice, square, WAY_IN);
  rosette(s, square, PAVING, CLAY, PALE_SLATE);
  for (const auto& [aside, colour, letter] :
       {std::tuple{-0.3f, Colour{96, 170, 255, 255}, "A"}, {0.3f, Colour{255, 140, 90, 255}, "B"}}) {
    const Point at{middle.x + aside * s.w, middle.y};
    // With 0.3 aside and 0.17 as radius, 0.03 of the width remains beside each field, and the
    // golden ring takes 8 of that.
    const float radius = s.w * 0.17f;
    s.paint.fill(circle(at, radius + 8), {GOLD, DEEP_GOLD});
    s.paint.fill(circle(at, radius), {darker(colour, 0.3f), darker(colour, 0.1f)});
    // A box of 1.2 radii has its corners at about 0.85 of the radius, so the letter stays within
    // the field.
    write(s, letter, {at.x - radius * 0.6f, at.y - radius * 0.6f, radius * 1.2f, radius * 1.2f});
  }
  std::vector<Thing> things;
  // The wide step from 216 to 432 leaves room for the way.
  for (const float x : {40.f, 128.f, 216.f, 432.f, 520.f, 606.f})
    for (const float y : {90.f, 170.f}) things.push_back(someTree({x, y}, dice));
  for (const Point place : {Point{30, 880}, {610, 880}, {176, 236}, {468, 236}})
    things.push_back(BLOSSOMS.thing.at(place));
  setOut(s.paint, std::move(things));
}

// Nothing reads TOWN; it is there for its constructor, which takes the painters with their names.
// It stands below BLOSSOMS and WAYS, so these are built before it.
const RegisterMotifs TOWN({{"<maptown", town}, {"quizsquare", quizSquare}});

}  // namespace

// A view of the table itself, which lives as long as the program, so callers need not copy it.
std::span<const Thing> townBuildings() { return BUILDINGS; }

}  // namespace art
