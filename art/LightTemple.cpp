#include "art/Palette.h"

namespace art {
namespace {

// Somebody with folded hands, on his pedestal: a great one of gold, a small one of silver.
void statue(const Sketch& s) {
  const bool isGreat = s.says("great");
  const Colour light = isGreat ? Colour{255, 226, 140, 255} : Colour{232, 236, 246, 255},
               dark = isGreat ? DEEP_GOLD : Colour{112, 120, 144, 255};
  const Fill metal{light, dark};
  s.paint.fill(s.shape({{-0.62f, 0.95f}, {-0.5f, 0.6f}, {0.5f, 0.6f}, {0.62f, 0.95f}}), metal);
  s.paint.fill(s.shape({{-0.42f, 0.6f}, {-0.34f, -0.2f}, {0.34f, -0.2f}, {0.42f, 0.6f}}), metal);
  s.paint.fill(circle(s.at(0, -0.14f), s.unit * 0.35f), {light, mix(light, dark, 0.4f)});
  s.paint.fill(circle(s.at(0, -0.58f), s.unit * 0.27f), {light, mix(light, dark, 0.3f)});
  s.paint.fill(stroke(s.at(-0.26f, 0), s.at(0, 0.16f), s.unit * 0.12f), dark);
  s.paint.fill(stroke(s.at(0.26f, 0), s.at(0, 0.16f), s.unit * 0.12f), dark);
  s.paint.fill(stroke(s.at(0, 0.26f), s.at(0, 0.52f), s.unit * 0.08f), dark);
}

const RegisterMotifs TEMPLE({{"statue", statue}});

}  // namespace
}  // namespace art
