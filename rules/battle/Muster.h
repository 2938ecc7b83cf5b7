#pragma once

#include <array>

#include "rules/battle/Record.h"
#include "rules/battle/Tables.h"

// What a pet is worth in a battle, as the tables number it. The last three are shares: 0.05 reads "5%".
enum PetValue : int { ATTACK = 1, DEFENCE, HEALTH, SPEED, LUCK, CRITICAL_HITS, DODGING, CRITICAL_DAMAGE, PET_VALUES };

// What gear and gifts add to a pet, exactly as players read it.
class GearValues {
 public:
  void add(int value, double more);  // nothing for an unknown value
  template <class Pairs>             // of a value and how much of it
  void add(const Pairs& pairs) {
    for (const auto& [value, more] : pairs) add(value, more);
  }
  void raise(int value, double share);  // of all that the pet has: 0.05 for "+5%"
  double with(PetValue value, double own) const { return (own + more_[value]) * (1 + share_[value]); }

 private:
  std::array<double, PET_VALUES> more_{}, share_{};
};

// What the attributes of the companion spirit and of the wings are worth to every pet.
std::map<int, double> giftsOfAttributes(double might, double intellect, double agility, double vitality);

// A pet or monster of that strength; nothing for an unknown entry.
std::optional<BattleFighter> fighterOf(const BattleTables& tables, int entry, int level, int force,
                                       const GearValues& gear = {});

// A fighter's chances with his luck and his gear, out of CERTAIN. A formation may have raised the luck.
constexpr int criticalChance(const BattleFighter& who, int luck) { return 500 + luck * 100 / 6 + who.criticalHits; }
constexpr int dodgeChance(const BattleFighter& who, int luck) { return 200 + luck * 5 + who.dodging; }
constexpr int counterChance(int luck) { return 600 + luck * 100 / 12; }
constexpr int criticalMore(const BattleFighter& who) { return 5000 + who.criticalDamage; }  // of a usual hit's damage

// The strength of a fighter as a player reads it: `force`, which made the bare one, and what gear and the like add.
int forceWith(int force, const BattleFighter& bare, const BattleFighter& full);

// Puts a fighter into a record: at place 1 to 6, on the wings' place, or among the reserves (0).
void place(BattleRecord& record, fightSide side, int pos, BattleFighter fighter);

// The hero himself, who flies behind his pets and whom nobody can strike.
BattleFighter wingedHero(int64_t roleId, int model, int level);

// What a hero's wings can do at that level.
std::vector<int32_t> spiritsAt(const BattleTables& tables, int level);
