#pragma once

#include <cstdint>

// What a companion spirit wears, and what it gains when all of it is enhanced.
void showFairyEquipResonanceFrame(int64_t fairyId);
