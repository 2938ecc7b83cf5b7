#pragma once

#include "game/net/NationMap.h"

void showStrongholdAttack(const NationStation& stronghold, const WarPoint& aim);  // by the queue that stands there
