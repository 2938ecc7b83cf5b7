#pragma once

#include "game/net/Recharge.h"
#include "realm/Realm.h"

namespace realm {

std::vector<RechargeOffer::Pet> calledPets(Session& session);  // those that are easier to find now

}  // namespace realm
