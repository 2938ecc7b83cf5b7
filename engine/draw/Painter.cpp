/*
 * Describes shapes as functions of distance and paints them into a bitmap with soft edges. Shapes
 * hold their numbers by value, so they outlive the call that made them, and they combine by the
 * larger of two distances. fill() asks a shape at pixel centres, passes over long runs, and leaves
 * pixels near an edge to lay(), which blends by how much of the pixel is covered. oval() works row
 * by row without a shape unless there is a clip. glow() and topAt() read the alpha painted so far,
 * so they come after the shapes that they concern.
 */
#include "engine/draw/Painter.h"

#include <algorithm>
#include <bit>

namespace engine {
namespace {

float length(float x, float y) { return std::sqrt(x * x + y * y); }

uint8_t between(uint8_t a, uint8_t b, float part) {
  return uint8_t(std::lround(float(a) + (float(b) - float(a)) * part));
}

// Projects p onto the line through a and b and holds the result between the two ends, which gives
// strokes round caps. The 1e-6 keeps a stroke without length from dividing by zero: it becomes a
// dot around a.
float toSegment(Point p, Point a, Point b) {
  const float dx = b.x - a.x, dy = b.y - a.y, px = p.x - a.x, py = p.y - a.y;
  const float along = std::clamp((px * dx + py * dy) / std::max(dx * dx + dy * dy, 1e-6f), 0.f, 1.f);
  return length(px - dx * along, py - dy * along);
}

// How far a point lies from the edge of an ellipse around 0, 0.
float toEllipse(float x, float y, float rx, float ry) {
  // In units of the radii, the edge lies at 1. The way from there, divided by how steeply that
  // value rises, estimates the distance in pixels: with both radii 10 and a point 15 to the right,
  // 1.5 * 0.5 / 0.15 gives 5.
  x /= rx, y /= ry;
  const float far = std::sqrt(x * x + y * y);
  // At the centre the slope is zero, and the division below would be 0 / 0.
  if (far < 0.01f) return -std::min(rx, ry);
  const float steepX = x / rx, steepY = y / ry;
  return far * (far - 1) / std::sqrt(steepX * steepX + steepY * steepY);
}

uint32_t solid(Colour colour) { return colour.r | uint32_t(colour.g) << 8 | uint32_t(colour.b) << 16 | 0xFF000000; }

}  // namespace

Shape circle(Point c, float radius) {
  return [=](Point p) { return length(p.x - c.x, p.y - c.y) - radius; };
}

Shape ellipse(Point c, float rx, float ry, float degrees) {
  const float cos = std::cos(degrees * float(M_PI) / 180), sin = std::sin(degrees * float(M_PI) / 180);
  return [=](Point p) {
    const float x = p.x - c.x, y = p.y - c.y;
    return toEllipse(x * cos + y * sin, y * cos - x * sin, rx, ry);
  };
}

Shape box(Rect r, float roundness) {
  const float round = std::min({roundness, r.w / 2, r.h / 2});
  return [=](Point p) {
    // How far the point lies beyond a core that is smaller by the rounding on each side. Outside,
    // the positive parts give the distance to a corner; inside, the nearer side counts. The middle
    // of a 10 x 10 box with rounding 2 has -3 in both, and so -5 in the end.
    const float x = std::abs(p.x - r.x - r.w / 2) - r.w / 2 + round,
                y = std::abs(p.y - r.y - r.h / 2) - r.h / 2 + round;
    return length(std::max(x, 0.f), std::max(y, 0.f)) + std::min(std::max(x, y), 0.f) - round;
  };
}

Shape stroke(Point a, Point b, float width) {
  return [=](Point p) { return toSegment(p, a, b) - width / 2; };
}

// The sides lie in rows of numbers, and squares are compared by their bits, so that the compiler takes several at once.
Shape polygon(std::vector<Point> corners) {
  struct Sides {
    std::vector<float> x, y, dx, dy, perSquare, top, bottom, slope;
  } sides;
  // j starts at the last corner and then trails i by one, which closes the polygon. Without
  // corners the loop does not run, and any point counts as far outside.
  for (size_t i = 0, j = corners.size() - 1; i < corners.size(); j = i++) {
    const Point a = corners[i], b = corners[j];
    const float dx = b.x - a.x, dy = b.y - a.y;
    sides.x.push_back(a.x);
    sides.y.push_back(a.y);
    sides.dx.push_back(dx);
    sides.dy.push_back(dy);
    sides.perSquare.push_back(1 / std::max(dx * dx + dy * dy, 1e-6f));
    sides.top.push_back(std::min(a.y, b.y));
    sides.bottom.push_back(std::max(a.y, b.y));
    sides.slope.push_back(dy == 0 ? 0 : dx / dy);
  }
  return [s = std::move(sides)](Point p) {
    const float *ax = s.x.data(), *ay = s.y.data(), *dx = s.dx.data(), *dy = s.dy.data(), *per = s.perSquare.data(),
                *top = s.top.data(), *bottom = s.bottom.data(), *slope = s.slope.data();
    int nearest = std::bit_cast<int>(1e18f), crossed = 0;
    for (size_t i = 0, count = s.x.size(); i < count; ++i) {
      const float px = p.x - ax[i], py = p.y - ay[i];
      float along = (px * dx[i] + py * dy[i]) * per[i];
      along = along < 0 ? 0 : along;
      along = along > 1 ? 1 : along;
      const float x = px - dx[i] * along, y = py - dy[i] * along;
      // Floats that are not negative sort in the same order as their bits read as whole numbers.
      nearest = std::min(nearest, std::bit_cast<int>(x * x + y * y));
      // Counts the sides to the right of the point at its height. A side owns its upper end but
      // not its lower one, so a corner where the outline goes on downwards counts once. An odd
      // count means inside.
      crossed += int(top[i] <= p.y) & int(p.y < bottom[i]) & int(px < py * slope[i]);
    }
    const float far = std::sqrt(std::bit_cast<float>(nearest));
    return crossed % 2 ? -far : far;
  };
}

Shape outline(Shape shape, float width) {
  return [shape = std::move(shape), width](Point p) {
    const float d = shape(p);
    // With width 3, a point 1 inside gives max(-1, -2) = -1 and is in the band; one 5 inside gives
    // max(-5, 2) = 2 and is not.
    return std::max(d, -d - width);
  };
}

Shape without(Shape shape, Shape hole) {
  return [shape = std::move(shape), hole = std::move(hole)](Point p) { return std::max(shape(p), -hole(p)); };
}

Shape both(Shape a, Shape b) {
  return [a = std::move(a), b = std::move(b)](Point p) { return std::max(a(p), b(p)); };
}

Colour mix(Colour a, Colour b, float part) {
  part = std::clamp(part, 0.f, 1.f);
  return {between(a.r, b.r, part), between(a.g, b.g, part), between(a.b, b.b, part), between(a.a, b.a, part)};
}

Colour lighter(Colour colour, float part) { return mix(colour, {255, 255, 255, colour.a}, part); }
Colour darker(Colour colour, float part) { return mix(colour, {0, 0, 0, colour.a}, part); }

Colour hue(float turn, float strength, float light) {
  const auto channel = [&](float shift) {
    // A channel is full for a third of the wheel and zero for the opposite third. Turn 0 with the
    // usual strength and light gives 229, 80, 80, a soft red.
    const float t = std::fabs(std::fmod(turn + shift, 1.f) * 6 - 3) - 1;
    return uint8_t(255 * light * (1 - strength + strength * std::clamp(t, 0.f, 1.f)));
  };
  return {channel(0), channel(2 / 3.f), channel(1 / 3.f), 255};
}

// Lays a colour over what is there, as far as the pixel lies within the shape.
void Painter::lay(uint32_t& pixel, Colour colour, float distance) {
  // A pixel whose centre lies on the edge is half covered. White laid there on a clear pixel stays
  // white and gets alpha 128, because the sum is divided by the resulting alpha.
  const float cover = std::clamp(0.5f - distance, 0.f, 1.f) * float(colour.a) / 255;
  if (cover <= 0) return;
  const float under = float(pixel >> 24) / 255 * (1 - cover), alpha = cover + under;
  const auto channel = [&](uint8_t over, int shift) {
    return uint32_t((float(over) * cover + float((pixel >> shift) & 0xFF) * under) / alpha + 0.5f) << shift;
  };
  pixel = channel(colour.r, 0) | channel(colour.g, 8) | channel(colour.b, 16) | uint32_t(alpha * 255 + 0.5f) << 24;
}

void Painter::fill(const Shape& shape, Fill colours, Rect within) { fill(shape, colours, within, 0, {0, 0, 0, 0}); }

void Painter::fill(const Shape& shape, Fill colours, Rect within, float edge, Colour line) {
  // The line lies outside the shape, so the area grows by its width and a pixel for the soft edge.
  const float wider = edge > 0 ? edge + 1 : 0;
  const int left = std::max(0, int(within.x - wider)),
            right = std::min(bitmap_.w, int(std::ceil(within.right() + wider)));
  const int top = std::max(0, int(within.y - wider)),
            bottom = std::min(bitmap_.h, int(std::ceil(within.bottom() + wider)));
  for (int y = top; y < bottom; ++y) {
    // The colours run down the height of `within`, not that of the shape.
    const Colour colour = mix(colours.top, colours.bottom, within.h > 1 ? (float(y) - within.y) / (within.h - 1) : 0);
    const bool isSolid = colour.a == 255;
    for (int x = left; x < right; ++x) {
      const Point at{float(x) + 0.5f, float(y) + 0.5f};
      // The clip is a function call for each pixel, so it is asked only where the shape or its
      // line would show.
      const float inner = shape(at), limit = clip_ && inner - edge < 0.5f ? clip_(at) : -1e9f;
      const float distance = std::max(inner, limit), outer = std::max(inner - edge, limit);
      // Where nothing changes nearby, the next pixels are like this one. Only half the way, as some shapes merely
      // estimate their distance.
      const auto alike = [&](float far) { return std::max(0, int(std::min((far - 0.5f) / 2, float(right - x))) - 1); };
      if (outer >= 0.5f) {
        // At 20.5 from the edge, alike() gives 9 more pixels, and the loop's own step makes it 10.
        x += alike(outer);
        continue;
      }
      uint32_t* pixel = &bitmap_.at(x, y);
      // Full cover by an opaque colour needs no blending, so a whole run is overwritten at once. A
      // translucent colour has to mix with what lies under each pixel.
      if (distance <= -0.5f && isSolid) {
        const int more = alike(-distance);
        std::fill(pixel, pixel + more + 1, solid(colour));
        x += more;
        continue;
      }
      // The line goes first and reaches under the fill, so no gap shows between them; a
      // translucent fill lets it shine through.
      if (edge > 0) lay(*pixel, line, outer);
      lay(*pixel, colour, distance);
    }
  }
}

// Only near its edge does it matter how far from there a pixel lies.
void Painter::oval(Point c, float rx, float ry, Colour colour) {
  if (clip_) return fill(ellipse(c, rx, ry), colour, {c.x - rx - 1, c.y - ry - 1, 2 * rx + 2, 2 * ry + 2});
  constexpr float NEAR = 1.5f;
  const int top = std::max(0, int(c.y - ry - 1)), bottom = std::min(bitmap_.h, int(std::ceil(c.y + ry + 1)));
  for (int row = top; row < bottom; ++row) {
    const float y = float(row) + 0.5f - c.y;
    // Half the ellipse's width in this row. With both radii 10 and y at 6, sqrt(1 - 0.36) gives 8;
    // a row beyond the ellipse gives 0.
    const auto reach = [&](float wider) {  // to each side, for one that is so much wider
      const float part = y / std::max(ry + wider, 0.01f);
      return std::max(rx + wider, 0.f) * std::sqrt(std::max(1 - part * part, 0.f));
    };
    const auto column = [&](float x) { return std::clamp(int(c.x + x), 0, bitmap_.w); };
    const auto edge = [&](int from, int to) {
      for (int x = from; x < to; ++x) lay(bitmap_.at(x, row), colour, toEllipse(float(x) + 0.5f - c.x, y, rx, ry));
    };
    const float outer = reach(NEAR), inner = reach(-NEAR);
    const int left = column(-inner), right = column(inner);
    edge(column(-outer), left);
    if (colour.a == 255)
      std::fill(&bitmap_.at(0, row) + left, &bitmap_.at(0, row) + right, solid(colour));
    else
      for (int x = left; x < right; ++x) lay(bitmap_.at(x, row), colour, -1);
    edge(right, column(outer + 1));
  }
}

void Painter::glow(float width, Colour colour) {
  // Read from a copy, or the light already laid would count as painted and spread on.
  const Bitmap before = bitmap_;
  const int far = int(std::ceil(width));
  // From each pixel to the next solid one above or below it. With them, a large picture takes a second, not hours.
  std::vector<int> gaps(before.pixels.size(), far + 1);
  const auto gap = [&](int x, int y) -> int& { return gaps[size_t(y) * before.w + x]; };
  for (int y = 0; y < before.h; ++y)
    for (int x = 0; x < before.w; ++x)
      gap(x, y) = before.at(x, y) >> 24 > 127 ? 0 : y > 0 ? gap(x, y - 1) + 1 : far + 1;
  // The pass downwards knew only solid pixels above. This one adds those below, so each gap is the
  // smaller of the two.
  for (int y = before.h - 2; y >= 0; --y)
    for (int x = 0; x < before.w; ++x) gap(x, y) = std::min(gap(x, y), gap(x, y + 1) + 1);
  for (int y = 0; y < before.h; ++y)
    for (int x = 0; x < before.w; ++x) {
      const uint32_t over = before.at(x, y);
      if (over >> 24 == 255) continue;
      // The gap in a column and the way to that column form a right angle, so one look at each
      // column in reach finds the nearest solid pixel.
      float nearest = width;
      for (int nx = std::max(0, x - far); nx < std::min(before.w, x + far + 1); ++nx)
        if (const int below = gap(nx, y); below <= far)
          nearest = std::min(nearest, length(float(nx - x), float(below)));
      if (nearest >= width) continue;
      const Colour light{colour.r, colour.g, colour.b, uint8_t(float(colour.a) * (1 - nearest / width))};
      const Colour above{uint8_t(over), uint8_t(over >> 8), uint8_t(over >> 16), uint8_t(over >> 24)};
      // The light goes under what is painted, and counts only as far as that is translucent.
      const float under = float(light.a) * float(255 - above.a) / 255, alpha = float(above.a) + under;
      const auto channel = [&](uint8_t top, uint8_t bottom) {
        return uint32_t((float(top) * float(above.a) + float(bottom) * under) / std::max(alpha, 1.f));
      };
      bitmap_.at(x, y) = channel(above.r, light.r) | channel(above.g, light.g) << 8 | channel(above.b, light.b) << 16 |
                         uint32_t(alpha) << 24;
    }
}

// Alpha 128 is where a pixel counts as painted, as in glow(). A clear column gives the bitmap's
// height.
float Painter::topAt(float x) const {
  const int column = std::clamp(int(x), 0, bitmap_.w - 1);
  int y = 0;
  while (y < bitmap_.h && bitmap_.at(column, y) >> 24 < 128) ++y;
  return float(y);
}

}  // namespace engine
