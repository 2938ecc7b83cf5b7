/*
 * Lets other code read which formation a hero has in use.
 */
#pragma once

#include "game/net/Formation.h"
#include "realm/Realm.h"

namespace realm {

FormationState formationInUse(Session& session);

}  // namespace realm
