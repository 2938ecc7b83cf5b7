#pragma once

#include "game/logic/text/XmlConverter.h"

// What others have won lately. Each answer begins at its first line.
class Feed : public RichDisplayer {
 public:
  using RichDisplayer::RichDisplayer;
  void show(const std::string& rows, const char* font = "ht_20_lc") {
    AddRdContent(*this, rows, {.defalut_font = font, .default_color = "oldlace"});
  }
};
