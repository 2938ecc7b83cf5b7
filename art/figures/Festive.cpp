// Who comes to the festivals alone.

#include "art/figures/Creature.h"

namespace art {
namespace {

// A pumpkin with a light in it, on a cloak that nobody wears.
void pumpkinhead(const Brush& b, const Coat& c) {
  b.limb({{-0.36f, -1}, {-0.72f, -0.72f}}, 0.24f, 0.14f, c.second);
  b.plate({{-0.3f, -1.14f},
           {0.3f, -1.14f},
           {0.56f, -0.3f},
           {0.3f, -0.14f},
           {0.12f, -0.34f},
           {-0.08f, -0.08f},
           {-0.28f, -0.32f},
           {-0.54f, -0.16f}},
          c.second, 0.06f);
  // This arm swings up in action, its end going from -0.7 to -1.4, while the other stays still.
  b.limb({{0.3f, -1}, {0.74f, b.acts() ? -1.4f : -0.7f}}, 0.24f, 0.14f, c.second);
  b.limb({{0, -2}, {0.06f, -2.16f}, {0.22f, -2.24f}}, 0.16f, 0.1f, {90, 150, 70, 255});
  // The darker lobes go down first and stick out past the main oval, which makes the pumpkin look
  // ribbed.
  for (const float side : {-1.f, 1.f}) b.oval({0.34f * side, -1.56f}, 0.36f, 0.44f, darker(c.main, 0.08f));
  b.oval({0.02f, -1.55f}, 0.4f, 0.48f, c.main);
  // Pain narrows the eyes to a quarter, from 0.12 to 0.03.
  const float open = b.mood == Mood::Hurt ? 0.03f : 0.12f;
  for (const float side : {-1.f, 1.f}) b.mark({0.08f + 0.23f * side, -1.62f}, 0.12f, open, c.third);
  b.mark({0.08f, -1.34f}, 0.26f, b.acts() ? 0.14f : 0.07f, c.third);
  // The teeth are bits of the pumpkin's own colour laid over the mouth, so they must follow it.
  for (const float tooth : {-0.04f, 0.2f}) b.mark({tooth, -1.4f}, 0.05f, 0.05f, c.main);
}

const RegisterCreatures FESTIVE({
    {18052, pumpkinhead, {{246, 142, 40, 255}, {92, 60, 140, 255}, {255, 236, 120, 255}}, 1, {0.04f, -1.6f}},
});

}  // namespace
}  // namespace art
