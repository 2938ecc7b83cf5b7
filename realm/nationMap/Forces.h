#pragma once

#include <optional>

#include "realm/people/People.h"
#include "rules/NationWar.h"

namespace realm {

int serverOf(const Person& person);
WarQueue bareQueue(Realm& realm, int64_t id);  // tells who somebody is, where no queue of his stands

// A queue of the hero's with what it takes along from his war base, without the pets that are out already. Nothing: he
// has been told why not.
std::optional<WarQueue> sendOut(Session& session, const WarOrder& order, const std::vector<int32_t>& petsOut);
void comeHome(Session& session, const WarQueue& queue);
// After a fight: half of the fallen soldiers can be healed.
void countLosses(Realm& realm, const std::vector<WarQueue>& before, const std::vector<WarQueue>& after);

// A queue as strong as one of that level usually is: that person's, or without one the guards of a place.
WarQueue garrisonOf(const Person* person, int level, uint32_t seed, int64_t now);

}  // namespace realm
