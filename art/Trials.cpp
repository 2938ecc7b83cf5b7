// The brave trials: their doors, the hall of steps behind them, and the lamps that wait there.

#include <array>

#include "art/Moment.h"
#include "art/lands/Props.h"

namespace art {
namespace {

// Paints the scenery of the trials as separate pictures, registered by name. The door and the hall
// behind it take their colours from one table by the last character of the sketch's words, so they
// match when their words end alike. Door and bars are cut from the same arch, so the bars cover
// the door exactly. A picture that clips its painting lifts the clip again before it goes on. The
// lamp is registered apart, as an effect, and reads its moment from its name.
struct Hall {
  Colour wall, floor, glow;
};
constexpr std::array<Hall, 3> HALLS = {{
    {{84, 96, 116, 255}, {108, 116, 122, 255}, {255, 196, 96, 255}},  // old stone by torchlight
    {{56, 88, 96, 255}, {74, 118, 112, 255}, {110, 240, 220, 255}},   // a deep and wet one
    {{92, 52, 62, 255}, {112, 70, 66, 255}, {255, 110, 60, 255}},     // where the rock glows
}};
// Words ending in '2' give the second hall. Empty words, or any ending other than '1' to '3', fall
// back to the first, so the index stays inside the table.
const Hall& hallOf(const Sketch& s) {
  const char last = s.words.empty() ? '1' : s.words.back();
  return HALLS[size_t(last >= '1' && last <= '3' ? last - '1' : 0)];
}

// The lesser of two distances joins a circle and a box into one shape. The top is where the circle
// begins: with w 200, h 300, wide 0.36 and top 0.1, half is 72 and the circle's middle lies at 30
// + 72 = 102. The box is a full picture high from there, so the arch has no foot within the
// picture. The shapes are captured by value because the result outlives this call.
Shape arch(const Sketch& s, float wide, float top) {  // parts of the picture, from its middle and its upper edge
  const float half = wide * s.w, x = s.w / 2, y = top * s.h + half;
  const Shape round = circle({x, y}, half), straight = box({x - half, y, 2 * half, s.h});
  return [=](Point p) { return std::min(round(p), straight(p)); };
}

void door(const Sketch& s) {
  const Hall& hall = hallOf(s);
  s.paint.fill(arch(s, 0.49f, 0), {lighter(hall.wall, 0.45f), hall.wall});
  s.paint.fill(outline(arch(s, 0.49f, 0), 3), {GOLD, DEEP_GOLD});
  // These go on before the opening is filled, which then hides their middle and leaves the joints
  // on the frame.
  for (int i = 1; i < 8; ++i) {  // the stones of the frame
    const float y = s.h * float(i) / 8;
    s.paint.fill(box({0, y, s.w, 2}), Colour{0, 0, 0, 70});
  }
  const Shape inside = arch(s, 0.36f, 0.1f);
  s.paint.fill(inside, {Colour{16, 14, 26, 255}, darker(hall.glow, 0.35f)});
  // From here the steps and the glow stay within the opening, until the empty shape below lifts
  // the clip.
  s.paint.clip(inside);
  for (int i = 0; i < 7; ++i) {  // steps that lead down into the light
    // Each step rises by 0.42 / 7 = 0.06 of the height, just as high as its box, so the steps meet
    // without a gap. The first is 0.36 of the width to either side, the seventh about 0.17.
    const float part = float(i) / 7, y = s.h * (1 - 0.42f * part), half = s.w * 0.36f * (1 - 0.6f * part);
    s.paint.fill(box({s.w / 2 - half, y - s.h * 0.06f, 2 * half, s.h * 0.06f}),
                 {lighter(hall.floor, 0.2f), darker(hall.floor, 0.2f + 0.5f * part)});
  }
  // Dividing the distance by a fifth of the width stretches the edge into a soft glow.
  s.paint.fill([&](Point p) { return (std::hypot(p.x - s.w / 2, p.y - s.h * 0.5f) - s.w * 0.12f) / (s.w * 0.2f); },
               hall.glow);
  s.paint.clip({});
}

void bars(const Sketch& s) {
  const Shape inside = arch(s, 0.49f, 0);
  s.paint.fill(inside, Colour{10, 12, 24, 170});
  s.paint.clip(inside);
  // Five bars at the sixths of the width; the 5 taken off centres a bar that is 10 wide.
  for (int i = 1; i < 6; ++i)
    s.paint.fill(box({s.w * float(i) / 6 - 5, 0, 10, s.h}, 4), {Colour{120, 126, 140, 255}, Colour{54, 58, 72, 255}});
  for (float y : {0.3f, 0.66f})
    s.paint.fill(box({0, s.h * y, s.w, 10}), {Colour{130, 136, 150, 255}, Colour{60, 64, 78, 255}});
  s.paint.clip({});
  // A copy, since the sketch is const and the lock needs a size of its own. The clip is lifted
  // first, so the arch does not cut the lock.
  Sketch lock = s;
  lock.unit = s.w * 0.24f;
  lock.show("lock");
}

// The figures stand on its lower half.
void hallOfSteps(const Sketch& s) {
  const Hall& hall = hallOf(s);
  // Lengths times unit are meant for a picture 960 high and grow with it.
  const float ground = s.h * 0.56f, unit = s.h / 960;
  s.paint.fill(box(s.inset(-1)), {darker(hall.wall, 0.75f), hall.wall}, {0, 0, s.w, ground});
  constexpr int COURSES = 9;
  for (int row = 0; row < COURSES; ++row) {
    const float y = ground * float(row) / COURSES;
    s.paint.fill(box({0, y, s.w, 3 * unit}), Colour{0, 0, 0, 60}, {0, y, s.w, 4 * unit});
    // Odd rows start at 0 and even ones at 60, half a stone of 120, so the joints are staggered.
    for (float x = row % 2 ? 0 : 60 * unit; x < s.w; x += 120 * unit)
      s.paint.fill(box({x, y, 3 * unit, ground / COURSES}), Colour{0, 0, 0, 60}, {x, y, 4 * unit, ground / COURSES});
  }
  constexpr int STEPS = 6;
  for (int i = 0; i < STEPS; ++i) {  // each broader and lighter than the one behind it
    // i * (i + 3) runs 0, 4, 10, 18, 28, 40, 54, so the six steps take 4, 6, 8, 10, 12 and 14
    // parts of 54. One step's end is the next one's start, and the last ends at the picture's
    // foot.
    const float from = float(i * (i + 3)) / (STEPS * (STEPS + 3)),
                to = float((i + 1) * (i + 4)) / (STEPS * (STEPS + 3));
    const float y = ground + (s.h - ground) * from, high = (s.h - ground) * (to - from);
    const Colour tread = mix(darker(hall.floor, 0.45f), hall.floor, float(i) / (STEPS - 1));
    // One pixel more than its height, so that no seam shows; the next step paints over it.
    s.paint.fill(box({0, y, s.w, high + 1}), {lighter(tread, 0.18f), darker(tread, 0.12f)}, {0, y, s.w, high + 1});
    s.paint.fill(box({0, y, s.w, 4 * unit}), lighter(tread, 0.4f), {0, y, s.w, 4 * unit});
  }
  // Torches stand 275 apart, with a column half way to the next. The glow is painted first, to lie
  // behind its torch, and its bounds reach well past where it has faded.
  for (float x = 90 * unit; x < s.w; x += 275 * unit) {
    const Point fire{x, ground - 190 * unit};
    const float far = 150 * unit;
    s.paint.fill([=](Point p) { return (std::hypot(p.x - fire.x, p.y - fire.y) - far * 0.2f) / far; },
                 Colour{hall.glow.r, hall.glow.g, hall.glow.b, 120}, {x - 2 * far, fire.y - 2 * far, 4 * far, 4 * far});
    torch(Brush(s.paint, {x, ground - 90 * unit}, 52 * unit), {90, 84, 92, 255}, hall.glow);
    column(Brush(s.paint, {x + 137 * unit, ground + 16 * unit}, 90 * unit), lighter(hall.wall, 0.3f),
           darker(hall.wall, 0.2f));
  }
}

void tick(const Sketch& s) {
  // The whole tick is drawn in ink before the narrower green, so no dark line crosses the bend. A
  // rim of (0.52 - 0.36) / 2 = 0.08 units remains.
  for (auto [width, colour] : {std::pair{0.52f, INK}, {0.36f, Colour{110, 230, 80, 255}}}) {
    s.paint.fill(stroke(s.at(-0.6f, 0.05f), s.at(-0.15f, 0.55f), s.unit * width), colour);
    s.paint.fill(stroke(s.at(-0.15f, 0.55f), s.at(0.65f, -0.55f), s.unit * width), colour);
  }
}

void shadow(const Sketch& s) {
  const Shape spot = ellipse(s.centre, s.w * 0.3f, s.h * 0.3f);
  s.paint.fill([&](Point p) { return spot(p) / (s.h * 0.2f); }, Colour{0, 0, 0, 130});
}

void beam(const Sketch& s) {
  s.paint.fill(box(s.inset(-1)), {Colour{8, 8, 16, 255}, Colour{24, 22, 38, 255}});
  s.paint.fill(box({0, s.h - 4, s.w, 4}), {GOLD, DEEP_GOLD});
}

void onward(const Sketch& s) {
  disc(s, {86, 150, 66, 255});
  for (float x : {-0.42f, 0.12f})
    s.paint.fill(s.shape({{x - 0.08f, -0.46f},
                          {x + 0.16f, -0.46f},
                          {x + 0.5f, 0},
                          {x + 0.16f, 0.46f},
                          {x - 0.08f, 0.46f},
                          {x + 0.22f, 0}}),
                 CREAM);
}

// Its lower end points at the head of who speaks.
void bubble(const Sketch& s, float tip) {
  constexpr float TAIL = 26;
  const auto words = box({0.5f, 0.5f, s.w - 1, s.h - TAIL}, std::min(16.f, s.unit / 2));
  // The tail begins 4 pixels inside the body, so the two join and the outline runs round both as
  // one.
  const auto tail = polygon({{tip - 6, s.h - TAIL - 4}, {tip + 26, s.h - TAIL - 4}, {tip, s.h - 1}});
  const Shape both = [=](Point p) { return std::min(words(p), tail(p)); };
  s.paint.fill(both, {CREAM, Colour{232, 208, 160, 255}});
  s.paint.fill(outline(both, 2.5f), {DEEP_GOLD, WOOD});
}
void bubbleBeside(const Sketch& s) { bubble(s, s.w - 56); }
void bubbleAbove(const Sketch& s) { bubble(s, s.w / 2); }

void lampBody(const Sketch& s) {
  const auto gold = [&](const Shape& part) { s.paint.fill(part, {lighter(GOLD, 0.3f), DEEP_GOLD}); };
  // The handle comes first, because the belly has to cover its inner side.
  s.paint.fill(outline(ellipse(s.at(-0.62f, 0.2f), s.unit * 0.28f, s.unit * 0.26f), s.unit * 0.1f), DEEP_GOLD);
  gold(s.shape({{0.3f, 0.1f}, {0.95f, -0.22f}, {0.82f, 0.02f}, {0.3f, 0.5f}}));
  gold(ellipse(s.at(0, 0.3f), s.unit * 0.62f, s.unit * 0.32f));
  gold(s.shape({{-0.34f, 0.08f}, {0, -0.3f}, {0.34f, 0.08f}}));
  gold(circle(s.at(0, -0.34f), s.unit * 0.1f));
  gold(s.shape({{-0.14f, 0.55f}, {0.14f, 0.55f}, {0.4f, 0.86f}, {-0.4f, 0.86f}}));
  s.paint.fill(ellipse(s.at(-0.2f, 0.2f), s.unit * 0.16f, s.unit * 0.07f), Colour{255, 250, 220, 200});
}

// It goes round without an end: smoke curls from the spout, and the light breathes.
void lamp(const Sketch& s) {
  // "lamp_3" gives 0.3. A name without an underscore gives 0, the start of the round.
  const size_t last = s.name.rfind('_');
  const float part = last == s.name.npos ? 0.f : float(std::atoi(s.name.c_str() + last + 1)) / 10;
  const float turn = part * 2 * PI, bright = 0.75f + 0.25f * std::sin(turn);
  s.paint.fill(
      [&](Point p) { return (std::hypot(p.x - s.centre.x, p.y - s.centre.y) - s.unit * 0.3f) / (s.unit * 0.6f); },
      Colour{255, 214, 120, uint8_t(120 * bright)});
  for (int i = 0; i < 6; ++i) {
    // Six puffs, a sixth of the way apart, wrap from the top to the spout: puff 3 at part 0.6
    // stands at 1.1, which becomes 0.1. A puff fades out as it nears the top, so its leap back is
    // not seen.
    const float up = std::fmod(float(i) / 6 + part, 1.f);
    const Colour smoke = mix({150, 240, 255, 255}, {190, 120, 255, 255}, up);
    s.paint.fill(circle(s.at(0.62f + 0.16f * std::sin(up * 9), 0.12f - up * 0.9f), s.unit * (0.05f + 0.13f * up)),
                 Colour{smoke.r, smoke.g, smoke.b, uint8_t(220 * (1 - up))});
  }
  Sketch body = s;
  body.unit *= 0.62f;
  body.centre = s.at(0, 0.42f);
  lampBody(body);
}

void skull(const Sketch& s) {
  // The larger shapes in ink come first and show as a rim around the pale ones.
  s.paint.fill(circle(s.at(0, -0.15f), s.unit * 0.78f), INK);
  s.paint.fill(box({s.at(-0.5f, 0).x, s.at(0, 0.2f).y, s.unit, s.unit * 0.74f}, s.unit * 0.14f), INK);
  s.paint.fill(circle(s.at(0, -0.15f), s.unit * 0.66f), {CREAM, Colour{210, 190, 160, 255}});
  s.paint.fill(box({s.at(-0.38f, 0).x, s.at(0, 0.2f).y, s.unit * 0.76f, s.unit * 0.6f}, s.unit * 0.1f),
               {CREAM, Colour{200, 180, 150, 255}});
  for (float side : {-1.f, 1.f}) s.paint.fill(circle(s.at(0.28f * side, -0.1f), s.unit * 0.2f), RED);
  for (float x : {-0.16f, 0.f, 0.16f}) s.paint.fill(stroke(s.at(x, 0.5f), s.at(x, 0.76f), s.unit * 0.06f), INK);
}

const RegisterMotifs TRIALS({
    {"bravedoor", door},
    {"bravebars", bars},
    {"bravesteps", hallOfSteps},
    {"bravetick", tick},
    {"braveshadow", shadow},
    {"bravebeam", beam},
    {"braveonward", onward},
    {"bravebubble", bubbleAbove},
    {"talkbubble", bubbleBeside},
    {"braveskull", skull},
});
const RegisterMotifs LAMP({{"lamp", lamp}}, "effect");

}  // namespace
}  // namespace art
