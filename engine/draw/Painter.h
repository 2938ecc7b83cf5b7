#pragma once

#include <cmath>
#include <functional>
#include <initializer_list>
#include <vector>

#include "engine/draw/Pictures.h"

namespace engine {

// Paints smooth shapes into a bitmap. A shape is a function that gives a point's distance from its edge, negative
// inside.
using Shape = std::function<float(Point)>;

Shape circle(Point centre, float radius);
Shape ellipse(Point centre, float rx, float ry, float degrees = 0);
Shape box(Rect rect, float roundness = 0);
Shape stroke(Point from, Point to, float width);
Shape polygon(std::vector<Point> corners);
Shape outline(Shape shape, float width);  // a band along the inner side of the edge
Shape without(Shape shape, Shape hole);
Shape both(Shape a, Shape b);  // where the two overlap

// From the upper colour to the lower one.
struct Fill {
  Colour top, bottom;
  Fill(Colour colour) : top(colour), bottom(colour) {}
  Fill(Colour top, Colour bottom) : top(top), bottom(bottom) {}
};

Colour mix(Colour a, Colour b, float part);
Colour lighter(Colour colour, float part);
Colour darker(Colour colour, float part);
Colour hue(float turn, float strength = 0.65f, float light = 0.9f);  // turn: 0 to 1 around the wheel

class Painter {
 public:
  Painter(int w, int h) : bitmap_{w, h, std::vector<uint32_t>(size_t(w) * h)} {}
  float w() const { return float(bitmap_.w); }
  float h() const { return float(bitmap_.h); }
  void fill(const Shape& shape, Fill fill, Rect within);
  void fill(const Shape& shape, Fill colours) { fill(shape, colours, {0, 0, w(), h()}); }
  void fill(const Shape& shape, Fill colours, Rect within, float edge, Colour line);  // with a line around, `edge` wide
  void oval(Point centre, float rx, float ry, Colour colour);  // the same as an ellipse, and faster
  void clip(Shape limits) { clip_ = std::move(limits); }       // nothing is painted beyond; an empty one ends it
  void glow(float width, Colour colour);                       // around all that is painted
  float topAt(float x) const;                                  // where the painted part of a column begins
  Bitmap take() { return std::move(bitmap_); }

 private:
  void lay(uint32_t& pixel, Colour colour, float distance);

  Bitmap bitmap_;
  Shape clip_;
};

}  // namespace engine
