// They flutter on one spot, and the last picture leads to the first.

#include "art/Brush.h"
#include "art/Moment.h"

namespace art {
namespace {

void butterfly(const Sketch& s) {
  constexpr Colour YELLOW{255, 226, 96, 255}, BLUE{140, 190, 255, 255};
  const bool isBlue = s.says("blue");
  const Colour wings = isBlue ? BLUE : YELLOW;
  const float turn = Moment(s).part * 0.9f * 2 * PI + (isBlue ? 2 : 0);
  const float open = 0.62f + 0.38f * std::cos(2 * turn);  // two beats on the way round
  const Brush b(s.paint, s.at(0.22f * std::sin(turn), 0.12f * std::cos(turn)), s.unit);
  for (const auto& [wider, colour] : {std::pair{0.07f, darker(wings, 0.6f)}, {0.f, wings}})
    for (const float side : {-1.f, 1.f}) {
      b.mark({side * 0.34f * open, -0.2f}, 0.32f * open + wider, 0.34f + wider, colour);
      b.mark({side * 0.25f * open, 0.24f}, 0.23f * open + wider, 0.24f + wider, colour);
    }
  for (const float side : {-1.f, 1.f}) b.mark({side * 0.38f * open, -0.24f}, 0.12f * open, 0.13f, WHITE);
  b.line({{0, -0.34f}, {0, 0.34f}}, 0.13f, INK);
}

const RegisterMotifs BUTTERFLIES({{"butterfly", butterfly}}, "effect");

}  // namespace
}  // namespace art
