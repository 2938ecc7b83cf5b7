#pragma once

#include "realm/Realm.h"
#include "realm/item/Ledger.h"
#include "rules/Prize.h"

namespace realm {

// And the player is told of each.
void award(Session& session, const std::vector<Prize>& prizes, const Why& why = Why::current());

}  // namespace realm
