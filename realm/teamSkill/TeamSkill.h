#pragma once

#include "realm/Realm.h"

namespace realm {

bool raiseTeamSkill(Session& session, int field);  // false for what is none of them

}  // namespace realm
