// What armies set up, and what they leave behind.

#include "art/lands/Props.h"

namespace art {

// The ground is y = 0 and up is negative. Like the other props here it takes a brush and two
// colours, which lets a Thing hold it. The pole runs down to -1.3, below the peak of the cloth at
// -1.4, so that the cloth painted after it leaves no gap.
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
  // Both struts start low on the frame and meet at x = 0.2, about midway between their feet at 0
  // and 0.39.
  for (const float foot : {0.f, 0.39f}) b.limb({{foot, -0.29f}, {0.2f, -1.06f}}, 0.115f, 0.115f, wood);
  for (const float x : {-0.6f, 0.6f}) {
    b.ball({x, -0.24f}, 0.28f, darker(wood, 0.15f));
    b.ball({x, -0.24f}, 0.09f, iron);
  }
}

void stakes(const Brush& b, Colour wood, Colour rail) {
  // The stakes lean right by up to 0.4, so the row reaches from -0.83 to 0.93 and roughly fills
  // the length of the rail.
  for (const float x : {-0.83f, -0.37f, 0.08f, 0.53f})
    b.plate({{x, 0}, {x + 0.2f, -1}, {x + 0.39f, -1.3f}, {x + 0.4f, -0.94f}, {x + 0.25f, 0}}, wood, 0.02f);
  b.limb({{-0.9f, -0.4f}, {0.9f, -0.4f}}, 0.09f, 0.09f, rail);
}

void plantedSword(const Brush& b, Colour steel, Colour hilt) {
  b.plate({{-0.1f, 0}, {0.07f, -1.2f}, {0.27f, -1.17f}, {0.1f, 0}}, steel, 0.01f);
  // The guard runs (0.74, 0.12), nearly at a right angle to the blade's (0.17, -1.19). Whoever
  // tilts one must tilt the other and the grip.
  b.limb({{-0.2f, -1.26f}, {0.54f, -1.14f}}, 0.11f, 0.11f, hilt);
  b.limb({{0.18f, -1.23f}, {0.24f, -1.6f}}, 0.11f, 0.11f, WOOD);
}

void banner(const Brush& b, Colour cloth, Colour emblem) {
  b.limb({{0, 0}, {0, -2.3f}}, 0.1f, 0.08f, WOOD);
  b.limb({{-0.06f, -2.2f}, {0.86f, -2.2f}}, 0.08f, 0.08f, WOOD);
  b.plate({{0.06f, -2.14f}, {0.8f, -2.14f}, {0.78f, -1.1f}, {0.43f, -1.28f}, {0.08f, -1.06f}}, cloth, 0.02f);
  b.mark({0.43f, -1.74f}, 0.19f, 0.21f, emblem);
  // Painted in the colour of the cloth, this turns the emblem into a ring.
  b.mark({0.43f, -1.74f}, 0.09f, 0.1f, cloth);
}

void campfire(const Brush& b, Colour wood, Colour fire) {
  // Two translucent glows in the fire's own colour lie under all else. The smaller adds to the
  // larger, so the light grows towards the middle.
  b.mark({0, -0.1f}, 2.1f, 0.9f, {fire.r, fire.g, fire.b, 46});
  b.mark({0, -0.06f}, 1.3f, 0.56f, {fire.r, fire.g, fire.b, 60});
  b.mark({0, 0}, 0.74f, 0.26f, darker(wood, 0.6f));
  for (const float side : {-1.f, 1.f}) b.limb({{side * 0.62f, 0.06f}, {side * -0.3f, -0.24f}}, 0.2f, 0.18f, wood);
  b.plate({{-0.36f, -0.14f},
           {-0.3f, -0.6f},
           {-0.1f, -0.5f},
           {0.04f, -1.1f},
           {0.24f, -0.56f},
           {0.36f, -0.66f},
           {0.34f, -0.14f}},
          fire, 0.04f);
  b.mark({0.02f, -0.32f}, 0.16f, 0.22f, {255, 240, 160, 255});
}

void shields(const Brush& b, Colour first, Colour second) {
  for (const auto& [x, colour] : {std::pair{-0.42f, first}, {0.42f, second}}) {
    b.oval({x, -0.5f}, 0.46f, 0.54f, colour);
    b.mark({x, -0.5f}, 0.28f, 0.34f, lighter(colour, 0.3f));
    b.ball({x, -0.5f}, 0.12f, GOLD);
  }
}

}  // namespace art
