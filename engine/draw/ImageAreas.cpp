/*
 * Reads XML lists of named picture areas and merges them into one map, keyed by the name in lower
 * case. load checks the limits, splits animations into single pictures and hands each to add,
 * which settles what happens when a name comes twice.
 */
#include "engine/draw/ImageAreas.h"

#include <algorithm>
#include <pugixml.hpp>
#include <utility>

#include "engine/core/Log.h"
#include "engine/core/Text.h"
#include "engine/files/Files.h"

namespace engine {
namespace {

constexpr int MOST_SIDE_BY_SIDE = 256;
constexpr size_t MOST_AREAS = 100'000, LONGEST_NAME = 256;
constexpr size_t MOST_TOLD = 2 * MOST_AREAS;  // real art tells again of what is painted
constexpr size_t LARGEST_LIST = 4 << 20;      // bytes; unpacked it takes twenty times as many
constexpr size_t MOST_READ = 64 << 20;        // bytes of all lists; of blanks, a package holds more without end

}  // namespace

// Of two entries of one kind, with or without a file, the first stays. If just one has a file, it
// is kept and filled up from the other.
void ImageAreas::add(ImageArea area) {
  area.isWhole = !area.file.empty() && (area.w <= 0 || area.h <= 0);
  const auto [known, isNew] = areas_.try_emplace(lowerCase(area.name), area);
  ImageArea& kept = known->second;
  if (isNew || kept.file.empty() == area.file.empty()) return;
  // From here on, area is the entry without a file, whichever came first.
  if (kept.file.empty()) std::swap(kept, area);
  if (kept.motif.empty()) kept.motif = area.motif;
  if (kept.says.empty()) kept.says = area.says;
  if (!kept.isWhole) return;
  kept.w = area.w;
  kept.h = area.h;
}

bool ImageAreas::load(Files& files, const std::string& list) {
  // Once earlier lists have used up the allowance, only shipped ones are read.
  const auto text = read_ > MOST_READ ? files.readShipped(list) : files.read(list);
  read_ += text ? text->size() : 0;
  pugi::xml_document document;
  if (!text || text->size() > LARGEST_LIST || !document.load_buffer(text->data(), text->size())) {
    log(LogLevel::Error, "Pictures.loadAreas " + list);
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
    if (areas_.size() >= MOST_AREAS || told_ >= MOST_TOLD) break;
    // Of an animation: they lie side by side.
    const int pictures = std::min(node.attribute("pictures").as_int(), MOST_SIDE_BY_SIDE);
    told_ += size_t(std::max(pictures, 1));
    // Without a count the area is a single picture under its plain name.
    if (!pictures) add(area);
    // With "walk", three pictures and a width of 20, this adds walk1, walk2 and walk3 at x, x + 20
    // and x + 40.
    for (int i = 1; i <= pictures; ++i, area.x += area.w) {
      ImageArea picture = area;
      picture.name += std::to_string(i);
      picture.part = i - 1;
      picture.parts = pictures;
      add(std::move(picture));
    }
  }
  return true;
}

// The key must already be in lower case.
ImageArea* ImageAreas::find(const std::string& key) {
  const auto found = areas_.find(key);
  return found == areas_.end() ? nullptr : &found->second;
}

}  // namespace engine
