#pragma once

// The gems in the sockets of legend gear: which fit, what opens a socket, and what they give.

#include <array>
#include <functional>
#include <set>

#include "rules/Bonus.h"
#include "rules/Prize.h"
#include "rules/Tables.h"
#include "rules/equip/EquipBuild.h"

enum GemKind : int {
  ITEM_SUB_TYPE_EQUIP_ATT_STONE = 1,
  ITEM_SUB_TYPE_EQUIP_HP_STONE,
  ITEM_SUB_TYPE_EQUIP_DEF_STONE,
  ITEM_SUB_TYPE_EQUIP_NDEF_STONE,
  ITEM_SUB_TYPE_EQUIP_SPEED_STONE,
  ITEM_SUB_TYPE_EQUIP_CRITICAL_STONE,
  ITEM_SUB_TYPE_EQUIP_CRI_ATT_STONE,
  ITEM_SUB_TYPE_EQUIP_NCRI_STONE,
  ITEM_SUB_TYPE_EQUIP_DODGE_STONE,
  ITEM_SUB_TYPE_EQUIP_BOUND_STONE,
  ITEM_SUB_TYPE_EQUIP_SILENT_STONE,
  ITEM_SUB_TYPE_EQUIP_NSILENT_STONE,
  ITEM_SUB_TYPE_EQUIP_DECRI_STONE,
  ITEM_SUB_TYPE_EQUIP_SKILL_STONE,
  ITEM_SUB_TYPE_EQUIP_LOCK_STONE,
  ITEM_SUB_TYPE_EQUIP_SPECIAL_STONE1,  // from here on they fit the last socket alone
  ITEM_SUB_TYPE_EQUIP_SPECIAL_STONE2,
};
// From here on the workshop sets and joins them, in the order in which it shows them.
inline constexpr GemKind FIRST_GEM = ITEM_SUB_TYPE_EQUIP_DEF_STONE;

inline constexpr int SPECIAL_SOCKET = 7;
inline constexpr int OffRmbGold = 20;                                             // diamonds for each gem taken out
inline constexpr std::array opEquipStarToStoneCount{0, 3, 4, 6, SPECIAL_SOCKET};  // by the grade of legend

struct GemConfig {
  int entry = 0, kind = 0, level = 1;
  std::vector<Bonus> effects;  // pairs of an attribute and its value
  FIELDS(entry, kind, level, effects)
  bool isSpecial() const { return kind >= ITEM_SUB_TYPE_EQUIP_SPECIAL_STONE1; }
  bool fits(int socket) const { return kind >= FIRST_GEM && isSpecial() == (socket == SPECIAL_SOCKET); }
};

struct StoneCompounds {
  int source = 0, entryId = 0, funds = 0, rate = 0;
  std::vector<Prize> material;  // pairs of an item and its count
  FIELDS(source, entryId, funds, rate, material)
  // How many merges can be tried at once, even if every one works. One that fails uses up less.
  int tries(int64_t coins, const std::function<int64_t(int entry)>& held) const;
};

struct GemSocket {
  int socket = 0;
  engine::Value condition;  // pairs of a kind and its value
  std::string info;
  FIELDS(socket, condition, info)
};

// What resonates: the gear of a pet, the gems in one piece, the gear of the companion spirit and that of the mounts.
enum EquipResonateType : int {
  resonateEquipStar = 1,
  resonateEnhanceLevel = 2,
  resonateWords = 3,
  resonateStone = 4,
  resonatePromote = 5,
  resonateStoneEx = 7,
  resonateFairyEnhanceLevel = 12,
  resonateRideEquipStar = 21,
  resonateRideEnhanceLevel = 22,
};
struct GemResonance {
  int kind = 0, resonateIndex = 0;  // what all of them have to reach
  std::vector<Bonus> effect;        // pairs of an attribute and its value
  FIELDS(kind, resonateIndex, effect)
};

struct GemRules {
  GemRules();

  const GemConfig* gem(int entry) const { return valueAt(gems, entry); }
  std::vector<const GemConfig*> ofKind(int kind) const;  // by level
  std::set<int> kindsIn(const std::vector<int32_t>& set) const;
  // What the gems of one piece reach together: steps for six of them, or for the best three.
  std::vector<const GemResonance*> reached(const std::vector<int32_t>& set) const;

  const std::map<int, GemConfig> gems;
  const std::map<int, StoneCompounds> compounds;  // by the gem that is joined
  const std::map<int, GemSocket> sockets;         // those that ask for something
  const std::map<int, std::map<int, GemResonance>> resonances;
};
