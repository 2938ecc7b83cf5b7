/*
 * Turns figures described in units around a pair of feet into shapes for the painter. The public
 * drawing methods first put each point through at(), which scales, shifts and mirrors it, and from
 * there on work in the painter's coordinates. Each then builds a Shape, a function from a point to
 * its distance from the edge that is negative inside, and a Rect that encloses it. Solid parts go
 * through part() for their shading and outline, flat ones straight to the painter. Faces are
 * composed of these methods in unconverted units, and later layers cover earlier ones, so their
 * order matters.
 */
#include "art/Brush.h"

#include <algorithm>

namespace art {
namespace {

constexpr int STEPS = 6;  // of a curve between two of its points

// The box around the points, widened by the same amount on each side. There has to be at least one
// point, since minmax has no answer for an empty range.
Rect around(const std::vector<Point>& points, float by) {
  const auto [left, right] = std::ranges::minmax(points, {}, &Point::x);
  const auto [top, bottom] = std::ranges::minmax(points, {}, &Point::y);
  return {left.x - by, top.y - by, right.x - left.x + 2 * by, bottom.y - top.y + 2 * by};
}

Rect boxOf(Point c, float rx, float ry, float degrees) {  // of an ellipse
  // A turned ellipse stays within a circle of its longer radius, so that serves for any angle:
  // radii 30 and 10 give a box of 62 by 62, with 1 to spare on each side.
  if (degrees != 0) rx = ry = std::max(rx, ry);
  return {c.x - rx - 1, c.y - ry - 1, 2 * rx + 2, 2 * ry + 2};
}

// A curve through all points.
std::vector<Point> smooth(const std::vector<Point>& path, int steps = STEPS) {
  // Two points make a straight line, and fewer have nothing to join.
  if (path.size() < 3) return path;
  std::vector<Point> curve;
  // Past the end the last point stands in for the missing neighbour, as the first does for the one
  // before it.
  const auto point = [&](size_t i) { return path[std::min(i, path.size() - 1)]; };
  for (size_t i = 0; i + 1 < path.size(); ++i) {
    const Point a = point(i ? i - 1 : 0), b = point(i), c = point(i + 1), d = point(i + 2);
    // Each span begins on its own point and stops short of the next, which the next span adds. So
    // 4 points at 6 steps give 3 * 6 + 1 = 19, the last one being added after the loop.
    for (int step = 0; step < steps; ++step) {
      const float t = float(step) / float(steps);
      const auto mid = [t](float a, float b, float c, float d) {
        // A Catmull-Rom cubic: it yields b at t = 0 and would yield c at t = 1, while a and d only
        // bend it.
        return b + t / 2 * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));
      };
      curve.push_back({mid(a.x, b.x, c.x, d.x), mid(a.y, b.y, c.y, d.y)});
    }
  }
  curve.push_back(path.back());
  return curve;
}

// The distance to the nearest piece of a line whose radius changes evenly from piece to piece,
// whatever their lengths. From thick 10 to thin 4 over 7 points, the radius goes from 5 to 2 in
// steps of 0.5. The pieces move into the returned function, which therefore doesn't depend on the
// curve.
Shape tube(const std::vector<Point>& curve, float thick, float thin) {
  struct Piece {
    Point from, way;
    float perSquare, radius, grows;
  };
  std::vector<Piece> pieces;
  // At least 2 is assumed, so that a single point doesn't divide by zero; it makes no piece, and
  // the tube stays empty.
  const float grows = (thin - thick) / 2 / float(std::max<size_t>(curve.size(), 2) - 1);
  for (size_t i = 0; i + 1 < curve.size(); ++i) {
    const Point a = curve[i], way{curve[i + 1].x - a.x, curve[i + 1].y - a.y};
    // The lower limit keeps two equal points in a row from dividing by zero.
    pieces.push_back({a, way, 1 / std::max(way.x * way.x + way.y * way.y, 1e-6f), thick / 2 + grows * float(i), grows});
  }
  return [pieces = std::move(pieces)](Point p) {
    float nearest = 1e9f;
    for (const Piece& piece : pieces) {
      const float px = p.x - piece.from.x, py = p.y - piece.from.y;
      // Held between 0 and 1, the nearest place stays on the piece, which gives the line round
      // ends and joints.
      const float along = std::clamp((px * piece.way.x + py * piece.way.y) * piece.perSquare, 0.f, 1.f);
      const float x = px - piece.way.x * along, y = py - piece.way.y * along;
      nearest = std::min(nearest, std::sqrt(x * x + y * y) - piece.radius - piece.grows * along);
    }
    return nearest;
  };
}

}  // namespace

