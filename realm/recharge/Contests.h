#pragma once

#include "game/net/Recharge.h"
#include "realm/Realm.h"

namespace realm {

// Whether players of all servers compete in an offer for who buys, or spends, the most diamonds.
bool isContest(const std::string& key);
// As they stand now, or stood at its end: the players of this realm, and the others.
void rankPlayers(Realm& realm, RechargeOffer& contest, std::vector<RechargeOffer::Place> players);
std::vector<Prize> wonIn(const RechargeOffer& contest, int64_t roleId);

}  // namespace realm
