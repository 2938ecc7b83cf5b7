#pragma once

#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/ui/kit/MaterialRow.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/ShownOf.h"

// What the windows of element stones show of coins: those of the hero at their top, and a price behind a large one.
inline ElemTable coinBar() {
  return {picture("coin", "jinBi_da", {246, 64, 40, 40}), label("have_cout", "ht_24_lc", {294, 64, 240, 40})};
}
inline std::string coinPrice(int64_t price) {
  return (GetHeroProperty(HERO_COINS) < price ? "#red" : "#navajowhite") + ("#PRIZE_JINBI_33" + std::to_string(price));
}

// What a stone takes besides coins. From the way to more he comes back to that window and the workshop, without the
// menus between them.
inline void showMaterials(MaterialRow& row, const std::vector<Prize>& materials, const std::string& window) {
  row.tells = CostTile::Tells::Needed;
  row.isNamed = true;
  row.countFont = "ht_24_cc";
  row.enough = "green";
  row.back = shownOf({"EquipMakeFrame", window});
  row.show(materials);
}
