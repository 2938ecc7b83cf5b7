#pragma once

#include "realm/auction/Auctions.h"

namespace realm {

void letOthersTrade(Realm& realm);                                       // the residents, since somebody looked last
int32_t& paidByOthers(Realm& realm, const Trader& seller, int64_t now);  // to a player, on that day
int othersStillPay(Realm& realm, const Trader& seller, int64_t now);     // likewise, beyond what they have bid

}  // namespace realm
