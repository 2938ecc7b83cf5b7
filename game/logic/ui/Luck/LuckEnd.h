#pragma once

#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"

// When a game ends, to the second: "2026-11-21, 23:59:59". The words between its numbers are texts.
inline std::string luckEndText(int64_t end, const char* before) {
  const Value date = dateOf(end);
  std::string text;
  for (size_t i = 0; i < date.items().size(); ++i)
    text += std::to_string(date.items()[i].whole()) + Localize_cns("MYSTEROUS_STONE_TITLE" + std::to_string(10 + i));
  return text + before + formatList("%s:%s:%s", partsOf(end, "HMS").items());
}
