#pragma once

#include <string>

#include "engine/draw/Pictures.h"

namespace engine {

inline constexpr float EMOTE_PICTURE_SECONDS = 0.2f;

// An emote is an animation: "emote_7_" stands for the pictures "emote_7_1", "emote_7_2" and so on.
inline std::string emoteOf(std::string_view key) { return "emote_" + std::string(key) + "_"; }

inline int picturesOf(const Pictures& pictures, const std::string& animation) {
  int count = 0;
  while (pictures.area(animation + std::to_string(count + 1))) ++count;
  return count;
}

}  // namespace engine
