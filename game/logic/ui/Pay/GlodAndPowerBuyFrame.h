#pragma once

#include "game/net/Pay.h"

inline constexpr int STAMINA_POTION = 40001;
void showGlodAndPowerBuyFrame(BoughtWithDiamonds what = BUY_COINS);
