#pragma once

#include "realm/Realm.h"

namespace realm {

int mountInUse(Session& session);  // 0: the hero walks

}  // namespace realm
