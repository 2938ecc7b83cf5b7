// The smithy above all that the workshop can do.

#include "art/lands/Props.h"

namespace art {
namespace {

constexpr Colour STONE{104, 80, 72, 255}, IRON{96, 104, 124, 255}, FIRE{255, 150, 50, 255};

void anvil(const Brush& b) {
  // The origin is on the floor and height is negative. The parts overlap a little, as the foot
  // ends at -0.35 and the waist begins at -0.3, so that no gap shows.
  b.plate({{-0.7f, 0}, {0.7f, 0}, {0.4f, -0.35f}, {-0.4f, -0.35f}}, IRON);
  b.plate({{-0.3f, -0.3f}, {0.3f, -0.3f}, {0.35f, -0.8f}, {-0.35f, -0.8f}}, IRON);
  b.plate({{-1.5f, -1.2f}, {1, -1.2f}, {1, -0.8f}, {-0.7f, -0.75f}}, lighter(IRON, 0.2f));
  b.plate({{-0.8f, -1.38f}, {1.5f, -1.38f}, {1.7f, -1.29f}, {1.5f, -1.2f}, {-0.8f, -1.2f}}, FIRE);  // a blade in work
}

void hearth(const Brush& b) {
  b.plate({{-1.5f, 0}, {1.5f, 0}, {1.2f, -2.2f}, {-1.2f, -2.2f}}, STONE);
  // From the dark opening to the core of the fire, each mark is smaller and sits lower than the
  // one before, so the order must stay.
  b.mark({0, -0.7f}, 0.9f, 0.7f, INK);
  b.mark({0, -0.5f}, 0.7f, 0.45f, RED);
  b.mark({0, -0.4f}, 0.45f, 0.3f, FIRE);
}

void forge(const Sketch& s) {
  const Shape room = box({0, 0, s.w, s.h}, 10);
  s.paint.fill(room, {darker(STONE, 0.2f), darker(STONE, 0.6f)});
  // The bricks run over the edges of the room; the clip cuts them off at its rounded corners until
  // it is lifted at the end.
  s.paint.clip(room);
  const float brick = s.h / 4, unit = s.h * 0.4f, floor = s.h * 0.92f;
  // A brick is twice as long as it is high, and odd rows begin half a brick to the left. At a
  // height of 200 the rows are 50 high, the bricks 100 long, and the second row starts at -50.
  for (int row = 0; row < 4; ++row)
    for (float x = row % 2 ? -brick : 0; x < s.w; x += 2 * brick)
      s.paint.fill(outline(box({x, brick * float(row), 2 * brick, brick}, 3), 2), Colour{20, 12, 14, 90});
  for (float x : {0.07f, 0.36f, 0.64f, 0.93f}) torch(Brush(s.paint, {s.w * x, floor}, unit * 0.8f), IRON, FIRE);
  hearth(Brush(s.paint, {s.w * 0.21f, floor}, unit));
  anvil(Brush(s.paint, {s.w * 0.5f, floor}, unit));
  for (float x : {0.75f, 0.8f, 0.85f})
    crystal(Brush(s.paint, {s.w * x, floor}, unit * 0.7f), {120, 190, 255, 255}, CREAM);
  s.paint.clip({});
}

// Two things become one: "mergedfrom mask".
void merged(const Sketch& s) {
  // In "mergedfrom mask" the space is at index 10, so the rest from index 11 is "mask".
  const std::string what = s.words.substr(s.words.find(' ') + 1);
  constexpr struct {
    float x, y, size;
  } PARTS[] = {{-0.56f, -0.56f, 0.4f}, {0.56f, -0.56f, 0.4f}, {0, 0.34f, 0.64f}};
  for (const auto& [x, y, size] : PARTS) {
    // Centre and unit change, but width and height stay those of the whole sketch; a motif that
    // measures by these does not shrink.
    Sketch part = s;
    part.centre = s.at(x, y);
    part.unit *= size;
    part.show(what);
  }
}

// A gem in its socket.
void inset(const Sketch& s) {
  // The dark disc covers all but a rim of 0.18, which is left as the setting.
  s.paint.fill(circle(s.centre, s.unit * 0.96f), {GOLD, DEEP_GOLD});
  s.paint.fill(circle(s.centre, s.unit * 0.78f), INK);
  Sketch jewel = s;
  jewel.unit *= 0.66f;
  gem(jewel, RED);
}

const RegisterMotifs FORGE({{"forge", forge}, {"mergedfrom", merged}, {"inset", inset}});

}  // namespace
}  // namespace art
