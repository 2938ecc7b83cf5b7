/*
 * Fills battle records before they are fought: leaders, their fighters by place, and the summed
 * power of a side. A hero's own pets come from musterPets, while others are made from a person's
 * lineup or a list of monsters with one level and force for all. A side is first mustered at the
 * left of its own record, and oppose then moves it to the right of another.
 */
#include "realm/fight/Muster.h"

#include <algorithm>

#include "realm/fight/OwnPets.h"
#include "realm/people/Heroes.h"
#include "realm/pet/Company.h"
#include "realm/role/Hero.h"
#include "rules/battle/Muster.h"

namespace realm {

BattleRecord musterHero(Session& session, opFightType type, BattleQueueType queue) {
  BattleRecord record = musterPets(session, session.part<Lineups>().of(queue));
  record.type = type;
  command(session, record);
  return record;
}

void command(Session& session, BattleRecord& record) {
  const Hero& hero = session.part<Hero>();
  record.left.commands = true;
  record.left.spirits = spiritsAt(battleTables(), hero.level);
  if (!record.left.spirits.empty())
    place(record, FIGHT_LEFT, FUNNAL_ACTOR_POS, wingedHero(record.left.roleId, hero.model, hero.level));
}

void musterPerson(BattleRecord& record, fightSide side, const Person& person, int level, int force) {
  BattleLeader& leader = side == FIGHT_LEFT ? record.left : record.right;
  // Replaces the whole leader, so whatever was set on this side before is gone; command has to
  // come afterwards.
  leader = {.roleId = person.roleId,
            .name = person.roleName,
            .body = person.body,
            .level = level,
            .formation = person.formation,
            .formationLevel = person.formationLevel};
  // Places count from 1 and a gap stays a gap: if the second of three entries gives no fighter,
  // the others stand at 1 and 3. Each pet placed adds its force, so two at 500 give 1000.
  for (size_t i = 0; i < person.lineup.size() && i < PET_COUNT; ++i) {
    auto fighter = fighterOf(battleTables(), person.lineup[i], level, force);
    if (!fighter) continue;
    fighter->roleId = person.roleId;
    leader.power += force;
    place(record, side, int(i) + 1, *fighter);
  }
}

void musterMonsters(BattleRecord& record, const std::vector<int>& monsters, int level, int force) {
  for (size_t i = 0; i < monsters.size() && i < PET_COUNT; ++i) {
    const auto fighter = fighterOf(battleTables(), monsters[i], level, force);
    if (!fighter) continue;
    // The first monster gives the name until one whose number ends in 9 replaces it, as 1239
    // would; among several of these the last one wins.
    if (record.right.name.empty() || monsters[i] % 10 == 9)  // a boss speaks for all
      record.right.name = battleTables().kinds.at(monsters[i]).Name;
    place(record, FIGHT_RIGHT, int(i) + 1, *fighter);
  }
  record.right.level = level;
}

void musterPerson(BattleRecord& record, fightSide side, const Person& person) {
  // The sum of equal forces made here is then overwritten by the person's own total.
  musterPerson(record, side, person, person.level, forceOfEach(person));
  (side == FIGHT_LEFT ? record.left : record.right).power = person.combateForce;
}

BattleRecord musterPlayer(Realm& realm, int64_t id, BattleQueueType queue) {
  BattleRecord record;
  const bool isHero =
      visitHero(realm, id, [&](Session& hero) { record = musterPets(hero, hero.part<Lineups>().chosenFor(queue)); });
  // Looked up only when no hero was visited under this id; if neither is found, the record stays
  // without fighters.
  const auto person = isHero ? std::nullopt : personOf(realm, id);
  if (person) musterPerson(record, FIGHT_LEFT, *person);
  return record;
}

void oppose(BattleRecord& record, const BattleRecord& other) {
  record.right = other.left;
  // Takes over every fighter of the other record, whatever its side, so that record must hold a
  // left side only. Type and seed stay those of `record`.
  for (const BattleFighter& fighter : other.fighters) place(record, FIGHT_RIGHT, fighter.pos, fighter);
}

bool hasPets(const BattleRecord& record) {
  // Reserves stand at place 0 and do not count, so a side with nothing but reserves has no pets.
  return std::ranges::any_of(record.fighters,
                             [](const auto& fighter) { return fighter.pos >= 1 && fighter.pos <= int(PET_COUNT); });
}

}  // namespace realm
