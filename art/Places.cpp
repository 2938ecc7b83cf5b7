// Where windows stand: a ground to dye, a head that looks out on the place, and somebody who lives there for lists with
// much room.

#include <array>

#include "art/figures/Creature.h"
#include "art/lands/Props.h"

namespace art {
namespace {

constexpr Colour TILES{196, 92, 66, 255}, SLATE{92, 116, 158, 255}, STRAW{214, 168, 88, 255},
    PLASTER{244, 230, 202, 255}, LEAVES{72, 150, 62, 255}, ROSES{250, 150, 170, 255}, IRON{70, 74, 90, 255},
    LIGHT{255, 222, 132, 255}, FIRE{255, 160, 50, 255}, STONE{168, 160, 150, 255}, MARBLE{226, 220, 210, 255},
    IVY{86, 150, 84, 255}, BLUE{72, 112, 190, 255}, GREEN{84, 150, 90, 255}, PINK{216, 84, 140, 255},
    ICE{170, 200, 240, 255}, FROST{236, 246, 255, 255}, CYAN{90, 200, 236, 255}, VIOLET{196, 96, 220, 255},
    DARK{74, 68, 104, 255}, LAVA{250, 140, 50, 255}, BONE{238, 230, 208, 255}, TIMBER{146, 100, 60, 255},
    STEEL{196, 206, 222, 255};

// The same row serves three painters: head and view both set out the things in around, each at its
// own scale, while guest takes beside and guests. A change to around is therefore seen in two
// pictures.
struct Place {
  std::string_view name;
  // The first two are the ends of one gradient in head; far and near colour the two ridges, and
  // near also the island.
  Colour sky, horizon, far, near;
  std::vector<Thing> around;  // of the head; those at its right are counted from its right edge
  // Feet are counted in the fixed measures of guest, whose island has its middle at x 210.
  std::vector<Thing> beside;  // whoever sits on the island
  std::array<int, 3> guests;
};

// How far down a head its things have their feet: they stand beside the title, and above the first lines of many
// windows.
constexpr float FOOT = 56;

// Built at the first call and kept until the program ends, so the references that placeOf hands
// out stay valid.
const std::vector<Place>& places() {
  static const std::vector<Place> all = {
      {"village",
       {82, 132, 196, 255},
       {250, 214, 160, 255},
       {120, 158, 120, 255},
       {92, 142, 82, 255},
       {{longHouse, PLASTER, TILES, {46, FOOT}, 28},
        {tree, LEAVES, WOOD, {112, FOOT + 2}, 21},
        {lantern, IRON, LIGHT, {-108, FOOT + 2}, 20, 0.4f},
        {gabledHouse, PLASTER, SLATE, {-46, FOOT}, 28}},
       {{lantern, IRON, LIGHT, {84, 160}, 44, 0.4f}, {bush, LEAVES, ROSES, {318, 166}, 30}},
       {114, 117, 104}},
      {"stable",
       {96, 160, 208, 255},
       {236, 232, 180, 255},
       {132, 176, 112, 255},
       {98, 152, 76, 255},
       {{tree, LEAVES, WOOD, {38, FOOT}, 28},
        {fence, TIMBER, TIMBER, {104, FOOT + 3}, 18},
        {bush, LEAVES, ROSES, {-108, FOOT + 3}, 14},
        {hut, STRAW, TILES, {-48, FOOT}, 28}},
       {{hut, STRAW, TILES, {100, 158}, 46}, {fence, TIMBER, TIMBER, {316, 166}, 34}},
       {125, 119, 131}},
      {"trade",
       {98, 120, 180, 255},
       {255, 204, 140, 255},
       {150, 126, 120, 255},
       {158, 132, 96, 255},
       {{stall, RED, TIMBER, {46, FOOT}, 28},
        {lantern, IRON, LIGHT, {108, FOOT + 2}, 20, 0.4f},
        {lantern, IRON, LIGHT, {-108, FOOT + 2}, 20, 0.4f},
        {stall, GREEN, TIMBER, {-46, FOOT}, 28}},
       {{stall, RED, TIMBER, {98, 162}, 50}, {lantern, IRON, LIGHT, {322, 164}, 46, 0.4f}},
       {106, 116, 133}},
      {"forge",
       {50, 44, 76, 255},
       {250, 150, 84, 255},
       {92, 70, 84, 255},
       {84, 64, 62, 255},
       {{gabledHouse, STONE, TILES, {46, FOOT}, 29},
        {torch, IRON, FIRE, {110, FOOT + 2}, 20, 0.4f},
        {plantedSword, STEEL, GOLD, {-112, FOOT + 3}, 21, 0.4f},
        {longHouse, STONE, SLATE, {-46, FOOT}, 28}},
       {{torch, IRON, FIRE, {92, 162}, 46, 0.4f}, {plantedSword, STEEL, GOLD, {316, 166}, 42, 0.4f}},
       {121, 103, 113}},
      {"castle",
       {70, 86, 160, 255},
       {255, 190, 150, 255},
       {104, 96, 140, 255},
       {86, 112, 92, 255},
       {{castle, {176, 166, 176, 255}, {190, 80, 80, 255}, {50, FOOT + 2}, 29},
        {torch, IRON, FIRE, {-112, FOOT + 3}, 16, 0.4f},
        {tent, BLUE, GOLD, {-46, FOOT}, 24}},
       {{tent, BLUE, GOLD, {94, 160}, 46}, {torch, IRON, FIRE, {320, 164}, 44, 0.4f}},
       {127, 129, 101}},
      {"camp",
       {66, 50, 90, 255},
       {246, 136, 96, 255},
       {120, 80, 84, 255},
       {112, 88, 66, 255},
       {{tent, RED, GOLD, {44, FOOT}, 26},
        {stakes, TIMBER, WOOD, {110, FOOT + 3}, 14},
        {catapult, TIMBER, IRON, {-112, FOOT + 3}, 20},
        {tent, BLUE, GOLD, {-44, FOOT}, 26}},
       {{tent, RED, GOLD, {94, 160}, 46}, {stakes, TIMBER, WOOD, {318, 168}, 36}},
       {124, 109, 120}},
      {"arena",
       {92, 130, 196, 255},
       {255, 222, 170, 255},
       {176, 160, 150, 255},
       {206, 178, 130, 255},
       {{column, MARBLE, IVY, {28, FOOT}, 24, 0.5f},
        {column, MARBLE, IVY, {78, FOOT}, 24, 0.5f},
        {torch, IRON, FIRE, {122, FOOT + 2}, 16, 0.4f},
        {torch, IRON, FIRE, {-122, FOOT + 2}, 16, 0.4f},
        {column, MARBLE, IVY, {-78, FOOT}, 24, 0.5f},
        {column, MARBLE, IVY, {-28, FOOT}, 24, 0.5f}},
       {{column, MARBLE, IVY, {88, 160}, 50, 0.5f}, {column, MARBLE, IVY, {330, 160}, 50, 0.5f}},
       {138, 134, 102}},
      {"temple",
       {30, 30, 84, 255},
       {170, 116, 190, 255},
       {84, 72, 130, 255},
       {70, 66, 112, 255},
       {{temple, MARBLE, {176, 160, 206, 255}, {50, FOOT}, 28},
        {crystal, VIOLET, FROST, {-104, FOOT + 3}, 18},
        {crystal, CYAN, FROST, {-46, FOOT + 1}, 29}},
       {{crystal, CYAN, FROST, {90, 164}, 46}, {column, MARBLE, {140, 120, 190, 255}, {326, 160}, 48, 0.5f}},
       {108, 130, 112}},
      {"fair",
       {58, 40, 104, 255},
       {255, 150, 130, 255},
       {128, 72, 118, 255},
       {112, 84, 110, 255},
       {{tent, PINK, GOLD, {44, FOOT}, 26},
        {lantern, IRON, LIGHT, {108, FOOT + 2}, 20, 0.4f},
        {lantern, IRON, LIGHT, {-108, FOOT + 2}, 20, 0.4f},
        {tent, BLUE, GOLD, {-44, FOOT}, 26}},
       {{tent, PINK, GOLD, {94, 160}, 46}, {lantern, IRON, LIGHT, {320, 164}, 46, 0.4f}},
       {136, 137, 126}},
      {"cave",
       {24, 22, 54, 255},
       {78, 84, 150, 255},
       {62, 58, 100, 255},
       {74, 68, 112, 255},
       {{spike, DARK, {120, 112, 160, 255}, {34, FOOT}, 29},
        {crystal, CYAN, FROST, {98, FOOT + 2}, 26},
        {crystal, VIOLET, FROST, {-98, FOOT + 2}, 22},
        {spike, DARK, {120, 112, 160, 255}, {-34, FOOT}, 31}},
       {{crystal, CYAN, FROST, {92, 162}, 48}, {crystal, VIOLET, FROST, {322, 166}, 36}},
       {122, 140, 135}},
      {"heights",
       {50, 70, 140, 255},
       {190, 200, 240, 255},
       {120, 130, 180, 255},
       {136, 146, 182, 255},
       {{iceTower, ICE, FROST, {40, FOOT}, 26},
        {cloud, FROST, ICE, {106, FOOT - 4}, 18},
        {cloud, FROST, ICE, {-112, FOOT - 8}, 18},
        {keep, {150, 156, 180, 255}, SLATE, {-46, FOOT}, 26}},
       {{iceTower, ICE, FROST, {96, 160}, 48}, {rock, STONE, MARBLE, {320, 166}, 30}},
       {107, 139, 115}},
      {"lair",
       {46, 26, 52, 255},
       {236, 104, 66, 255},
       {96, 54, 60, 255},
       {84, 56, 58, 255},
       {{volcano, {92, 66, 74, 255}, LAVA, {50, FOOT}, 32}, {dragonBones, BONE, {196, 184, 160, 255}, {-62, FOOT}, 21}},
       {{dragonBones, BONE, {196, 184, 160, 255}, {106, 162}, 40}, {ember, {84, 62, 64, 255}, LAVA, {322, 166}, 36}},
       {105, 110, 103}},
  };
  return all;
}

// The first row that fits wins. Without a fit the first row of all is taken, so the table must not
// be empty and its order matters.
const Place& placeOf(const Sketch& s) {
  const auto named = std::ranges::find_if(places(), [&](const Place& place) { return s.says(place.name); });
  return named == places().end() ? places().front() : *named;
}

// --- grounds: grey, as each place dyes its own, and alike at all edges, as they are laid side by side

Colour grey(float light) { return {uint8_t(light), uint8_t(light), uint8_t(light), 255}; }

// One Dice gives all the chance in here, so a roll that is added or moved changes everything
// rolled after it.
void planks(const Sketch& s) {
  constexpr int BOARDS = 4, GRAINS = 5;
  constexpr float JOINT = 118;
  // The lowest bit is set, so the dice do not start from zero even when the seed is zero.
  Dice dice{s.seed | 1};
  const float wide = s.w / BOARDS;
  for (int i = 0; i < BOARDS; ++i) {
    // The range of light leaves room for the shades derived from it: 240 + 12 = 252 still fits
    // into the 8 bits of a channel.
    const float left = float(i) * wide, cross = dice.roll(0.1f, 0.9f) * s.h, light = dice.roll(206, 240);
    // The box is larger than the picture by one on each side, so its own edge lies outside and the
    // rectangle alone bounds the board.
    s.paint.fill(box(s.inset(-1)), grey(light), {left, 0, wide, s.h});
    for (int grain = 0; grain < GRAINS; ++grain) {
      const float x = left + dice.roll(6, wide - 6), sway = dice.roll(1, 3), phase = dice.roll(0, 6.28f);
      // One or two whole waves fit into the height, so a grain leaves the lower edge where it
      // enters the upper one of the next picture.
      const float waves = 2 * PI * float(1 + grain % 2) / s.h;
      // A line of half width 0.7 that sways by 3 at most reaches 3.7 from x, within the 5 that the
      // rectangle allows on each side.
      s.paint.fill([=](Point p) { return std::abs(p.x - x - sway * std::sin(p.y * waves + phase)) - 0.7f; },
                   grey(light - 26), {x - 5, 0, 10, s.h});
    }
    s.paint.fill(box(s.inset(-1)), grey(JOINT), {left, cross, wide, 2});
    // The joint is 2 high, so its middle is cross + 1, and the nails at -9 and 11 are each 10 away
    // from it.
    for (const float aside : {9.f, wide - 9})
      for (const float down : {-9.f, 11.f})
        s.paint.fill(circle({left + aside, cross + down}, 2), grey(JOINT), {left + aside - 3, cross + down - 3, 6, 6});
    // Each board has a joint at its left alone; the last one gets its right joint from the picture
    // laid beside it.
    s.paint.fill(box(s.inset(-1)), grey(JOINT), {left, 0, 2, s.h});
    s.paint.fill(box(s.inset(-1)), grey(light + 12), {left + 2, 0, 1, s.h});
  }
}

// A lattice with steps of a quarter of the width in both directions: nodes whose row and column
// add up to an even number carry diamonds, the others stars. The pattern repeats after two steps,
// so upper and lower edge match if the height is a multiple of half the width.
void weave(const Sketch& s) {
  const float half = s.w / 4;
  s.paint.fill(box(s.inset(-1)), grey(222));
  // Across a slanting edge the sum of both distances grows by the root of 2 for each pixel; 0.7
  // turns it back into nearly a true distance.
  const auto diamond = [&](Point middle) {
    return [=](Point p) { return (std::abs(p.x - middle.x) + std::abs(p.y - middle.y) - half) * 0.7f; };
  };
  for (int row = 0; row <= 4; ++row)
    for (int column = 0; column <= 4; ++column) {
      const Point middle{float(column) * half, float(row) * half};
      if ((row + column) % 2) continue;
      s.paint.fill(diamond(middle), grey(row % 2 ? 234 : 222), {middle.x - half, middle.y - half, 2 * half, 2 * half});
    }
  // Lines along the edges of the diamonds. far gives the distance to the nearest multiple of 2 *
  // half: with half 32 the edge x + y = 32 yields 64 and so 0. Taking off 0.8 makes the line about
  // 1.6 wide.
  const auto seam = [half](Point p) {
    const auto far = [half](float way) { return std::abs(way - 2 * half * std::round(way / (2 * half))); };
    return std::min(far(p.x + p.y + half), far(p.x - p.y + half)) * 0.7f - 0.8f;
  };
  s.paint.fill(seam, grey(190));
  for (int row = 0; row <= 4; ++row)
    for (int column = 0; column <= 4; ++column) {
      if ((row + column) % 2 == 0) continue;
      const Point middle{float(column) * half, float(row) * half};
      const auto star = [=](Point p) {
        // The roots bend the sides inwards, which makes four points. On an axis the star reaches
        // 2.6 * 2.6 = 6.76, just within the 7 of its rectangle.
        const float x = std::abs(p.x - middle.x), y = std::abs(p.y - middle.y);
        return std::sqrt(x) + std::sqrt(y) - 2.6f;
      };
      s.paint.fill(star, grey(246), {middle.x - 7, middle.y - 7, 14, 14});
      s.paint.fill(circle(middle, 1.4f), grey(176), {middle.x - 3, middle.y - 3, 6, 6});
    }
}

// ROWS has to stay even, or two rows without a shift would meet where one picture is laid below
// another.
void blocks(const Sketch& s) {
  constexpr int ROWS = 4;
  constexpr float JOINT = 3;
  Dice dice{s.seed | 1};
  s.paint.fill(box(s.inset(-1)), grey(150));
  const float high = s.h / ROWS, wide = s.w / 2;
  for (int row = 0; row < ROWS; ++row) {
    const float lights[] = {dice.roll(212, 238), dice.roll(204, 230)};
    for (int stone = 0; stone < 3; ++stone) {  // in each second row the last one goes on at the left edge
      // With a width of 200 the shifted stones start at -50, 50 and 150. The third is cut at the
      // right edge and goes on as the first at the left, so both take lights[0]. In the other rows
      // the third starts at 200, outside the picture.
      const float left = float(stone) * wide - (row % 2 ? wide / 2 : 0);
      const Rect at{left + JOINT / 2, float(row) * high + JOINT / 2, wide - JOINT, high - JOINT};
      const float light = lights[stone % 2];
      s.paint.fill(box(at, 6), {grey(light + 12), grey(light - 10)}, at);
    }
  }
}

// --- what lies on each ground

// Lighter in its middle, and dark towards the corners. It is stretched over the whole window.
void lightFromAbove(const Sketch& s) {
  constexpr float SHADE = 142, GLOW = 13;
  const Point middle{s.w / 2, s.h * 0.36f};
  for (int y = 0; y < int(s.h); ++y)
    for (int x = 0; x < int(s.w); ++x) {
      // Measured in shares of width and height, so the light stretches along with the window. A
      // lower corner lies at hypot(0.675, 0.96) = 1.17, beyond the 1.05 where the shade is full.
      const float far =
          std::hypot((float(x) + 0.5f - middle.x) / s.w * 1.35f, (float(y) + 0.5f - middle.y) / s.h * 1.5f);
      const float dark = std::clamp((far - 0.3f) / 0.75f, 0.f, 1.f);
      // The cubic starts and ends level, so no ring shows. Where dark is 0, far is 0.3 at most, so
      // the share of the glow cannot turn negative before the cast; at 0.3 both colours are clear
      // and meet without a step.
      const Colour colour = dark > 0 ? Colour{8, 8, 20, uint8_t(SHADE * dark * dark * (3 - 2 * dark))}
                                     : Colour{255, 232, 186, uint8_t(GLOW * (1 - far / 0.3f))};
      s.paint.fill([](Point) { return -1.f; }, colour, {float(x), float(y), 1, 1});
    }
}

void rim(const Sketch& s) {
  constexpr float WIDE = 7, PLATE = 27;
  s.paint.fill(outline(box(s.inset(0)), WIDE), {Colour{96, 62, 34, 255}, Colour{58, 36, 22, 255}});
  s.paint.fill(outline(box(s.inset(0)), 1.5f), {GOLD, DEEP_GOLD});
  s.paint.fill(outline(box(s.inset(WIDE - 1)), 1.5f), {GOLD, DEEP_GOLD});
  for (const float x : {0.f, s.w - PLATE})
    for (const float y : {0.f, s.h - PLATE}) {
      // x and y are either 0 or the start of the last plate, so above zero means right or lower.
      // This needs a picture wider and higher than PLATE.
      const Point corner{x > 0 ? s.w : 0, y > 0 ? s.h : 0};
      // A triangle in the corner, where both distances add up to 27 at most. The stud at 8 and 8
      // adds up to 16 and so sits well inside.
      const Shape plate = both(box({x - 1, y - 1, PLATE + 2, PLATE + 2}), [=](Point p) {
        return (std::abs(p.x - corner.x) + std::abs(p.y - corner.y) - PLATE) * 0.7f;
      });
      const Rect within{x, y, PLATE, PLATE};
      s.paint.fill(plate, {GOLD, {190, 138, 58, 255}}, within);
      s.paint.fill(outline(plate, 1.5f), DEEP_GOLD, within);
      const Point stud{x > 0 ? s.w - 8 : 8, y > 0 ? s.h - 8 : 8};
      s.paint.fill(circle(stud, 3), {CREAM, DEEP_GOLD}, {stud.x - 3, stud.y - 3, 6, 6});
    }
}

// --- heads

void ridge(const Sketch& s, float y, float high, float phase, float foot, Colour colour) {
  // The skyline stays between y - high and y + high, which is why the filled rectangle starts at y
  // - high. x is divided by the width, so the hills stretch with the window and their number
  // stays.
  const auto top = [=, &s](float x) {
    return y + high * std::sin(x / s.w * 9 + phase) * std::cos(x / s.w * 4 + phase);
  };
  s.paint.fill([=](Point p) { return (top(p.x) - p.y) * 0.9f; }, {lighter(colour, 0.08f), darker(colour, 0.12f)},
               {0, y - high, s.w, foot - y + high});
}

// What tells the place stands at both sides of the title. Below it the land lies in the shade of the window, and fades.
void head(const Sketch& s) {
  constexpr float SKY = 54, LAND = 64;
  constexpr Colour SHADOW{24, 22, 36, 219};
  const Place& place = placeOf(s);
  s.paint.fill(box(s.inset(-1)), {place.sky, place.horizon}, {0, 0, s.w, SKY});
  const Brush clouds(s.paint, {0, 0}, 1);
  for (const auto [x, y, wide] : {std::array{0.3f, 14.f, 74.f}, {0.62f, 26, 92}, {0.46f, 38, 60}})
    clouds.mark({x * s.w, y}, wide, 2.6f, {255, 255, 255, 46});
  // The far ridge starts at 43 + 5 = 48 at the lowest, above the end of the sky at 54, and so
  // hides it.
  ridge(s, 43, 5, 1 + s.random(0) * 5, LAND, place.far);
  ridge(s, 52, 4, 3 + s.random(4) * 5, LAND, place.near);
  // A copy, since the feet are moved and the table is shared. In a window 400 wide, -108 becomes
  // 292.
  std::vector<Thing> things = place.around;
  for (Thing& thing : things)
    if (thing.feet.x < 0) thing.feet.x += s.w;
  setOut(s.paint, std::move(things));
  // The shade grows down to LAND and fades from there, with one colour on both sides of that line
  // so that no seam shows. The clear ends differ from SHADOW in opacity alone.
  s.paint.fill(box(s.inset(-1)), {Colour{24, 22, 36, 0}, SHADOW}, {0, SKY + 2, s.w, LAND - SKY - 2});
  s.paint.fill(box(s.inset(-1)), {SHADOW, Colour{24, 22, 36, 0}}, {0, LAND, s.w, s.h - LAND});
}

// What stands there, far away behind the lower part of the window. It is painted small, as it is seen dimly.
void view(const Sketch& s) {
  constexpr float SCALE = 1.65f, ASIDE = 1.05f, LAND = 176;
  const Place& place = placeOf(s);
  // The far ridge may stop at LAND, as the near one begins at 160 + 7 = 167 at the lowest and
  // covers its end.
  ridge(s, 138, 14, 2 + s.random(0) * 5, LAND, place.far);
  ridge(s, 160, 7, 4 + s.random(4) * 5, s.h, place.near);
  std::vector<Thing> things = place.around;
  for (Thing& thing : things) {
    // The side has to be told before the feet change. -108 becomes the width less 113.4; feet 3
    // below FOOT land at 176 + 6 = 182, and a unit of 28 grows to 46.2.
    const float from = thing.feet.x < 0 ? s.w : 0;
    thing.feet = {from + thing.feet.x * ASIDE, LAND + (thing.feet.y - FOOT) * 2};
    thing.unit *= SCALE;
  }
  setOut(s.paint, std::move(things));
}

// --- somebody on his island

void guest(const Sketch& s) {
  // Nothing in here follows the width or height of the sketch; the things in beside are placed to
  // match these measures.
  constexpr Point MIDDLE{210, 164};
  constexpr float WIDE = 190, HIGH = 34, UNIT = 44;
  const Place& place = placeOf(s);
  const Brush land(s.paint, MIDDLE, 1);
  land.mark({0, 8}, WIDE, HIGH, darker(place.near, 0.55f));
  land.mark({0, 0}, WIDE, HIGH, darker(place.near, 0.1f));
  land.mark({-6, -3}, WIDE - 12, HIGH - 6, lighter(place.near, 0.1f));
  std::vector<Thing> things = place.beside;
  setOut(s.paint, std::move(things));
  // '1' to '3' pick the guests in order and '4' starts anew. A character below '1' can leave a
  // remainder below zero, which max turns into 0 before it serves as an index.
  const int which = s.words.empty() ? 0 : (s.words.back() - '1') % int(place.guests.size());
  const Creature* pet = findCreature(place.guests[size_t(std::max(which, 0))]);
  // Without a creature the island and its things stay as painted.
  if (!pet) return;
  const Brush brush(s.paint, {MIDDLE.x, MIDDLE.y + 12}, UNIT * pet->size);
  brush.mark({0, 0}, 0.95f, 0.2f, {16, 24, 30, 80});
  pet->paint(brush, pet->coat);
}

const RegisterMotifs PLACES({{"<place_ground_planks", planks},
                             {"<place_ground_weave", weave},
                             {"<place_ground_blocks", blocks},
                             {"<place_light", lightFromAbove},
                             {"<place_rim", rim},
                             {"<place_head_", head},
                             {"<place_view_", view},
                             {"<place_guest_", guest}});

}  // namespace
}  // namespace art
