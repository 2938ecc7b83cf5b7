#pragma once

#include "realm/Realm.h"
#include "rules/battle/Muster.h"

namespace realm {

bool raiseTeamSkill(Session& session, int field);  // false for what is none of them
void addTeamSkills(Session& session, GearValues& gear);

}  // namespace realm
