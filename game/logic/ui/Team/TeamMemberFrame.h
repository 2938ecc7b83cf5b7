#pragma once

#include <optional>
#include <string>

#include "engine/core/Handler.h"
#include "game/net/Team.h"
#include "rules/BattleQueueType.h"

// What a team fights together: which lineup the hero's pets come from, and what its captain does when all are ready.
// Without that a captain only looks after the lineups.
struct TeamStep {
  ConfigTeamStatus activity = ConfigTeamStatus::None;
  BattleQueueType queue = BattleQueueType::DailyFour;
  engine::Handler<> start;
};

// The hero's team. Before a step it shows whose pets fight and who is ready, and a captain calls his people to it.
void showTeamMemberFrame(std::optional<TeamStep> step = {});
void followTeamStep();                               // it is there already, perhaps behind something new
std::string teamCallKey(ConfigTeamStatus activity);  // the text that asks a member to come along
bool startTeamStep();  // as the captain's button does; false, and the player knows why, when somebody is not ready
