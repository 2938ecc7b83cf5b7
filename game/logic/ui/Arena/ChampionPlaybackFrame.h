#pragma once

#include "game/net/Arena.h"

void showChampionPlaybackFrame(const ArenaRecord& battle);  // who has won, and a button that plays it again
