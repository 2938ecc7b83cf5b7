#pragma once

#include <cstdint>

enum PopType : int { popMember = 1, popCaptain, popCreatFightTeam };

// The menu of a combat team's member, or the name for a new team. Its buttons only close it.
void showFightTeamPopFrame(PopType type, int64_t memberId = 0);
