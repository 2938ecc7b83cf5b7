#pragma once

#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"

// When a game ends, to the second: "2026-11-21, 23:59:59". The words between its numbers are texts.
inline std::string luckEndText(int64_t end, const char* before) {
  constexpr const char* BEHIND[] = {"MYSTEROUS_STONE_TITLE10", "MYSTEROUS_STONE_TITLE11", "MYSTEROUS_STONE_TITLE12"};
  const Value date = dateOf(end);
  std::string text;
  for (size_t i = 0; i < std::size(BEHIND); ++i) text += std::to_string(date[i].whole()) + Localize_cns(BEHIND[i]);
  return text + before + formatList("%s:%s:%s", partsOf(end, "HMS").items());
}
