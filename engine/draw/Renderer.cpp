#include "engine/draw/Renderer.h"

#include <algorithm>
#include <cmath>

namespace engine {
namespace {

constexpr uint32_t OPAQUE = 0xFF000000;

// x / 255, rounded, for products of two bytes; also for two of them side by side.
uint32_t pair255(uint32_t x) {
  x += 0x00800080;
  return ((x + ((x >> 8) & 0x00FF00FF)) >> 8) & 0x00FF00FF;
}

uint32_t mix(uint32_t under, uint32_t over, uint32_t alpha) {
  const uint32_t rb = pair255((over & 0x00FF00FF) * alpha + (under & 0x00FF00FF) * (255 - alpha));
  const uint32_t g = pair255(((over >> 8) & 0xFF) * alpha + ((under >> 8) & 0xFF) * (255 - alpha)) & 0xFF;
  return OPAQUE | rb | g << 8;
}

uint32_t byte255(uint32_t a, uint32_t b) {
  const uint32_t x = a * b + 128;
  return (x + (x >> 8)) >> 8;
}

uint32_t tinted(uint32_t texel, Colour colour) {
  return byte255(texel & 0xFF, colour.r) | byte255((texel >> 8) & 0xFF, colour.g) << 8 |
         byte255((texel >> 16) & 0xFF, colour.b) << 16 | byte255(texel >> 24, colour.a) << 24;
}

void blend(uint32_t& under, uint32_t over) {
  const uint32_t alpha = over >> 24;
  if (alpha == 255)
    under = over;
  else if (alpha)
    under = mix(under, over, alpha);
}

// Between four texels, their colours weighed by their alpha so that clear edges bleed no colour.
struct Sampler {
  const Bitmap& page;
  int lowX, lowY, highX, highY;  // of the picture on its page

