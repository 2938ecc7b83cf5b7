// What a land is known by. It stands at the horizon, and where the way through a chapter ends.

#include <array>

#include "art/lands/Props.h"

namespace art {
namespace {

// Light in windows, and in the hollow of the old tree.
constexpr Colour LIT{255, 220, 120, 255};

// Teeth of 0.1 with gaps of 0.12, rising by 0.13 from top, which is their foot and not their upper
// edge. None starts within the last 0.05 before to, so one can stand out by less than 0.05. From
// -1.05 to 1.05 there are ten, and the last ends at 1.03.
void crenels(const Brush& b, float from, float to, float top, Colour stone) {
  for (float x = from; x < to - 0.05f; x += 0.22f)
    b.plate({{x, top}, {x + 0.1f, top}, {x + 0.1f, top - 0.13f}, {x, top - 0.13f}}, stone, 0.01f);
}

}  // namespace

void mill(const Brush& whole, Colour wall, Colour roof) {
  const Brush b = whole.smaller({0, 0}, 0.5f);  // or its lines would be thicker than those of houses
  // SHADE is translucent and darkens whatever wall colour lies beneath it, so it has to come after
  // the wall.
  constexpr Colour STONE{182, 172, 156, 255}, SHADE{70, 44, 70, 44};
  constexpr Point HUB{0, -1.84f};
  b.plate({{-0.76f, -0.28f}, {-0.48f, -1.84f}, {0.48f, -1.84f}, {0.76f, -0.28f}}, wall, 0.04f);
  // Each strip is moved in by half its width, so both share one right edge, at 0.72 below and 0.46
  // above. In the outer 0.2 they overlap and the shade counts twice, which makes the wall look
  // round.
  for (const float wide : {0.2f, 0.4f}) b.line({{0.72f - wide / 2, -0.34f}, {0.46f - wide / 2, -1.76f}}, wide, SHADE);
  b.plate({{-0.86f, 0}, {-0.8f, -0.34f}, {0.8f, -0.34f}, {0.86f, 0}}, STONE, 0.04f);
  b.plate({{-0.22f, 0}, {-0.22f, -0.48f}, {0, -0.66f}, {0.22f, -0.48f}, {0.22f, 0}}, WOOD, 0.04f);
  for (const float x : {-0.4f, 0.4f})
    b.plate({{x - 0.08f, -0.6f}, {x - 0.08f, -0.8f}, {x + 0.08f, -0.8f}, {x + 0.08f, -0.6f}}, LIT, 0.03f);
  b.line({{-0.64f, -0.94f}, {0.64f, -0.94f}}, 0.14f, SHADE);
  for (const float x : {-0.8f, -0.4f, 0.f, 0.4f, 0.8f}) b.line({{x, -1.04f}, {x, -1.28f}}, 0.05f, darker(WOOD, 0.3f));
  // The rails come after the posts between them and cover their ends.
  for (const float y : {-1.28f, -1.04f}) b.limb({{-0.84f, y}, {0.84f, y}}, 0.09f, 0.09f, WOOD);
  b.blob({{-0.68f, -1.72f}, {-0.56f, -2.2f}, {0, -2.6f}, {0.56f, -2.2f}, {0.68f, -1.72f}, {0, -1.64f}}, roof);
  for (const float y : {-2.16f, -1.92f}) b.line({{-0.52f, y}, {0, y + 0.08f}, {0.52f, y}}, 0.03f, darker(roof, 0.25f));
  for (int i = 0; i < 4; ++i) {
    // The sails are a quarter turn apart. The 0.5 tilts them, so that they do not form an upright
    // cross.
    const float turn = 0.5f + float(i) * PI / 2, x = std::cos(turn), y = std::sin(turn);
    // A point seen from the sail: along its arm, and aside at a right angle to it. For the first
    // sail x is 0.88 and y is 0.48, so the arm's end at (1.6, 0) comes to about (1.4, -1.07).
    const auto at = [=](float along, float aside) {
      return Point{HUB.x + x * along - y * aside, HUB.y + y * along + x * aside};
    };
    b.plate({at(0.4f, 0.04f), at(1.56f, 0.04f), at(1.56f, 0.38f), at(0.4f, 0.38f)}, CREAM, 0.02f);
    for (const float along : {0.64f, 0.88f, 1.12f, 1.36f}) b.line({at(along, 0.04f), at(along, 0.38f)}, 0.028f, WOOD);
    b.line({at(0.4f, 0.22f), at(1.56f, 0.22f)}, 0.028f, WOOD);
    // The cloth lies on one side of the arm only, the same for all four. The arm follows it to
    // cover its inner edge, and the hub comes after the loop to cover where the arms meet.
    b.limb({at(0, 0), at(1.6f, 0)}, 0.11f, 0.08f, WOOD);
  }
  b.ball(HUB, 0.16f, GOLD);
}

void oldTree(const Brush& b, Colour leaves, Colour wood) {
  b.plate({{-0.5f, 0}, {-0.24f, -0.3f}, {-0.2f, -1}, {0.2f, -1}, {0.24f, -0.3f}, {0.5f, 0}}, wood, 0.03f);
  constexpr Clump CROWN[] = {{{0, -1.3f}, 0.56f},      {{0, -1.82f}, 0.4f},       {{-0.5f, -1.6f}, 0.42f},
                             {{0.52f, -1.58f}, 0.42f}, {{-0.92f, -1.16f}, 0.38f}, {{0.92f, -1.14f}, 0.38f},
                             {{-0.44f, -1.06f}, 0.4f}, {{0.42f, -1.04f}, 0.4f}};
  crown(b, CROWN, leaves);
  // The dark mark is larger than the light on it and stays visible as the rim of the hollow.
  b.mark({0, -0.42f}, 0.13f, 0.22f, INK);
  b.mark({0, -0.4f}, 0.08f, 0.15f, LIT);
}

void grotto(const Brush& b, Colour stone, Colour glow) {
  b.plate({{-1.1f, 0}, {-0.9f, -0.8f}, {-0.4f, -1.3f}, {0.1f, -1.2f}, {0.5f, -1.45f}, {0.9f, -0.7f}, {1.1f, 0}}, stone,
          0.04f);
  b.plate({{-0.5f, 0}, {-0.42f, -0.5f}, {0, -0.86f}, {0.42f, -0.5f}, {0.5f, 0}}, darker(stone, 0.6f), 0.02f);
  // A translucent glow in the same colour, wider than the light itself, softens its edge against
  // the dark entrance.
  b.mark({0, -0.24f}, 0.3f, 0.25f, {glow.r, glow.g, glow.b, 110});
  b.mark({0, -0.2f}, 0.16f, 0.14f, glow);
}

void temple(const Brush& b, Colour marble, Colour roof) {
  b.plate({{-1.1f, 0}, {-1, -0.14f}, {1, -0.14f}, {1.1f, 0}}, marble, 0.02f);
  for (float x : {-0.8f, -0.4f, 0.f, 0.4f, 0.8f})
    b.limb({{x, -0.16f}, {x, x > 0.6f ? -0.5f : -0.8f}}, 0.16f, 0.15f, marble);
  b.plate({{-1, -0.82f}, {0.56f, -0.82f}, {0.5f, -0.94f}, {-1, -0.94f}}, marble, 0.02f);
  b.plate({{-1, -0.96f}, {-0.1f, -1.36f}, {0.2f, -1.22f}, {0.36f, -0.96f}}, roof, 0.02f);
}

void iceTower(const Brush& b, Colour ice, Colour light) {
  // The middle tower comes last and stands in front. Feet just meet, as 0.56 - 0.22 = 0.34 is half
  // the width of the middle one. The point adds 0.5 to tall, so that one is 2.1 high.
  for (auto [x, tall, wide] : {std::array{-0.56f, 1.f, 0.22f}, {0.56f, 0.84f, 0.22f}, {0.f, 1.6f, 0.34f}}) {
    b.plate({{x - wide, 0}, {x - wide * 0.8f, -tall}, {x, -tall - 0.5f}, {x + wide * 0.8f, -tall}, {x + wide, 0}}, ice,
            0.02f);
    b.line({{x - wide * 0.4f, -0.1f}, {x - wide * 0.3f, -tall}}, 0.06f, light);
  }
  b.plate({{-0.12f, 0}, {-0.12f, -0.3f}, {0, -0.42f}, {0.12f, -0.3f}, {0.12f, 0}}, darker(ice, 0.5f), 0.01f);
}

void pyramid(const Brush& b, Colour sand, Colour shade) {
  // The small one is farther away and comes first; the large one covers its left corner.
  for (auto [x, size] : {std::pair{0.8f, 0.56f}, {0.f, 1.f}}) {
    b.plate({{x - size, 0}, {x, -size * 1.3f}, {x + size, 0}}, sand, 0.01f);
    // Shares the peak and the right corner with the whole, so the two faces meet in an edge that
    // runs down to 0.2 * size right of the middle.
    b.plate({{x + size * 0.2f, 0}, {x, -size * 1.3f}, {x + size, 0}}, shade, 0.01f);
  }
}

void hut(const Brush& b, Colour wood, Colour roof) {
  // The posts go up to -0.5, behind the wall that begins at -0.4, so no gap shows between them.
  for (float x : {-0.44f, 0.44f}) b.limb({{x, 0}, {x * 0.9f, -0.5f}}, 0.1f, 0.1f, wood);
  b.plate({{-0.5f, -0.4f}, {-0.46f, -0.96f}, {0.46f, -0.96f}, {0.5f, -0.4f}}, wood, 0.02f);
  b.plate({{-0.72f, -0.9f}, {-0.1f, -1.6f}, {0.16f, -1.5f}, {0.7f, -0.9f}}, roof, 0.03f);
  b.plate({{-0.14f, -0.6f}, {-0.14f, -0.84f}, {0.12f, -0.84f}, {0.12f, -0.6f}}, LIT, 0.01f);
}

void keep(const Brush& b, Colour stone, Colour roof) {
  b.plate({{-1.3f, 0}, {-1.3f, -0.6f}, {1.3f, -0.6f}, {1.3f, 0}}, stone, 0.01f);
  crenels(b, -1.3f, 1.3f, -0.62f, stone);
  // Roof and window follow from tall and wide. The middle tower has its peak at 1.5 + 2 * 0.34 =
  // 2.18 and its window between 0.99 and 1.2.
  for (auto [x, tall, wide] : {std::array{-0.9f, 1.1f, 0.2f}, {0.9f, 1.1f, 0.2f}, {0.f, 1.5f, 0.34f}}) {
    b.plate({{x - wide, 0}, {x - wide, -tall}, {x + wide, -tall}, {x + wide, 0}}, stone, 0.01f);
    b.plate({{x - wide * 1.2f, -tall}, {x, -tall - wide * 2}, {x + wide * 1.2f, -tall}}, roof, 0.02f);
    b.plate(
        {{x - 0.05f, -tall * 0.66f}, {x - 0.05f, -tall * 0.8f}, {x + 0.05f, -tall * 0.8f}, {x + 0.05f, -tall * 0.66f}},
        LIT, 0.01f);
  }
  b.plate({{-0.16f, 0}, {-0.16f, -0.3f}, {0, -0.44f}, {0.16f, -0.3f}, {0.16f, 0}}, INK, 0.01f);
}

// The foot reaches about 1.2 to either side, and scenery() looks for the ground at that distance.
// A wider castle needs a change there as well.
void castle(const Brush& b, Colour stone, Colour roof) {
  constexpr Colour EVENING{255, 206, 130, 255};
  const auto tower = [&](float x, float half, float tall) {
    // Eaves, peak and sill follow from half and tall, so a tower keeps its proportions. The middle
    // one, with 0.27 and 1.24, gets eaves of 0.35, a peak at about 2 and a sill at 0.83.
    const float eaves = half * 1.3f, peak = tall + half * 2.8f, sill = tall * 0.67f;
    b.plate({{x - half, 0}, {x - half, -tall}, {x + half, -tall}, {x + half, 0}}, stone, 0.01f);
    b.line({{x + half - 0.04f, -tall}, {x + half - 0.04f, -0.1f}}, 0.034f, EVENING);
    b.plate({{x - eaves, -tall}, {x, -peak}, {x + eaves, -tall}}, roof, 0.02f);
    b.line({{x + eaves * 0.06f, 0.05f - peak}, {x + eaves * 0.92f, -tall - 0.07f}}, 0.034f, EVENING);
    b.plate({{x - 0.04f, -sill},
             {x - 0.04f, -sill - 0.12f},
             {x, -sill - 0.19f},
             {x + 0.04f, -sill - 0.12f},
             {x + 0.04f, -sill}},
            LIT, 0.01f);
  };
  // The order gives the depth: these two stand behind the wall and show only above it, the four
  // after the wall stand in front. The wall is darker than the towers so that they stand out from
  // it.
  tower(-0.34f, 0.13f, 1.56f);
  tower(0.42f, 0.1f, 1.38f);
  b.plate({{-1.1f, 0}, {-1.1f, -0.66f}, {1.1f, -0.66f}, {1.1f, 0}}, darker(stone, 0.15f), 0.01f);
  crenels(b, -1.05f, 1.05f, -0.68f, darker(stone, 0.15f));
  tower(0.06f, 0.27f, 1.24f);
  tower(-1.04f, 0.18f, 0.96f);
  tower(1.02f, 0.14f, 1.08f);
  tower(-0.62f, 0.11f, 1.02f);
  b.plate({{-0.09f, 0}, {-0.09f, -0.42f}, {0.06f, -0.56f}, {0.21f, -0.42f}, {0.21f, 0}}, INK, 0.02f);
}

void island(const Brush& b, Colour grass, Colour stone) {
  // Only the lowest tip touches the point where the island is set down; the rest hangs above it.
  b.plate({{-0.9f, -0.8f}, {0.9f, -0.8f}, {0.5f, -0.4f}, {0.2f, -0.3f}, {0, 0}, {-0.3f, -0.34f}, {-0.6f, -0.46f}},
          stone, 0.04f);
  b.limb({{-0.86f, -0.84f}, {0, -0.9f}, {0.86f, -0.84f}}, 0.22f, 0.22f, grass);
  b.plate({{-0.3f, -0.94f}, {-0.3f, -1.4f}, {0.3f, -1.4f}, {0.3f, -0.94f}}, CREAM, 0.02f);
  b.plate({{-0.42f, -1.38f}, {0, -1.8f}, {0.42f, -1.38f}}, GOLD, 0.02f);
  b.plate({{-0.08f, -0.94f}, {-0.08f, -1.18f}, {0.08f, -1.18f}, {0.08f, -0.94f}}, INK, 0.01f);
}

void volcano(const Brush& b, Colour stone, Colour lava) {
  // The smoke comes before the mountain, whose rim at -1.4 covers the foot of the lowest puff,
  // which reaches down to -1.56 + 0.19 = -1.37.
  for (auto [x, y, r] : {std::array{0.1f, -1.56f, 0.24f}, {0.34f, -1.8f, 0.3f}, {0.f, -1.96f, 0.26f}})
    b.mark({x, y}, r, r * 0.8f, {90, 70, 80, 200});
  b.plate({{-1.3f, 0}, {-0.5f, -0.9f}, {-0.26f, -1.4f}, {0.26f, -1.4f}, {0.5f, -0.9f}, {1.3f, 0}}, stone, 0.03f);
  b.limb({{-0.2f, -1.38f}, {0, -1.32f}, {0.2f, -1.38f}}, 0.12f, 0.12f, lava);
  // Both streams start in the lava at the rim. This one widens on its way down, while the other
  // thins out and ends on the slope.
  b.limb({{0.02f, -1.34f}, {-0.1f, -0.9f}, {0.12f, -0.5f}, {-0.04f, -0.06f}}, 0.12f, 0.2f, lava);
  b.limb({{0.16f, -1.34f}, {0.3f, -0.9f}, {0.5f, -0.6f}}, 0.1f, 0.05f, lava);
}

}  // namespace art
