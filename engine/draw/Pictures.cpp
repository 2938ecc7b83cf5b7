#include "engine/draw/Pictures.h"

#include <SDL_image.h>

#include <algorithm>
#include <cmath>
#include <pugixml.hpp>
#include <unordered_map>

#include "engine/core/Log.h"
#include "engine/core/Text.h"
#include "engine/files/Files.h"

namespace engine {
namespace {

constexpr int PAGE = 2048, PADDING = 1, LARGEST = PAGE - 2 * PADDING;
constexpr int MOST_SIDE_BY_SIDE = 256;
constexpr size_t MOST_AREAS = 100'000, LONGEST_NAME = 256;
constexpr size_t LARGEST_LIST = 4 << 20;  // bytes; unpacked it takes twenty times as many
constexpr int MOST_SCANS = 50;            // of a JPEG, each of which goes over the whole picture; encoders make ten

struct FreeSurface {
  void operator()(SDL_Surface* surface) const { SDL_FreeSurface(surface); }
};
using Surface = std::unique_ptr<SDL_Surface, FreeSurface>;

// What of the area lies on the bitmap; the rest stays clear.
Bitmap cut(const Bitmap& from, const ImageArea& area) {
  Bitmap part{area.w, area.h, {}};
  part.pixels.resize(size_t(part.w) * part.h);
  for (int y = std::max(0, -area.y); y < std::min(part.h, from.h - area.y); ++y)
    for (int x = std::max(0, -area.x); x < std::min(part.w, from.w - area.x); ++x)
      part.at(x, y) = from.at(area.x + x, area.y + y);
  return part;
}

Bitmap greyCopy(const Bitmap& page, Region region) {
  Bitmap grey{region.w, region.h, {}};
  grey.pixels.reserve(size_t(region.w) * region.h);
  for (int y = 0; y < region.h; ++y)
    for (int x = 0; x < region.w; ++x) grey.pixels.push_back(greyed(page.at(region.x + x, region.y + y)));
  return grey;
}

// One atlas page, filled in shelves from the top.
struct Page {
  struct Item {
    Region region;
    std::optional<Region> grey;
    struct Run {
      uint16_t from, to;
    };
    std::vector<Run> solid;  // of each row: the texels around its middle that nothing shines through
  };
  struct Shelf {
    int top, height, used = 0;
    std::vector<Item> items;  // from left to right
  };
  Bitmap bitmap{PAGE, 0, {}};  // as high as its shelves: to clear a whole page at once would take half a frame
  std::vector<Shelf> shelves;  // from top to bottom
  int top = 0, changedFrom = PAGE, changedTo = 0;

  // The lowest shelf that fits. A much higher one is taken only when no new one can be had.
  Shelf* shelf(int w, int h) {
    Shelf* best = nullptr;
    for (Shelf& shelf : shelves)
      if (shelf.height >= h && PAGE - shelf.used >= w && (!best || shelf.height < best->height)) best = &shelf;
    const int height = std::min((h + 7) / 8 * 8, PAGE - top);
    if ((best && best->height <= h * 5 / 4 + 8) || height < h) return best;
    top += height;
    bitmap.h = top;
    bitmap.pixels.reserve(size_t(PAGE) * PAGE);  // it never moves
    bitmap.pixels.resize(size_t(PAGE) * size_t(top));
    return &shelves.emplace_back(Shelf{top - height, height});
  }

  // The edge is repeated all around, for a graphics card reads a little beyond it.
  Region put(uint16_t index, Shelf& shelf, const Bitmap& from) {
    const Region to{index, uint16_t(shelf.used + PADDING), uint16_t(shelf.top + PADDING), uint16_t(from.w),
                    uint16_t(from.h)};
    for (int y = -PADDING; y < from.h + PADDING; ++y) {
      const uint32_t* source = &from.pixels[size_t(std::clamp(y, 0, from.h - 1)) * from.w];
      uint32_t* row = &bitmap.at(to.x, to.y + y);
      std::copy_n(source, from.w, row);
      std::fill_n(row - PADDING, PADDING, source[0]);
      std::fill_n(row + from.w, PADDING, source[from.w - 1]);
    }
    shelf.used += from.w + 2 * PADDING;
    shelf.items.push_back({to, {}});
    changedFrom = std::min(changedFrom, to.y - PADDING);
    changedTo = std::max(changedTo, to.y + to.h + PADDING);
    return to;
  }

