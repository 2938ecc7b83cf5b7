// The arena: its ring with the stands around it, the stage of its best, and their medals.

#include "art/figures/Creature.h"
#include "art/lands/Props.h"

namespace art {
namespace {

// Paints the arena as one whole picture and also as separate layers, then the podium's parts, the
// medals and the small signs. Everything is painted from back to front, so the order of the calls
// decides what hides what. The painter stands is shared by the whole ring and by the layer of
// seats, and swords by the points and the door. Chance comes from the sketch's own random values
// or from Dice started with its seed. The table at the end ties each picture's name to its
// painter.
constexpr Colour SAND{214, 178, 120, 255}, STANDS{150, 112, 92, 255}, SKY{112, 170, 214, 255};

void sky(const Sketch& s, float end) {
  s.paint.fill(box({0, 0, s.w, end}), {SKY, lighter(SKY, 0.6f)}, {0, 0, s.w, end});
  for (int i = 0; i < 4; ++i) {
    // Each cloud starts from its own quarter of the width. The height asks for another number, i +
    // 9, so that it doesn't follow the sideways shift.
    const Point at{s.w * (float(i) + s.random(i)) / 4, end * (0.5f + 0.4f * s.random(i + 9))};
    cloud(Brush(s.paint, at, end * 0.3f), {255, 255, 255, 255}, {206, 224, 242, 255});
  }
}

// Rows of spectators above a wall with gates. Stairs lead up between their blocks.
void stands(const Sketch& s, float top, float end) {
  constexpr int ROWS = 4, SEATS = 7;  // in a block, with its stairs
  constexpr Colour SKIN[] = {{250, 214, 180, 255}, {224, 172, 130, 255}, {150, 104, 76, 255}};
  // Rows take 60 percent of the height and the wall the rest: from 140 to 420 a row is 42 high and
  // a seat 33.6 wide. The end must lie below the top, for the loop over seats advances by this
  // width.
  const float high = (end - top) * 0.6f / ROWS, wide = high * 0.8f;
  // Setting the lowest bit keeps the seed from being zero; seeds 6 and 7 therefore give the same
  // crowd.
  Dice dice{s.seed | 1};
  for (int row = 0; row < ROWS; ++row) {
    const float y = top + high * float(row);
    // One more than the row's height, so that no gap shows between rows. Each row also covers what
    // hangs below the feet of the one above it.
    s.paint.fill(box({0, y, s.w, high + 1}), {lighter(STANDS, 0.25f - 0.06f * float(row)), darker(STANDS, 0.2f)},
                 {0, y, s.w, high + 1});
    // Goes one seat past the right edge, so that the row doesn't end in a bare strip.
    for (int seat = 0; float(seat) * wide < s.w + wide; ++seat) {
      const Brush at(s.paint, {(float(seat) + 0.5f) * wide, y + high}, high);
      // The upper limit of 2.99 keeps the index at 2 or less, within the three skins.
      const Colour cloth = hue(dice.roll(0, 1), 0.4f, dice.roll(0.5f, 0.8f)), skin = SKIN[int(dice.roll(0, 2.99f))];
      // Six seats, then a stair: places 6, 13, 20 and so on, the same in each row, so the stairs
      // line up.
      if (seat % SEATS == SEATS - 1) {
        for (const float step : {0.2f, 0.6f}) at.line({{-0.4f, -step}, {0.4f, -step}}, 0.1f, lighter(STANDS, 0.4f));
      } else if (dice.roll(0, 1) < 0.86f) {
        at.mark({0, -0.1f}, 0.34f, 0.3f, cloth);
        at.mark({0, -0.52f}, 0.2f, 0.22f, skin);
      }
    }
  }
  const float wall = top + high * ROWS;
  s.paint.fill(box({0, wall, s.w, end - wall}), {darker(STANDS, 0.1f), darker(STANDS, 0.4f)},
               {0, wall, s.w, end - wall});
  s.paint.fill(box({0, wall, s.w, 5}), {GOLD, DEEP_GOLD}, {0, wall, s.w, 5});
  // Five gates, at 0.1, 0.3, 0.5, 0.7 and 0.9 of the width. Each is a circle for the arch on a box
  // that starts at its centre, so the wall must be higher than half a gate plus 14.
  for (float x = s.w * 0.1f; x < s.w; x += s.w * 0.2f) {
    const float half = s.w * 0.045f;
    s.paint.fill(circle({x, wall + half + 14}, half), NIGHT);
    s.paint.fill(box({x - half, wall + half + 14, half * 2, end - wall - half - 14}), NIGHT);
  }
}

// Feet are given as parts of the width and height, while the size follows the height alone. A
// number without a creature paints nothing. The shadow goes first, to lie beneath the figure.
void inRing(const Sketch& s, int art, Point feet, bool mirrored) {
  const Creature* who = findCreature(art);
  if (!who) return;
  const Brush brush(s.paint, {s.w * feet.x, s.h * feet.y}, s.h * 0.19f * who->size, Mood::Fierce, mirrored);
  brush.mark({0, 0}, 0.8f, 0.12f, {60, 40, 20, 90});
  who->paint(brush, who->coat);
}

// The arena, empty or with a "duel" or a "race" in it.
void ring(const Sketch& s) {
  const float floor = s.h * 0.42f;
  sky(s, s.h * 0.14f);
  stands(s, s.h * 0.14f, floor);
  s.paint.fill(box({0, floor, s.w, s.h - floor}), {darker(SAND, 0.2f), lighter(SAND, 0.12f)},
               {0, floor, s.w, s.h - floor});
  Dice dice{s.seed | 1};
  for (int i = 0; i < 40; ++i) {
    // Values in braces are worked out from left to right, so the roll for x comes before the one
    // for y and a seed gives the same sand again.
    const Point at{dice.roll(0, s.w), dice.roll(floor + 12, s.h)};
    const Colour tone = i % 2 ? lighter(SAND, 0.4f) : darker(SAND, 0.3f);
    Brush(s.paint, at, dice.roll(12, 40)).mark({0, 0}, 1, 0.2f, {tone.r, tone.g, tone.b, 70});
  }
  if (s.says("duel")) {
    inRing(s, 101, {0.2f, 0.88f}, false);
    inRing(s, 120, {0.8f, 0.88f}, true);
  }
  if (!s.says("race")) return;
  for (float x = 0; x < 1; x += 0.15f)
    fence(Brush(s.paint, {s.w * (x + 0.05f), floor + s.h * 0.05f}, s.w * 0.078f), CREAM, RED);
  // The racers go from the farthest to the nearest, their feet at 0.72, 0.82 and 0.94 of the
  // height, so that a nearer one covers those behind.
  inRing(s, 9504, {0.16f, 0.72f}, false);
  inRing(s, 9502, {0.46f, 0.82f}, false);
  inRing(s, 9501, {0.78f, 0.94f}, false);
}

void stage(const Sketch& s) {
  const float floor = s.h * 0.34f;
  s.paint.fill(box(s.inset(-1)), {NIGHT, darker(RED, 0.55f)});
  for (int i = 0; i < 7; ++i) {  // light falls from above
    const float x = s.w * (0.08f + 0.14f * float(i));
    s.paint.fill(polygon({{x - 8, 0}, {x + 8, 0}, {x + 46, floor}, {x - 46, floor}}), Colour{255, 226, 150, 26});
  }
  for (int i = 0; i < 3; ++i) {
    // Each step is wider than the last, with margins of 0.16, 0.08 and 0 of the width, and reaches
    // to the bottom; the next one covers its lower part.
    const float y = floor + float(i) * s.h * 0.19f, side = s.w * (0.16f - 0.08f * float(i));
    s.paint.fill(box({side, y, s.w - 2 * side, s.h - y}, 10),
                 {lighter(RED, 0.1f + 0.1f * float(i)), darker(RED, 0.45f)}, {side, y, s.w - 2 * side, s.h - y});
    s.paint.fill(box({side, y, s.w - 2 * side, 7}, 3), {GOLD, DEEP_GOLD}, {side, y, s.w - 2 * side, 7});
  }
}

// --- its scene, in layers: the ring below a sky that drifts, and before it the podium of the best

void drifting(const Sketch& s) {
  s.paint.fill(box(s.inset(-1)), {SKY, lighter(SKY, 0.6f)});
  for (int i = 0; i < 9; ++i) {
    // The random part is halved, so neighbouring clouds keep at least half a slot between their
    // centres, and 60 stays free at both sides.
    const Point at{60 + (s.w - 120) * (float(i) + 0.5f * s.random(i)) / 9, s.h * (0.14f + 0.2f * s.random(i + 9))};
    cloud(Brush(s.paint, at, 40), {255, 255, 255, 255}, {206, 224, 242, 255});
  }
}

// The stands below an awning; the sky between the two is the next layer's.
void seats(const Sketch& s) {
  constexpr float AWNING = 30, FOLD = 40;
  stands(s, s.h * 0.26f, s.h * 0.72f);
  for (float x = 0; x < s.w; x += FOLD) {
    const Colour cloth = int(x / FOLD) % 2 ? CREAM : RED;
    s.paint.fill(box({x, 0, FOLD, AWNING}), cloth);
    s.paint.fill(circle({x + FOLD / 2, AWNING}, FOLD / 2), cloth);
  }
}

void sand(const Sketch& s) {
  s.paint.fill(box(s.inset(-1)), {darker(SAND, 0.2f), lighter(SAND, 0.12f)});
  // Offsets of 70 and 140 keep the numbers for x, y and size apart, as there are only 60 grains.
  for (int i = 0; i < 60; ++i)
    s.paint.fill(circle({s.w * s.random(i), s.h * s.random(i + 70)}, 1.5f + 2 * s.random(i + 140)),
                 darker(SAND, 0.25f));
}

void hall(const Sketch& s) {
  const float floor = s.h * 0.8f, fold = s.w / 10;
  s.paint.fill(box(s.inset(-1)), {darker(RED, 0.75f), darker(RED, 0.55f)});
  for (float x = 0; x < s.w; x += fold)  // a curtain in folds
    for (const auto [part, cover] : {std::pair{0.7f, 30}, {0.4f, 40}, {0.14f, 50}}) {
      // Three strips share one centre and add up, so a fold is brightest in its middle. In a fold
      // 100 wide the broadest runs from 15 to 85.
      const Rect light{x + fold * (0.5f - part / 2), 0, fold * part, floor};
      s.paint.fill(box(light, 6), Colour{226, 72, 56, uint8_t(cover)}, light);
    }
  s.paint.fill(box({0, floor, s.w, s.h - floor}), darker(RED, 0.45f));
  s.paint.fill(box({0, floor, s.w, 6}), {GOLD, DEEP_GOLD}, {0, floor, s.w, 6});
}

void beam(const Sketch& s) {
  s.paint.fill(polygon({{s.w * 0.4f, 0}, {s.w * 0.6f, 0}, {s.w, s.h}, {0, s.h}}),
               {{255, 236, 170, 110}, {255, 236, 170, 30}});
}

void throne(const Sketch& s) {
  const float base = s.h * 0.6f;
  s.paint.fill(box({s.w * 0.3f, 0, s.w * 0.4f, base}, 24), {GOLD, DEEP_GOLD});
  s.paint.fill(box({s.w * 0.34f, 10, s.w * 0.32f, base}, 18), {lighter(RED, 0.1f), darker(RED, 0.4f)});
  // The seat comes first, then a broader step 0.16 of the height below it that fills the whole
  // width. Both run past the bottom edge, so their lower corners don't show.
  for (const float side : {0.f, 0.08f}) {
    const Rect at{s.w * (0.08f - side), base + side * s.h * 2, s.w * (0.84f + 2 * side), s.h};
    s.paint.fill(box(at, 8), {lighter(RED, 0.2f), darker(RED, 0.35f)});
    s.paint.fill(box({at.x, at.y, at.w, 6}, 3), {GOLD, DEEP_GOLD}, {at.x, at.y, at.w, 6});
  }
}

// Two broad steps, each with panels along its front and light where somebody stands.
void steps(const Sketch& s) {
  constexpr float FRONT = 34;
  // With its origin at zero and a size of 1, this brush takes the picture's own coordinates.
  const Brush brush(s.paint, {0, 0}, 1);
  float back = 0;
  // The third edge lies at 1.2 of the height, below the picture, so only the surface before it
  // shows. In a height of 500 the surfaces begin at 0, 234 and 444.
  for (const auto [end, aside] : {std::pair{0.4f, 0.25f}, {0.82f, 0.38f}, {1.2f, 0.5f}}) {
    const float edge = s.h * end;
    s.paint.fill(box({0, back, s.w, edge - back}), {darker(RED, 0.45f), darker(RED, 0.08f)},
                 {0, back, s.w, edge - back});
    for (const float side : {-1.f, 1.f})
      for (const float size : {92.f, 66.f})
        brush.mark({s.w * (0.5f + side * aside), edge - 44}, size, size * 0.3f, {255, 226, 150, 44});
    // The next surface starts below this step's front, not at its edge.
    back = edge + FRONT;
    const Rect front{0, edge, s.w, FRONT};
    s.paint.fill(box(front), {darker(RED, 0.5f), darker(RED, 0.68f)}, front);
    for (float x = 8; x < s.w; x += 78)
      s.paint.fill(outline(box({x, edge + 12, 70, FRONT - 18}, 4), 2), DEEP_GOLD, {x, edge + 12, 70, FRONT - 18});
    s.paint.fill(box({0, edge, s.w, 7}), {lighter(GOLD, 0.3f), DEEP_GOLD}, {0, edge, s.w, 7});
  }
}

// A strip for two lines. Its sides are empty, for players stand close to each other.
void nameplate(const Sketch& s) {
  const Rect at{s.w * 0.175f, 9, s.w * 0.65f, s.h - 18};
  s.paint.fill(box(at, 12), {Colour{54, 64, 100, 235}, Colour{26, 31, 54, 235}}, at);
  s.paint.fill(outline(box(at, 12), 2), {GOLD, DEEP_GOLD});
}

void medal(const Sketch& s) {
  // Anything that says neither jin nor yin gets the third metal.
  const Colour metal = s.says("jin") ? GOLD : s.says("yin") ? Colour{206, 212, 224, 255} : Colour{198, 122, 70, 255};
  for (float side : {-1.f, 1.f})
    s.paint.fill(s.shape({{0.1f * side, 0}, {0.62f * side, 0.1f}, {0.5f * side, 0.95f}, {0.26f * side, 0.7f}}),
                 {RED, darker(RED, 0.3f)});
  s.paint.fill(circle(s.at(0, -0.2f), s.unit * 0.7f), darker(metal, 0.45f));
  s.paint.fill(circle(s.at(0, -0.2f), s.unit * 0.6f), {lighter(metal, 0.35f), metal});
  // A copy, so that the star can be moved and shrunk while the caller's sketch stays as it is.
  Sketch star = s;
  star.centre = s.at(0, -0.2f);
  star.unit *= 0.42f;
  star.show("star");
}

void swords(const Sketch& s) {
  // The sign mirrors one sword into the other. Each guard crosses its blade at a right angle, and
  // the second sword lies over the first.
  for (const float side : {-1.f, 1.f}) {
    s.paint.fill(stroke(s.at(-0.34f * side, 0.34f), s.at(0.44f * side, -0.44f), s.unit * 0.14f), CREAM);
    s.paint.fill(stroke(s.at(-0.46f * side, 0.08f), s.at(-0.08f * side, 0.46f), s.unit * 0.12f), GOLD);
  }
}

// The arena's points: no coin, but two crossed swords.
void point(const Sketch& s) {
  disc(s, {70, 92, 170, 255});
  swords(s);
}

// The way to the arena shows two swords, for the way to the workshop shows one.
void door(const Sketch& s) {
  Sketch large = s;
  // At 1.7 the tips reach about 0.75 units from the centre, so the larger swords still fit.
  large.unit *= 1.7f;
  swords(large);
}

const RegisterMotifs ARENA({{"arenaring", ring},
                            {"arenastage", stage},
                            {"arenasky", drifting},
                            {"arenaseats", seats},
                            {"arenasand", sand},
                            {"podiumhall", hall},
                            {"podiumbeam", beam},
                            {"podiumthrone", throne},
                            {"podiumsteps", steps},
                            {"xinxitiao", nameplate},
                            {"medal", medal},
                            {"jinbi_jjc", point},
                            {"jingjichang", door}});

}  // namespace
}  // namespace art
