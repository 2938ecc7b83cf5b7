#pragma once

#include "game/net/Pay.h"
#include "realm/Realm.h"

namespace realm {

// A card that is paid begins; one that still runs lasts longer. False when the hero may not have it.
bool beginWarHorn(Session& session, const WarHorn& horn);
bool hasMonthCard(Session& session);
int64_t loginRunOf(Account& account);  // the first of the login days that he had last

}  // namespace realm
