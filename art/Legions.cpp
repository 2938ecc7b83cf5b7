// The emblems of the legions: a shield in its colours, and what it bears.

#include "art/Palette.h"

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

const RegisterMotifs LEGIONS({{"juntuantb", emblem}});

}  // namespace
}  // namespace art
