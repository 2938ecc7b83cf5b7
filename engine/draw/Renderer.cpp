#include "engine/draw/Renderer.h"

#include <algorithm>
#include <cmath>
#include <thread>
#include <vector>

namespace engine {
namespace {

constexpr uint32_t PAIR = 0x00FF00FF;  // two channels are reckoned at once, side by side
constexpr int ONE = 1 << 16;           // a texel, in the fixed-point steps of the loops
constexpr int MOST_THREADS = 4;
constexpr float WORTH_A_THREAD = 4e5f;  // pixels; starting a thread costs as much as some 30,000

// x / 255, rounded, for the products of two pairs of bytes.
uint32_t pair255(uint32_t x) {
  x += 0x00800080;
  return ((x + ((x >> 8) & PAIR)) >> 8) & PAIR;
}

uint32_t dimmed(uint32_t pixel, uint32_t by) {
  return pair255((pixel & PAIR) * by) | pair255((pixel >> 8 & PAIR) * by) << 8;
}

// From here on a colour is multiplied by its alpha: so nothing bleeds from clear texels, and mixing needs no division.
uint32_t multiplied(uint32_t pixel) {
  const uint32_t alpha = pixel >> 24;
  return alpha == 255 ? pixel : dimmed(pixel | 0xFF000000, alpha);
}

uint32_t multiplied(Colour c) { return multiplied(c.r | c.g << 8 | c.b << 16 | uint32_t(c.a) << 24); }

uint32_t tinted(uint32_t pixel, uint32_t tint) {
  if (tint == ~0u) return pixel;
  const uint32_t rb = (pixel & 0xFF) * (tint & 0xFF) | (pixel >> 16 & 0xFF) * (tint >> 16 & 0xFF) << 16;
  const uint32_t ga = (pixel >> 8 & 0xFF) * (tint >> 8 & 0xFF) | (pixel >> 24) * (tint >> 24) << 16;
  return pair255(rb) | pair255(ga) << 8;
}

void cover(uint32_t& under, uint32_t over) {
  if (over >= 0xFF000000)
    under = over;
  else if (over)
    under = over + dimmed(under, 255 - (over >> 24));
}

// The same for a row of pixels. It branches nowhere, so that the compiler takes several at once.
void cover(uint32_t* under, const uint32_t* over, int count) {
  for (int x = 0; x < count; ++x) under[x] = over[x] + dimmed(under[x], 255 - (over[x] >> 24));
}

// The colour that lies `part` of 256 on the way from one texel to another.
uint32_t between(uint32_t a, uint32_t b, uint32_t part) {
  if (a == b) return a;
  const uint32_t rest = 256 - part;
  return (((a & PAIR) * rest + (b & PAIR) * part) >> 8 & PAIR) |
         (((a >> 8 & PAIR) * rest + (b >> 8 & PAIR) * part) & ~PAIR);
}

// A place between two neighbouring texels, kept inside the picture.
struct Between {
  int first, second;
  uint32_t part;
  Between(int at, int low, int high) {
    at = std::clamp(at - ONE / 2, low * ONE, high * ONE);
    first = at / ONE;
    second = std::min(first + 1, high);
    part = uint32_t(at >> 8) & 0xFF;
  }
};

// The part of an atlas page that a quad shows.
struct Picture {
  const Bitmap& page;
  int left, top, right, bottom;  // its first and last texels

  Picture(const Bitmap& page, const Vertex* corner) : page(page) {
    const auto [lowU, highU] = std::minmax(corner[0].u, corner[2].u);
    const auto [lowV, highV] = std::minmax(corner[0].v, corner[2].v);
    left = int(lowU);
    top = int(lowV);
    right = std::max(left, int(std::ceil(highU)) - 1);
    bottom = std::max(top, int(std::ceil(highV)) - 1);
  }
  bool isOneColour() const { return left == right && top == bottom; }
  const uint32_t* row(int y) const { return &page.pixels[size_t(y) * page.w]; }

