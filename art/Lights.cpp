// Light that shines behind what is great.

#include "art/Palette.h"

namespace art {
namespace {

// Soft beams of uneven width: warm, or "white", for a window to colour; "faint" ones let see what lies behind.
void beams(const Sketch& s) {
  const float strength = s.says("faint") ? 0.67f : 1;
  const auto cover = [&](Point p) {  // how much of what lies behind is covered
    const float x = (p.x - s.centre.x) / s.unit, y = (p.y - s.centre.y) / s.unit, inwards = 1 - std::hypot(x, y);
    if (inwards <= 0) return 0.f;
    const float turn = std::atan2(y, x), wave = 0.5f + 0.5f * std::sin(11 * turn + 1.1f * std::sin(3 * turn + 1));
    return std::min(1.f, 1.2f * inwards * inwards + 0.5f * inwards * wave * wave) * strength;
  };
  s.paint.fill([&](Point p) { return 0.5f - cover(p); },
               s.says("white") ? Colour{255, 255, 255, 255} : Colour{255, 240, 176, 255});
}

const RegisterMotifs LIGHTS({{"guangxiao", beams}});

}  // namespace
}  // namespace art
