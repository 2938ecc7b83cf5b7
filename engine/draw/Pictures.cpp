#include "engine/draw/Pictures.h"

#include <SDL_image.h>

#include <algorithm>
#include <pugixml.hpp>
#include <unordered_map>

#include "engine/core/Log.h"
#include "engine/files/Files.h"

namespace engine {
namespace {

constexpr int PAGE = 2048, PADDING = 1;
constexpr size_t MOST_PAGES = 4;  // 64 MB

std::string lower(std::string_view text) {
  std::string small(text);
  std::transform(small.begin(), small.end(), small.begin(), [](unsigned char c) { return std::tolower(c); });
  return small;
}

struct FreeSurface {
  void operator()(SDL_Surface* surface) const { SDL_FreeSurface(surface); }
};
using Surface = std::unique_ptr<SDL_Surface, FreeSurface>;

Bitmap cut(const Bitmap& from, const ImageArea& area) {
  Bitmap part{area.w, area.h, std::vector<uint32_t>(size_t(area.w) * area.h)};
  for (int y = 0; y < std::min(area.h, from.h - area.y); ++y)
    for (int x = 0; x < std::min(area.w, from.w - area.x); ++x) part.at(x, y) = from.at(area.x + x, area.y + y);
  return part;
}

// One atlas page, filled in shelves from the top.
struct Page {
  Bitmap bitmap{PAGE, PAGE, std::vector<uint32_t>(size_t(PAGE) * PAGE)};
  struct Shelf {
    int top, height, used;
  };
  std::vector<Shelf> shelves;
  int top = 0, changedFrom = PAGE, changedTo = 0;

  std::optional<Point> place(int w, int h) {
    Shelf* best = nullptr;
    for (Shelf& shelf : shelves)
      if (shelf.height >= h && shelf.height <= h * 5 / 4 + 4 && PAGE - shelf.used >= w && (!best || shelf.height < best->height))
        best = &shelf;
    if (!best) {
      if (PAGE - top < h) return std::nullopt;
      shelves.push_back({top, h, 0});
      top += h;
      best = &shelves.back();
    }
    const Point at{float(best->used), float(best->top)};
    best->used += w;
    return at;
  }
};

}  // namespace

std::optional<Bitmap> readBitmap(std::string_view bytes) {
  SDL_RWops* stream = SDL_RWFromConstMem(bytes.data(), int(bytes.size()));
  const Surface loaded(stream ? IMG_Load_RW(stream, 1) : nullptr);
  const Surface surface(loaded ? SDL_ConvertSurfaceFormat(loaded.get(), SDL_PIXELFORMAT_RGBA32, 0) : nullptr);
  if (!surface) return std::nullopt;
  Bitmap bitmap{surface->w, surface->h, std::vector<uint32_t>(size_t(surface->w) * surface->h)};
  for (int y = 0; y < bitmap.h; ++y)
    std::copy_n(reinterpret_cast<const uint32_t*>(static_cast<const char*>(surface->pixels) + size_t(y) * surface->pitch),
                bitmap.w, &bitmap.at(0, y));
  return bitmap;
}

bool writePng(const std::string& file, const Bitmap& bitmap) {
  const Surface surface(SDL_CreateRGBSurfaceWithFormatFrom(const_cast<uint32_t*>(bitmap.pixels.data()), bitmap.w, bitmap.h,
                                                           32, bitmap.w * 4, SDL_PIXELFORMAT_RGBA32));
  return surface && IMG_SavePNG(surface.get(), file.c_str()) == 0;
}

struct Pictures::Impl {
  Files& files;
  std::unordered_map<std::string, ImageArea> areas;
  std::unordered_map<std::string, Region> regions;
  std::unordered_map<uint64_t, Region> greys;
  std::vector<Page> pages;
  unsigned generation = 1;
  std::string lastFile;
  Bitmap lastBitmap;  // many areas lie on one file

  const Bitmap* file(const std::string& name) {
    if (name == lastFile) return lastBitmap.pixels.empty() ? nullptr : &lastBitmap;
    lastFile = name;
    lastBitmap = {};
    if (const auto bytes = files.read(name)) lastBitmap = readBitmap(*bytes).value_or(Bitmap{});
    return lastBitmap.pixels.empty() ? nullptr : &lastBitmap;
  }

  Bitmap picture(const std::string& name, Wanted wanted) {
    const auto known = areas.find(lower(name));
    if (known == areas.end()) {
      const bool stretched = wanted.use == Wanted::Use::Panel || wanted.use == Wanted::Use::Button;
      const auto side = [&](float size) { return size <= 0 ? 64 : std::clamp(int(size), 4, stretched ? 96 : 1024); };
      return paintStandIn(name, wanted, side(wanted.w), side(wanted.h));
    }
    const ImageArea& area = known->second;
    if (!area.file.empty())
      if (const Bitmap* drawn = file(area.file)) return cut(*drawn, area);
    wanted.motif = area.motif;
    return paintStandIn(area.name, wanted, std::max(area.w, 1), std::max(area.h, 1));
  }

