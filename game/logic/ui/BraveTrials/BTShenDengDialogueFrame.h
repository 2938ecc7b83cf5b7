#pragma once

#include "game/net/BraveTrials.h"

void showBTShenDengDialogueFrame(const BraveBuff& held);  // opened by its name alone, it waits for what the lamp gives
