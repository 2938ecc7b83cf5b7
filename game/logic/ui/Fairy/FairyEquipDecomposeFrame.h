#pragma once

#include <cstdint>
#include <vector>

#include "rules/MagicEquip.h"

void showFairyEquipDecomposeFrame(MagicKind kind);                      // which pieces are to be split
void showFairyEquipDecomposeConfirmFrame(std::vector<int64_t> pieces);  // what that gives back
