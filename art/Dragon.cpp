// The holy dragon: its nest, its egg, itself as it grows, and its souls.

#include <algorithm>

#include "art/figures/Creature.h"

namespace art {
namespace {

// Paints a nest, an egg, a dragon in its stages, its souls and the bar of their growth. Dragon and
// souls choose their look by the last digit from 1 to 9 in the words of the picture; without one
// it counts as 1, so what is reckoned from it never falls below the first entry. Egg, star and the
// signs on the souls are borrowed from other motifs by name, with the ground or the shade painted
// here before or after them.
int digitOf(const Sketch& s) {
  const auto at = s.words.find_last_of("123456789");
  return at == s.words.npos ? 1 : s.words[at] - '0';
}

void nest(const Sketch& s) {
  const Colour sky{44, 30, 70, 255}, glow{250, 150, 70, 255}, rock{70, 54, 84, 255};
  s.paint.fill(box({0, 0, s.w, s.h}), {sky, mix(sky, glow, 0.5f)}, {0, 0, s.w, s.h});
  s.paint.fill(circle({s.w / 2, s.h * 0.62f}, s.h * 0.42f), {Colour{255, 220, 140, 150}, Colour{250, 150, 70, 30}});
  for (int i = 0; i < 9; ++i) {  // pillars of rock, the far ones lighter
    // The pillars rise towards the sides and leave the glow in the middle open: the middle one is
    // 0.25 of the height, the outermost about 0.74.
    const float x = s.w * (float(i) + 0.5f) / 9, away = std::abs(x / s.w - 0.5f), high = s.h * (0.25f + 1.1f * away);
    const Colour stone = darker(rock, 0.2f + 0.4f * away);
    s.paint.fill(polygon({{x - s.w * 0.07f, s.h},
                          {x - s.w * 0.02f, s.h - high},
                          {x + s.w * 0.03f, s.h - high * 0.94f},
                          {x + s.w * 0.08f, s.h}}),
                 {lighter(stone, 0.15f), stone});
  }
  const Brush brush(s.paint, {s.w / 2, s.h * 0.99f}, s.h * 0.3f);
  for (int i = -8; i <= 8; ++i) {  // twigs
    const float x = float(i) * 0.16f;
    // Remainders of squares scatter the ends without chance and are never negative, though i is.
    // An odd i below zero leaves -1, which still counts as true, so the two browns alternate on
    // both sides.
    brush.limb({{x - 0.4f, -0.08f - 0.02f * float(i * i % 5)}, {x + 0.4f, -0.2f + 0.03f * float(i * i % 4)}}, 0.07f,
               0.04f, i % 2 ? WOOD : darker(WOOD, 0.3f));
  }
}

void dragonEgg(const Sketch& s) {
  // The light has to come first, as the egg is painted over it.
  s.paint.fill(circle(s.centre, s.unit), {Colour{255, 210, 120, 120}, Colour{255, 150, 60, 0}});
  s.show("egg");
}

void holyDragon(const Sketch& s) {
  constexpr Coat COATS[] = {{{250, 190, 90, 255}, {230, 120, 60, 255}, {255, 240, 190, 255}},
                            {{240, 120, 70, 255}, {190, 50, 50, 255}, {255, 220, 150, 255}},
                            {{120, 130, 220, 255}, {70, 60, 160, 255}, {220, 230, 255, 255}},
                            {{250, 240, 220, 255}, {232, 190, 96, 255}, {200, 230, 255, 255}},
                            {{90, 70, 130, 255}, {200, 60, 90, 255}, {250, 200, 120, 255}},
                            {{255, 220, 120, 255}, {255, 250, 230, 255}, {255, 170, 80, 255}}},
                 GREY{{120, 120, 126, 255}, {90, 90, 98, 255}, {160, 160, 166, 255}};
  // There are six coats, so the digits 7 to 9 are taken as 6 and the index stays within the table.
  const int stage = std::clamp(digitOf(s), 1, 6);
  const Creature* dragon = findCreature(105);
  // Without this creature the picture stays empty.
  if (!dragon) return;
  // The first number fits the dragon into the picture, the second lets it grow from 0.55 at stage
  // 1 to 1 at stage 6. In a picture of 230 by 240 that is 55 to 100. A grey one keeps the size of
  // its stage.
  const float unit = std::min(s.w / 2.3f, s.h / 2.4f) * (0.46f + 0.09f * float(stage));
  dragon->paint(Brush(s.paint, {s.w / 2, s.h * 0.96f}, unit), s.says("hui") ? GREY : COATS[stage - 1]);
}

void dragonSoul(const Sketch& s) {
  constexpr struct {
    Colour colour;
    const char* sign;
  } SOULS[] = {{{70, 170, 90, 255}, "leaf"},
               {{210, 70, 60, 255}, "flame"},
               {{90, 110, 220, 255}, "star"},
               {{150, 90, 200, 255}, "moon"},
               {{230, 180, 60, 255}, "wave"}};
  // Five souls, so 6 begins again with the first. The digit is at least 1, which keeps the
  // remainder from being negative.
  const auto& [colour, sign] = SOULS[(digitOf(s) - 1) % 5];
  s.paint.fill(circle(s.centre, s.unit * 0.98f), {GOLD, DEEP_GOLD});
  s.paint.fill(circle(s.centre, s.unit * 0.86f), {lighter(colour, 0.3f), darker(colour, 0.5f)});
  // A copy with a smaller unit keeps the sign inside the disc, while s keeps its own measure.
  Sketch inner = s;
  inner.unit *= 0.56f;
  inner.show(sign, "skill");
}

void paleStar(const Sketch& s) {
  Sketch star = s;
  star.show("star");
  // Laid over the star, an alpha of 190 lets about a quarter of it through.
  s.paint.fill(circle(s.centre, s.unit * 0.98f), Colour{30, 30, 40, 190});
}

void scale(const Sketch& s) {
  // The lower plate comes last and overlaps the two above it.
  for (const auto& [x, y] : {std::pair{-0.42f, -0.4f}, {0.42f, -0.4f}, {0.f, 0.2f}}) {
    const Shape plate = s.shape({{x - 0.44f, y - 0.36f},
                                 {x, y - 0.5f},
                                 {x + 0.44f, y - 0.36f},
                                 {x + 0.3f, y + 0.3f},
                                 {x, y + 0.62f},
                                 {x - 0.3f, y + 0.3f}});
    s.paint.fill(plate, {Colour{250, 170, 90, 255}, Colour{190, 70, 50, 255}});
    s.paint.fill(outline(plate, s.unit * 0.05f), INK);
  }
}

void stages(const Sketch& s) {
  s.paint.fill(circle(s.centre, s.unit * 0.96f), {Colour{110, 130, 190, 255}, NAVY});
  for (const auto& [x, size] : {std::pair{-0.5f, 0.14f}, {-0.12f, 0.22f}, {0.4f, 0.32f}})
    s.paint.fill(circle(s.at(x, 0), s.unit * size), {CREAM, GOLD});
}

// The bar of a soul's growth begins behind the words about it, and its fill lies a little higher than its trough.
void growthTrough(const Sketch& s) {
  constexpr float WORDS = 166;
  // In a picture 400 wide the trough reaches from 166 to 399.5; a picture must be wider than the
  // words, or nothing is left for it.
  const Shape trough = box({WORDS, 0.5f, s.w - WORDS - 0.5f, s.h - 1}, s.h / 2);
  s.paint.fill(trough, {NIGHT, NAVY});
  s.paint.fill(outline(trough, s.h * 0.1f), {GOLD, DEEP_GOLD});
}

void growthFill(const Sketch& s) {
  const Colour leaf{92, 164, 48, 255};
  // Leaves 6 free above and 2 below: at a height of 30 the fill reaches from 6 to 28. This sets it
  // lower in its own picture, which lies higher than the trough's.
  const Rect within{4, 6, s.w - 8, s.h - 8};
  s.paint.fill(box(within, within.h / 2), {lighter(leaf, 0.12f), darker(leaf, 0.3f)});
}

const RegisterMotifs DRAGON({{"scale", scale},
                             {"yulanbt", stages},
                             {"sl_ztbg", nest},
                             {"sl_ztdan", dragonEgg},
                             {"sl_ztlong", holyDragon},
                             {"lsjh_jinghun", dragonSoul},
                             {"sl_xingbg", paleStar},
                             {"growthtrough", growthTrough},
                             {"growthfill", growthFill}});

}  // namespace
}  // namespace art
