#pragma once

#include "realm/Realm.h"
#include "rules/MagicEquip.h"
#include "rules/battle/Muster.h"

namespace realm {

// The owner is a companion spirit; mounts share their gear, and have none.
void putOn(Session& session, MagicKind kind, int owner, int64_t id);  // in place of what is worn there
void takeOff(Session& session, MagicKind kind, int owner, int64_t id);
void addGear(Session& session, MagicKind kind, int owner, GearValues& gear);  // what all that is worn gives

}  // namespace realm
