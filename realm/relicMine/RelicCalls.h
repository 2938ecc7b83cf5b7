#pragma once

#include "realm/relicMine/Mines.h"

namespace realm {

// A hero who was robbed of his mine calls others to chase the thief from it.

std::vector<int64_t> relicCallersOf(Session& helper, const RelicHold& thief);  // the helper's friends; some may be away
void tellRelicCallers(Session& session, const RelicPlace& place);  // whether any of them waits for him there
void tellRelicHelped(Realm& realm, int64_t caller, const std::string& helper);
void answerRelicCalls(Realm& realm);  // of those who have waited until the thief can be attacked

}  // namespace realm
