/*
 * Packs pictures into one bitmap and remembers where each lies, which part of it is opaque and
 * what has changed. A caller gets a region from place, fills it with put, and collects the changed
 * areas with takeChanges. Shelves are kept by rising top and their items by rising x, for the
 * lookups behind put and isSolid are binary searches.
 */
#include "engine/draw/AtlasPage.h"

#include <algorithm>
#include <utility>

namespace engine {
namespace {

// Neither area may be empty, or its corner would stretch the result.
Area around(const Area& a, const Area& b) {
  return {std::min(a.left, b.left), std::min(a.top, b.top), std::max(a.right, b.right), std::max(a.bottom, b.bottom)};
}

}  // namespace

AtlasPage::AtlasPage(uint16_t index, std::vector<uint32_t> memory)
    : bitmap{SIDE, 0, std::move(memory)}, index_(index), isShared_(true) {}

// The one shelf is full from the start and its item has no padding around it, so the picture fills
// the page exactly.
AtlasPage::AtlasPage(uint16_t index, int w, int h) : bitmap{w, h, {}}, index_(index), isShared_(false) {
  shelves_.push_back({.top = 0, .height = h, .used = w, .items = {{{index, 0, 0, uint16_t(w), uint16_t(h)}, {}}}});
}

// The lowest shelf that fits. A much higher one is taken only when no new one can be had.
AtlasPage::Shelf* AtlasPage::shelfFor(int w, int h) {
  Shelf* best = nullptr;
  for (Shelf& shelf : shelves_)
    if (shelf.height >= h && SIDE - shelf.used >= w && (!best || shelf.height < best->height)) best = &shelf;
  // Heights go up in steps of 8 so that pictures of similar height share a shelf. For h = 30 a new
  // one has 32 rows, and an older one is good enough up to 30 * 5 / 4 + 8 = 45.
  const int height = std::min((h + 7) / 8 * 8, SIDE - top_);
  if ((best && best->height <= h * 5 / 4 + 8) || height < h) return best;
  top_ += height;
  bitmap.h = top_;
  bitmap.pixels.reserve(PIXELS);  // it never moves
  bitmap.pixels.resize(size_t(SIDE) * size_t(top_));
  // A new shelf may move the others in memory, so pointers to shelves and items don't outlast
  // this.
  return &shelves_.emplace_back(Shelf{top_ - height, height});
}

Region AtlasPage::place(int w, int h) {
  Shelf* shelf = isShared_ ? shelfFor(w + 2 * PADDING, h + 2 * PADDING) : nullptr;
  if (!shelf) return {};
  // The region leaves out the padding: on a new shelf a picture 10 wide gets x = 1 and uses 12,
  // and the next one gets x = 13.
  const Region to{index_, uint16_t(shelf->used + PADDING), uint16_t(shelf->top + PADDING), uint16_t(w), uint16_t(h)};
  shelf->used += w + 2 * PADDING;
  shelf->items.push_back({to, {}});
  return to;
}

// The edge is repeated all around, for a graphics card reads a little beyond it.
void AtlasPage::put(const Region& to, Bitmap picture) {
  // The region must come from this page, for neither lookup is checked here.
  Area& changed = shelfAt(to.y)->changed;
  // The runs belong to the old texels; isSolid measures again when it is next asked.
  itemAt(to.x, to.y)->solid.clear();
  if (!isShared_) {
    bitmap = std::move(picture);
    changed = {0, 0, to.w, to.h};
    return;
  }
  // The rows at -1 and h repeat the first and last one, and so fill the corners too.
  for (int y = -PADDING; y < picture.h + PADDING; ++y) {
    const uint32_t* source = &picture.pixels[size_t(std::clamp(y, 0, picture.h - 1)) * picture.w];
    uint32_t* row = &bitmap.at(to.x, to.y + y);
    std::copy_n(source, picture.w, row);
    std::fill_n(row - PADDING, PADDING, source[0]);
    std::fill_n(row + picture.w, PADDING, source[picture.w - 1]);
  }
  const Area area{to.x - PADDING, to.y - PADDING, to.x + to.w + PADDING, to.y + to.h + PADDING};
  // One rectangle per shelf holds all its changes, even if unchanged texels between them are
  // included.
  changed = changed.isEmpty() ? area : around(changed, area);
}

Bitmap AtlasPage::take(const Region& from) {
  // A large picture is moved out, which leaves the page without its pixels.
  return isShared_ ? cut(bitmap, from.x, from.y, from.w, from.h) : std::move(bitmap);
}

AtlasPage::Shelf* AtlasPage::shelfAt(int y) {
  const auto below =
      std::upper_bound(shelves_.begin(), shelves_.end(), y, [](int at, const Shelf& s) { return at < s.top; });
  // Below the last shelf this still gives the last one, as itemAt does to the right of the last
  // item. So isSolid has to check the bounds itself.
  return below == shelves_.begin() ? nullptr : &*std::prev(below);
}

AtlasPage::Item* AtlasPage::itemAt(int x, int y) {
  Shelf* shelf = shelfAt(y);
  if (!shelf) return nullptr;
  auto& items = shelf->items;
  const auto next =
      std::upper_bound(items.begin(), items.end(), x, [](int at, const Item& i) { return at < i.region.x; });
  return next == items.begin() ? nullptr : &*std::prev(next);
}

bool AtlasPage::isSolid(const Region& part) {
  Item* item = itemAt(part.x, part.y);
  if (!item) return false;
  const Region& all = item->region;
  if (item->solid.empty())
    for (int y = all.y; y < all.y + all.h; ++y) {
      const uint32_t* row = &bitmap.pixels[size_t(y) * bitmap.w];
      // The run grows from the middle until a texel isn't fully opaque; to lies one beyond it.
      // With x = 1, w = 8 and texels 3 to 7 opaque, it goes from 5 to 3 and 8. Opaque texels
      // behind a gap are not counted, so false may also mean unknown.
      int from = all.x + all.w / 2, to = from;
      while (from > all.x && row[from - 1] >> 24 == 255) --from;
      while (to < all.x + all.w && row[to] >> 24 == 255) ++to;
      item->solid.push_back({uint16_t(from), uint16_t(to)});
    }
  // The runs are indexed by row, so rows outside the item must be turned away first.
  if (part.y < all.y || part.y + part.h > all.y + all.h) return false;
  return std::all_of(item->solid.begin() + (part.y - all.y), item->solid.begin() + (part.y + part.h - all.y),
                     [&](const auto& run) { return run.from <= part.x && part.x + part.w <= run.to; });
}

// A shared page gives its full side even while its bitmap is lower, so the size stays the same as
// shelves are added.
Size AtlasPage::size() const { return isShared_ ? Size{SIDE, SIDE} : Size{float(bitmap.w), float(bitmap.h)}; }

std::vector<Region> AtlasPage::takeChanges() {
  std::vector<Region> changes;
  for (Shelf& shelf : shelves_) {
    // Emptied as it is read, so that a change is reported once.
    const auto [left, top, right, bottom] = std::exchange(shelf.changed, {});
    if (left < right)
      changes.push_back({index_, uint16_t(left), uint16_t(top), uint16_t(right - left), uint16_t(bottom - top)});
  }
  return changes;
}

}  // namespace engine
