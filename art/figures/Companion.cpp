// The companion spirit: a spark that grows wings, a body and a crown with its levels.

#include "art/figures/Creature.h"

namespace art {
namespace {

constexpr Colour SKIN{255, 226, 200, 255}, LIGHT{255, 250, 214, 255};

// Everything scales by `size` around `shoulder`, so one number fits the wings to a stage. Paint
// them before the body. When b.acts() holds, 26 is taken off both tilts before mirroring: the
// lower wing goes from 34 to 8, the upper from -34 to -60, and the streak of light turns with the
// upper one.
void wings(const Brush& b, const Coat& c, Point shoulder, float size) {
  const float up = b.acts() ? 26.f : 0;
  for (float side : {-1.f, 1.f}) {
    b.oval({shoulder.x + 0.46f * size * side, shoulder.y + 0.3f * size}, 0.34f * size, 0.17f * size, c.second,
           (34 - up) * side);
    b.oval({shoulder.x + 0.54f * size * side, shoulder.y - 0.2f * size}, 0.48f * size, 0.22f * size,
           lighter(c.second, 0.3f), (-34 - up) * side);
    b.mark({shoulder.x + 0.6f * size * side, shoulder.y - 0.24f * size}, 0.24f * size, 0.08f * size, LIGHT,
           (-34 - up) * side);
  }
}

// A drop of light with a leaf on its head.
void spark(const Brush& b, const Coat& c, float y) {
  // `y` is the middle of the drop, which reaches from 0.78 above to 0.4 below. At -0.9 it ends at
  // -0.5 and so floats clear of the ground.
  b.plate({{0, y - 0.78f}, {0.3f, y - 0.2f}, {0.36f, y + 0.12f}, {0, y + 0.4f}, {-0.36f, y + 0.12f}, {-0.3f, y - 0.2f}},
          c.main, 0.12f);
  b.mark({0.04f, y + 0.08f}, 0.26f, 0.22f, LIGHT);
  b.oval({0.2f, y - 0.86f}, 0.22f, 0.09f, c.third, -24);
  b.oval({-0.16f, y - 0.8f}, 0.16f, 0.07f, c.third, 30);
  b.eyes({0.06f, y}, 0.14f, 0.08f);
  b.mouth({0.06f, y + 0.18f}, 0.06f);
}

void body(const Brush& b, const Coat& c, bool gown) {
  // The light in the hand is placed from this point and follows it when the arm is raised.
  const Point hand = b.acts() ? Point{0.5f, -1.5f} : Point{0.5f, -0.76f};
  for (float side : {-1.f, 1.f}) b.limb({{0.1f * side, -0.6f}, {0.12f * side, -0.28f}}, 0.14f, 0.1f, SKIN);
  b.limb({{-0.18f, -1.04f}, {-0.46f, -0.8f}}, 0.14f, 0.12f, SKIN);
  // The gown is wider and ends at about -0.26, where the legs end too, so little more than the
  // feet shows; the short dress leaves them bare from about -0.48. The left arm goes behind the
  // dress, the right one in front.
  const float hem = gown ? 0.48f : 0.34f, low = gown ? -0.26f : -0.48f;
  b.plate({{-0.18f, -1.12f},
           {0.18f, -1.12f},
           {hem, low},
           {hem * 0.4f, low - 0.08f},
           {0, low + 0.04f},
           {-hem * 0.4f, low - 0.08f},
           {-hem, low}},
          c.main, 0.05f);
  b.line({{-0.2f, -0.86f}, {0.22f, -0.86f}}, 0.05f, c.third);
  b.limb({{0.18f, -1.04f}, hand}, 0.14f, 0.12f, SKIN);
  b.ball({hand.x + 0.06f, hand.y - 0.14f}, 0.11f, LIGHT);
}

void head(const Brush& b, const Coat& c) {
  // Hair behind, then the face, then the fringe: the order frames the face on both sides.
  b.oval({-0.04f, -1.5f}, 0.46f, 0.46f, darker(c.main, 0.15f));
  b.ball({0.05f, -1.42f}, 0.35f, SKIN);
  b.plate({{-0.36f, -1.38f}, {-0.3f, -1.74f}, {0.08f, -1.92f}, {0.4f, -1.7f}, {0.42f, -1.48f}, {0.12f, -1.64f}}, c.main,
          0.06f);
  b.eyes({0.1f, -1.42f}, 0.15f, 0.085f, {70, 70, 190, 255});
  b.mouth({0.1f, -1.24f}, 0.07f);
}

void crown(const Brush& b, const Coat& c, float y) {
  b.plate({{-0.2f, y},
           {0.26f, y},
           {0.32f, y - 0.24f},
           {0.14f, y - 0.12f},
           {0.03f, y - 0.32f},
           {-0.08f, y - 0.12f},
           {-0.26f, y - 0.24f}},
          c.third, 0.02f);
  b.ball({0.03f, y - 0.1f}, 0.05f, LIGHT);
}

// The stage is a template argument so that companion<1> to companion<5> are plain functions that
// fit Creature::paint. Stages 1 and 2 return early with a spark; from 3 on there is a body, and
// from 4 on a gown and a crown.
template <int STAGE>
void companion(const Brush& b, const Coat& c) {
  if (STAGE == 1) return spark(b, c, -0.9f);
  if (STAGE == 2) {
    wings(b, c, {0, -1}, 0.9f);
    return spark(b, c, -1);
  }
  // The second pair of wings and the long hair belong to stage 5 and come first, to lie behind the
  // upper wings and the body.
  if (STAGE == 5) {
    wings(b, c, {0, -0.62f}, 0.9f);
    for (float side : {-1.f, 1.f})
      b.limb({{0.28f * side, -1.6f}, {0.5f * side, -1.2f}, {0.4f * side, -0.8f}}, 0.2f, 0.08f, darker(c.main, 0.15f));
  }
  wings(b, c, {0, -1.1f}, STAGE == 3 ? 0.84f : 1);
  body(b, c, STAGE > 3);
  head(b, c);
  if (STAGE > 3) crown(b, c, -1.8f);
}

// The sparks have their portraits 0.05 above the `y` passed to spark(), so -0.9 gives -0.95.
// Change both together.
const RegisterCreatures COMPANIONS({
    {9101, companion<1>, {{120, 220, 200, 255}, {190, 240, 255, 255}, {110, 190, 80, 255}}, 0.8f, {0.04f, -0.95f}},
    {9102, companion<2>, {{110, 200, 236, 255}, {200, 240, 255, 255}, {110, 190, 80, 255}}, 0.9f, {0.04f, -1.05f}},
    {9103, companion<3>, {{110, 160, 240, 255}, {196, 226, 255, 255}, {255, 220, 110, 255}}, 0.95f},
    {9104, companion<4>, {{150, 120, 236, 255}, {226, 206, 255, 255}, {255, 220, 110, 255}}, 1},
    {9105, companion<5>, {{236, 110, 190, 255}, {255, 216, 240, 255}, {255, 214, 90, 255}}, 1},
});

}  // namespace
}  // namespace art
