#pragma once

#include "rules/equip/EquipRules.h"

// Two pieces of one kind become a stronger one.
struct EquipFuseConfig {
  int mainId = 0, fuseEntryId = 0;
  FIELDS(mainId, fuseEntryId)
};
inline constexpr const char* FUSIONS = "Equip/EquipFuseConfig.csv";

inline constexpr int FUSE_TWIN = 40463;  // stands in for the second piece
inline constexpr int FUSE_LEVEL = 80, FUSE_STARS = 5, FUSE_PROMOTION = 3;

inline bool mayFuse(const EquipRules& rules, const EquipPiece& piece) {
  const LegendGear* gear = rules.legend(piece.entry);
  return gear && gear->equipStar == LEGEND_GRADES && piece.level >= FUSE_LEVEL && piece.star >= FUSE_STARS &&
         rules.promoteGrade(piece.build.finalPromote) >= FUSE_PROMOTION;
}
