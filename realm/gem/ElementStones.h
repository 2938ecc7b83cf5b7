#pragma once

#include "realm/Realm.h"

namespace realm {

// What the element stone in a weapon gives, by attribute. It stays in the weapon that is made of its own.
std::map<int, int> elementValues(Session& session, int64_t weapon);
void moveElementStone(Session& session, int64_t from, int64_t to);

}  // namespace realm
