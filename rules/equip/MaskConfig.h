#pragma once

#include "launch/framework/Fields.h"
#include "rules/Prize.h"

// Masks go on where other gear ends: one is forged into that of the next stage, and two are joined into the last one.

struct MaskAdvanceConfig {
  int stage = 0;
  int maxValue = 0;  // the strength that makes it sure
  int targetID = 0;
  std::vector<Prize> itemList;  // a material, and powder
  FIELDS(stage, maxValue, targetID, itemList)

  Prize material() const { return itemList.empty() ? Prize{0, 0} : itemList[0]; }
  Prize powder() const { return {POWDER, itemList.size() > 1 ? itemList[1].count : 0}; }
};
inline constexpr const char* MASK_STEPS = "Equip/MaskAdvanceConfig.csv";

inline constexpr int MASK_FORGE_LEVEL = 70, MASK_FUSE_LEVEL = 80;  // of the mask
inline constexpr int MASK_WATER = 40056, MASK_CLAY = 40705, FUSED_MASK = 300024;
inline constexpr int MASK_FUSE_STAGE = 4;  // from this one on; those above it need no second mask

// How much clay fusing costs. `stage` is that of the mask chosen last.
constexpr int maskFusePrice(size_t masks, int stage) { return masks == 1 && stage == MASK_FUSE_STAGE + 1 ? 1 : 10; }
