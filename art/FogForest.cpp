// The fog forest: its way in, and the doors between its layers.

#include "art/figures/Creature.h"

namespace art {
namespace {

void wayIn(const Sketch& s) {
  s.paint.fill(box(s.inset(1), s.unit * 0.2f), {Colour{70, 110, 110, 255}, Colour{24, 44, 52, 255}});
  for (const auto& [x, high, shade] : {std::tuple{-0.5f, 1.5f, 0.2f}, {0.5f, 1.6f, 0.3f}, {0.f, 1.2f, 0.45f}}) {
    const Colour leaves = darker({90, 150, 110, 255}, shade);
    s.paint.fill(s.shape({{x, 0.8f - high}, {x + 0.42f, 0.7f}, {x - 0.42f, 0.7f}}), {lighter(leaves, 0.2f), leaves});
  }
  for (const float y : {0.2f, 0.55f})
    s.paint.fill(stroke(s.at(-0.8f, y), s.at(0.8f, y + 0.08f), s.unit * 0.16f), Colour{230, 240, 240, 130});
}

// The forest's points: a leaf, so that nobody takes them for coins.
void point(const Sketch& s) {
  disc(s, {58, 116, 104, 255});
  Sketch leaf = s;
  leaf.unit *= 0.5f;
  leaf.show("leaf", "skill");
}
const RegisterMotifs FOREST({{"menu_fogforest", wayIn}, {"jinbi_forest", point}});

// Two old trunks that lean together over the dark.
void door(const Brush& b, const Coat& c) {
  b.oval({0, -0.95f}, 0.62f, 0.95f, c.third);
  for (const float side : {-1.f, 1.f}) {
    b.limb({{0.72f * side, -0.2f}, {0.76f * side, -1}, {0.3f * side, -1.9f}, {-0.2f * side, -2.1f}}, 0.36f, 0.18f,
           c.main);
    b.limb({{0.7f * side, -1.2f}, {0.92f * side, -1.6f}}, 0.14f, 0.05f, c.main);
    for (const float y : {-0.5f, -1.1f}) b.ball({0.8f * side, y}, 0.13f, c.second);
  }
  b.ball({0, -1.9f}, 0.2f, GOLD);
}
const RegisterCreatures DOORS(
    {{902, door, {{96, 70, 50, 255}, {90, 150, 80, 255}, {16, 20, 30, 255}}, 0.74f, {0, -1}}});

}  // namespace
}  // namespace art
