/*
 * Keeps pictures on atlas pages and tells where each one lies. region() looks for a name among
 * those made, then on the pages just emptied, and otherwise takes it from its file or has it
 * painted. With painters, a picture gets its place at once and its pixels later: `coming` links
 * the painters' numbers to places, and isReady() fetches the results within a frame's time. When
 * the pages are full they are all emptied and the generation goes up, which makes regions given
 * out before invalid. The old pages stay until endFrame(), so that pictures can be moved over
 * instead of made anew.
 */
#include "engine/draw/Pictures.h"

#include <algorithm>
#include <cmath>
#include <ranges>
#include <set>
#include <unordered_map>

#include "engine/core/Find.h"
#include "engine/core/Log.h"
#include "engine/core/Text.h"
#include "engine/draw/AtlasPage.h"
#include "engine/draw/ImageAreas.h"
#include "engine/draw/Painters.h"
#include "engine/draw/Renderer.h"
#include "engine/files/Files.h"

namespace engine {
namespace {

constexpr size_t HEAD = 1 << 20;                         // bytes at a picture's beginning, among which its size stands
constexpr auto PATIENCE = std::chrono::milliseconds(4);  // of a frame, with the painters
constexpr int PIXELS_A_FRAME = 1'500'000;                // for the graphics card
constexpr int LARGE = 200 * 200;                         // a picture that is noticed while it is painted

Bitmap greyCopy(const Bitmap& page, Region region) {
  Bitmap grey{region.w, region.h, {}};
  grey.pixels.reserve(size_t(region.w) * region.h);
  for (int y = 0; y < region.h; ++y)
    for (int x = 0; x < region.w; ++x) grey.pixels.push_back(greyed(page.at(region.x + x, region.y + y)));
  return grey;
}

}  // namespace

// A picture that has its place already, while the painters are at it.
struct Coming {
  // Two entries may share a number: the picture and its grey copy.
  int number;
  Region to;
  bool isGrey = false;
  bool hasStandIn = false;  // which can be shown until then
};

// Regions and entries in `coming` point to pages by index, so empty() has to replace or clear them
// together.
struct Pictures::Impl {
  Files& files;
  Painters* painters = nullptr;
  std::vector<Coming> coming;
  std::vector<Painters::Painted> painted;  // that no frame has had time for yet
  ImageAreas areas;
  std::unordered_map<std::string, Region> regions;
  std::vector<AtlasPage> pages;
  std::unordered_map<std::string, Region> regionsBefore;  // on the pages that this frame has emptied
  std::vector<AtlasPage> pagesBefore;
  unsigned generation = 1;
  size_t mostPages = USUAL_PAGES, pixels = 0;                         // the latter: those that all pages have
  bool isFull = false;                                                // a second time since the frame began
  std::unordered_map<std::string, std::optional<PictureHead>> heads;  // of files; nothing: it cannot be used
  std::set<std::string> told;                                         // of those
  std::string lastFile;
  Bitmap lastBitmap;  // many areas lie on one file

  void refuse(const std::string& file, const char* why) {
    // From now on isDrawn() turns the file down, until Pictures::renew() clears the heads. `told`
    // outlasts that, so the log has one warning for each file.
    heads[file].reset();
    if (told.insert(file).second) log(LogLevel::Warning, "Pictures: " + file + why);
  }

  const std::optional<PictureHead>& head(const std::string& file) {
    // A failure is remembered as well, so a file that is not there is not read again for each
    // picture.
    const auto [known, isNew] = heads.try_emplace(file);
    if (!isNew) return known->second;
    const auto bytes = files.read(file, HEAD);
    if (bytes) known->second = readHead(*bytes);
    if (!known->second) refuse(file, bytes ? " is damaged" : " is not there, or not yet");
    return known->second;
  }

  // Whether there is art for the area that can be used. A row that tells no size has that of its file.
  bool isDrawn(ImageArea& area) {
    if (area.file.empty()) return false;
    const auto& from = head(area.file);
    if (!from) return false;
    const int w = area.w, h = area.h;
    // Done once, as the flag is cleared. In a file 400 wide, part 2 of 4 from x = 0 becomes 100
    // wide and starts at 200. The floor of 1 keeps an area that starts beyond its file from having
    // no size.
    if (std::exchange(area.isWhole, false)) {
      area.w = std::max((from->w - area.x) / area.parts, 1);
      area.h = std::max(from->h - area.y, 1);
      area.x += area.w * area.part;
    }
    if (area.w <= AtlasPage::LARGEST && area.h <= AtlasPage::LARGEST) return true;
    log(LogLevel::Error, "Pictures: " + area.file + " is too large for a page: " + std::to_string(area.w) + " x " +
                             std::to_string(area.h));
    // Without its file the area counts as one to be painted, and the error is not logged again.
    area.file.clear();
    area.w = w;  // what is painted for it keeps its own size
    area.h = h;
    return false;
  }

