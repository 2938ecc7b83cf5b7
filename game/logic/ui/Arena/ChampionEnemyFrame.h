#pragma once

#include "game/net/Arena.h"

void showChampionEnemyFrame(const ArenaPlayer& enemy);  // before a fight with him
