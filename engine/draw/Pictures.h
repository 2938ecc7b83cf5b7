#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <string_view>

#include "engine/draw/DrawList.h"

namespace engine {

class Files;

// An area of a picture file, as the image lists in data/ declare it.
struct ImageArea {
  std::string name, file, motif;  // the motif tells the painter of stand-in art what the name does not
  std::string says;               // the word that the picture bears, or the key of its text
  int x = 0, y = 0, w = 0, h = 0;
  int part = 0, parts = 1;  // of an animation whose pictures lie side by side
  bool isWhole = false;     // no size was told: it will be that of its file
};

// What a control wants to show under a picture's name; the painter of stand-in art works from it.
struct Wanted {
  enum class Use { Plain, Panel, Button, CheckBox, Icon, Bar, Figure };
  Use use = Use::Plain;
  float w = 0, h = 0;
  std::string_view motif = {};
  std::string says = {};
};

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
std::optional<Bitmap> readBitmap(std::string_view bytes);  // PNG or JPEG
bool writePng(const std::string& file, const Bitmap& bitmap);

// Every picture by its name, without regard to case, packed on atlas pages. Controls keep names, never regions: when
// the pages are full they are emptied and made again, and generation() changes.
class Pictures {
 public:
  explicit Pictures(Files& files);
  ~Pictures();

  // Areas decide whether a picture exists and how large it is; painting proves nothing.
  // A name that is already there keeps its first registration, but real art takes the place of what is painted.
  void addArea(ImageArea area);
  bool loadAreas(const std::string& file);       // an image-set file
  void loadAllAreas(const std::string& folder);  // every list in it; the folder ends with "/"
  void removeAreas();
  void renew();  // files have come or changed: every picture is made again when it is next wanted
  const ImageArea* area(std::string_view name) const;
  // The same for another state of a picture: what is painted does not go with real art.
  const ImageArea* matching(std::string_view name, const ImageArea& usual) const;

  std::function<std::string(const std::string& word)> localize;  // what is painted for the player

  // The picture of that name: its file, or stand-in art painted for it.
  Region region(std::string_view name, Wanted wanted = {});
  Region greyOf(Region region);      // a copy that is made on demand
  Region white();                    // for plain rectangles
  Region add(const Bitmap& bitmap);  // a glyph or a composed picture
  bool isSolid(Region part) const;   // nothing shines through it
  unsigned generation() const;

  // So many pages may be filled before they are emptied; more than that are given back at once.
  static constexpr size_t USUAL_PAGES = 4;  // 64 MB
  void setMostPages(size_t most);
  size_t pages() const;
  const Bitmap& page(size_t index) const;
  // Tells a graphics card's copy of a page which rows have changed since the last call.
  std::optional<std::pair<int, int>> takeChangedRows(size_t page);

 private:
  struct Impl;
  std::unique_ptr<Impl> impl_;
};

// Paints a picture for a name whose art is missing: always the same for the same name and size.
Bitmap paintStandIn(std::string_view name, const Wanted& wanted, int w, int h);

}  // namespace engine
