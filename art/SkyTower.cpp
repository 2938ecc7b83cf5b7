// The sky tower. Its storeys fit on one another, as often as they are needed.

#include "art/Palette.h"

namespace art {
namespace {

constexpr Colour STONE{196, 186, 208, 255}, SHADE{96, 86, 130, 255}, GLOW{255, 220, 130, 255};

void storey(const Sketch& s) {
  // Takes parts of the width and height, not units, so the storey stretches with its sketch. The
  // wall goes from the very top to the very bottom, which lets storeys join.
  const auto at = [&](float x, float y, float w, float h) { return Rect{s.w * x, s.h * y, s.w * w, s.h * h}; };
  s.paint.fill(box(at(0.12f, 0, 0.76f, 1)), {STONE, darker(STONE, 0.12f)}, at(0.12f, 0, 0.76f, 1));
  s.paint.fill(box(at(0.66f, 0, 0.22f, 1)), Colour{60, 50, 96, 70});
  for (int row = 0; row < 14; ++row)
    for (int stone = 0; stone < 5; ++stone) {
      // Odd rows are shifted by about half a stone. Their last stone would start at 0.81 and is
      // skipped; in even rows it starts at 0.74 and ends at 0.87, inside the wall's edge at 0.88.
      // The number of rows is even, so the pattern carries on into the next storey.
      const float x = 0.14f + 0.15f * float(stone) + (row % 2 ? 0.07f : 0);
      if (x > 0.76f) continue;
      s.paint.fill(outline(box(at(x, float(row) / 14 + 0.006f, 0.13f, 0.058f), 3), 1.5f), Colour{96, 86, 130, 60});
    }
  for (const auto& [x, y] : {std::pair{0.28f, 0.34f}, {0.5f, 0.3f}, {0.72f, 0.34f}}) {  // windows
    const float half = s.w * 0.055f, top = s.h * y;
    // The larger, dark shape comes first and remains as a frame around the lit one.
    for (const auto& [size, colour] : {std::pair{1.35f, SHADE}, {1.f, GLOW}}) {
      const Shape arch = circle({s.w * x, top}, half * size);
      const Shape frame = box({s.w * x - half * size, top, 2 * half * size, s.h * 0.13f * size});
      // The smaller distance joins circle and box into one window with a round top. Both hang on
      // the same top line, which is the circle's middle.
      s.paint.fill([=](Point p) { return std::min(arch(p), frame(p)); }, {lighter(colour, 0.2f), colour});
    }
  }
  s.paint.fill(box(at(0.02f, 0.72f, 0.96f, 0.075f), 8), {lighter(STONE, 0.3f), SHADE}, at(0.02f, 0.72f, 0.96f, 0.075f));
  // The posts end at 0.72, right where the ledge begins, and the rail drawn afterwards covers
  // their tops at 0.645.
  for (int column = 0; column < 9; ++column)  // the balcony
    s.paint.fill(box(at(0.05f + 0.105f * float(column), 0.645f, 0.05f, 0.075f), 4), {lighter(STONE, 0.2f), STONE});
  s.paint.fill(box(at(0.02f, 0.628f, 0.96f, 0.022f), 5), {GOLD, DEEP_GOLD});
}

void highSky(const Sketch& s) {
  // A negative inset pushes the edges outside the sketch, so no rim of the sky shows.
  s.paint.fill(box(s.inset(-1)), {Colour{40, 58, 130, 255}, Colour{236, 176, 160, 255}}, {0, 0, s.w, s.h});
  for (int i = 0; i < 70; ++i) {
    // Numbers 90 to 159 serve the heights and 0 to 69 the places across, so the two don't repeat
    // each other and the stars don't fall into a line.
    const float y = s.h * 0.6f * s.random(i + 90);
    // Stars fade towards the horizon: alpha is 220 at the top and 40 at 0.6 of the height. Below
    // about 0.73 it would turn negative, which eight bits can't hold, so the limit on y matters
    // here.
    s.paint.fill(circle({s.w * s.random(i), y}, 1 + s.random(i + 40)),
                 Colour{255, 250, 220, uint8_t(220 - y / s.h * 300)});
  }
}

// Painted at once: laid one over another, its puffs would show through each other.
void cloudBank(const Sketch& s) {
  s.paint.fill(
      [&](Point p) {
        // Starts far outside; each circle can then bring the distance down, and the smallest one
        // joins the puffs into a single shape.
        float near = s.w;
        for (int i = 0; i < 14; ++i) {
          // Asked anew for each point, so random must give the same number for the same i, or the
          // puffs would fall apart. The largest radius, 0.38, reaches from 0.24 of the height to
          // the bottom, which is the area given to the fill.
          const float x = s.w * (0.1f + 0.8f * float(i) / 13), high = s.h * (0.2f + 0.18f * s.random(i));
          near = std::min(near, circle({x, s.h * 0.62f}, high)(p));
        }
        return near;
      },
      {Colour{255, 255, 255, 235}, Colour{220, 214, 240, 150}}, {0, s.h * 0.24f, s.w, s.h * 0.76f});
}

// A bridge of stone from one edge to the other.
void bridge(const Sketch& s) {
  const auto at = [&](float x, float y, float w, float h) { return Rect{s.w * x, s.h * y, s.w * w, s.h * h}; };
  for (int arch = 0; arch < 4; ++arch) {
    const Rect pier = at(0.02f + 0.25f * float(arch), 0.42f, 0.21f, 0.58f);
    // The circle's middle lies on the pier's lower edge, so its upper half alone cuts into the
    // stone and leaves a round arch.
    const Shape stone = box(pier), opening = circle({pier.x + pier.w / 2, pier.bottom()}, pier.w * 0.36f);
    s.paint.fill(without(stone, opening), {STONE, darker(STONE, 0.35f)}, pier);
  }
  // The deck comes after the piers and starts higher, at 0.26, so it hides their tops at 0.42 and
  // closes the gaps between them.
  s.paint.fill(box(at(0, 0.26f, 1, 0.2f)), {lighter(STONE, 0.2f), darker(STONE, 0.15f)}, at(0, 0.26f, 1, 0.2f));
  for (int post = 0; post < 17; ++post)
    s.paint.fill(box(at(0.006f + 0.061f * float(post), 0.08f, 0.02f, 0.2f), 3), {lighter(STONE, 0.3f), SHADE});
  s.paint.fill(box(at(0, 0.04f, 1, 0.06f), 3), {GOLD, DEEP_GOLD});
}

void sunBeams(const Sketch& s) {
  for (int beam = 0; beam < 7; ++beam) {
    // Beams start 0.07 apart and land 0.32 apart, so they fan out: the first goes from 0.3 to
    // -0.5, the fourth from 0.51 to 0.46, almost upright. The shared area in the fill makes them
    // fade over the same height.
    const float from = s.w * (0.3f + 0.07f * float(beam)), to = s.w * (-0.5f + 0.32f * float(beam));
    s.paint.fill(polygon({{from, 0}, {from + s.w * 0.04f, 0}, {to + s.w * 0.16f, s.h}, {to, s.h}}),
                 {Colour{255, 246, 200, 150}, Colour{255, 236, 170, 0}}, {0, 0, s.w, s.h});
  }
}

const RegisterMotifs TOWER({{"towerstorey", storey},
                            {"highsky", highSky},
                            {"cloudbank", cloudBank},
                            {"towerbridge", bridge},
                            {"sunbeams", sunBeams}});

}  // namespace
}  // namespace art
