// What is found in the world of chaos.

#include "art/Palette.h"

namespace art {
namespace {

// Splinters of something that was whole once.
void debris(const Sketch& s) {
  const Colour colour = ownColour(s);
  const auto splinter = [&](std::initializer_list<Point> corners, float light) {
    const auto shape = s.shape(corners);
    s.paint.fill(shape, {lighter(colour, light), darker(colour, 0.35f)});
    s.paint.fill(outline(shape, s.unit * 0.07f), darker(colour, 0.6f));
  };
  splinter({{-0.2f, -0.85f}, {0.28f, -0.5f}, {0.2f, 0.35f}, {-0.34f, 0.2f}}, 0.5f);
  splinter({{-0.82f, -0.1f}, {-0.4f, -0.3f}, {-0.3f, 0.45f}, {-0.7f, 0.6f}}, 0.2f);
  splinter({{0.36f, -0.2f}, {0.85f, 0.02f}, {0.7f, 0.55f}, {0.3f, 0.4f}}, 0.3f);
  splinter({{-0.3f, 0.52f}, {0.3f, 0.5f}, {0.1f, 0.85f}, {-0.25f, 0.8f}}, 0.1f);
  s.paint.fill(s.shape({{-0.12f, -0.66f}, {0.08f, -0.5f}, {-0.06f, -0.1f}}), Colour{255, 255, 255, 150});
}

// An eight-pointed sign on a chain.
void token(const Sketch& s) {
  s.paint.fill(outline(circle(s.at(0, -0.66f), s.unit * 0.2f), s.unit * 0.09f), {GOLD, DEEP_GOLD});
  s.paint.fill(circle(s.at(0, 0.14f), s.unit * 0.7f), {GOLD, DEEP_GOLD});
  s.paint.fill(circle(s.at(0, 0.14f), s.unit * 0.56f), {Colour{112, 60, 150, 255}, Colour{46, 22, 78, 255}});
  for (const auto& [x, y] : {Point{0.44f, 0}, {0.31f, 0.31f}, {0, 0.44f}, {-0.31f, 0.31f}})
    s.paint.fill(stroke(s.at(-x, 0.14f - y), s.at(x, 0.14f + y), s.unit * 0.09f), GOLD);
  s.paint.fill(circle(s.at(0, 0.14f), s.unit * 0.14f), RED);
}

void clover(const Sketch& s) {
  const Colour leaf{84, 176, 72, 255};
  s.paint.fill(stroke(s.at(0.02f, 0.05f), s.at(0.2f, 0.85f), s.unit * 0.12f), darker(leaf, 0.4f));
  for (const auto& [x, y] : {Point{-0.4f, -0.45f}, {0.4f, -0.45f}, {-0.4f, 0.27f}, {0.4f, 0.27f}}) {
    s.paint.fill(circle(s.at(x, y), s.unit * 0.38f), {lighter(leaf, 0.35f), darker(leaf, 0.25f)});
    s.paint.fill(stroke(s.at(x * 0.3f, -0.09f + (y + 0.09f) * 0.3f), s.at(x * 1.3f, -0.09f + (y + 0.09f) * 1.3f),
                        s.unit * 0.05f),
                 darker(leaf, 0.35f));
  }
}

void drum(const Sketch& s) {
  s.paint.fill(box({s.at(-0.66f, 0).x, s.at(0, -0.3f).y, s.unit * 1.32f, s.unit * 0.95f}, s.unit * 0.2f),
               {RED, darker(RED, 0.55f)});
  for (float x : {-0.44f, 0.f, 0.44f}) {
    s.paint.fill(stroke(s.at(x - 0.2f, -0.2f), s.at(x, 0.56f), s.unit * 0.06f), GOLD);
    s.paint.fill(stroke(s.at(x + 0.2f, -0.2f), s.at(x, 0.56f), s.unit * 0.06f), GOLD);
  }
  s.paint.fill(box({s.at(-0.74f, 0).x, s.at(0, -0.5f).y, s.unit * 1.48f, s.unit * 0.36f}, s.unit * 0.18f),
               {CREAM, Colour{214, 180, 130, 255}});
  for (float x : {-1.f, 1.f}) {
    s.paint.fill(stroke(s.at(x * 0.16f, -0.46f), s.at(x * 0.7f, -0.84f), s.unit * 0.1f), WOOD);
    s.paint.fill(circle(s.at(x * 0.16f, -0.46f), s.unit * 0.13f), lighter(WOOD, 0.3f));
  }
}

void bomb(const Sketch& s) {
  s.paint.fill(circle(s.at(-0.08f, 0.2f), s.unit * 0.62f), {Colour{108, 112, 128, 255}, Colour{30, 32, 42, 255}});
  s.paint.fill(circle(s.at(-0.3f, -0.04f), s.unit * 0.14f), Colour{255, 255, 255, 150});
  s.paint.fill(stroke(s.at(0.26f, -0.32f), s.at(0.46f, -0.6f), s.unit * 0.2f), Colour{70, 72, 86, 255});
  s.paint.fill(stroke(s.at(0.46f, -0.6f), s.at(0.7f, -0.62f), s.unit * 0.07f), CREAM);
  for (const float size : {0.24f, 0.13f})
    s.paint.fill(circle(s.at(0.74f, -0.64f), s.unit * size),
                 size > 0.2f ? Colour{255, 150, 40, 200} : Colour{255, 244, 170, 255});
}

const RegisterMotifs CHAOS({{"debris", debris}, {"token", token}, {"clover", clover}, {"drum", drum}, {"bomb", bomb}});

}  // namespace
}  // namespace art
