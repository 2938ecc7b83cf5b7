#pragma once

#include "realm/Realm.h"

namespace realm {

int bestFloorOf(Session& session);  // the highest that the hero has ever passed

}  // namespace realm
