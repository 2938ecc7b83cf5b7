#include "game/logic/activity/RechargeOffers.h"

#include "game/net/GameNetDispatcher.h"

namespace {

void onOffers(const G2C_RECHARGE_OFFERS& message) { RechargeOffers::getInstance().receive(message.offers); }
ON_SERVER_MESSAGE(G2C_RECHARGE_OFFERS, onOffers);

}  // namespace

const RechargeOffer* RechargeOffers::find(const std::string& key) const {
  return findBy(offers_, &RechargeOffer::key, key);
}

void RechargeOffers::receive(std::vector<RechargeOffer> offers) {
  offers_ = std::move(offers);
  FireEvent(ALL_ACTIVITY_UPDATE_EVENT);
}
