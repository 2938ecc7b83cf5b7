#pragma once

#include "game/logic/text/XmlConverter.h"

// What others have won lately. The same once more leaves the player where he reads.
class Feed : public RichDisplayer {
 public:
  using RichDisplayer::RichDisplayer;
  void show(const std::string& rows, const char* font = "ht_20_lc") {
    if (becomes(shown_, rows)) AddRdContent(*this, rows, {.defalut_font = font, .default_color = "oldlace"});
  }

 private:
  std::string shown_;
};
