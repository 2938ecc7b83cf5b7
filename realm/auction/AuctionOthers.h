#pragma once

#include "realm/auction/Auctions.h"

namespace realm {

// The others are those who live here. On one day they pay only so much to one player.
void letOthersTrade(Realm& realm);                                       // makes up for the time since the last look
int32_t& paidByOthers(Realm& realm, const Trader& seller, int64_t now);  // diamonds that the seller has had from them
int othersStillPay(Realm& realm, const Trader& seller, int64_t now);     // what is left, less their bids under way

}  // namespace realm
