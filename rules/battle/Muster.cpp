#include "rules/battle/Muster.h"

#include <algorithm>

void GearValues::add(int attribute, int value) {
  int32_t* const values[] = {&attack, &defence, &health, &speed, &luck};
  if (attribute >= 1 && attribute <= 5) *values[attribute - 1] += value;
}

std::optional<BattleFighter> fighterOf(const BattleTables& tables, int entry, int level, int force,
                                       const GearValues& gear) {
  const PetTemplate* kind = valueAt(tables.kinds, entry);
  if (!kind) return std::nullopt;
  static const BattleBuild USUAL;
  const BattleBuild* found = valueAt(tables.builds, kind->build);
  const BattleBuild& build = found ? *found : USUAL;
  constexpr int FIRST_MONSTER = 3000, LAST_MONSTER = 3999;
  const bool monster = entry >= FIRST_MONSTER && entry <= LAST_MONSTER;
  return BattleFighter{.type = monster ? OBJECT_TYPE_MONSTER : OBJECT_TYPE_PET,
                       .entry = entry,
                       .level = level,
                       .quality = kind->Quality,
                       .health = std::max(1, force * build.health / 100 + gear.health * 2),
                       .attack = std::max(1, force * build.attack / 330 + gear.attack),
                       .defence = force * build.defence / 500 + gear.defence,
                       .speed = build.speed + gear.speed,
                       .luck = 20 * build.luck / 100 + gear.luck / 2,
                       .scope = kind->AttackScope,
                       .skill = kind->skill,
                       .ultimate = kind->ultimate};
}

int strengthOf(int force, const BattleFighter& bare, const BattleFighter& full) {
  const auto more = [&](int32_t BattleFighter::*value) { return full.*value - bare.*value; };
  // A point of force gives all three of these, see above.
  const double usual =
      (more(&BattleFighter::health) + more(&BattleFighter::attack) * 3.3 + more(&BattleFighter::defence) * 5) / 3;
  return force + int(usual) + more(&BattleFighter::speed) + more(&BattleFighter::luck);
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
