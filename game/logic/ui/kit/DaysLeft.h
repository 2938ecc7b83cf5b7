#pragma once

#include "game/logic/text/Localize.h"

// What is left of something that lasts for days, to the second and in two digits each: "03d 01:22:05".
inline std::string daysLeftText(int64_t seconds) {
  const auto part = [](int64_t number) { return engine::format("%02d", number); };
  return Localize_cns("GRADE_HIMI7", part(seconds / 86400), part(seconds / 3600 % 24), part(seconds / 60 % 60),
                      part(seconds % 60));
}
