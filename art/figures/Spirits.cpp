// Who is made of stone, wood, wind or light.

#include <array>

#include "art/figures/Creature.h"

namespace art {
namespace {

// Paints creatures as stacks of simple shapes from back to front: a later call covers an earlier
// one, so the order of calls is part of the picture. The ground lies at y 0 and up is negative.
// Colours come mostly from the Coat and the pose from the Brush, where acts() lifts an arm or adds
// a gust and Mood::Hurt narrows some eyes. The painters keep no state. They are local to this file
// and reached through the constants at its end, which hand them over with their numbers and coats
// while the program starts.
constexpr Colour BARK{124, 84, 54, 255};

// The right arm comes after trunk and head, so it passes in front of the chest, while the left one
// goes behind. Third lights both the ball in the chest and the eyes, so these match in every coat.
void golem(const Brush& b, const Coat& c) {
  // Side mirrors the middle of the leg: -1 puts its top from -0.46 to -0.14, and 1 from 0.14 to
  // 0.46. The tops lie at -0.44, the lower edge of the trunk, so move both together.
  for (float side : {-1.f, 1.f})
    b.plate({{0.3f * side - 0.16f, -0.44f},
             {0.3f * side + 0.16f, -0.44f},
             {0.3f * side + 0.2f, -0.1f},
             {0.3f * side - 0.2f, -0.1f}},
            darker(c.main, 0.15f), 0.05f);
  // The arm ends at this point and the corners of the fist are reckoned from it, so both rise
  // together when the golem acts.
  const Point fist = b.acts() ? Point{0.72f, -1.4f} : Point{0.72f, -0.5f};
  b.limb({{-0.5f, -1.2f}, {-0.72f, -0.7f}}, 0.28f, 0.28f, c.main);
  b.plate({{-0.9f, -0.62f}, {-0.62f, -0.7f}, {-0.54f, -0.42f}, {-0.66f, -0.24f}, {-0.88f, -0.32f}}, c.main, 0.05f);
  b.plate({{-0.48f, -1.32f}, {0.48f, -1.32f}, {0.56f, -0.9f}, {0.36f, -0.44f}, {-0.36f, -0.44f}, {-0.56f, -0.9f}},
          c.main, 0.07f);
  b.line({{-0.3f, -1}, {-0.1f, -0.86f}, {-0.16f, -0.62f}}, 0.035f, darker(c.main, 0.45f));
  b.ball({0.12f, -0.88f}, 0.13f, c.third);
  b.plate({{-0.3f, -1.78f}, {0.32f, -1.82f}, {0.42f, -1.5f}, {0.32f, -1.26f}, {-0.28f, -1.26f}, {-0.38f, -1.5f}},
          c.main, 0.06f);
  b.plate({{-0.24f, -1.62f}, {0.4f, -1.62f}, {0.38f, -1.44f}, {-0.2f, -1.44f}}, INK, 0.03f);
  for (float x : {-0.04f, 0.24f}) b.mark({x, -1.53f}, 0.08f, b.mood == Mood::Hurt ? 0.02f : 0.08f, c.third);
  b.limb({{0.5f, -1.2f}, fist}, 0.28f, 0.28f, c.main);
  b.plate({{fist.x - 0.2f, fist.y - 0.14f},
           {fist.x + 0.12f, fist.y - 0.18f},
           {fist.x + 0.2f, fist.y + 0.08f},
           {fist.x, fist.y + 0.22f},
           {fist.x - 0.2f, fist.y + 0.14f}},
          c.main, 0.05f);
  // The first entry names Point so that the type of the list can be deduced; the bare pairs after
  // it depend on that. Drawn last, the clumps lie over shoulders and head.
  for (Point p : {Point{-0.5f, -1.34f},
                  {-0.34f, -1.42f},
                  {0.44f, -1.38f},
                  {0.58f, -1.3f},
                  {0.02f, -1.88f},
                  {-0.2f, -1.84f},
                  {0.2f, -1.88f}})
    b.ball(p, 0.13f, c.second);
}

void wind(const Brush& b, const Coat& c) {
  b.limb({{0, -1}, {0.36f, -0.6f}, {-0.2f, -0.42f}, {0.1f, -0.12f}}, 0.74f, 0.06f, c.second);
  b.line({{-0.3f, -0.84f}, {0, -0.7f}, {0.34f, -0.76f}}, 0.05f, {255, 255, 255, 255});
  b.line({{-0.14f, -0.5f}, {0.08f, -0.44f}, {0.22f, -0.52f}}, 0.05f, {255, 255, 255, 255});
  for (Point p : {Point{-0.62f, -1.36f},
                  {-0.42f, -1.72f},
                  {-0.06f, -1.92f},
                  {0.32f, -1.82f},
                  {0.6f, -1.46f},
                  {-0.5f, -1.08f},
                  {0.48f, -1.1f},
                  {0, -1}})
    b.ball(p, 0.27f, c.main);
  // The balls stand in a ring whose nearest centre is 0.42 from this middle, so this oval fills
  // the hollow between them. It is also the ground for the face and has to come before cheeks and
  // eyes.
  b.mark({0, -1.42f}, 0.58f, 0.46f, lighter(c.main, 0.1f));
  for (float side : {-1.f, 1.f}) b.ball({0.12f + 0.27f * side, -1.26f}, 0.16f, c.third);
  b.eyes({0.12f, -1.52f}, 0.22f, 0.1f, {40, 90, 170, 255});
  b.ball({0.13f, -1.18f}, 0.09f, INK);
  if (b.acts())
    for (float y : {-1.3f, -1.16f, -1.02f})
      b.line({{0.4f, y}, {0.7f, y + 0.04f}, {0.98f, y - 0.04f}}, 0.06f, {255, 255, 255, 255});
}

// A flame with a face.
void wisp(const Brush& b, const Coat& c) {
  for (Point p : {Point{-0.66f, -0.7f}, {0.7f, -1}, {0.56f, -0.4f}}) b.ball(p, 0.11f, c.second);
  b.plate({{-0.06f, -2.2f},
           {0.16f, -1.76f},
           {0.42f, -1.94f},
           {0.54f, -1.2f},
           {0.36f, -0.72f},
           {0, -0.54f},
           {-0.38f, -0.72f},
           {-0.56f, -1.2f},
           {-0.46f, -1.66f},
           {-0.24f, -1.5f}},
          c.main, 0.07f);
  // The inner flame lies over the outer one and under the face. With it the painter has used main
  // and second, and it asks for no third colour.
  b.plate({{0, -1.7f}, {0.28f, -1.24f}, {0.22f, -0.86f}, {0, -0.74f}, {-0.24f, -0.86f}, {-0.3f, -1.24f}}, c.second,
          0.05f);
  b.eyes({0.06f, -1.12f}, 0.16f, 0.1f);
  b.mouth({0.06f, -0.9f}, 0.09f);
}

void ghost(const Brush& b, const Coat& c) {
  const float hands = b.acts() ? -0.5f : 0;
  // The arms start 0.36 from the middle, inside the body's edge at about 0.5, and are drawn first
  // so that the body hides the joints.
  for (float side : {-1.f, 1.f}) b.limb({{0.36f * side, -1.1f}, {0.74f * side, -1 + hands}}, 0.28f, 0.17f, c.main);
  b.plate({{-0.46f, -0.3f},
           {-0.5f, -1.3f},
           {-0.34f, -1.76f},
           {0, -1.94f},
           {0.34f, -1.76f},
           {0.5f, -1.3f},
           {0.46f, -0.3f},
           {0.28f, -0.54f},
           {0.1f, -0.22f},
           {-0.1f, -0.5f},
           {-0.28f, -0.2f}},
          c.main, 0.06f);
  for (float side : {-1.f, 1.f}) {
    b.mark({0.08f + 0.19f * side, -1.4f}, 0.12f, b.mood == Mood::Hurt ? 0.03f : 0.17f, c.third);
    // The glint has to shrink along with the eye: left at 0.05, it would be taller than the 0.03
    // slit of a hurt ghost.
    b.mark({0.06f + 0.19f * side, -1.46f}, 0.04f, b.mood == Mood::Hurt ? 0.01f : 0.05f, {255, 255, 255, 255});
  }
  b.mark({0.08f, -1.08f}, 0.1f, b.acts() ? 0.17f : 0.09f, c.third);
  for (float x : {-0.24f, 0.4f}) b.mark({x, -1.18f}, 0.08f, 0.05f, c.second);
}

void mushroom(const Brush& b, const Coat& c) {
  for (float side : {-1.f, 1.f}) {
    b.oval({0.2f * side, -0.12f}, 0.2f, 0.11f, darker(c.second, 0.25f));
    // Both conditions must hold for the hand to go up to -0.94, so the left arm stays at -0.52
    // even when the mushroom acts.
    b.limb({{0.3f * side, -0.7f}, {0.58f * side, side > 0 && b.acts() ? -0.94f : -0.52f}}, 0.15f, 0.17f, c.second);
  }
  b.plate({{-0.28f, -1.1f}, {0.28f, -1.1f}, {0.38f, -0.3f}, {-0.38f, -0.3f}}, c.second, 0.1f);
  b.eyes({0.08f, -0.78f}, 0.17f, 0.09f);
  b.mouth({0.08f, -0.56f}, 0.11f);
  b.plate({{-0.78f, -1.04f},
           {-0.62f, -1.46f},
           {-0.28f, -1.76f},
           {0.04f, -1.84f},
           {0.36f, -1.72f},
           {0.66f, -1.42f},
           {0.78f, -1.04f}},
          c.main, 0.09f);
  // A row is x, y and width, and the first spells out std::array so that the rest can be bare
  // braces. The height follows from the width: 0.14 gives 0.112, a slightly flattened spot.
  for (auto [x, y, size] :
       {std::array{-0.4f, -1.32f, 0.14f}, {0.04f, -1.54f, 0.17f}, {0.46f, -1.26f, 0.13f}, {0.06f, -1.14f, 0.09f}})
    b.mark({x, y}, size, size * 0.8f, c.third);
}

// Roots and boughs start inside the trunk and are drawn before it, so its thick stroke covers
// where they join. The crown then laps over the trunk's top.
void treant(const Brush& b, const Coat& c) {
  for (float side : {-1.f, 1.f})
    b.limb({{0.2f * side, -0.5f}, {0.3f * side, -0.22f}, {0.54f * side, -0.08f}}, 0.3f, 0.12f, c.main);
  b.limb({{-0.3f, -0.9f}, {-0.66f, -0.94f}, {-0.82f, -0.6f}}, 0.2f, 0.08f, c.main);
  b.limb({{0.3f, -0.9f}, {0.68f, -0.96f}, {0.8f, b.acts() ? -1.4f : -0.6f}}, 0.2f, 0.08f, c.main);
  b.limb({{0, -0.34f}, {0, -1.4f}}, 0.8f, 0.66f, c.main);
  for (float x : {-0.24f, 0.3f}) b.line({{x, -0.5f}, {x * 0.9f, -0.3f}}, 0.04f, darker(c.main, 0.4f));
  for (Point p : {Point{-0.6f, -1.64f}, {0.6f, -1.64f}, {-0.36f, -1.98f}, {0.36f, -1.98f}, {0, -2.12f}, {0, -1.7f}})
    b.ball(p, 0.32f, c.second);
  for (Point p : {Point{-0.5f, -1.7f}, {0.3f, -1.9f}, {0.58f, -1.56f}, {-0.1f, -2.1f}}) b.ball(p, 0.08f, c.third);
  b.eyes({0.06f, -1.1f}, 0.18f, 0.1f, {210, 120, 0, 255});
  b.limb({{0.08f, -1}, {0.12f, -0.84f}}, 0.13f, 0.15f, c.main);
  b.mouth({0.06f, -0.66f}, 0.17f);
}

// A moon that has grown a body.
void moon(const Brush& b, const Coat& c) {
  for (float side : {-1.f, 1.f}) {
    // The turn is multiplied by side as well as the x, since a mirrored oval must also lean the
    // other way: -40 on the right becomes 40 on the left.
    b.oval({0.58f * side, -1.3f}, 0.4f, 0.2f, c.second, -40 * side);
    b.oval({0.5f * side, -0.78f}, 0.3f, 0.15f, c.second, 30 * side);
  }
  b.plate({{-0.24f, -1.04f}, {0.24f, -1.04f}, {0.56f, -0.14f}, {0.2f, -0.28f}, {-0.2f, -0.12f}, {-0.56f, -0.24f}},
          c.main, 0.07f);
  b.limb({{-0.42f, -2.2f}, {-0.68f, -1.7f}, {-0.3f, -1.2f}, {0.3f, -1.12f}}, 0.08f, 0.34f, c.third);
  b.ball({0.04f, -1.54f}, 0.42f, {255, 226, 200, 255});
  b.plate({{-0.36f, -1.5f}, {-0.3f, -1.84f}, {0.06f, -2}, {0.38f, -1.82f}, {0.44f, -1.52f}, {0.2f, -1.72f}}, c.main,
          0.05f);
  b.eyes({0.1f, -1.48f}, 0.17f, 0.09f, {70, 70, 190, 255});
  b.mouth({0.1f, -1.28f}, 0.08f);
  // The ball is placed from this point too, 0.2 above it, and so rises with the arm from -0.94 to
  // -1.44.
  const Point hand = b.acts() ? Point{0.66f, -1.24f} : Point{0.6f, -0.74f};
  b.limb({{0.26f, -0.96f}, hand}, 0.18f, 0.16f, c.main);
  b.ball({hand.x + 0.06f, hand.y - 0.2f}, 0.17f, c.third);
}

// One coat to a number here, where the constants below give a painter four. The golem is in both,
// so a change to its shape shows under 113 and 3150 alike. No code names these constants; building
// them does the work.
const RegisterCreatures SPIRITS({
    {113, golem, {{146, 146, 136, 255}, {116, 170, 70, 255}, {180, 255, 120, 255}}, 1, {0.04f, -1.45f}},
    {139, wind, {{132, 190, 246, 255}, {90, 150, 226, 255}, {244, 160, 176, 255}}, 1, {0.06f, -1.42f}},
    {18030, moon, {{120, 110, 210, 255}, {206, 224, 255, 255}, {255, 236, 150, 255}}, 1, {0.04f, -1.5f}},
});
// These coats stop after two colours, which is enough while wisp reads no third. If it begins to,
// all four need one more.
const RegisterMonster WISPS(3050, wisp,
                            {{{90, 170, 255, 255}, {214, 244, 255, 255}},
                             {{255, 130, 50, 255}, {255, 236, 140, 255}},
                             {{130, 220, 110, 255}, {236, 255, 190, 255}},
                             {{180, 90, 230, 255}, {250, 210, 255, 255}}},
                            0.9f, {0.02f, -1.2f});
const RegisterMonster MUSHROOMS(3120, mushroom,
                                {{{222, 64, 54, 255}, {250, 232, 204, 255}},
                                 {{150, 100, 190, 255}, {240, 226, 240, 255}, {220, 255, 160, 255}},
                                 {{80, 160, 190, 255}, {226, 240, 240, 255}, {255, 240, 150, 255}},
                                 {{230, 160, 60, 255}, {255, 244, 220, 255}, {150, 70, 40, 255}}},
                                0.9f, {0.04f, -1.1f});
const RegisterMonster TREANTS(3130, treant,
                              {{BARK, {92, 160, 74, 255}, {230, 60, 60, 255}},
                               {{150, 110, 80, 255}, {236, 140, 50, 255}, {250, 220, 90, 255}},
                               {{120, 124, 140, 255}, {226, 240, 252, 255}, {120, 190, 250, 255}},
                               {{80, 66, 74, 255}, {120, 60, 110, 255}, {200, 240, 90, 255}}},
                              1, {0.04f, -1.3f});
const RegisterMonster GOLEMS(3150, golem,
                             {{{164, 150, 134, 255}, {130, 110, 90, 255}, {255, 190, 60, 255}},
                              {{196, 120, 80, 255}, {236, 90, 40, 255}, {255, 230, 90, 255}},
                              {{150, 200, 230, 255}, {240, 250, 255, 255}, {80, 240, 255, 255}},
                              {{84, 80, 96, 255}, {120, 80, 170, 255}, {230, 110, 255, 255}}},
                             1, {0.04f, -1.45f});
const RegisterMonster GHOSTS(3200, ghost,
                             {{{232, 238, 250, 255}, {250, 180, 200, 255}, {50, 50, 90, 255}},
                              {{180, 240, 210, 255}, {120, 200, 150, 255}, {20, 70, 60, 255}},
                              {{200, 180, 240, 255}, {240, 150, 220, 255}, {70, 20, 100, 255}},
                              {{110, 110, 130, 255}, {190, 80, 80, 255}, {255, 70, 50, 255}}},
                             1, {0.06f, -1.3f});

}  // namespace
}  // namespace art
