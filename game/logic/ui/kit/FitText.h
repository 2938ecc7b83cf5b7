#pragma once

#include <initializer_list>

#include "game/logic/text/XmlConverter.h"

// Writes a text in the first of these fonts in which all of it can be seen.
inline void fitText(RichDisplayer& lines, const std::string& text, std::initializer_list<const char*> fonts,
                    FontRecord look = {}) {
  for (const char* font : fonts) {
    look.defalut_font = font;
    AddRdContent(lines, text, look);
    if (lines.textSize().h <= lines.h()) return;
  }
}
