#pragma once

#include "game/net/Team.h"

void showTeamFrame(ConfigTeamStatus activity);  // the teams that look for somebody to do that with
