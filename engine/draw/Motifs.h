#pragma once

#include <bit>
#include <initializer_list>
#include <string>
#include <string_view>
#include <vector>

#include "engine/draw/Painter.h"

namespace engine {

// What a motif works from: the words that ask for it, and a painter with units that reach from -1 to 1 across the
// shorter side.
struct Sketch {
  std::string words;  // the motif that a list tells, else the picture's name; in small letters
  std::string name;   // the picture's name, which all its states share
  std::string word;   // what it bears, in the player's language
  Wanted::Use use;
  const Lettering& letters;
  Painter& paint;
  unsigned seed;  // follows from the name, so that pictures can be told apart
  float w, h;
  Point centre;
  float unit;  // half of the shorter side

  Point at(float x, float y) const { return {centre.x + x * unit, centre.y + y * unit}; }
  Rect inset(float by) const { return {by, by, w - 2 * by, h - 2 * by}; }
  float random(unsigned shift) const { return float(std::rotr(seed, int(shift)) & 0xFF) / 255; }
  bool says(std::string_view word) const { return words.find(word) != words.npos; }
  Shape shape(std::initializer_list<Point> corners) const;
  void show(std::string_view words, std::string_view family = {}) const;  // another motif in this one's place
};

struct Motif {
  std::string_view word;
  void (*paint)(const Sketch&);
};

// Registers motifs of stand-in art in a file of their own:
//   const RegisterMotifs COINS{{{"coin", coin}, {"jinbi", coin}}};
// The longest word that a picture's words hold decides; "<map" fits only at their start, "map>" at their end, and ""
// everywhere. A motif may choose its parts from a family of its own; that of "letters" writes the words on pictures.
class RegisterMotifs {
 public:
  explicit RegisterMotifs(std::initializer_list<Motif> motifs, std::string_view family = {});
};

const Motif* findMotif(std::string_view words, std::string_view family = {});
const std::vector<Motif>& motifsOf(std::string_view family);  // in the order of their words
unsigned seedOf(std::string_view name);

}  // namespace engine
