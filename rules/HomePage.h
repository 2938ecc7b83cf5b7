#pragma once

#include "launch/framework/Fields.h"

inline constexpr int HOME_FLOWERS = 40735, HOME_EGGS = 40736;
inline constexpr int HOME_DAY = 500;          // a full gauge
inline constexpr int HOME_GIFTS = 10;         // that a visitor can have in a day, on all pages together
inline constexpr size_t LONGEST_NOTE = 4000;  // bytes: 500 letters of any script, and what their links say

// What can be given away on a home page, how much of it at once, and whether those who live here do so.
struct SpaceItem {
  int item = 0, maxCount = 0;
  bool ofOthers = false;
  FIELDS(item, maxCount, ofOthers)
};
