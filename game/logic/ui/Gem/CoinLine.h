#pragma once

#include "game/logic/role/Hero.h"
#include "launch/ui/ui_util.h"

// What the windows of element stones show of coins: those of the hero at their top, and a price behind a large one.
inline ElemTable coinBar() {
  return {picture("coin", "jinBi_da", {246, 64, 40, 40}), label("have_cout", "ht_24_lc", {294, 64, 240, 40})};
}
inline std::string coinPrice(int64_t price) {
  return (GetHeroProperty(HERO_COINS) < price ? "#red" : "#navajowhite") + ("#PRIZE_JINBI_33 " + std::to_string(price));
}
