#include "engine/draw/Bitmap.h"

#include <SDL_image.h>

#include <algorithm>
#include <cctype>
#include <memory>

namespace engine {
namespace {

constexpr uint64_t MOST_PIXELS = 4096 * 4096;
constexpr uint64_t MOST_SCANS = 12;  // of the largest JPEG, for each goes over the whole picture; encoders make ten

struct FreeSurface {
  void operator()(SDL_Surface* surface) const { SDL_FreeSurface(surface); }
};
using Surface = std::unique_ptr<SDL_Surface, FreeSurface>;

unsigned numberAt(std::string_view bytes, size_t at, size_t length) {
  unsigned sum = 0;
  for (size_t i = at; i < at + length; ++i) sum = sum << 8 | uint8_t(bytes[i]);
  return sum;
}

std::optional<PictureHead> headOf(const char* format, unsigned w, unsigned h) {
  if (!w || !h || uint64_t(w) * h > MOST_PIXELS) return std::nullopt;
  return PictureHead{format, int(w), int(h)};
}

// The size stands in its first chunk. Whoever unpacks it would pass over any other before that one.
std::optional<PictureHead> headOfPng(std::string_view bytes) {
  if (bytes.size() < 24 || bytes.substr(12, 4) != "IHDR") return std::nullopt;
  return headOf("PNG", numberAt(bytes, 16, 4), numberAt(bytes, 20, 4));
}

// The size stands in the segment that begins a frame, behind others of any length. Some markers have no length, and
// none of those belongs there.
std::optional<PictureHead> headOfJpeg(std::string_view bytes) {
  for (size_t at = 2; at + 9 <= bytes.size() && uint8_t(bytes[at]) == 0xFF;) {
    const unsigned marker = uint8_t(bytes[at + 1]);
    if (marker == 0xFF) {  // there may be more than one of them
      ++at;
      continue;
    }
    if (marker < 0xC0 || (marker >= 0xD0 && marker <= 0xDA)) return std::nullopt;
    const bool beginsFrame = marker <= 0xCF && marker != 0xC4 && marker != 0xC8 && marker != 0xCC;
    if (beginsFrame) return headOf("JPG", numberAt(bytes, at + 7, 2), numberAt(bytes, at + 5, 2));
    at += 2 + numberAt(bytes, at + 2, 2);
  }
  return std::nullopt;
}

// A PNG's colours stand in few of its chunks. Each of the others may unpack to megabytes.
std::string withColoursAlone(std::string_view png) {
  constexpr size_t SIGNATURE = 8, AROUND = 12;  // bytes; the latter around what a chunk holds
  std::string bytes(png.substr(0, SIGNATURE));
  for (size_t at = SIGNATURE, size; at + AROUND <= png.size(); at += size) {
    size = AROUND + numberAt(png, at, 4);
    const std::string_view name = png.substr(at + 4, 4);
    const bool isNeeded = at == SIGNATURE || std::isupper(uint8_t(name[0])) || name == "tRNS";
    if (isNeeded) bytes += png.substr(at, size);
  }
  return bytes;
}

bool isQuicklyRead(std::string_view jpeg, const PictureHead& head) {
  uint64_t scans = 0;
  for (size_t at = 0; (at = jpeg.find("\xFF\xDA", at)) != jpeg.npos; at += 2) ++scans;
  return scans * uint64_t(head.w) * uint64_t(head.h) <= MOST_SCANS * MOST_PIXELS;
}

}  // namespace

Bitmap cut(const Bitmap& from, int left, int top, int w, int h) {
  Bitmap part{w, h, std::vector<uint32_t>(size_t(w) * size_t(h))};
  for (int y = std::max(0, -top); y < std::min(h, from.h - top); ++y)
    for (int x = std::max(0, -left); x < std::min(w, from.w - left); ++x) part.at(x, y) = from.at(left + x, top + y);
  return part;
}

std::optional<PictureHead> readHead(std::string_view bytes) {
  if (bytes.starts_with("\x89PNG")) return headOfPng(bytes);
  return bytes.starts_with("\xFF\xD8") ? headOfJpeg(bytes) : std::nullopt;
}

// A few bytes may claim to be a picture as large as a house. So only what tells its size beforehand is unpacked.
std::optional<Bitmap> readBitmap(std::string_view bytes) {
  const auto head = readHead(bytes);
  if (!head) return std::nullopt;
  const bool isPng = bytes.starts_with("\x89PNG");
  if (!isPng && !isQuicklyRead(bytes, *head)) return std::nullopt;
  std::string png;
  if (isPng) bytes = png = withColoursAlone(bytes);
  SDL_RWops* stream = SDL_RWFromConstMem(bytes.data(), int(bytes.size()));
  const Surface loaded(stream ? IMG_LoadTyped_RW(stream, 1, head->format) : nullptr);
  const Surface surface(loaded ? SDL_ConvertSurfaceFormat(loaded.get(), SDL_PIXELFORMAT_RGBA32, 0) : nullptr);
  if (!surface) return std::nullopt;
  Bitmap bitmap{surface->w, surface->h, std::vector<uint32_t>(size_t(surface->w) * surface->h)};
  for (int y = 0; y < bitmap.h; ++y)
    std::copy_n(
        reinterpret_cast<const uint32_t*>(static_cast<const char*>(surface->pixels) + size_t(y) * surface->pitch),
        bitmap.w, &bitmap.at(0, y));
  return bitmap;
}

bool writePng(const std::string& file, const Bitmap& bitmap) {
  const Surface surface(SDL_CreateRGBSurfaceWithFormatFrom(const_cast<uint32_t*>(bitmap.pixels.data()), bitmap.w,
                                                           bitmap.h, 32, bitmap.w * 4, SDL_PIXELFORMAT_RGBA32));
  return surface && IMG_SavePNG(surface.get(), file.c_str()) == 0;
}

}  // namespace engine
