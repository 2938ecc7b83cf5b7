#pragma once

#include "realm/Realm.h"

namespace realm {

void letIn(Realm& realm);  // whom there is room for; all others hear how far they have come

}  // namespace realm
