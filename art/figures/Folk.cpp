// Heroes of the woods, the waters and the gates.

#include "art/figures/Wear.h"

namespace art {
namespace {

// Paints figures of roughly human shape by combining shared parts such as body(), face(), hair()
// and arm() with their own wings, hats and tools, and registers them under numbers. Painting runs
// from back to front: what hangs behind, the body, the head, the tool, and usually the arm last,
// so that the hand closes over what it holds. Most build one Wear and give it to both body() and
// arm(), which keeps the sleeve in step with the clothes. HEAD anchors whatever sits on the head,
// while hand() and held() place what is carried relative to the hand.
void imp(const Brush& b, const Coat& c) {
  for (float side : {-1.f, 1.f})
    b.plate({{0.1f * side, -0.95f},
             {0.56f * side, -1.5f},
             {0.94f * side, -1.36f},
             {0.8f * side, -0.98f},
             {0.56f * side, -1.06f},
             {0.46f * side, -0.74f}},
            c.second, 0.02f);
  b.limb({{-0.2f, -0.4f}, {-0.6f, -0.24f}, {-0.84f, -0.6f}}, 0.1f, 0.07f, c.main);
  b.plate({{-0.98f, -0.56f}, {-0.72f, -0.56f}, {-0.86f, -0.84f}}, c.second, 0.02f);
  const Wear wear{c.main, c.main};
  body(b, wear);
  horns(b, c.third, 0.42f, 0.84f);
  // The ears start 0.36 from the middle of a head of radius 0.44, so the ball painted next hides
  // their roots.
  for (float side : {-1.f, 1.f})
    b.plate({{HEAD.x + 0.36f * side, HEAD.y - 0.06f},
             {HEAD.x + 0.74f * side, HEAD.y - 0.16f},
             {HEAD.x + 0.36f * side, HEAD.y + 0.16f}},
            c.main, 0.02f);
  b.ball(HEAD, 0.44f, c.main);
  b.eyes({HEAD.x + 0.06f, HEAD.y}, 0.18f, 0.1f, {220, 120, 0, 255});
  b.mouth({HEAD.x + 0.06f, HEAD.y + 0.25f}, 0.15f, true);
  staff(b, INK, 0.5f);
  // The fork begins at 0.44, short of the staff's end at 0.5, so that the two overlap.
  b.plate({held(b, 0.44f, -0.18f), held(b, 0.8f, -0.18f), held(b, 0.56f), held(b, 0.86f), held(b, 0.56f),
           held(b, 0.8f, 0.18f), held(b, 0.44f, 0.18f)},
          c.third, 0.02f);
  arm(b, wear);
}

void nix(const Brush& b, const Coat& c) {
  // The long strands go before the body to fall behind it, and hair() later adds the front in the
  // same colour.
  for (float side : {-1.f, 1.f})
    b.limb({{HEAD.x + 0.3f * side, HEAD.y - 0.1f}, {HEAD.x + 0.54f * side, -1.05f}, {HEAD.x + 0.42f * side, -0.6f}},
           0.34f, 0.1f, c.second);
  const Wear wear{c.third, c.main, true};
  body(b, wear);
  for (float side : {-1.f, 1.f})  // fins for ears
    b.plate({{HEAD.x + 0.36f * side, HEAD.y - 0.1f},
             {HEAD.x + 0.78f * side, HEAD.y - 0.34f},
             {HEAD.x + 0.68f * side, HEAD.y},
             {HEAD.x + 0.74f * side, HEAD.y + 0.2f},
             {HEAD.x + 0.36f * side, HEAD.y + 0.16f}},
            c.third, 0.02f);
  face(b, c.main, {20, 70, 90, 255});
  hair(b, c.second);
  staff(b, GOLD, 0.9f);
  // The outer prongs stand at the ends of the crossbar below, so 0.17 must stay the same in both.
  for (float aside : {-0.17f, 0.f, 0.17f}) b.limb({held(b, 0.7f, aside), held(b, 1.1f, aside)}, 0.08f, 0.03f, GOLD);
  b.limb({held(b, 0.7f, -0.17f), held(b, 0.7f, 0.17f)}, 0.07f, 0.07f, GOLD);
  arm(b, wear);
}

// Wings that shine, and a light for a hat.
void sprite(const Brush& b, const Coat& c) {
  // Multiplying the tilt by side mirrors it: the upper wings slope by 38 one way and the lower by
  // 34 the other.
  for (float side : {-1.f, 1.f}) {
    b.oval({0.52f * side, -1.36f}, 0.46f, 0.24f, c.second, -38 * side);
    b.oval({0.48f * side, -0.74f}, 0.36f, 0.17f, c.second, 34 * side);
  }
  const Wear wear{c.main, SKIN, true};
  body(b, wear);
  face(b, SKIN, {120, 60, 160, 255});
  hair(b, c.third);
  b.limb({{HEAD.x, HEAD.y - 0.44f}, {HEAD.x + 0.06f, HEAD.y - 0.7f}, {HEAD.x + 0.24f, HEAD.y - 0.78f}}, 0.06f, 0.04f,
         c.third);
  b.ball({HEAD.x + 0.28f, HEAD.y - 0.78f}, 0.1f, GOLD);
  // The wand starts at -0.1, behind the hand, so that it passes through the grip.
  b.limb({held(b, -0.1f), held(b, 0.5f)}, 0.06f, 0.04f, IVORY);
  b.ball(held(b, 0.56f), 0.12f, c.second);
  arm(b, wear);
}

void maid(const Brush& b, const Coat& c) {
  // One x sets the root, bend and end of a lock by growing factors, which fans the hair out. For
  // 0.5 these lie 0.3, 0.65 and 0.75 from the middle of the head.
  for (float x : {-0.46f, -0.24f, 0.3f, 0.5f})
    b.limb({{HEAD.x + x * 0.6f, HEAD.y - 0.3f}, {HEAD.x + x * 1.3f, HEAD.y + 0.3f}, {HEAD.x + x * 1.5f, -0.34f}}, 0.22f,
           0.08f, c.second);
  const Wear wear{c.main, SKIN, true};
  body(b, wear);
  face(b, SKIN, {60, 110, 40, 255});
  hair(b, c.second);
  // The flowers follow the curve of the head: the middle one sits at -0.42 and those at 0.24 to
  // either side drop to about -0.32. Use std::abs, as a plain integer abs would turn these
  // fractions into 0.
  for (float x : {-0.24f, 0.f, 0.24f}) b.ball({HEAD.x + x, HEAD.y - 0.42f + std::abs(x) * 0.4f}, 0.11f, c.third);
  b.limb({held(b, -0.3f), held(b, 0.3f), held(b, 0.8f, 0.14f)}, 0.07f, 0.04f, LEATHER);
  for (float along : {0.3f, 0.55f, 0.8f}) b.oval(held(b, along, -0.08f), 0.13f, 0.06f, c.second, 30);
  arm(b, wear);
}

// A filled shape without an opening, so the face must be painted after it. The peak lies behind
// the middle of the head and makes the tip lean back.
void hood(const Brush& b, Colour colour) {
  b.blob({{HEAD.x - 0.5f, HEAD.y + 0.36f},
          {HEAD.x - 0.56f, HEAD.y - 0.1f},
          {HEAD.x - 0.36f, HEAD.y - 0.46f},
          {HEAD.x - 0.12f, HEAD.y - 0.74f},
          {HEAD.x + 0.12f, HEAD.y - 0.56f},
          {HEAD.x + 0.4f, HEAD.y - 0.4f},
          {HEAD.x + 0.56f, HEAD.y - 0.06f},
          {HEAD.x + 0.48f, HEAD.y + 0.36f}},
         colour);
}

void archer(const Brush& b, const Coat& c) {
  b.limb({{-0.5f, -0.6f}, {-0.3f, -1.3f}}, 0.24f, 0.24f, LEATHER);
  for (float x : {-0.42f, -0.3f, -0.18f}) b.limb({{x, -1.3f}, {x + 0.04f, -1.62f}}, 0.05f, 0.11f, c.third);
  const Wear wear{c.main};
  body(b, wear);
  hood(b, c.main);
  b.limb({{-0.3f, -0.6f}, {0, -0.56f}, {0.3f, -0.6f}}, 0.1f, 0.1f, LEATHER);
  b.line({{-0.2f, -0.98f}, {0.24f, -0.64f}}, 0.06f, LEATHER);
  // The face is a ball smaller than the usual head, leaving a rim of hood around it.
  b.ball({HEAD.x + 0.05f, HEAD.y + 0.06f}, 0.35f, SKIN);
  features(b, {HEAD.x + 0.1f, HEAD.y + 0.06f}, SKIN, {70, 90, 30, 255});
  const float x = hand(b).x, y = hand(b).y - 0.06f;  // the bow is drawn when it is used
  // The two halves of the string meet at this offset. At 0 they form one straight line at x - 0.1,
  // and in action the meeting point moves back to x - 0.44.
  const float back = b.acts() ? -0.34f : 0.f;
  b.line({{x - 0.1f, y - 0.66f}, {x - 0.1f + back, y}}, 0.025f, IVORY);
  b.line({{x - 0.1f + back, y}, {x - 0.1f, y + 0.66f}}, 0.025f, IVORY);
  // The bow's tips reach 0.68 from the grip and the string 0.66, so painting the bow second covers
  // the string's ends.
  b.limb({{x - 0.1f, y - 0.68f}, {x + 0.16f, y - 0.32f}, {x + 0.12f, y}, {x + 0.16f, y + 0.32f}, {x - 0.1f, y + 0.68f}},
         0.09f, 0.09f, c.second);
  if (b.acts()) b.limb({{x + back, y}, {x + 0.3f, y}}, 0.05f, 0.03f, c.third);
  arm(b, wear);
}

void helmet(const Brush& b, Colour steel, Colour plume) {
  // The sine arches the plume: its four balls rise by 0, 0.067, 0.073 and 0.011. The helmet then
  // covers their lower parts.
  for (int i = 0; i < 4; ++i)
    b.ball({HEAD.x - 0.28f + 0.13f * float(i), HEAD.y - 0.46f - 0.08f * std::sin(float(i))}, 0.17f, plume);
  b.ball(HEAD, 0.45f, steel);
  b.plate({{HEAD.x - 0.16f, HEAD.y - 0.08f},
           {HEAD.x + 0.38f, HEAD.y - 0.08f},
           {HEAD.x + 0.36f, HEAD.y + 0.06f},
           {HEAD.x - 0.14f, HEAD.y + 0.06f}},
          INK, 0.03f);
  b.line({{HEAD.x + 0.12f, HEAD.y - 0.44f}, {HEAD.x + 0.14f, HEAD.y + 0.42f}}, 0.06f, darker(steel, 0.3f));
  // Two glints in the dark slot serve as eyes, and pain narrows them from 0.05 to 0.012. guard()
  // paints skin over them and adds features of its own.
  for (float x : {0.02f, 0.24f})
    b.mark({HEAD.x + x, HEAD.y - 0.01f}, 0.05f, b.mood == Mood::Hurt ? 0.012f : 0.05f, {255, 214, 90, 255});
}

void guard(const Brush& b, const Coat& c) {
  const Wear wear{c.main, c.second, false, 1.15f};
  body(b, wear);
  helmet(b, c.main, c.third);
  b.oval({HEAD.x + 0.1f, HEAD.y + 0.1f}, 0.32f, 0.28f, SKIN);  // he looks out of it, past a guard for his nose
  features(b, {HEAD.x + 0.11f, HEAD.y + 0.06f}, SKIN, {70, 110, 60, 255});
  // The nose guard must follow the features, since it crosses the face.
  b.limb({{HEAD.x + 0.12f, HEAD.y - 0.3f}, {HEAD.x + 0.12f, HEAD.y + 0.1f}}, 0.1f, 0.08f, c.main);
  staff(b, LEATHER, 1.1f);
  b.plate({held(b, 1.1f, -0.1f), held(b, 1.45f), held(b, 1.1f, 0.1f)}, STEEL, 0.02f);
  arm(b, wear);
  // The shield comes even after the arm, as it is in front of everything. Its emblem is centred on
  // -0.43, midway between the edges at -0.74 and -0.12.
  b.plate({{-0.74f, -1.1f}, {-0.12f, -1.1f}, {-0.12f, -0.42f}, {-0.43f, -0.1f}, {-0.74f, -0.42f}}, c.second, 0.06f);
  b.plate({{-0.43f, -0.92f}, {-0.27f, -0.68f}, {-0.43f, -0.38f}, {-0.59f, -0.68f}}, c.third, 0.01f);
}

void knight(const Brush& b, const Coat& c) {
  // The cloak hangs behind the body and reaches further back, to -0.78, than forward, to 0.44.
  b.plate({{-0.3f, -1.06f}, {0.3f, -1.06f}, {0.44f, -0.2f}, {-0.78f, -0.14f}}, c.second, 0.04f);
  const Wear wear{c.main, darker(c.main, 0.2f), false, 1.1f};
  body(b, wear);
  for (float side : {-1.f, 1.f}) b.ball({0.36f * side, -0.98f}, 0.17f, c.third);
  b.limb({{-0.32f, -0.56f}, {0.32f, -0.56f}}, 0.09f, 0.09f, c.third);
  // There is no face() here, so the glints in the helmet are all that shows of one.
  helmet(b, c.main, c.second);
  sword(b, STEEL, 1.15f);
  arm(b, wear);
}

void siren(const Brush& b, const Coat& c) {
  // A tail takes the place of legs, so body() is not called, and the trunk and rear arm are
  // painted by hand below. It starts at -0.7, above the trunk's lower edge at -0.66, so that the
  // two overlap.
  b.limb({{0, -0.7f}, {0.06f, -0.26f}, {-0.36f, -0.16f}, {-0.66f, -0.36f}}, 0.56f, 0.2f, c.second);
  b.plate({{-0.6f, -0.34f}, {-0.96f, -0.3f}, {-0.86f, -0.62f}, {-0.72f, -0.54f}, {-0.5f, -0.78f}}, c.third, 0.03f);
  for (float side : {-1.f, 1.f})
    b.limb({{HEAD.x + 0.2f * side, HEAD.y - 0.3f},
            {HEAD.x + 0.5f * side, HEAD.y + 0.1f},
            {HEAD.x + 0.4f * side, HEAD.y + 0.6f},
            {HEAD.x + 0.58f * side, HEAD.y + 0.9f}},
           0.32f, 0.1f, c.main);
  b.limb({{-0.28f, -0.98f}, {-0.52f, -0.66f}}, 0.16f, 0.14f, SKIN);
  b.plate({{-0.22f, -1.02f}, {0.22f, -1.02f}, {0.2f, -0.66f}, {-0.2f, -0.66f}}, SKIN, 0.07f);
  for (float x : {-0.12f, 0.14f}) b.ball({x, -0.9f}, 0.12f, c.third);
  face(b, SKIN, {20, 120, 130, 255});
  hair(b, c.main);
  b.plate({{HEAD.x + 0.2f, HEAD.y - 0.34f}, {HEAD.x + 0.46f, HEAD.y - 0.5f}, {HEAD.x + 0.44f, HEAD.y - 0.2f}}, c.third,
          0.04f);
  arm(b, {SKIN});
  // Unlike most tools the horn is painted after the arm, so it lies over the hand. It widens from
  // 0.1 to 0.24 towards its mouth.
  b.limb({held(b, 0.1f), held(b, 0.34f, 0.1f), held(b, 0.6f, -0.02f)}, 0.1f, 0.24f, IVORY);  // a horn to sing through
}

void monk(const Brush& b, const Coat& c) {
  const Wear wear{c.main, SKIN, true};
  body(b, wear);
  b.plate({{-0.28f, -1.02f}, {-0.04f, -1.04f}, {0.4f, -0.3f}, {0.24f, -0.2f}}, c.second, 0.03f);
  face(b, SKIN, {90, 50, 20, 255}, 0.44f);
  b.mark({HEAD.x + 0.08f, HEAD.y - 0.2f}, 0.05f, 0.05f, RED);
  for (int i = 0; i < 9; ++i) {
    // Nine beads spread evenly from -1.28 to 1.28 radians, with 0 pointing down. The middle bead
    // hangs lowest at -0.76, and the outer ones sit near -0.96 and 0.34 to either side.
    const float turn = (float(i) - 4) * 0.32f;
    b.ball({0.03f + 0.36f * std::sin(turn), -1.04f + 0.28f * std::cos(turn)}, 0.075f, c.third);
  }
  staff(b, LEATHER, 1.1f);
  for (float aside : {-0.12f, 0.12f}) b.ball(held(b, 1.16f, aside), 0.1f, GOLD);
  arm(b, wear);
}

void druid(const Brush& b, const Coat& c) {
  const Wear wear{c.main, SKIN, true};
  body(b, wear);
  // The antlers go before the hood, which covers their roots. The side branch starts close to the
  // bend of the main one.
  for (float side : {-1.f, 1.f}) {
    b.limb({{HEAD.x + 0.2f * side, HEAD.y - 0.4f},
            {HEAD.x + 0.36f * side, HEAD.y - 0.7f},
            {HEAD.x + 0.3f * side, HEAD.y - 0.98f}},
           0.1f, 0.05f, LEATHER);
    b.limb({{HEAD.x + 0.34f * side, HEAD.y - 0.66f}, {HEAD.x + 0.54f * side, HEAD.y - 0.86f}}, 0.08f, 0.04f, LEATHER);
  }
  hood(b, c.main);
  b.ball({HEAD.x + 0.05f, HEAD.y + 0.02f}, 0.34f, SKIN);
  b.plate({{HEAD.x - 0.28f, HEAD.y + 0.14f},
           {HEAD.x + 0.38f, HEAD.y + 0.14f},
           {HEAD.x + 0.3f, HEAD.y + 0.5f},
           {HEAD.x + 0.08f, HEAD.y + 0.86f},
           {HEAD.x - 0.16f, HEAD.y + 0.5f}},
          c.second, 0.05f);
  // The beard reaches over the mouth's place, so the mouth has to be painted after it.
  b.mouth({HEAD.x + 0.07f, HEAD.y + 0.24f}, 0.07f);
  b.eyes({HEAD.x + 0.09f, HEAD.y}, 0.16f, 0.075f, {40, 90, 40, 255});
  staff(b, LEATHER, 0.9f);
  // One number gives both a leaf's place and its tilt. For -50, 20 and 80 the leaves lie -0.125,
  // 0.05 and 0.2 aside of the staff and tilt by -110, -40 and 20.
  for (float turn : {-50.f, 20.f, 80.f}) b.oval(held(b, 1, turn / 400), 0.18f, 0.08f, c.third, turn - 60);
  arm(b, wear);
}

void dancer(const Brush& b, const Coat& c) {
  b.plate({{-0.62f, -2.42f}, {-0.2f, -2.06f}, {-0.56f, -1.56f}, {-0.94f, -2.02f}}, c.main, 0.02f);  // the kite
  // The two spars join opposite corners of the kite and the string starts at its lowest one, so
  // these points must move with the plate.
  b.line({{-0.62f, -2.42f}, {-0.56f, -1.56f}}, 0.04f, c.third);
  b.line({{-0.94f, -2.02f}, {-0.2f, -2.06f}}, 0.04f, c.third);
  b.line({{-0.56f, -1.56f}, {-0.78f, -1.2f}, {-0.56f, -0.62f}}, 0.03f, IVORY);
  const Wear wear{c.main, SKIN, true};
  body(b, wear);
  b.plate({{-0.24f, -0.62f}, {0.24f, -0.62f}, {0.34f, -0.5f}, {-0.34f, -0.5f}}, c.third, 0.03f);
  face(b, SKIN, {140, 40, 90, 255});
  hair(b, c.second);
  for (float side : {-1.f, 1.f}) b.ball({HEAD.x + 0.34f * side, HEAD.y - 0.42f}, 0.17f, c.second);
  // The whole ribbon is measured from the hand and so follows it in any pose.
  const Point from = hand(b);
  b.limb({from, {from.x + 0.22f, from.y - 0.3f}, {from.x + 0.06f, from.y - 0.6f}, {from.x + 0.26f, from.y - 0.9f}},
         0.11f, 0.05f, c.third);
  arm(b, wear);
}

// The sprite stands here twice, under 112 and 18011, with other colours and a different last
// number, so a change to its painter shows in both.
const RegisterCreatures FOLK({
    {103, imp, {{228, 76, 52, 255}, {120, 30, 50, 255}, {250, 190, 70, 255}}},
    {111, nix, {{150, 220, 200, 255}, {30, 130, 110, 255}, {40, 110, 170, 255}}},
    {112, sprite, {{250, 190, 60, 255}, {255, 246, 190, 255}, {236, 120, 60, 255}}},
    {123, maid, {{246, 240, 214, 255}, {126, 176, 70, 255}, {250, 150, 170, 255}}},
    {124, archer, {{74, 112, 62, 255}, {160, 96, 46, 255}, {230, 70, 50, 255}}},
    {127, guard, {{204, 140, 66, 255}, {130, 76, 42, 255}, {70, 170, 150, 255}}},
    {128, siren, {{255, 122, 110, 255}, {70, 190, 190, 255}, {255, 200, 150, 255}}},
    {129, knight, {{72, 70, 104, 255}, {150, 60, 170, 255}, {200, 170, 240, 255}}},
    {130, monk, {{244, 150, 40, 255}, {190, 60, 30, 255}, {110, 60, 30, 255}}, 0.93f},
    {132, druid, {{66, 120, 70, 255}, {240, 238, 226, 255}, {170, 220, 90, 255}}, 0.86f},
    {136, dancer, {{240, 80, 130, 255}, {60, 40, 80, 255}, {90, 210, 240, 255}}},
    {18011, sprite, {{120, 130, 220, 255}, {206, 224, 255, 255}, {246, 240, 200, 255}}, 0.8f},
});
const RegisterMonster KNIGHTS(3090, knight,
                              {{{150, 160, 180, 255}, {190, 40, 50, 255}, GOLD},
                               {{190, 140, 80, 255}, {60, 110, 70, 255}, {250, 230, 170, 255}},
                               {{110, 150, 200, 255}, {240, 244, 255, 255}, {180, 220, 255, 255}},
                               {{62, 58, 66, 255}, {120, 20, 30, 255}, {200, 50, 40, 255}}});
// These four share imp() with entry 103 above and differ from it in colour.
const RegisterMonster DEMONS(3210, imp,
                             {{{150, 50, 130, 255}, {80, 20, 70, 255}, {250, 150, 60, 255}},
                              {{60, 90, 170, 255}, {30, 40, 90, 255}, {190, 230, 255, 255}},
                              {{90, 140, 60, 255}, {40, 70, 40, 255}, {240, 240, 120, 255}},
                              {{70, 54, 60, 255}, {150, 20, 30, 255}, {255, 90, 40, 255}}});

}  // namespace
}  // namespace art
