#pragma once

#include "rules/MagicEquip.h"

// Where gear of a kind is traded for.
void showMagicEquipExchangeFrame(MagicKind kind);
