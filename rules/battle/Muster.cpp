/*
 * Makes the fighters that a battle begins with. fighterOf turns a kind, a force and the gear's
 * values into fighting values, and place then gives the fighter its side, place and combatId in
 * the record. forceWith goes the other way: it compares a fighter with and without its gear and
 * tells what force it is worth. The chances and the damage formula it uses must go with those in
 * the battle, or the force misjudges gear.
 */
#include "rules/battle/Muster.h"

#include <algorithm>
#include <cmath>

// Numbers outside the known values are passed over, as they would reach beyond the array.
void GearValues::add(int value, double more) {
  if (value >= ATTACK && value < PET_VALUES) more_[size_t(value)] += more;
}
void GearValues::raise(int value, double share) {
  if (value >= ATTACK && value < PET_VALUES) share_[size_t(value)] += share;
}

// An agility of 250 gives 2.5 speed; fractions stay here and are rounded in fighterOf.
std::map<int, double> giftsOfAttributes(double might, double intellect, double agility, double vitality) {
  return {{ATTACK, might / 10}, {DEFENCE, intellect / 10}, {SPEED, agility / 100}, {HEALTH, vitality / 5}};
}

// Nothing for an unknown entry. The level is only noted: strength comes from force, the build and
// the gear. With a force of 1000 and 100 for each part of the build, a pet has 1000 health, 303
// attack and 200 defence before its gear.
std::optional<BattleFighter> fighterOf(const BattleTables& tables, int entry, int level, int force,
                                       const GearValues& gear) {
  const PetTemplate* kind = valueAt(tables.kinds, entry);
  if (!kind) return std::nullopt;
  constexpr int USUAL_SPEED = 300, USUAL_LUCK = 40;
  static const BattleBuild USUAL;
  const BattleBuild* found = valueAt(tables.builds, kind->build);
  const BattleBuild& build = found ? *found : USUAL;
  const int64_t worth = force;  // a server may say any number
  constexpr int FIRST_MONSTER = 3000, LAST_MONSTER = 3999;
  // The unit turns a fraction into the battle's chances, of which CERTAIN is the whole.
  const auto all = [&gear](PetValue value, int own, int unit = 1) {
    return int32_t(std::lround(gear.with(value, own) * unit));
  };
  // Speed and luck are counted in whole points, and a level of gear may bring a tenth of one: how far a pet is on its
  // way to the next point makes it hit critically more often, by what the point is worth.
  constexpr int OF_SPEED = 44, OF_LUCK = 17;
  // With 300 of its own and 300.3 with gear, the speed stays 300, but 0.8 of the way to 300.5,
  // where it rounds up, is done: 0.8 * 44 adds 35 to criticalHits. Without a gain from gear this
  // is 0.
  const auto onItsWay = [&gear](PetValue value, int own) {
    const double rounded = gear.with(value, own) + 0.5;
    return rounded > own + 0.5 ? rounded - std::floor(rounded) : 0;
  };
  const int speed = USUAL_SPEED * build.speed / 100, luck = USUAL_LUCK * build.luck / 100;
  const double finer = OF_SPEED * onItsWay(SPEED, speed) + OF_LUCK * onItsWay(LUCK, luck);
  const bool monster = entry >= FIRST_MONSTER && entry <= LAST_MONSTER;
  return BattleFighter{.type = monster ? OBJECT_TYPE_MONSTER : OBJECT_TYPE_PET,
                       .entry = entry,
                       .level = level,
                       .quality = kind->Quality,
                       .health = std::max(1, all(HEALTH, int(worth * build.health / 100))),
                       .attack = std::max(1, all(ATTACK, int(worth * build.attack / 330))),
                       .defence = all(DEFENCE, int(worth * build.defence / 500)),
                       .speed = all(SPEED, speed),
                       .luck = all(LUCK, luck),
                       .criticalHits = all(CRITICAL_HITS, 0, CERTAIN) + int32_t(std::lround(finer)),
                       .dodging = all(DODGING, 0, CERTAIN),
                       .criticalDamage = all(CRITICAL_DAMAGE, 0, CERTAIN),
                       .scope = kind->AttackScope,
                       .skill = kind->skill(),
                       .ultimate = kind->ultimate()};
}

// Each value counts for what it wins among equals, so that nothing a pet wears makes its matches harder than it helps.
int forceWith(int force, const BattleFighter& bare, const BattleFighter& full) {
  constexpr double STRIKES = 0.4, LASTS = 0.33, SPEED = 0.25;
  const auto part = [](int chance) { return double(chance) / CERTAIN; };
  const auto strikes = [&](const BattleFighter& who) {
    return double(who.attack) * who.attack / (who.attack + bare.defence) *
           (1 + part(criticalChance(who, who.luck)) * part(criticalMore(who)));
  };
  const auto lasts = [&](const BattleFighter& who) {
    return double(who.health) * (bare.attack + who.defence) * (1 + part(dodgeChance(who, who.luck)));
  };
  return int(std::lround(force * std::pow(strikes(full) / strikes(bare), STRIKES) *
                         std::pow(lasts(full) / lasts(bare), LASTS) *
                         std::pow(double(full.speed) / bare.speed, SPEED)));
}

// Place 0 means a reserve. Place 3 gets the combatId 3 on the left and 13 on the right, and
// reserves count from 8 or 18. The search for a free one looks at both sides, so fighters must be
// placed one after another in the same record.
void place(BattleRecord& record, fightSide side, int pos, BattleFighter fighter) {
  constexpr int FIRST_RESERVE = 8;
  fighter.side = side;
  fighter.pos = pos;
  int id = pos ? pos : FIRST_RESERVE;
  const auto taken = [&](int combatId) { return record.fighter(combatId) != nullptr; };
  const int base = side == FIGHT_LEFT ? 0 : 10;
  while (taken(base + id)) ++id;
  fighter.combatId = base + id;
  record.fighters.push_back(std::move(fighter));
}

// Sets only who it is; the fighting values keep their defaults.
BattleFighter wingedHero(int64_t roleId, int model, int level) {
  return {.type = OBJECT_TYPE_HERO, .entry = model, .level = level, .roleId = roleId};
}

// A spirit of level 30 is there from level 30 on, not only above it.
std::vector<int32_t> spiritsAt(const BattleTables& tables, int level) {
  std::vector<int32_t> skills;
  for (const auto& [id, spirit] : tables.spirits)
    if (level >= spirit.level) skills.push_back(id);
  return skills;
}
