#pragma once

#include "realm/Realm.h"

namespace realm {

bool mayEnterPalace(Session& session);  // its gates are shut before its end, but for whoever has been inside

}  // namespace realm
