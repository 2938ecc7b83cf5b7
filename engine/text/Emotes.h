#pragma once

#include <string>

#include "engine/draw/Pictures.h"

namespace engine {

inline constexpr float EMOTE_PICTURE_SECONDS = 0.2f;

// An emote is an animation: "emote_7_" stands for the pictures "emote_7_1", "emote_7_2" and so on.
inline std::string emoteOf(std::string_view key) { return "emote_" + std::string(key) + "_"; }

// Where real pictures end, the painted ones that lie behind them do not go on.
inline int picturesOf(const Pictures& pictures, const std::string& animation) {
  const ImageArea* first = pictures.area(animation + "1");
  int count = first ? 1 : 0;
  while (first && pictures.matching(animation + std::to_string(count + 1), *first)) ++count;
  return count;
}

}  // namespace engine
