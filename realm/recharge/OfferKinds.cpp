/*
 * Holds the rules and tables behind the diamond offers: which move of diamonds an offer counts,
 * and which function then opens its tiers. The caller adds the new diamonds to the offer first;
 * the function then raises the open count of each tier that has been earned, from the running sum
 * or from the single purchase. Tiers, missions and offer rows are read once and kept, while packs
 * are read on each call.
 */
#include "realm/recharge/OfferKinds.h"

#include <algorithm>
#include <map>

#include "rules/Recharge.h"
#include "rules/Tables.h"

namespace realm {
namespace {

using Tier = RechargeOffer::Tier;

// What opens the prizes of a tier; `reached` holds the new diamonds already.

void once(RechargeOffer& offer, int diamonds) {
  // Only the move that crosses the need opens the tier: going from 70 to 120 opens one of 100, and
  // 50 more does not open it again.
  for (Tier& tier : offer.tiers) tier.open += offer.reached >= tier.need && offer.reached - diamonds < tier.need;
}
void eachTime(RechargeOffer& offer, int diamonds) {
  // Counts the multiples of the need passed by this move: from 70 to 250 with a need of 100 gives
  // 2 - 0, so two prizes. The need must not be 0.
  for (Tier& tier : offer.tiers) tier.open += offer.reached / tier.need - (offer.reached - diamonds) / tier.need;
}
void byPurse(RechargeOffer& offer, int diamonds) {  // the best that a single purchase reaches
  // Relies on tiers in ascending order of need: with 100 and 300, a purchase of 150 stops at 300
  // and opens 100. Below the first tier nothing opens.
  const auto above = std::ranges::find_if(offer.tiers, [&](const Tier& tier) { return tier.need > diamonds; });
  if (above != offer.tiers.begin()) ++std::prev(above)->open;
}
void firstOfItsSize(RechargeOffer& offer, int diamonds) {
  for (Tier& tier : offer.tiers) tier.open += tier.need == diamonds && !tier.given;
}
void ofTheDay(RechargeOffer& offer, int) {  // each tier is for a day of its own
  if (size_t(offer.day) > offer.tiers.size()) return;
  Tier& tier = offer.tiers[size_t(offer.day) - 1];
  tier.open += offer.reached >= tier.need && !tier.given;
}

void byRank(RechargeOffer&, int) {}  // at the end of the contest

const std::map<std::string, OfferKind> KINDS = {
    {DAILY_RECHARGE, {DiamondMove::BOUGHT, &ofTheDay, true, true}},
    {"activityRecharge", {DiamondMove::BOUGHT, &eachTime}},
    {"newActivityRecharge", {DiamondMove::BOUGHT, &byPurse}},
    {"limitRechargActivity", {DiamondMove::BOUGHT, &once}},
    {"dailyAccRecharge", {DiamondMove::BOUGHT, &once, true}},
    {"dailyRechargeLimitTime", {DiamondMove::BOUGHT, &ofTheDay, true, true}},
    {"rechargeReturnDouble", {DiamondMove::BOUGHT, &firstOfItsSize, false, true}},
    {"limitConsumeActivity", {DiamondMove::SPENT, &once, false, true}},
    {"dailyAccConsume", {DiamondMove::SPENT, &once, true}},
    {"rechargeRankInAllServer", {DiamondMove::BOUGHT, &byRank}},
    {"consumeRank", {DiamondMove::SPENT, &byRank}},
};

struct TierRow {
  std::string key;
  int need = 0;
  std::vector<Prize> prizes;
  FIELDS(key, need, prizes)
};
struct PackRow {
  int id = 0;
  std::string name;
  int usualPrice = 0, price = 0;
  std::vector<Prize> items;
  int limit = -1, vip = 0;
  FIELDS(id, name, usualPrice, price, items, limit, vip)
};

std::map<std::string, std::vector<Tier>> tiersIn(const std::string& file) {
  std::map<std::string, std::vector<Tier>> tiers;
  // Accounts save their open and given counts by position, so reordering the rows of a key would
  // shift what players have earned to other tiers.
  for (const TierRow& row : tableRows<TierRow>(file))
    tiers[row.key].push_back({.need = row.need, .prizes = row.prizes, .itemId = row.need});
  return tiers;
}

}  // namespace

const OfferKind* offerKind(const std::string& key) { return valueAt(KINDS, key); }
bool hasTierForEachDay(const std::string& key) {
  const OfferKind* kind = offerKind(key);
  return kind && kind->open == &ofTheDay;
}

const std::vector<OfferRow>& offerRows() {
  static const auto rows = tableRows<OfferRow>("Recharge/offers.csv");
  return rows;
}
const std::vector<Tier>& missionsOf(const std::string& key) {
  static const auto missions = tiersIn("Recharge/missions.csv");
  static const std::vector<Tier> NONE;
  const auto* own = valueAt(missions, key);
  return own ? *own : NONE;
}
const std::vector<Tier>& tiersOf(const std::string& key) {
  static const auto tiers = [] {
    auto all = tiersIn("Recharge/tiers.csv");
    // With a need of 1 any purchase opens the day's tier, and the order of the rows decides which
    // day each one serves.
    for (const auto& day : tableRows<EveryDayFirstPayConfig>("Recharge/EveryDayFirstPayConfig.csv"))
      if (day.offer == 1) all[DAILY_RECHARGE].push_back({.need = 1, .prizes = day.prizes()});
    return all;
  }();
  static const std::vector<Tier> NONE;
  const auto* own = valueAt(tiers, key);
  return own ? *own : NONE;
}
std::vector<RechargeOffer::Pack> packsOnOffer() {
  std::vector<RechargeOffer::Pack> all;
  for (const PackRow& row : tableRows<PackRow>("Recharge/packs.csv"))
    all.push_back({row.name, row.id, row.usualPrice, row.price, row.items, row.limit, row.vip});
  return all;
}

}  // namespace realm
