#pragma once

#include "realm/people/People.h"
#include "realm/relicMine/Mines.h"
#include "rules/battle/Record.h"

namespace realm {

// A player with the pets that he brings to a mine.
struct RelicTroop {
  Person leader;
  std::vector<int32_t> queue;  // by place
  int32_t force = 0;
  BattleRecord brought;  // they stand at its left
};
RelicTroop defendersOf(Realm& realm, int64_t player);             // of his mine
std::vector<RelicTroop> helpersOf(Realm& realm, int64_t player);  // the largest number first

// The hero's attack on whoever is in the mine now. Those behind the first step in where pets have fallen.
BattleRecord musterAttack(Session& session, const RelicHold& hold, const std::vector<int32_t>& fightList);
// The attack of somebody whom the clock sends upon a hero's mine.
BattleRecord musterRaid(Realm& realm, const RelicHold& hold, const Person& raider);

}  // namespace realm
