#pragma once

#include "realm/Realm.h"

namespace realm {

std::map<int, int> gearOfFairy(Session& session, int fairy);  // by attribute: what all that it wears gives it

}  // namespace realm
