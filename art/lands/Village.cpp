// What a village is made of.

#include "art/lands/Props.h"

namespace art {
namespace {

constexpr Colour TIMBER{124, 84, 54, 255}, STONE{182, 172, 156, 255}, LIT{255, 222, 132, 255},
    FLOWERS{236, 104, 112, 255}, WATER{55, 98, 125, 255};

void block(const Brush& b, float left, float right, float top, float bottom, Colour colour) {
  b.plate({{left, bottom}, {left, top}, {right, top}, {right, bottom}}, colour, 0.02f);
}

void chimney(const Brush& b, float x, float top, float bottom) {
  block(b, x - 0.1f, x + 0.1f, top, bottom, STONE);
  b.mark({x, top - 0.14f}, 0.1f, 0.1f, {255, 255, 255, 120});
  b.mark({x + 0.1f, top - 0.31f}, 0.14f, 0.12f, {255, 255, 255, 84});
  b.mark({x + 0.2f, top - 0.48f}, 0.18f, 0.15f, {255, 255, 255, 48});
}

void shadeOfRoof(const Brush& b, std::vector<Point> eaves) { b.line(std::move(eaves), 0.13f, {60, 36, 60, 70}); }

void door(const Brush& b, float x, Colour colour) {
  b.plate({{x - 0.16f, -0.04f}, {x - 0.16f, -0.42f}, {x, -0.56f}, {x + 0.16f, -0.42f}, {x + 0.16f, -0.04f}}, colour,
          0.02f);
  b.mark({x + 0.09f, -0.24f}, 0.03f, 0.03f, GOLD);
  block(b, x - 0.24f, x + 0.24f, -0.02f, 0.05f, STONE);
}

void window(const Brush& b, Point sill, Colour shutters) {
  block(b, sill.x - 0.13f, sill.x + 0.13f, sill.y - 0.3f, sill.y, LIT);
  b.line({{sill.x, sill.y - 0.28f}, sill}, 0.035f, TIMBER);
  for (const float side : {-0.17f, 0.17f})
    block(b, sill.x + side - 0.04f, sill.x + side + 0.04f, sill.y - 0.32f, sill.y, shutters);
  for (const float x : {-0.12f, 0.f, 0.12f}) b.mark({sill.x + x, sill.y + 0.05f}, 0.065f, 0.06f, FLOWERS);
}

void tiles(const Brush& b, Colour roof) {
  const Colour joints = darker(roof, 0.22f);
  const auto row = [&](float y, float half, float first) {
    b.line({{-half, y}, {half, y}}, 0.02f, joints);
    for (float x = first - half; x < half; x += 0.2f) b.line({{x, y}, {x, y + 0.1f}}, 0.02f, joints);
  };
  row(-1.38f, 0.83f, 0.1f);
  row(-1.18f, 0.89f, 0.2f);
  row(-0.98f, 0.96f, 0.1f);
}

}  // namespace

void longHouse(const Brush& b, Colour walls, Colour roof) {
  block(b, -0.84f, 0.84f, -0.9f, 0, walls);
  block(b, -0.86f, 0.86f, -0.1f, 0, STONE);
  for (const float x : {-0.82f, -0.28f, 0.82f}) b.line({{x, -0.9f}, {x, -0.1f}}, 0.055f, TIMBER);
  door(b, -0.54f, TIMBER);
  for (const float x : {0.02f, 0.56f}) window(b, {x, -0.3f}, roof);
  shadeOfRoof(b, {{-0.8f, -0.74f}, {0.8f, -0.74f}});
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
  for (const float side : {-1.f, 1.f})
    b.plate({{0, -1.94f}, {side * 0.98f, -0.78f}, {side * 0.83f, -0.63f}, {0, -1.59f}},
            side < 0 ? lighter(roof, 0.08f) : darker(roof, 0.12f), 0.02f);  // the light comes from the left
}

void well(const Brush& b, Colour stone, Colour roof) {
  for (const float x : {-0.62f, 0.62f}) b.limb({{x, -1.4f}, {x, -0.7f}}, 0.11f, 0.11f, TIMBER);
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
    const float high = -0.9f + 0.3f * float(i), low = high * 1.18f, end = (high + 0.3f) * 1.18f;
    b.plate({{high, -1.6f}, {low, -1.16f}, {(low + end) / 2, -1.06f}, {end, -1.16f}, {high + 0.3f, -1.6f}},
            i % 2 ? CREAM : cloth, 0.02f);
  }
}

void fence(const Brush& b, Colour rails, Colour posts) {
  for (const float y : {-0.5f, -0.26f}) b.limb({{-1, y}, {1, y}}, 0.065f, 0.065f, rails);
  for (const float x : {-0.8f, -0.27f, 0.27f, 0.8f}) b.limb({{x, -0.66f}, {x, 0}}, 0.11f, 0.11f, posts);
}

void lantern(const Brush& b, Colour iron, Colour light) {
  b.mark({0, -1.6f}, 0.5f, 0.5f, {light.r, light.g, light.b, 60});
  b.limb({{0, 0}, {0, -1.4f}}, 0.14f, 0.1f, iron);
  b.plate({{-0.16f, -1.4f}, {-0.22f, -1.78f}, {0.22f, -1.78f}, {0.16f, -1.4f}}, light, 0.02f);
  b.plate({{-0.3f, -1.78f}, {0, -2.04f}, {0.3f, -1.78f}}, iron, 0.02f);
}

}  // namespace art
