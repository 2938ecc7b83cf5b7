#pragma once

#include "game/net/NationWar.h"
#include "realm/Realm.h"

namespace realm {

void keepSiegeRecord(Realm& realm, int64_t hero, SiegeRecord record);  // nothing for anybody who is no hero

}  // namespace realm
