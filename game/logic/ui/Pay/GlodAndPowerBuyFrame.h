/*
 * Opens the window that sells coins or stamina for diamonds.
 */
#pragma once

#include "game/net/Pay.h"

void showGlodAndPowerBuyFrame(BoughtWithDiamonds what = BUY_COINS);
