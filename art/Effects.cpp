#include "art/Palette.h"

namespace art {
namespace {

// Light that bursts from a middle.
void burst(const Sketch& s) {
  const Colour colour = hue(s.random(0), 0.8f, 1);
  for (int i = 0; i < 8; ++i) {
    const float turn = float(i) * float(M_PI) / 4;
    s.paint.fill(stroke(s.at(0, 0), s.at(std::sin(turn) * 0.8f, std::cos(turn) * 0.8f), s.unit * 0.08f),
                 Colour{colour.r, colour.g, colour.b, 170});
  }
  s.paint.fill(circle(s.at(0, 0), s.unit * 0.4f), {Colour{255, 255, 255, 230}, colour});
}

const RegisterMotifs EFFECTS({{"<effect_", burst}});

}  // namespace
}  // namespace art
