#pragma once

// What the pictures of an effect are made of, moment by moment: "effect_flame_1" to "effect_flame_10". The feet of who
// is hit stand at the middle of the lower edge.

#include <cmath>

#include "art/Palette.h"

namespace art {

inline constexpr Colour WHITE{255, 255, 255, 255};

inline Colour faded(Colour colour, float part) {
  colour.a = uint8_t(float(colour.a) * std::clamp(part, 0.f, 1.f));
  return colour;
}

// An edge that is blurred over so many pixels.
inline Shape soft(Shape shape, float width) {
  return [shape = std::move(shape), width](Point p) { return shape(p) / width; };
}

// A moment of an effect: `part` runs from 0 to 1, `life` rises at the begin and sinks at the end.
struct Moment {
  explicit Moment(const Sketch& sketch) : s(sketch) {
    const size_t last = s.name.rfind('_');
    if (last != s.name.npos) part = float(std::atoi(s.name.c_str() + last + 1) - 1) / 9;
    life = std::min({1.f, (part + 0.1f) * 4, (1.1f - part) * 2.5f});
  }
  const Sketch& s;
  float part = 0.4f, life = 1;

  void light(Point at, float radius, Colour colour) const {
    const Point c = s.at(at.x, at.y);
    const float r = radius * s.unit;
    s.paint.fill(soft(circle(c, r * 0.5f), r), faded(colour, life), {c.x - r, c.y - r, 2 * r, 2 * r});
  }
  void ball(Point at, float radius, Colour colour) const {
    const Point c = s.at(at.x, at.y);
    const float r = radius * s.unit;
    s.paint.fill(circle(c, r), {faded(lighter(colour, 0.4f), life), faded(colour, life)},
                 {c.x - r - 1, c.y - r - 1, 2 * r + 2, 2 * r + 2});
  }
  void ray(Point from, Point to, float width, Colour colour) const {
    const Point a = s.at(from.x, from.y), b = s.at(to.x, to.y);
    const float wide = width * s.unit, half = wide / 2 + 1;
    s.paint.fill(stroke(a, b, wide), faded(colour, life),
                 {std::min(a.x, b.x) - half, std::min(a.y, b.y) - half, std::abs(a.x - b.x) + 2 * half,
                  std::abs(a.y - b.y) + 2 * half});
  }
  void shape(std::initializer_list<Point> corners, Colour colour) const {
    const Shape area = s.shape(corners);
    s.paint.fill([&](Point p) { return area(p) - s.unit * 0.03f; }, faded(darker(colour, 0.5f), life));
    s.paint.fill(area, {faded(lighter(colour, 0.45f), life), faded(colour, life)});
  }
  // A tongue of fire over its foot; its tip sways by `lick`.
  void tongue(Point foot, float wide, float tall, float lick, Colour colour) const {
    const auto p = [&](float x, float y) { return Point{foot.x + x * wide, foot.y - y * tall}; };
    s.paint.fill(
        s.shape({p(-0.3f, -0.05f), p(-0.75f, 0.04f), p(-1, 0.24f), p(-0.8f, 0.5f), p(-0.5f + lick, 0.62f),
                 p(lick * 3, 1), p(0.4f + lick, 0.6f), p(0.9f, 0.46f), p(1, 0.2f), p(0.7f, 0.04f), p(0.3f, -0.05f)}),
        {faded(lighter(colour, 0.15f), life), faded(colour, life)});
  }
  // Flies apart from a middle.
  void sparks(Point from, int count, float far, Colour colour) const {
    for (int i = 0; i < count; ++i) {
      const float turn = 2 * PI * (float(i) + 0.3f) / float(count), reach = far * (0.6f + 0.4f * float(i % 3) / 2);
      const Point way{std::sin(turn) * reach, std::cos(turn) * reach};
      ray({from.x + way.x * 0.6f, from.y + way.y * 0.6f}, {from.x + way.x, from.y + way.y}, 0.06f, colour);
    }
  }
  // The height, from 0 to 1, of something that rises from the ground again and again.
  float rise(float from, float speed = 1) const { return std::fmod(from + part * speed, 1.f); }
};

}  // namespace art
