#pragma once

#include "game/net/BraveTrials.h"

void showBTPlrDialogueFrame(const BravePlayer& player);  // who stands in the hero's way
