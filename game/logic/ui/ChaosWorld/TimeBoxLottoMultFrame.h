#pragma once

#include "game/net/ChaosWorld.h"

// The list of what all turns of the wheel of boxes bring, by board: 0 to 2. It opens empty, and fills when they are
// drawn.
void showTimeBoxLottoMultFrame(int board, int price);
void showTimeBoxLottoTurns(int board, int price, const std::vector<RobberDraw>& drawn);
