#pragma once

// How good gear from the wheel is; each has its colour.
enum class GearTier { Green = 101, Blue, Gold };
GearTier tierOf(int item);

void showEquipLottoTipsFrame(GearTier tier);  // which kinds of gear a chest may hold
