// Who has wings, and hovers above its shadow.

#include <array>

#include "art/figures/Creature.h"

namespace art {
namespace {

// Paints winged creatures, and wings on their own, and registers the painters under numbers with
// their colours. A painter gets a brush and a coat of colours, keeps no state, and works roughly
// from back to front: wings and tail, then body, then head and face, each covering the roots of
// what came before. Shared helpers make feathered wings, skin wings, talons and beaks. Heights are
// negative above the ground, so a negative lift raises a wing, and b.acts() switches to the pose
// of a blow. Building the objects at the end does the registering.
constexpr Colour BEAK{250, 176, 50, 255}, IVORY{255, 246, 222, 255};

// How far wings are lifted for a blow.
float lift(const Brush& b) { return b.acts() ? -0.3f : 0; }

void beak(const Brush& b, Point root, float long_) {
  b.plate({{root.x - 0.1f, root.y - 0.06f},
           {root.x + 0.12f, root.y - 0.06f},
           {root.x + 0.1f, root.y + long_},
           {root.x, root.y + long_ * 0.6f}},
          BEAK, 0.025f);
}

// Here x is the middle between the two feet, which stand 0.17 to either side, and y is the ankle.
// Toes end 0.14 lower, so a y of -0.2 puts their tips at -0.06.
void talons(const Brush& b, float x, float y) {
  for (float side : {-1.f, 1.f})
    for (float toe : {-0.08f, 0.f, 0.08f})
      b.limb({{x + 0.17f * side, y}, {x + 0.17f * side + toe, y + 0.14f}}, 0.07f, 0.05f, BEAK);
}

// Feathers from the tip to the shoulder.
void feathers(const Brush& b, float side, Point shoulder, float up, Colour colour) {
  // The divisor is one less than the number of feathers, so that part runs exactly from 0 to 1.
  // Change both together.
  for (int i = 0; i < 4; ++i) {
    const float part = float(i) / 3;
    // All four feathers share the shoulder and fan downwards, the first being highest, longest and
    // darkest. With up at -0.5 the first tip lies 0.2 above the shoulder and the last 0.22 below
    // it, and later feathers overlap earlier ones.
    b.limb({shoulder,
            {shoulder.x + (0.5f - 0.06f * part) * side, shoulder.y + up * (1 - part * 0.5f)},
            {shoulder.x + (0.66f - 0.2f * part) * side, shoulder.y + up + 0.3f + 0.42f * part}},
           0.26f, 0.13f, mix(darker(colour, 0.3f), colour, part));
  }
}

void hawk(const Brush& b, const Coat& c) {
  for (float x : {-0.16f, 0.f, 0.16f}) b.limb({{x * 0.5f, -0.6f}, {x * 1.4f - 0.1f, -0.22f}}, 0.2f, 0.16f, c.second);
  // The hawk takes 0.8 of the lift, so up goes from -0.5 to -0.74 in a blow.
  for (float side : {-1.f, 1.f}) feathers(b, side, {0.16f * side, -1.2f}, -0.5f + lift(b) * 0.8f, c.main);
  b.oval({0.02f, -0.96f}, 0.34f, 0.5f, c.main);
  b.mark({0.08f, -0.86f}, 0.23f, 0.34f, IVORY);
  // Just the first spot names its type. The loop deduces Point from it, and a list of bare braces
  // would not compile.
  for (Point p : {Point{0, -0.98f}, {0.14f, -0.94f}, {0.04f, -0.8f}, {0.16f, -0.74f}})
    b.mark(p, 0.035f, 0.05f, c.second);
  talons(b, 0.06f, -0.46f);
  b.plate({{-0.1f, -1.8f}, {-0.36f, -2.06f}, {0.1f, -1.96f}}, c.main, 0.03f);
  b.ball({0.08f, -1.62f}, 0.37f, c.main);
  b.mark({0.16f, -1.52f}, 0.24f, 0.2f, IVORY);
  b.eyes({0.14f, -1.66f}, 0.15f, 0.08f, {200, 110, 0, 255});
  beak(b, {0.17f, -1.52f}, 0.2f);
}

void owl(const Brush& b, const Coat& c) {
  // Behind the body the wings show only at its sides. A blow raises them by 0.3 and swings their
  // tilt from -12 to 40, with side mirroring the angle.
  for (float side : {-1.f, 1.f})
    b.oval({0.54f * side, -0.84f + lift(b)}, 0.2f, 0.5f, darker(c.main, 0.2f), (b.acts() ? 40.f : -12.f) * side);
  talons(b, 0.04f, -0.2f);
  b.oval({0, -0.82f}, 0.56f, 0.66f, c.main);
  b.mark({0.03f, -0.62f}, 0.38f, 0.4f, c.second);
  for (float y : {-0.78f, -0.6f, -0.42f})
    for (float x : {-0.16f, 0.04f, 0.24f})
      b.line({{x - 0.06f, y - 0.04f}, {x, y + 0.02f}, {x + 0.06f, y - 0.04f}}, 0.035f, c.main);
  // The ear tufts go before the head so that it hides their roots.
  for (float side : {-1.f, 1.f})
    b.plate({{0.16f * side, -1.72f}, {0.52f * side, -2.1f}, {0.5f * side, -1.5f}}, c.main, 0.03f);
  b.oval({0, -1.42f}, 0.56f, 0.42f, c.main);
  for (float side : {-1.f, 1.f}) b.ball({0.03f + 0.24f * side, -1.42f}, 0.25f, c.second);
  b.eyes({0.03f, -1.42f}, 0.24f, 0.16f, c.third);
  beak(b, {0.03f, -1.3f}, 0.16f);
}

// Draws both wings from one outline, where x runs from 0 at the root to 1 at the tip and y is
// measured from the shoulder. Only x is scaled by wide: at 0.88 the tip lies 0.98 from the
// shoulder's middle, counting the 0.1 gap at the root.
void skinWings(const Brush& b, Point shoulder, float wide, Colour skin, Colour bone) {
  const float up = lift(b);
  for (float side : {-1.f, 1.f}) {
    const auto p = [&](float x, float y) { return Point{shoulder.x + (0.1f + x * wide) * side, shoulder.y + y}; };
    // Only the three outer points take the lift. The root and the scalloped lower edge stay put,
    // so the wing stretches open instead of sliding up the body.
    b.plate({p(0, 0), p(0.4f, -0.5f + up), p(1, -0.36f + up), p(0.92f, 0.34f + up), p(0.72f, 0.12f), p(0.52f, 0.46f),
             p(0.32f, 0.2f), p(0.06f, 0.4f)},
            skin, 0.02f);
    // The bone repeats the first three points of the skin, lift included. Move them together, or
    // it leaves the edge.
    b.limb({p(0, 0), p(0.4f, -0.5f + up), p(1, -0.36f + up)}, 0.09f, 0.05f, bone);
    b.line({p(0.4f, -0.48f + up), p(0.52f, 0.4f)}, 0.035f, bone);
  }
}

void bat(const Brush& b, const Coat& c) {
  skinWings(b, {0, -1.16f}, 0.88f, c.second, c.main);
  for (float side : {-1.f, 1.f}) b.limb({{0.1f * side, -0.6f}, {0.12f * side, -0.42f}}, 0.09f, 0.07f, c.main);
  b.oval({0, -0.86f}, 0.28f, 0.34f, c.main);
  // Each pale inner ear must follow its outer ear, and both pairs come before the head, which
  // covers their lower ends.
  for (float side : {-1.f, 1.f}) {
    b.plate({{0.08f * side, -1.64f}, {0.44f * side, -2.2f}, {0.46f * side, -1.46f}}, c.main, 0.04f);
    b.plate({{0.2f * side, -1.66f}, {0.38f * side, -2}, {0.38f * side, -1.56f}}, c.third, 0.01f);
  }
  b.oval({0, -1.34f}, 0.44f, 0.4f, c.main);
  b.eyes({0.04f, -1.4f}, 0.19f, 0.1f, {150, 30, 90, 255});
  b.mark({0.04f, -1.24f}, 0.07f, 0.045f, INK);
  b.mouth({0.04f, -1.12f}, 0.13f, true);
}

void bee(const Brush& b, const Coat& c) {
  // Both wings are shifted back by 0.16, to sit over a body that trails behind the head. The bee
  // beats them by tilt alone, without lift().
  for (float side : {-1.f, 1.f})
    b.oval({0.34f * side - 0.16f, -1.62f}, 0.42f, 0.22f, {226, 244, 255, 255}, (b.acts() ? -66.f : -42.f) * side);
  b.plate({{-0.72f, -0.5f}, {-0.94f, -0.18f}, {-0.56f, -0.4f}}, INK, 0.02f);
  b.limb({{0.1f, -1}, {-0.3f, -0.84f}, {-0.66f, -0.5f}}, 0.78f, 0.34f, c.main);
  // Each entry is a stripe's x, y and height. The heights shrink from 0.37 to 0.22 because the
  // body tapers towards the sting. The first entry fixes the type for the rest, so its values must
  // all be floats.
  for (auto [x, y, high] : {std::array{-0.14f, -0.9f, 0.37f}, {-0.38f, -0.78f, 0.32f}, {-0.58f, -0.58f, 0.22f}})
    b.mark({x, y}, 0.065f, high, c.second, 32);
  for (float x : {0.f, 0.2f}) b.limb({{x, -0.66f}, {x + 0.1f, -0.44f}}, 0.07f, 0.06f, c.second);
  // The feelers start at -1.5, inside the head that is painted next, so no gap shows at their
  // roots.
  for (float x : {0.2f, 0.5f}) {
    b.limb({{x, -1.5f}, {x + 0.05f, -1.78f}, {x + 0.18f, -1.9f}}, 0.05f, 0.04f, c.second);
    b.ball({x + 0.2f, -1.9f}, 0.065f, c.second);
  }
  b.ball({0.34f, -1.18f}, 0.4f, c.main);
  b.eyes({0.42f, -1.22f}, 0.17f, 0.11f, c.second);
  b.mouth({0.42f, -0.99f}, 0.08f);
}

void moth(const Brush& b, const Coat& c) {
  // The lower wing goes first so that the upper one overlaps it. Only the upper one turns in a
  // blow, from 20 to 50, and the spot on it keeps its place.
  for (float side : {-1.f, 1.f}) {
    b.oval({0.46f * side, -0.76f}, 0.3f, 0.4f, c.second, 24 * side);
    b.oval({0.5f * side, -1.34f}, 0.44f, 0.46f, c.main, (b.acts() ? 50.f : 20.f) * side);
    b.ball({0.54f * side, -1.36f}, 0.2f, c.second);
    b.mark({0.54f * side, -1.36f}, 0.09f, 0.09f, INK);
    b.limb({{0.08f * side, -1.84f}, {0.2f * side, -2.14f}, {0.44f * side, -2.22f}}, 0.05f, 0.12f, c.third);
  }
  b.limb({{0, -1.1f}, {0, -0.5f}}, 0.4f, 0.24f, c.third);
  for (float y : {-0.92f, -0.76f, -0.6f}) b.line({{-0.14f, y}, {0.14f, y}}, 0.05f, c.main);
  b.ball({0, -1.56f}, 0.34f, c.third);
  b.eyes({0.04f, -1.58f}, 0.15f, 0.11f);
  b.line({{0.3f, -0.8f}, {0.34f, -0.5f}}, 0.04f, INK);  // the lantern
  b.ball({0.34f, -0.36f}, 0.17f, {255, 210, 90, 255});
  b.mark({0.34f, -0.36f}, 0.08f, 0.08f, {255, 255, 230, 255});
  // The cap comes last to hide where the cord meets the lantern.
  b.limb({{0.24f, -0.52f}, {0.44f, -0.52f}}, 0.07f, 0.07f, c.second);
}

void harpy(const Brush& b, const Coat& c) {
  for (float side : {-1.f, 1.f}) feathers(b, side, {0.14f * side, -1}, -0.44f + lift(b), c.main);
  for (float side : {-1.f, 1.f}) b.limb({{0.12f * side, -0.6f}, {0.18f * side, -0.34f}}, 0.22f, 0.12f, c.main);
  talons(b, 0.02f, -0.3f);
  b.oval({0, -0.84f}, 0.26f, 0.36f, c.main);
  b.plate({{-0.18f, -1.12f}, {0.18f, -1.12f}, {0.14f, -0.86f}, {-0.14f, -0.86f}}, c.third, 0.05f);
  // These locks lie behind the head and the fringe below is painted over it, so the hair frames
  // the face. Keep the head between the two.
  for (float x : {-0.34f, -0.12f, 0.12f, 0.34f})
    b.limb({{x * 0.6f, -1.7f}, {x * 1.2f, -2.14f}}, 0.28f, 0.05f, c.second);
  b.ball({0.02f, -1.46f}, 0.37f, c.third);
  b.plate({{-0.34f, -1.46f}, {-0.28f, -1.78f}, {0.3f, -1.78f}, {0.38f, -1.48f}, {0.2f, -1.62f}, {-0.1f, -1.64f}},
          c.second, 0.04f);
  b.eyes({0.08f, -1.42f}, 0.15f, 0.085f, {200, 90, 0, 255});
  b.mouth({0.08f, -1.24f}, 0.09f, true);
}

// Dragons, large and small.
void dragon(const Brush& b, const Coat& c) {
  skinWings(b, {-0.1f, -1.3f}, 0.84f, c.second, c.main);
  b.limb({{-0.2f, -0.4f}, {-0.66f, -0.2f}, {-0.86f, -0.5f}}, 0.34f, 0.1f, c.main);
  b.plate({{-0.98f, -0.46f}, {-0.74f, -0.5f}, {-0.9f, -0.8f}}, c.third, 0.02f);
  for (float x : {-0.24f, 0.28f}) b.oval({x, -0.14f}, 0.24f, 0.14f, c.main);
  b.oval({0, -0.68f}, 0.48f, 0.54f, c.main);
  b.mark({0.08f, -0.6f}, 0.3f, 0.42f, c.third);
  for (float y : {-0.8f, -0.64f, -0.48f, -0.32f})
    b.line({{-0.16f, y}, {0.08f, y + 0.04f}, {0.32f, y}}, 0.03f, darker(c.third, 0.3f));
  // The head is centred at 0.12, not 0, so that offset is added after mirroring. Horns and ears
  // come before the head, which hides their roots.
  for (float side : {-1.f, 1.f}) {
    b.limb({{0.12f + 0.24f * side, -1.64f}, {0.12f + 0.34f * side, -1.96f}, {0.12f + 0.54f * side, -2.12f}}, 0.17f,
           0.03f, IVORY);
    b.plate({{0.12f + 0.34f * side, -1.4f}, {0.12f + 0.66f * side, -1.46f}, {0.12f + 0.36f * side, -1.16f}}, c.second,
            0.02f);
  }
  b.oval({0.12f, -1.4f}, 0.44f, 0.4f, c.main);
  // The muzzle overlaps the lower head in the same colour, and the nostrils and mouth must come
  // after it.
  b.oval({0.22f, -1.2f}, 0.34f, 0.22f, c.main);
  for (float x : {0.14f, 0.34f}) b.mark({x, -1.28f}, 0.035f, 0.045f, INK);
  b.mouth({0.24f, -1.14f}, 0.15f, true);
  b.eyes({0.18f, -1.48f}, 0.18f, 0.1f, {210, 130, 0, 255});
  // The forelegs are last, in front of the belly. Their ends lie 0.2 below the shoulder at rest
  // and 0.2 above it in a blow.
  for (float side : {-1.f, 1.f})
    b.limb({{0.34f * side, -0.86f}, {0.42f * side, b.acts() ? -1.06f : -0.66f}}, 0.17f, 0.14f, c.main);
}

void gargoyle(const Brush& b, const Coat& c) {
  skinWings(b, {0, -1.2f}, 0.86f, c.second, c.main);
  for (float side : {-1.f, 1.f}) {
    b.limb({{0.2f * side, -0.5f}, {0.42f * side, -0.34f}, {0.3f * side, -0.1f}}, 0.26f, 0.24f, c.main);
    // The arms reach down to -0.24 between the bent legs, which gives the crouch. The body then
    // covers the shoulders.
    b.limb({{0.3f * side, -0.98f}, {0.5f * side, -0.66f}, {0.2f * side, -0.24f}}, 0.2f, 0.2f, c.main);
  }
  b.oval({0, -0.78f}, 0.36f, 0.42f, c.main);
  for (float side : {-1.f, 1.f})
    b.limb({{0.24f * side, -1.66f}, {0.3f * side, -2}, {0.12f * side, -2.2f}}, 0.18f, 0.04f, c.second);
  b.plate({{-0.36f, -1.66f}, {0.36f, -1.66f}, {0.42f, -1.3f}, {0.2f, -1.04f}, {-0.14f, -1.04f}, {-0.4f, -1.3f}}, c.main,
          0.07f);
  b.limb({{-0.26f, -1.56f}, {0.34f, -1.56f}}, 0.13f, 0.13f, c.second);
  b.eyes({0.06f, -1.4f}, 0.17f, 0.08f, c.third);
  b.mouth({0.06f, -1.16f}, 0.16f, true);
}

// Only the wings: they belong behind whoever bears them.
void pinions(const Brush& b, const Coat& c) {
  // Nothing here asks b.acts(), so these wings hold still in a blow.
  for (float side : {-1.f, 1.f}) {
    for (int i = 0; i < 6; ++i) {
      const float part = float(i) / 5;
      // From first to last feather the tip sinks from -1.9 to -0.4 and draws in from 0.98 to 0.68,
      // while the colour passes from c.main to c.second.
      b.limb({{0.12f * side, -1},
              {(0.62f - 0.1f * part) * side, -1.5f + 0.4f * part},
              {(0.98f - 0.3f * part) * side, -1.9f + 1.5f * part}},
             0.24f, 0.12f, mix(c.main, c.second, part));
    }
    b.ball({0.6f * side, -1.46f}, 0.09f, c.third);
  }
}

const RegisterCreatures WINGS({
    {9601, pinions, {{236, 240, 246, 255}, {160, 176, 200, 255}, {214, 190, 130, 255}}, 0.9f},
    {9602, pinions, {{150, 220, 190, 255}, {60, 150, 130, 255}, {240, 250, 200, 255}}, 0.9f},
    {9603, pinions, {{180, 140, 240, 255}, {96, 60, 190, 255}, {255, 214, 250, 255}}, 0.9f},
    {9604, pinions, {{255, 214, 100, 255}, {236, 110, 50, 255}, {255, 250, 220, 255}}, 0.9f},
});
// The colours arrive as c.main, c.second and c.third. The hawk and the bee give two because their
// painters never use the third. The point in each entry lies on the head as its painter draws it,
// so check it when a head moves.
const RegisterCreatures FLYERS({
    {105, dragon, {{250, 130, 50, 255}, {200, 50, 50, 255}, {255, 224, 140, 255}}, 0.9f, {0.14f, -1.4f}},
    {107, hawk, {{96, 136, 176, 255}, {60, 80, 120, 255}}, 1, {0.08f, -1.5f}},
    {108, owl, {{124, 92, 130, 255}, {236, 214, 220, 255}, {240, 160, 20, 255}}, 1, {0.02f, -1.4f}},
    {122, bat, {{134, 66, 156, 255}, {206, 84, 150, 255}, {250, 170, 200, 255}}, 1, {0.02f, -1.45f}},
    {126, bee, {{255, 196, 50, 255}, {70, 44, 30, 255}}, 1, {0.26f, -1.25f}},
    {137, moth, {{236, 206, 150, 255}, {190, 96, 70, 255}, {130, 90, 110, 255}}, 1, {0.02f, -1.5f}},
    // The holy dragon, once it can be ridden.
    {9705, dragon, {{90, 70, 130, 255}, {200, 60, 90, 255}, {250, 200, 120, 255}}, 0.9f, {0.14f, -1.4f}},
    {9706, dragon, {{255, 220, 120, 255}, {255, 250, 230, 255}, {255, 170, 80, 255}}, 1, {0.14f, -1.4f}, true},
});
const RegisterMonster HARPIES(3080, harpy,
                              {{{170, 110, 190, 255}, {90, 50, 120, 255}, {255, 216, 190, 255}},
                               {{90, 150, 110, 255}, {190, 80, 40, 255}, {240, 220, 180, 255}},
                               {{190, 214, 240, 255}, {70, 110, 180, 255}, {240, 236, 250, 255}},
                               {{120, 50, 60, 255}, {40, 30, 40, 255}, {240, 200, 190, 255}}},
                              1, {0.02f, -1.5f});
// One painter serves four coats here and three entries in FLYERS, so a change to dragon() shows in
// all of them.
const RegisterMonster DRAGONS(3100, dragon,
                              {{{200, 50, 44, 255}, {120, 24, 40, 255}, {250, 200, 110, 255}},
                               {{70, 150, 80, 255}, {40, 90, 70, 255}, {230, 240, 150, 255}},
                               {{80, 150, 220, 255}, {50, 80, 160, 255}, {224, 244, 255, 255}},
                               {{70, 62, 84, 255}, {110, 40, 140, 255}, {190, 150, 220, 255}}},
                              0.9f, {0.14f, -1.4f});
// The third colour goes to the eyes alone.
const RegisterMonster GARGOYLES(3240, gargoyle,
                                {{{140, 146, 154, 255}, {96, 100, 112, 255}, {220, 60, 30, 255}},
                                 {{170, 140, 110, 255}, {120, 90, 70, 255}, {60, 160, 60, 255}},
                                 {{130, 160, 180, 255}, {80, 110, 140, 255}, {40, 120, 230, 255}},
                                 {{80, 74, 86, 255}, {150, 50, 50, 255}, {255, 140, 0, 255}}},
                                1, {0.04f, -1.45f});

}  // namespace
}  // namespace art
