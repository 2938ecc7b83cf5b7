#pragma once

#include "game/net/CombatTeam.h"

void showZhanDuiPopButtonFrame(const CombatTeamMember& member);  // what to do with a member of the hero's combat team
