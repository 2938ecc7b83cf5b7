#include "rules/MagicEquip.h"

#include <algorithm>

#include "rules/KnownItems.h"
#include "rules/Tables.h"

std::vector<MagicDraw> magicDraws(MagicKind kind) {
  return rowsOfItems(
      kind == MagicKind::Fairy ? "MagicEquip/FairyEquipExchangeConfig.csv" : "MagicEquip/RideEquipExchangeConfig.csv",
      &MagicDraw::entryId);
}

namespace {

struct Powder {
  int equipStar = 0, level = 0, powder = 0;
  FIELDS(equipStar, level, powder)
};

// The powder that a piece of pets' gear leaves when it is split. Masks and the gear of spirits and mounts have an
// amount of their own.
int splitPowder(const LegendGear& gear, int level) {
  if (gear.stage || gear.equipStar > LEGEND_GRADES) return gear.splitPowder;
  const auto& rows =
      ofTables([] { return rowsBy(&Powder::equipStar, &Powder::level, tableRows<Powder>("Equip/EquipEnhance.csv")); });
  const Powder* row = valueAt(rows, gear.equipStar, std::max(level - 1, 0));
  return row ? row->powder : 0;
}

}  // namespace

SplitRefund& SplitRefund::operator+=(const SplitRefund& more) {
  coins += more.coins;
  powder += more.powder;
  for (const auto& [entry, count] : more.materials) materials[entry] += count;
  return *this;
}

SplitRefund splitRefund(const EquipRules& rules, const std::vector<EquipPiece>& pieces) {
  // Per cent, but of coins never more than the week of the offer takes; and the stars that count.
  constexpr int RETURNED = 80, MOST_STARS = 10;
  SplitRefund refund;
  for (const EquipPiece& piece : pieces) {
    const LegendGear* gear = rules.legend(piece.entry);
    if (!gear) continue;
    refund.powder += splitPowder(*gear, piece.level);
    int64_t full = 0, lowest = 0;
    for (int level = 1; level < piece.level; ++level)
      if (const EnhanceStep* step = rules.enhanceStep(piece.entry, level)) {
        full += step->needFunds;
        lowest += EquipRules::enhanceFunds(*step, true);
        if (step->materialList.entry) refund.materials[step->materialList.entry] += step->materialList.count;
      }
    refund.coins += std::min(full * RETURNED, lowest * 100);
    for (int stars = 0; stars < std::min(piece.star, MOST_STARS); ++stars)
      if (const StarStep* step = rules.starStep(stars))
        for (const Prize& material : step->material) refund.materials[material.entry] += material.count;
  }
  refund.coins /= 100;
  // Of some nothing is left. They stay in the list all the same: players shall read what went into the piece.
  for (auto& [entry, count] : refund.materials) count = count * RETURNED / 100;
  return refund;
}
