#pragma once

#include "game/logic/message/MsgSystem.h"

// A question whose words change with the team, also while it stands there or waits for its turn.
void askOfTeam(ConfirmRequest request, std::function<std::string()> words);
