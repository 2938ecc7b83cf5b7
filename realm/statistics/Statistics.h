#pragma once

#include "game/net/Statistics.h"
#include "realm/Realm.h"
#include "rules/battle/Record.h"

namespace realm {

// A battle of a contest is over: what fought there counts in its statistics.
void countContest(Realm& realm, opStatisticType contest, const BattleRecord& record);

// How pets or skills have fared in a contest.
std::vector<UsageRecord> usageIn(Session& session, opStatisticType contest, StatisticKind kind);

}  // namespace realm
