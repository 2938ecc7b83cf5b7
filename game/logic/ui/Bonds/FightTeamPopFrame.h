#pragma once

#include <cstdint>

enum PopType : int { popMember = 1, popCaptain, popCreatFightTeam };

void showFightTeamPopFrame(PopType type, int64_t memberId = 0);  // its buttons only close it
