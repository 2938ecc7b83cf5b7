#pragma once

#include "realm/Realm.h"
#include "realm/item/Ledger.h"
#include "rules/Prize.h"

namespace realm {

// The player gets these prizes without a word: while a battle is settled, he hears of them afterwards. Gives what he
// got: a table may name things that this realm does not know.
std::vector<Prize> keep(Session& session, std::vector<Prize> prizes, const Why& why = Why::current());
// The same, and the player is told of each.
void award(Session& session, const std::vector<Prize>& prizes, const Why& why = Why::current());

}  // namespace realm
