/*
 * Replaces the whole list of offers with each server message, fills in missing times and sets the
 * tip if a tier can be claimed. The queries return pointers into that list, so they must not be
 * kept beyond the next receive.
 */
#include "game/logic/activity/RechargeOffers.h"

#include <algorithm>

#include "game/logic/activity/ActivityState.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/role/RoleSystem.h"
#include "game/net/GameNetDispatcher.h"

namespace {

void onOffers(const G2C_RECHARGE_OFFERS& message) { RechargeOffers::getInstance().receive(message.offers); }
ON_SERVER_MESSAGE(G2C_RECHARGE_OFFERS, onOffers);

// Other servers may tell no more than that an offer is on. The one for new players lasts for their first seven days.
void complete(RechargeOffer& offer) {
  constexpr int64_t DAY = 86400, DAYS = 7;
  // An end time from the server wins, and then stime stays as sent too.
  if (offer.key != DAILY_RECHARGE || offer.etime) return;
  // For a hero created at 10:00 local time passed is 36000: the offer begins at that day's
  // midnight and ends 604800 - 36000 = 568800 seconds after creation. The day of creation is the
  // first of the seven.
  const int64_t created = RoleSystem::getRoleCreateTime(), passed = secondOf(Engine::current().clock.local(created));
  offer.stime = byTheClock(created, -passed);
  offer.etime = byTheClock(created, DAYS * DAY - passed);
}

}  // namespace

std::vector<const RechargeOffer*> RechargeOffers::getAllRechergeActivity() const {
  std::vector<const RechargeOffer*> all;
  for (const RechargeOffer& offer : offers_) all.push_back(&offer);
  // An etime of 0 counts as still running. Within both groups the server's order is kept.
  std::ranges::stable_partition(
      all, [](const RechargeOffer* offer) { return !offer->etime || GetServerTime() < offer->etime; });
  return all;
}

const RechargeOffer* RechargeOffers::find(const std::string& key) const {
  return findBy(offers_, &RechargeOffer::key, key);
}

const RechargeOffer* RechargeOffers::getRechargeActivityInfo(const std::string& record, const std::string& key) const {
  // The key is tried only when no offer bears the record.
  const RechargeOffer* named = findBy(offers_, &RechargeOffer::record, record);
  return named ? named : find(key);
}

bool RechargeOffers::waits(const RechargeOffer& offer) {
  return std::ranges::any_of(offer.tiers, [](const RechargeOffer::Tier& tier) { return tier.open > 0; });
}

void RechargeOffers::receive(std::vector<RechargeOffer> offers) {
  offers_ = std::move(offers);
  std::ranges::for_each(offers_, complete);
  GuideSystem::getInstance().setBtnTips(RECHARGE_OFFER_TIPS, std::ranges::any_of(offers_, &RechargeOffers::waits));
  FireEvent(ALL_ACTIVITY_UPDATE_EVENT);
}
