#pragma once

#include "game/logic/team/TeamSystem.h"

// The way out of the window from which a team sets out. Whom his captain is calling there is asked first whether he
// stays behind.
void leaveTeamStep(ConfigTeamStatus activity, Handler<> leave);
