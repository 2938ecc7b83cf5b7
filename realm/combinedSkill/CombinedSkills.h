#pragma once

#include "realm/lineup/Lineups.h"
#include "rules/battle/Record.h"

namespace realm {

std::vector<int32_t> majorsOf(Session& session, const Lineups::Mode& mode);  // they lead its skills, and stand nowhere
std::vector<BattleLeader::Assist> assistsOf(Session& session, const Lineups::Mode& mode);

}  // namespace realm
