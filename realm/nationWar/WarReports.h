#pragma once

#include "game/net/NationWar.h"
#include "realm/Realm.h"

namespace realm {

// Writes a battle over a point into the records of all heroes who took part. The queues are as they came; `total`
// shells lay there, and the winners got `won` together.
void keepWarReport(Realm& realm, const WarPoint& aim, const std::vector<WarQueue>& attackers,
                   const std::vector<WarQueue>& defenders, const WarOutcome& outcome, int total, int won);

}  // namespace realm
