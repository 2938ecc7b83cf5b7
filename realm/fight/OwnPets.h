#pragma once

#include "realm/fight/Muster.h"

namespace realm {

struct Company;

// The pets of a hero in a battle that he may not see. They stand at the left, and do what they can without a word of
// his.
BattleRecord musterPets(Session& session, const Lineups::Mode& lineup);

std::vector<int32_t> strongestOf(Company& company);  // a lineup of them
// How strong the hero's six best pets are. His opponents are chosen by it: whoever comes with weak ones on purpose
// would else meet beginners.
int bestForce(Session& session);

}  // namespace realm