  Region add(const Bitmap& bitmap) {
    if (bitmap.w <= 0 || bitmap.h <= 0 || bitmap.w + 2 * PADDING > PAGE || bitmap.h + 2 * PADDING > PAGE) return {};
    for (;;) {
      for (size_t i = 0; i < pages.size(); ++i)
        if (const auto at = pages[i].place(bitmap.w + 2 * PADDING, bitmap.h + 2 * PADDING)) return put(i, *at, bitmap);
      if (pages.size() == MOST_PAGES) empty();
      pages.emplace_back();
    }
  }

  Region put(size_t index, Point at, const Bitmap& bitmap) {
    Page& page = pages[index];
    const Region region{uint16_t(index), uint16_t(at.x + PADDING), uint16_t(at.y + PADDING), uint16_t(bitmap.w), uint16_t(bitmap.h)};
    for (int y = 0; y < bitmap.h; ++y)
      std::copy_n(&bitmap.pixels[size_t(y) * bitmap.w], bitmap.w, &page.bitmap.at(region.x, region.y + y));
    page.changedFrom = std::min<int>(page.changedFrom, region.y);
    page.changedTo = std::max<int>(page.changedTo, region.y + region.h);
    return region;
  }

  // Everything is made again when it is next wanted.
  void empty() {
    pages.clear();
    regions.clear();
    greys.clear();
    ++generation;
  }
};

Pictures::Pictures(Files& files) : impl_(new Impl{files}) {}
Pictures::~Pictures() = default;

void Pictures::addArea(ImageArea area) {
  std::string key = lower(area.name);
  impl_->areas.try_emplace(std::move(key), std::move(area));
}

bool Pictures::loadAreas(const std::string& file) {
  const auto text = impl_->files.read(file);
  pugi::xml_document document;
  if (!text || !document.load_buffer(text->data(), text->size())) {
    log(LogLevel::Error, "Pictures.loadAreas " + file);
    return false;
  }
  const auto images = document.child("images");
  for (const auto& node : images.children("area"))
    addArea({.name = node.attribute("name").value(),
             .file = node.attribute("file").as_string(images.attribute("file").value()),
             .motif = node.attribute("motif").value(),
             .x = node.attribute("x").as_int(),
             .y = node.attribute("y").as_int(),
             .w = node.attribute("w").as_int(),
             .h = node.attribute("h").as_int()});
  return true;
}

void Pictures::loadAllAreas(const std::string& folder) {
  for (const std::string& file : impl_->files.list(folder, ".xml")) loadAreas(file);
}

void Pictures::removeAreas() {
  impl_->areas.clear();
  impl_->empty();
}

const ImageArea* Pictures::area(std::string_view name) const {
  const auto found = impl_->areas.find(lower(name));
  return found == impl_->areas.end() ? nullptr : &found->second;
}

Region Pictures::region(std::string_view name, Wanted wanted, bool grey) {
  std::string key = lower(name);
  if (!impl_->areas.contains(key)) key += '/' + std::to_string(int(wanted.use)) + '/' + std::to_string(int(wanted.w)) + 'x' + std::to_string(int(wanted.h));
  auto found = impl_->regions.find(key);
  if (found == impl_->regions.end()) {
    const Region made = impl_->add(impl_->picture(std::string(name), wanted));
    found = impl_->regions.emplace(std::move(key), made).first;
  }
  const Region region = found->second;
  return grey ? greyOf(region) : region;
}

Region Pictures::greyOf(Region region) {
  const uint64_t key = uint64_t(region.page) << 48 | uint64_t(region.x) << 32 | uint64_t(region.y) << 16 | region.w;
  if (const auto found = impl_->greys.find(key); found != impl_->greys.end()) return found->second;
  Bitmap grey{region.w, region.h, std::vector<uint32_t>(size_t(region.w) * region.h)};
  for (int y = 0; y < region.h; ++y)
    for (int x = 0; x < region.w; ++x) {
      const uint32_t c = page(region.page).at(region.x + x, region.y + y);
      const uint32_t light = ((c & 0xFF) * 77 + ((c >> 8) & 0xFF) * 150 + ((c >> 16) & 0xFF) * 29) >> 8;
      grey.at(x, y) = (c & 0xFF000000) | light << 16 | light << 8 | light;
    }
  return impl_->greys[key] = impl_->add(grey);
}

Region Pictures::white() {
  const auto found = impl_->regions.find("");
  if (found != impl_->regions.end()) return found->second;
  Region region = impl_->add({3, 3, std::vector<uint32_t>(9, 0xFFFFFFFF)});
  ++region.x;  // its middle alone, so that a graphics card blends nothing into it
  ++region.y;
  region.w = region.h = 1;
  return impl_->regions[""] = region;
}

Region Pictures::add(const Bitmap& bitmap) { return impl_->add(bitmap); }
unsigned Pictures::generation() const { return impl_->generation; }
size_t Pictures::pages() const { return impl_->pages.size(); }
const Bitmap& Pictures::page(size_t index) const { return impl_->pages.at(index).bitmap; }

std::optional<std::pair<int, int>> Pictures::takeChangedRows(size_t index) {
  Page& page = impl_->pages.at(index);
  if (page.changedFrom >= page.changedTo) return std::nullopt;
  const std::pair rows{page.changedFrom, page.changedTo};
  page.changedFrom = PAGE;
  page.changedTo = 0;
  return rows;
}

}  // namespace engine
