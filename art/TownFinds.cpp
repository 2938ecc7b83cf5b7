// What lies about in the town for whoever finds it.

#include "art/figures/Creature.h"

namespace art {
namespace {

// Paints a chest from back to front, so that the front hides the lid's lower edge, the bands lie
// over both, and the lock with its keyhole comes last. The registry gets it under 961.
void chest(const Brush& b, const Coat& c) {
  b.plate({{-0.74f, -0.6f}, {-0.6f, -1.08f}, {0.6f, -1.08f}, {0.74f, -0.6f}}, lighter(c.main, 0.12f), 0.1f);
  b.plate({{-0.72f, -0.66f}, {0.72f, -0.66f}, {0.68f, -0.04f}, {-0.68f, -0.04f}}, c.main, 0.06f);
  for (const float x : {-0.46f, 0.46f}) b.limb({{x, -1}, {x, -0.1f}}, 0.1f, 0.1f, c.third);
  b.limb({{-0.7f, -0.64f}, {0.7f, -0.64f}}, 0.1f, 0.1f, c.third);
  b.ball({0, -0.58f}, 0.15f, c.third);
  b.mark({0, -0.56f}, 0.04f, 0.07f, INK);
}
const RegisterCreatures CHESTS({{961, chest, {{150, 92, 48, 255}, CREAM, GOLD}, 1.1f, {0, -0.6f}}});

}  // namespace
}  // namespace art
