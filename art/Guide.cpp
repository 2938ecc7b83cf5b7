// What the guide draws around a control that is to be pressed.

#include "art/Palette.h"

namespace art {
namespace {

void around(const Sketch& s, const Shape& edge) {
  const Shape line = outline(edge, 6), light = outline(edge, 2);
  s.paint.fill([&](Point p) { return line(p) / 3; }, Colour{255, 190, 70, 230});
  s.paint.fill(light, Colour{255, 248, 214, 255});
}

const RegisterMotifs GUIDE({
    {"guidering", +[](const Sketch& s) { around(s, circle(s.centre, s.unit * 0.9f)); }},
    {"guidehole", +[](const Sketch& s) { around(s, box(s.inset(5), 14)); }},
});

}  // namespace
}  // namespace art
