#pragma once

#include "realm/Realm.h"

namespace realm {

bool raiseTeamSkill(Session& session, int field);  // false: no such skill

}  // namespace realm
