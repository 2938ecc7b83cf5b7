#pragma once

#include "game/net/PlayerInfo.h"

void showPlayerForceEvaluateFrame(const PlayerInfo& player);  // beside the hero
