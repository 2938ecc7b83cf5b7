/*
 * Halves each picture by averaging squares of four pixels, copies the results from left to right
 * into one bitmap, and saves that as a JPEG.
 */
#include "main/SideBySide.h"

#include <SDL_image.h>

#include "engine/draw/Pictures.h"
#include "engine/files/Files.h"

using engine::Bitmap;

namespace {

uint32_t mixed(const Bitmap& from, int x, int y) {  // four pixels
  uint32_t pixel = 0;
  for (int shift = 0; shift < 32; shift += 8) {
    // Each channel is summed on its own, so none spills into the next. Adding 2 rounds: 1, 2, 2, 2
    // give 9 / 4 = 2.
    uint32_t sum = 0;
    for (int i = 0; i < 4; ++i) sum += from.at(x + i % 2, y + i / 2) >> shift & 0xFF;
    pixel |= (sum + 2) / 4 << shift;
  }
  return pixel;
}

}  // namespace

std::string putSideBySide(const std::vector<std::string>& pictures, const std::string& file) {
  constexpr int GAP = 8;
  Bitmap all;
  int left = 0;
  for (const std::string& name : pictures) {
    const auto picture = engine::readBitmap(engine::readFile(name).value_or(""));
    if (!picture) return "there is no picture " + name;
    const int w = picture->w / 2, h = picture->h / 2;
    // The first picture sets the size for all: two of 640 give (320 + 8) * 2 - 8 = 648. Whatever
    // is larger later is cut off.
    if (!left) {
      all.w = (w + GAP) * int(pictures.size()) - GAP;
      all.h = h;
      all.pixels.resize(size_t(all.w) * size_t(all.h));
    }
    for (int y = 0; y < std::min(h, all.h); ++y)
      for (int x = 0; x < std::min(w, all.w - left); ++x) all.at(left + x, y) = mixed(*picture, 2 * x, 2 * y);
    left += w + GAP;
  }
  constexpr int QUALITY = 88;
  // The surface uses these pixels without copying them, so `all` has to outlive it.
  SDL_Surface* surface =
      SDL_CreateRGBSurfaceWithFormatFrom(all.pixels.data(), all.w, all.h, 32, 4 * all.w, SDL_PIXELFORMAT_RGBA32);
  const bool isWritten = surface && IMG_SaveJPG(surface, file.c_str(), QUALITY) == 0;
  SDL_FreeSurface(surface);
  return isWritten ? "" : file + " cannot be written";
}
