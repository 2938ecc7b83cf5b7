// What a hero wears and carries, as far as he has to tell it from other things.

#include "art/Palette.h"

namespace art {
namespace {

// Paints small pictures of things to wear, eat, carry or collect, each by one function that lays
// simple shapes over each other from back to front. Places are given in units around the sketch's
// centre and turned into picture coordinates by s.at, while lengths have to be multiplied by
// s.unit by hand. Many painters ask ownColour for their main colour and derive light and shade
// from it, so one painter serves many things. The table at the end gives each painter its name;
// twins and ticket also reuse other pictures through a changed copy of the sketch.
constexpr Colour STEEL{232, 238, 248, 255}, DARK_STEEL{120, 134, 164, 255}, BROWN{150, 96, 48, 255},
    BAKED{226, 164, 88, 255};

void armour(const Sketch& s) {
  const Colour colour = ownColour(s);
  // The shoulders go first, for the breastplate has to cover their inner halves.
  for (const float side : {-1.f, 1.f})
    s.paint.fill(circle(s.at(0.62f * side, -0.42f), s.unit * 0.32f), {lighter(colour, 0.45f), darker(colour, 0.3f)});
  // The points run once around the outline, from the left of the neck clockwise. The shape is kept
  // because both the fill and the golden rim need the same one.
  const Shape breast = s.shape({{-0.5f, -0.74f},
                                {-0.22f, -0.8f},
                                {0, -0.58f},
                                {0.22f, -0.8f},
                                {0.5f, -0.74f},
                                {0.6f, -0.1f},
                                {0.46f, 0.4f},
                                {0.62f, 0.86f},
                                {-0.62f, 0.86f},
                                {-0.46f, 0.4f},
                                {-0.6f, -0.1f}});
  s.paint.fill(breast, {lighter(colour, 0.4f), darker(colour, 0.4f)});
  s.paint.fill(outline(breast, s.unit * 0.09f), {GOLD, DEEP_GOLD});
  s.paint.fill(stroke(s.at(0, -0.5f), s.at(0, 0.3f), s.unit * 0.07f), darker(colour, 0.5f));
  // The belt lies at the waist, where the outline is narrowest, and hides the lower end of the
  // seam if that is moved down.
  s.paint.fill(stroke(s.at(-0.5f, 0.4f), s.at(0.5f, 0.4f), s.unit * 0.17f), {GOLD, DEEP_GOLD});
  for (const float x : {-0.24f, 0.24f})
    s.paint.fill(stroke(s.at(x, 0.52f), s.at(x * 1.4f, 0.8f), s.unit * 0.06f), darker(colour, 0.5f));
}

// To be worn before a face: nothing looks out of its eyes.
void mask(const Sketch& s) {
  const Colour colour = ownColour(s);
  for (const float side : {-1.f, 1.f})
    s.paint.fill(stroke(s.at(0.6f * side, -0.2f), s.at(0.94f * side, 0.4f), s.unit * 0.12f), RED);
  // What all three circles share is the face: the low one rounds the brow at about -0.78, the two
  // at the sides limit the width to 0.7 each way and meet in a chin near 0.86. Moving one circle
  // therefore changes more than one edge.
  const Shape face = both(circle(s.at(0, 0.24f), s.unit * 1.02f), both(circle(s.at(-0.34f, -0.12f), s.unit * 1.04f),
                                                                       circle(s.at(0.34f, -0.12f), s.unit * 1.04f)));
  s.paint.fill(face, {lighter(colour, 0.65f), colour});
  s.paint.fill(outline(face, s.unit * 0.09f), {GOLD, DEEP_GOLD});
  for (const float side : {-1.f, 1.f}) {
    // Two circles of 0.24, one above the other, overlap only between -0.26 and -0.06, which leaves
    // a narrow eye with pointed corners.
    s.paint.fill(
        both(circle(s.at(0.3f * side, -0.02f), s.unit * 0.24f), circle(s.at(0.3f * side, -0.3f), s.unit * 0.24f)), INK);
    s.paint.fill(circle(s.at(0.44f * side, 0.14f), s.unit * 0.11f), Colour{255, 110, 120, 150});
  }
  const Point mouth = s.at(0, 0.16f);
  // A smile is the lower part of a ring: the box keeps only what lies more than 0.1 units below
  // the ring's centre. It is wide and high enough to cut nothing off at the sides or below.
  s.paint.fill(
      both(outline(circle(mouth, s.unit * 0.34f), s.unit * 0.11f), box({0, mouth.y + s.unit * 0.1f, s.w, s.h})), INK);
  s.paint.fill(s.shape({{0, -0.66f}, {0.12f, -0.5f}, {0, -0.34f}, {-0.12f, -0.5f}}), {GOLD, DEEP_GOLD});
}

void dagger(const Sketch& s) {
  const Colour colour = ownColour(s);
  // From the point down to the pommel, each part covers the joint of the one before it, so the
  // order matters.
  s.paint.fill(s.shape({{0.66f, -0.8f}, {0.36f, -0.06f}, {0.04f, 0.12f}, {0, -0.02f}, {0.12f, -0.34f}}),
               {STEEL, DARK_STEEL});
  s.paint.fill(stroke(s.at(-0.24f, -0.24f), s.at(0.26f, 0.26f), s.unit * 0.2f), {GOLD, DEEP_GOLD});
  s.paint.fill(stroke(s.at(-0.08f, 0.1f), s.at(-0.48f, 0.52f), s.unit * 0.24f), {colour, darker(colour, 0.4f)});
  s.paint.fill(circle(s.at(-0.56f, 0.6f), s.unit * 0.2f), {GOLD, DEEP_GOLD});
}

void musket(const Sketch& s) {
  s.paint.fill(stroke(s.at(-0.16f, 0.02f), s.at(0.86f, -0.6f), s.unit * 0.17f), {STEEL, DARK_STEEL});
  // The wood covers the barrel only as far as 0.5; beyond that the steel stays bare up to its
  // golden mouth at 0.86, which shares the barrel's end point.
  s.paint.fill(stroke(s.at(-0.3f, 0.2f), s.at(0.5f, -0.28f), s.unit * 0.2f), {BROWN, darker(BROWN, 0.4f)});
  s.paint.fill(s.shape({{-0.12f, -0.08f}, {0.06f, 0.16f}, {-0.5f, 0.86f}, {-0.92f, 0.62f}}),
               {lighter(BROWN, 0.2f), darker(BROWN, 0.4f)});
  s.paint.fill(outline(circle(s.at(0.02f, 0.3f), s.unit * 0.19f), s.unit * 0.07f), {GOLD, DEEP_GOLD});
  s.paint.fill(circle(s.at(0.86f, -0.6f), s.unit * 0.13f), {GOLD, DEEP_GOLD});
}

void biscuit(const Sketch& s) {
  // Gives the bone's shape, made larger or smaller by a margin. The bar grows by twice the margin
  // because a stroke takes its full width, but a circle its radius.
  const auto bone = [&](float grown) {
    const auto bar = stroke(s.at(-0.42f, 0.3f), s.at(0.42f, -0.3f), s.unit * (0.42f + 2 * grown));
    // Captures by value, for the bar is a local of the outer function and the shape is used after
    // that has returned.
    return [=](Point p) {
      float near = bar(p);
      for (const Point end : {Point{-0.74f, 0.24f}, Point{-0.44f, 0.66f}, Point{0.44f, -0.66f}, Point{0.74f, -0.24f}})
        near = std::min(near, circle(s.at(end.x, end.y), s.unit * (0.24f + grown))(p));
      return near;
    };
  };
  // The same bone twice: at 0.05 the knobs have a radius of 0.29, at -0.02 one of 0.22, so a brown
  // rim of 0.07 units stays around the baked one.
  s.paint.fill(bone(0.05f), BROWN);
  s.paint.fill(bone(-0.02f), {lighter(BAKED, 0.3f), BAKED});
  for (const Point hole : {Point{-0.26f, 0.2f}, Point{0, 0}, Point{0.26f, -0.2f}})
    s.paint.fill(circle(s.at(hole.x, hole.y), s.unit * 0.06f), BROWN);
}

void honeyCake(const Sketch& s) {
  const Colour honey{250, 178, 44, 255};
  // Takes the upper edge and the height in units. All layers share one width, so they stack flush.
  const auto layer = [&](float y, float height, Fill fill) {
    s.paint.fill(box({s.at(-0.74f, 0).x, s.at(0, y).y, s.unit * 1.48f, s.unit * height}, s.unit * 0.12f), fill);
  };
  layer(-0.2f, 0.9f, {lighter(BAKED, 0.2f), BROWN});
  layer(0.18f, 0.14f, {CREAM, CREAM});
  // The honey runs from -0.36 to -0.02 and so covers the top of the cake, which begins at -0.2.
  layer(-0.36f, 0.34f, {lighter(honey, 0.4f), honey});
  // The drops start inside the honey, at -0.2, and end at different depths. They have its plain
  // colour, so they seem to run out of it.
  for (const Point drop : {Point{-0.5f, 0.06f}, Point{-0.1f, 0.16f}, Point{0.4f, 0.02f}})
    s.paint.fill(stroke(s.at(drop.x, -0.2f), s.at(drop.x, drop.y), s.unit * 0.2f), honey);
  s.paint.fill(circle(s.at(0, -0.5f), s.unit * 0.2f), Colour{214, 40, 60, 255});
}

void smokedFish(const Sketch& s) {
  const Colour scales{222, 150, 80, 255};
  // The tail's tip at 0.36 lies under the body, which reaches to 0.56, so no gap opens between
  // them.
  s.paint.fill(s.shape({{0.36f, 0}, {0.94f, -0.42f}, {0.8f, 0}, {0.94f, 0.42f}}), darker(scales, 0.25f));
  s.paint.fill(s.shape({{-0.94f, 0}, {-0.5f, -0.4f}, {0.1f, -0.36f}, {0.56f, 0}, {0.1f, 0.36f}, {-0.5f, 0.4f}}),
               {lighter(scales, 0.4f), darker(scales, 0.2f)});
  for (const float x : {-0.2f, 0.04f, 0.26f})
    s.paint.fill(stroke(s.at(x, -0.2f), s.at(x + 0.1f, 0.2f), s.unit * 0.06f), BROWN);
  s.paint.fill(circle(s.at(-0.62f, -0.08f), s.unit * 0.08f), INK);
}

void berries(const Sketch& s) {
  const Colour red{204, 34, 70, 255}, blue{86, 76, 190, 255};
  int number = 0;
  for (const Point berry :
       {Point{-0.42f, -0.2f}, Point{0, -0.4f}, Point{0.42f, -0.2f}, Point{-0.2f, -0.06f}, Point{0.22f, -0.06f}}) {
    // Colours alternate in the order of the list: red, blue, red in the back row, then blue, red
    // in front. Another berry in the middle of the list would swap all colours after it.
    const Colour colour = number++ % 2 ? blue : red;
    s.paint.fill(circle(s.at(berry.x, berry.y), s.unit * 0.28f), {lighter(colour, 0.35f), colour});
  }
  // Comes after the berries, for its rim at 0 has to hide the lower part of the front row, which
  // reaches down to 0.22.
  s.paint.fill(s.shape({{-0.84f, 0}, {0.84f, 0}, {0.6f, 0.8f}, {-0.6f, 0.8f}}), {lighter(BAKED, 0.2f), BROWN});
  for (const float y : {0.24f, 0.5f}) s.paint.fill(stroke(s.at(-0.7f, y), s.at(0.7f, y), s.unit * 0.07f), BROWN);
}

void feather(const Sketch& s) {
  const Colour colour = ownColour(s);
  const Shape vane =
      s.shape({{0.72f, -0.9f}, {0.84f, -0.4f}, {0.5f, 0.2f}, {-0.3f, 0.56f}, {-0.44f, 0.3f}, {-0.1f, -0.4f}});
  s.paint.fill(vane, {Colour{255, 255, 255, 255}, mix(colour, {255, 255, 255, 255}, 0.4f)});
  s.paint.fill(outline(vane, s.unit * 0.05f), darker(colour, 0.2f));
  for (const float at : {0.f, 0.3f, 0.6f}) {
    // These points follow the line of the quill, from (-0.24, 0.34) up to about (0.24, -0.25). The
    // stem is already in picture coordinates, so what is added to it has to be scaled by the unit.
    const Point stem = s.at(-0.24f + 0.8f * at, 0.34f - 0.98f * at);
    s.paint.fill(stroke(stem, {stem.x + s.unit * 0.36f, stem.y + s.unit * 0.04f}, s.unit * 0.04f),
                 darker(colour, 0.1f));
  }
  // The quill is last, to cover the places where the strokes of the vane begin.
  s.paint.fill(stroke(s.at(-0.74f, 0.94f), s.at(0.66f, -0.78f), s.unit * 0.07f), darker(colour, 0.35f));
}

void letter(const Sketch& s) {
  const Rect sheet{s.at(-0.86f, 0).x, s.at(0, -0.56f).y, s.unit * 1.72f, s.unit * 1.16f};
  s.paint.fill(box(sheet, s.unit * 0.08f), {CREAM, Colour{226, 196, 150, 255}});
  // The two folds meet at 0.14 below the centre, and the wax at 0.12 hides where they do.
  for (const float side : {-1.f, 1.f})
    s.paint.fill(stroke(s.at(0.8f * side, -0.48f), s.at(0, 0.14f), s.unit * 0.07f), BROWN);
  s.paint.fill(outline(box(sheet, s.unit * 0.08f), s.unit * 0.06f), BROWN);
  s.paint.fill(circle(s.at(0, 0.12f), s.unit * 0.22f), {lighter(RED, 0.2f), darker(RED, 0.2f)});
}

void ticket(const Sketch& s) {
  const Colour colour = ownColour(s);
  Shape slip = box({s.at(-0.92f, 0).x, s.at(0, -0.5f).y, s.unit * 1.84f, s.unit}, s.unit * 0.08f);
  // Each turn cuts a notch out of what the last one left, so the slip ends with both. The fill and
  // the rim below use this notched shape, which makes the rim follow the notches.
  for (const float x : {-0.92f, 0.92f}) slip = without(slip, circle(s.at(x, 0), s.unit * 0.18f));
  s.paint.fill(slip, {lighter(colour, 0.3f), darker(colour, 0.25f)});
  s.paint.fill(outline(slip, s.unit * 0.07f), CREAM);
  for (const float y : {-0.3f, -0.1f, 0.1f, 0.3f}) s.paint.fill(circle(s.at(0.42f, y), s.unit * 0.05f), CREAM);
  // The star is drawn by its name with a copy of the sketch, moved left of the row of holes; the
  // original keeps its centre and unit.
  Sketch small = s;
  small.centre = s.at(-0.22f, 0);
  small.unit *= 0.36f;
  small.show("star");
}

void book(const Sketch& s) {
  const Colour colour = ownColour(s);
  // The pages lie a little to the right of the cover and below it. The cover ends at 0.62 and the
  // pages at 0.72, so a strip of 0.1 shows at the side and one of 0.12 at the foot.
  s.paint.fill(box({s.at(-0.6f, 0).x, s.at(0, -0.72f).y, s.unit * 1.32f, s.unit * 1.56f}, s.unit * 0.08f),
               {CREAM, Colour{206, 176, 130, 255}});
  s.paint.fill(box({s.at(-0.7f, 0).x, s.at(0, -0.82f).y, s.unit * 1.32f, s.unit * 1.54f}, s.unit * 0.1f),
               {lighter(colour, 0.15f), darker(colour, 0.45f)});
  s.paint.fill(stroke(s.at(-0.52f, -0.7f), s.at(-0.52f, 0.6f), s.unit * 0.07f), {GOLD, DEEP_GOLD});
  s.paint.fill(s.shape({{0.06f, -0.44f}, {0.34f, -0.1f}, {0.06f, 0.24f}, {-0.22f, -0.1f}}), {GOLD, DEEP_GOLD});
}

void lantern(const Sketch& s) {
  s.paint.fill(outline(circle(s.at(0, -0.62f), s.unit * 0.28f), s.unit * 0.08f), DARK_STEEL);
  s.paint.fill(s.shape({{-0.42f, -0.3f}, {0.42f, -0.3f}, {0.54f, 0.6f}, {-0.54f, 0.6f}}),
               {Colour{130, 150, 166, 255}, Colour{66, 78, 96, 255}});
  s.paint.fill(s.shape({{-0.6f, -0.26f}, {0, -0.62f}, {0.6f, -0.26f}}), {BROWN, darker(BROWN, 0.4f)});
  s.paint.fill(stroke(s.at(-0.56f, 0.68f), s.at(0.56f, 0.68f), s.unit * 0.22f), {BROWN, darker(BROWN, 0.4f)});
  const Point crack[] = {{-0.2f, -0.24f}, {0.1f, 0.04f}, {-0.12f, 0.24f}, {0.2f, 0.54f}};
  // Starts at 1, for each stroke joins a point to the one before it: four points make three
  // strokes.
  for (size_t i = 1; i < std::size(crack); ++i)
    s.paint.fill(stroke(s.at(crack[i - 1].x, crack[i - 1].y), s.at(crack[i].x, crack[i].y), s.unit * 0.06f), STEEL);
}

void bouquet(const Sketch& s) {
  s.paint.fill(s.shape({{-0.5f, 0}, {0.5f, 0}, {0.16f, 0.94f}, {-0.16f, 0.94f}}),
               {Colour{120, 200, 110, 255}, Colour{40, 110, 60, 255}});
  // The third flower stands higher in the middle and is painted over the other two. The last
  // number of each entry chooses its hue.
  for (const auto& [x, y, turn] : {std::tuple{-0.44f, -0.14f, 0.13f}, {0.44f, -0.14f, 0.76f}, {0.f, -0.48f, 0.96f}}) {
    const Colour petals = hue(turn, 0.6f, 1);
    for (int i = 0; i < 5; ++i) {
      // A fifth of a full turn, 72 degrees, for each of the five petals. The golden centre follows
      // after all of them and covers where they meet.
      const float side = float(i) * PI * 0.4f;
      s.paint.fill(circle(s.at(x + std::sin(side) * 0.22f, y + std::cos(side) * 0.22f), s.unit * 0.18f),
                   {lighter(petals, 0.3f), darker(petals, 0.15f)});
    }
    s.paint.fill(circle(s.at(x, y), s.unit * 0.13f), GOLD);
  }
  s.paint.fill(stroke(s.at(-0.28f, 0.46f), s.at(0.28f, 0.46f), s.unit * 0.16f), RED);
}

void ribbon(const Sketch& s) {
  const Colour colour = ownColour(s);
  // The sign mirrors x only, so both halves match. Within a half the tail goes before the loop,
  // and the knot comes after both halves to hide their common point.
  for (const float side : {-1.f, 1.f}) {
    s.paint.fill(
        s.shape({{0, 0}, {0.3f * side, 0.06f}, {0.62f * side, 0.84f}, {0.32f * side, 0.74f}, {0.2f * side, 0.92f}}),
        {colour, darker(colour, 0.35f)});
    s.paint.fill(s.shape({{0, -0.1f}, {0.7f * side, -0.6f}, {0.92f * side, -0.1f}, {0.7f * side, 0.3f}}),
                 {lighter(colour, 0.35f), colour});
  }
  s.paint.fill(circle(s.at(0, -0.08f), s.unit * 0.22f), {lighter(colour, 0.5f), darker(colour, 0.1f)});
}

void awl(const Sketch& s) {
  s.paint.fill(s.shape({{0.86f, -0.86f}, {0.02f, 0.16f}, {-0.16f, -0.02f}}), {STEEL, DARK_STEEL});
  // The handle covers the blunt end of the spike, and the golden band then covers the joint, at a
  // right angle to both.
  s.paint.fill(stroke(s.at(-0.1f, 0.1f), s.at(-0.52f, 0.52f), s.unit * 0.46f),
               {lighter(BROWN, 0.2f), darker(BROWN, 0.3f)});
  s.paint.fill(stroke(s.at(-0.2f, -0.06f), s.at(0.06f, 0.2f), s.unit * 0.14f), {GOLD, DEEP_GOLD});
}

void seal(const Sketch& s) {
  const Colour colour = ownColour(s);
  // Nine drops of wax stand 40 degrees apart. They reach 0.56 + 0.28 = 0.84 from the centre and
  // overlap their neighbours, so beyond the disc of 0.62 a wavy edge remains without gaps.
  for (int i = 0; i < 9; ++i) {
    const float turn = float(i) * PI * 2 / 9;
    s.paint.fill(circle(s.at(std::sin(turn) * 0.56f, std::cos(turn) * 0.56f), s.unit * 0.28f), darker(colour, 0.25f));
  }
  s.paint.fill(circle(s.at(0, 0), s.unit * 0.62f), {lighter(colour, 0.3f), darker(colour, 0.1f)});
  s.paint.fill(outline(circle(s.at(0, 0), s.unit * 0.48f), s.unit * 0.07f), darker(colour, 0.35f));
  s.paint.fill(s.shape({{0, -0.3f}, {0.2f, 0}, {0, 0.3f}, {-0.2f, 0}}), darker(colour, 0.35f));
}

// Powder, sand or salt.
void heap(const Sketch& s) {
  const Colour colour = ownColour(s);
  // A circle cut off at 0.72 gives a mound with a flat foot; its top lies at 0.86 - 0.98 = -0.12.
  s.paint.fill(both(circle(s.at(0, 0.86f), s.unit * 0.98f), box({0, 0, s.w, s.at(0, 0.72f).y})),
               {lighter(colour, 0.55f), darker(colour, 0.25f)});
  for (const Point grain : {Point{-0.4f, 0.4f}, Point{0.1f, 0.16f}, Point{0.46f, 0.5f}, Point{-0.1f, 0.56f}})
    s.paint.fill(circle(s.at(grain.x, grain.y), s.unit * 0.06f), Colour{255, 255, 255, 230});
  for (const Point spark : {Point{-0.5f, -0.3f}, Point{0.2f, -0.6f}, Point{0.62f, -0.16f}})
    for (const Point beam : {Point{0.16f, 0}, Point{0, 0.16f}})
      s.paint.fill(
          stroke(s.at(spark.x - beam.x, spark.y - beam.y), s.at(spark.x + beam.x, spark.y + beam.y), s.unit * 0.06f),
          lighter(colour, 0.6f));
}

// Two rings that hold each other.
void knot(const Sketch& s) {
  const Colour colour = ownColour(s);
  s.paint.fill(outline(circle(s.at(-0.3f, -0.16f), s.unit * 0.54f), s.unit * 0.19f), {lighter(colour, 0.4f), colour});
  s.paint.fill(outline(circle(s.at(0.3f, 0.2f), s.unit * 0.54f), s.unit * 0.19f),
               {Colour{255, 232, 150, 255}, DEEP_GOLD});
  // The rings cross near (0.21, -0.33) and (-0.21, 0.37). The second ring lies over the first at
  // both, so a piece of the first is painted again at the upper crossing; without it the rings
  // would not seem linked. Its numbers have to match those of the first ring.
  s.paint.fill(both(outline(circle(s.at(-0.3f, -0.16f), s.unit * 0.54f), s.unit * 0.19f),
                    circle(s.at(0.2f, -0.28f), s.unit * 0.26f)),
               lighter(colour, 0.2f));
}

void shell(const Sketch& s) {
  const Colour colour = ownColour(s);
  // The upper corners lie outside the circle, so the top stays round, and the polygon only cuts
  // the sides down to a narrow foot.
  const Shape fan = both(circle(s.at(0, 0.04f), s.unit * 0.86f),
                         s.shape({{-1, -1}, {1, -1}, {0.92f, 0.1f}, {0.2f, 0.84f}, {-0.2f, 0.84f}, {-0.92f, 0.1f}}));
  s.paint.fill(fan, {lighter(colour, 0.6f), colour});
  for (const float x : {-0.6f, -0.3f, 0.f, 0.3f, 0.6f})
    s.paint.fill(stroke(s.at(x * 0.2f, 0.7f), s.at(x, -0.74f + std::abs(x) * 0.5f), s.unit * 0.06f),
                 darker(colour, 0.25f));
  s.paint.fill(outline(fan, s.unit * 0.06f), darker(colour, 0.35f));
}

// A wisp that looks at whoever holds it.
void soul(const Sketch& s) {
  const Colour colour = ownColour(s);
  // Joins a round body and a pointed tail by the smaller distance. Only the body and the root of
  // the tail grow, so the glow is widest around the face and the tip stays in place. The returned
  // shape holds copies, as both parts are locals.
  const auto wisp = [&](float grown) {
    const auto body = circle(s.at(0, 0.3f), s.unit * (0.52f + grown));
    const auto tail =
        s.shape({{-0.5f - grown, 0.2f}, {0.5f + grown, 0.2f}, {0.36f, -0.3f}, {0.3f, -0.92f}, {-0.16f, -0.42f}});
    return [=](Point p) { return std::min(body(p), tail(p)); };
  };
  s.paint.fill(wisp(0.12f), Colour{colour.r, colour.g, colour.b, 110});
  s.paint.fill(wisp(0), {lighter(colour, 0.75f), colour});
  for (const float x : {-0.2f, 0.2f}) s.paint.fill(circle(s.at(x, 0.26f), s.unit * 0.1f), INK);
}

void twins(const Sketch& s) {
  for (const float side : {-1.f, 1.f}) {
    // Each soul gets its own copy of the sketch. The new words matter because soul takes its
    // colour from the sketch it is given, not from a parameter. The right one is painted second
    // and lies a little lower.
    Sketch one = s;
    one.centre = s.at(0.42f * side, 0.1f * side);
    one.unit *= 0.64f;
    one.words = side < 0 ? "soul 190" : "soul 320";
    soul(one);
  }
}

// An amulet with the face of a beast.
void charm(const Sketch& s) {
  const Colour colour = ownColour(s);
  for (const float side : {-1.f, 1.f})
    s.paint.fill(stroke(s.at(0.16f * side, -0.5f), s.at(0.5f * side, -0.96f), s.unit * 0.09f), BROWN);
  s.paint.fill(circle(s.at(0, 0.16f), s.unit * 0.78f), {Colour{255, 232, 150, 255}, DEEP_GOLD});
  s.paint.fill(circle(s.at(0, 0.16f), s.unit * 0.64f), {darker(colour, 0.5f), darker(colour, 0.7f)});
  const Fill fur{lighter(colour, 0.45f), colour};
  // The mane has to come before the face: of its 0.56 the face then leaves a ring of 0.18 visible.
  if (s.says("lion")) s.paint.fill(circle(s.at(0, 0.2f), s.unit * 0.56f), darker(colour, 0.3f));
  for (const float side : {-1.f, 1.f}) {
    // A bat gets wings, a lion neither wings nor ears, and any other beast pointed ears. They are
    // painted before the face, which hides their roots.
    if (s.says("bat"))
      s.paint.fill(s.shape({{0.1f * side, 0.1f},
                            {0.58f * side, -0.14f},
                            {0.54f * side, 0.4f},
                            {0.36f * side, 0.28f},
                            {0.2f * side, 0.44f}}),
                   fur);
    else if (!s.says("lion"))
      s.paint.fill(s.shape({{0.06f * side, 0}, {0.42f * side, -0.36f}, {0.42f * side, 0.2f}}), fur);
  }
  // A bat's face is smaller to leave room for its wings, and its eyes therefore stand closer
  // below, at 0.1 instead of 0.16.
  s.paint.fill(circle(s.at(0, 0.2f), s.unit * (s.says("bat") ? 0.26f : 0.38f)), fur);
  if (s.says("fox")) s.paint.fill(s.shape({{-0.3f, 0.3f}, {0.3f, 0.3f}, {0, 0.66f}}), CREAM);
  const float eyes = s.says("owl") ? 0.15f : 0.07f;
  for (const float side : {-1.f, 1.f}) {
    // Only the owl has pale rings around its eyes; they go under the pupils, which are the same
    // size for each beast.
    if (s.says("owl")) s.paint.fill(circle(s.at(0.17f * side, 0.16f), s.unit * eyes), CREAM);
    s.paint.fill(circle(s.at((s.says("bat") ? 0.1f : 0.16f) * side, 0.16f), s.unit * 0.07f), INK);
  }
  s.paint.fill(s.shape({{-0.08f, 0.34f}, {0.08f, 0.34f}, {0, 0.48f}}), s.says("owl") ? GOLD : INK);
}

const RegisterMotifs BELONGINGS{{"armour", armour},
                                {"mask", mask},
                                {"dagger", dagger},
                                {"musket", musket},
                                {"biscuit", biscuit},
                                {"feather", feather},
                                {"letter", letter},
                                {"ticket", ticket},
                                {"book", book},
                                {"lantern", lantern},
                                {"bouquet", bouquet},
                                {"ribbon", ribbon},
                                {"awl", awl},
                                {"seal", seal},
                                {"heap", heap},
                                {"knot", knot},
                                {"shell", shell},
                                {"soul", soul},
                                {"twins", twins},
                                {"charm", charm},
                                {"honeycake", honeyCake},
                                {"smokedfish", smokedFish},
                                {"berries", berries}};

}  // namespace
}  // namespace art