  // Unpacks the file, or paints what stands in for it.
  Region draw(const ImageArea& area, Painting standIn, const Lettering& letters) {
    if (painters) {
      // The place comes first: making room may call empty(), which makes the painters forget what
      // they were asked for, and would drop this picture too.
      const Region to = place(area.w, area.h);
      if (to.w)
        coming.push_back({painters->ask({area.file, files.reader(area.file), area.x, area.y, std::move(standIn)}), to});
      return to;
    }
    if (becomes(lastFile, area.file)) {
      const auto bytes = files.read(area.file);
      lastBitmap = bytes ? readBitmap(*bytes).value_or(Bitmap{}) : Bitmap{};
      if (lastBitmap.pixels.empty()) refuse(area.file, " is damaged");
    }
    return lastBitmap.pixels.empty() ? add(paintStandIn(standIn, letters))
                                     : add(cut(lastBitmap, area.x, area.y, area.w, area.h));
  }

  // The size of stand-in art whose area tells none. What is stretched anyway stays small.
  static Wanted sized(Wanted wanted) {
    // A panel 300.7 wide becomes 96, another picture of that width 300, and a side of 0 becomes
    // 64.
    const bool stretched = wanted.use == Wanted::Use::Panel;
    for (float* side : {&wanted.w, &wanted.h})
      *side = *side > 0 ? std::floor(std::clamp(*side, 4.f, stretched ? 96.f : 1280.f)) : 64;
    return wanted;
  }

  Region paint(Painting painting, const Lettering& letters) {
    if (!painters) return add(paintStandIn(painting, letters));
    // As in draw(), the place has to come before the request.
    const Region to = place(painting.w, painting.h);
    if (to.w) coming.push_back({painters->ask(std::move(painting)), to});
    return to;
  }

  // Puts onto the pages what the painters have finished, as far as a frame has time for it.
  void receive(std::vector<Painters::Painted> finished, int& room) {
    std::ranges::move(finished, std::back_inserter(painted));
    size_t taken = 0;
    // `room` is checked before a picture, not against its size, so a large one gets through: 1280
    // x 1280 uses up 1,500,000 and leaves -138,400. The rest stays in `painted` for the next
    // frame.
    for (; taken < painted.size() && room > 0; ++taken) {
      auto& [number, bitmap, isLast, damaged] = painted[taken];
      if (!damaged.empty()) refuse(damaged, " is damaged");
      // Backwards, because the coloured picture moves the bitmap away, and the grey copy has to be
      // made from it before.
      for (Coming& one : std::views::reverse(coming)) {  // the grey copy is younger than the picture
        if (one.number != number) continue;
        room -= one.to.w * one.to.h;
        if (std::exchange(one.hasStandIn, !isLast)) ++pages[one.to.page].edition;
        pages[one.to.page].put(one.to,
                               one.isGrey ? greyCopy(bitmap, {0, 0, 0, one.to.w, one.to.h}) : std::move(bitmap));
      }
      if (isLast) std::erase_if(coming, [&](const Coming& one) { return one.number == number; });
    }
    painted.erase(painted.begin(), painted.begin() + std::ptrdiff_t(taken));
  }

  Region greyOf(const Region& colourful) {
    const auto known = findComing(colourful);
    // A copy, as place() may clear `coming` and leave the iterator invalid.
    const auto awaited = known == coming.end() ? std::nullopt : std::optional(*known);
    const unsigned before = generation;
    const Region to = awaited && !awaited->hasStandIn ? place(colourful.w, colourful.h)
                                                      : add(greyCopy(pages[colourful.page].bitmap, colourful));
    // If making room emptied the pages, the painters have forgotten this number. Adding the entry
    // behind the coloured one gives receive() the order it needs.
    if (awaited && to.w && generation == before) coming.push_back({awaited->number, to, true, awaited->hasStandIn});
    return to;
  }

