// Rings, and the signs of those who exchange them.

#include "art/Palette.h"

namespace art {
namespace {

// Paints pairs of rings, the cushions they lie on and the two signs for man and woman. Rings and
// cushions each have one routine that takes the colour, with thin wrappers that fit the table at
// the end. That table gives both kinds of ring two names.
void rings(const Sketch& s, Colour metal, bool stones) {
  // The right ring goes first, so the left one lies over it where they cross.
  for (const float side : {1.f, -1.f})
    s.paint.fill(outline(circle(s.at(side * 0.3f, 0.26f), s.unit * 0.48f), s.unit * 0.15f),
                 {lighter(metal, 0.5f), darker(metal, 0.2f)});
  if (!stones) return;
  // The stones come after both rings, so that neither ring covers them. A stone's tip at -0.18
  // reaches just below the ring's top, at 0.26 - 0.48 = -0.22, and so sits on the metal.
  for (const float side : {1.f, -1.f})
    s.paint.fill(s.shape({{side * 0.3f - 0.26f, -0.56f},
                          {side * 0.3f - 0.14f, -0.76f},
                          {side * 0.3f + 0.14f, -0.76f},
                          {side * 0.3f + 0.26f, -0.56f},
                          {side * 0.3f, -0.18f}}),
                 {Colour{255, 255, 255, 255}, Colour{110, 200, 250, 255}});
}
// A cushion of that colour, with a tassel at each corner.
void cushion(const Sketch& s, Colour silk) {
  // Painted before the silk, which covers the inner part of each tassel.
  for (const Point corner : {Point{-0.84f, -0.7f}, {0.84f, -0.7f}, {-0.84f, 0.7f}, {0.84f, 0.7f}})
    s.paint.fill(circle(s.at(corner.x, corner.y), s.unit * 0.12f), GOLD);
  // The middle of each side is drawn in by 0.08, from 0.7 to 0.62 and from 0.84 to 0.76, so the
  // corners stand out.
  s.paint.fill(s.shape({{-0.84f, -0.7f},
                        {0, -0.62f},
                        {0.84f, -0.7f},
                        {0.76f, 0},
                        {0.84f, 0.7f},
                        {0, 0.62f},
                        {-0.84f, 0.7f},
                        {-0.76f, 0}}),
               {lighter(silk, 0.15f), darker(silk, 0.35f)});
}
void blueCushion(const Sketch& s) { cushion(s, {70, 96, 170, 255}); }
void redCushion(const Sketch& s) { cushion(s, {168, 40, 72, 255}); }

void silverRings(const Sketch& s) { rings(s, {190, 200, 214, 255}, false); }
void diamondRings(const Sketch& s) { rings(s, GOLD, true); }

// A ring with an arrow that leads up from it, or a cross below it.
void man(const Sketch& s) {
  const Colour blue{90, 170, 250, 255};
  s.paint.fill(outline(circle(s.at(-0.2f, 0.2f), s.unit * 0.46f), s.unit * 0.18f), blue);
  // The shaft starts where the ring's line passes, up and to the right of its centre, so no gap
  // shows. Both barbs end at the same corner by its tip.
  s.paint.fill(stroke(s.at(0.16f, -0.16f), s.at(0.7f, -0.7f), s.unit * 0.18f), blue);
  s.paint.fill(stroke(s.at(0.26f, -0.72f), s.at(0.72f, -0.72f), s.unit * 0.18f), blue);
  s.paint.fill(stroke(s.at(0.72f, -0.26f), s.at(0.72f, -0.72f), s.unit * 0.18f), blue);
}
void woman(const Sketch& s) {
  const Colour pink{250, 130, 190, 255};
  s.paint.fill(outline(circle(s.at(0, -0.3f), s.unit * 0.46f), s.unit * 0.18f), pink);
  // The ring's lowest point is at -0.3 + 0.46 = 0.16, and half the line's width bridges the rest
  // of the way to 0.2.
  s.paint.fill(stroke(s.at(0, 0.2f), s.at(0, 0.86f), s.unit * 0.18f), pink);
  s.paint.fill(stroke(s.at(-0.3f, 0.54f), s.at(0.3f, 0.54f), s.unit * 0.18f), pink);
}

const RegisterMotifs WEDDING({{"silverring", silverRings},
                              {"jhxt_jiezhi02", silverRings},
                              {"diamondring", diamondRings},
                              {"jhxt_jiezhi01", diamondRings},
                              {"jhxt_jiezhibg02", blueCushion},
                              {"jhxt_jiezhibg01", redCushion},
                              {"jhxt_xingbie01", woman},
                              {"jhxt_xingbie02", man}});

}  // namespace
}  // namespace art
