// What stands on the pages of the chapter map: camps and castles, flags for what has been won, and a hand that shows
// where to go on.

#include <array>

#include "art/lands/Props.h"

namespace art {
namespace {

// Paints the pictures of places and signs from plain shapes laid over each other from back to
// front, sized mostly by the sketch. The motifs share no state but colours; tables at the end tie
// names to functions, and some functions read a word or a number in the name to choose their look.
// Castles of both kinds go through one function and differ by colours and gate. The large gate
// sets a clip for its wall and has to lift it before it paints what stands in front.
constexpr Colour STONE{206, 196, 176, 255}, BARE{128, 130, 140, 255};

// The value runs from -0.5 in the middle to 0.5 at the radius, so the edge is stretched over the
// whole radius and no hard rim appears. The rectangle ends where 0.5 is reached.
void glow(const Sketch& s, Point middle, float radius, Colour colour) {
  const Point c = s.at(middle.x, middle.y);
  const float r = radius * s.unit;
  s.paint.fill([=](Point p) { return (std::hypot(p.x - c.x, p.y - c.y) - r * 0.5f) / r; }, colour,
               {c.x - r, c.y - r, 2 * r, 2 * r});
}

// A small flag on a mound. Nobody has been at a grey one.
void camp(const Sketch& s) {
  const bool bare = s.says("hui");
  // Used for four layers, the small ones last, so that only rims of the lower ones stay visible.
  // Multiplying by ry turns the ratio back into roughly a distance in the picture. The inner
  // function copies c, rx and ry, which are gone once mound returns.
  const auto mound = [&](float grown, float lower) {
    const Point c{s.w / 2, s.h * 0.56f + lower};
    const float rx = s.w * 0.46f + grown, ry = s.h * 0.36f + grown;
    return [=](Point p) { return (std::hypot((p.x - c.x) / rx, (p.y - c.y) / ry) - 1) * ry; };
  };
  s.paint.fill(mound(2, 5), INK);
  s.paint.fill(mound(2, 0), bare ? Colour{70, 74, 84, 255} : DEEP_GOLD);
  s.paint.fill(mound(-1, 0), bare ? Fill(lighter(BARE, 0.2f), BARE) : Fill(Colour{255, 226, 140, 255}, GOLD));
  s.paint.fill(mound(-6, 0),
               bare ? Fill(BARE, darker(BARE, 0.2f)) : Fill(Colour{122, 166, 92, 255}, Colour{72, 116, 62, 255}));
}

// A castle with a tower on both sides, as one colour of flags or the other.
void castle(const Sketch& s, Colour flag, Colour stone, bool open) {
  // The brush stands on the ground, and negative y goes up. In a picture of 100 by 100 the ground
  // is at 93 and a unit is 40, so the pole's top at -2.3 lies at 93 - 92 = 1, just inside.
  const Brush b(s.paint, {s.w / 2, s.h * 0.93f}, s.w * 0.4f);
  b.mark({0, -0.02f}, 1.16f, 0.2f, {0, 0, 0, 90});
  for (float side : {-1.f, 1.f}) {
    // The roof comes later and hides the pole's foot, as its peak at -1.9 is above -1.7.
    b.line({{side * 0.72f, -1.7f}, {side * 0.72f, -2.3f}}, 0.06f, INK);
    b.plate({{side * 0.72f, -2.3f}, {side * 0.72f + 0.42f, -2.16f}, {side * 0.72f, -2}}, flag, 0.02f);
    b.plate({{side * 0.72f - 0.26f, 0},
             {side * 0.72f - 0.24f, -1.4f},
             {side * 0.72f + 0.24f, -1.4f},
             {side * 0.72f + 0.26f, 0}},
            stone);
    b.plate({{side * 0.72f - 0.36f, -1.36f}, {side * 0.72f, -1.9f}, {side * 0.72f + 0.36f, -1.36f}}, flag, 0.03f);
    b.mark({side * 0.72f, -0.98f}, 0.07f, 0.13f, INK);
  }
  // Comes after the towers, because it reaches to 0.6 and covers their inner edges at 0.46.
  b.plate({{-0.6f, 0},
           {-0.6f, -1},
           {-0.34f, -1},
           {-0.34f, -0.86f},
           {-0.14f, -0.86f},
           {-0.14f, -1},
           {0.14f, -1},
           {0.14f, -0.86f},
           {0.34f, -0.86f},
           {0.34f, -1},
           {0.6f, -1},
           {0.6f, 0}},
          lighter(stone, 0.1f));
  b.plate({{-0.26f, 0}, {-0.26f, -0.42f}, {0, -0.68f}, {0.26f, -0.42f}, {0.26f, 0}},
          open ? Colour{255, 226, 130, 255} : INK);
}

void wonCastle(const Sketch& s) { castle(s, {92, 176, 74, 255}, {236, 224, 196, 255}, true); }
void heldCastle(const Sketch& s) { castle(s, RED, STONE, false); }

void cloud(const Sketch& s) {
  for (auto [x, y, size] :
       {std::array{-0.9f, 0.3f, 0.44f}, {-0.3f, -0.06f, 0.66f}, {0.46f, 0.1f, 0.56f}, {1.1f, 0.36f, 0.38f}})
    glow(s, {x, y}, size * 1.3f, {255, 255, 255, 110});
}

void dot(const Sketch& s) {
  s.paint.fill(circle(s.at(0, 0.1f), s.unit * 0.72f), Colour{90, 56, 24, 150});
  s.paint.fill(circle(s.at(0, 0), s.unit * 0.6f), {s.says("wei") ? Colour{130, 130, 140, 255} : CREAM, GOLD});
}

// A glove that points down, and the ring where it points.
void thumb(const Sketch& s) {
  const size_t last = s.name.rfind('_');
  // The number after the last underscore counts tenths: 5 gives a part of 0.5, the full lift of
  // 0.24 and, below, a ring of size 0.61 with alpha 120. It must stay within 0 to 10, or that
  // alpha leaves its range.
  const float part = float(std::atoi(s.name.c_str() + last + 1)) / 10, lift = 0.24f * std::abs(std::sin(part * PI));
  const auto ring = [&](float size) {
    const Point c = s.at(0, 0.74f);
    const float rx = size * s.unit, ry = rx * 0.34f;
    return [=](Point p) { return (std::hypot((p.x - c.x) / rx, (p.y - c.y) / ry) - 1) * ry; };
  };
  s.paint.fill(outline(ring(0.36f + 0.5f * part), s.unit * 0.07f), Colour{255, 236, 140, uint8_t(240 * (1 - part))});
  const Brush b(s.paint, s.at(0, 0.62f - lift), s.unit * 0.6f);
  b.plate(
      {{-0.42f, -0.62f}, {0, 0}, {0.42f, -0.62f}, {0.17f, -0.62f}, {0.17f, -1.3f}, {-0.17f, -1.3f}, {-0.17f, -0.62f}},
      {255, 196, 50, 255}, 0.05f);
}

// Leaves that hang down from the upper edge, by turns to the left and to the right.
void ivy(const Sketch& s, float x, float deep) {
  for (float y = 0; y < deep; y += 18) {
    // For a depth of 90, leaves hang at 0, 18, 36, 54 and 72, the first to the left, and shrink
    // from 14 to 10.8. With a depth of 0 the loop is not entered, so nothing is divided by it.
    const float side = std::fmod(y, 36) < 18 ? -1 : 1, size = 14 - 4 * y / deep;
    Brush(s.paint, {x + 7 * std::sin(y / 40) + 8 * side, y}, size)
        .oval({0, 0}, 1, 0.66f, mix({52, 104, 58, 255}, {116, 168, 76, 255}, y / deep), 24 * side);
  }
}

// A wall with a gate in it, through which one sees what lies behind.
void archedGate(const Sketch& s) {
  const float half = s.w * 0.31f, top = s.h * 0.36f;
  const Point crown{s.w / 2, top + half};
  // Distance to the gate's edge, negative inside: a half circle above the crown, two upright sides
  // below it, and no lower end. The clip, the light and both frames are measured by it.
  const Shape opening = [=](Point p) {
    return p.y < crown.y ? std::hypot(p.x - crown.x, p.y - crown.y) - half : std::abs(p.x - crown.x) - half;
  };
  s.paint.clip(without(box(s.inset(-1)), opening));
  s.paint.fill(box(s.inset(-1)), {Colour{84, 88, 112, 255}, Colour{44, 46, 66, 255}});
  constexpr float HIGH = 58, LONG = 116, RIM = 34;
  for (int row = 0; float(row) * HIGH < s.h; ++row)
    for (int i = -1; float(i) * LONG < s.w; ++i) {
      // Odd rows are shifted by half a stone, and their stone -1 begins at -58 to fill the left
      // edge. Taking 3 off at each side leaves joints of 6.
      const Rect stone{(float(i) + (row % 2 ? 0.5f : 0.f)) * LONG + 3, float(row) * HIGH + 3, LONG - 6, HIGH - 6};
      const float tone = 0.08f * float((row * 7 + i * 5) % 4 + 1);
      s.paint.fill(box(stone, 8), {lighter({96, 100, 126, 255}, tone), darker({84, 86, 110, 255}, 0.3f - tone)}, stone);
    }
  const auto light = [&](Point p) { return std::max(0.f, 1 - (opening(p) - RIM) / half); };  // falls on the stones
  s.paint.fill([&](Point p) { return 0.5f - 0.5f * light(p) * light(p); }, Colour{255, 206, 120, 255});
  s.paint.fill([=](Point p) { return opening(p) - RIM; }, {GOLD, DEEP_GOLD});
  s.paint.fill([=](Point p) { return opening(p) - 24; }, {Colour{150, 108, 60, 255}, Colour{84, 54, 30, 255}});
  // The keystone dips a little into the opening and would be cut off there by the clip.
  s.paint.clip({});
  const Brush keystone(s.paint, {crown.x, top}, 38);
  keystone.plate({{-1, -1.2f}, {1, -1.2f}, {0.7f, 0.05f}, {-0.7f, 0.05f}}, GOLD);
  keystone.ball({0, -0.5f}, 0.4f, RED);
  for (const float side : {-1.f, 1.f}) {
    for (const auto [x, deep] : {std::pair{0.48f, 0.5f}, {0.42f, 0.3f}, {0.35f, 0.19f}, {0.27f, 0.1f}})
      ivy(s, s.w * (0.5f + side * x), s.h * deep);
    torch(Brush(s.paint, {s.w * (0.5f + side * 0.425f), s.h * 0.68f}, 44), {60, 56, 70, 255}, {255, 160, 50, 255});
  }
}

constexpr Colour SAYING{70, 48, 36, 244}, SAYING_EDGE{232, 190, 96, 255};

// What somebody says on the way, and the pointer that leads to him.
void saying(const Sketch& s) {
  s.paint.fill(box(s.inset(1), 12), SAYING);
  s.paint.fill(outline(box(s.inset(1), 12), 2), SAYING_EDGE);
}
void sayingPointer(const Sketch& s) {
  const Shape tip = s.shape({{-0.8f, -1}, {0.8f, -1}, {0, 0.9f}});
  s.paint.fill(tip, SAYING_EDGE);
  // Begins higher than the gold triangle and covers its upper edge, so gold stays on the slanting
  // sides only and the pointer runs into the box without a line.
  s.paint.fill(s.shape({{-0.62f, -1.2f}, {0.62f, -1.2f}, {0, 0.6f}}), SAYING);
}

// Broad steps before a gate. They lie low in their picture, so that they leave the screen when that grows.
void steps(const Sketch& s) {
  // The steps take 27 + 34 + 42 = 103 downwards: in a picture 400 high they reach from 264 to 367.
  // The last is wider than the picture, so its ends are cut off.
  float y = s.h * 0.66f;
  for (const auto [part, high] : {std::pair{0.74f, 27.f}, {0.88f, 34.f}, {1.02f, 42.f}}) {
    const float half = s.w * part / 2, left = s.w / 2 - half, right = s.w / 2 + half, edge = y + high * 0.45f;
    const Rect tread{left, y, 2 * half, edge - y}, front{left, edge, 2 * half, high * 0.55f};
    s.paint.fill(polygon({{left + 12, y}, {right - 12, y}, {right, edge}, {left, edge}}),
                 {Colour{196, 184, 160, 255}, Colour{232, 220, 190, 255}}, tread);
    s.paint.fill(box(front), {Colour{138, 124, 106, 255}, Colour{96, 84, 76, 255}}, front);
    y += high;
  }
}

const RegisterMotifs PLACES({{"gongmen", archedGate},
                             {"taijie", steps},
                             {"guankaqipao", saying},
                             {"guankaqipaojian", sayingPointer},
                             {"putongguanka", camp},
                             {"yitongguan", wonCastle},
                             {"zhengzaitiaozhan", heldCastle},
                             {"dian>", dot},
                             {"yunduo", cloud}});
// Goes into the group "effect", where effect() in art/Effects.cpp looks up the words of a picture.
const RegisterMotifs MARKS({{"thumb", thumb}}, "effect");

}  // namespace
}  // namespace art
