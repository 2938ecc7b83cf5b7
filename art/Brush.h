#pragma once

#include "art/Palette.h"

namespace art {

enum class Mood { Calm, Fierce, Glad, Hurt };

// Paints figures, and all else that stands somewhere, from parts with a soft outline that are lighter at their top. It
// stands at 0, 0 and looks to the right, or to the left if it is mirrored; a figure is 2 units wide, and may be 2.6
// high.
class Brush {
 public:
  Brush(Painter& paint, Point feet, float unit, Mood mood = Mood::Calm, bool mirrored = false)
      : mood(mood), paint_(paint), feet_(feet), unit_(unit), side_(mirrored ? -1 : 1) {}

  const Mood mood;
  void oval(Point middle, float rx, float ry, Colour colour, float degrees = 0) const;
  void ball(Point middle, float radius, Colour colour) const { oval(middle, radius, radius, colour); }
  void limb(std::vector<Point> path, float thick, float thin, Colour colour) const;  // a smooth line from thick to thin
  void plate(std::vector<Point> corners, Colour colour, float round = 0.04f) const;
  void blob(std::vector<Point> points, Colour colour) const;  // whose edge is a smooth line through them
  void mark(Point middle, float rx, float ry, Colour colour, float degrees = 0) const;  // flat, without an outline
  void line(std::vector<Point> path, float width, Colour colour) const;                 // flat, too
  void eyes(Point middle, float apart, float size, Colour iris = INK) const;
  void cheeks(Point face, Colour skin) const;  // and a nose
  void mouth(Point middle, float wide, bool fangs = false) const;

  Brush smaller(Point feet, float size) const {  // for what stands there, a part of the whole
    return Brush(paint_, at(feet), unit_ * size, mood, side_ < 0);
  }

  bool acts() const { return mood == Mood::Fierce || mood == Mood::Glad; }  // an arm is up

 private:
  Point at(Point p) const { return {feet_.x + side_ * p.x * unit_, feet_.y + p.y * unit_}; }
  void part(const Shape& shape, Rect around, Colour colour) const;

  Painter& paint_;
  Point feet_;
  float unit_, side_;
};

// Places along a smooth line through some points, each so far from the one before.
struct Step {
  Point at, ahead;  // where the line goes on to: its length is 1

  Point aside(float by) const { return {at.x - ahead.y * by, at.y + ahead.x * by}; }  // to the right of who goes along
};
std::vector<Step> stepsAlong(const std::vector<Point>& path, float apart);

// Places that look random, and are always the same for one picture.
struct Dice {
  unsigned state;
  float roll(float from, float to) {
    state = state * 1664525u + 1013904223u;
    return from + (to - from) * float(state >> 16) / 65536;
  }
};

}  // namespace art
