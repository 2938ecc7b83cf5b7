#pragma once

#include <string>
#include <vector>

#include "engine/core/Find.h"
#include "launch/framework/Fields.h"

// The pet templates; monsters have the same shape. The practice realm reads the same tables.
inline constexpr int MOST_STARS = 5;
inline int charmsForStar(int star) { return 2 * star; }  // to reach that star
inline int forceWithNextStar(int force) { return force + force * 12 / 100; }

struct PetTemplate {
  int entry = 0;
  std::string Name;
  int Quality = 1, model = 0;
  std::string action = "attack";  // of the model, when it strikes
  int AttackScope = 0;            // whom it hits: a lineup stands in this order
  std::string des, monologue;     // how that reads, and what it says before a battle
  int charm = 0;                  // the item that wakes its next star
  std::vector<int> SkillList;     // how it strikes, and its ultimate
  int build = 1;                  // how its strength is shared out
  std::string lostTips;           // what it says after a lost battle
  FIELDS(entry, Name, Quality, model, action, AttackScope, des, monologue, charm, SkillList, build, lostTips)

  int skill() const { return engine::entryOr(SkillList, 0, 1); }
  int ultimate() const { return engine::entryOr(SkillList, 1, 0); }  // 0: it has none
};

// How a pet grows beside its level and its stars.
enum class PetGrowth { Bond = 1, Awakening };

// What a level of its bond with the hero opens.
struct PetLinkAwake {
  int entry = 0, level = 0, magicStone = 0;  // the slot: FIRST_MAGIC_STONE and up
  FIELDS(entry, level, magicStone)
};
inline constexpr int FIRST_MAGIC_STONE = 1100;
