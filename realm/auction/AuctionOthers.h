#pragma once

#include "realm/auction/Auctions.h"

namespace realm {

void letOthersTrade(Realm& realm);                                       // for as long as nobody has looked
int32_t& paidByOthers(Realm& realm, const Trader& seller, int64_t now);  // to a player, on that day
int othersStillPay(Realm& realm, const Trader& seller, int64_t now);     // him, beyond what they have bid

}  // namespace realm
