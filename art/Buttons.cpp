#include "art/Palette.h"

namespace art {
namespace {

void button(const Sketch& s, Colour colour, float top = 0) {
  const float round = std::min(16.f, (s.h - top) / 3);
  const Rect face = {2, top + 2, s.w - 4, s.h - top - 7}, shine = {7, top + 5, s.w - 14, face.h * 0.4f};
  s.paint.fill(box({2, top + 5, s.w - 4, s.h - top - 6}, round), darker(colour, 0.6f));
  s.paint.fill(box(face, round), {lighter(colour, 0.22f), darker(colour, 0.18f)}, face);
  s.paint.fill(box(shine, round - 3), {Colour{255, 255, 255, 60}, Colour{255, 255, 255, 10}}, shine);
  s.paint.fill(outline(box(face, round), 2), {Colour{255, 232, 170, 255}, DEEP_GOLD});
}

void plainButton(const Sketch& s) { button(s, buttonColour(s)); }

void bagLabel(const Sketch& s) { button(s, buttonColour(s, {74, 54, 66, 255})); }
// A label that hangs from two cords.
void hangingLabel(const Sketch& s) {
  constexpr float CORDS = 20;
  for (const float x : {0.2f, 0.8f}) s.paint.fill(stroke({s.w * x, 0}, {s.w * x, CORDS + 6}, 4), {GOLD, DEEP_GOLD});
  button(s, buttonColour(s), CORDS);
}

// A tab whose words stand below a golden rim.
void rimmedTab(const Sketch& s) {
  button(s, buttonColour(s));
  for (const float x : {0.2f, 0.5f, 0.8f}) s.paint.fill(circle({s.w * x, 11}, 4), {CREAM, DEEP_GOLD});
  s.paint.fill(box({8, 9, s.w - 16, 4}, 2), {GOLD, DEEP_GOLD});
}

void greenButton(const Sketch& s) { button(s, {72, 126, 44, 255}); }

void closeCross(const Sketch& s) {
  disc(s, RED);
  for (float side : {-1.f, 1.f})
    s.paint.fill(stroke(s.at(-0.32f, -0.32f * side), s.at(0.32f, 0.32f * side), s.unit * 0.2f), CREAM);
}

// An arrow that only shows the way. What can be pressed lies on a disc.
void wayOn(const Sketch& s) {
  const float way = s.says("right") || s.says("you") ? -1.f : 1.f;
  const bool upright = s.says("up") || s.says("shang") || s.says("_down_") || s.says("xia");
  const float turn = s.says("up") || s.says("shang") ? 1.f : -1.f;
  const auto p = [&](float x, float y) { return upright ? Point{y, x * turn} : Point{x * way, y}; };
  s.paint.fill(s.shape({p(-0.5f, 0), p(0.02f, -0.46f), p(0.02f, -0.18f), p(0.48f, -0.18f), p(0.48f, 0.18f),
                        p(0.02f, 0.18f), p(0.02f, 0.46f)}),
               CREAM);
}

void arrow(const Sketch& s) {
  disc(s, {74, 110, 170, 255});
  wayOn(s);
}

// Red as the cross: both lead out of a window. Words below the arrow have a plate of their own.
void wayBack(const Sketch& s) {
  disc(s, RED);
  wayOn(s);
  if (s.says("named")) s.paint.fill(box({s.w * 0.18f, s.h - 23, s.w * 0.64f, 23}, 7), Colour{10, 8, 18, 200});
}

void sign(const Sketch& s) {
  disc(s, {74, 140, 74, 255});
  s.paint.fill(stroke(s.at(-0.4f, 0), s.at(0.4f, 0), s.unit * 0.2f), CREAM);
  if (!s.says("jian") && !s.says("minus")) s.paint.fill(stroke(s.at(0, -0.4f), s.at(0, 0.4f), s.unit * 0.2f), CREAM);
}

// A sign at the end of a long button, which leaves the rest to what the button leads to: "atTheEnd plus".
void atTheEnd(const Sketch& s) {
  Sketch end = s;
  end.unit = s.h * 0.36f;
  end.centre = {s.w - s.h / 2, s.h / 2};
  end.show(s.words.substr(s.words.find(' ') + 1));
}

// A sign in the corner of a place, which leaves the rest to what belongs there: "inTheCorner plus".
void inTheCorner(const Sketch& s) {
  Sketch corner = s;
  corner.unit = s.unit * 0.3f;
  corner.centre = s.at(0.56f, 0.56f);
  corner.show(s.words.substr(s.words.find(' ') + 1));
}

void tickBox(const Sketch& s) {
  const float side = s.unit * 0.8f;
  const Rect square{s.centre.x - side, s.centre.y - side, 2 * side, 2 * side};
  s.paint.fill(box(square, side * 0.25f), {NIGHT, NAVY});
  s.paint.fill(outline(box(square, side * 0.25f), 2.5f), {GOLD, DEEP_GOLD});
  if (!s.says("_c_") && !s.says("checked")) return;
  s.paint.fill(stroke(s.at(-0.4f, 0), s.at(-0.1f, 0.34f), s.unit * 0.2f), Colour{120, 220, 90, 255});
  s.paint.fill(stroke(s.at(-0.1f, 0.34f), s.at(0.5f, -0.42f), s.unit * 0.2f), Colour{120, 220, 90, 255});
}

void note(const Sketch& s) {
  const float up = s.says("gantanhao") ? -1.f : 1.f;  // an exclamation mark is an i on its head
  disc(s, up < 0 ? Colour{206, 134, 46, 255} : Colour{74, 110, 170, 255});
  s.paint.fill(stroke(s.at(0, -0.04f * up), s.at(0, 0.42f * up), s.unit * 0.2f), CREAM);
  s.paint.fill(circle(s.at(0, -0.4f * up), s.unit * 0.13f), CREAM);
}

void thumb(const Sketch& s) { s.paint.fill(box(s.inset(0.5f), s.unit), {GOLD, DEEP_GOLD}); }

const RegisterMotifs BUTTONS({
    {"anniu", plainButton},
    {"anniu2", greenButton},
    {"anniu15", greenButton},
    {"qieye", plainButton},
    {"button", plainButton},
    {"btn", plainButton},
    {"anniu6", closeCross},
    {"guanbi", closeCross},
    {"close", closeCross},
    {"fanhui", wayBack},
    {"jiantou", arrow},
    {"arrow", arrow},
    {"wayon", wayOn},
    {"jiahao", sign},
    {"plus", sign},
    {"jianhao", sign},
    {"minus", sign},
    {"gouxuan", tickBox},
    {"check", tickBox},
    {"<xuanzhong", tickBox},
    {"biaoqian", bagLabel},
    {"guabiaoqian", hangingLabel},
    {"beibaomenu_tab", rimmedTab},
    {"xinxianniu", note},
    {"gantanhao", note},
    {"changdutiao", thumb},
    {"attheend", atTheEnd},
    {"inthecorner", inTheCorner},
});

}  // namespace
}  // namespace art
