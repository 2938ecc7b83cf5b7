/*
 * Paints the flower, the egg and the emptied chest of the visits. Flower and egg each have one
 * drawing routine that takes its colours as arguments, so the grey picture has exactly the outline
 * of the coloured one and can lie beneath it. The table at the end registers them, some under two
 * names.
 */
#include "art/Palette.h"

namespace art {
namespace {

// A grey flower and a grey egg lie beneath the gauges: the part that the day still lacks.
constexpr Colour ASH{196, 196, 196, 255}, DARK_ASH{138, 138, 138, 255};

void flowerOf(const Sketch& s, Colour stem, Fill petals, Colour heart) {
  s.paint.fill(stroke(s.at(0, 0), s.at(0.1f, 0.95f), s.unit * 0.12f), stem);
  // Six petals stand 60 degrees apart, 0.42 from the heart. Their neighbours are 0.42 away too,
  // less than two radii of 0.3, so they overlap and hide the top of the stem.
  for (int i = 0; i < 6; ++i) {
    const float turn = float(i) * PI / 3;
    s.paint.fill(circle(s.at(std::sin(turn) * 0.42f, std::cos(turn) * 0.42f - 0.25f), s.unit * 0.3f), petals);
  }
  s.paint.fill(circle(s.at(0, -0.25f), s.unit * 0.24f), heart);
}
void flower(const Sketch& s) {
  flowerOf(s, {70, 160, 70, 255}, {Colour{255, 150, 190, 255}, Colour{224, 70, 130, 255}}, DEEP_GOLD);
}
void flowerToCome(const Sketch& s) { flowerOf(s, DARK_ASH, {ASH, DARK_ASH}, darker(DARK_ASH, 0.3f)); }

void eggOf(const Sketch& s, Fill white, Colour rim, Colour spots) {
  const Point middle = s.at(0, 0.14f);
  // Above the middle y counts for 0.66 of itself, so the shell reaches 0.68 / 0.66 = 1.03 units up
  // but 0.68 down. The result is scaled back by unit, so that edge and outline are measured in
  // pixels.
  const auto shell = [=, unit = s.unit](Point p) {  // rounder below than above
    const float x = (p.x - middle.x) / unit, y = (p.y - middle.y) / unit;
    return (std::hypot(x, y < 0 ? y * 0.66f : y) - 0.68f) * unit;
  };
  s.paint.fill(shell, white);
  s.paint.fill(outline(shell, s.unit * 0.06f), rim);
  for (const auto& [x, y, size] :
       {std::tuple{-0.3f, 0.3f, 0.1f}, {0.26f, 0.1f, 0.13f}, {-0.08f, -0.3f, 0.09f}, {0.16f, 0.52f, 0.07f}})
    s.paint.fill(circle(s.at(x, y), s.unit * size), spots);
}
void egg(const Sketch& s) {
  eggOf(s, {Colour{255, 248, 226, 255}, Colour{222, 182, 130, 255}}, WOOD, {186, 138, 92, 255});
}
void eggToCome(const Sketch& s) { eggOf(s, {ASH, DARK_ASH}, darker(DARK_ASH, 0.3f), DARK_ASH); }

// The visitors' chest, once the gift of the day is out of it.
void emptyChest(const Sketch& s) {
  const auto part = [&](float x, float y, float w, float h, float round, Fill fill) {
    s.paint.fill(box({s.at(x, 0).x, s.at(0, y).y, s.unit * w, s.unit * h}, s.unit * round), fill);
  };
  part(-0.7f, -0.95f, 1.4f, 0.6f, 0.25f, {Colour{214, 60, 184, 255}, Colour{120, 28, 110, 255}});
  // The dark inside covers the lid's lower edge, and the front then covers it from 0 down. What
  // stays dark between them makes the chest look open, so this order matters.
  part(-0.8f, -0.45f, 1.6f, 0.6f, 0.1f, INK);
  part(-0.8f, 0, 1.6f, 0.75f, 0.15f, {Colour{214, 60, 184, 255}, Colour{120, 28, 110, 255}});
  part(-0.8f, -0.04f, 1.6f, 0.14f, 0, {GOLD, DEEP_GOLD});
  for (float x : {-0.62f, 0.48f}) part(x, 0, 0.14f, 0.74f, 0, {GOLD, DEEP_GOLD});
}

const RegisterMotifs VISITS({{"baoxiang2", emptyChest},
                             {"flower", flower},
                             {"xianhua", flower},
                             {"xianhuajingdutiaodi", flowerToCome},
                             {"egg", egg},
                             {"jidan", egg},
                             {"zhajidanjidutiaodi", eggToCome}});

}  // namespace
}  // namespace art
