#pragma once

#include <string>
#include <vector>

#include "game/logic/role/Account.h"
#include "game/net/Recharge.h"
#include "launch/framework/EventManager.h"

inline constexpr Event<NoArgs> ALL_ACTIVITY_UPDATE_EVENT{"ALL_ACTIVITY_UPDATE_EVENT"};

inline constexpr const char* RECHARGE_OFFER_TIPS = "rechargeOffers";  // the red dot: a prize waits in one of them

// What the server gives for diamonds that are bought or spent, each under the key of its page.
class RechargeOffers : public OfAccount<RechargeOffers> {
 public:
  std::vector<const RechargeOffer*> getAllRechergeActivity() const;  // those that are over stand last
  const RechargeOffer* find(const std::string& key) const;
  // Nothing while it is off. Other servers may name no record, but the key alone.
  const RechargeOffer* getRechargeActivityInfo(const std::string& record, const std::string& key = {}) const;
  static bool waits(const RechargeOffer& offer);  // it has a prize that the player can claim
  void receive(std::vector<RechargeOffer> offers);

 private:
  std::vector<RechargeOffer> offers_;
};
