#pragma once

#include "realm/auction/Auctions.h"

namespace realm {

// On one day a player gets only so many diamonds and things from the others. Else whoever makes up heroes could sell
// them trifles for all that they begin with, and have their goods for next to nothing.
struct Refusal {
  int result = 0;  // what the bidder reads; 0: nothing speaks against his bid
  int most = 0;    // a day
};
Refusal refusalOf(Realm& realm, const Auction& next, const Trader& bidder);  // `next` is as it would be after the bid
void noteSale(Realm& realm, const Auction& sold);  // what has been led is paid and delivered, however much it is

}  // namespace realm