// Walks the smoothed curve and carries what is left of a stride into the next piece. With strides
// of 5 and a piece 12 long, steps fall at 0, 5 and 10, and the next at 3 on the following piece.
// The stride must be above 0, or the inner loop wouldn't end. A piece without length gets no step,
// so nothing is divided by its zero.
std::vector<Step> stepsAlong(const std::vector<Point>& path, float apart) {
  const std::vector<Point> curve = smooth(path);
  std::vector<Step> steps;
  float next = 0;  // how far along a piece its next step lies
  for (size_t i = 0; i + 1 < curve.size(); ++i) {
    const Point from = curve[i], way{curve[i + 1].x - from.x, curve[i + 1].y - from.y};
    const float length = std::hypot(way.x, way.y);
    for (; next < length; next += apart) {
      const float part = next / length;
      steps.push_back({{from.x + way.x * part, from.y + way.y * part}, {way.x / length, way.y / length}});
    }
    next -= length;
  }
  return steps;
}

void Brush::part(const Shape& shape, Rect around, Colour colour) const {
  paint_.fill(shape, {lighter(colour, 0.22f), darker(colour, 0.2f)}, around, unit_ * 0.035f, darker(colour, 0.58f));
}

void Brush::oval(Point middle, float rx, float ry, Colour colour, float degrees) const {
  const Point c = at(middle);
  // Mirroring reverses the sense of rotation, hence the angle takes the sign of the side.
  part(ellipse(c, rx * unit_, ry * unit_, side_ * degrees), boxOf(c, rx * unit_, ry * unit_, degrees), colour);
}

void Brush::limb(std::vector<Point> path, float thick, float thin, Colour colour) const {
  for (Point& p : path) p = at(p);
  path = smooth(path);
  // Half of the wider end is the most that the tube reaches beyond its middle line.
  const Rect bounds = around(path, std::max(thick, thin) * unit_ / 2 + 1);
  part(tube(path, thick * unit_, thin * unit_), bounds, colour);
}

void Brush::plate(std::vector<Point> corners, Colour colour, float round) const {
  for (Point& p : corners) p = at(p);
  // Measured before the corners are moved into the polygon, which leaves them unusable.
  const Rect bounds = around(corners, round * unit_ + 1);
  // Taking a length off the distance pushes the edge outwards by it and rounds the corners.
  part([shape = polygon(std::move(corners)), by = round * unit_](Point p) { return shape(p) - by; }, bounds, colour);
}

void Brush::blob(std::vector<Point> points, Colour colour) const {
  for (Point& p : points) p = at(p);
  const size_t count = points.size();
  std::vector<Point> loop;  // begins early and ends late, so that its seam is as smooth as the rest
  // For points 0 to 3 the loop is 3, 0, 1, 2, 3, 0, 1. The count is a divisor here, so a blob
  // needs at least one point.
  for (size_t i = 0; i < count + 3; ++i) loop.push_back(points[(i + count - 1) % count]);
  const int steps = std::clamp(int(unit_ / 18), 2, STEPS);  // few do: a blob's points lie near each other
  std::vector<Point> edge = smooth(loop, steps);
  // Cuts off the span that leads to point 0 and the one after the return to it, with its end
  // point. What remains is count * steps points, once around, with neither a gap nor a repeated
  // start.
  edge = {edge.begin() + steps, edge.end() - steps - 1};
  const Rect bounds = around(edge, 1);
  part(polygon(std::move(edge)), bounds, colour);
}