  uint32_t at(int u, int v) const {
    const Between x(u, left, right), y(v, top, bottom);
    const uint32_t *upper = row(y.first), *lower = row(y.second);
    return between(between(multiplied(upper[x.first]), multiplied(upper[x.second]), x.part),
                   between(multiplied(lower[x.first]), multiplied(lower[x.second]), x.part), y.part);
  }
};

void fill(Bitmap& target, const Area& area, uint32_t colour) {
  for (int y = area.top; y < area.bottom; ++y) {
    uint32_t* row = &target.at(0, y);
    if (colour >> 24 == 255)
      std::fill(row + area.left, row + area.right, colour);
    else
      for (int x = area.left; x < area.right; ++x) cover(row[x], colour);
  }
}

void copy(const Picture& picture, const Vertex& from, uint32_t tint, Bitmap& target, const Area& area, bool solid) {
  const int shiftX = int(std::ceil(from.u - from.x - 0.5f)), shiftY = int(std::ceil(from.v - from.y - 0.5f));
  for (int y = area.top; y < area.bottom; ++y) {
    const uint32_t* source = picture.row(std::clamp(y + shiftY, picture.top, picture.bottom)) + shiftX;
    uint32_t* row = &target.at(0, y);
    if (solid) {
      std::copy(source + area.left, source + area.right, row + area.left);
      continue;
    }
    for (int x = area.left; x < area.right; ++x) {
      const uint32_t alpha = source[x] >> 24;
      if (alpha == 255 && tint == ~0u)
        row[x] = source[x];
      else if (alpha)
        cover(row[x], tinted(multiplied(source[x]), tint));
    }
  }
}

// Mixes two rows of texels downwards first, then each pixel across: most pictures grow, so that the rows are short.
// Every pixel is reckoned from the quad's edge, so that it comes out the same whatever part of the quad is drawn. The
// edges lie on whole pixels, as those of a copy do: the parts of a panel meet without a seam.
void stretch(const Picture& picture, Vertex from, Vertex to, uint32_t tint, Bitmap& target, const Area& area) {
  for (Vertex* edge : {&from, &to}) edge->x = std::round(edge->x), edge->y = std::round(edge->y);
  const float stepU = (to.u - from.u) / (to.x - from.x), stepV = (to.v - from.v) / (to.y - from.y);
  const int step = int(stepU * ONE);
  const int start = int((from.u + 0.5f * stepU) * ONE) + (area.left - int(from.x)) * step;
  const int across = area.right - area.left;
  const auto [low, high] = std::minmax(start, start + (across - 1) * step);
  const int left = Between(low, picture.left, picture.right).first,
            width = Between(high, picture.left, picture.right).second - left + 1;
  thread_local std::vector<Between> columns;  // the same in all rows
  columns.clear();
  for (int x = 0; x < across; ++x) columns.emplace_back(start + x * step, picture.left, picture.right);
  thread_local std::vector<uint32_t> texels;
  if (texels.size() < size_t(width) * 3 + across) texels.resize(size_t(width) * 3 + across);
  uint32_t *upper = &texels[0], *lower = upper + width, *mixed = lower + width, *line = mixed + width;
  int upperY = -1, lowerY = -1;
  const auto prepare = [&](uint32_t* texel, int y) {
    const uint32_t* source = picture.row(y) + left;
    for (int x = 0; x < width; ++x) texel[x] = tinted(multiplied(source[x]), tint);
  };

  const bool shrinks = width > 4 * across;  // most texels are never asked for

  for (int y = area.top; y < area.bottom; ++y) {
    const Between v(int((from.v + (float(y) + 0.5f - from.y) * stepV) * ONE), picture.top, picture.bottom);
    if (shrinks) {
      const uint32_t *above = picture.row(v.first), *below = picture.row(v.second);
      const auto mix = [&](int x) {
        return between(tinted(multiplied(above[x]), tint), tinted(multiplied(below[x]), tint), v.part);
      };
      std::ranges::transform(columns, line,
                             [&](const Between& u) { return between(mix(u.first), mix(u.second), u.part); });
    } else {
      if (v.first == lowerY) std::swap(upper, lower), std::swap(upperY, lowerY);
      if (v.first != upperY) prepare(upper, upperY = v.first);
      if (v.second != lowerY) prepare(lower, lowerY = v.second);
      for (int x = 0; x < width; ++x) mixed[x] = between(upper[x], lower[x], v.part);
      if (std::all_of(mixed, mixed + width, [](uint32_t texel) { return texel == 0; })) continue;  // as inside a frame
      std::ranges::transform(columns, line, [&](const Between& u) {
        return between(mixed[u.first - left], mixed[u.second - left], u.part);
      });
    }
    cover(&target.at(area.left, y), line, across);
  }
}

void drawStraight(const Vertex* corner, const Bitmap& page, Bitmap& target, const Area& clip, bool solid) {
  const Vertex &from = corner[0], &to = corner[2];
  const Area area{std::max(clip.left, int(std::lround(from.x))), std::max(clip.top, int(std::lround(from.y))),
                  std::min(clip.right, int(std::lround(to.x))), std::min(clip.bottom, int(std::lround(to.y)))};
  if (area.left >= area.right || area.top >= area.bottom) return;
  const Picture picture(page, corner);
  const uint32_t tint = multiplied(from.colour);
  const auto same = [](float a, float b) { return std::abs(a - b) < 0.05f; };
  if (picture.isOneColour())
    fill(target, area, tinted(multiplied(picture.row(picture.top)[picture.left]), tint));
  else if (same(to.u - from.u, to.x - from.x) && same(to.v - from.v, to.y - from.y))
    copy(picture, from, tint, target, area, solid && tint == ~0u);
  else
    stretch(picture, from, to, tint, target, area);
}

// A value that changes evenly along a row, and the part of the row where it lies between two bounds.
struct Slope {
  float start, step;
  float at(int x) const { return start + step * float(x); }
  void narrow(float low, float high, float& left, float& right) const {
    if (std::abs(step) < 1e-9f) {
      if (start < low || start > high) right = left;
      return;
    }
    const auto [first, last] = std::minmax({(low - start) / step, (high - start) / step});
    left = std::max(left, first);
    right = std::min(right, last + 1);
  }
};

// Asks for each pixel of the quad where in the picture it lies. Lines and plain rectangles get soft edges; pictures do
// not, or the parts of a turned panel would show their seams.
void drawTurned(const Vertex* corner, const Bitmap& page, Bitmap& target, const Area& clip) {
  const float acrossX = corner[1].x - corner[0].x, acrossY = corner[1].y - corner[0].y;
  const float downX = corner[3].x - corner[0].x, downY = corner[3].y - corner[0].y;
  const float area = acrossX * downY - acrossY * downX;
  if (std::abs(area) < 1e-6f) return;
  const auto [top, bottom] = std::minmax({corner[0].y, corner[1].y, corner[2].y, corner[3].y});
  const Picture picture(page, corner);
  const bool soft = picture.isOneColour();
  const float width = std::hypot(acrossX, acrossY), height = std::hypot(downX, downY);
  const float marginX = soft ? 0.5f / width : 0, marginY = soft ? 0.5f / height : 0;
  const float pictureW = corner[1].u - corner[0].u, pictureH = corner[3].v - corner[0].v;

  for (int y = std::max(clip.top, int(top) - 1); y < std::min(clip.bottom, int(bottom) + 2); ++y) {
    const float px = 0.5f - corner[0].x, py = float(y) + 0.5f - corner[0].y;
    const Slope across{(px * downY - py * downX) / area, downY / area};
    const Slope down{(py * acrossX - px * acrossY) / area, -acrossY / area};
    float left = float(clip.left), right = float(clip.right);
    across.narrow(-marginX, 1 + marginX, left, right);
    down.narrow(-marginY, 1 + marginY, left, right);
    if (left >= right) continue;
    for (int x = int(left); float(x) < right; ++x) {
      const float u = across.at(x), v = down.at(x);
      if (u < -marginX || v < -marginY || u >= 1 + marginX || v >= 1 + marginY) continue;
      Colour colour = corner[0].colour;
      if (soft) {
        const float inside = std::min({u * width, (1 - u) * width, v * height, (1 - v) * height}) + 0.5f;
        colour.a = uint8_t(float(colour.a) * std::clamp(inside, 0.f, 1.f));
      }
      const uint32_t texel =
          picture.at(int((corner[0].u + u * pictureW) * ONE), int((corner[0].v + v * pictureH) * ONE));
      cover(target.at(x, y), tinted(texel, multiplied(colour)));
    }
  }
}

// Draws what lies between two rows of the target.
void renderRows(const DrawList& list, const Pictures& pictures, Bitmap& target, float scale, Point origin, int top,
                int bottom) {
  for (const DrawList::Batch& batch : list.batches()) {
    if (batch.page >= pictures.pages()) continue;  // the pages were emptied since
    Area clip = onTarget(batch.clip, scale, origin, target);
    clip.top = std::max(clip.top, top);
    clip.bottom = std::min(clip.bottom, bottom);
    for (uint32_t i = 0; i < batch.count; ++i) {
      Vertex corner[4];
      std::copy_n(&list.vertices()[size_t(batch.first + i) * 4], 4, corner);
      for (Vertex& c : corner) c.x = c.x * scale + origin.x, c.y = c.y * scale + origin.y;
      renderQuad(corner, pictures.page(batch.page), target, clip);
    }
  }
}

}  // namespace

Area onTarget(const Rect& clip, float scale, Point origin, const Bitmap& target) {
  return {std::max(0, int(std::lround(clip.x * scale + origin.x))),
          std::max(0, int(std::lround(clip.y * scale + origin.y))),
          std::min(target.w, int(std::lround(clip.right() * scale + origin.x))),
          std::min(target.h, int(std::lround(clip.bottom() * scale + origin.y)))};
}

bool isStraight(const Vertex* corner) {
  return corner[0].y == corner[1].y && corner[0].x == corner[3].x && corner[1].x == corner[2].x &&
         corner[0].x < corner[1].x && corner[0].y < corner[3].y;
}

bool isSolid(const Vertex* corner, uint16_t page, const Pictures& pictures) {
  if (corner[0].colour.a != 255) return false;
  const Picture picture(pictures.page(page), corner);
  return pictures.isSolid({page, uint16_t(picture.left), uint16_t(picture.top),
                           uint16_t(picture.right - picture.left + 1), uint16_t(picture.bottom - picture.top + 1)});
}

void renderQuad(const Vertex* corner, const Bitmap& page, Bitmap& target, const Area& clip, bool solid) {
  isStraight(corner) ? drawStraight(corner, page, target, clip, solid) : drawTurned(corner, page, target, clip);
}

void shareRows(int rows, int threads, const std::function<void(int from, int to)>& draw) {
  const int most = std::clamp(int(std::thread::hardware_concurrency()), 1, MOST_THREADS);
  const int parts = std::clamp(threads, 1, most);
  std::vector<std::jthread> others;
  for (int i = 1; i < parts; ++i) others.emplace_back([&, i] { draw(rows * i / parts, rows * (i + 1) / parts); });
  draw(0, rows / parts);
}

void render(const DrawList& list, const Pictures& pictures, Bitmap& target, float scale, Point origin) {
  float work = 0;  // pixels
  for (size_t i = 0; i < list.vertices().size(); i += 4) {
    const Vertex *corner = &list.vertices()[i], &from = corner[0], &to = corner[2];
    work += std::abs((to.x - from.x) * (to.y - from.y)) * scale * scale;
  }
  shareRows(target.h, int(work / WORTH_A_THREAD),
            [&](int from, int to) { renderRows(list, pictures, target, scale, origin, from, to); });
}

}  // namespace engine
