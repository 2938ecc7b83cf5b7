// What the festivals of a year are made of.

#include <cmath>
#include <numbers>

#include "art/lands/Props.h"

namespace art {
namespace {

// Paints the festival motifs, each by its own function, which the list at the end ties to a name.
// Most of them work in sketch units, with the centre at zero and y growing downwards, and turn
// these into places through the sketch. Outlines mostly come from painting a larger dark shape and
// then a smaller light one over it, so the order of the fills matters throughout. A few functions
// borrow a picture made elsewhere, such as the heart on the cards.
constexpr Colour SNOW{244, 250, 255, 255}, ICE{150, 196, 238, 255}, LEAF{70, 150, 70, 255};

// Degrees run clockwise from the top: 0 gives the point straight above the middle, 90 the one to
// its right. The middle and radius are in sketch units, but the result is already placed, so it
// must not go through at again.
Point around(const Sketch& s, Point middle, float radius, float degrees) {
  const float angle = degrees * std::numbers::pi_v<float> / 180;
  return s.at(middle.x + radius * std::sin(angle), middle.y - radius * std::cos(angle));
}

// --- Christmas

void snowflake(const Sketch& s) {
  // All dark strokes come before all light ones. With the loops swapped, the dark edge of a later
  // arm would cut across the light arms in the middle.
  for (const auto& [wide, colour] : {std::pair{0.2f, darker(ICE, 0.45f)}, {0.1f, SNOW}})
    for (float arm = 0; arm < 360; arm += 60) {
      s.paint.fill(stroke(s.centre, around(s, {}, 0.8f, arm), s.unit * wide), colour);
      // The twigs leave the arm at 0.42 and end at 0.7, turned by 14 * 1.6 = 22.4 degrees to
      // either side.
      for (const float side : {-14.f, 14.f})
        s.paint.fill(stroke(around(s, {}, 0.42f, arm), around(s, {}, 0.7f, arm + side * 1.6f), s.unit * wide), colour);
    }
}

void holly(const Sketch& s) {
  for (const float side : {-1.f, 1.f}) {
    const Shape leaf = s.shape({{0, 0.1f},
                                {side * 0.3f, -0.3f},
                                {side * 0.5f, -0.16f},
                                {side * 0.66f, -0.5f},
                                {side * 0.9f, -0.66f},
                                {side * 0.8f, -0.2f},
                                {side * 0.6f, 0.06f},
                                {side * 0.4f, 0.1f}});
    s.paint.fill(leaf, {lighter(LEAF, 0.2f), darker(LEAF, 0.4f)});
  }
  // The berries come after the leaves and hide the place where these meet.
  for (const Point berry : {Point{-0.26f, 0.24f}, {0.26f, 0.24f}, {0, 0.6f}}) {
    s.paint.fill(circle(s.at(berry.x, berry.y), s.unit * 0.28f), {lighter(RED, 0.2f), darker(RED, 0.35f)});
    s.paint.fill(circle(s.at(berry.x - 0.08f, berry.y - 0.1f), s.unit * 0.07f), SNOW);
  }
}

// The point and radius are in sketch units. The dark edge adds a fixed 0.05, while the glint is
// moved and sized by the radius, so it keeps its place on balls of other sizes.
void ball(const Sketch& s, Point at, float radius, Colour colour) {
  s.paint.fill(circle(s.at(at.x, at.y), s.unit * (radius + 0.05f)), darker(colour, 0.5f));
  s.paint.fill(circle(s.at(at.x, at.y), s.unit * radius), {lighter(colour, 0.3f), darker(colour, 0.16f)});
  s.paint.fill(circle(s.at(at.x - radius * 0.34f, at.y - radius * 0.4f), s.unit * radius * 0.22f), SNOW);
}
void whiteBall(const Sketch& s) { ball(s, {0, 0.06f}, 0.7f, {214, 230, 246, 255}); }
void pinkBall(const Sketch& s) { ball(s, {0, 0.06f}, 0.7f, {248, 160, 196, 255}); }

// The inner call takes a Brush and so picks another overload; it doesn't call itself.
void snowman(const Sketch& s) { snowman(Brush(s.paint, s.at(0, 0.88f), s.unit * 0.93f), {255, 255, 255, 255}, RED); }

// --- spring

void kite(const Sketch& s) {
  const Colour colour = ownColour(s);
  s.paint.fill(s.shape({{0.1f, -0.9f}, {0.62f, -0.3f}, {0.02f, 0.5f}, {-0.5f, -0.36f}}), INK);
  // The four panels meet at (0.07, -0.3) and stop short of the dark shape's corners, which leaves
  // its edge showing.
  s.paint.fill(s.shape({{0.1f, -0.82f}, {0.54f, -0.3f}, {0.07f, -0.3f}}), lighter(colour, 0.35f));
  s.paint.fill(s.shape({{0.1f, -0.82f}, {0.07f, -0.3f}, {-0.43f, -0.35f}}), {CREAM, GOLD});
  s.paint.fill(s.shape({{0.54f, -0.3f}, {0.02f, 0.4f}, {0.07f, -0.3f}}), {GOLD, DEEP_GOLD});
  s.paint.fill(s.shape({{-0.43f, -0.35f}, {0.07f, -0.3f}, {0.02f, 0.4f}}), darker(colour, 0.1f));
  const Point tail[] = {{0.02f, 0.48f}, {-0.2f, 0.62f}, {-0.08f, 0.78f}, {-0.36f, 0.9f}};
  for (size_t i = 1; i < std::size(tail); ++i)
    s.paint.fill(stroke(s.at(tail[i - 1].x, tail[i - 1].y), s.at(tail[i].x, tail[i].y), s.unit * 0.06f), RED);
}

void cloth(const Sketch& s) {
  const Colour colour{96, 170, 220, 255};
  // Painted from the bottom fold up. Each fold is 0.52 high but they lie 0.34 apart, so each
  // covers 0.18 of the one below, and the lower ones end in a darker shade.
  for (const auto& [at, shade] : {std::pair{0.34f, 0.35f}, {0.f, 0.15f}, {-0.34f, 0.f}}) {
    const Point from = s.at(-0.78f, at - 0.26f);
    const Rect fold{from.x, from.y, s.unit * 1.56f, s.unit * 0.52f};
    s.paint.fill(box(fold, s.unit * 0.2f), darker(colour, 0.55f));
    s.paint.fill(box({fold.x + 2, fold.y + 2, fold.w - 4, fold.h - 4}, s.unit * 0.17f),
                 {lighter(colour, 0.3f), darker(colour, shade)});
  }
  s.paint.fill(stroke(s.at(0.1f, -0.56f), s.at(0.1f, 0.56f), s.unit * 0.13f), {GOLD, DEEP_GOLD});
}

void cardFace(const Sketch& s) {
  s.paint.fill(box(s.inset(1), 16), {CREAM, darker(CREAM, 0.16f)});
  s.paint.fill(outline(box(s.inset(5), 12), 4), {GOLD, DEEP_GOLD});
}

// Three cards in a fan, the last with a heart on it.
void cardFan(const Sketch& s) {
  // The cards go from left to right, each over the one before. Only the middle one shows a light
  // face; the others show dark backs.
  for (const float side : {-1.f, 0.f, 1.f}) {
    const auto corner = [&](float x, float y) {
      // Turns the corner about the card's own middle by 0.32 radians, about 18 degrees, and then
      // moves it out. The outer cards also sit 0.14 lower, which makes the arc of the fan.
      const float angle = side * 0.32f, c = std::cos(angle), n = std::sin(angle);
      return s.at(side * 0.56f + x * c - y * n, std::abs(side) * 0.14f + x * n + y * c);
    };
    const Shape card =
        polygon({corner(-0.42f, -0.66f), corner(0.42f, -0.66f), corner(0.42f, 0.62f), corner(-0.42f, 0.62f)});
    // Taking 3 from the distance grows the card by that much on every side, which gives the dark
    // edge.
    s.paint.fill([card](Point p) { return card(p) - 3; }, INK);
    s.paint.fill(
        card, side == 0 ? Fill{CREAM, darker(CREAM, 0.14f)} : Fill{Colour{96, 60, 150, 255}, Colour{44, 28, 84, 255}});
  }
  // The heart is painted after all the cards, at the centre of the sketch, where the middle card
  // lies.
  Sketch small = s;
  small.unit *= 0.34f;
  small.show("heart");
}

// --- Halloween

void pumpkin(const Sketch& s) {
  constexpr Colour SKIN{240, 132, 36, 255};
  // The stem goes first, so that the middle lobe, whose top is at -0.44, covers its foot at -0.4.
  s.paint.fill(stroke(s.at(0, -0.4f), s.at(0.14f, -0.84f), s.unit * 0.17f), {LEAF, darker(LEAF, 0.4f)});
  // The larger middle lobe comes last and overlaps both side ones.
  for (const auto& [x, r] : {std::pair{-0.44f, 0.46f}, {0.44f, 0.46f}, {0.f, 0.58f}}) {
    s.paint.fill(circle(s.at(x, 0.14f), s.unit * r), darker(SKIN, 0.45f));
    s.paint.fill(circle(s.at(x, 0.14f), s.unit * (r - 0.05f)), {lighter(SKIN, 0.2f), darker(SKIN, 0.2f)});
  }
  const Colour glow{255, 232, 120, 255};
  for (const float side : {-1.f, 1.f})
    s.paint.fill(s.shape({{side * 0.14f, 0.02f}, {side * 0.5f, 0.02f}, {side * 0.34f, -0.24f}}), glow);
  s.paint.fill(s.shape({{-0.5f, 0.24f}, {-0.2f, 0.32f}, {0, 0.26f}, {0.2f, 0.32f}, {0.5f, 0.24f}, {0, 0.58f}}), glow);
}

void chocolate(const Sketch& s) {
  constexpr Colour BROWN{112, 62, 32, 255};
  const auto area = [&](float x, float y, float w, float h) {
    const Point from = s.at(x, y);
    return Rect{from.x, from.y, w * s.unit, h * s.unit};
  };
  s.paint.fill(box(area(-0.66f, -0.86f, 1.32f, 1.72f), s.unit * 0.1f), darker(BROWN, 0.5f));
  // Two columns and three rows: piece 5 is in column 1 and row 2, at (0.02, 0.28). The red wrapper
  // painted next covers that last row.
  for (int piece = 0; piece < 6; ++piece)
    s.paint.fill(box(area(-0.58f + 0.6f * float(piece % 2), -0.78f + 0.53f * float(piece / 2), 0.55f, 0.48f), 3),
                 {lighter(BROWN, 0.25f), BROWN});
  s.paint.fill(box(area(-0.72f, 0.14f, 1.44f, 0.76f), s.unit * 0.08f), {lighter(RED, 0.15f), darker(RED, 0.3f)});
  s.paint.fill(box(area(-0.72f, 0.24f, 1.44f, 0.12f)), GOLD);
}

void lollipop(const Sketch& s) {
  const Colour colour = ownColour(s);
  s.paint.fill(stroke(s.at(0.1f, 0.1f), s.at(0.4f, 0.9f), s.unit * 0.1f), CREAM);
  s.paint.fill(circle(s.at(-0.06f, -0.22f), s.unit * 0.62f), darker(colour, 0.5f));
  // From the largest disc to the smallest, each leaves a ring 0.14 wide of the one before; the
  // other way round only the largest would show.
  for (const auto& [radius, ring] : {std::pair{0.56f, colour}, {0.42f, CREAM}, {0.28f, colour}, {0.14f, CREAM}})
    s.paint.fill(circle(s.at(-0.06f, -0.22f), s.unit * radius), ring);
}

void witchHat(const Sketch& s) {
  constexpr Colour CLOTH{86, 58, 130, 255};
  s.paint.fill(s.shape({{-0.5f, 0.46f}, {-0.2f, -0.3f}, {0.36f, -0.9f}, {0.26f, -0.34f}, {0.5f, 0.46f}}),
               {lighter(CLOTH, 0.2f), darker(CLOTH, 0.3f)});
  // The brim covers the lower edge of the cone, and the band then lies across the cone above it.
  s.paint.fill(stroke(s.at(-0.72f, 0.56f), s.at(0.72f, 0.56f), s.unit * 0.26f), darker(CLOTH, 0.25f));
  s.paint.fill(stroke(s.at(-0.46f, 0.32f), s.at(0.46f, 0.32f), s.unit * 0.17f), {GOLD, DEEP_GOLD});
}

// --- the singles' day

void whiteRose(const Sketch& s) {
  s.paint.fill(stroke(s.at(0, 0.1f), s.at(0.1f, 0.92f), s.unit * 0.1f), darker(LEAF, 0.2f));
  s.paint.fill(s.shape({{0.06f, 0.6f}, {0.5f, 0.3f}, {0.56f, 0.56f}}), LEAF);
  // Five petals, 72 degrees apart. Unlike in the snowflake, each gets its edge and its filling in
  // turn, so that its edge shows against the petal before.
  for (float petal = 0; petal < 360; petal += 72) {
    const Point at = around(s, {0, -0.3f}, 0.3f, petal);
    s.paint.fill(circle(at, s.unit * 0.36f), Colour{206, 170, 190, 255});
    s.paint.fill(circle(at, s.unit * 0.32f), {SNOW, Colour{250, 214, 226, 255}});
  }
  s.paint.fill(outline(circle(s.at(0, -0.3f), s.unit * 0.2f), s.unit * 0.06f), Colour{226, 150, 176, 255});
  s.paint.fill(circle(s.at(0, -0.3f), s.unit * 0.09f), Colour{226, 150, 176, 255});
}

// Only the band is painted, so whatever lies inside the frame stays visible.
void chosenFrame(const Sketch& s) { s.paint.fill(outline(box(s.inset(1), 14), 5), {lighter(GOLD, 0.4f), GOLD}); }

const RegisterMotifs FESTIVALS({{"snowflake", snowflake},
                                {"holly", holly},
                                {"snowball", whiteBall},
                                {"pinksnowball", pinkBall},
                                {"snowman", snowman},
                                {"kite", kite},
                                {"kitecloth", cloth},
                                {"cardface", cardFace},
                                {"cardfan", cardFan},
                                {"pumpkin", pumpkin},
                                {"chocolate", chocolate},
                                {"lollipop", lollipop},
                                {"witchhat", witchHat},
                                {"whiterose", whiteRose},
                                {"chosenframe", chosenFrame}});

}  // namespace
}  // namespace art
