// Who crawls, hops or winds along the ground.

#include "art/figures/Creature.h"

namespace art {
namespace {

constexpr Colour IVORY{255, 246, 222, 255};

void toad(const Brush& b, const Coat& c) {
  // The hind legs come first so that the belly covers their inner half.
  for (float side : {-1.f, 1.f}) {
    b.oval({0.56f * side, -0.36f}, 0.32f, 0.3f, darker(c.main, 0.12f));
    b.oval({0.6f * side, -0.1f}, 0.28f, 0.08f, c.main);
  }
  b.oval({0, -0.58f}, 0.72f, 0.52f, c.main);
  b.mark({0.04f, -0.36f}, 0.52f, 0.28f, c.second);
  // The bumps for the eyes stand 0.34 to each side at y -1.1, the same spread and height as the
  // eyes painted on them below. Move them together.
  for (float side : {-1.f, 1.f}) {
    b.ball({0.04f + 0.34f * side, -1.1f}, 0.21f, c.main);
    b.limb({{0.24f * side, -0.34f}, {0.28f * side, -0.1f}}, 0.16f, 0.18f, c.main);
  }
  b.eyes({0.06f, -1.1f}, 0.34f, 0.13f, {220, 130, 0, 255});
  b.line({{-0.44f, -0.68f}, {0.04f, -0.58f}, {0.52f, -0.68f}}, 0.04f, INK);
  for (Point p : {Point{-0.5f, -0.86f}, {-0.1f, -0.96f}, {0.54f, -0.88f}, {0.14f, -0.86f}})
    b.mark(p, 0.06f, 0.05f, c.third);
  // The tongue comes last to lie over mouth and body. It starts on the line of the mouth and
  // shoots out to (0.9, -0.96).
  if (b.acts()) b.limb({{0.2f, -0.6f}, {0.6f, -0.7f}, {0.9f, -0.96f}}, 0.14f, 0.18f, {250, 110, 130, 255});
}

void turtle(const Brush& b, const Coat& c) {
  for (float x : {-0.5f, 0.24f}) b.limb({{x, -0.36f}, {x, -0.14f}}, 0.26f, 0.28f, c.second);
  b.plate({{-0.76f, -0.42f}, {-0.96f, -0.3f}, {-0.7f, -0.28f}}, c.second, 0.02f);
  // The neck starts inside the shell, which is painted next and hides its root; the head later
  // covers the other end. That makes the head seem to come out from under the rim.
  b.limb({{0.3f, -0.5f}, {0.56f, -0.8f}}, 0.26f, 0.26f, c.second);
  b.plate({{-0.74f, -0.42f},
           {-0.68f, -0.86f},
           {-0.4f, -1.18f},
           {-0.02f, -1.26f},
           {0.26f, -1.06f},
           {0.42f, -0.7f},
           {0.42f, -0.42f}},
          c.main, 0.07f);
  for (Point p : {Point{-0.42f, -0.78f}, {-0.06f, -0.98f}, {0.16f, -0.66f}, {-0.16f, -0.6f}}) b.ball(p, 0.14f, c.third);
  b.limb({{-0.78f, -0.38f}, {0.48f, -0.38f}}, 0.13f, 0.13f, c.third);
  b.ball({0.58f, -1.02f}, 0.33f, c.second);
  b.eyes({0.64f, -1.07f}, 0.13f, 0.08f);
  b.mouth({0.66f, -0.88f}, 0.08f);
}

// Two jaws open upward from the joint. `side` is how far they lean and may be a fraction: the crab
// passes 1 or -1, the scorpion 0.3. With size 0.27 the jaws bulge to 0.27 apart at 0.16 above the
// joint, then close to about 0.09 at 0.38.
void claw(const Brush& b, Point joint, float side, float size, Colour colour) {
  b.ball(joint, size * 0.62f, colour);
  for (float jaw : {-1.f, 1.f})
    b.limb({joint,
            {joint.x + size * (0.4f * side + 0.5f * jaw), joint.y - size * 0.6f},
            {joint.x + size * (0.3f * side + 0.16f * jaw), joint.y - size * 1.4f}},
           size * 0.6f, size * 0.1f, colour);
}

void crab(const Brush& b, const Coat& c) {
  // Negative is up. The claws rise by the full 0.4, from -1 to -1.4, the elbows by half of it, so
  // the arms stretch instead of shifting as a whole.
  const float raised = b.acts() ? -0.4f : 0;
  for (float side : {-1.f, 1.f}) {
    // The further a leg reaches, the lower its foot: 0.62 ends at about -0.12 and 0.9 at -0.06.
    for (float reach : {0.62f, 0.78f, 0.9f})
      b.limb({{0.3f * side, -0.42f},
              {reach * side * 0.9f, -0.66f + reach * 0.3f},
              {reach * side, -0.06f - (0.9f - reach) * 0.2f}},
             0.13f, 0.05f, darker(c.main, 0.2f));
    b.limb({{0.4f * side, -0.6f}, {0.72f * side, -0.84f + raised / 2}}, 0.16f, 0.16f, c.main);
    // `side` is negated to make both claws lean inward, toward each other.
    claw(b, {0.68f * side, -1 + raised}, -side, 0.27f, c.main);
  }
  // The stalks end just under the eyes painted at -1.16, and the shell that follows hides their
  // roots.
  for (float side : {-1.f, 1.f})
    b.limb({{0.04f + 0.16f * side, -0.8f}, {0.04f + 0.18f * side, -1.1f}}, 0.08f, 0.08f, c.main);
  b.oval({0, -0.52f}, 0.6f, 0.38f, c.main);
  for (Point p : {Point{-0.3f, -0.68f}, {0, -0.74f}, {0.32f, -0.66f}}) b.mark(p, 0.09f, 0.06f, c.second);
  b.eyes({0.06f, -1.16f}, 0.18f, 0.12f);
  b.mouth({0.06f, -0.42f}, 0.14f);
}

void lizard(const Brush& b, const Coat& c) {
  b.limb({{-0.1f, -0.34f}, {-0.6f, -0.16f}, {-0.86f, -0.42f}, {-0.66f, -0.66f}}, 0.36f, 0.08f, c.main);
  for (float x : {-0.2f, 0.26f}) b.oval({x, -0.1f}, 0.22f, 0.09f, c.main);
  // Spikes go before the body and the comb before the head, so that their inner ends are covered
  // and the points stick out behind.
  for (float y : {-0.6f, -0.86f, -1.12f})
    b.plate({{-0.2f, y - 0.12f}, {-0.2f, y + 0.14f}, {-0.54f, y - 0.14f}}, c.third, 0.02f);
  b.limb({{0.02f, -0.4f}, {0, -0.86f}, {0.1f, -1.2f}}, 0.62f, 0.4f, c.main);
  b.limb({{0.12f, -0.36f}, {0.12f, -0.86f}}, 0.34f, 0.26f, c.second);
  for (float x : {-0.12f, 0.08f, 0.28f})
    b.plate({{x - 0.12f, -1.6f}, {x + 0.12f, -1.6f}, {x - 0.12f, -2.02f}}, c.third, 0.02f);
  b.limb({{0.08f, -1.42f}, {0.56f, -1.28f}}, 0.66f, 0.4f, c.main);
  b.mark({0.68f, -1.36f}, 0.03f, 0.03f, INK);
  b.mouth({0.52f, -1.16f}, 0.13f, true);
  b.eyes({0.2f, -1.5f}, 0.17f, 0.11f, {210, 150, 0, 255});
  // The arm is last, in front of the belly, and its hand rises from -0.7 to -1 when b.acts()
  // holds.
  b.limb({{0.2f, -0.86f}, {0.52f, b.acts() ? -1.f : -0.7f}}, 0.17f, 0.13f, c.main);
}

// Coiled, and ready to rise.
void serpent(const Brush& b, const Coat& c) {
  b.limb({{-0.5f, -0.34f}, {-0.86f, -0.3f}, {-0.82f, -0.64f}}, 0.2f, 0.05f, c.main);
  // The upper coil is narrower than the lower one, 0.56 against 0.72, which makes the pile taper.
  // The neck rises out of it and the hood then covers the neck above -0.94.
  b.oval({0, -0.24f}, 0.72f, 0.2f, c.main);
  b.oval({-0.02f, -0.46f}, 0.56f, 0.18f, c.main);
  b.limb({{-0.3f, -0.62f}, {-0.3f, -1}, {0.02f, -1.2f}, {0.12f, -1.6f}}, 0.36f, 0.3f, c.main);
  b.plate({{-0.06f, -1.86f}, {0.3f, -1.86f}, {0.62f, -1.44f}, {0.26f, -0.94f}, {0, -0.94f}, {-0.38f, -1.44f}}, c.second,
          0.06f);
  b.limb({{0.12f, -1.6f}, {0.12f, -1}}, 0.28f, 0.24f, c.third);
  for (float y : {-1.34f, -1.2f, -1.06f}) b.line({{0.02f, y}, {0.22f, y}}, 0.03f, darker(c.third, 0.3f));
  b.oval({0.14f, -1.7f}, 0.35f, 0.3f, c.main);
  b.eyes({0.18f, -1.76f}, 0.15f, 0.08f, {220, 60, 40, 255});
  b.mouth({0.2f, -1.56f}, 0.13f, true);
  // The tongue shows at rest and is gone while b.acts() holds, the other way round from the
  // toad's.
  if (!b.acts()) b.line({{0.22f, -1.52f}, {0.26f, -1.36f}, {0.34f, -1.32f}}, 0.035f, RED);
}

void spider(const Brush& b, const Coat& c) {
  for (float side : {-1.f, 1.f})
    for (int i = 0; i < 4; ++i) {
      // From front to back the legs reach further and bend lower: the first has its knee at -1.24
      // and its foot at 0.66, the fourth at -0.64 and 0.93. When b.acts() holds, the first pair
      // alone is lifted, knees to -1.64 and feet from -0.1 to -1.
      const float out = 0.66f + 0.09f * float(i), high = -1.24f + 0.2f * float(i);
      b.limb({{0.1f * side, -0.7f},
              {out * 0.72f * side, high + (b.acts() && i == 0 ? -0.4f : 0)},
              {out * side, -0.1f - (b.acts() && i == 0 ? 0.9f : 0)}},
             0.12f, 0.04f, darker(c.main, 0.15f));
    }
  b.oval({-0.16f, -0.98f}, 0.5f, 0.44f, c.main);
  b.plate({{-0.16f, -1.24f}, {0.02f, -1}, {-0.16f, -0.8f}, {-0.34f, -1}}, c.second, 0.02f);
  // The front part overlaps the abdomen, so it has to follow the abdomen and its mark. Fangs,
  // small eyes and large eyes go on top.
  b.oval({0.16f, -0.6f}, 0.38f, 0.33f, c.main);
  for (float x : {0.02f, 0.36f}) b.limb({{x, -0.36f}, {x + 0.04f, -0.18f}}, 0.1f, 0.03f, IVORY);
  for (Point p : {Point{0.02f, -0.82f}, {0.2f, -0.86f}, {0.38f, -0.8f}}) b.mark(p, 0.05f, 0.05f, c.third);
  b.eyes({0.2f, -0.62f}, 0.15f, 0.1f, c.third);
}

void scorpion(const Brush& b, const Coat& c) {
  // The end of the tail, the bulb and the barb all hang on this point, so the strike is one
  // change: it goes from x 0.1 to 0.6, over the head.
  const Point sting = b.acts() ? Point{0.6f, -1.7f} : Point{0.1f, -1.74f};
  b.limb({{-0.4f, -0.5f}, {-0.82f, -0.9f}, {-0.7f, -1.5f}, {-0.24f, -1.84f}, sting}, 0.34f, 0.2f, c.main);
  b.ball(sting, 0.16f, c.second);
  b.plate({{sting.x, sting.y - 0.1f}, {sting.x + 0.3f, sting.y + 0.2f}, {sting.x - 0.06f, sting.y + 0.12f}}, c.third,
          0.02f);
  for (float x : {-0.5f, -0.26f, 0.f, 0.24f})
    b.limb({{x, -0.4f}, {x - 0.1f, -0.28f}, {x - 0.06f, -0.06f}}, 0.1f, 0.05f, darker(c.main, 0.2f));
  b.oval({-0.1f, -0.46f}, 0.52f, 0.25f, c.main);
  for (float x : {-0.36f, -0.14f, 0.06f})
    b.line({{x, -0.66f}, {x + 0.06f, -0.46f}, {x, -0.26f}}, 0.035f, darker(c.main, 0.4f));
  b.limb({{0.3f, -0.42f}, {0.64f, -0.36f}}, 0.14f, 0.14f, c.main);
  // Both claws lean slightly to the right, the way the scorpion faces, and the head painted after
  // them covers the roots of the arms.
  claw(b, {0.7f, -0.42f}, 0.3f, 0.24f, c.second);
  b.limb({{0.1f, -0.6f}, {0.28f, -0.98f}}, 0.14f, 0.14f, c.main);
  claw(b, {0.34f, -1.06f}, 0.3f, 0.22f, c.second);
  b.oval({0.3f, -0.52f}, 0.26f, 0.23f, c.main);
  b.eyes({0.34f, -0.56f}, 0.11f, 0.08f, c.third);
}

// All its shades are made from the main colour, so a slime's coat needs just that one; the second
// and third are not read.
void slime(const Brush& b, const Coat& c) {
  b.plate({{-0.6f, -0.18f},
           {-0.64f, -0.5f},
           {-0.4f, -0.98f},
           {-0.08f, -1.26f},
           {0.06f, -1.5f},
           {0.14f, -1.24f},
           {0.44f, -0.98f},
           {0.66f, -0.5f},
           {0.62f, -0.18f}},
          c.main, 0.13f);
  b.mark({-0.3f, -0.84f}, 0.1f, 0.2f, lighter(c.main, 0.7f), 32);
  b.mark({-0.42f, -0.5f}, 0.05f, 0.08f, lighter(c.main, 0.7f), 10);
  for (Point p : {Point{0.42f, -0.3f}, {-0.2f, -0.22f}, {0.48f, -0.62f}})
    b.mark(p, 0.07f, 0.07f, lighter(c.main, 0.4f));
  b.eyes({0.1f, -0.66f}, 0.23f, 0.12f);
  b.mouth({0.1f, -0.4f}, 0.15f);
}

// Each entry gives its own portrait, as these faces lie away from the usual middle at (0.2,
// -1.35). The crab reads two colours, so its third is left out.
const RegisterCreatures CREEPERS({
    {106, toad, {{128, 164, 70, 255}, {236, 236, 160, 255}, {80, 110, 50, 255}}, 1, {0.04f, -0.84f}},
    {110, turtle, {{40, 150, 110, 255}, {190, 220, 130, 255}, {110, 210, 160, 255}}, 1, {0.36f, -0.96f}},
    {116, crab, {{150, 156, 176, 255}, {210, 214, 226, 255}}, 1, {0.04f, -0.82f}},
    {135, lizard, {{192, 72, 50, 255}, {250, 206, 140, 255}, {70, 150, 130, 255}}, 1, {0.26f, -1.4f}},
    {140, serpent, {{150, 214, 226, 255}, {240, 170, 220, 255}, {255, 250, 220, 255}}, 1, {0.12f, -1.5f}},
});
// The slimes 3010 to 3013 have size 0.86, but the boss 3019 comes out at 1, in the last coat.
const RegisterMonster SLIMES(
    3010, slime, {{{110, 206, 90, 255}}, {{90, 170, 250, 255}}, {{250, 130, 180, 255}}, {{250, 170, 50, 255}}}, 0.86f,
    {0.06f, -0.72f});
// Inside a coat the order is body, mark on the back, eyes.
const RegisterMonster SPIDERS(3070, spider,
                              {{{92, 70, 110, 255}, {230, 70, 60, 255}, {200, 30, 30, 255}},
                               {{130, 92, 54, 255}, {250, 210, 90, 255}, {40, 120, 40, 255}},
                               {{150, 190, 220, 255}, {240, 250, 255, 255}, {30, 90, 200, 255}},
                               {{54, 50, 56, 255}, {120, 230, 80, 255}, {60, 170, 40, 255}}},
                              1, {0.1f, -0.8f});
const RegisterMonster SCORPIONS(3140, scorpion,
                                {{{220, 160, 70, 255}, {240, 196, 110, 255}, {150, 40, 40, 255}},
                                 {{70, 80, 110, 255}, {110, 130, 170, 255}, {200, 60, 200, 255}},
                                 {{200, 80, 60, 255}, {240, 130, 90, 255}, {70, 30, 30, 255}},
                                 {{60, 110, 90, 255}, {110, 180, 130, 255}, {200, 240, 60, 255}}},
                                1, {0.24f, -0.8f});
// The painter and the portrait are those of creature 135. If the lizard's head moves, both
// portraits have to follow.
const RegisterMonster LIZARDS(3190, lizard,
                              {{{90, 160, 80, 255}, {230, 230, 160, 255}, {220, 120, 50, 255}},
                               {{80, 140, 180, 255}, {220, 236, 240, 255}, {240, 200, 70, 255}},
                               {{200, 170, 110, 255}, {250, 236, 200, 255}, {140, 70, 50, 255}},
                               {{90, 70, 110, 255}, {190, 170, 210, 255}, {230, 60, 90, 255}}},
                              1, {0.26f, -1.4f});
// The painter is shared with creature 140. The coats are body, hood and throat, and the bars on
// the throat are darkened from the third.
const RegisterMonster COBRAS(3230, serpent,
                             {{{190, 150, 70, 255}, {110, 70, 40, 255}, {250, 230, 160, 255}},
                              {{80, 150, 70, 255}, {200, 190, 60, 255}, {230, 240, 170, 255}},
                              {{90, 120, 200, 255}, {60, 60, 140, 255}, {210, 230, 255, 255}},
                              {{70, 60, 70, 255}, {190, 40, 50, 255}, {240, 170, 150, 255}}},
                             1, {0.12f, -1.5f});

}  // namespace
}  // namespace art
