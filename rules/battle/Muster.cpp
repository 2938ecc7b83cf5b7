#include "rules/battle/Muster.h"

#include <algorithm>
#include <cmath>

void GearValues::add(int value, double more) {
  if (value >= ATTACK && value < PET_VALUES) more_[size_t(value)] += more;
}
void GearValues::raise(int value, double share) {
  if (value >= ATTACK && value < PET_VALUES) share_[size_t(value)] += share;
}

std::map<int, double> giftsOfAttributes(double might, double intellect, double agility, double vitality) {
  return {{ATTACK, might / 10}, {DEFENCE, intellect / 10}, {SPEED, agility / 100}, {HEALTH, vitality / 5}};
}

std::optional<BattleFighter> fighterOf(const BattleTables& tables, int entry, int level, int force,
                                       const GearValues& gear) {
  const PetTemplate* kind = valueAt(tables.kinds, entry);
  if (!kind) return std::nullopt;
  constexpr int USUAL_LUCK = 40;
  static const BattleBuild USUAL;
  const BattleBuild* found = valueAt(tables.builds, kind->build);
  const BattleBuild& build = found ? *found : USUAL;
  constexpr int FIRST_MONSTER = 3000, LAST_MONSTER = 3999;
  const auto all = [&gear](PetValue value, int own, int unit = 1) {
    return int32_t(std::lround(gear.with(value, own) * unit));
  };
  const bool monster = entry >= FIRST_MONSTER && entry <= LAST_MONSTER;
  return BattleFighter{.type = monster ? OBJECT_TYPE_MONSTER : OBJECT_TYPE_PET,
                       .entry = entry,
                       .level = level,
                       .quality = kind->Quality,
                       .health = std::max(1, all(HEALTH, force * build.health / 100)),
                       .attack = std::max(1, all(ATTACK, force * build.attack / 330)),
                       .defence = all(DEFENCE, force * build.defence / 500),
                       .speed = all(SPEED, build.speed),
                       .luck = all(LUCK, USUAL_LUCK * build.luck / 100),
                       .criticalHits = all(CRITICAL_HITS, 0, CERTAIN),
                       .dodging = all(DODGING, 0, CERTAIN),
                       .criticalDamage = all(CRITICAL_DAMAGE, 0, CERTAIN),
                       .scope = kind->AttackScope,
                       .skill = kind->skill(),
                       .ultimate = kind->ultimate()};
}

int forceWith(int force, const BattleFighter& bare, const BattleFighter& full) {
  const auto part = [](int chance) { return double(chance) / CERTAIN; };
  const auto lasts = [&](const BattleFighter& who) { return 1 + part(dodgeChance(who, who.luck)); };
  const auto strikes = [&](const BattleFighter& who) {
    return 1 + part(criticalChance(who, who.luck)) * part(criticalMore(who));
  };
  // A point of force gives all three of these, see above.
  const double health = full.health * lasts(full) / lasts(bare) - bare.health,
               attack = full.attack * strikes(full) / strikes(bare) - bare.attack;
  return force + int((health + attack * 3.3 + (full.defence - bare.defence) * 5) / 3) + full.speed - bare.speed;
}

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

BattleFighter wingedHero(int64_t roleId, int model, int level) {
  return {.type = OBJECT_TYPE_HERO, .entry = model, .level = level, .roleId = roleId};
}

std::vector<int32_t> spiritsAt(const BattleTables& tables, int level) {
  std::vector<int32_t> skills;
  for (const auto& [id, spirit] : tables.spirits)
    if (level >= spirit.level) skills.push_back(id);
  return skills;
}
