// Stand-in art: what a picture's name asks for, painted until real art takes its place.

#include <algorithm>
#include <array>
#include <sstream>
#include <string>

#include "engine/draw/Painter.h"

namespace engine {
namespace {

constexpr Colour GOLD{232, 190, 96, 255}, DEEP_GOLD{140, 92, 32, 255}, NAVY{38, 46, 74, 255}, NIGHT{18, 22, 40, 255},
    WOOD{126, 78, 40, 255}, CREAM{252, 236, 200, 255}, INK{40, 24, 14, 255}, RED{206, 62, 46, 255};

struct Job {
  std::string name;  // in small letters
  Painter& paint;
  unsigned seed;
  float w, h;
  Point centre;
  float unit;  // half of the shorter side

  Point at(float x, float y) const { return {centre.x + x * unit, centre.y + y * unit}; }
  Rect inset(float by) const { return {by, by, w - 2 * by, h - 2 * by}; }
  float random(unsigned shift) const { return float((seed >> shift) & 0xFF) / 255; }
  bool says(std::string_view word) const { return name.find(word) != name.npos; }
  Shape shape(std::initializer_list<Point> corners) const {
    std::vector<Point> placed;
    for (Point p : corners) placed.push_back(at(p.x, p.y));
    return polygon(std::move(placed));
  }
};

void panel(const Job& j) {
  const float round = std::min(14.f, j.unit / 2);
  const uint8_t cover = j.says("mianban") ? 255 : 246;  // a whole screen hides what lies below
  j.paint.fill(box(j.inset(0.5f), round), {Colour{54, 64, 100, cover}, Colour{26, 31, 54, cover}});
  j.paint.fill(outline(box(j.inset(0.5f), round), 2.5f), {GOLD, DEEP_GOLD});
  j.paint.fill(outline(box(j.inset(4.5f), round - 3), 1), Colour{GOLD.r, GOLD.g, GOLD.b, 90});
}

void parchment(const Job& j) {
  const float round = std::min(14.f, j.unit / 2);
  j.paint.fill(box(j.inset(0.5f), round), {Colour{92, 62, 40, 255}, Colour{58, 38, 26, 255}});
  j.paint.fill(outline(box(j.inset(0.5f), round), 3), {GOLD, DEEP_GOLD});
  j.paint.fill(outline(box(j.inset(5), round - 3), 1), Colour{255, 226, 160, 80});
}

// Light, for dark letters.
void paper(const Job& j) {
  const float round = std::min(12.f, j.unit / 2);
  j.paint.fill(box(j.inset(0.5f), round), {CREAM, Colour{232, 208, 160, 255}});
  j.paint.fill(outline(box(j.inset(0.5f), round), 2.5f), {DEEP_GOLD, WOOD});
}

// What somebody says: the corner at the upper right points at the speaker.
void speech(const Job& j) {
  constexpr float TAIL = 22;
  const auto words = box({0.5f, 0.5f, j.w - TAIL, j.h - 1}, std::min(12.f, j.unit / 2));
  const auto tail = polygon({{j.w - TAIL - 6, 8}, {j.w - 1, 4}, {j.w - TAIL - 6, 22}});
  const Shape bubble = [=](Point p) { return std::min(words(p), tail(p)); };
  j.paint.fill(bubble, {CREAM, Colour{232, 208, 160, 255}});
  j.paint.fill(outline(bubble, 2.5f), {DEEP_GOLD, WOOD});
}

void strip(const Job& j) {
  const float round = std::min(j.h / 2, 16.f);
  j.paint.fill(box(j.inset(0.5f), round), {Colour{20, 24, 44, 214}, Colour{44, 52, 84, 214}});
  j.paint.fill(outline(box(j.inset(0.5f), round), 1.5f), {GOLD, DEEP_GOLD});
}

void titleStrip(const Job& j) {
  const float cut = j.h / 3;
  const auto plate = polygon({{0.5f, 0.5f}, {j.w - 0.5f, 0.5f}, {j.w - cut, j.h - 1}, {cut, j.h - 1}});
  j.paint.fill(plate, {Colour{170, 104, 48, 255}, Colour{96, 54, 26, 255}});
  j.paint.fill(outline(plate, 2.5f), {GOLD, DEEP_GOLD});
}

void button(const Job& j, Colour colour) {
  const float round = std::min(16.f, j.h / 3);
  const Rect face = {2, 2, j.w - 4, j.h - 7};
  j.paint.fill(box({2, 5, j.w - 4, j.h - 6}, round), darker(colour, 0.6f));
  j.paint.fill(box(face, round), {lighter(colour, 0.22f), darker(colour, 0.18f)}, face);
  j.paint.fill(box({7, 5, j.w - 14, face.h * 0.4f}, round - 3), {Colour{255, 255, 255, 90}, Colour{255, 255, 255, 10}},
               {7, 5, j.w - 14, face.h * 0.4f});
  j.paint.fill(outline(box(face, round), 2), {Colour{255, 232, 170, 255}, DEEP_GOLD});
}
void plainButton(const Job& j) { button(j, j.says("_c_") ? Colour{72, 124, 190, 255} : Colour{206, 134, 46, 255}); }
void greenButton(const Job& j) { button(j, {96, 152, 56, 255}); }

void disc(const Job& j, Colour colour) {
  j.paint.fill(circle(j.at(0, 0.06f), j.unit * 0.92f), darker(colour, 0.6f));
  j.paint.fill(circle(j.at(0, 0), j.unit * 0.88f), {lighter(colour, 0.25f), darker(colour, 0.2f)});
  j.paint.fill(outline(circle(j.at(0, 0), j.unit * 0.88f), j.unit * 0.1f), {Colour{255, 232, 170, 255}, DEEP_GOLD});
}

void closeCross(const Job& j) {
  disc(j, RED);
  for (float side : {-1.f, 1.f})
    j.paint.fill(stroke(j.at(-0.32f, -0.32f * side), j.at(0.32f, 0.32f * side), j.unit * 0.2f), CREAM);
}

void arrow(const Job& j) {
  const float way = j.says("right") || j.says("you") ? -1.f : 1.f;
  const bool upright = j.says("up") || j.says("shang") || j.says("_down_") || j.says("xia");
  const float turn = j.says("up") || j.says("shang") ? 1.f : -1.f;
  const auto p = [&](float x, float y) { return upright ? Point{y, x * turn} : Point{x * way, y}; };
  disc(j, {74, 110, 170, 255});
  j.paint.fill(j.shape({p(-0.5f, 0), p(0.02f, -0.46f), p(0.02f, -0.18f), p(0.48f, -0.18f), p(0.48f, 0.18f),
                        p(0.02f, 0.18f), p(0.02f, 0.46f)}),
               CREAM);
}

void sign(const Job& j) {
  disc(j, {74, 140, 74, 255});
  j.paint.fill(stroke(j.at(-0.4f, 0), j.at(0.4f, 0), j.unit * 0.2f), CREAM);
  if (!j.says("jian") && !j.says("minus")) j.paint.fill(stroke(j.at(0, -0.4f), j.at(0, 0.4f), j.unit * 0.2f), CREAM);
}

void tickBox(const Job& j) {
  const float side = j.unit * 0.8f;
  const Rect square{j.centre.x - side, j.centre.y - side, 2 * side, 2 * side};
  j.paint.fill(box(square, side * 0.25f), {NIGHT, NAVY});
  j.paint.fill(outline(box(square, side * 0.25f), 2.5f), {GOLD, DEEP_GOLD});
  if (!j.says("_c_") && !j.says("checked")) return;
  j.paint.fill(stroke(j.at(-0.4f, 0), j.at(-0.1f, 0.34f), j.unit * 0.2f), Colour{120, 220, 90, 255});
  j.paint.fill(stroke(j.at(-0.1f, 0.34f), j.at(0.5f, -0.42f), j.unit * 0.2f), Colour{120, 220, 90, 255});
}

// The ground under a figure; one that may be chosen shines.
void pedestal(const Job& j) {
  const bool lit = j.says("ketuodong");
  const auto ellipse = [&](float part, float lower) {
    const Point middle{j.centre.x, j.centre.y + lower};
    const float rx = j.w / 2 * part, ry = j.h / 2 * part * 0.86f;
    return [=](Point p) { return (std::hypot((p.x - middle.x) / rx, (p.y - middle.y) / ry) - 1) * std::min(rx, ry); };
  };
  j.paint.fill(ellipse(0.94f, 5), Colour{0, 0, 0, 90});
  j.paint.fill(ellipse(0.94f, 0), lit ? Fill(Colour{190, 240, 130, 255}, Colour{84, 150, 60, 255})
                                      : Fill(Colour{120, 112, 104, 255}, Colour{66, 60, 58, 255}));
  j.paint.fill(outline(ellipse(0.94f, 0), 2.5f), {GOLD, DEEP_GOLD});
  j.paint.fill(outline(ellipse(0.66f, 0), 1.5f), Colour{255, 236, 190, 110});
}

// A field with the places of a formation. The motif tells them row by row: "zhenfa .oo o.o .oo".
void formation(const Job& j) {
  j.paint.fill(box(j.inset(0.5f), 14), {Colour{112, 148, 84, 255}, Colour{58, 88, 54, 255}});
  j.paint.fill(outline(box(j.inset(0.5f), 14), 2.5f), {GOLD, DEEP_GOLD});
  std::istringstream rows(j.name.substr(std::min(j.name.size(), j.name.find(' '))));
  std::string row;
  for (float y = -1; rows >> row; ++y)
    for (size_t i = 0; i < row.size(); ++i) {
      if (row[i] != 'o') continue;
      const float x = float(i) - float(row.size() - 1) / 2;
      Job ground = j;
      ground.w *= 0.2f;
      ground.h *= 0.14f;
      ground.centre = {j.centre.x + x * j.w * 0.24f, j.centre.y + y * j.h * 0.23f};
      pedestal(ground);
    }
}

void note(const Job& j) {
  const float up = j.says("gantanhao") ? -1.f : 1.f;  // an exclamation mark is an i on its head
  disc(j, up < 0 ? Colour{206, 134, 46, 255} : Colour{74, 110, 170, 255});
  j.paint.fill(stroke(j.at(0, -0.04f * up), j.at(0, 0.42f * up), j.unit * 0.2f), CREAM);
  j.paint.fill(circle(j.at(0, -0.4f * up), j.unit * 0.13f), CREAM);
}

void thumb(const Job& j) { j.paint.fill(box(j.inset(0.5f), j.unit), {GOLD, DEEP_GOLD}); }

void redDot(const Job& j) {
  j.paint.fill(circle(j.at(0, 0), j.unit * 0.9f), {Colour{255, 110, 90, 255}, RED});
  j.paint.fill(outline(circle(j.at(0, 0), j.unit * 0.9f), j.unit * 0.2f), CREAM);
}

void coin(const Job& j) {
  j.paint.fill(circle(j.at(0.05f, 0.08f), j.unit * 0.86f), DEEP_GOLD);
  j.paint.fill(circle(j.at(0, 0), j.unit * 0.86f), {Colour{255, 224, 120, 255}, Colour{222, 150, 40, 255}});
  j.paint.fill(outline(circle(j.at(0, 0), j.unit * 0.66f), j.unit * 0.1f),
               {Colour{190, 120, 30, 255}, Colour{255, 232, 150, 255}});
  j.paint.fill(j.shape({{0, -0.4f}, {0.3f, 0}, {0, 0.4f}, {-0.3f, 0}}), Colour{176, 106, 24, 255});
}

void gem(const Job& j, Colour colour) {
  j.paint.fill(j.shape({{-0.5f, -0.7f}, {0.5f, -0.7f}, {0.92f, -0.15f}, {0, 0.88f}, {-0.92f, -0.15f}}),
               {lighter(colour, 0.3f), darker(colour, 0.35f)});
  j.paint.fill(j.shape({{-0.5f, -0.7f}, {0.5f, -0.7f}, {0.3f, -0.15f}, {-0.3f, -0.15f}}), lighter(colour, 0.6f));
  j.paint.fill(j.shape({{-0.3f, -0.15f}, {0.3f, -0.15f}, {0, 0.88f}}), lighter(colour, 0.25f));
  j.paint.fill(outline(j.shape({{-0.5f, -0.7f}, {0.5f, -0.7f}, {0.92f, -0.15f}, {0, 0.88f}, {-0.92f, -0.15f}}), 1.5f),
               darker(colour, 0.55f));
}
void diamond(const Job& j) { gem(j, {64, 176, 240, 255}); }

void star(const Job& j) {
  std::vector<Point> corners;
  for (int i = 0; i < 10; ++i) {
    const float turn = float(i) * float(M_PI) / 5, far = i % 2 ? 0.42f : 0.92f;
    corners.push_back(j.at(std::sin(turn) * far, -std::cos(turn) * far));
  }
  const bool empty = j.says("hui") || j.says("empty");
  const auto shape = polygon(corners);
  j.paint.fill(shape, empty ? Fill(Colour{90, 92, 104, 255}, Colour{58, 60, 70, 255})
                            : Fill(Colour{255, 236, 120, 255}, Colour{244, 148, 32, 255}));
  j.paint.fill(outline(shape, 1.5f), empty ? Colour{40, 42, 50, 255} : Colour{150, 80, 10, 255});
}

void heart(const Job& j) {
  const auto left = circle(j.at(-0.4f, -0.25f), j.unit * 0.46f), right = circle(j.at(0.4f, -0.25f), j.unit * 0.46f);
  const auto tip = j.shape({{-0.77f, 0.02f}, {-0.4f, -0.25f}, {0.4f, -0.25f}, {0.77f, 0.02f}, {0, 0.85f}});
  j.paint.fill(
      [&](Point p) {
        return std::min({left(p), right(p), tip(p)});
      },
      {Colour{255, 120, 130, 255}, Colour{180, 30, 50, 255}});
}

void lock(const Job& j) {
  j.paint.fill(outline(circle(j.at(0, -0.25f), j.unit * 0.46f), j.unit * 0.16f), {CREAM, DEEP_GOLD});
  j.paint.fill(box({j.at(-0.6f, -0.2f).x, j.at(0, -0.2f).y, j.unit * 1.2f, j.unit}, j.unit * 0.15f), {GOLD, DEEP_GOLD});
  j.paint.fill(circle(j.at(0, 0.2f), j.unit * 0.14f), INK);
  j.paint.fill(stroke(j.at(0, 0.2f), j.at(0, 0.5f), j.unit * 0.12f), INK);
}

// Somebody's looks follow from the name, so that people can be told apart.
struct Looks {
  Colour cloth, skin, hair, eyes;
  float top;  // what the head bears: a hat, or ears of three kinds
};
Looks looksOf(const Job& j) {
  return {
      hue(j.random(0), 0.7f, 0.85f),
      j.random(3) > 0.6f ? hue(j.random(5), 0.35f, 0.92f) : mix({255, 222, 184, 255}, {176, 122, 86, 255}, j.random(5)),
      hue(j.random(9), 0.75f, 0.75f), darker(hue(j.random(20), 0.8f, 0.9f), 0.45f), j.random(13)};
}

void face(const Job& j, const Looks& who) {
  for (float side : {-1.f, 1.f}) {
    if (who.top > 0.5f && who.top < 0.75f)
      j.paint.fill(j.shape({{0.2f * side, -0.5f}, {0.62f * side, -0.95f}, {0.66f * side, -0.2f}}), who.hair);
    else if (who.top > 0.25f && who.top <= 0.5f)
      j.paint.fill(circle(j.at(0.5f * side, -0.55f), j.unit * 0.22f), who.hair);
    else if (who.top <= 0.25f)
      j.paint.fill(j.shape({{0.4f * side, -0.1f}, {0.95f * side, -0.3f}, {0.45f * side, 0.25f}}), who.skin);
  }
  j.paint.fill(circle(j.at(0, -0.12f), j.unit * 0.66f), {lighter(who.hair, 0.2f), darker(who.hair, 0.3f)});
  j.paint.fill(circle(j.at(0, 0.12f), j.unit * 0.52f), {lighter(who.skin, 0.15f), darker(who.skin, 0.12f)});
  j.paint.fill(both(circle(j.at(0, 0.1f), j.unit * 0.54f), j.shape({{-0.7f, -0.6f},
                                                                    {0.7f, -0.6f},
                                                                    {0.7f, -0.2f + 0.2f * j.random(17)},
                                                                    {0, -0.12f},
                                                                    {-0.7f, -0.2f + 0.2f * j.random(18)}})),
               who.hair);
  if (who.top >= 0.75f)
    j.paint.fill(j.shape({{-0.78f, -0.24f}, {0, -1}, {0.78f, -0.24f}}), {lighter(who.cloth, 0.3f), who.cloth});
  for (float side : {-1.f, 1.f}) {
    j.paint.fill(circle(j.at(0.2f * side, 0.16f), j.unit * 0.11f), Colour{255, 255, 255, 255});
    j.paint.fill(circle(j.at(0.2f * side, 0.17f), j.unit * 0.07f), who.eyes);
  }
  j.paint.fill(stroke(j.at(-0.1f, 0.44f), j.at(0.1f, 0.44f), j.unit * 0.05f), darker(who.skin, 0.5f));
}

void portrait(const Job& j) {
  const Looks who = looksOf(j);
  const Colour back = hue(j.random(7), 0.5f, 0.55f);
  const auto limits = box(j.inset(0.5f), j.unit * 0.2f);
  j.paint.fill(limits, {lighter(back, 0.2f), darker(back, 0.5f)});
  j.paint.fill(both(limits, box({j.at(-0.62f, 0.62f).x, j.at(0, 0.62f).y, j.unit * 1.24f, j.unit}, j.unit * 0.4f)),
               {who.cloth, darker(who.cloth, 0.4f)});
  face(j, who);
  j.paint.fill(outline(limits, std::max(1.5f, j.unit * 0.06f)), {GOLD, DEEP_GOLD});
}

void frame(const Job& j) {
  Colour colour = GOLD;
  constexpr std::array<std::pair<std::string_view, Colour>, 11> QUALITIES = {{
      {"white", {220, 214, 200, 255}},
      {"bai", {220, 214, 200, 255}},
      {"green", {90, 190, 80, 255}},
      {"lv", {90, 190, 80, 255}},
      {"blue", {70, 140, 230, 255}},
      {"lan", {70, 140, 230, 255}},
      {"purple", {170, 90, 220, 255}},
      {"zi", {170, 90, 220, 255}},
      {"orange", {244, 150, 40, 255}},
      {"cheng", {244, 150, 40, 255}},
      {"red", {224, 60, 60, 255}},
  }};
  for (const auto& [word, quality] : QUALITIES)
    if (j.says(word)) colour = quality;
  const float round = j.unit * 0.2f, width = std::max(3.f, j.unit * 0.12f);
  if (j.says("_c_")) colour = {96, 190, 255, 255};  // chosen
  if (!j.says("kong")) j.paint.fill(box(j.inset(1), round), {Colour{30, 34, 56, 120}, Colour{14, 16, 30, 120}});
  j.paint.fill(outline(box(j.inset(0.5f), round), width), {lighter(colour, 0.35f), darker(colour, 0.35f)});
  j.paint.fill(outline(box(j.inset(0.5f), round), 1), darker(colour, 0.6f));
}

void barTrough(const Job& j) {
  j.paint.fill(box(j.inset(0.5f), j.h / 2), {NIGHT, NAVY});
  j.paint.fill(outline(box(j.inset(0.5f), j.h / 2), std::max(2.f, j.h * 0.1f)), {GOLD, DEEP_GOLD});
}

void barFill(const Job& j) {
  const Colour colour = j.says("hong") || j.says("red") || j.says("xue") ? RED
                        : j.says("lan") || j.says("blue")                ? Colour{60, 140, 230, 255}
                                                                         : Colour{120, 200, 60, 255};
  j.paint.fill(box(j.inset(0), j.h * 0.3f), {lighter(colour, 0.35f), darker(colour, 0.25f)});
  j.paint.fill(box({2, 2, j.w - 4, j.h * 0.3f}, j.h * 0.15f), Colour{255, 255, 255, 70});
}

void spinner(const Job& j) {
  for (int i = 0; i < 10; ++i) {
    const float turn = float(i) * float(M_PI) / 5;
    const Colour colour{GOLD.r, GOLD.g, GOLD.b, uint8_t(40 + i * 21)};
    j.paint.fill(circle(j.at(std::sin(turn) * 0.78f, -std::cos(turn) * 0.78f), j.unit * (0.06f + float(i) * 0.01f)),
                 colour);
  }
}

void crest(const Job& j) {
  disc(j, {52, 62, 104, 255});
  for (int i = 0; i < 6; ++i) {
    const float turn = float(i) * float(M_PI) / 3;
    const Point at = j.at(std::sin(turn) * 0.46f, -std::cos(turn) * 0.46f);
    const Colour colour = hue(float(i) / 6, 0.75f, 1);
    j.paint.fill(circle(at, j.unit * 0.17f), darker(colour, 0.5f));
    j.paint.fill(circle(at, j.unit * 0.13f), {lighter(colour, 0.4f), colour});
  }
}

// The middle of the turning wait mark.
void hub(const Job& j) {
  Job small = j;
  small.unit *= 0.6f;
  crest(small);
}

// Hills before a sunset, with a castle.
void scenery(const Job& j) {
  const Colour sky = hue(0.58f + j.random(0) * 0.12f, 0.55f, 0.62f);
  const Rect all{0, 0, j.w, j.h};
  j.paint.fill(box(all), {darker(sky, 0.45f), Colour{250, 176, 110, 255}}, {0, 0, j.w, j.h * 0.62f});
  j.paint.fill(circle({j.w * 0.68f, j.h * 0.44f}, j.w * 0.13f),
               {Colour{255, 244, 200, 255}, Colour{255, 196, 110, 255}},
               {j.w * 0.5f, j.h * 0.3f, j.w * 0.4f, j.h * 0.3f});
  for (int hill = 0; hill < 4; ++hill) {
    const float base = j.h * (0.52f + 0.11f * float(hill)), high = j.h * 0.06f,
                phase = j.random(unsigned(hill) * 4) * 6.28f;
    const Colour near = mix({126, 96, 120, 255}, {24, 50, 44, 255}, float(hill) / 3);
    const auto ridge = [=, width = j.w](Point p) {
      return base + high * (std::sin(p.x / width * 7 + phase) + 0.4f * std::sin(p.x / width * 17 + phase * 2)) - p.y;
    };
    j.paint.fill(ridge, {lighter(near, 0.15f), darker(near, 0.35f)},
                 {0, base - high * 1.5f, j.w, j.h - base + high * 1.5f});
    if (hill != 0) continue;  // its foot vanishes behind the next hill
    const Colour stone{58, 46, 72, 255};
    const float foot = j.h * 0.2f;
    j.paint.fill(box({j.w * 0.18f, base - j.h * 0.05f, j.w * 0.26f, foot}), darker(stone, 0.2f),
                 {j.w * 0.17f, base - j.h * 0.06f, j.w * 0.28f, foot});
    for (int tower = 0; tower < 4; ++tower) {
      const float x = j.w * (0.18f + 0.07f * float(tower)),
                  high2 = j.h * (tower == 1 ? 0.19f : 0.11f + 0.02f * float(tower)), wide = j.w * 0.05f;
      j.paint.fill(box({x, base - high2, wide, high2 + foot}), stone, {x - 1, base - high2, wide + 2, high2 + foot});
      j.paint.fill(polygon({{x - wide * 0.2f, base - high2},
                            {x + wide / 2, base - high2 - wide * 1.5f},
                            {x + wide * 1.2f, base - high2}}),
                   Colour{150, 60, 54, 255}, {x - wide, base - high2 - wide * 2, wide * 3, wide * 2.2f});
      j.paint.fill(box({x + wide * 0.4f, base - high2 * 0.7f, wide * 0.2f, wide * 0.4f}), Colour{255, 214, 120, 255},
                   {x, base - high2, wide, high2});
    }
  }
}

// A meadow with a road, seen from above. Its edges meet, so that it can be laid side by side.
void meadow(const Job& j) {
  const Colour grass{92, 140, 70, 255}, road{196, 164, 116, 255};
  j.paint.fill(box(j.inset(-1)), grass);
  const auto edge = [&](float y) { return 8 * std::sin(y / j.h * 6 * float(M_PI)); };
  const float middle = j.w / 2, half = j.w * 0.14f;
  j.paint.fill([=](Point p) { return std::abs(p.x - middle - edge(p.y)) - half - 6; }, darker(grass, 0.22f));
  j.paint.fill([=](Point p) { return std::abs(p.x - middle - edge(p.y)) - half; }, road);
  unsigned dice = j.seed | 1;
  const auto roll = [&](float from, float to) {
    dice = dice * 1664525u + 1013904223u;
    return from + (to - from) * float(dice >> 16) / 65536;
  };
  const auto near = [](Point at, float far) { return Rect{at.x - far, at.y - far, 2 * far, 2 * far}; };
  for (int i = 0; i < 60; ++i) {
    const Point stone{middle + roll(-half, half) * 0.85f, roll(12, j.h - 12)};
    const float size = roll(3, 9);
    j.paint.fill(circle(stone, size), darker(road, roll(0.04f, 0.16f)), near(stone, 12));
  }
  for (int i = 0; i < 90; ++i) {
    const Point tuft{roll(12, j.w - 12), roll(16, j.h - 12)};
    if (std::abs(tuft.x - middle) < half + 24) continue;
    const Colour blade = mix(grass, {150, 196, 90, 255}, roll(0.2f, 0.7f));
    for (float lean : {-5.f, 0.f, 5.f})
      j.paint.fill(stroke(tuft, {tuft.x + lean, tuft.y - 10}, 2), blade, near(tuft, 14));
    if (i % 5 == 0)
      j.paint.fill(circle({tuft.x, tuft.y - 11}, 3), hue(roll(0, 1), 0.5f, 1), near({tuft.x, tuft.y - 11}, 5));
  }
  for (int i = 0; i < 9; ++i) {
    const Point tree{i % 2 ? roll(50, middle - half - 70) : roll(middle + half + 70, j.w - 50),
                     70 + float(i) * (j.h - 150) / 8};
    j.paint.fill(circle({tree.x + 6, tree.y + 16}, 40), Colour{30, 60, 30, 110}, near(tree, 64));
    const Colour leaves = mix({54, 110, 56, 255}, {96, 150, 60, 255}, roll(0, 1));
    for (const Point part : {Point{-16, 8}, Point{16, 6}, Point{0, -12}, Point{0, 6}})
      j.paint.fill(circle({tree.x + part.x, tree.y + part.y}, 26), {lighter(leaves, 0.2f), darker(leaves, 0.25f)},
                   near({tree.x + part.x, tree.y + part.y}, 27));
  }
}

void sword(const Job& j, Colour colour) {
  j.paint.fill(stroke(j.at(-0.25f, 0.25f), j.at(0.7f, -0.7f), j.unit * 0.24f),
               {Colour{244, 248, 255, 255}, Colour{130, 150, 180, 255}});
  j.paint.fill(stroke(j.at(-0.55f, 0.05f), j.at(-0.05f, 0.55f), j.unit * 0.18f), colour);
  j.paint.fill(stroke(j.at(-0.3f, 0.3f), j.at(-0.7f, 0.7f), j.unit * 0.18f), WOOD);
}

void potion(const Job& j, Colour colour) {
  j.paint.fill(circle(j.at(0, 0.22f), j.unit * 0.62f), Colour{220, 236, 250, 150});
  j.paint.fill(both(circle(j.at(0, 0.22f), j.unit * 0.54f), box({0, j.at(0, 0.05f).y, j.w, j.h})),
               {lighter(colour, 0.3f), darker(colour, 0.25f)});
  j.paint.fill(box({j.at(-0.18f, 0).x, j.at(0, -0.75f).y, j.unit * 0.36f, j.unit * 0.5f}, 2),
               Colour{220, 236, 250, 190});
  j.paint.fill(box({j.at(-0.24f, 0).x, j.at(0, -0.88f).y, j.unit * 0.48f, j.unit * 0.2f}, 3), WOOD);
  j.paint.fill(circle(j.at(-0.2f, 0.05f), j.unit * 0.1f), Colour{255, 255, 255, 200});
}

void scroll(const Job& j, Colour colour) {
  j.paint.fill(box({j.at(-0.5f, 0).x, j.at(0, -0.65f).y, j.unit, j.unit * 1.3f}), {CREAM, Colour{222, 190, 138, 255}});
  for (float y : {-0.7f, 0.7f})
    j.paint.fill(stroke(j.at(-0.6f, y), j.at(0.6f, y), j.unit * 0.24f), {Colour{232, 200, 150, 255}, WOOD});
  for (float y : {-0.3f, -0.05f, 0.2f}) j.paint.fill(stroke(j.at(-0.3f, y), j.at(0.3f, y), j.unit * 0.06f), WOOD);
  j.paint.fill(circle(j.at(0.24f, 0.42f), j.unit * 0.17f), colour);
}

void shield(const Job& j, Colour colour) {
  const auto shape = j.shape({{-0.7f, -0.7f}, {0, -0.88f}, {0.7f, -0.7f}, {0.62f, 0.2f}, {0, 0.9f}, {-0.62f, 0.2f}});
  j.paint.fill(shape, {lighter(colour, 0.25f), darker(colour, 0.4f)});
  j.paint.fill(outline(shape, j.unit * 0.14f), {GOLD, DEEP_GOLD});
  j.paint.fill(j.shape({{0, -0.4f}, {0.26f, 0}, {0, 0.42f}, {-0.26f, 0}}), GOLD);
}

void ring(const Job& j, Colour colour) {
  j.paint.fill(outline(circle(j.at(0, 0.2f), j.unit * 0.62f), j.unit * 0.18f), {Colour{255, 232, 150, 255}, DEEP_GOLD});
  j.paint.fill(j.shape({{0, -0.92f}, {0.34f, -0.55f}, {0, -0.18f}, {-0.34f, -0.55f}}),
               {lighter(colour, 0.45f), colour});
}

void chest(const Job& j, Colour colour) {
  j.paint.fill(box({j.at(-0.8f, 0).x, j.at(0, -0.6f).y, j.unit * 1.6f, j.unit * 1.3f}, j.unit * 0.25f),
               {lighter(colour, 0.1f), darker(colour, 0.45f)});
  j.paint.fill(box({j.at(-0.8f, 0).x, j.at(0, -0.08f).y, j.unit * 1.6f, j.unit * 0.14f}), {GOLD, DEEP_GOLD});
  for (float x : {-0.62f, 0.5f})
    j.paint.fill(box({j.at(x, 0).x, j.at(0, -0.58f).y, j.unit * 0.14f, j.unit * 1.26f}), {GOLD, DEEP_GOLD});
  j.paint.fill(circle(j.at(0, 0.02f), j.unit * 0.17f), GOLD);
}

void helmet(const Job& j, Colour colour) {
  j.paint.fill(both(circle(j.at(0, 0.05f), j.unit * 0.74f), box({0, 0, j.w, j.at(0, 0.45f).y})),
               {lighter(colour, 0.35f), darker(colour, 0.35f)});
  j.paint.fill(box({j.at(-0.46f, 0).x, j.at(0, 0.02f).y, j.unit * 0.92f, j.unit * 0.2f}, j.unit * 0.08f), INK);
  j.paint.fill(stroke(j.at(0, -0.66f), j.at(0, 0.6f), j.unit * 0.14f), {GOLD, DEEP_GOLD});
  j.paint.fill(stroke(j.at(-0.66f, 0.46f), j.at(0.66f, 0.46f), j.unit * 0.16f), {GOLD, DEEP_GOLD});
}

void boots(const Job& j, Colour colour) {
  for (float x : {-0.42f, 0.22f}) {
    j.paint.fill(box({j.at(x - 0.2f, 0).x, j.at(0, -0.7f).y, j.unit * 0.42f, j.unit * 1.2f}, j.unit * 0.1f),
                 {lighter(colour, 0.25f), darker(colour, 0.3f)});
    j.paint.fill(box({j.at(x - 0.2f, 0).x, j.at(0, 0.26f).y, j.unit * 0.66f, j.unit * 0.4f}, j.unit * 0.18f),
                 {colour, darker(colour, 0.45f)});
    j.paint.fill(stroke(j.at(x - 0.14f, -0.62f), j.at(x + 0.16f, -0.62f), j.unit * 0.14f), {GOLD, DEEP_GOLD});
  }
}

void bag(const Job& j, Colour colour) {
  j.paint.fill(circle(j.at(0, 0.24f), j.unit * 0.64f), {lighter(colour, 0.2f), darker(colour, 0.4f)});
  j.paint.fill(j.shape({{-0.4f, -0.75f}, {0.4f, -0.75f}, {0.2f, -0.3f}, {-0.2f, -0.3f}}),
               {lighter(colour, 0.3f), colour});
  j.paint.fill(stroke(j.at(-0.28f, -0.32f), j.at(0.28f, -0.32f), j.unit * 0.14f), GOLD);
}

// A little warrior, seen from the front.
void figure(const Job& j) {
  const Looks who = looksOf(j);
  const Colour coat = who.cloth;
  const auto p = [&](float x, float y) { return Point{j.centre.x + x * j.w / 2, j.h * (0.5f + y / 2)}; };
  const float unit = j.w / 2;
  j.paint.fill([&](Point at) { return std::hypot((at.x - p(0, 0).x) / 2.6f, at.y - p(0, 0.92f).y) - unit * 0.14f; },
               Colour{0, 0, 0, 90});
  for (float side : {-1.f, 1.f})
    j.paint.fill(stroke(p(0.2f * side, 0.5f), p(0.22f * side, 0.86f), unit * 0.26f), {darker(coat, 0.5f), INK});
  if (j.random(11) > 0.4f)
    j.paint.fill(polygon({p(-0.5f, 0.02f), p(0.5f, 0.02f), p(0.68f, 0.8f), p(-0.68f, 0.8f)}),
                 {darker(coat, 0.3f), darker(coat, 0.6f)});
  j.paint.fill(polygon({p(-0.36f, -0.04f), p(0.36f, -0.04f), p(0.48f, 0.62f), p(-0.48f, 0.62f)}),
               {lighter(coat, 0.2f), darker(coat, 0.25f)});
  j.paint.fill(stroke(p(-0.42f, 0.36f), p(0.42f, 0.36f), unit * 0.1f), {GOLD, DEEP_GOLD});
  for (float side : {-1.f, 1.f})
    j.paint.fill(stroke(p(0.42f * side, 0.06f), p(0.6f * side, 0.4f), unit * 0.2f), {lighter(coat, 0.1f), who.skin});
  j.paint.fill(stroke(p(0.62f, 0.5f), p(0.82f, -0.5f), unit * 0.1f),
               {Colour{240, 246, 255, 255}, Colour{130, 140, 160, 255}});
  Job head = j;
  head.centre = p(0, -0.42f);
  head.unit = unit * 0.74f;
  face(head, who);
}

// A ring of light, to turn behind a figure.
void halo(const Job& j) {
  const Colour light = hue(0.1f + 0.08f * j.random(0), 0.45f, 1);
  for (int i = 0; i < 36; ++i) {
    const float turn = float(i) * float(M_PI) / 18, far = i % 3 ? 0.84f : 0.96f;
    j.paint.fill(stroke(j.at(std::sin(turn) * 0.76f, std::cos(turn) * 0.76f),
                        j.at(std::sin(turn) * far, std::cos(turn) * far), j.unit * 0.03f),
                 Colour{light.r, light.g, light.b, 150});
  }
  j.paint.fill(outline(circle(j.at(0, 0), j.unit * 0.7f), j.unit * 0.035f), Colour{light.r, light.g, light.b, 190});
}

// Light that bursts from a middle.
void burst(const Job& j) {
  const Colour colour = hue(j.random(0), 0.8f, 1);
  for (int i = 0; i < 8; ++i) {
    const float turn = float(i) * float(M_PI) / 4;
    j.paint.fill(stroke(j.at(0, 0), j.at(std::sin(turn) * 0.8f, std::cos(turn) * 0.8f), j.unit * 0.08f),
                 Colour{colour.r, colour.g, colour.b, 170});
  }
  j.paint.fill(circle(j.at(0, 0), j.unit * 0.4f), {Colour{255, 255, 255, 230}, colour});
}

void ingot(const Job& j, Colour colour) {
  const Colour metal = mix(colour, {200, 204, 214, 255}, 0.7f);
  j.paint.fill(j.shape({{-0.9f, 0.5f}, {-0.6f, -0.1f}, {0.6f, -0.1f}, {0.9f, 0.5f}}), {metal, darker(metal, 0.4f)});
  j.paint.fill(j.shape({{-0.6f, -0.1f}, {-0.36f, -0.44f}, {0.36f, -0.44f}, {0.6f, -0.1f}}), lighter(metal, 0.4f));
}

// Some thing that one could own; which one, follows from the name.
void thing(const Job& j) {
  using Paint = void (*)(const Job&, Colour);
  constexpr std::pair<std::string_view, Paint> KNOWN[] = {
      {"jian", sword},    {"sword", sword}, {"wuqi", sword},    {"yao", potion}, {"potion", potion}, {"shu", scroll},
      {"scroll", scroll}, {"dun", shield},  {"shield", shield}, {"ring", ring},  {"jie", ring},      {"xiang", chest},
      {"chest", chest},   {"baoshi", gem},  {"bao", bag},       {"bag", bag},    {"helm", helmet},   {"toukui", helmet},
      {"boots", boots},   {"gem", gem},     {"ingot", ingot},   {"shi", gem},
  };
  const Colour colour = hue(j.random(2), 0.7f, 0.9f);
  for (const auto& [word, paint] : KNOWN)
    if (j.says(word)) return paint(j, colour);
  constexpr Paint ANY[] = {sword, potion, scroll, shield, ring, chest, bag, gem, helmet};
  ANY[j.seed % std::size(ANY)](j, colour);
}

void moon(const Job& j) {
  j.paint.fill(without(circle(j.at(-0.1f, 0), j.unit * 0.9f), circle(j.at(0.3f, -0.2f), j.unit * 0.72f)),
               {CREAM, GOLD});
}

void flame(const Job& j) {
  for (auto [part, colour] : {std::pair{1.f, Colour{236, 84, 40, 255}}, {0.55f, Colour{255, 214, 96, 255}}}) {
    const auto p = [&](float x, float y) { return Point{x * part, 0.9f - (0.9f - y) * part}; };
    j.paint.fill(j.shape({p(0.1f, -1), p(0.34f, -0.3f), p(0.52f, -0.52f), p(0.7f, 0.2f), p(0.34f, 0.9f),
                          p(-0.34f, 0.9f), p(-0.7f, 0.24f), p(-0.44f, -0.36f), p(-0.22f, -0.1f)}),
                 {lighter(colour, 0.2f), colour});
  }
}

void wings(const Job& j) {
  const Fill fur{Colour{222, 202, 255, 255}, Colour{140, 106, 200, 255}};
  for (float side : {-1.f, 1.f}) {
    j.paint.fill(j.shape({{0, -0.1f},
                          {0.36f * side, -0.4f},
                          {1.1f * side, -0.7f},
                          {side, 0.4f},
                          {0.74f * side, 0.1f},
                          {0.5f * side, 0.5f},
                          {0.28f * side, 0.2f},
                          {0, 0.7f}}),
                 fur);
    j.paint.fill(j.shape({{0, -0.4f}, {0.2f * side, -0.8f}, {0.24f * side, -0.2f}}), fur);
  }
  j.paint.fill(circle(j.at(0, -0.22f), j.unit * 0.24f), fur);
}

void eye(const Job& j) {
  const auto lids = both(circle(j.at(0, 0.62f), j.unit * 1.16f), circle(j.at(0, -0.62f), j.unit * 1.16f));
  j.paint.fill(lids, {CREAM, Colour{214, 196, 160, 255}});
  j.paint.fill(circle(j.at(0, 0), j.unit * 0.44f), {Colour{255, 206, 84, 255}, Colour{214, 120, 30, 255}});
  j.paint.fill(circle(j.at(0, 0), j.unit * 0.22f), INK);
}

void claws(const Job& j) {
  for (float x : {-0.55f, 0.f, 0.55f})
    j.paint.fill(j.shape({{x + 0.34f, -0.9f}, {x + 0.1f, 0.1f}, {x - 0.34f, 0.9f}, {x - 0.16f, -0.1f}}), {CREAM, RED});
}

void bolt(const Job& j) {
  j.paint.fill(j.shape({{0.3f, -1}, {-0.6f, 0.14f}, {-0.06f, 0.14f}, {-0.3f, 1}, {0.6f, -0.22f}, {0.08f, -0.22f}}),
               {Colour{255, 250, 190, 255}, Colour{250, 190, 50, 255}});
}

void leaf(const Job& j) {
  j.paint.fill(both(circle(j.at(-0.5f, 0.5f), j.unit * 1.16f), circle(j.at(0.5f, -0.5f), j.unit * 1.16f)),
               {Colour{170, 224, 110, 255}, Colour{66, 140, 60, 255}});
  j.paint.fill(stroke(j.at(-0.9f, -0.9f), j.at(0.5f, 0.5f), j.unit * 0.08f), Colour{40, 90, 44, 255});
}

void wave(const Job& j) {
  for (float y : {-0.5f, 0.f, 0.5f})
    j.paint.fill(
        [&](Point p) {
          return std::max(
              std::abs(p.y - j.at(0, y + 0.14f * std::sin((p.x - j.centre.x) / j.unit * 5)).y) - j.unit * 0.13f,
              std::abs(p.x - j.centre.x) - j.unit * 0.9f);
        },
        {Colour{170, 230, 255, 255}, Colour{60, 140, 220, 255}});
}

struct Motif {
  std::string_view word;
  void (*paint)(const Job&);
};

// A skill is a sign on a tile that glows in a colour of its own.
void skill(const Job& j) {
  constexpr Motif SIGNS[] = {{"moon", moon}, {"flame", flame}, {"wings", wings}, {"eye", eye},   {"claws", claws},
                             {"bolt", bolt}, {"leaf", leaf},   {"wave", wave},   {"star", star}, {"heart", heart}};
  const Colour glow = hue(j.random(6), 0.7f, 0.75f);
  const auto tile = box(j.inset(0.5f), j.unit * 0.28f);
  j.paint.fill(tile, {darker(glow, 0.35f), darker(glow, 0.75f)});
  for (float part : {0.9f, 0.7f, 0.5f})
    j.paint.fill(circle(j.centre, j.unit * part), Colour{glow.r, glow.g, glow.b, 60});
  Job inner = j;
  inner.unit *= 0.68f;
  const auto sign = std::find_if(std::begin(SIGNS), std::end(SIGNS), [&](const Motif& m) { return j.says(m.word); });
  (sign == std::end(SIGNS) ? thing : sign->paint)(inner);
  j.paint.fill(outline(tile, std::max(2.f, j.unit * 0.08f)), {GOLD, DEEP_GOLD});
}

// The first word that the name holds decides.
constexpr Motif MOTIFS[] = {
    {"skill_", skill},
    {"changdutiao", thumb},
    {"zhenfa", formation},
    {"zhanwei", pedestal},
    {"ketuodong", pedestal},
    {"duihuaziji", speech},
    {"duihua", paper},
    {"hongdian", redDot},
    {"guangquan", halo},
    {"xinxianniu", note},
    {"gantanhao", note},
    {"anniu6", closeCross},
    {"guanbi", closeCross},
    {"close", closeCross},
    {"fanhui", arrow},
    {"jiantou", arrow},
    {"arrow", arrow},
    {"gouxuan", tickBox},
    {"check", tickBox},
    {"zhuandong", spinner},
    {"zhuanshi", diamond},
    {"zuanshi", diamond},
    {"diamond", diamond},
    {"jinbi", coin},
    {"coin", coin},
    {"gold", coin},
    {"xinxindi", strip},
    {"xinxidi", panel},
    {"xingxing", star},
    {"xing_", star},
    {"star", star},
    {"xinxin", heart},
    {"heart", heart},
    {"suo", lock},
    {"lock", lock},
    {"touxiang", portrait},
    {"head", portrait},
    {"pet_", portrait},
    {"jingdutiaonei", barFill},
    {"tiaonei", barFill},
    {"jindutiaonei", barFill},
    {"jingdutiao", barTrough},
    {"jindutiao", barTrough},
    {"biaoti", titleStrip},
    {"title", titleStrip},
    {"anniu2", greenButton},
    {"anniu", plainButton},
    {"button", plainButton},
    {"btn", plainButton},
    {"kuang", frame},
    {"case", frame},
    {"jiahao", sign},
    {"plus", sign},
    {"jianhao", sign},
    {"minus", sign},
    {"tiao", strip},
    {"gonggaodi", strip},
    {"logo", crest},
    {"tipsbg", paper},
    {"tips", parchment},
    {"mianban", panel},
    {"heidi", panel},
    {"bg", panel},
    {"tongyong", panel},
};

void (*motifFor(const Job& job, const Wanted& wanted))(const Job&) {
  if (wanted.use == Wanted::Use::Figure) return job.says("effect") ? burst : figure;
  if (job.name.starts_with("map")) return meadow;
  if (job.w >= 480 && job.h >= 600 && wanted.use != Wanted::Use::Panel) return scenery;
  if (job.name == "di") return hub;
  for (const Motif& motif : MOTIFS)
    if (job.says(motif.word)) return motif.paint;
  switch (wanted.use) {
    case Wanted::Use::Panel: return panel;
    case Wanted::Use::Button: return job.w > job.h * 1.4f ? plainButton : thing;
    case Wanted::Use::CheckBox: return tickBox;
    case Wanted::Use::Bar: return barFill;
    default: return job.w > job.h * 2.2f ? strip : job.name.ends_with("di") ? panel : thing;
  }
}

unsigned hashOf(std::string_view name) {
  unsigned hash = 2166136261u;
  for (unsigned char sign : name) hash = (hash ^ sign) * 16777619u;
  hash = (hash ^ hash >> 16) * 0x85EBCA6Bu;  // names that differ in their last digit alone must look different
  hash = (hash ^ hash >> 13) * 0xC2B2AE35u;
  return hash ^ hash >> 16;
}

uint32_t pressed(uint32_t pixel) {
  const auto channel = [&](int shift) { return ((pixel >> shift & 0xFF) * 3 / 4) << shift; };
  return (pixel & 0xFF000000) | channel(0) | channel(8) | channel(16);
}

uint32_t greyed(uint32_t pixel) {
  const uint32_t light = ((pixel & 0xFF) * 77 + (pixel >> 8 & 0xFF) * 150 + (pixel >> 16 & 0xFF) * 29) >> 8;
  return (pixel & 0xFF000000) | light * 0x010101;
}

}  // namespace

Bitmap paintStandIn(std::string_view name, const Wanted& wanted, int w, int h) {
  std::string small(name);
  std::transform(small.begin(), small.end(), small.begin(), [](unsigned char c) { return std::tolower(c); });
  Painter painter(std::max(w, 1), std::max(h, 1));
  const bool down = small.ends_with("_down") || small.ends_with("_pressed"), dull = small.ends_with("_disable");
  std::string_view plain = small;  // the states of one picture share its look
  for (std::string_view state : {"_default", "_down", "_pressed", "_disable"})
    if (plain.ends_with(state)) plain.remove_suffix(state.size());
  const float wide = painter.w(), high = painter.h();
  // A portrait and a figure with the same number show the same one.
  const bool person = plain.starts_with("touxiang_") || plain.starts_with("figure_");
  const size_t number = person ? plain.find_first_of("0123456789") : plain.npos;
  const unsigned seed = hashOf(number == plain.npos ? plain : plain.substr(number));
  if (!wanted.motif.empty()) small = wanted.motif;  // it says what the name does not
  const Job job{small, painter, seed, wide, high, {wide / 2, high / 2}, std::min(wide, high) / 2};
  motifFor(job, wanted)(job);
  Bitmap bitmap = painter.take();
  if (down || dull)
    for (uint32_t& pixel : bitmap.pixels) pixel = down ? pressed(pixel) : greyed(pixel);
  return bitmap;
}

}  // namespace engine
