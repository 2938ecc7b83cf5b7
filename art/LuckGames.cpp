// What the games of luck are made of.

#include "art/Palette.h"

namespace art {
namespace {

void roundFrame(const Sketch& s) {
  s.paint.fill(box(s.inset(1), 10), Colour{GOLD.r, GOLD.g, GOLD.b, 36});
  s.paint.fill(outline(box(s.inset(1), 10), 4), {lighter(GOLD, 0.3f), GOLD});
}

// Lies at the foot of the row that counts on a slot machine.
void rowShade(const Sketch& s) {
  // Both colours are the same dark with alpha 0 and 90, so what lies beneath darkens without a
  // visible upper edge.
  s.paint.fill(box({0, 0, s.w, s.h}), {Colour{10, 8, 6, 0}, Colour{10, 8, 6, 90}}, {0, 0, s.w, s.h});
}

void pointer(const Sketch& s) { s.paint.fill(s.shape({{-0.5f, -0.6f}, {0.6f, 0}, {-0.5f, 0.6f}}), {CREAM, GOLD}); }

// The reels turn into the dark above and below that row.
void reelShade(const Sketch& s) {
  // Two bands of 26 percent each leave 48 percent of the height clear.
  const float depth = s.h * 0.26f;
  s.paint.fill(box({0, 0, s.w, depth}), {Colour{10, 8, 6, 190}, Colour{10, 8, 6, 0}}, {0, 0, s.w, depth});
  // The alphas are swapped against the upper band, so that the dark lies at the outer edge again.
  s.paint.fill(box({0, s.h - depth, s.w, depth}), {Colour{10, 8, 6, 0}, Colour{10, 8, 6, 190}},
               {0, s.h - depth, s.w, depth});
  constexpr float EDGE = 2;
  for (const float y : {s.h * 0.19f, s.h * 0.74f})
    s.paint.fill(box({0, y, s.w, EDGE}), Colour{GOLD.r, GOLD.g, GOLD.b, 150});
}

void slots(const Sketch& s) {
  const auto area = [&](float x, float y, float w, float h) {
    const Point from = s.at(x, y);
    return Rect{from.x, from.y, w * s.unit, h * s.unit};
  };
  s.paint.fill(stroke(s.at(0.78f, 0.2f), s.at(0.86f, -0.5f), s.unit * 0.1f), WOOD);
  s.paint.fill(circle(s.at(0.86f, -0.58f), s.unit * 0.13f), {lighter(RED, 0.3f), RED});
  // The ink is 0.06 larger than the red on each side, which leaves it as an outline.
  s.paint.fill(box(area(-0.9f, -0.72f, 1.64f, 1.5f), s.unit * 0.2f), INK);
  s.paint.fill(box(area(-0.84f, -0.66f, 1.52f, 1.38f), s.unit * 0.16f), {lighter(RED, 0.15f), darker(RED, 0.3f)});
  // The windows are 0.4 wide and start 0.46 apart; a coin sits at x + 0.2 and -0.36 + 0.32 =
  // -0.04, the middle of its window.
  for (const float x : {-0.72f, -0.26f, 0.2f}) {
    s.paint.fill(box(area(x, -0.36f, 0.4f, 0.64f), s.unit * 0.06f), {CREAM, darker(CREAM, 0.2f)});
    s.paint.fill(circle(s.at(x + 0.2f, -0.04f), s.unit * 0.14f), {GOLD, DEEP_GOLD});
  }
}

// The fortune cat sits and waves.
void cat(const Sketch& s) {
  const Fill fur{Colour{255, 252, 244, 255}, Colour{226, 214, 200, 255}};
  const auto part = [&](const Shape& shape) {
    // Taking 0.04 units off a distance pushes the edge out by as much, so the ink shows around the
    // fur. As each part brings its own ink, a later one covers the lines of earlier ones where
    // they overlap.
    s.paint.fill([&](Point p) { return shape(p) - s.unit * 0.04f; }, INK);
    s.paint.fill(shape, fur);
  };
  part(stroke(s.at(0.5f, 0.2f), s.at(0.72f, -0.5f), s.unit * 0.26f));
  part(circle(s.at(0, 0.5f), s.unit * 0.56f));
  // The ears come before the head, which hides their inner lower corners.
  for (const float side : {-1.f, 1.f})
    part(s.shape({{side * 0.5f, -0.3f}, {side * 0.46f, -0.92f}, {side * 0.1f, -0.62f}}));
  part(circle(s.at(0, -0.26f), s.unit * 0.5f));
  s.paint.fill(stroke(s.at(-0.3f, 0.18f), s.at(0.3f, 0.18f), s.unit * 0.12f), RED);
  s.paint.fill(circle(s.at(0, 0.26f), s.unit * 0.1f), {lighter(GOLD, 0.3f), GOLD});
  for (const float side : {-1.f, 1.f}) {
    s.paint.fill(stroke(s.at(side * 0.3f, -0.3f), s.at(side * 0.14f, -0.3f), s.unit * 0.06f), INK);
    s.paint.fill(circle(s.at(side * 0.32f, -0.12f), s.unit * 0.07f), Colour{244, 160, 150, 255});
  }
  s.paint.fill(circle(s.at(0, -0.18f), s.unit * 0.05f), RED);
  s.paint.fill(circle(s.at(-0.1f, 0.66f), s.unit * 0.27f), INK);
  s.paint.fill(circle(s.at(-0.1f, 0.66f), s.unit * 0.23f), {lighter(GOLD, 0.35f), GOLD});
}

// The coloured disc ends 0.08 before the ink does, which leaves a dark ring; the pale spot is half
// transparent and takes on the colour beneath.
void ball(const Sketch& s, Fill colour) {
  s.paint.fill(circle(s.centre, s.unit * 0.94f), INK);
  s.paint.fill(circle(s.centre, s.unit * 0.86f), colour);
  s.paint.fill(circle(s.at(-0.34f, -0.46f), s.unit * 0.16f), Colour{255, 255, 255, 130});
}
void freeBall(const Sketch& s) { ball(s, {Colour{112, 130, 178, 255}, Colour{62, 74, 116, 255}}); }
void pickedBall(const Sketch& s) { ball(s, {lighter(RED, 0.25f), darker(RED, 0.15f)}); }
void specialBall(const Sketch& s) { ball(s, {lighter(GOLD, 0.2f), DEEP_GOLD}); }
void emptyBall(const Sketch& s) {
  s.paint.fill(circle(s.centre, s.unit * 0.9f), Colour{NIGHT.r, NIGHT.g, NIGHT.b, 160});
  s.paint.fill(outline(circle(s.centre, s.unit * 0.9f), s.unit * 0.1f), Colour{GOLD.r, GOLD.g, GOLD.b, 150});
}
void balls(const Sketch& s) {
  // The first entry names the tuple type and the others follow it. Balls have a radius of 0.94 *
  // 0.5 = 0.47, so the upper two, 0.88 apart, overlap a little and the later one lies on top.
  for (const auto& [x, y, word] :
       {std::tuple{-0.44f, -0.36f, "ballfree"}, {0.44f, -0.3f, "ballspecial"}, {0, 0.4f, "ballpicked"}}) {
    Sketch one = s;
    one.centre = s.at(x, y);
    one.unit *= 0.5f;
    // Draws by word, so these words must stay the same as in LUCK_GAMES.
    one.show(word);
  }
}

// A stone with a sign cut into it, or with its back up.
void stone(const Sketch& s, bool isOpen) {
  const Colour rock = isOpen ? Colour{150, 158, 176, 255} : Colour{94, 104, 130, 255};
  s.paint.fill(box(s.inset(1), s.unit * 0.22f), INK);
  s.paint.fill(box(s.inset(4), s.unit * 0.18f), {lighter(rock, 0.2f), darker(rock, 0.25f)});
  s.paint.fill(outline(box(s.inset(9), s.unit * 0.14f), 2), darker(rock, 0.4f));
  // An open stone stays bare; what follows is the sign of the covered one.
  if (isOpen) return;
  for (const float turn : {0.f, 1.f, 2.f}) {
    // 2.094 is a third of a full turn and 1.571 a quarter: the first arm points straight up, to
    // (0, -0.44), the others down to the sides, to (0.38, 0.22) and (-0.38, 0.22).
    const float x = 0.44f * std::cos(turn * 2.094f - 1.571f), y = 0.44f * std::sin(turn * 2.094f - 1.571f);
    s.paint.fill(stroke(s.at(0, 0), s.at(x, y), s.unit * 0.1f), hue(0.53f, 0.5f, 1));
    s.paint.fill(circle(s.at(x, y), s.unit * 0.13f), hue(0.53f, 0.35f, 1));
  }
}
void openStone(const Sketch& s) { stone(s, true); }
void coveredStone(const Sketch& s) { stone(s, false); }

const RegisterMotifs LUCK_GAMES({{"roundframe", roundFrame},
                                 {"rowshade", rowShade},
                                 {"reelshade", reelShade},
                                 {"triangle", pointer},
                                 {"luckslots", slots},
                                 {"luckcat", cat},
                                 {"luckballs", balls},
                                 {"ballfree", freeBall},
                                 {"ballpicked", pickedBall},
                                 {"ballspecial", specialBall},
                                 {"ballempty", emptyBall},
                                 {"luckstele", coveredStone},
                                 {"stoneopen", openStone}});

}  // namespace
}  // namespace art
