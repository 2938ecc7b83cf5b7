#pragma once

#include "realm/Realm.h"
#include "rules/battle/Muster.h"

namespace realm {

// Registers what makes a hero's pets stronger: all of them, or the one that is named. What a card promises has to be
// given here, by the same table or function.
class Gift {
 public:
  explicit Gift(void (*give)(Session&, int pet, GearValues& gear)) { all().push_back(give); }
  static std::vector<void (*)(Session&, int pet, GearValues& gear)>& all();
};

GearValues gearOf(Session& session, int pet);  // all that it wears and is given

}  // namespace realm
