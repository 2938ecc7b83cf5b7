// The gems of the workshop, each kind in a colour of its own, and the stones of the six elements.

#include "art/Palette.h"

namespace art {
namespace {

// A gem's level, from the second one on.
void level(const Sketch& s) {
  // An absent number compares as less than 1, so a gem without a level stays as bare as one of
  // level 1. The text stands at the lower left and is measured by width and height, not by the
  // unit.
  if (const auto level = number(s); level > 1)
    write(s, std::to_string(*level), {s.w * 0.04f, s.h * 0.6f, s.w * 0.4f, s.h * 0.38f});
}

// The colour is part of the type, so that each kind becomes a plain function that fits the table.
// Degrees and percentages are whole numbers: cut<218> has a hue of 218 / 360, about 0.61, with
// 0.75 and 0.9 by default. The divisors must stay floats, or the fractions would be cut to 0.
template <int degrees, int strength = 75, int light = 90>
void cut(const Sketch& s) {
  gem(s, hue(degrees / 360.f, strength / 100.f, light / 100.f));
  level(s);
}

// A gem that beats.
template <int degrees>
void heart(const Sketch& s) {
  const Colour colour = hue(degrees / 360.f, 0.85f, 0.9f);
  // The lobes reach 0.08 beyond the middle, so they meet without a gap; the body then covers their
  // lower parts.
  for (const float x : {-0.36f, 0.36f})
    s.paint.fill(circle(s.at(x, -0.3f), s.unit * 0.44f), {lighter(colour, 0.3f), colour});
  s.paint.fill(s.shape({{-0.76f, -0.12f}, {0, -0.3f}, {0.76f, -0.12f}, {0, 0.88f}}), {colour, darker(colour, 0.4f)});
  s.paint.fill(s.shape({{-0.3f, -0.3f}, {0, -0.5f}, {0.3f, -0.3f}, {0, 0.3f}}), lighter(colour, 0.5f));
  level(s);
}

template <int degrees, int strength, int light>
void element(const Sketch& s) {
  const Colour colour = hue(degrees / 360.f, strength / 100.f, light / 100.f);
  s.paint.fill(circle(s.at(0, 0), s.unit * 0.86f), {lighter(colour, 0.35f), darker(colour, 0.45f)});
  // Two triangles, one the mirror of the other, make a star of six points. The second hides the
  // middle of the first, of which three tips remain.
  s.paint.fill(s.shape({{0, -0.62f}, {0.54f, 0.3f}, {-0.54f, 0.3f}}), lighter(colour, 0.55f));
  s.paint.fill(s.shape({{0, 0.62f}, {0.54f, -0.3f}, {-0.54f, -0.3f}}), {lighter(colour, 0.2f), colour});
  s.paint.fill(circle(s.at(-0.3f, -0.42f), s.unit * 0.12f), CREAM);
}

// The last two kinds beat and take just a hue; their strength and light are fixed in heart.
const RegisterMotifs GEMS{
    {"gemkind1", cut<218>},          {"gemkind2", cut<352, 85, 60>}, {"gemkind3", cut<275>},
    {"gemkind4", cut<200, 12, 98>},  {"gemkind5", cut<46, 85, 98>},  {"gemkind6", cut<320, 25, 98>},
    {"gemkind7", cut<180, 55, 95>},  {"gemkind8", cut<140, 70, 65>}, {"gemkind9", cut<235, 90, 60>},
    {"gemkind10", cut<330, 75, 85>}, {"gemkind11", cut<28, 90, 90>}, {"gemkind12", cut<172, 85, 75>},
    {"gemkind13", cut<260, 25, 35>}, {"gemkind14", heart<20>},       {"gemkind15", heart<350>}};
const RegisterMotifs ELEMENTS{{"elementearth", element<30, 65, 65>}, {"elementwater", element<210, 80, 85>},
                              {"elementfire", element<8, 85, 90>},   {"elementwind", element<150, 50, 85>},
                              {"elementlight", element<50, 45, 98>}, {"elementdark", element<275, 70, 50>}};

}  // namespace
}  // namespace art
