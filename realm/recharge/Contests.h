#pragma once

#include "game/net/Recharge.h"
#include "realm/Realm.h"

namespace realm {

// Whether players of all servers compete in an offer for who buys, or spends, the most diamonds.
bool isContest(const std::string& key);
// Gives each place of a contest to whoever holds it now, or held it at its end: one of these players of the realm, or
// another.
void rankPlayers(Realm& realm, RechargeOffer& contest, std::vector<RechargeOffer::Place> players);
std::vector<Prize> wonIn(const RechargeOffer& contest, int64_t roleId);

}  // namespace realm
