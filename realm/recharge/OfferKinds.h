#pragma once

#include "game/net/Recharge.h"
#include "realm/role/Hero.h"

namespace realm {

// What is offered around diamonds, and how it works: the same for every account.

struct OfferKind {
  DiamondMove counts;
  void (*open)(RechargeOffer& offer, int diamonds);  // the prizes that these diamonds have reached
  bool daily = false;                                // counts anew each day
  bool byMail = false;                               // its prizes need no claim
};
const OfferKind* offerKind(const std::string& key);  // nothing for what counts no diamonds
bool hasTierForEachDay(const std::string& key);      // and not one for each sum that is reached

struct OfferRow {
  std::string key, record, title;
  int from = 0, days = 0;  // it begins so many days after the account, or a contest after the realm, and lasts so long
  int times = 1;           // the diamonds that are bought are given so many times over
  int every = 0;           // it comes again after so many days; 0: never
  FIELDS(key, record, title, from, days, times, every)
};
const std::vector<OfferRow>& offerRows();
const std::vector<RechargeOffer::Tier>& tiersOf(const std::string& key);
const std::vector<RechargeOffer::Tier>& missionsOf(const std::string& key);  // for what all players reach together
std::vector<RechargeOffer::Pack> packsOnOffer();

}  // namespace realm
