// The numbers that rise from who is hit or healed: "num2_7", "num_crit_+".

#include <array>
#include <optional>
#include <sstream>

#include "art/Palette.h"

namespace art {
namespace {

// Draws a single sign, the last character of the picture's name, as thick strokes with a dark
// edge. The place of a sign in this string is also the index of its path in LINES, so both must
// keep the same order and length. The motifs differ by their colours, except the one that writes
// its digit as text.
constexpr std::string_view SIGNS = "0123456789+-";

// Each sign as lines between the corners of a grid that is two wide and four high.
constexpr std::array<std::string_view, 12> LINES = {
    "10 01 03 14 23 21 10",    "01 10 14",    "01 10 21 22 04 24",
    "00 20 12 23 14 03",       "14 10 03 23", "20 00 02 12 23 14 04",
    "20 10 02 03 14 23 12 02", "00 20 14",    "12 01 10 21 12 03 14 23 12",
    "22 12 01 10 21 22 14",    "02 22",       "02 22"};

struct Look {
  Colour top, bottom, edge;
};

void paintSign(const Sketch& s, const Look& look, float thick) {
  const size_t sign = SIGNS.find(s.name.back());
  // A name that ends in another character leaves the picture empty.
  if (sign == SIGNS.npos) return;
  std::vector<Shape> strokes;
  const float high = s.h * 0.88f, wide = std::min(s.w * 0.9f, high * 0.7f), width = high * thick;
  const auto place = [&](int x, int y) {
    // Corners are drawn in by 0.85 of a stroke's width on each side, to leave room for thickness
    // and edge. At 100 by 100 the width is 14.08 and x runs from 18.8 left of the centre to 18.8
    // right of it.
    return Point{s.centre.x + (float(x) / 2 - 0.5f) * (wide - width * 1.7f),
                 s.centre.y + (float(y) / 4 - 0.5f) * (high - width * 1.7f)};
  };
  const auto draw = [&](std::string_view path) {
    std::istringstream corners{std::string(path)};
    std::string corner;
    // The first corner only sets the start, and each later one adds a stroke: "01 10 14" gives
    // two, the nose and the stem of a 1.
    for (std::optional<Point> from; corners >> corner;) {
      const Point to = place(corner[0] - '0', corner[1] - '0');
      if (from) strokes.push_back(stroke(*from, to, width));
      from = to;
    }
  };
  draw(LINES[sign]);
  // The path of '+' is the same bar as that of '-', so its upright is added here.
  if (SIGNS[sign] == '+') strokes.push_back(stroke(place(1, 1), place(1, 3), width));
  const Shape all = [&](Point p) {
    float nearest = 1e9f;
    for (const Shape& line : strokes) nearest = std::min(nearest, line(p));
    return nearest;
  };
  // The same strokes grown by 0.36 of their width; painted first, they stay visible as an edge
  // around the sign.
  s.paint.fill([&](Point p) { return all(p) - width * 0.36f; }, look.edge);
  s.paint.fill(all, {look.top, look.bottom}, {0, s.h * 0.1f, s.w, s.h * 0.8f});
}

void plain(const Sketch& s) { paintSign(s, {{255, 255, 255, 255}, {206, 212, 226, 255}, {56, 60, 84, 255}}, 0.16f); }
// Digits that stand in lines of text.
void written(const Sketch& s) { write(s, s.name.substr(s.name.size() - 1), s.inset(0)); }
void harm(const Sketch& s) { paintSign(s, {{255, 244, 232, 255}, {255, 76, 56, 255}, {96, 0, 12, 255}}, 0.16f); }
void cure(const Sketch& s) { paintSign(s, {{214, 255, 150, 255}, {60, 180, 50, 255}, {14, 70, 24, 255}}, 0.16f); }
void drain(const Sketch& s) { paintSign(s, {{190, 236, 255, 255}, {40, 130, 240, 255}, {10, 34, 100, 255}}, 0.16f); }
void critical(const Sketch& s) { paintSign(s, {{255, 252, 170, 255}, {255, 140, 10, 255}, {150, 20, 10, 255}}, 0.16f); }

const RegisterMotifs DIGITS({{"<num", plain},
                             {"<num4_", written},
                             {"<num2_", harm},
                             {"<num3_", cure},
                             {"<num5_", drain},
                             {"<num_crit_", critical}});

}  // namespace
}  // namespace art
