#pragma once

#include <functional>
#include <initializer_list>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/draw/Bitmap.h"
#include "engine/draw/DrawList.h"

namespace engine {

class Files;
class Painters;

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

// All that decides what a painted picture looks like.
struct Painting {
  std::string name, motif, says;
  Wanted::Use use = Wanted::Use::Plain;
  int w = 0, h = 0;
  auto operator<=>(const Painting&) const = default;
};
// Writes a line of text for a picture, as large as it fits into the room: the alpha is what it covers.
using Lettering = std::function<Bitmap(std::string_view text, Size room, float stroke)>;
// Paints what stands in for art that is missing.
Bitmap paintStandIn(const Painting& painting, const Lettering& letters = {});

// Every picture by its name, without regard to case, packed on atlas pages. Controls keep names, never regions: when
// the pages are full they are emptied, and generation() changes. What the frame still shows moves to the new ones.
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
  // The area of another state of a picture, as of a button that is pressed. Nothing where that one would be painted
  // while the usual one is real art: they do not go together.
  const ImageArea* matching(std::string_view name, const ImageArea& usual) const;

  std::function<std::string(const std::string& word)> localize;  // what is painted for the player
  Lettering letters;                                             // painters call it from their threads

  // The picture of that name: its file, or stand-in art painted for it. With painters beside the loop it has its place
  // and its size at once, and its look once it isReady.
  Region region(std::string_view name, Wanted wanted = {});
  Region greyOf(Region region);     // a copy that is made on demand
  Region white();                   // for plain rectangles
  Region add(Bitmap bitmap);        // a glyph or a composed picture
  bool isSolid(Region part) const;  // nothing shines through it
  unsigned generation() const;
  Region moved(const Region& region, unsigned generation);  // what was added, from pages that have just been emptied
  void endFrame();                                          // all that it shows has been asked for

  void paintWith(Painters* painters);  // nobody: every picture is painted as soon as it is wanted
  void prepare();                      // the large ones are painted before anybody wants them
  // Whether all that a frame shows has been painted. It waits a little, for most pictures are small, and may be asked
  // once for each frame.
  bool isReady(std::initializer_list<const DrawList*> frame);
  bool isExpecting() const;  // something is shown until the real art has been unpacked

  // So many pages may be filled before they are emptied; more than that are given back at once.
  static constexpr size_t USUAL_PAGES = 4;  // 64 MB
  void setMostPages(size_t most);
  size_t pages() const;
  const Bitmap& page(size_t index) const;
  unsigned edition(size_t page) const;           // another one when something on it has changed that was in sight
  Size pageSize(size_t index) const;             // once it is full
  std::vector<Region> takeChanges(size_t page);  // since the last call, for a graphics card's copy of it

 private:
  Painting painting(std::string_view name, const ImageArea* area, const Wanted& wanted) const;
  struct Impl;
  std::unique_ptr<Impl> impl_;
};

}  // namespace engine
