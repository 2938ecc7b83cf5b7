#pragma once

enum BoughtWithDiamonds : int { BUY_COINS = 1, BUY_STAMINA = 2 };

void showGlodAndPowerBuyFrame(int type = BUY_COINS);
