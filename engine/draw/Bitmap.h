#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/draw/DrawList.h"

namespace engine {

// A bitmap of straight (not premultiplied) RGBA pixels.
struct Bitmap {
  int w = 0, h = 0;
  std::vector<uint32_t> pixels;  // 0xAABBGGRR
  uint32_t& at(int x, int y) { return pixels[static_cast<size_t>(y) * w + x]; }
  uint32_t at(int x, int y) const { return pixels[static_cast<size_t>(y) * w + x]; }
};
inline uint32_t greyed(uint32_t pixel) {
  return (pixel & 0xFF000000) | greyLevel(pixel & 0xFF, pixel >> 8 & 0xFF, pixel >> 16 & 0xFF) * 0x010101u;
}

Bitmap cut(const Bitmap& from, int x, int y, int w, int h);  // what lies beyond its edge is clear

// What a picture file, PNG or JPEG, tells at its beginning. Nothing of one that cannot be used.
struct PictureHead {
  const char* format;
  int w, h;
};
std::optional<PictureHead> readHead(std::string_view bytes);
std::optional<Bitmap> readBitmap(std::string_view bytes);
bool writePng(const std::string& file, const Bitmap& bitmap);

}  // namespace engine
