#pragma once

#include "realm/Realm.h"
#include "rules/Dragon.h"

namespace realm {

struct HolyDragon {
  static constexpr auto NAME = "holyDragon";
  DragonRecord dragon;
  std::vector<DragonSoul> souls;
  FIELDS(dragon, souls)
};

std::map<int, int> giftsOfDragon(Session& session);  // what it gives every pet of the lineup, by attribute

}  // namespace realm