  std::vector<Coming>::const_iterator findComing(const Region& region) const {
    return std::ranges::find_if(coming, [&](const Coming& one) {
      return one.to.page == region.page && one.to.x == region.x && one.to.y == region.y;
    });
  }

  std::vector<int> missingIn(std::initializer_list<const DrawList*> frame) const {
    std::vector<int> missing;
    for (const Coming& one : coming) {
      if (one.hasStandIn) continue;
      const Region& to = one.to;
      const auto shows = [&](const DrawList& list, const DrawList::Batch& batch) {
        if (batch.page != to.page) return false;
        for (uint32_t i = 0; i < batch.count; ++i) {
          const Vertex* corner = &list.vertices()[size_t(batch.first + i) * 4];
          // The middle between opposite corners tells which picture a quad shows, also when it
          // shows just a part: from u 100 to 150 it is 125, within a picture from 100 to 200.
          const float u = (corner[0].u + corner[2].u) / 2, v = (corner[0].v + corner[2].v) / 2;
          if (u > to.x && v > to.y && u < to.x + to.w && v < to.y + to.h) return true;
        }
        return false;
      };
      const auto isIn = [&](const DrawList* list) {
        return std::ranges::any_of(list->batches(), [&](const auto& batch) { return shows(*list, batch); });
      };
      if (std::ranges::any_of(frame, isIn)) missing.push_back(one.number);
    }
    // hurry() searches them by halves. A number that is there twice does no harm.
    std::ranges::sort(missing);
    return missing;
  }

  Region place(int w, int h) {
    // A region of width 0 means that there is no place; callers test `w` for it.
    if (w <= 0 || h <= 0) return {};
    if (w > AtlasPage::LARGEST || h > AtlasPage::LARGEST) {
      log(LogLevel::Error, "Pictures: too large for a page: " + std::to_string(w) + " x " + std::to_string(h));
      return {};
    }
    // From 200 x 200 on, a picture gets a page of its own size; one of 199 x 200 shares a page.
    // For a small one that fits nowhere, the loop adds a page and tries again.
    const bool isLarge = w * h >= LARGE;
    for (;;) {
      if (!isLarge)
        for (AtlasPage& page : pages)
          if (const Region to = page.place(w, h); to.w) return to;
      const size_t size = isLarge ? size_t(w) * h : AtlasPage::PIXELS;
      if (pixels + size > mostPages * AtlasPage::PIXELS) {
        // A list may give each picture in sight the size of a page. What there is no room for stays clear, but for what
        // can be read.
        if (isFull && isLarge) return {};
        // The first time in a frame that the limit is passed, everything is emptied. After that
        // small pictures may go beyond it, since emptying again would drop what the frame has just
        // drawn.
        if (!std::exchange(isFull, true)) empty();
      }
      pixels += size;
      // Taken after empty(), which starts the pages from 0 again.
      const auto index = uint16_t(pages.size());
      if (isLarge) {
        pages.emplace_back(index, w, h);
        return {index, 0, 0, uint16_t(w), uint16_t(h)};
      }
      pages.emplace_back(index, painters ? painters->memory(AtlasPage::PIXELS) : std::vector<uint32_t>());
    }
  }

  Region add(Bitmap bitmap) {
    const Region to = place(bitmap.w, bitmap.h);
    if (to.w) pages[to.page].put(to, std::move(bitmap));
    return to;
  }

  Region move(const Region& from) { return from.w ? add(pagesBefore[from.page].take(from)) : Region(); }

  // Everything is made again when it is next wanted.
  void renew() {
    // Ending the frame right away drops the old pages too, so that nothing is moved over from
    // them.
    empty();
    endFrame();
  }
  void endFrame() {
    if (painters) {  // to give back so much memory takes longer than a frame may last
      std::vector<Bitmap> bitmaps;
      for (AtlasPage& page : pagesBefore) bitmaps.push_back(std::move(page.bitmap));
      painters->destroy(std::move(bitmaps));
    }
    pagesBefore.clear();
    regionsBefore.clear();
    isFull = false;
  }