void Brush::mark(Point middle, float rx, float ry, Colour colour, float degrees) const {
  const Point c = at(middle);
  if (degrees == 0) return paint_.oval(c, rx * unit_, ry * unit_, colour);
  paint_.fill(ellipse(c, rx * unit_, ry * unit_, side_ * degrees), colour, boxOf(c, rx * unit_, ry * unit_, degrees));
}

void Brush::line(std::vector<Point> path, float width, Colour colour) const {
  for (Point& p : path) p = at(p);
  path = smooth(path);
  const Rect bounds = around(path, width * unit_ / 2 + 1);
  paint_.fill(tube(path, width * unit_, width * unit_), colour, bounds);
}

// Points go on to line() and mark() in units, as those convert them; doing so here too would shift
// them twice.
void Brush::eyes(Point middle, float apart, float size, Colour iris) const {
  for (float side : {-1.f, 1.f}) {
    const Point eye{middle.x + apart * side, middle.y};
    if (mood == Mood::Hurt) {  // pressed shut
      // Both strokes meet on the side towards the nose, so the pair looks like > and <.
      line({{eye.x + size * side, eye.y - size * 0.8f}, {eye.x - size * 0.7f * side, eye.y}}, size * 0.5f, INK);
      line({{eye.x - size * 0.7f * side, eye.y}, {eye.x + size * side, eye.y + size * 0.8f}}, size * 0.5f, INK);
      continue;
    }
    if (mood == Mood::Glad) {
      line({{eye.x - size, eye.y + size * 0.4f}, {eye.x, eye.y - size * 0.7f}, {eye.x + size, eye.y + size * 0.4f}},
           size * 0.5f, INK);
      continue;
    }
    mark(eye, size, size * 1.15f, {255, 255, 255, 255});
    // Iris and glint lie over the white in that order. The shift to the right makes the figure
    // look ahead, yet 0.18 + 0.72 = 0.9 stays within the white's width.
    mark({eye.x + size * 0.18f, eye.y + size * 0.1f}, size * 0.72f, size * 0.9f, iris);
    mark({eye.x + size * 0.02f, eye.y - size * 0.3f}, size * 0.26f, size * 0.26f, {255, 255, 255, 255});
    if (mood == Mood::Fierce)
      line({{eye.x + size * 1.3f * side, eye.y - size * 1.7f}, {eye.x - size * 0.8f * side, eye.y - size * 0.8f}},
           size * 0.5f, INK);
  }
}

void Brush::cheeks(Point face, Colour skin) const {
  // The cheeks lie unevenly about the middle because the face is turned to the right; the nose
  // falls between them.
  for (float x : {-0.13f, 0.31f}) mark({face.x + x, face.y + 0.14f}, 0.07f, 0.045f, {240, 100, 90, 70});
  line({{face.x + 0.1f, face.y + 0.08f}, {face.x + 0.135f, face.y + 0.115f}, {face.x + 0.09f, face.y + 0.125f}}, 0.025f,
       darker(skin, 0.35f));
}

void Brush::mouth(Point middle, float wide, bool fangs) const {
  if (acts())
    mark(middle, wide, wide * 0.7f, {120, 26, 34, 255});
  else
    line({{middle.x - wide, middle.y - wide * 0.2f},
          {middle.x, middle.y + wide * 0.2f},
          {middle.x + wide, middle.y - wide * 0.2f}},
         wide * 0.28f, INK);
  // Comes after the mouth, so that the teeth lie on top of it, with their points downwards.
  if (fangs)
    for (float side : {-0.55f, 0.55f})
      plate({{middle.x + wide * (side - 0.22f), middle.y - wide * 0.3f},
             {middle.x + wide * (side + 0.22f), middle.y - wide * 0.3f},
             {middle.x + wide * side, middle.y + wide * 0.5f}},
            {255, 255, 250, 255}, 0.01f);
}

}  // namespace art
