#pragma once

#include "game/net/Arena.h"

void showChampionPlaybackFrame(const ArenaRecord& battle);  // and plays it again
