#pragma once

#include "rules/MagicEquip.h"

// Which pieces of a kind are to be split.
void showFairyEquipDecomposeFrame(MagicKind kind);
