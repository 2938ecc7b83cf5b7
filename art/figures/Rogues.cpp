// Who waits for heroes at the side of the road.

#include "art/figures/Wear.h"

namespace art {
namespace {

// Paints eight kinds of foes, each from a brush and a coat of colours, and registers every kind
// with a number and four coats. Most share body() and arm() and add their own head and gear in
// between; skeleton(), ogre() and yeti() build all their limbs themselves. Later shapes cover
// earlier ones, so far arms, ears and horns come first, and the hand that holds a weapon follows
// it. Coats with two colours belong to painters that never read c.third.
void bandit(const Brush& b, const Coat& c) {
  const Wear wear{c.main};
  body(b, wear);
  b.limb({{-0.3f, -0.56f}, {0.3f, -0.56f}}, 0.1f, 0.1f, LEATHER);
  b.ball(HEAD, 0.42f, SKIN);
  // The mask begins 0.1 below the middle of the head and the headcloth ends 0.14 above it. The
  // strip of skin between them, 0.24 high, is where the eyes go.
  b.plate({{HEAD.x - 0.38f, HEAD.y + 0.1f},
           {HEAD.x + 0.4f, HEAD.y + 0.1f},
           {HEAD.x + 0.24f, HEAD.y + 0.4f},
           {HEAD.x - 0.2f, HEAD.y + 0.42f}},
          c.second, 0.04f);
  b.plate({{HEAD.x - 0.42f, HEAD.y - 0.14f},
           {HEAD.x - 0.26f, HEAD.y - 0.42f},
           {HEAD.x + 0.26f, HEAD.y - 0.42f},
           {HEAD.x + 0.42f, HEAD.y - 0.14f}},
          c.second, 0.05f);
  b.limb({{HEAD.x - 0.4f, HEAD.y - 0.14f}, {HEAD.x - 0.66f, HEAD.y - 0.04f}, {HEAD.x - 0.74f, HEAD.y + 0.2f}}, 0.14f,
         0.05f, c.second);
  b.eyes({HEAD.x + 0.08f, HEAD.y}, 0.16f, 0.08f);
  // The sideways steps of 0, 0.04 and 0.22 make the bend, while the blade narrows from 0.16 to
  // 0.04.
  b.limb({held(b, 0.05f), held(b, 0.4f, 0.04f), held(b, 0.7f, 0.22f)}, 0.16f, 0.04f, STEEL);  // a bent blade
  b.limb({held(b, 0.08f, -0.12f), held(b, 0.08f, 0.12f)}, 0.07f, 0.07f, GOLD);
  arm(b, wear);
}

void skeleton(const Brush& b, const Coat& c) {
  for (float side : {-1.f, 1.f}) b.limb({{0.14f * side, -0.5f}, {0.2f * side, -0.1f}}, 0.1f, 0.13f, c.main);
  b.limb({{-0.28f, -0.98f}, {-0.56f, -0.78f}, {-0.5f, -0.5f}}, 0.1f, 0.1f, c.main);
  b.limb({{0, -1.1f}, {0, -0.46f}}, 0.1f, 0.1f, c.main);
  // The middle of each rib is 0.04 higher than its ends, and the ribs lie over the spine.
  for (float y : {-0.98f, -0.84f, -0.7f}) b.limb({{-0.26f, y}, {0, y - 0.04f}, {0.26f, y}}, 0.09f, 0.09f, c.main);
  b.limb({{-0.18f, -0.5f}, {0.18f, -0.5f}}, 0.13f, 0.13f, c.main);
  // The jaw comes before the skull, which reaches 0.4 below the middle of the head and so covers
  // the jaw's upper edge at 0.2.
  b.plate({{HEAD.x - 0.16f, HEAD.y + 0.2f},
           {HEAD.x + 0.28f, HEAD.y + 0.2f},
           {HEAD.x + 0.24f, HEAD.y + 0.48f},
           {HEAD.x - 0.12f, HEAD.y + 0.48f}},
          c.main, 0.04f);
  b.oval(HEAD, 0.44f, 0.4f, c.main);
  for (float side : {-1.f, 1.f}) {
    // Pain narrows the sockets from 0.14 to 0.04, too little to hold the glow, which goes out.
    b.mark({HEAD.x + 0.08f + 0.17f * side, HEAD.y}, 0.12f, b.mood == Mood::Hurt ? 0.04f : 0.14f, INK);
    if (b.mood != Mood::Hurt) b.mark({HEAD.x + 0.09f + 0.17f * side, HEAD.y + 0.02f}, 0.05f, 0.05f, c.second);
  }
  b.mark({HEAD.x + 0.09f, HEAD.y + 0.17f}, 0.04f, 0.05f, INK);
  for (float x : {-0.06f, 0.05f, 0.16f})
    b.line({{HEAD.x + x, HEAD.y + 0.28f}, {HEAD.x + x, HEAD.y + 0.42f}}, 0.03f, INK);
  sword(b, mix(STEEL, c.third, 0.4f));
  // Bone and fist both ask hand(b), so they stay joined wherever it puts the hand, and they cover
  // the grip of the sword.
  b.limb({{0.28f, -0.98f}, hand(b)}, 0.1f, 0.1f, c.main);
  b.ball(hand(b), 0.09f, c.main);
  // The shield hides the end of the far arm at {-0.5, -0.5}. Move one and the other has to follow.
  b.ball({-0.56f, -0.56f}, 0.24f, c.third);
  b.ball({-0.56f, -0.56f}, 0.08f, STEEL);
}

// Large, with a small head and a club.
void ogre(const Brush& b, const Coat& c) {
  for (float side : {-1.f, 1.f}) b.limb({{0.28f * side, -0.4f}, {0.3f * side, -0.14f}}, 0.34f, 0.36f, c.main);
  b.limb({{-0.5f, -1.3f}, {-0.78f, -0.9f}, {-0.74f, -0.58f}}, 0.3f, 0.28f, c.main);
  // The belly covers the shoulder of the far arm and the tops of the legs. It ends above at -1.52,
  // while the head comes down to -1.22, so the two overlap and no neck shows.
  b.oval({0, -0.9f}, 0.62f, 0.62f, c.main);
  b.mark({0.06f, -0.78f}, 0.42f, 0.4f, lighter(c.main, 0.25f));
  b.plate({{-0.5f, -0.56f}, {0.5f, -0.56f}, {0.36f, -0.2f}, {0.1f, -0.32f}, {-0.14f, -0.16f}, {-0.36f, -0.28f}},
          c.second, 0.04f);
  // The ears are rooted inside the circle of the head, which is painted over them next.
  b.plate({{-0.3f, -1.4f}, {-0.52f, -1.86f}, {-0.16f, -1.66f}}, c.main, 0.02f);
  b.plate({{0.3f, -1.6f}, {0.56f, -1.86f}, {0.4f, -1.42f}}, c.main, 0.02f);
  b.ball({0.04f, -1.58f}, 0.36f, c.main);
  b.eyes({0.1f, -1.66f}, 0.14f, 0.07f, {170, 30, 20, 255});
  b.oval({0.1f, -1.4f}, 0.25f, 0.13f, lighter(c.main, 0.12f));
  b.mouth({0.1f, -1.38f}, 0.12f);
  // The tusks start at the mouth and point upwards, so they have to come after it.
  for (float x : {-0.04f, 0.24f}) b.limb({{x, -1.34f}, {x, -1.54f}}, 0.08f, 0.03f, IVORY);
  // The tip stays 0.9 above the fist in either pose. In action both rise by 0.6: the fist from
  // -0.7 to -1.3, the tip from -1.6 to -2.2.
  const Point fist = b.acts() ? Point{0.62f, -1.3f} : Point{0.66f, -0.7f}, tip{b.acts() ? 0.74f : 0.76f, fist.y - 0.9f};
  b.limb({fist, tip}, 0.12f, 0.34f, c.third);
  // Studs at 0.6 and 0.85 of the way from fist to tip, moved 0.05 to the left. At rest the first
  // is at 0.67 and -1.24. As shares of the length they follow the club in both poses.
  for (float part : {0.6f, 0.85f})
    b.ball({fist.x + (tip.x - fist.x) * part - 0.05f, fist.y + (tip.y - fist.y) * part}, 0.05f, STEEL);
  b.limb({{0.46f, -1.26f}, fist}, 0.3f, 0.26f, c.main);
}

void goblin(const Brush& b, const Coat& c) {
  // The colours change places here: main is the goblin's own skin, as on ears and head below, so
  // second goes where the others that call body() pass main.
  const Wear wear{c.second, c.main};
  body(b, wear);
  // The inner corners lie within the head, which is 0.46 wide to each side and covers them; the
  // tips at 0.9 stand out.
  for (float side : {-1.f, 1.f})
    b.plate({{HEAD.x + 0.3f * side, HEAD.y - 0.14f},
             {HEAD.x + 0.9f * side, HEAD.y - 0.3f},
             {HEAD.x + 0.34f * side, HEAD.y + 0.2f}},
            c.main, 0.03f);
  b.oval(HEAD, 0.46f, 0.4f, c.main);
  b.limb({{HEAD.x + 0.1f, HEAD.y + 0.06f}, {HEAD.x + 0.38f, HEAD.y + 0.18f}}, 0.16f, 0.08f, lighter(c.main, 0.12f));
  b.eyes({HEAD.x + 0.06f, HEAD.y - 0.06f}, 0.19f, 0.1f, {200, 60, 0, 255});
  b.mouth({HEAD.x + 0.06f, HEAD.y + 0.28f}, 0.13f, true);
  b.plate({{HEAD.x - 0.4f, HEAD.y - 0.2f},
           {HEAD.x - 0.14f, HEAD.y - 0.56f},
           {HEAD.x + 0.26f, HEAD.y - 0.52f},
           {HEAD.x + 0.42f, HEAD.y - 0.2f}},
          c.third, 0.05f);
  sword(b, {170, 160, 150, 255}, 0.45f);
  arm(b, wear);
}

void witch(const Brush& b, const Coat& c) {
  // The hair comes before body and face, so that it hangs behind both.
  for (float side : {-1.f, 1.f})
    b.limb({{HEAD.x + 0.3f * side, HEAD.y}, {HEAD.x + 0.44f * side, HEAD.y + 0.6f}}, 0.24f, 0.1f, c.third);
  const Wear wear{c.main, c.second, true};
  body(b, wear);
  face(b, c.second, {90, 30, 130, 255});
  b.limb({{HEAD.x + 0.12f, HEAD.y + 0.12f}, {HEAD.x + 0.3f, HEAD.y + 0.2f}}, 0.1f, 0.05f, c.second);
  b.plate({{HEAD.x - 0.34f, HEAD.y - 0.24f},
           {HEAD.x - 0.1f, HEAD.y - 0.66f},
           {HEAD.x - 0.36f, HEAD.y - 0.98f},
           {HEAD.x + 0.14f, HEAD.y - 0.8f},
           {HEAD.x + 0.36f, HEAD.y - 0.24f}},
          c.main, 0.03f);
  // The brim covers the lower edge of the crown at -0.24, and the band follows because it touches
  // the brim.
  b.oval({HEAD.x, HEAD.y - 0.22f}, 0.7f, 0.11f, c.main);
  b.limb({{HEAD.x - 0.3f, HEAD.y - 0.34f}, {HEAD.x + 0.32f, HEAD.y - 0.34f}}, 0.08f, 0.08f, GOLD);
  staff(b, LEATHER, 0.7f);
  // The ball begins at 0.82 less 0.16, which is 0.66 from the hand, and so hides the end of a
  // staff of 0.7.
  b.ball(held(b, 0.82f), 0.16f, c.third);
  arm(b, wear);
}

void mummy(const Brush& b, const Coat& c) {
  const Wear wear{c.main, c.main};
  body(b, wear);
  b.ball(HEAD, 0.43f, c.main);
  b.mark({HEAD.x + 0.08f, HEAD.y + 0.02f}, 0.34f, 0.12f, INK);
  // Both eyes lie within the dark slit, 0.14 to either side of its middle at 0.08. Pain all but
  // shuts them.
  for (float x : {-0.06f, 0.22f})
    b.mark({HEAD.x + x, HEAD.y + 0.02f}, 0.07f, b.mood == Mood::Hurt ? 0.015f : 0.07f, c.second);
  // The arm is earlier than elsewhere, because the seams run over what is painted so far and a
  // loose end hangs from the hand.
  arm(b, wear);
  const Colour seam = darker(c.main, 0.35f);
  // No seam lies between -0.16 and 0.2, which keeps the eyes free. Seams shorten away from the
  // middle, as the head is round: at 0.32 each end draws in by 0.064.
  for (float y : {-0.3f, -0.16f, 0.2f, 0.32f})
    b.line({{HEAD.x - 0.38f + std::abs(y) * 0.2f, HEAD.y + y + 0.05f},
            {HEAD.x + 0.36f - std::abs(y) * 0.2f, HEAD.y + y - 0.05f}},
           0.03f, seam);
  for (float y : {-0.94f, -0.78f, -0.62f}) b.line({{-0.32f, y + 0.05f}, {0.32f, y - 0.05f}}, 0.03f, seam);
  b.limb({{-0.3f, HEAD.y - 0.1f}, {-0.62f, HEAD.y + 0.1f}, {-0.6f, HEAD.y + 0.44f}}, 0.09f, 0.07f, c.main);
  b.limb({hand(b), {hand(b).x + 0.14f, hand(b).y + 0.34f}}, 0.08f, 0.07f, c.main);
}

void minotaur(const Brush& b, const Coat& c) {
  const Wear wear{c.main, c.main, false, 1.35f};
  body(b, wear);
  b.plate({{-0.44f, -0.62f}, {0.44f, -0.62f}, {0.36f, -0.3f}, {-0.36f, -0.3f}}, c.second, 0.04f);
  // The horns start inside the head, at about 0.34 from its middle against a radius of 0.42, so
  // the ball painted next hides their roots.
  for (float side : {-1.f, 1.f})
    b.limb({{HEAD.x + 0.26f * side, HEAD.y - 0.22f},
            {HEAD.x + 0.66f * side, HEAD.y - 0.26f},
            {HEAD.x + 0.7f * side, HEAD.y - 0.7f}},
           0.2f, 0.04f, IVORY);
  b.ball(HEAD, 0.42f, c.main);
  b.oval({HEAD.x + 0.08f, HEAD.y + 0.22f}, 0.3f, 0.2f, c.second);
  for (float x : {-0.02f, 0.2f}) b.mark({HEAD.x + x, HEAD.y + 0.16f}, 0.04f, 0.05f, INK);
  // A ring hanging below the nostrils; its middle at 0.09 is also theirs.
  b.line({{HEAD.x, HEAD.y + 0.28f}, {HEAD.x + 0.09f, HEAD.y + 0.38f}, {HEAD.x + 0.18f, HEAD.y + 0.28f}}, 0.045f, GOLD);
  b.eyes({HEAD.x + 0.07f, HEAD.y - 0.1f}, 0.18f, 0.08f, {190, 30, 20, 255});
  staff(b, LEATHER, 1.05f);
  // Both blades of the axe meet the shaft at 0.62 and 0.98, so they join without a gap. This one
  // reaches 0.36 to its side, the other only 0.18. The shaft of 1.05 stands out a little beyond
  // them.
  b.plate({held(b, 0.62f), held(b, 0.56f, -0.3f), held(b, 0.8f, -0.36f), held(b, 1.04f, -0.3f), held(b, 0.98f)},
          c.third, 0.02f);
  b.plate({held(b, 0.62f), held(b, 0.6f, 0.18f), held(b, 1, 0.18f), held(b, 0.98f)}, c.third, 0.02f);
  arm(b, wear);
}

void yeti(const Brush& b, const Coat& c) {
  for (float side : {-1.f, 1.f}) b.oval({0.28f * side, -0.14f}, 0.28f, 0.14f, c.second);
  const Point fist = b.acts() ? Point{0.76f, -1.7f} : Point{0.76f, -0.5f};
  b.limb({{-0.46f, -1.2f}, {-0.78f, -0.86f}, {-0.74f, -0.5f}}, 0.34f, 0.3f, c.main);
  b.ball({-0.74f, -0.44f}, 0.15f, c.second);
  // A fringe of fur under the belly. The belly follows and reaches -0.3 in the middle, so that
  // 0.16 of the middle tuft shows below it.
  for (float x : {-0.5f, -0.25f, 0.f, 0.25f, 0.5f})
    b.plate({{x - 0.16f, -0.46f}, {x + 0.16f, -0.46f}, {x, -0.14f}}, c.main, 0.02f);
  b.oval({0, -0.96f}, 0.62f, 0.66f, c.main);
  // The tips lie half as far out again as the roots, so the crest fans out. The head covers the
  // roots up to -2.02 and leaves 0.14 of the middle tuft.
  for (float x : {-0.3f, 0.f, 0.3f})
    b.plate({{x - 0.16f, -1.84f}, {x + 0.16f, -1.84f}, {x * 1.5f, -2.16f}}, c.main, 0.02f);
  b.oval({0.02f, -1.6f}, 0.48f, 0.42f, c.main);
  b.oval({0.1f, -1.54f}, 0.32f, 0.28f, c.second);
  b.eyes({0.12f, -1.62f}, 0.14f, 0.075f, {20, 60, 120, 255});
  b.mouth({0.12f, -1.4f}, 0.13f, true);
  // The elbow keeps halfway between shoulder and fist in height: at -1.45 with the arm raised, at
  // -0.85 with it down.
  b.limb({{0.46f, -1.2f}, {0.74f, (-1.2f + fist.y) / 2}, fist}, 0.34f, 0.3f, c.main);
  // The paw sits 0.06 beyond the end of the arm, above it when raised and below it when lowered.
  b.ball({fist.x, fist.y + (b.acts() ? -0.06f : 0.06f)}, 0.15f, c.second);
}

const RegisterMonster BANDITS(3030, bandit,
                              {{{150, 92, 60, 255}, {196, 50, 44, 255}},
                               {{80, 100, 130, 255}, {40, 50, 80, 255}},
                               {{110, 120, 60, 255}, {226, 170, 60, 255}},
                               {{70, 60, 70, 255}, {120, 60, 150, 255}}});
const RegisterMonster SKELETONS(3040, skeleton,
                                {{BONE, {255, 80, 40, 255}, {120, 80, 56, 255}},
                                 {{186, 214, 190, 255}, {120, 255, 120, 255}, {60, 100, 70, 255}},
                                 {{180, 206, 240, 255}, {90, 220, 255, 255}, {50, 80, 140, 255}},
                                 {{128, 108, 120, 255}, {255, 60, 90, 255}, {90, 20, 40, 255}}});
// The last pair is the face point, on the muzzle rather than in the middle of the head. Keep it in
// step with ogre() if the head moves.
const RegisterMonster OGRES(3060, ogre,
                            {{{148, 176, 84, 255}, {120, 80, 50, 255}, {140, 96, 60, 255}},
                             {{220, 150, 110, 255}, {90, 60, 90, 255}, {120, 90, 70, 255}},
                             {{120, 150, 190, 255}, {220, 220, 230, 255}, {90, 110, 150, 255}},
                             {{170, 80, 70, 255}, {50, 40, 50, 255}, {90, 70, 70, 255}}},
                            1, {0.08f, -1.42f});
const RegisterMonster GOBLINS(3110, goblin,
                              {{{120, 184, 70, 255}, {140, 90, 50, 255}, {120, 70, 40, 255}},
                               {{214, 170, 70, 255}, {90, 70, 110, 255}, {80, 60, 100, 255}},
                               {{90, 170, 170, 255}, {200, 200, 190, 255}, {90, 100, 130, 255}},
                               {{200, 90, 70, 255}, {60, 60, 60, 255}, {50, 50, 56, 255}}},
                              0.88f, {0.06f, -1.42f});
const RegisterMonster WITCHES(3160, witch,
                              {{{96, 62, 140, 255}, {168, 206, 120, 255}, {236, 120, 40, 255}},
                               {{40, 100, 90, 255}, SKIN, {220, 60, 80, 255}},
                               {{60, 80, 150, 255}, {190, 220, 250, 255}, {230, 240, 255, 255}},
                               {{60, 40, 50, 255}, {220, 190, 200, 255}, {190, 30, 60, 255}}});
const RegisterMonster MUMMIES(3170, mummy,
                              {{{226, 208, 166, 255}, {255, 210, 60, 255}},
                               {{170, 190, 150, 255}, {130, 255, 130, 255}},
                               {{180, 200, 220, 255}, {120, 220, 255, 255}},
                               {{170, 130, 120, 255}, {255, 70, 50, 255}}});
// The second colour serves both the cloth at the hips and the muzzle, so it has to suit the two.
const RegisterMonster MINOTAURS(3180, minotaur,
                                {{{150, 92, 60, 255}, {226, 180, 140, 255}, {190, 200, 214, 255}},
                                 {{90, 84, 96, 255}, {190, 170, 170, 255}, {230, 180, 80, 255}},
                                 {{220, 214, 206, 255}, {240, 180, 170, 255}, {120, 180, 230, 255}},
                                 {{140, 44, 40, 255}, {80, 30, 34, 255}, {250, 140, 50, 255}}});
const RegisterMonster YETIS(3220, yeti,
                            {{{236, 244, 255, 255}, {140, 170, 210, 255}},
                             {{170, 120, 84, 255}, {240, 200, 160, 255}},
                             {{150, 200, 230, 255}, {60, 90, 140, 255}},
                             {{110, 100, 120, 255}, {200, 180, 190, 255}}},
                            1, {0.1f, -1.5f});

}  // namespace
}  // namespace art
