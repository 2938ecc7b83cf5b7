#include "rules/MagicEquip.h"

#include <algorithm>

SplitRefund splitRefund(const EquipRules& rules, const std::vector<EquipPiece>& pieces) {
  constexpr int RETURNED = 80, MOST_STARS = 10;  // per cent; the stars that count
  SplitRefund refund;
  for (const EquipPiece& piece : pieces) {
    const LegendGear* gear = rules.legend(piece.entry);
    if (!gear) continue;
    refund.powder += 4 << gear->rank();
    for (int level = 1; level < piece.level; ++level)
      if (const EnhanceStep* step = rules.enhanceStep(piece.entry, level)) {
        refund.coins += step->needFunds;
        if (step->count) refund.materials[step->material] += step->count;
      }
    for (int stars = 0; stars < std::min(piece.star, MOST_STARS); ++stars)
      if (const StarStep* step = rules.starStep(stars))
        for (const engine::Value& material : step->material.items())
          refund.materials[int(material[size_t(0)].whole())] += int(material[size_t(1)].whole());
  }
  refund.coins = refund.coins * RETURNED / 100;
  for (auto& [entry, count] : refund.materials) count = count * RETURNED / 100;
  std::erase_if(refund.materials, [](const auto& material) { return material.second == 0; });
  return refund;
}
