// The companion spirit's four pearls, each on a shell with a spark of its element.

#include "art/figures/Creature.h"

namespace art {
namespace {

// Paints a pearl on a ribbed shell and lays a sign over it in the coat's third colour: a flame, a
// star, two curls of air or two waves. Each of the four painters calls pearl() first, since the
// pearl would otherwise cover the sign. The table at the end ties every painter to its number,
// colours, scale and face point.
constexpr Colour SHINE{255, 255, 255, 255}, SHELL{250, 226, 206, 255};

void pearl(const Brush& b, const Coat& c) {
  // From the outermost rib inwards, so that the middle one lies on top. Rib 4 ends at 0.79 to the
  // side and -0.55, rib 0 straight up at -0.9.
  for (int rib = 4; rib >= 0; --rib)
    for (float side : {-1.f, 1.f}) {
      const float turn = 0.22f * float(rib);
      b.limb({{0, -0.14f}, {side * turn * 0.9f, -0.5f - 0.1f * (4 - turn * 4)}}, 0.12f, 0.2f,
             mix(SHELL, c.second, 0.12f * float(rib)));
    }
  b.oval({0, -0.2f}, 0.66f, 0.17f, darker(SHELL, 0.12f));
  b.ball({0, -0.74f}, 0.5f, c.main);
  b.mark({0.06f, -0.64f}, 0.36f, 0.34f, lighter(c.main, 0.25f));
  b.mark({-0.18f, -0.96f}, 0.15f, 0.09f, SHINE, -30);
}

void fire(const Brush& b, const Coat& c) {
  pearl(b, c);
  b.plate({{0.02f, -1.04f}, {0.2f, -0.72f}, {0.14f, -0.5f}, {-0.12f, -0.5f}, {-0.18f, -0.7f}}, c.third, 0.05f);
  b.mark({0.01f, -0.62f}, 0.06f, 0.1f, SHINE);
}

void frost(const Brush& b, const Coat& c) {
  pearl(b, c);
  // Three strokes cross at the pearl's middle. Turn 0 is upright; 1 and -1 lean by 30 degrees from
  // the level, for which 0.87 and 0.5 stand as cosine and sine.
  for (float turn : {0.f, 1.f, -1.f})
    b.line({{-0.22f * (turn ? 0.87f : 0), -0.74f - 0.24f * (turn ? 0.5f * turn : 1)},
            {0.22f * (turn ? 0.87f : 0), -0.74f + 0.24f * (turn ? 0.5f * turn : 1)}},
           0.06f, c.third);
}

void wind(const Brush& b, const Coat& c) {
  pearl(b, c);
  b.line({{-0.24f, -0.84f}, {0.12f, -0.84f}, {0.2f, -0.96f}, {0.08f, -1.02f}}, 0.06f, c.third);
  b.line({{-0.2f, -0.7f}, {0.24f, -0.7f}, {0.28f, -0.56f}, {0.16f, -0.52f}}, 0.06f, c.third);
}

void tide(const Brush& b, const Coat& c) {
  pearl(b, c);
  for (float y : {-0.84f, -0.64f})
    b.line({{-0.26f, y}, {-0.13f, y - 0.08f}, {0, y}, {0.13f, y - 0.08f}, {0.26f, y}}, 0.06f, c.third);
}

const RegisterCreatures PEARLS({
    {9125, fire, {{244, 150, 110, 255}, {240, 120, 90, 255}, {255, 216, 90, 255}}, 0.95f, {0, -0.74f}},
    {9127, frost, {{176, 206, 246, 255}, {130, 170, 240, 255}, {255, 255, 255, 255}}, 0.95f, {0, -0.74f}},
    {9128, wind, {{176, 230, 170, 255}, {120, 200, 130, 255}, {255, 255, 236, 255}}, 0.95f, {0, -0.74f}},
    {9126, tide, {{112, 180, 224, 255}, {80, 130, 210, 255}, {226, 250, 255, 255}}, 0.95f, {0, -0.74f}},
});

}  // namespace
}  // namespace art
