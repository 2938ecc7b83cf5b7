#pragma once

#include "game/net/Recharge.h"
#include "realm/Realm.h"

namespace realm {

// Whether players of all servers compete in an offer for who buys, or spends, the most diamonds.
bool isContest(const std::string& key);
void rankPlayers(Session& session, RechargeOffer& contest);  // as they stand now, or stood at its end
std::vector<Prize> wonIn(const RechargeOffer& contest, int64_t roleId);

}  // namespace realm