  void empty() {
    std::erase_if(regions, [&](const auto& known) { return findComing(known.second) != coming.end(); });
    pagesBefore = std::exchange(pages, {});
    regionsBefore = std::exchange(regions, {});
    pixels = 0;
    coming.clear();
    painted.clear();
    if (painters) painters->forget();
    lastFile.clear();  // it may have come meanwhile
    // Tells callers that the regions they hold no longer fit the pages.
    ++generation;
  }
};

Pictures::Pictures(Files& files) : impl_(new Impl{files}) {}
Pictures::~Pictures() = default;

void Pictures::addArea(ImageArea area) { impl_->areas.add(std::move(area)); }
bool Pictures::loadAreas(const std::string& file) { return impl_->areas.load(impl_->files, file); }

void Pictures::loadAllAreas(const std::string& folder) {
  for (const std::string& file : impl_->files.list(folder, ".xml")) loadAreas(file);
}

void Pictures::renew() {
  // Files that were not there get another try.
  impl_->heads.clear();
  impl_->renew();
}

void Pictures::removeAreas() {
  impl_->areas.clear();
  renew();
}

const ImageArea* Pictures::area(std::string_view name) const {
  ImageArea* found = impl_->areas.find(lowerCase(name));
  // Works out the size from the file, so that the caller sees real numbers.
  if (found && found->isWhole) impl_->isDrawn(*found);
  return found;
}

const ImageArea* Pictures::matching(std::string_view name, const ImageArea& usual) const {
  const ImageArea* state = area(name);
  // A state without a file is left out where the usual picture has one, so that painted and real
  // art do not take turns. If neither has a file, the state is used.
  return state && state->file.empty() && !usual.file.empty() ? nullptr : state;
}

Painting Pictures::painting(std::string_view name, const ImageArea* area, const Wanted& wanted) const {
  // Begins with what the caller wants. An area then replaces the name and motif, but the words and
  // the size only if it tells any.
  Painting made{std::string(name), std::string(wanted.motif), wanted.says, wanted.use, int(wanted.w), int(wanted.h)};
  if (!area) return made;
  made.name = area->name;
  made.motif = area->motif;
  if (!area->says.empty()) made.says = localize ? localize(area->says) : area->says;
  if (area->w <= 0 || area->h <= 0) return made;
  made.w = std::min(area->w, AtlasPage::LARGEST);
  made.h = std::min(area->h, AtlasPage::LARGEST);
  // prepare() passes an empty Wanted. With the use fixed here, a large picture laid by is not told
  // apart from the one asked for later by its use.
  if (made.w * made.h >= LARGE) made.use = Wanted::Use::Plain;  // as it has been painted before anybody wanted it
  return made;
}

Region Pictures::region(std::string_view name, Wanted wanted) {
  std::string key = lowerCase(name);
  ImageArea* area = impl_->areas.find(key);
  // Before the size is looked at, since it may first come from the file and decides what the key
  // is.
  if (area && area->isWhole) impl_->isDrawn(*area);
  wanted = Impl::sized(wanted);
  if (!area || area->w <= 0 || area->h <= 0) {  // painted anew for each use and size
    // "coin" with use 1, 64 x 32 and the motif "gold" becomes "coin/1/64/32/gold". An area with a
    // size has one picture for all uses, under its name alone.
    for (int part : {int(wanted.use), int(wanted.w), int(wanted.h)}) (key += '/') += std::to_string(part);
    (key += '/') += wanted.motif;
  }
  if (const auto made = impl_->regions.find(key); made != impl_->regions.end()) return made->second;
  const auto make = [&] {
    // The pages were emptied during this frame; moving the pixels saves painting them again.
    if (const auto before = impl_->regionsBefore.find(key); before != impl_->regionsBefore.end())
      return impl_->move(before->second);
    const bool isDrawn = area && impl_->isDrawn(*area);
    // Needed for real art as well, in case its file turns out to be damaged or slow.
    Painting painted = painting(name, area, wanted);
    return isDrawn ? impl_->draw(*area, std::move(painted), letters) : impl_->paint(std::move(painted), letters);
  };
  const Region made = make();
  // Stored after make(), which may have emptied the map. A region without a place is stored too,
  // so it is not tried again until the pages are emptied.
  return impl_->regions[std::move(key)] = made;
}

// The whole picture is copied once, and serves all parts that are cut from it.
Region Pictures::greyOf(Region part) {
  // Looked up anew after each change, as a new grey copy may move the page's items and leave
  // `whole` pointing nowhere.
  const auto item = [&] { return part.page < pages() ? impl_->pages[part.page].itemAt(part.x, part.y) : nullptr; };
  const AtlasPage::Item* whole = part.w ? item() : nullptr;
  if (!whole) return part;
  const Region colourful = whole->region;
  if (!whole->grey) {
    const unsigned before = generation();
    const Region made = impl_->greyOf(colourful);
    if (generation() != before) return part;  // the pages were emptied to make room, and all is drawn again
    item()->grey = made;
  }
  const Region grey = *item()->grey;
  if (!grey.w) return {};
  // The part keeps its offset: with the picture at 100, 50 and its copy at 300, 0, a part at 110,
  // 55 is found at 310, 5.
  return {grey.page, uint16_t(grey.x + part.x - colourful.x), uint16_t(grey.y + part.y - colourful.y), part.w, part.h};
}

bool Pictures::isSolid(Region part) const { return part.page < pages() && impl_->pages[part.page].isSolid(part); }

Region Pictures::white() {
  const auto [found, isNew] = impl_->regions.try_emplace("");
  if (isNew) {
    const Region made = impl_->add({1, 1, {0xFFFFFFFF}});
    // Written through a new lookup, as add() may have emptied the map and `found` with it.
    return impl_->regions[""] = made;
  }
  return found->second;
}

Region Pictures::add(Bitmap bitmap) { return impl_->add(std::move(bitmap)); }
unsigned Pictures::generation() const { return impl_->generation; }
void Pictures::endFrame() { impl_->endFrame(); }
Region Pictures::moved(const Region& region, unsigned generation) {
  // Only regions of the generation just before can be moved, and only until endFrame() drops their
  // pages: in generation 5 those of 4, but not of 3.
  const bool isThere = generation + 1 == impl_->generation && region.page < impl_->pagesBefore.size();
  return isThere ? impl_->move(region) : Region{};
}
void Pictures::setMostPages(size_t most) {
  impl_->mostPages = most;
  // A lower limit takes effect at once, and the pictures are then moved over as they are wanted.
  if (impl_->pixels > most * AtlasPage::PIXELS) impl_->empty();
}
size_t Pictures::pages() const { return impl_->pages.size(); }
const Bitmap& Pictures::page(size_t index) const { return impl_->pages.at(index).bitmap; }
unsigned Pictures::edition(size_t page) const { return impl_->pages.at(page).edition; }
Size Pictures::pageSize(size_t index) const { return impl_->pages.at(index).size(); }
std::vector<Region> Pictures::takeChanges(size_t index) { return impl_->pages.at(index).takeChanges(); }

void Pictures::paintWith(Painters* painters) {
  // While the former painters are still set, so that empty() makes them forget their work.
  if (!impl_->coming.empty()) impl_->empty();  // nobody would finish them
  impl_->painters = painters;
  // The call is only an order; what it returns is not used.
  if (painters) painters->memory(AtlasPage::PIXELS);  // there will be some for the first page
}

bool Pictures::isExpecting() const {
  return std::ranges::any_of(impl_->coming, [](const Coming& one) { return one.hasStandIn; });
}

void Pictures::prepare() {
  if (!impl_->painters) return;
  std::vector<Painting> large;
  for (const auto& [name, area] : impl_->areas.all())
    if (area.file.empty() && area.w * area.h >= LARGE) large.push_back(painting(area.name, &area, {}));
  // The largest first, as they take longest. The names settle ties, since the map has no order of
  // its own.
  std::ranges::sort(large, {}, [](const Painting& one) { return std::pair(-one.w * one.h, one.name); });
  impl_->painters->prepare(std::move(large));
}

bool Pictures::isReady(std::initializer_list<const DrawList*> frame) {
  using Clock = std::chrono::steady_clock;
  // Entries are made only with painters and go when these are changed, so below here there are
  // some to ask.
  if (impl_->coming.empty()) return true;
  const auto end = Clock::now() + PATIENCE;
  int room = PIXELS_A_FRAME;
  // Takes what is ready without waiting, also for pictures that this frame does not show.
  impl_->receive(impl_->painters->take(), room);
  auto missing = impl_->missingIn(frame);
  if (missing.empty()) return true;
  impl_->painters->hurry(missing);
  // Ends when nothing is missing, the time is up, or enough pixels have gone to the pages. The
  // result is false if the frame would still show gaps.
  while (!missing.empty() && room > 0 && Clock::now() < end) {
    impl_->receive(impl_->painters->take(end - Clock::now()), room);
    missing = impl_->missingIn(frame);
  }
  return missing.empty();
}

}  // namespace engine
