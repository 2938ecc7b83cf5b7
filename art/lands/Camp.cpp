// What armies set up, and what they leave behind.

#include "art/lands/Props.h"

namespace art {

void tent(const Brush& b, Colour cloth, Colour flag) {
  b.limb({{0, -1.9f}, {0, -1.3f}}, 0.05f, 0.05f, WOOD);
  b.plate({{0.02f, -1.9f}, {0.48f, -1.76f}, {0.02f, -1.62f}}, flag, 0.02f);
  b.plate({{-1, 0}, {-0.82f, -0.52f}, {0, -1.4f}, {0.82f, -0.52f}, {1, 0}}, cloth, 0.02f);
  for (const float side : {-1.f, 1.f})
    b.plate({{0, -1.35f}, {side * 0.55f, -0.5f}, {side * 0.68f, 0}, {side * 0.38f, 0}, {side * 0.33f, -0.5f}}, CREAM,
            0.02f);
  b.plate({{-0.24f, 0}, {0, -0.78f}, {0.24f, 0}}, INK, 0.02f);
}

void catapult(const Brush& b, Colour wood, Colour iron) {
  b.limb({{1, -0.2f}, {-0.8f, -0.98f}}, 0.14f, 0.12f, wood);
  b.oval({-0.8f, -0.98f}, 0.235f, 0.14f, iron);
  b.limb({{-0.9f, -0.3f}, {0.9f, -0.3f}}, 0.17f, 0.17f, wood);
  for (const float foot : {0.f, 0.39f}) b.limb({{foot, -0.29f}, {0.2f, -1.06f}}, 0.115f, 0.115f, wood);
  for (const float x : {-0.6f, 0.6f}) {
    b.ball({x, -0.24f}, 0.28f, darker(wood, 0.15f));
    b.ball({x, -0.24f}, 0.09f, iron);
  }
}

void stakes(const Brush& b, Colour wood, Colour rail) {
  for (const float x : {-0.83f, -0.37f, 0.08f, 0.53f})
    b.plate({{x, 0}, {x + 0.2f, -1}, {x + 0.39f, -1.3f}, {x + 0.4f, -0.94f}, {x + 0.25f, 0}}, wood, 0.02f);
  b.limb({{-0.9f, -0.4f}, {0.9f, -0.4f}}, 0.09f, 0.09f, rail);
}

void plantedSword(const Brush& b, Colour steel, Colour hilt) {
  b.plate({{-0.1f, 0}, {0.07f, -1.2f}, {0.27f, -1.17f}, {0.1f, 0}}, steel, 0.01f);
  b.limb({{-0.2f, -1.26f}, {0.54f, -1.14f}}, 0.11f, 0.11f, hilt);
  b.limb({{0.18f, -1.23f}, {0.24f, -1.6f}}, 0.11f, 0.11f, WOOD);
}

}  // namespace art
