// The emblems of the legions: a shield in its colours, and what it bears.

#include "art/figures/Creature.h"

namespace art {
namespace {

void emblem(const Sketch& s) {
  constexpr struct {
    Colour field;
    const char* charge;
  } ARMS[] = {{{196, 60, 52, 255}, "flame"}, {{44, 92, 170, 255}, "star"},   {{52, 128, 74, 255}, "leaf"},
              {{120, 70, 160, 255}, "moon"}, {{210, 150, 40, 255}, "claws"}, {{40, 130, 140, 255}, "wave"},
              {{90, 90, 104, 255}, "eye"},   {{150, 84, 48, 255}, "bolt"}};
  const auto digit = s.name.find_last_of("12345678");
  const auto& [field, charge] = ARMS[digit == s.name.npos ? 0 : s.name[digit] - '1'];
  const auto shield = [&](float size) {
    return s.shape({{-0.78f * size, -0.85f * size},
                    {0.78f * size, -0.85f * size},
                    {0.74f * size, 0.2f * size},
                    {0, 0.95f * size},
                    {-0.74f * size, 0.2f * size}});
  };
  s.paint.fill(shield(1), {GOLD, DEEP_GOLD});
  s.paint.fill(shield(0.86f), {lighter(field, 0.2f), darker(field, 0.4f)});
  Sketch small = s;
  small.centre = s.at(0, -0.14f);
  small.unit *= 0.5f;
  small.show(charge, "skill");
}

// A tent of the enemy, with a banner; larger ones have towers.
void camp(const Sketch& s) {
  const bool large = s.name.ends_with('2');
  s.paint.fill(circle(s.centre, s.unit * 0.98f), {Colour{120, 96, 70, 255}, Colour{54, 42, 34, 255}});
  for (const float side : {-1.f, 1.f})
    if (large)
      s.paint.fill(s.shape({{0.5f * side, -0.5f}, {0.78f * side, -0.5f}, {0.78f * side, 0.5f}, {0.5f * side, 0.5f}}),
                   Colour{120, 112, 120, 255});
  s.paint.fill(s.shape({{0, -0.62f}, {0.66f, 0.52f}, {-0.66f, 0.52f}}),
               {Colour{210, 80, 60, 255}, Colour{130, 40, 40, 255}});
  s.paint.fill(s.shape({{0, -0.1f}, {0.2f, 0.52f}, {-0.2f, 0.52f}}), Colour{30, 20, 24, 255});
  s.paint.fill(s.shape({{0, -0.95f}, {0.4f, -0.8f}, {0, -0.66f}}), GOLD);
}

void lord(const Sketch& s) {
  s.paint.fill(circle(s.centre, s.unit * 0.98f), {Colour{110, 50, 90, 255}, Colour{30, 16, 40, 255}});
  if (const Creature* who = findCreature(3099)) who->paint(Brush(s.paint, s.at(0, 0.82f), s.unit * 0.74f), who->coat);
}

// A way to the hall: open to the troops, or with its gate shut.
void route(const Sketch& s) {
  const bool shut = s.name.ends_with('2');
  s.paint.fill(circle(s.centre, s.unit * 0.98f), {GOLD, DEEP_GOLD});
  s.paint.fill(circle(s.centre, s.unit * 0.88f), {Colour{150, 190, 120, 255}, Colour{60, 96, 60, 255}});
  s.paint.fill(s.shape({{-0.14f, -0.5f}, {0.14f, -0.5f}, {0.5f, 0.72f}, {-0.5f, 0.72f}}), Colour{196, 164, 116, 255});
  for (const float side : {-1.f, 1.f})
    s.paint.fill(s.shape({{0.3f * side, -0.62f}, {0.62f * side, -0.62f}, {0.62f * side, 0.3f}, {0.3f * side, 0.3f}}),
                 {Colour{150, 146, 160, 255}, Colour{96, 92, 110, 255}});
  if (shut)
    s.paint.fill(s.shape({{-0.32f, -0.4f}, {0.32f, -0.4f}, {0.32f, 0.3f}, {-0.32f, 0.3f}}), {WOOD, darker(WOOD, 0.4f)});
}

const RegisterMotifs LEGIONS(
    {{"jtlhsw_fuben", route}, {"juntuantb", emblem}, {"jtpve_fubenicon", camp}, {"jtpve_ztboss", lord}});

}  // namespace
}  // namespace art
