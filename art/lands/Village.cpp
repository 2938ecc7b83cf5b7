// What a village is made of.

#include "art/lands/Props.h"

namespace art {
namespace {

constexpr Colour TIMBER{124, 84, 54, 255}, STONE{182, 172, 156, 255}, LIT{255, 222, 132, 255}, IRON{112, 118, 134, 255},
    FIRE{255, 138, 44, 255}, HOT{255, 232, 130, 255}, WATER{55, 98, 125, 255};

// Everything here stands on y = 0, and heights are negative, in units of the brush. So `top` is
// the smaller number of the two.
void block(const Brush& b, float left, float right, float top, float bottom, Colour colour) {
  b.plate({{left, bottom}, {left, top}, {right, top}, {right, bottom}}, colour, 0.02f);
}

void chimney(const Brush& b, float x, float top, float bottom) {
  block(b, x - 0.1f, x + 0.1f, top, bottom, STONE);
  // Three puffs, each larger, fainter and further to the right than the last. They need 0.63 of
  // free room above `top`.
  b.mark({x, top - 0.14f}, 0.1f, 0.1f, {255, 255, 255, 120});
  b.mark({x + 0.1f, top - 0.31f}, 0.14f, 0.12f, {255, 255, 255, 84});
  b.mark({x + 0.2f, top - 0.48f}, 0.18f, 0.15f, {255, 255, 255, 48});
}

// The colour lets the wall shine through, so this goes over the finished wall but before the roof,
// which then covers the upper part of the line.
void shadeOfRoof(const Brush& b, std::vector<Point> eaves) { b.line(std::move(eaves), 0.13f, {60, 36, 60, 70}); }

void door(const Brush& b, float x, Colour colour) {
  b.plate({{x - 0.16f, -0.04f}, {x - 0.16f, -0.42f}, {x, -0.56f}, {x + 0.16f, -0.42f}, {x + 0.16f, -0.04f}}, colour,
          0.02f);
  b.mark({x + 0.09f, -0.24f}, 0.03f, 0.03f, GOLD);
  block(b, x - 0.24f, x + 0.24f, -0.02f, 0.05f, STONE);
}

// Picks flowers that stand out from the shutters. Bluish ones such as {120, 150, 216} get yellow
// flowers. Of the others, {222, 156, 84} has more than 140 of green and gets violet, {226, 84, 64}
// gets a warm white.
Colour flowersBeside(Colour shutters) {
  if (shutters.b > shutters.r) return {252, 214, 100, 255};
  return shutters.g > 140 ? Colour{184, 150, 232, 255} : Colour{255, 244, 236, 255};
}

// `sill` is the middle of the lower edge. With its shutters the window takes 0.21 to either side
// and 0.32 upwards, so that much wall has to be free around it.
void window(const Brush& b, Point sill, Colour shutters) {
  block(b, sill.x - 0.13f, sill.x + 0.13f, sill.y - 0.3f, sill.y, LIT);
  b.line({{sill.x, sill.y - 0.28f}, sill}, 0.035f, TIMBER);
  for (const float side : {-0.17f, 0.17f})
    block(b, sill.x + side - 0.04f, sill.x + side + 0.04f, sill.y - 0.32f, sill.y, shutters);
  for (const float x : {-0.12f, 0.f, 0.12f})
    b.mark({sill.x + x, sill.y + 0.05f}, 0.065f, 0.06f, flowersBeside(shutters));
}

void tiles(const Brush& b, Colour roof) {
  const Colour joints = darker(roof, 0.22f);
  // One seam with the joints below it. In the first row they begin at 0.1 - 0.83 = -0.73 and go on
  // by 0.2 as far as 0.67. Each `half` ends about 0.02 inside the slanting edge of the roof in
  // longHouse, so a change of that roof needs new numbers here.
  const auto row = [&](float y, float half, float first) {
    b.line({{-half, y}, {half, y}}, 0.02f, joints);
    for (float x = first - half; x < half; x += 0.2f) b.line({{x, y}, {x, y + 0.1f}}, 0.02f, joints);
  };
  row(-1.38f, 0.83f, 0.1f);
  row(-1.18f, 0.89f, 0.2f);
  row(-0.98f, 0.96f, 0.1f);
}

void hearth(const Brush& b, Colour stone) {
  // The chimney goes first: the stone painted next reaches up to -1.62 and hides its lower part,
  // so only the upper 0.18 and the smoke remain to be seen.
  chimney(b, -0.16f, -1.8f, -1.1f);
  b.plate({{-0.56f, 0}, {-0.56f, -0.6f}, {-0.34f, -0.9f}, {-0.34f, -1.62f}, {0.02f, -1.62f}, {0.06f, 0}}, stone, 0.02f);
  b.plate({{-0.46f, -0.14f}, {-0.46f, -0.46f}, {-0.25f, -0.62f}, {-0.04f, -0.46f}, {-0.04f, -0.14f}}, INK, 0.02f);
  b.mark({-0.25f, -0.3f}, 0.2f, 0.18f, FIRE);
  b.plate({{-0.4f, -0.14f},
           {-0.36f, -0.36f},
           {-0.3f, -0.28f},
           {-0.23f, -0.5f},
           {-0.16f, -0.28f},
           {-0.11f, -0.34f},
           {-0.09f, -0.14f}},
          {255, 176, 62, 255}, 0.01f);
  b.mark({-0.24f, -0.21f}, 0.1f, 0.08f, HOT);
  // Three faint ovals lie over one another and add up in the middle, so the glow fades outwards.
  // They come last to fall on the stone as well as on the fire.
  for (const float size : {0.56f, 0.42f, 0.3f}) b.mark({-0.3f, -0.2f}, size, size * 0.8f, {255, 150, 50, 34});
}

// On its block, with a glowing bar and sparks.
void anvil(const Brush& b) {
  b.limb({{0, 0}, {0, -0.16f}}, 0.24f, 0.22f, TIMBER);
  b.plate({{-0.24f, -0.42f},
           {0.18f, -0.42f},
           {0.18f, -0.34f},
           {0.08f, -0.28f},
           {0.12f, -0.18f},
           {-0.12f, -0.18f},
           {-0.08f, -0.28f}},
          IRON, 0.01f);
  b.line({{-0.06f, -0.45f}, {0.22f, -0.47f}}, 0.06f, FIRE);
  for (const Point p : {Point{-0.08f, -0.6f}, {0.08f, -0.66f}, {0.22f, -0.6f}, {0, -0.76f}, {-0.2f, -0.54f}})
    b.mark(p, 0.03f, 0.03f, HOT);
}

void smithsHome(const Brush& b, Colour stone, Colour roof) {
  block(b, -0.42f, 0.42f, -0.96f, 0, stone);
  b.plate({{-0.42f, -0.94f}, {0, -1.42f}, {0.42f, -0.94f}}, stone, 0.02f);
  for (const Point p : {Point{-0.24f, -0.8f}, {0.3f, -0.56f}, {0.26f, -0.88f}, {-0.18f, -1.02f}, {0.32f, -0.2f}})
    b.line({{p.x - 0.06f, p.y}, {p.x + 0.06f, p.y}}, 0.06f, darker(stone, 0.2f));
  door(b, -0.02f, TIMBER);
  b.mark({0, -1.1f}, 0.13f, 0.13f, IRON);  // a horseshoe
  // The hole has the colour of the wall and ends at -0.96, just below the iron, which ends at
  // -0.97. That opens the ring at the bottom.
  b.mark({0, -1.07f}, 0.075f, 0.11f, stone);
  for (const float side : {-1.f, 1.f}) shadeOfRoof(b, {{0, -1.38f}, {side * 0.4f, -0.9f}});
  for (const float side : {-1.f, 1.f})
    b.plate({{0, -1.66f}, {side * 0.6f, -0.9f}, {side * 0.48f, -0.78f}, {0, -1.36f}},
            side < 0 ? lighter(roof, 0.08f) : darker(roof, 0.12f), 0.02f);
}

}  // namespace

void longHouse(const Brush& b, Colour walls, Colour roof) {
  block(b, -0.84f, 0.84f, -0.9f, 0, walls);
  block(b, -0.86f, 0.86f, -0.1f, 0, STONE);
  // The posts leave room for what follows: the door with its step takes -0.78 to -0.3, between the
  // first two, and the windows take -0.19 to 0.77, between the second and the third.
  for (const float x : {-0.82f, -0.28f, 0.82f}) b.line({{x, -0.9f}, {x, -0.1f}}, 0.055f, TIMBER);
  door(b, -0.54f, TIMBER);
  for (const float x : {0.02f, 0.56f}) window(b, {x, -0.3f}, roof);
  shadeOfRoof(b, {{-0.8f, -0.74f}, {0.8f, -0.74f}});
  // Its foot at -1.5 lies below the ridge at -1.6, so the roof painted next hides it and no gap is
  // left.
  chimney(b, 0.5f, -1.86f, -1.5f);
  b.plate({{-1.04f, -0.78f}, {-0.78f, -1.6f}, {0.78f, -1.6f}, {1.04f, -0.78f}}, roof, 0.02f);
  b.line({{-0.76f, -1.56f}, {0.76f, -1.56f}}, 0.05f, lighter(roof, 0.3f));
  tiles(b, roof);
}

void gabledHouse(const Brush& b, Colour walls, Colour roof) {
  chimney(b, -0.5f, -1.7f, -1);
  b.plate({{-0.72f, 0}, {-0.72f, -0.86f}, {0, -1.66f}, {0.72f, -0.86f}, {0.72f, 0}}, walls, 0.02f);
  block(b, -0.74f, 0.74f, -0.1f, 0, STONE);
  for (const float x : {-0.68f, 0.68f}) b.line({{x, -0.84f}, {x, -0.1f}}, 0.055f, TIMBER);
  b.line({{-0.7f, -0.84f}, {0.7f, -0.84f}}, 0.055f, TIMBER);
  for (const float x : {-0.36f, 0.36f}) b.line({{x, -0.84f}, {0, -1.3f}}, 0.055f, TIMBER);
  b.mark({0, -1.06f}, 0.12f, 0.12f, TIMBER);
  b.mark({0, -1.06f}, 0.085f, 0.085f, LIT);
  door(b, 0.24f, darker(roof, 0.2f));
  window(b, {-0.32f, -0.32f}, roof);
  for (const float side : {-1.f, 1.f}) shadeOfRoof(b, {{0, -1.56f}, {side * 0.68f, -0.77f}});
  // Each half of the roof hangs over the wall. At x = 0.72 its lower edge is at about -0.76, below
  // the corner of the wall at -0.86, so the corner stays hidden.
  for (const float side : {-1.f, 1.f})
    b.plate({{0, -1.94f}, {side * 0.98f, -0.78f}, {side * 0.83f, -0.63f}, {0, -1.59f}},
            side < 0 ? lighter(roof, 0.08f) : darker(roof, 0.12f), 0.02f);  // the light comes from the left
}

void smithy(const Brush& b, Colour stone, Colour roof) {
  constexpr Colour SOOT{62, 48, 56, 255};
  // Painted from back to front: the dark inside, the hearth, the post and the roof of the shed,
  // then the home, whose roof covers the end of the shed's, and last the anvil.
  block(b, -0.92f, 0, -0.9f, -0.04f, SOOT);  // the open shed
  hearth(b, darker(stone, 0.2f));
  b.limb({{-0.92f, 0}, {-0.92f, -0.8f}}, 0.09f, 0.09f, TIMBER);
  b.plate({{-1.06f, -0.74f}, {-0.94f, -0.94f}, {-0.3f, -1.24f}, {-0.02f, -1.24f}, {0, -0.82f}}, roof, 0.02f);
  for (const auto [y, left] : {std::pair{-0.9f, -0.9f}, {-1.06f, -0.58f}})
    b.line({{left, y}, {-0.04f, y}}, 0.02f, darker(roof, 0.25f));
  // The factor of 1 keeps the size. What matters is the new origin: the middle of the home, its
  // own x = 0, comes to stand at 0.48.
  smithsHome(b.smaller({0.48f, 0}, 1), stone, roof);
  anvil(b.smaller({-0.74f, 0}, 1));
}

void bakery(const Brush& b, Colour walls, Colour roof) {
  constexpr Colour BREAD{222, 156, 84, 255};
  block(b, -0.86f, 0.86f, -0.9f, 0, walls);
  block(b, -0.88f, 0.88f, -0.1f, 0, STONE);
  for (const float x : {-0.83f, 0.83f}) b.line({{x, -0.9f}, {x, -0.1f}}, 0.055f, TIMBER);
  door(b, -0.5f, TIMBER);
  block(b, -0.12f, 0.7f, -0.62f, -0.3f, {96, 64, 56, 255});
  b.mark({0.3f, -0.4f}, 0.36f, 0.12f, {255, 190, 96, 120});  // light from within
  // The loaves reach down to -0.285 and the shelf begins at -0.3. Painted after them, it covers
  // their lower edge, so they seem to lie on it.
  for (const float x : {0.f, 0.2f, 0.4f, 0.6f}) b.oval({x, -0.36f}, 0.1f, 0.075f, BREAD);
  block(b, -0.2f, 0.78f, -0.3f, -0.24f, TIMBER);
  shadeOfRoof(b, {{-0.8f, -0.76f}, {0.8f, -0.76f}});
  chimney(b, 0.52f, -1.84f, -1.3f);
  b.blob({{-1.03f, -0.8f},
          {-0.94f, -1.2f},
          {-0.62f, -1.56f},
          {0, -1.7f},
          {0.62f, -1.56f},
          {0.94f, -1.2f},
          {1.03f, -0.8f},
          {0.5f, -0.74f},
          {0, -0.72f},
          {-0.5f, -0.74f}},
         roof);
  for (const auto [y, half] : {std::pair{-1.36f, 0.78f}, {-1.16f, 0.9f}, {-0.96f, 0.96f}}) {
    b.line({{-half, y}, {0, y + 0.05f}, {half, y}}, 0.02f, darker(roof, 0.22f));
    for (float x = 0.14f - half; x < half; x += 0.2f)
      b.line({{x, y + 0.03f}, {x, y + 0.13f}}, 0.02f, darker(roof, 0.22f));
  }
  // The dormer comes after the rows of the roof, otherwise their seams would run across its wall
  // and window.
  b.plate({{-0.56f, -0.98f}, {-0.56f, -1.2f}, {-0.34f, -1.42f}, {-0.12f, -1.2f}, {-0.12f, -0.98f}}, walls, 0.02f);
  b.mark({-0.34f, -1.14f}, 0.11f, 0.12f, TIMBER);
  b.mark({-0.34f, -1.14f}, 0.075f, 0.085f, LIT);
  b.limb({{-0.66f, -1.16f}, {-0.34f, -1.48f}, {-0.02f, -1.16f}}, 0.1f, 0.1f, darker(roof, 0.1f));
  // Six strips, 0.165 apart, reach from about -0.2 to 0.8. They hang over the upper edge of the
  // opening, which runs from -0.12 to 0.7, and so have to come after it.
  for (int i = 0; i < 6; ++i) {
    const float x = -0.2f + 0.165f * float(i);
    b.plate({{x, -0.76f}, {x - 0.02f, -0.56f}, {x + 0.08f, -0.51f}, {x + 0.17f, -0.56f}, {x + 0.165f, -0.76f}},
            i % 2 ? CREAM : Colour{236, 104, 112, 255}, 0.01f);
  }
}

void guardhouse(const Brush& b, Colour stone, Colour roof) {
  const Colour joints = darker(stone, 0.2f);
  block(b, -0.1f, 0.92f, -0.76f, 0, stone);
  window(b, {0.56f, -0.3f}, roof);
  shadeOfRoof(b, {{0, -0.66f}, {0.88f, -0.66f}});
  b.plate({{-0.1f, -0.66f}, {-0.1f, -1.24f}, {0.74f, -1.24f}, {1.04f, -0.66f}}, roof, 0.02f);
  // A row ends at the slanting right edge of the roof, which moves out by 0.3 over a height of
  // 0.58, or about half. At y = -0.86 that gives 0.74 + 0.38 / 2 = 0.93.
  for (const float y : {-0.86f, -1.05f}) b.line({{0, y}, {0.74f + (y + 1.24f) / 2, y}}, 0.02f, darker(roof, 0.22f));
  b.limb({{-0.44f, -1.4f}, {-0.44f, -1.9f}}, 0.05f, 0.05f, TIMBER);
  b.plate({{-0.4f, -1.88f}, {0.06f, -1.78f}, {-0.4f, -1.64f}}, RED, 0.01f);
  block(b, -0.86f, -0.02f, -1.3f, 0, stone);
  // Battlements 0.17 wide with gaps of 0.13; the last ends at 0.13, as does the ledge painted
  // next, which covers their feet. The flagpole at -0.44 stands in the gap between -0.47 and
  // -0.34.
  for (const float x : {-0.94f, -0.64f, -0.34f, -0.04f}) block(b, x, x + 0.17f, -1.56f, -1.36f, stone);
  block(b, -0.94f, 0.13f, -1.4f, -1.22f, stone);
  for (const Point p : {Point{-0.7f, -1.02f}, {-0.2f, -0.84f}, {-0.74f, -0.6f}, {-0.14f, -1.08f}, {-0.16f, -0.3f}})
    b.line({{p.x - 0.07f, p.y}, {p.x + 0.07f, p.y}}, 0.055f, joints);
  b.plate({{-0.53f, -0.8f}, {-0.53f, -1}, {-0.44f, -1.08f}, {-0.35f, -1}, {-0.35f, -0.8f}}, LIT, 0.02f);
  door(b, -0.44f, TIMBER);
}

void wagon(const Brush& b, Colour paint, Colour canvas) {
  constexpr Colour WARES[] = {{226, 84, 64, 255}, GOLD, {126, 180, 72, 255}, {120, 150, 216, 255}};
  b.plate({{-0.96f, -0.36f}, {-1, -1.16f}, {1, -1.16f}, {0.96f, -0.36f}}, paint, 0.02f);
  b.line({{-0.96f, -0.46f}, {0.96f, -0.46f}}, 0.06f, GOLD);
  block(b, -0.62f, 0.62f, -1.06f, -0.66f, {78, 54, 62, 255});
  for (int i = 0; i < 6; ++i) b.ball({-0.5f + 0.2f * float(i), -0.74f}, 0.1f, WARES[i % 4]);
  block(b, -0.74f, 0.74f, -0.66f, -0.58f, TIMBER);
  b.blob({{-1.06f, -1.1f},
          {-0.96f, -1.42f},
          {-0.5f, -1.6f},
          {0, -1.64f},
          {0.5f, -1.6f},
          {0.96f, -1.42f},
          {1.06f, -1.1f},
          {0, -1.06f}},
         canvas);
  for (const float x : {-0.62f, 0.f, 0.62f}) b.line({{x * 0.9f, -1.56f}, {x, -1.14f}}, 0.12f, RED);
  for (const float x : {-0.6f, 0.6f}) {
    b.ball({x, -0.2f}, 0.29f, TIMBER);
    b.mark({x, -0.2f}, 0.19f, 0.19f, {70, 50, 44, 255});
    // Each line runs through the hub to both sides, so two of them give four spokes.
    for (const Point spoke : {Point{0.2f, 0}, {0, 0.2f}})
      b.line({{x - spoke.x, -0.2f - spoke.y}, {x + spoke.x, -0.2f + spoke.y}}, 0.06f, GOLD);
    b.mark({x, -0.2f}, 0.07f, 0.07f, GOLD);
  }
}

void well(const Brush& b, Colour stone, Colour roof) {
  for (const float x : {-0.62f, 0.62f}) b.limb({{x, -1.4f}, {x, -0.7f}}, 0.11f, 0.11f, TIMBER);
  // The whole rim and the water come first, then the bucket in front of the water. The wall
  // painted after them covers the near side of the rim; its upper edge dips to -0.4, so that the
  // water, which ends at -0.41, stays in sight.
  b.oval({0, -0.62f}, 0.8f, 0.29f, stone);
  b.mark({0, -0.61f}, 0.6f, 0.2f, WATER);
  b.line({{0, -1.4f}, {0, -0.9f}}, 0.035f, TIMBER);
  block(b, -0.14f, 0.14f, -0.96f, -0.7f, TIMBER);
  b.plate({{-0.77f, -0.1f},
           {-0.8f, -0.6f},
           {-0.4f, -0.4f},
           {0.4f, -0.4f},
           {0.8f, -0.6f},
           {0.77f, -0.1f},
           {0.4f, 0.04f},
           {-0.4f, 0.04f}},
          stone, 0.02f);
  for (const float x : {-0.39f, 0.f, 0.43f})
    b.line({{x - 0.11f, -0.16f}, {x + 0.11f, -0.16f}}, 0.04f, darker(stone, 0.25f));
  b.plate({{-1, -1.36f}, {-0.58f, -1.9f}, {0.58f, -1.9f}, {1, -1.36f}}, roof, 0.02f);
}

void stall(const Brush& b, Colour cloth, Colour wood) {
  constexpr Colour FRUITS[] = {{226, 84, 64, 255}, GOLD, {126, 180, 72, 255}};
  constexpr int STRIPES = 6;
  for (const float x : {-0.9f, 0.9f}) b.limb({{x, -1.2f}, {x, 0}}, 0.085f, 0.085f, wood);
  block(b, -0.95f, 0.95f, -0.52f, -0.04f, wood);
  for (int i = 0; i < 8; ++i) b.ball({-0.76f + 0.22f * float(i), -0.6f}, 0.115f, FRUITS[i % 3]);
  for (int i = 0; i < STRIPES; ++i) {
    // The cloth spreads by 1.18 towards its lower edge. The first strip runs from -0.9 to -0.6
    // above and from -1.062 to -0.708 below, and the next begins at -0.6 * 1.18 = -0.708, so no
    // gap opens between them.
    const float high = -0.9f + 0.3f * float(i), low = high * 1.18f, end = (high + 0.3f) * 1.18f;
    b.plate({{high, -1.6f}, {low, -1.16f}, {(low + end) / 2, -1.06f}, {end, -1.16f}, {high + 0.3f, -1.6f}},
            i % 2 ? CREAM : cloth, 0.02f);
  }
}

void fence(const Brush& b, Colour rails, Colour posts) {
  // The rails run the full width from -1 to 1, beyond the outer posts, so a second fence set 2
  // units further on continues them without a break.
  for (const float y : {-0.5f, -0.26f}) b.limb({{-1, y}, {1, y}}, 0.065f, 0.065f, rails);
  for (const float x : {-0.8f, -0.27f, 0.27f, 0.8f}) b.limb({{x, -0.66f}, {x, 0}}, 0.11f, 0.11f, posts);
}

void lantern(const Brush& b, Colour iron, Colour light) {
  // The glow takes the colour of the light but a transparency of its own. It goes first, so that
  // post and lamp stand in front of it.
  b.mark({0, -1.6f}, 0.5f, 0.5f, {light.r, light.g, light.b, 60});
  b.limb({{0, 0}, {0, -1.4f}}, 0.14f, 0.1f, iron);
  b.plate({{-0.16f, -1.4f}, {-0.22f, -1.78f}, {0.22f, -1.78f}, {0.16f, -1.4f}}, light, 0.02f);
  b.plate({{-0.3f, -1.78f}, {0, -2.04f}, {0.3f, -1.78f}}, iron, 0.02f);
}

}  // namespace art
