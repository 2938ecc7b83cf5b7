// What talk in the channels is framed by.

#include "art/Palette.h"

namespace art {
namespace {

// Paints speech bubbles, badges, horns, tabs and frames, most of them as a shape filled with two
// colours and then outlined with the same shape, so that the line sits on the edge. Helpers carry
// what several motifs share: the bubble's shape, a horn in a given metal and a pair of crossed
// swords. Some motifs hand the whole picture to another one by name when the size or the use asks
// for a common button. The table at the end ties names to functions.
Shape speechShape(const Sketch& s) {
  constexpr float TAIL = 22;
  const auto words = box({0.5f, 0.5f, s.w - TAIL, s.h - 1}, std::min(14.f, s.unit / 2));
  // The tail begins 6 inside the box, so that the smaller of both distances joins them without a
  // seam.
  const auto tail = polygon({{s.w - TAIL - 6, 8}, {s.w - 1, 4}, {s.w - TAIL - 6, 22}});
  return [=](Point p) { return std::min(words(p), tail(p)); };
}

// The bubbles of honoured players: each rank has a colour, and the highest a night sky for light letters.
void honouredSpeech(const Sketch& s) {
  constexpr Colour TOPS[] = {{222, 240, 255, 255}, {228, 255, 214, 255}, {255, 226, 240, 255}, {72, 54, 120, 255}};
  // The last character of the name picks the colours: '2' gives 0 and '5' gives 3. Higher ones
  // stay at 3, and one below '2' wraps round to a huge number and ends at 3 too.
  const size_t rank = std::min<size_t>(size_t(s.name.back() - '2'), 3);
  s.paint.fill(speechShape(s), {TOPS[rank], darker(TOPS[rank], 0.15f)});
  s.paint.fill(outline(speechShape(s), 3.5f), {GOLD, DEEP_GOLD});
}

void leaf(const Sketch& s) {
  // Three leaves fan out from one foot: the middle one ends at (0, -0.5), the outer ones at 0.72
  // to each side and -0.05. The gold dot comes last and covers the place where they meet.
  for (float x : {-0.45f, 0.f, 0.45f})
    s.paint.fill(stroke(s.at(0, 0.8f), s.at(x * 1.6f, -0.5f + std::abs(x)), s.unit * 0.34f),
                 {Colour{150, 220, 110, 255}, Colour{60, 130, 70, 255}});
  s.paint.fill(circle(s.at(0, 0.6f), s.unit * 0.26f), GOLD);
}

void crown(const Sketch& s) {
  const auto shape =
      s.shape({{-1, 0.8f}, {-1.1f, -0.5f}, {-0.45f, 0}, {0, -0.9f}, {0.45f, 0}, {1.1f, -0.5f}, {1, 0.8f}});
  s.paint.fill(shape, {Colour{255, 232, 150, 255}, GOLD});
  s.paint.fill(outline(shape, 1.5f), DEEP_GOLD);
  s.paint.fill(circle(s.at(0, 0.3f), s.unit * 0.2f), RED);
}

void pendant(const Sketch& s) { gem(s, {190, 120, 250, 255}); }

void notice(const Sketch& s) {
  // The cap of half a unit keeps the corners from growing too round for a small frame. Fill and
  // outline need the same radius, or the line would leave the edge.
  s.paint.fill(box(s.inset(0.5f), std::min(10.f, s.unit / 2)),
               {Colour{255, 240, 204, 255}, Colour{240, 210, 150, 255}});
  s.paint.fill(outline(box(s.inset(0.5f), std::min(10.f, s.unit / 2)), 2.5f), {RED, darker(RED, 0.3f)});
}

void unread(const Sketch& s) {
  // A radius of half the height makes both ends half circles, and a square picture a plain disc.
  s.paint.fill(box(s.inset(0.5f), s.h / 2), {lighter(RED, 0.15f), darker(RED, 0.2f)});
  s.paint.fill(outline(box(s.inset(0.5f), s.h / 2), 1.5f), CREAM);
}

void smile(const Sketch& s) {
  s.paint.fill(circle(s.centre, s.unit * 0.9f), {Colour{255, 226, 110, 255}, Colour{240, 170, 50, 255}});
  s.paint.fill(outline(circle(s.centre, s.unit * 0.9f), s.unit * 0.08f), DEEP_GOLD);
  for (float x : {-0.32f, 0.32f}) s.paint.fill(circle(s.at(x, -0.2f), s.unit * 0.13f), INK);
  const Shape ring = outline(circle(s.at(0, 0.05f), s.unit * 0.5f), s.unit * 0.13f);
  const float middle = s.at(0, 0.18f).y;
  // The larger of two distances keeps only what lies in both: of the ring, the part below the
  // middle line remains and makes the mouth.
  s.paint.fill([&](Point p) { return std::max(ring(p), middle - p.y); }, INK);
}

void hornOf(const Sketch& s, Colour metal) {
  s.paint.fill(s.shape({{-0.8f, -0.12f}, {0.5f, -0.75f}, {0.5f, 0.65f}, {-0.8f, 0.18f}}),
               {lighter(metal, 0.4f), darker(metal, 0.2f)});
  s.paint.fill(stroke(s.at(0.55f, -0.75f), s.at(0.55f, 0.65f), s.unit * 0.22f), {metal, darker(metal, 0.3f)});
  s.paint.fill(stroke(s.at(-0.35f, 0.2f), s.at(-0.2f, 0.75f), s.unit * 0.2f), WOOD);
}

void horn(const Sketch& s) { hornOf(s, GOLD); }
void ironHorn(const Sketch& s) { hornOf(s, {122, 128, 146, 255}); }
void huntingHorn(const Sketch& s) { hornOf(s, lighter(WOOD, 0.2f)); }
void silverHorn(const Sketch& s) { hornOf(s, {206, 214, 230, 255}); }

// The sign of a muted talk: no red dot tells of its lines.
void mutedBell(const Sketch& s) {
  s.paint.fill(s.shape({{-0.2f, -0.74f},
                        {0.2f, -0.74f},
                        {0.5f, -0.3f},
                        {0.56f, 0.24f},
                        {0.76f, 0.5f},
                        {-0.76f, 0.5f},
                        {-0.56f, 0.24f},
                        {-0.5f, -0.3f}}),
               {Colour{206, 212, 226, 255}, Colour{120, 128, 150, 255}});
  s.paint.fill(circle(s.at(0, 0.64f), s.unit * 0.18f), Colour{120, 128, 150, 255});
  // The same bar twice: the wide dark one stays visible as an edge on both sides of the narrow red
  // one.
  s.paint.fill(stroke(s.at(-0.74f, -0.74f), s.at(0.74f, 0.74f), s.unit * 0.3f), INK);
  s.paint.fill(stroke(s.at(-0.74f, -0.74f), s.at(0.74f, 0.74f), s.unit * 0.17f), lighter(RED, 0.2f));
}

void crossedSwords(const Sketch& s) {
  // One sword for each way, mirrored by the sign of x; the second lies over the first. Within a
  // sword the guard crosses the blade's lower end, and the grip goes on from there.
  for (float way : {-1.f, 1.f}) {
    s.paint.fill(stroke(s.at(-0.5f * way, 0.5f), s.at(0.62f * way, -0.7f), s.unit * 0.17f),
                 {Colour{244, 248, 255, 255}, Colour{130, 150, 180, 255}});
    s.paint.fill(stroke(s.at(-0.7f * way, 0.28f), s.at(-0.28f * way, 0.7f), s.unit * 0.13f), GOLD);
    s.paint.fill(stroke(s.at(-0.55f * way, 0.55f), s.at(-0.75f * way, 0.78f), s.unit * 0.15f), WOOD);
  }
}

// The sign of a challenge, or the button that makes one.
void challenge(const Sketch& s) { s.use == Wanted::Use::Button ? s.show("anniu2") : crossedSwords(s); }
void hairline(const Sketch& s) { s.paint.fill(box(s.inset(0), 0), {DEEP_GOLD, darker(DEEP_GOLD, 0.3f)}); }

// A high tab hangs from two cords, so that its word stands below its middle.
void bagTab(const Sketch& s) {
  // Low or broad tabs have no room for cords and become ordinary buttons. The "_c_" in the name is
  // passed on, so that this variant is kept.
  if (s.h < 70 || s.w > s.h * 2) return s.show(s.says("_c_") ? "anniu_c_" : "anniu");
  const float cords = s.h > 76 ? 26 : 18;
  const Colour colour = buttonColour(s);
  // At a height of 100 the cords take 26 and the plate reaches from 26 to 98, with its middle at
  // 62 instead of 50. The cords run 4 further down and are painted first, so the plate hides their
  // ends.
  const Rect plate{2, cords, s.w - 4, s.h - cords - 2};
  for (const float x : {0.2f, 0.8f}) s.paint.fill(stroke({s.w * x, 0}, {s.w * x, cords + 4}, 4), {GOLD, DEEP_GOLD});
  s.paint.fill(box(plate, 14), {lighter(colour, 0.22f), darker(colour, 0.18f)}, plate);
  s.paint.fill(outline(box(plate, 14), 2), {Colour{255, 232, 170, 255}, DEEP_GOLD});
}

// One of many small tabs, which leaves the light to its word.
void quietTab(const Sketch& s) {
  const Rect plate = s.inset(2);
  const Colour colour = buttonColour(s, {70, 48, 54, 255});
  s.paint.fill(box(plate, 12), {lighter(colour, 0.15f), darker(colour, 0.2f)}, plate);
  s.paint.fill(outline(box(plate, 12), 2), {GOLD, DEEP_GOLD});
}

// Lies behind a head or an icon, like its shadow.
void backing(const Sketch& s) {
  s.paint.fill(box(s.inset(1), 12), {Colour{20, 24, 44, 255}, Colour{12, 14, 28, 255}});
  s.paint.fill(outline(box(s.inset(1), 12), 2), Colour{GOLD.r, GOLD.g, GOLD.b, 150});
}

// What the cross of a box lies on, above the box's right end; a "wide" one is for its tabs.
void ear(const Sketch& s) {
  const float wide = s.says("wide") ? s.w - 1 : s.h * 1.2f;
  // Reaches 13 below the picture, so the lower corners and the lower line fall outside and the ear
  // seems to grow out of the box beneath. A picture of 200 by 40 gets an ear from 152 to 199, a
  // "wide" one from 1 to 199.
  const Rect end{s.w - wide, 1, wide - 1, s.h + 12};
  s.paint.fill(box(end, 12), {Colour{54, 64, 100, 255}, Colour{50, 60, 95, 255}});
  s.paint.fill(outline(box(end, 12), 2.5f), GOLD);
}

void duelButton(const Sketch& s) {
  disc(s, {150, 52, 44, 255});
  crossedSwords(s);
}

const RegisterMotifs CHAT({
    {"duihuawanjia", honouredSpeech},
    {"honourleaf", leaf},
    {"honourcrown", crown},
    {"honourpendant", pendant},
    {"xitongliaotiankuang", notice},
    {"weiduxinxi", unread},
    {"biaoqing", smile},
    {"horn", horn},
    {"ironhorn", ironHorn},
    {"huntinghorn", huntingHorn},
    {"silverhorn", silverHorn},
    {"mutedbell", mutedBell},
    {"xiao_laba", horn},
    {"tiaozhan", challenge},
    {"qcz_anniu", duelButton},
    {"cut_off_line", hairline},
    {"ear", ear},
    {"xuanzetab", quietTab},
    {"kuang02", backing},
    {"beibaotab", bagTab},
});

}  // namespace
}  // namespace art
