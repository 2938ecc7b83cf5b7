// Mooncakes, rockets, and a tree that bears coins.

#include <cmath>

#include "art/Palette.h"

namespace art {
namespace {

// Layers go from back to front: a dark base set 0.1 low, the rim, then the top disc. The crust
// colour is the one thing that differs between cakes, and the shades are made from it.
void cake(const Sketch& s, Colour crust) {
  s.paint.fill(circle(s.at(0, 0.1f), s.unit * 0.86f), {darker(crust, 0.3f), darker(crust, 0.55f)});
  for (int i = 0; i < 12; ++i) {
    // Twelve discs stand 30 degrees apart at 0.72. Their centres are about 0.37 apart and each is
    // 0.4 wide, so neighbours just overlap and the rim has no gaps.
    const float angle = float(i) * PI / 6;
    s.paint.fill(circle(s.at(0.72f * std::cos(angle), 0.72f * std::sin(angle)), s.unit * 0.2f),
                 {lighter(crust, 0.15f), darker(crust, 0.2f)});
  }
  // Must come after the rim: the rim discs reach inwards to 0.52, and this disc of 0.66 hides that
  // part, which leaves a scalloped edge.
  s.paint.fill(circle(s.centre, s.unit * 0.66f), {lighter(crust, 0.3f), crust});
  s.paint.fill(outline(circle(s.centre, s.unit * 0.42f), s.unit * 0.08f), darker(crust, 0.35f));
  s.paint.fill(circle(s.at(0, 0), s.unit * 0.14f), darker(crust, 0.4f));
}

void rocket(const Sketch& s) {
  constexpr int SPARKS = 13;
  const Colour body = ownColour(s);
  for (int i = 0; i < SPARKS; ++i) {
    // The burst is squeezed to 0.6 across and 0.5 up and down, so it is wider than high. With far
    // at 0.55 and an angle of 0, the spark lands 0.33 to the right of the burst's middle, at x
    // 0.63.
    const float angle = float(i) * 2 * PI / SPARKS, far = 0.55f + 0.35f * s.random(i);
    const Point spark = s.at(0.3f + far * std::cos(angle) * 0.6f, -0.45f + far * std::sin(angle) * 0.5f);
    s.paint.fill(stroke(s.at(0.3f, -0.45f), spark, s.unit * 0.04f), Colour{255, 226, 140, 200});
    s.paint.fill(circle(spark, s.unit * 0.07f), lighter(body, 0.3f));
  }
  s.paint.fill(stroke(s.at(-0.5f, 0.5f), s.at(-0.8f, 0.92f), s.unit * 0.08f), WOOD);
  // Starts the body's lower end where the stick begins, and comes after the stick so that it
  // covers the joint.
  s.paint.fill(stroke(s.at(0.05f, -0.25f), s.at(-0.5f, 0.5f), s.unit * 0.36f),
               {lighter(body, 0.25f), darker(body, 0.2f)});
  // The base of this triangle has its middle at (0.06, -0.26), almost exactly the upper end of the
  // body, so the nose has to move whenever the body does.
  s.paint.fill(s.shape({{0.36f, -0.68f}, {0.3f, -0.1f}, {-0.18f, -0.42f}}), {RED, darker(RED, 0.3f)});
}

void paperLantern(const Sketch& s) {
  const auto belly = [&](float wide, float high) { return stroke(s.at(-wide, 0), s.at(wide, 0), s.unit * high); };
  // The cord runs the whole height and comes first, so the belly hides its middle and it shows
  // above and below.
  s.paint.fill(stroke(s.at(0, -0.95f), s.at(0, 0.95f), s.unit * 0.08f), GOLD);
  s.paint.fill(belly(0.2f, 1.3f), darker(RED, 0.5f));
  s.paint.fill(belly(0.2f, 1.2f), {lighter(RED, 0.2f), darker(RED, 0.2f)});
  s.paint.fill(circle(s.centre, s.unit * 0.3f), Colour{255, 214, 120, 150});
  for (const float end : {-0.6f, 0.6f})
    s.paint.fill(stroke(s.at(-0.26f, end), s.at(0.26f, end), s.unit * 0.16f), {GOLD, DEEP_GOLD});
}

void moneyTree(const Sketch& s) {
  s.paint.fill(stroke(s.at(0, 0.9f), s.at(0, 0), s.unit * 0.22f), {WOOD, darker(WOOD, 0.3f)});
  // The typed first entry fixes the element type for the bare braces after it, so whatever is put
  // first needs its type written out.
  for (const auto& [x, y, size] : {std::array{0.f, -0.35f, 0.55f}, {-0.45f, -0.05f, 0.4f}, {0.45f, -0.05f, 0.4f}})
    s.paint.fill(circle(s.at(x, y), s.unit * size), {Colour{120, 190, 90, 255}, Colour{60, 124, 62, 255}});
  for (const auto& [x, y] : {std::pair{-0.5f, -0.1f}, {-0.15f, -0.6f}, {0.2f, -0.2f}, {0.55f, 0.f}, {-0.1f, 0.05f}}) {
    // The packet is centred on x and hangs around y: for (-0.5, -0.1) it runs from -0.61 to -0.39
    // across and from -0.25 to 0.07 down. The coin is then laid at (x, y) itself.
    s.paint.fill(box({s.at(x - 0.11f, y).x, s.at(x, y - 0.15f).y, s.unit * 0.22f, s.unit * 0.32f}, s.unit * 0.04f),
                 {lighter(RED, 0.1f), darker(RED, 0.25f)});
    s.paint.fill(circle(s.at(x, y), s.unit * 0.06f), GOLD);
  }
}

// The painters are local to this file, so this table is the way to reach them. The plus turns a
// lambda into a plain function pointer like the other entries, so such a lambda can't capture
// anything.
const RegisterMotifs FESTIVALS({
    {"mooncake", +[](const Sketch& s) { cake(s, {226, 160, 70, 255}); }},
    {"icedcake", +[](const Sketch& s) { cake(s, {214, 226, 240, 255}); }},
    {"rocket", rocket},
    {"paperlantern", paperLantern},
    {"moneytree", moneyTree},
});

}  // namespace
}  // namespace art
