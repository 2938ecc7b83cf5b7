#pragma once

#include <map>

#include "game/net/People.h"

namespace realm {

// The players that live here: friends, legions and rankings know the same ones.
const std::map<int64_t, PersonRecord>& people();

}  // namespace realm
