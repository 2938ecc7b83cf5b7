/*
 * Paints a letter closed with a red seal, or open with its sheet sticking out, and registers both
 * under the words that ask for them. Later fills cover earlier ones, so both painters work from
 * back to front.
 */
#include "art/Palette.h"

namespace art {
namespace {

constexpr Colour PAPER{222, 190, 138, 255};

void envelope(const Sketch& s) {
  s.paint.fill(s.shape({{-1, -0.5f}, {1, -0.5f}, {1, 0.75f}, {-1, 0.75f}}), {CREAM, PAPER});
  for (float x : {-1.f, 1.f}) s.paint.fill(stroke(s.at(x, 0.75f), s.at(x * 0.25f, 0.1f), s.unit * 0.06f), WOOD);
}

void sealed(const Sketch& s) {
  envelope(s);
  const auto flap = s.shape({{-1, -0.5f}, {1, -0.5f}, {0, 0.3f}});
  s.paint.fill(flap, {CREAM, PAPER});
  s.paint.fill(outline(flap, s.unit * 0.06f), WOOD);
  s.paint.fill(circle(s.at(0, 0.2f), s.unit * 0.24f), RED);
}

void opened(const Sketch& s) {
  s.paint.fill(s.shape({{-1, -0.5f}, {0, -1}, {1, -0.5f}, {1, 0}, {-1, 0}}), WOOD);
  s.paint.fill(s.shape({{-0.75f, -0.75f}, {0.75f, -0.75f}, {0.75f, 0.2f}, {-0.75f, 0.2f}}), CREAM);
  for (float y : {-0.5f, -0.25f}) s.paint.fill(stroke(s.at(-0.5f, y), s.at(0.5f, y), s.unit * 0.06f), WOOD);
  // The front comes after the sheet, so that it hides the sheet's lower corners.
  s.paint.fill(s.shape({{-1, -0.5f}, {0, 0.25f}, {1, -0.5f}, {1, 0.75f}, {-1, 0.75f}}), {CREAM, PAPER});
}

const RegisterMotifs LETTERS({{"weidu", sealed}, {"yidu", opened}});

}  // namespace
}  // namespace art
