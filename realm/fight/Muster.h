#pragma once

// Who stands in a battle, and how strong he is.

#include "realm/lineup/Lineups.h"
#include "rules/battle/Battle.h"

struct PetRecord;

namespace realm {

const BattleTables& battleTables();

int32_t powerOf(Session& session, const PetRecord& pet);  // with all that it wears and is given

std::optional<BattleFighter> fighterOf(Session& session, const PetRecord& pet);  // likewise, as it goes into a battle

// A battle that does not run yet: the hero stands at the left with that lineup, and commands.
BattleRecord musterHero(Session& session, opFightType type, BattleQueueType queue);
void musterMonsters(BattleRecord& record, const std::vector<int>& monsters, int level, int force);
struct Person;
void musterPerson(BattleRecord& record, fightSide side, const Person& person, int level, int force);  // of each pet
void musterPerson(BattleRecord& record, fightSide side, const Person& person);                        // as he is
// Whoever is away, at the left of a record of his own. A player's pets do what they can without him, with all that he
// has chosen for that lineup, or for the campaign's while nobody stands in it.
BattleRecord musterPlayer(Realm& realm, int64_t id, BattleQueueType queue);
void command(Session& session, BattleRecord& record);          // the hero is there: his pets wait for his word
void oppose(BattleRecord& record, const BattleRecord& other);  // its left side comes to the right of `record`
// The monsters of a table's row: its `monster` by place, with its `level` and `force`.
template <class Row>
void musterMonsters(BattleRecord& record, const Row& row) {
  musterMonsters(record, {row.monster.begin(), row.monster.end()}, row.level, row.force);
}
bool hasPets(const BattleRecord& record);  // wounds and the rules of a place may keep them all out

}  // namespace realm
