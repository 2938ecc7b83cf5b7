#pragma once

#include <string>
#include <unordered_map>

#include "engine/draw/Pictures.h"

namespace engine {

// The areas of all picture files by their names, as lists and the game declare them. A host can deliver lists, too, so
// there is an end to what is read of them.
class ImageAreas {
 public:
  // A list with real art and one for the painter may both have a row of that name. The one with a file counts, and the
  // other tells what is painted until that file has come.
  void add(ImageArea area);
  bool load(Files& files, const std::string& list);
  void clear() { *this = {}; }

  ImageArea* find(const std::string& key);  // the name in small letters
  const std::unordered_map<std::string, ImageArea>& all() const { return areas_; }

 private:
  std::unordered_map<std::string, ImageArea> areas_;
  size_t read_ = 0;  // bytes of all lists
  size_t told_ = 0;  // areas in them, also again and again the same
};

}  // namespace engine
