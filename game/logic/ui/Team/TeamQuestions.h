#pragma once

#include <functional>
#include <string>

#include "game/logic/team/TeamSystem.h"

// Asks a member whether he goes. Meanwhile he is not ready: his captain could begin a battle while he thinks.
void askMember(const std::string& question, Handler<bool> answer, std::function<bool()> isSettled = {});
// The way out of the window from which a team sets out. Whom his captain is calling there is asked first whether he
// stays behind.
void leaveTeamStep(ConfigTeamStatus activity, Handler<> leave);
