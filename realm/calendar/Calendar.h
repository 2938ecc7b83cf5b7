#pragma once

#include "realm/Realm.h"

namespace realm {

bool isBonusTime(Session& session, int index);  // of opActiitiesIndex: works succeed more often then

}  // namespace realm
