#pragma once

#include "realm/Realm.h"

namespace realm {

// For what a beat does only every so many seconds of the clock. Where a beat takes long, some seconds have none: then
// the next one does it, or it might never happen at all.
//   if (isTimeFor(session, NEWS_EVERY)) sendState(session);
bool isTimeFor(Session& session, int64_t every);
// For what one player's beat does for all of them.
bool isFirstInBeat(const Session& session);

}  // namespace realm
