#pragma once

#include "rules/MagicEquip.h"

enum class MagicWork { Strengthen = 1, Decompose = 2 };

// All gear of a kind, to choose a piece to work on.
void showFairyEquipOperateFrame(MagicKind kind, MagicWork work = MagicWork::Strengthen);
