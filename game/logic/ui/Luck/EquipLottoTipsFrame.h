#pragma once

#include <optional>
#include <vector>

#include "rules/Prize.h"

// How good gear from the wheel is; each has its colour.
enum class GearTier { Green = 101, Blue, Gold };
std::optional<GearTier> tierOf(const Prize& gear);  // nothing: the wheel has no such gear

void showEquipLottoTipsFrame(GearTier tier, std::vector<int> kinds);  // of gear that a chest may hold