  Item* itemAt(int x, int y) {
    const auto below =
        std::upper_bound(shelves.begin(), shelves.end(), y, [](int at, const Shelf& s) { return at < s.top; });
    if (below == shelves.begin()) return nullptr;
    auto& items = std::prev(below)->items;
    const auto next =
        std::upper_bound(items.begin(), items.end(), x, [](int at, const Item& i) { return at < i.region.x; });
    return next == items.begin() ? nullptr : &*std::prev(next);
  }
};

uint64_t numberAt(std::string_view bytes, size_t at, size_t length) {
  uint64_t sum = 0;
  for (size_t i = at; i < at + length; ++i) sum = sum << 8 | uint8_t(bytes[i]);
  return sum;
}

struct PictureFile {
  const char* format;
  uint64_t pixels;
};

// Its width and height stand behind the head of the first chunk.
std::optional<PictureFile> asPng(std::string_view bytes) {
  if (!bytes.starts_with("\x89PNG") || bytes.size() < 24) return std::nullopt;
  return PictureFile{"PNG", numberAt(bytes, 16, 4) * numberAt(bytes, 20, 4)};
}

bool isQuicklyRead(std::string_view jpeg) {
  int scans = 0;
  for (size_t at = 0; scans <= MOST_SCANS && (at = jpeg.find("\xFF\xDA", at)) != jpeg.npos; at += 2) ++scans;
  return scans <= MOST_SCANS;
}

// They stand in the segment that begins a frame, behind others of any length.
std::optional<PictureFile> asJpeg(std::string_view bytes) {
  if (!bytes.starts_with("\xFF\xD8")) return std::nullopt;
  for (size_t at = 2; at + 9 <= bytes.size() && uint8_t(bytes[at]) == 0xFF;) {
    const unsigned marker = uint8_t(bytes[at + 1]);
    if (marker == 0xFF) {  // there may be more than one of them
      ++at;
      continue;
    }
    const bool beginsFrame = marker >= 0xC0 && marker <= 0xCF && marker != 0xC4 && marker != 0xC8 && marker != 0xCC;
    if (beginsFrame && isQuicklyRead(bytes))
      return PictureFile{"JPG", numberAt(bytes, at + 5, 2) * numberAt(bytes, at + 7, 2)};
    at += 2 + numberAt(bytes, at + 2, 2);
  }
  return std::nullopt;
}

}  // namespace

// A few bytes may claim to be a picture as large as a house. So only what tells its size beforehand is unpacked.
std::optional<Bitmap> readBitmap(std::string_view bytes) {
  constexpr uint64_t MOST_PIXELS = 4096 * 4096;
  auto file = asPng(bytes);
  if (!file) file = asJpeg(bytes);
  if (!file || file->pixels > MOST_PIXELS) return std::nullopt;
  SDL_RWops* stream = SDL_RWFromConstMem(bytes.data(), int(bytes.size()));
  const Surface loaded(stream ? IMG_LoadTyped_RW(stream, 1, file->format) : nullptr);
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

struct Pictures::Impl {
  Files& files;
  std::unordered_map<std::string, ImageArea> areas;
  std::unordered_map<std::string, Region> regions;
  std::vector<Page> pages;
  unsigned generation = 1;
  size_t mostPages = USUAL_PAGES;
  std::string lastFile;
  Bitmap lastBitmap;                              // many areas lie on one file
  std::unordered_map<std::string, bool> useless;  // files that were told of; false: they may have come meanwhile

  const Bitmap* file(const std::string& name) {
    if (const auto known = useless.find(name); known != useless.end() && known->second) return nullptr;
    if (name != lastFile) {
      const auto bytes = files.read(name);
      lastBitmap = bytes ? readBitmap(*bytes).value_or(Bitmap{}) : Bitmap{};
      lastFile = name;
      if (lastBitmap.pixels.empty()) {
        const auto [known, isNew] = useless.try_emplace(name);
        known->second = true;
        if (isNew) log(LogLevel::Warning, "Pictures: " + name + (bytes ? " is damaged" : " is not there, or not yet"));
      }
    }
    return lastBitmap.pixels.empty() ? nullptr : &lastBitmap;
  }

  // What is drawn for the area, if it can be used. A row that tells no size has that of its file.
  const Bitmap* drawn(ImageArea& area) {
    const Bitmap* from = area.file.empty() ? nullptr : file(area.file);
    if (!from) return nullptr;
    const int w = area.w, h = area.h;
    if (std::exchange(area.isWhole, false)) {
      area.w = std::max((from->w - area.x) / area.parts, 1);
      area.h = std::max(from->h - area.y, 1);
      area.x += area.w * area.part;
    }
    if (area.w <= LARGEST && area.h <= LARGEST) return from;
    log(LogLevel::Error, "Pictures: " + area.file + " is too large for a page: " + std::to_string(area.w) + " x " +
                             std::to_string(area.h));
    area.file.clear();
    area.w = w;  // what is painted for it keeps its own size
    area.h = h;
    return nullptr;
  }

  // The size of stand-in art whose area tells none. What is stretched anyway stays small.
  static Wanted sized(Wanted wanted) {
    const bool stretched = wanted.use == Wanted::Use::Panel;
    for (float* side : {&wanted.w, &wanted.h})
      *side = *side > 0 ? std::floor(std::clamp(*side, 4.f, stretched ? 96.f : 1280.f)) : 64;
    return wanted;
  }

  Bitmap picture(std::string_view name, ImageArea* area, Wanted wanted, const Pictures& pictures) {
    if (!area) return paintStandIn(name, wanted, int(wanted.w), int(wanted.h));
    if (const Bitmap* from = drawn(*area)) return cut(*from, *area);
    wanted.motif = area->motif;
    if (!area->says.empty()) wanted.says = pictures.localize ? pictures.localize(area->says) : area->says;
    const bool tells = area->w > 0 && area->h > 0;
    return paintStandIn(area->name, wanted, std::min(tells ? area->w : int(wanted.w), LARGEST),
                        std::min(tells ? area->h : int(wanted.h), LARGEST));
  }

  Region add(const Bitmap& bitmap) {
    if (bitmap.w <= 0 || bitmap.h <= 0) return {};
    if (bitmap.w > LARGEST || bitmap.h > LARGEST) {
      log(LogLevel::Error,
          "Pictures: too large for a page: " + std::to_string(bitmap.w) + " x " + std::to_string(bitmap.h));
      return {};
    }
    for (;;) {
      for (size_t i = 0; i < pages.size(); ++i)
        if (Page::Shelf* shelf = pages[i].shelf(bitmap.w + 2 * PADDING, bitmap.h + 2 * PADDING))
          return pages[i].put(uint16_t(i), *shelf, bitmap);
      if (pages.size() >= mostPages) empty();
      pages.emplace_back();
    }
  }

  // Everything is made again when it is next wanted.
  void empty() {
    pages.clear();
    regions.clear();
    lastFile.clear();  // it may have come meanwhile
    ++generation;
  }
};

Pictures::Pictures(Files& files) : impl_(new Impl{files}) {}
Pictures::~Pictures() = default;

// Of real art and what is painted for it the real one counts, and the other tells what is painted until its file has
// come.
void Pictures::addArea(ImageArea area) {
  area.isWhole = !area.file.empty() && (area.w <= 0 || area.h <= 0);
  const auto [known, isNew] = impl_->areas.try_emplace(lowerCase(area.name), area);
  ImageArea& kept = known->second;
  if (isNew || kept.file.empty() == area.file.empty()) return;
  if (kept.file.empty()) std::swap(kept, area);
  if (kept.motif.empty()) kept.motif = area.motif;
  if (kept.says.empty()) kept.says = area.says;
  if (!kept.isWhole) return;
  kept.w = area.w;
  kept.h = area.h;
}

bool Pictures::loadAreas(const std::string& file) {
  const auto text = impl_->files.read(file);
  pugi::xml_document document;
  if (!text || text->size() > LARGEST_LIST || !document.load_buffer(text->data(), text->size())) {
    log(LogLevel::Error, "Pictures.loadAreas " + file);
    return false;
  }
  const auto images = document.child("images");
  for (const auto& node : images.children("area")) {
    ImageArea area{.name = node.attribute("name").value(),
                   .file = node.attribute("file").as_string(images.attribute("file").value()),
                   .motif = node.attribute("motif").value(),
                   .says = node.attribute("says").value(),
                   .x = node.attribute("x").as_int(),
                   .y = node.attribute("y").as_int(),
                   .w = node.attribute("w").as_int(),
                   .h = node.attribute("h").as_int()};
    const std::string* words[] = {&area.name, &area.file, &area.motif, &area.says};
    if (std::ranges::any_of(words, [](const std::string* word) { return word->size() > LONGEST_NAME; })) continue;
    if (impl_->areas.size() >= MOST_AREAS) break;
    // Of an animation: they lie side by side.
    const int pictures = std::min(node.attribute("pictures").as_int(), MOST_SIDE_BY_SIDE);
    if (!pictures) addArea(area);
    for (int i = 1; i <= pictures; ++i, area.x += area.w) {
      ImageArea picture = area;
      picture.name += std::to_string(i);
      picture.part = i - 1;
      picture.parts = pictures;
      addArea(std::move(picture));
    }
  }
  return true;
}

void Pictures::loadAllAreas(const std::string& folder) {
  for (const std::string& file : impl_->files.list(folder, ".xml")) loadAreas(file);
}

void Pictures::renew() {
  for (auto& [file, isSo] : impl_->useless) isSo = false;
  impl_->empty();
}

void Pictures::removeAreas() {
  impl_->areas.clear();
  impl_->empty();
}

const ImageArea* Pictures::area(std::string_view name) const {
  const auto found = impl_->areas.find(lowerCase(name));
  if (found == impl_->areas.end()) return nullptr;
  if (found->second.isWhole) impl_->drawn(found->second);
  return &found->second;
}

const ImageArea* Pictures::matching(std::string_view name, const ImageArea& usual) const {
  const ImageArea* state = area(name);
  return state && state->file.empty() && !usual.file.empty() ? nullptr : state;
}

Region Pictures::region(std::string_view name, Wanted wanted) {
  std::string key = lowerCase(name);
  const auto known = impl_->areas.find(key);
  ImageArea* area = known == impl_->areas.end() ? nullptr : &known->second;
  if (area && area->isWhole) impl_->drawn(*area);
  wanted = Impl::sized(wanted);
  if (!area || area->w <= 0 || area->h <= 0) {  // painted anew for each use and size
    for (int part : {int(wanted.use), int(wanted.w), int(wanted.h)}) (key += '/') += std::to_string(part);
    (key += '/') += wanted.motif;
  }
  auto found = impl_->regions.find(key);
  if (found == impl_->regions.end()) {
    const Region made = impl_->add(impl_->picture(name, area, wanted, *this));
    found = impl_->regions.emplace(std::move(key), made).first;
  }
  return found->second;
}

// The whole picture is copied once, and serves all parts that are cut from it.
Region Pictures::greyOf(Region part) {
  const auto item = [&] { return part.page < pages() ? impl_->pages[part.page].itemAt(part.x, part.y) : nullptr; };
  const Page::Item* whole = item();
  if (!whole) return part;
  const Region colourful = whole->region;
  if (!whole->grey) {
    const unsigned before = generation();
    const Region made = impl_->add(greyCopy(page(part.page), colourful));
    if (generation() != before) return part;  // the pages were emptied to make room, and all is drawn again
    item()->grey = made;
  }
  const Region grey = *item()->grey;
  return {grey.page, uint16_t(grey.x + part.x - colourful.x), uint16_t(grey.y + part.y - colourful.y), part.w, part.h};
}

bool Pictures::isSolid(Region part) const {
  if (part.page >= pages()) return false;
  Page::Item* item = impl_->pages[part.page].itemAt(part.x, part.y);
  if (!item) return false;
  const Region& all = item->region;
  if (item->solid.empty())
    for (int y = all.y; y < all.y + all.h; ++y) {
      const uint32_t* row = &page(part.page).pixels[size_t(y) * PAGE];
      int from = all.x + all.w / 2, to = from;
      while (from > all.x && row[from - 1] >> 24 == 255) --from;
      while (to < all.x + all.w && row[to] >> 24 == 255) ++to;
      item->solid.push_back({uint16_t(from), uint16_t(to)});
    }
  if (part.y < all.y || part.y + part.h > all.y + all.h) return false;
  return std::all_of(item->solid.begin() + (part.y - all.y), item->solid.begin() + (part.y + part.h - all.y),
                     [&](const auto& run) { return run.from <= part.x && part.x + part.w <= run.to; });
}

Region Pictures::white() {
  const auto [found, isNew] = impl_->regions.try_emplace("");
  if (isNew) {
    const Region made = impl_->add({1, 1, {0xFFFFFFFF}});
    return impl_->regions[""] = made;
  }
  return found->second;
}

Region Pictures::add(const Bitmap& bitmap) { return impl_->add(bitmap); }
unsigned Pictures::generation() const { return impl_->generation; }
void Pictures::setMostPages(size_t most) {
  impl_->mostPages = most;
  if (pages() > most) impl_->empty();
}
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
