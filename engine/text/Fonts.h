#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/draw/DrawList.h"

namespace engine {

class Pictures;
struct Bitmap;

enum class Along { Start, Centre, End };

// Where something begins that takes a part of the room.
inline float startOf(Along how, float room, float taken) {
  return how == Along::Start ? 0 : how == Along::Centre ? (room - taken) / 2 : room - taken;
}

// What a font's name says: "ht_24_lc_stroke_saddlebrown_Y10" is 24 high, at the left and in the middle, with a
// saddle-brown stroke, 10 lower; "ht_20_rt_stroke_1_ublack" is 20 high, at the upper right, its black stroke 1 wide.
struct Font {
  std::string name;
  float size = 20;
  Along across = Along::Centre, down = Along::Centre;
  Colour colour{255, 255, 255, 255}, strokeColour{0, 0, 0, 255};
  float stroke = 0;
  Point offset;
};

// Fonts by name, in any letter case, made from the name when nobody registered them. Latin, Chinese and Thai are
// shaped.
class Fonts {
 public:
  explicit Fonts(Pictures& pictures);
  ~Fonts();

  void open(const std::string& file);  // letters are taken from it first, and what it lacks from the system's fonts
  void add(Font font);
  void removeAll();
  void setDensity(float density);  // letters are painted so many times larger, to be sharp in a large window
  const Font& named(std::string_view name);

  float width(const Font& font, std::string_view text);
  float lineHeight(const Font& font);
  // One line of text as sprites; its top left corner at `at`.
  void line(std::vector<Sprite>& to, const Font& font, std::string_view text, Point at, Colour colour);
  // A title: one or more lines (at "\n") placed in an area as the font's alignment says.
  void title(std::vector<Sprite>& to, const Font& font, std::string_view text, Size area, Colour colour);
  // One line of text by itself, as large as its letters and their stroke: the alpha is what they cover.
  Bitmap letters(const Font& font, std::string_view text);
  // How many bytes of the text fit into the width; with wholeWords it ends between words where it can.
  size_t fitting(const Font& font, std::string_view text, float width, bool wholeWords);

 private:
  struct Impl;
  std::unique_ptr<Impl> impl_;
};

}  // namespace engine
