#pragma once

#include "game/net/ElemGem.h"
#include "realm/Realm.h"
#include "rules/Bonus.h"

namespace realm {

// What the element stone in a weapon gives, by attribute. When the workshop makes another weapon of that one,
// `moveElementStone` takes the stone along.
Bonuses elementValues(Session& session, int64_t weapon);
const ElemGem* elementStoneIn(Session& session, int64_t weapon);  // nothing for a weapon without one
void moveElementStone(Session& session, int64_t from, int64_t to);

}  // namespace realm
