/*
 * Paints a figure that wears and holds things, piece by piece, in units where the feet are near y
 * = 0 and up is negative. What is painted later covers what came before. hand() alone decides
 * where the acting hand is: arm() ends there and held() measures from there, so sword() and
 * staff() follow the pose. face() paints the head at HEAD and leaves the rest to features(), which
 * works from the eyes alone and so fits other heads too.
 */
#include "art/figures/Wear.h"

namespace art {

void body(const Brush& b, const Wear& wear) {
  const float broad = wear.broad;
  for (float side : {-1.f, 1.f})
    b.limb({{0.2f * side * broad, -0.5f}, {0.22f * side * broad, -0.12f}}, 0.26f * broad, 0.28f * broad,
           darker(wear.cloth, 0.45f));
  // The other arm comes before the trunk, which then covers its shoulder.
  b.limb({{-0.32f * broad, -0.98f}, {-0.54f * broad, -0.62f}}, 0.2f * broad, 0.18f * broad, wear.cloth);
  b.ball({-0.56f * broad, -0.58f}, 0.1f * broad, wear.skin);
  // The robe keeps one outline whatever broad is; the plate widens with it.
  if (wear.robe)
    b.blob({{-0.16f, -1.12f},
            {0.16f, -1.12f},
            {0.32f, -0.94f},
            {0.32f, -0.62f},
            {0.57f, -0.14f},
            {0, -0.06f},
            {-0.57f, -0.14f},
            {-0.32f, -0.62f},
            {-0.32f, -0.94f}},
           wear.cloth);
  else
    b.plate({{-0.26f * broad, -1.02f}, {0.26f * broad, -1.02f}, {0.34f * broad, -0.46f}, {-0.34f * broad, -0.46f}},
            wear.cloth, 0.08f);
}

Point hand(const Brush& b) { return b.acts() ? Point{0.54f, -1.12f} : Point{0.56f, -0.66f}; }

// Only the shoulder moves with broad. The fist stays at hand(), or things placed by held() would
// slip out of it.
void arm(const Brush& b, const Wear& wear) {
  b.limb({{0.3f * wear.broad, -0.96f}, hand(b)}, 0.2f * wear.broad, 0.18f * wear.broad, wear.cloth);
  b.ball(hand(b), 0.11f * wear.broad, wear.skin);
}

Point held(const Brush& b, float along, float aside) {
  // The way has a length of about 1 in both poses, so along and aside are in figure units. At
  // rest, 0.95 along ends at (0.56 + 0.095, -0.66 - 0.95) = (0.655, -1.61).
  const Point from = hand(b), way = b.acts() ? Point{0.27f, -0.96f} : Point{0.1f, -1};
  return {from.x + way.x * along - way.y * aside, from.y + way.y * along + way.x * aside};
}

void sword(const Brush& b, Colour blade, float longer) {
  b.plate({held(b, 0.1f, -0.06f), held(b, longer, -0.05f), held(b, longer + 0.12f), held(b, longer, 0.05f),
           held(b, 0.1f, 0.06f)},
          blade, 0.015f);
  b.limb({held(b, 0.1f, -0.16f), held(b, 0.1f, 0.16f)}, 0.07f, 0.07f, GOLD);
}

void staff(const Brush& b, Colour wood, float up) { b.limb({held(b, -0.55f), held(b, up)}, 0.08f, 0.08f, wood); }

void face(const Brush& b, Colour skin, Colour iris, float size) {
  b.ball(HEAD, size, skin);
  features(b, {HEAD.x + 0.07f, HEAD.y + 0.06f}, skin, iris);
}

void features(const Brush& b, Point eyes, Colour skin, Colour iris) {
  b.cheeks({eyes.x - 0.08f, eyes.y - 0.01f}, skin);
  b.eyes(eyes, 0.16f, 0.08f, iris);
  if (b.mood == Mood::Calm)
    for (float side : {-1.f, 1.f})
      b.line({{eyes.x + 0.09f * side, eyes.y - 0.13f},
              {eyes.x + 0.17f * side, eyes.y - 0.16f},
              {eyes.x + 0.25f * side, eyes.y - 0.13f}},
             0.03f, darker(skin, 0.5f));
  b.mouth({eyes.x + 0.01f, eyes.y + 0.19f}, 0.085f);
}

void hair(const Brush& b, Colour colour) {
  b.blob({{HEAD.x - 0.45f, HEAD.y + 0.08f},
          {HEAD.x - 0.42f, HEAD.y - 0.28f},
          {HEAD.x - 0.14f, HEAD.y - 0.5f},
          {HEAD.x + 0.18f, HEAD.y - 0.5f},
          {HEAD.x + 0.43f, HEAD.y - 0.26f},
          {HEAD.x + 0.46f, HEAD.y + 0.06f},
          {HEAD.x + 0.32f, HEAD.y - 0.14f},
          {HEAD.x + 0.04f, HEAD.y - 0.21f},
          {HEAD.x - 0.26f, HEAD.y - 0.15f}},
         colour);
}

// Each horn bends at wide and ends 0.04 further in. A tall above 0.44 is needed for the tip to
// point up from the bend.
void horns(const Brush& b, Colour colour, float wide, float tall) {
  for (float side : {-1.f, 1.f})
    b.limb({{HEAD.x + 0.26f * side, HEAD.y - 0.3f},
            {HEAD.x + wide * side, HEAD.y - 0.44f},
            {HEAD.x + (wide - 0.04f) * side, HEAD.y - tall}},
           0.17f, 0.03f, colour);
}

}  // namespace art
