// The world of chaos, islands in a whirl, and what is found there.

#include <cmath>

#include "art/Moment.h"
#include "art/lands/Props.h"

namespace art {
namespace {

// Splinters of something that was whole once.
void debris(const Sketch& s) {
  const Colour colour = ownColour(s);
  // Corners are in units around the centre. The outline goes over the fill, and the light differs
  // from piece to piece so that they don't look like one body.
  const auto splinter = [&](std::initializer_list<Point> corners, float light) {
    const auto shape = s.shape(corners);
    s.paint.fill(shape, {lighter(colour, light), darker(colour, 0.35f)});
    s.paint.fill(outline(shape, s.unit * 0.07f), darker(colour, 0.6f));
  };
  splinter({{-0.2f, -0.85f}, {0.28f, -0.5f}, {0.2f, 0.35f}, {-0.34f, 0.2f}}, 0.5f);
  splinter({{-0.82f, -0.1f}, {-0.4f, -0.3f}, {-0.3f, 0.45f}, {-0.7f, 0.6f}}, 0.2f);
  splinter({{0.36f, -0.2f}, {0.85f, 0.02f}, {0.7f, 0.55f}, {0.3f, 0.4f}}, 0.3f);
  splinter({{-0.3f, 0.52f}, {0.3f, 0.5f}, {0.1f, 0.85f}, {-0.25f, 0.8f}}, 0.1f);
  // A glint on the largest splinter, hence after it.
  s.paint.fill(s.shape({{-0.12f, -0.66f}, {0.08f, -0.5f}, {-0.06f, -0.1f}}), Colour{255, 255, 255, 150});
}

// An eight-pointed sign on a chain.
void token(const Sketch& s) {
  // The ring comes first: it reaches down to -0.46 and the disc up to -0.56, so the disc covers
  // its lower end and the two look joined.
  s.paint.fill(outline(circle(s.at(0, -0.66f), s.unit * 0.2f), s.unit * 0.09f), {GOLD, DEEP_GOLD});
  s.paint.fill(circle(s.at(0, 0.14f), s.unit * 0.7f), {GOLD, DEEP_GOLD});
  s.paint.fill(circle(s.at(0, 0.14f), s.unit * 0.56f), {Colour{112, 60, 150, 255}, Colour{46, 22, 78, 255}});
  // Four strokes through the middle of the disc make eight points. The diagonal 0.31 is about 0.44
  // divided by the root of 2, so all of them are equally long.
  for (const auto& [x, y] : {Point{0.44f, 0}, {0.31f, 0.31f}, {0, 0.44f}, {-0.31f, 0.31f}})
    s.paint.fill(stroke(s.at(-x, 0.14f - y), s.at(x, 0.14f + y), s.unit * 0.09f), GOLD);
  s.paint.fill(circle(s.at(0, 0.14f), s.unit * 0.14f), RED);
}

void clover(const Sketch& s) {
  const Colour leaf{84, 176, 72, 255};
  // Drawn before the leaves, which hide where it begins.
  s.paint.fill(stroke(s.at(0.02f, 0.05f), s.at(0.2f, 0.85f), s.unit * 0.12f), darker(leaf, 0.4f));
  for (const auto& [x, y] : {Point{-0.4f, -0.45f}, {0.4f, -0.45f}, {-0.4f, 0.27f}, {0.4f, 0.27f}}) {
    s.paint.fill(circle(s.at(x, y), s.unit * 0.38f), {lighter(leaf, 0.35f), darker(leaf, 0.25f)});
    // Veins spread from the middle of the four leaves, which lies at -0.09, halfway between -0.45
    // and 0.27. For the leaf at 0.4, 0.27 the vein runs from 0.12, 0.018 to 0.52, 0.378, so it
    // passes through the centre of the leaf.
    s.paint.fill(stroke(s.at(x * 0.3f, -0.09f + (y + 0.09f) * 0.3f), s.at(x * 1.3f, -0.09f + (y + 0.09f) * 1.3f),
                        s.unit * 0.05f),
                 darker(leaf, 0.35f));
  }
}

void drum(const Sketch& s) {
  s.paint.fill(box({s.at(-0.66f, 0).x, s.at(0, -0.3f).y, s.unit * 1.32f, s.unit * 0.95f}, s.unit * 0.2f),
               {RED, darker(RED, 0.55f)});
  // Three cords in the form of a V, side by side, reaching 0.64 to either side and so staying on
  // the body, which ends at 0.66.
  for (float x : {-0.44f, 0.f, 0.44f}) {
    s.paint.fill(stroke(s.at(x - 0.2f, -0.2f), s.at(x, 0.56f), s.unit * 0.06f), GOLD);
    s.paint.fill(stroke(s.at(x + 0.2f, -0.2f), s.at(x, 0.56f), s.unit * 0.06f), GOLD);
  }
  // The skin spans -0.5 to -0.14 and covers the upper ends of the cords, which start at -0.2; it
  // has to come after them.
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
  // The fuse starts where the neck ends, and the spark sits at its far end.
  s.paint.fill(stroke(s.at(0.46f, -0.6f), s.at(0.7f, -0.62f), s.unit * 0.07f), CREAM);
  // The wide orange glow first, then the pale core on top of it.
  for (const float size : {0.24f, 0.13f})
    s.paint.fill(circle(s.at(0.74f, -0.64f), s.unit * size),
                 size > 0.2f ? Colour{255, 150, 40, 200} : Colour{255, 244, 170, 255});
}

// The sign of a grade of guilt, which ends the motif.
void guilt(const Sketch& s) {
  // Without words the grade is 1, and any ending other than 2 or 3 gets the colour of grade 1 as
  // well.
  const char grade = s.words.empty() ? '1' : s.words.back();
  const Colour ground = grade == '3'   ? Colour{122, 40, 170, 255}
                        : grade == '2' ? Colour{190, 44, 40, 255}
                                       : Colour{206, 128, 40, 255};
  s.paint.fill(circle(s.centre, s.unit * 0.95f), {GOLD, DEEP_GOLD});
  s.paint.fill(circle(s.centre, s.unit * 0.82f), {ground, darker(ground, 0.5f)});
  // Works on a copy, as the sketch itself is constant; at 0.7 of the unit the skull leaves the
  // coloured disc visible around it.
  Sketch skull = s;
  skull.unit *= 0.7f;
  skull.show("braveskull");
}

// How full a place is: a strip below what is written there.
void crowd(const Sketch& s) {
  constexpr float STRIP = 4, EDGE = 4;
  Rect place = s.inset(EDGE);
  // Has to precede the change of height, as it needs the old one. An area from 4 to 44 gives a
  // strip from 42 to 46, half of it below the area.
  place.y += place.h + EDGE / 2 - STRIP;
  place.h = STRIP;
  s.paint.fill(box(place, STRIP / 2), {Colour{140, 180, 255, 255}, Colour{80, 110, 200, 255}});
}

// --- the world

void whirl(const Sketch& s, Point middle, float reach, int arms) {
  // Each arm is a spiral of 59 overlapping discs that makes 0.8 of a turn on its way out, pressed
  // to 0.8 of its height. The discs grow and fade outwards: halfway, with a reach of 100, one lies
  // 50 out with a radius of 6.5 and an opacity of 58, against nearly 90 near the middle.
  constexpr int STEPS = 60;
  for (int arm = 0; arm < arms; ++arm)
    for (int i = 1; i < STEPS; ++i) {
      // Counting starts at 1, so no disc lies exactly on the middle, where those of all arms would
      // pile up.
      const float part = float(i) / STEPS, turn = 2 * PI * (float(arm) / float(arms) + part * 0.8f);
      const Point at{middle.x + reach * part * std::cos(turn), middle.y + reach * part * 0.8f * std::sin(turn)};
      const float size = reach * (0.02f + 0.09f * part);
      const Colour light = mix({250, 170, 255, 255}, {90, 60, 190, 255}, part);
      s.paint.fill(circle(at, size), Colour{light.r, light.g, light.b, uint8_t(90 * (1 - part * 0.7f))},
                   {at.x - size, at.y - size, 2 * size, 2 * size});
    }
}

void world(const Sketch& s) {
  s.paint.fill(box(s.inset(-1)), {Colour{22, 14, 52, 255}, Colour{74, 34, 96, 255}});
  whirl(s, {s.w / 2, s.h * 0.47f}, s.h * 0.62f, 5);
  for (unsigned i = 0; i < 90; ++i) {
    // Separate numbers for x, y and size, 0 to 179 for the places and from 300 on for the sizes,
    // keep the size of a star from depending on where it lies.
    const Point star{s.w * s.random(i * 2), s.h * s.random(i * 2 + 1)};
    // As long as random() doesn't exceed 1, the radius is at most 2.6, which the rectangle of 3 to
    // each side holds.
    s.paint.fill(circle(star, 1 + 1.6f * s.random(i + 300)), Colour{255, 244, 220, 200},
                 {star.x - 3, star.y - 3, 6, 6});
  }
}

// A few small clouds far apart, so that the land below them is to be seen.
void mist(const Sketch& s) {
  for (unsigned i = 0; i < 4; ++i) {
    // Across the width the clouds keep even distances, at 0.14, 0.38, 0.62 and 0.86; the height
    // alone varies.
    const Point at{s.w * (0.14f + 0.24f * float(i)), s.h * (0.15f + 0.7f * s.random(i + 7))};
    for (int part = -2; part <= 2; ++part) {
      // Five puffs make a cloud, and the outer ones are smaller and lie lower. In a picture 1000
      // high their sizes are 49, 67, 85, 67 and 49.
      const float size = s.h * (0.085f - 0.018f * float(std::abs(part)));
      const Point middle{at.x + float(part) * size * 1.1f, at.y + float(std::abs(part)) * size * 0.4f};
      s.paint.fill(soft(circle(middle, size * 0.4f), size), Colour{236, 226, 255, 80},
                   {middle.x - 2 * size, middle.y - 2 * size, 4 * size, 4 * size});
    }
  }
}

void portal(const Sketch& s) {
  s.paint.fill(circle(s.centre, s.unit * 0.94f), {GOLD, DEEP_GOLD});
  s.paint.fill(circle(s.centre, s.unit * 0.82f), {Colour{44, 22, 84, 255}, Colour{18, 10, 44, 255}});
  // The outermost discs reach about 1.09 times the given reach, and 0.74 * 1.09 is about 0.81, so
  // the whirl stays just inside the dark disc of 0.82 and off the golden rim.
  whirl(s, s.centre, s.unit * 0.74f, 4);
  s.paint.fill(circle(s.centre, s.unit * 0.16f), Colour{255, 236, 255, 255});
}

// A piece of land that floats, with what one knows it by. The motif ends with its number.
void floatingLand(const Sketch& s) {
  // One row for each land, in the order of their numbers: the colours of ground and rock, the
  // function that draws the landmark, and the two colours handed to it. A new row also needs a
  // higher upper limit in the clamp below.
  const struct {
    Colour ground, rock;
    Prop landmark;
    Colour one, other;
  } lands[] = {{{84, 92, 122, 255}, {58, 54, 84, 255}, grotto, {84, 76, 120, 255}, {110, 230, 250, 255}},
               {{236, 196, 126, 255}, {176, 120, 76, 255}, pyramid, {240, 200, 124, 255}, {200, 146, 84, 255}},
               {{104, 122, 74, 255}, {74, 66, 58, 255}, hut, {110, 84, 62, 255}, {126, 130, 70, 255}},
               {{150, 128, 84, 255}, {104, 82, 66, 255}, keep, {112, 108, 140, 255}, {130, 50, 70, 255}},
               {{232, 242, 252, 255}, {120, 140, 176, 255}, iceTower, {150, 200, 244, 255}, {240, 250, 255, 255}},
               {{214, 196, 150, 255}, {150, 128, 104, 255}, temple, {240, 226, 196, 255}, {204, 150, 110, 255}},
               {{74, 108, 84, 255}, {52, 56, 62, 255}, oldTree, {74, 130, 96, 255}, {84, 66, 56, 255}},
               {{104, 62, 62, 255}, {62, 36, 46, 255}, volcano, {92, 60, 62, 255}, {255, 140, 40, 255}}};
  const char last = s.words.empty() ? '1' : s.words.back();
  // The digit counts from 1 and the table from 0, so 3 picks the hut. Other endings are held to
  // the first or last row, so the index stays within the table.
  const auto& land = lands[size_t(std::clamp(last - '1', 0, 7))];
  const Point middle{s.w / 2, s.h * 0.66f};
  // Both brushes stand on the same spot, but the landmark's has a smaller unit, so that it fits on
  // the ground: 2 units take 0.87 of the width with the first and 0.54 with the second.
  const Brush brush(s.paint, middle, s.w / 2.3f), top(s.paint, middle, s.w / 3.7f);
  // From back to front: the rock, then the ground over its upper edge, then the landmark, whose
  // feet are at the middle of the ground.
  brush.plate(
      {{-0.95f, 0.02f}, {0.95f, 0.02f}, {0.6f, 0.3f}, {0.3f, 0.36f}, {0.08f, 0.66f}, {-0.2f, 0.36f}, {-0.66f, 0.26f}},
      land.rock, 0.05f);
  brush.oval({0, 0}, 1.0f, 0.19f, land.ground);
  land.landmark(top, land.one, land.other);
}

// The names by which a sketch finds these motifs. Helpers such as whirl() are called directly and
// have no entry.
const RegisterMotifs CHAOS({{"debris", debris},
                            {"token", token},
                            {"clover", clover},
                            {"drum", drum},
                            {"bomb", bomb},
                            {"guilt", guilt},
                            {"crowd", crowd},
                            {"chaosworld", world},
                            {"chaosportal", portal},
                            {"mist", mist},
                            {"chaosland", floatingLand}});

}  // namespace
}  // namespace art
