#pragma once

#include "realm/Realm.h"

namespace realm {

void beginMonthCard(Session& session);  // it has been paid; one that still runs lasts longer

}  // namespace realm
