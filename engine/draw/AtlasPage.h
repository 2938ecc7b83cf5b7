#pragma once

#include <optional>
#include <vector>

#include "engine/draw/Bitmap.h"
#include "engine/draw/DrawList.h"
#include "engine/draw/Renderer.h"

namespace engine {

// One atlas page, filled in shelves from the top. A large picture has a page of its own, and is never copied.
class AtlasPage {
 public:
  static constexpr int SIDE = 2048, PADDING = 1, LARGEST = SIDE - 2 * PADDING;  // the latter: of a picture's sides
  static constexpr size_t PIXELS = size_t(SIDE) * SIDE;

  struct Item {
    Region region;
    std::optional<Region> grey;  // its copy, once somebody has wanted it
    struct Run {
      uint16_t from, to;
    };
    std::vector<Run> solid;  // of each row: the texels around its middle that nothing shines through
  };

  AtlasPage(uint16_t index, std::vector<uint32_t> memory);  // for many pictures
  AtlasPage(uint16_t index, int w, int h);                  // for a large one

  Region place(int w, int h);                  // of another picture; none when there is no room
  void put(const Region& to, Bitmap picture);  // onto its place
  Bitmap take(const Region& from);             // before the page goes
  Item* itemAt(int x, int y);
  bool isSolid(const Region& part);   // nothing shines through it
  Size size() const;                  // once it is full
  std::vector<Region> takeChanges();  // since the last call

  Bitmap bitmap;         // as high as its shelves: to clear a whole page at once would take half a frame
  unsigned edition = 0;  // how often something in sight has changed

 private:
  struct Shelf {
    int top, height, used = 0;
    std::vector<Item> items;  // from left to right
    Area changed;             // since the last takeChanges
  };
  Shelf* shelfFor(int w, int h);
  Shelf* shelfAt(int y);

  uint16_t index_;
  bool isShared_;
  std::vector<Shelf> shelves_;  // from top to bottom
  int top_ = 0;                 // of the next one
};

}  // namespace engine
