#pragma once

#include "realm/Realm.h"

namespace realm {

// Registers where queues of heroes stand or march, so that no pet is in two places.
class WarPosts {
 public:
  using PetsOf = std::vector<int32_t> (*)(Realm& realm, int64_t hero);
  explicit WarPosts(PetsOf petsOf) { all().push_back(petsOf); }
  static std::vector<PetsOf>& all();
};
std::vector<int32_t> warPetsOut(Session& session);  // of the hero, wherever they are

}  // namespace realm
