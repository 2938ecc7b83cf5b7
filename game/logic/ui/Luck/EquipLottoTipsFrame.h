#pragma once

#include <vector>

#include "rules/Prize.h"

// How good gear from the wheel is; each has its colour.
enum class GearTier { Green = 101, Blue, Gold };
GearTier tierOf(const Prize& gear);

void showEquipLottoTipsFrame(GearTier tier, std::vector<int> kinds);  // of gear that a chest may hold
