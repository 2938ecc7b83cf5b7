#pragma once

#include <optional>

#include "game/logic/team/TeamSystem.h"

// The hero's team. Before a step it shows whose pets fight and who is ready; the hero may prepare one with it.
void showTeamMemberFrame(std::optional<TeamStep> step = {});
