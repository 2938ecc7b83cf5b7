#pragma once

#include "rules/MagicEquip.h"

// All gear of a kind, to choose a piece to enhance.
void showFairyEquipOperateFrame(MagicKind kind);
