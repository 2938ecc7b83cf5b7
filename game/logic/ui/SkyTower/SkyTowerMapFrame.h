#pragma once

#include "engine/core/Handler.h"

// The floor of the sky tower on which the hero stands now, until he leaves it: the last call tells whether as its
// winner. Whoever has set out alone does not stay there once he is in a team.
void showTowerFloor(bool withTeam, engine::Handler<bool> left);
