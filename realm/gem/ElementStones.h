#pragma once

#include "game/net/ElemGem.h"
#include "realm/Realm.h"
#include "rules/Bonus.h"

namespace realm {

// What the element stone in a weapon gives, by attribute. It stays in the weapon that is made of its own.
Bonuses elementValues(Session& session, int64_t weapon);
const ElemGem* elementStoneIn(Session& session, int64_t weapon);  // nothing for a weapon without one
void moveElementStone(Session& session, int64_t from, int64_t to);

}  // namespace realm