  uint32_t at(float u, float v) const {
    u = std::clamp(u - 0.5f, float(lowX), float(highX));
    v = std::clamp(v - 0.5f, float(lowY), float(highY));
    const int x = int(u), y = int(v);
    const int right = std::min(x + 1, highX), below = std::min(y + 1, highY);
    const auto fx = uint32_t((u - float(x)) * 256), fy = uint32_t((v - float(y)) * 256);
    const uint32_t texels[] = {page.at(x, y), page.at(right, y), page.at(x, below), page.at(right, below)};
    if (texels[0] == texels[1] && texels[2] == texels[3] && texels[0] == texels[2]) return texels[0];
    const uint32_t weights[] = {(256 - fx) * (256 - fy), fx * (256 - fy), (256 - fx) * fy, fx * fy};
    uint64_t a = 0, r = 0, g = 0, b = 0;
    for (int i = 0; i < 4; ++i) {
      const uint64_t part = uint64_t(weights[i]) * (texels[i] >> 24);
      a += part;
      r += part * (texels[i] & 0xFF);
      g += part * ((texels[i] >> 8) & 0xFF);
      b += part * ((texels[i] >> 16) & 0xFF);
    }
    if (!a) return 0;
    return uint32_t(r / a) | uint32_t(g / a) << 8 | uint32_t(b / a) << 16 | uint32_t((a + 32768) >> 16) << 24;
  }
};

Sampler samplerFor(const Bitmap& page, const Vertex* corner) {
  const auto [left, right] = std::minmax(corner[0].u, corner[2].u);
  const auto [top, bottom] = std::minmax(corner[0].v, corner[2].v);
  const int lowX = int(left), lowY = int(top);
  return {page, lowX, lowY, std::max(lowX, int(std::ceil(right)) - 1), std::max(lowY, int(std::ceil(bottom)) - 1)};
}

struct Bounds {
  int left, top, right, bottom;
};

void drawStraight(const Vertex* corner, const Bitmap& page, Bitmap& target, const Bounds& clip) {
  const Vertex &from = corner[0], &to = corner[2];
  const int left = std::max(clip.left, int(std::lround(from.x))), right = std::min(clip.right, int(std::lround(to.x)));
  const int top = std::max(clip.top, int(std::lround(from.y))), bottom = std::min(clip.bottom, int(std::lround(to.y)));
  const float stepU = (to.u - from.u) / (to.x - from.x), stepV = (to.v - from.v) / (to.y - from.y);
  const Sampler sampler = samplerFor(page, corner);
  const bool plain = from.colour == Colour{};

  if (sampler.lowX == sampler.highX && sampler.lowY == sampler.highY) {  // one colour all over
    const uint32_t colour = tinted(page.at(sampler.lowX, sampler.lowY), from.colour);
    for (int y = top; y < bottom; ++y)
      for (int x = left; x < right; ++x) blend(target.at(x, y), colour);
    return;
  }
  if (std::abs(stepU - 1) < 1e-3f && std::abs(stepV - 1) < 1e-3f) {  // pixel for pixel
    const int shiftX = int(std::lround(from.u)) - int(std::lround(from.x));
    const int shiftY = int(std::lround(from.v)) - int(std::lround(from.y));
    for (int y = top; y < bottom; ++y) {
      const uint32_t* source = &page.pixels[size_t(std::clamp(y + shiftY, 0, page.h - 1)) * page.w];
      uint32_t* row = &target.at(0, y);
      for (int x = left; x < right; ++x) {
        const uint32_t texel = source[x + shiftX];
        if (texel >> 24) blend(row[x], plain ? texel : tinted(texel, from.colour));
      }
    }
    return;
  }
  for (int y = top; y < bottom; ++y) {
    const float v = from.v + (float(y) + 0.5f - from.y) * stepV;
    uint32_t* row = &target.at(0, y);
    for (int x = left; x < right; ++x) {
      const uint32_t texel = sampler.at(from.u + (float(x) + 0.5f - from.x) * stepU, v);
      blend(row[x], plain ? texel : tinted(texel, from.colour));
    }
  }
}

// Walks the pixels around the quad and asks for each where in the picture it lies. Its edges are softened.
void drawTurned(const Vertex* corner, const Bitmap& page, Bitmap& target, const Bounds& clip) {
  const float acrossX = corner[1].x - corner[0].x, acrossY = corner[1].y - corner[0].y;
  const float downX = corner[3].x - corner[0].x, downY = corner[3].y - corner[0].y;
  const float area = acrossX * downY - acrossY * downX;
  if (std::abs(area) < 1e-6f) return;
  const float width = std::hypot(acrossX, acrossY), height = std::hypot(downX, downY);
  const auto [left, right] = std::minmax({corner[0].x, corner[1].x, corner[2].x, corner[3].x});
  const auto [top, bottom] = std::minmax({corner[0].y, corner[1].y, corner[2].y, corner[3].y});
  const Sampler sampler = samplerFor(page, corner);

  for (int y = std::max(clip.top, int(top) - 1); y < std::min(clip.bottom, int(bottom) + 2); ++y)
    for (int x = std::max(clip.left, int(left) - 1); x < std::min(clip.right, int(right) + 2); ++x) {
      const float px = float(x) + 0.5f - corner[0].x, py = float(y) + 0.5f - corner[0].y;
      const float across = (px * downY - py * downX) / area, down = (py * acrossX - px * acrossY) / area;
      const float inside = std::min({across * width, (1 - across) * width, down * height, (1 - down) * height}) + 0.5f;
      if (inside <= 0) continue;
      const float u = corner[0].u + std::clamp(across, 0.f, 1.f) * (corner[1].u - corner[0].u);
      const float v = corner[0].v + std::clamp(down, 0.f, 1.f) * (corner[3].v - corner[0].v);
      Colour colour = corner[0].colour;
      if (inside < 1) colour.a = uint8_t(float(colour.a) * inside);
      blend(target.at(x, y), tinted(sampler.at(u, v), colour));
    }
}

}  // namespace

void render(const DrawList& list, const Pictures& pictures, Bitmap& target, float scale, Point origin) {
  for (const DrawList::Batch& batch : list.batches()) {
    const Bitmap& page = pictures.page(batch.page);
    const Bounds clip{std::max(0, int(std::lround(batch.clip.x * scale + origin.x))),
                      std::max(0, int(std::lround(batch.clip.y * scale + origin.y))),
                      std::min(target.w, int(std::lround(batch.clip.right() * scale + origin.x))),
                      std::min(target.h, int(std::lround(batch.clip.bottom() * scale + origin.y)))};
    for (uint32_t i = 0; i < batch.count; ++i) {
      Vertex corner[4];
      std::copy_n(&list.vertices()[size_t(batch.first + i) * 4], 4, corner);
      for (Vertex& c : corner) c.x = c.x * scale + origin.x, c.y = c.y * scale + origin.y;
      const bool straight = corner[0].y == corner[1].y && corner[0].x == corner[3].x && corner[1].x == corner[2].x;
      straight ? drawStraight(corner, page, target, clip) : drawTurned(corner, page, target, clip);
    }
  }
}

}  // namespace engine
