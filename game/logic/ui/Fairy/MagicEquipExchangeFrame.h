#pragma once

#include "rules/MagicEquip.h"

void showMagicEquipExchangeFrame(MagicKind kind);  // draws a piece for powder or diamonds
