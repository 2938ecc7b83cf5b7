#include "rules/MagicEquip.h"

#include <algorithm>

SplitRefund splitRefund(const EquipRules& rules, const std::vector<EquipPiece>& pieces) {
  // Per cent, but of coins never more than the week of the offer takes; and the stars that count.
  constexpr int RETURNED = 80, MOST_STARS = 10;
  SplitRefund refund;
  for (const EquipPiece& piece : pieces) {
    const LegendGear* gear = rules.legend(piece.entry);
    if (!gear) continue;
    refund.powder += gear->splitPowder;
    int64_t full = 0, lowest = 0;
    for (int level = 1; level < piece.level; ++level)
      if (const EnhanceStep* step = rules.enhanceStep(piece.entry, level)) {
        full += step->needFunds;
        lowest += EquipRules::enhanceFunds(*step, true);
        if (step->materialList.entry) refund.materials[step->materialList.entry] += step->materialList.count;
      }
    refund.coins += std::min(full * RETURNED / 100, lowest);
    for (int stars = 0; stars < std::min(piece.star, MOST_STARS); ++stars)
      if (const StarStep* step = rules.starStep(stars))
        for (const Prize& material : step->material) refund.materials[material.entry] += material.count;
  }
  for (auto& [entry, count] : refund.materials) count = count * RETURNED / 100;
  std::erase_if(refund.materials, [](const auto& material) { return material.second == 0; });
  return refund;
}
