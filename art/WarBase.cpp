// The war base: its buildings on their plots, the dust of the builders, runes, and the badges of the troops.

#include <array>

#include "art/lands/Props.h"

namespace art {
namespace {

// Paints the war base's plots, buildings, builders' dust, runes and badges, each as a picture
// registered by name. A building is drawn with a brush that knows nothing of its plot; one
// template lays the ground and then sets the building on it. Card and rune find their colour
// through the same rank lookup, so they agree when they are given the same rank. The badge paints
// its own disc and has other motifs, shown by name, put on top.
constexpr Colour GRASS{112, 142, 74, 255}, EARTH{158, 124, 82, 255}, STONE{168, 164, 160, 255}, ROOF{176, 66, 52, 255};

void ground(const Sketch& s, Colour colour) {
  const Rect all = s.inset(3);
  // The darker box is inset by 3 and the lighter one by 6, which leaves a border 3 pixels wide.
  s.paint.fill(box(all, s.unit * 0.16f), darker(colour, 0.45f));
  s.paint.fill(box(s.inset(6), s.unit * 0.14f), {lighter(colour, 0.12f), darker(colour, 0.14f)});
}

// Free to build on: four stakes and a cord.
void plot(const Sketch& s) {
  ground(s, GRASS);
  const Point corners[] = {{-0.55f, -0.4f}, {0.55f, -0.4f}, {0.55f, 0.5f}, {-0.55f, 0.5f}};
  for (size_t i = 0; i < std::size(corners); ++i) {
    // The remainder closes the cord: after corner 3 comes corner 0. The stakes are painted
    // afterwards, so that they stand before it.
    const Point a = corners[i], b = corners[(i + 1) % std::size(corners)];
    s.paint.fill(stroke(s.at(a.x, a.y - 0.1f), s.at(b.x, b.y - 0.1f), s.unit * 0.03f), CREAM);
  }
  for (const Point& each : corners)
    s.paint.fill(stroke(s.at(each.x, each.y - 0.18f), s.at(each.x, each.y + 0.06f), s.unit * 0.09f), WOOD);
}

void yard(const Sketch& s) { s.paint.fill(box(s.inset(0), 18), {darker(GRASS, 0.35f), darker(GRASS, 0.55f)}); }

using Building = void (*)(const Brush&);

void barracks(const Brush& b) { keep(b, STONE, ROOF); }
void runeHall(const Brush& b) { temple(b, {214, 208, 228, 255}, {110, 84, 176, 255}); }
void farm(const Brush& b) {
  mill(b, {236, 222, 196, 255}, ROOF);
  for (float x : {-1.2f, -0.95f, -0.7f, 0.7f, 0.95f, 1.2f}) b.oval({x, -0.2f}, 0.1f, 0.24f, GOLD);
}
void lumberYard(const Brush& b) {
  oldTree(b, {84, 122, 62, 255}, WOOD);
  for (float y : {-0.1f, -0.3f}) b.limb({{0.5f, y}, {1.3f, y}}, 0.2f, 0.2f, WOOD);
}
void mine(const Brush& b) {
  grotto(b, {136, 126, 122, 255}, {255, 190, 90, 255});
  // The cart is painted over the grotto, then its load over the rim, then the wheels over its
  // foot.
  b.plate({{0.5f, -0.1f}, {0.42f, -0.42f}, {1.18f, -0.42f}, {1.1f, -0.1f}}, WOOD);
  for (float x : {0.6f, 0.8f, 1.f}) b.ball({x, -0.48f}, 0.13f, {120, 150, 190, 255});
  for (float x : {0.62f, 0.98f}) b.ball({x, -0.06f}, 0.1f, INK);
}
// A straw man between two fences.
void trainingGround(const Brush& b) {
  for (float x : {-1.2f, -0.9f, 0.9f, 1.2f}) b.limb({{x, 0}, {x, -0.7f}}, 0.12f, 0.1f, WOOD);
  for (float y : {-0.3f, -0.54f}) {
    b.limb({{-1.3f, y}, {-0.8f, y}}, 0.08f, 0.08f, WOOD);
    b.limb({{0.8f, y}, {1.3f, y}}, 0.08f, 0.08f, WOOD);
  }
  // The post goes up first, then arms, body and head cover it, and the target lies on the body.
  b.limb({{0, 0}, {0, -1.3f}}, 0.14f, 0.12f, WOOD);
  b.limb({{-0.6f, -0.96f}, {0.6f, -0.96f}}, 0.16f, 0.16f, GOLD);
  b.oval({0, -0.76f}, 0.3f, 0.42f, GOLD);
  b.ball({0, -1.42f}, 0.24f, GOLD);
  b.mark({0, -0.78f}, 0.16f, 0.16f, RED);
  b.mark({0, -0.78f}, 0.07f, 0.07f, CREAM);
}
void workshop(const Brush& b) {
  // The chimney starts at -0.9, behind the roof that spans -0.76 to -1.3, so it must be painted
  // before the roof to seem to rise out of it.
  b.limb({{0.6f, -0.9f}, {0.6f, -1.7f}}, 0.3f, 0.24f, STONE);
  for (const auto& [x, y, r] : {std::array{0.66f, -1.86f, 0.16f}, {0.84f, -2.02f, 0.2f}})
    b.mark({x, y}, r, r, {90, 84, 90, 170});
  b.plate({{-1, 0}, {-1, -0.8f}, {1, -0.8f}, {1, 0}}, {150, 108, 76, 255});
  b.plate({{-1.2f, -0.76f}, {-0.8f, -1.3f}, {0.8f, -1.3f}, {1.2f, -0.76f}}, {92, 88, 104, 255});
  b.mark({-0.3f, -0.3f}, 0.34f, 0.28f, {255, 170, 60, 255});
  b.plate({{-0.62f, -0.12f}, {-0.5f, -0.34f}, {0.16f, -0.34f}, {0.02f, -0.12f}}, INK);  // an anvil before the fire
}

// The building is a template argument, so each use is a plain function of a sketch, as the table
// needs. The ground has to come first. The brush stands at 0.72 with 0.6 of the unit: a height of
// -1.3 there lands at 0.72 - 0.78 = -0.06 in the sketch.
template <Building BUILDING>
void onItsPlot(const Sketch& s) {
  ground(s, EARTH);
  BUILDING(Brush(s.paint, s.at(0, 0.72f), s.unit * 0.6f));
}

// A hammer comes down in a cloud of dust.
void build(const Sketch& s) {
  const size_t last = s.name.rfind('_');
  // The last number in the name runs from 0 to 9: "build_3" gives a third. Without an underscore
  // the picture is a hammer in mid swing.
  const float part = last == s.name.npos ? 0.5f : float(std::atoi(s.name.c_str() + last + 1)) / 9;
  // The swing grows until part 0.6 and then falls back, both halves meeting at 1. The angle goes
  // from -1.1, raised, to 0.2, just below level, since y grows downwards. A third of the way gives
  // swing 0.56 and an angle of about -0.38. At 0 and at 1 the pose is the same, so the round
  // closes.
  const float swing = part < 0.6f ? part / 0.6f : (1 - part) / 0.4f, turn = -1.1f + 1.3f * swing;
  const Brush b(s.paint, s.at(0, 0.9f), s.unit * 0.7f);
  // The dust rises with the swing. Adding 2 to i keeps the number given to random from going below
  // 0.
  for (int i = -2; i <= 2; ++i)
    b.mark({0.34f * float(i), -0.2f - 0.3f * swing * s.random(unsigned(i + 2))}, 0.3f, 0.22f, {226, 208, 176, 150});
  const Point hand{-0.5f, -0.7f}, head{hand.x + 1.1f * std::cos(turn), hand.y + 1.1f * std::sin(turn)};
  b.limb({hand, head}, 0.12f, 0.1f, WOOD);
  // The brush takes this angle in degrees, while the sine and cosine above need radians.
  b.oval(head, 0.2f, 0.34f, {150, 156, 168, 255}, turn * 180 / PI);
}

// --- runes

Colour rankColour(const Sketch& s) {
  constexpr Colour RANKS[] = {{92, 170, 96, 255}, {84, 140, 214, 255}, {166, 100, 210, 255}, {230, 150, 60, 255}};
  // The first rank that the sketch names wins; with none of the four it is the first colour.
  for (int i = 0; i < 4; ++i)
    if (s.says("rank" + std::to_string(i + 1))) return RANKS[i];
  return RANKS[0];
}

void runeCard(const Sketch& s) {
  const Colour colour = rankColour(s);
  // The frame is what the inner box, inset 8 pixels further, leaves uncovered.
  s.paint.fill(box(s.inset(2), s.unit * 0.14f), {lighter(colour, 0.3f), darker(colour, 0.5f)});
  s.paint.fill(box(s.inset(10), s.unit * 0.1f), {darker(colour, 0.62f), darker(colour, 0.82f)});
  s.paint.fill(circle(s.at(0, -0.04f), s.unit * 0.74f), Colour{colour.r, colour.g, colour.b, 70});
}

// A sign cut into a stone, in the middle of its card: a stem, and branches that no other rune has.
void rune(const Sketch& card) {
  // The copy is made smaller so the stone leaves the card's edge free; it still carries the words
  // that tell the rank.
  Sketch s = card;
  s.unit *= 0.62f;
  s.paint.fill(s.shape({{-0.5f, -0.86f},
                        {0.4f, -0.94f},
                        {0.74f, -0.3f},
                        {0.66f, 0.7f},
                        {0.1f, 0.94f},
                        {-0.66f, 0.74f},
                        {-0.76f, -0.2f}}),
               {Colour{178, 176, 186, 255}, Colour{92, 90, 106, 255}});
  const Colour light = lighter(rankColour(s), 0.45f);
  // Ink goes under a narrower light line, which leaves a dark rim of 0.04 units on each side.
  const auto cut = [&](Point from, Point to) {
    s.paint.fill(stroke(s.at(from.x, from.y), s.at(to.x, to.y), s.unit * 0.17f), INK);
    s.paint.fill(stroke(s.at(from.x, from.y), s.at(to.x, to.y), s.unit * 0.09f), light);
  };
  cut({0, -0.6f}, {0, 0.62f});
  for (unsigned i = 0; i < 3; ++i) {
    // Side and slope are each drawn with a number of their own: 1, 12, 23 for the side and 5, 18,
    // 31 for the slope. The second branch leaves the stem at -0.1 and ends at 0.16 or -0.24.
    const float y = -0.5f + 0.4f * float(i), side = s.random(i * 11 + 1) > 0.5f ? 0.4f : -0.4f;
    cut({0, y}, {side, y + (s.random(i * 13 + 5) > 0.5f ? 0.26f : -0.14f)});
  }
}

// What troops carry, on a badge with a star for each level.
void badge(const Sketch& s) {
  s.paint.fill(circle(s.centre, s.unit * 0.97f), {GOLD, DEEP_GOLD});
  s.paint.fill(circle(s.centre, s.unit * 0.85f), {Colour{90, 104, 150, 255}, NAVY});
  Sketch emblem = s;
  emblem.unit *= 0.58f;
  emblem.centre = s.at(0, -0.06f);
  // More than one emblem would be shown over one another, in this order.
  for (const char* each : {"shield", "lance", "horseshoe", "musket"})
    if (s.says(each)) emblem.show(each);
  // The highest is asked first, and no match means no stars.
  const int stars = s.says("stars3") ? 3 : s.says("stars2") ? 2 : s.says("stars1") ? 1 : 0;
  for (int i = 0; i < stars; ++i) {
    Sketch star = s;
    // The row is centred whatever its length: three stars stand at -0.4, 0 and 0.4, two at -0.2
    // and 0.2.
    star.centre = s.at(0.4f * (float(i) - float(stars - 1) / 2), 0.72f);
    star.unit *= 0.24f;
    star.show("star");
  }
}

// An ear of grain that can be told from afar.
void grain(const Sketch& s) {
  const Brush b(s.paint, s.at(0, 0.96f), s.unit);
  b.line({{0, 0}, {0, -1}}, 0.16f, DEEP_GOLD);
  for (float y : {-0.5f, -0.9f, -1.3f})
    for (float side : {-1.f, 1.f}) b.oval({0.32f * side, y}, 0.2f, 0.36f, GOLD, 36 * side);
  b.oval({0, -1.6f}, 0.22f, 0.32f, GOLD);
}

void logs(const Sketch& s) {
  const Brush b(s.paint, s.at(0, 0.8f), s.unit * 0.9f);
  for (const auto& [x, y] : {std::pair{-0.44f, -0.3f}, {0.44f, -0.3f}, {0.f, -1.f}}) {
    b.ball({x, y}, 0.42f, WOOD);
    b.mark({x, y}, 0.28f, 0.28f, {226, 184, 126, 255});
    b.mark({x, y}, 0.13f, 0.13f, WOOD);
  }
}

void roundShield(const Sketch& s) {
  s.paint.fill(circle(s.centre, s.unit * 0.86f), {GOLD, DEEP_GOLD});
  s.paint.fill(circle(s.centre, s.unit * 0.7f), {lighter(RED, 0.15f), darker(RED, 0.35f)});
  // Four strokes through the centre, 45 degrees apart, make eight spokes. The boss is painted
  // later and hides where they cross.
  for (float turn : {0.f, 1.f, 2.f, 3.f}) {
    const float x = 0.7f * std::cos(turn * PI / 4), y = 0.7f * std::sin(turn * PI / 4);
    s.paint.fill(stroke(s.at(-x, -y), s.at(x, y), s.unit * 0.07f), DEEP_GOLD);
  }
  s.paint.fill(circle(s.centre, s.unit * 0.26f), {GOLD, DEEP_GOLD});
}

void palisade(const Sketch& s) {
  const Brush b(s.paint, s.at(0, 0.86f), s.unit * 0.9f);
  // Stakes are 0.44 wide and stand 0.48 apart, so a narrow gap shows between them. The rail comes
  // last, to lie across them.
  for (float x : {-0.72f, -0.24f, 0.24f, 0.72f})
    b.plate({{x - 0.22f, 0}, {x - 0.22f, -1.3f}, {x, -1.74f}, {x + 0.22f, -1.3f}, {x + 0.22f, 0}}, WOOD);
  b.limb({{-0.96f, -0.6f}, {0.96f, -0.6f}}, 0.14f, 0.14f, CREAM);
}

const RegisterMotifs WAR_BASE{{"warplot", plot},
                              {"waryard", yard},
                              {"warbarracks", onItsPlot<barracks>},
                              {"warrunehall", onItsPlot<runeHall>},
                              {"wartraining", onItsPlot<trainingGround>},
                              {"warfarm", onItsPlot<farm>},
                              {"warlumber", onItsPlot<lumberYard>},
                              {"warmine", onItsPlot<mine>},
                              {"warworkshop", onItsPlot<workshop>},
                              {"warrunecard", runeCard},
                              {"warrune", rune},
                              {"wartroopsbadge", badge},
                              {"wargrain", grain},
                              {"warlogs", logs},
                              {"warpalisade", palisade},
                              {"roundshield", roundShield}};
// Apart from the others because it is registered as an effect.
const RegisterMotifs BUILDERS{{{"build", build}}, "effect"};

}  // namespace
}  // namespace art
