#pragma once

#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/BaseWnd.h"

// When a game ends, to the second: "2026-11-21, 9:5:0". The words between its numbers are texts.
inline std::string luckEndText(int64_t end, const char* before) {
  constexpr const char* BEHIND[] = {"MYSTEROUS_STONE_TITLE10", "MYSTEROUS_STONE_TITLE11", "MYSTEROUS_STONE_TITLE12"};
  const std::tm at = onDevice(end);
  const int date[] = {at.tm_year + 1900, at.tm_mon + 1, at.tm_mday};
  std::string text;
  for (size_t i = 0; i < std::size(BEHIND); ++i) text += std::to_string(date[i]) + Localize_cns(BEHIND[i]);
  return text + before + format("%d:%d:%d", at.tm_hour, at.tm_min, at.tm_sec);
}

// The window of a game that has ended goes with it. The player may be just about to play.
inline void leaveWithGame(BaseWnd& window) {
  tip("LUCK_OVER");
  window.hideWnd();
}
