#pragma once

#include "engine/core/Handler.h"

// The floor of the sky tower on which the hero stands now, until he leaves it: the last call tells whether as its
// winner.
void showTowerFloor(engine::Handler<bool> left);
