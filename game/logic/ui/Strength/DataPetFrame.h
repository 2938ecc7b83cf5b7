#pragma once

#include "game/net/Statistics.h"

void showDataPetFrame(opStatisticType type, int pet);  // once the server has told
