#pragma once

#include "realm/lineup/Lineups.h"
#include "rules/battle/Record.h"

namespace realm {

// The pets that lead the combined skills of a lineup. They take no place in it, nor among its reserves.
std::vector<int32_t> majorsOf(Session& session, const Lineups::Mode& mode);
std::vector<BattleLeader::Assist> assistsOf(Session& session, const Lineups::Mode& mode);

}  // namespace realm
