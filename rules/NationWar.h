#pragma once

// The nation war's queues: up to three pets that march together and lead one kind of troops, with soldiers and weapons
// of the war base. What such a queue is worth, and how two sides of them fight.

#include <string>
#include <vector>

#include "launch/framework/Fields.h"
#include "rules/Tables.h"

struct BattleTables;
struct PetTemplate;

enum CropsType : int { BU_BING = 1, QIANG_BING, QI_BING, PAO_BING };  // footmen, spearmen, riders, gunners
inline constexpr int CROPS_TYPES = 4;
inline constexpr int WAR_PETS = 3;                // the places of a queue
inline constexpr int GZ_MAX_ADD_SOLDIERS = 5000;  // in one queue

// A point of the nation war's maps: a city's by area and number, or the world's by x and y.
enum WarPointKind : int32_t { CITY_POINT = 1, WORLD_POINT };
struct WarPoint {
  WarPointKind kind = CITY_POINT;
  int32_t a = 0, b = 0;
  FIELDS(kind, a, b)
  auto operator<=>(const WarPoint&) const = default;
};
inline constexpr WarPoint NO_POINT{WarPointKind(0)};

// How well somebody leads each kind of troops, by kind: 5 is the best, and 0 means not at all.
using CropsGrades = std::vector<int32_t>;
const char* cropsGradeText(int grade);  // "S" to "D"
CropsGrades getPetCropsValue(const PetTemplate& pet);
CropsGrades withRune(CropsGrades own, const CropsGrades& rune);  // it teaches nobody a new kind
CropsGrades bestOf(const std::vector<CropsGrades>& pets);
std::vector<int> topCrops(const CropsGrades& best);  // the kinds that they lead best

// What the war base makes.
struct GuoZhanWeaponConfig {
  static constexpr int PARTS = 1, WEAPONS = 2;  // the kinds; queues carry the second
  struct Part {
    int32_t Index = 0, count = 0;  // of the first kind
    FIELDS(Index, count)
  };
  struct Materials {
    double Food = 0, Wood = 0, Mineral = 0, Money = 0;
    FIELDS(Food, Wood, Mineral, Money)
  };
  struct Shares {
    double HP = 0, Attack = 0, Speed = 0;
    FIELDS(HP, Attack, Speed)
  };
  int EType = WEAPONS, Index = 1;
  int cropsType = 0;  // who carries it; 0: each kind of troops has three of them, by their `Index`
  std::string name, icon, content;
  double Time = 0;     // seconds for one
  Materials Material;  // for one, too
  std::vector<Part> HalfFinish;
  int NeedLevel = 0;  // of the workshop
  Shares Effect;      // what it adds
  FIELDS(EType, Index, cropsType, name, icon, content, Time, Material, HalfFinish, NeedLevel, Effect)

  bool isFor(int troops) const { return (cropsType ? cropsType : (Index + 2) / 3) == troops; }
};
inline const std::vector<GuoZhanWeaponConfig>& warWeapons() {
  return tableRows<GuoZhanWeaponConfig>("NationWar/GuoZhanWeaponConfig.csv");
}
const GuoZhanWeaponConfig* warProduct(int kind, int index);  // nothing for an unknown one
inline const GuoZhanWeaponConfig* warWeapon(int index) { return warProduct(GuoZhanWeaponConfig::WEAPONS, index); }
std::vector<const GuoZhanWeaponConfig*> getSoldierEquipByType(int cropsType);

// The figures of a queue. Its strength, the troops that the pets lead, grows back by itself; soldiers and weapons
// come from the base and do not.
struct WarFightData {
  int32_t attack = 0, curHP = 0, maxHP = 0, level = 0;
  int64_t lastUpdateTime = 0;  // when cropsNum was taken
  int32_t cropsType = BU_BING, cropsNum = 0, cropsMaxNum = 0;
  int32_t soldierLevel = 1, soldierCount = 0, equipIndex = 0, equipCount = 0;  // no weapon: index 0
  FIELDS(attack, curHP, maxHP, level, lastUpdateTime, cropsType, cropsNum, cropsMaxNum, soldierLevel, soldierCount,
         equipIndex, equipCount)

  bool isKnown() const { return maxHP > 0 && cropsMaxNum > 0; }
  int hpOfTroop() const { return isKnown() ? maxHP / cropsMaxNum : 0; }
  int weaponAttack() const;
  int weaponHP() const;               // for each of the troops
  int strength() const;               // by the hit points, when the figures are fresh
  int strengthAt(int64_t now) const;  // grown back since they were taken
  void setStrength(int crops, int64_t now);

  static constexpr int GROWS = 55;  // in a minute
};

// A queue and whose it is, as every player sees it.
struct WarQueue {
  int64_t id = 0;  // 0: nobody's, who only guard a place
  std::string name;
  int32_t level = 1, body = 0;
  int32_t serverId = 0;        // his home
  std::string serverID;        // written before his name, where players of several servers meet
  std::string facName;         // his legion
  std::vector<int32_t> queue;  // pets by place, 0 for none
  WarFightData fightData;
  FIELDS(id, name, level, body, serverId, serverID, facName, queue, fightData)
};

// What the lineup editor hands out, and an order carries.
struct WarOrder {
  std::vector<int32_t> fightQueue;  // pets by place, 0 for none
  int32_t crops = BU_BING, soldierCount = 0, equipIndex = 0, equipCount = 0;
  FIELDS(fightQueue, crops, soldierCount, equipIndex, equipCount)

  static constexpr int moreWeapons = 5000;  // than soldiers, whom the pets' own troops help to carry them
  bool canCarryArms() const;                // the weapons are made for these troops, and not too many
};

// The figures of a queue that sets out with all its strength: what its pets are worth together, how well they lead
// the troops, and how well these are trained.
WarFightData fightDataOf(const WarOrder& order, int64_t attack, int64_t health, int level, int cropsGrade,
                         int soldierLevel, int64_t now);

// --- how queues fight

enum WarSide : int { ATTACK_SIDE = 1, DEFENCE_SIDE };
enum WarCode : int {
  CODE_ATTACK = 1,
  CODE_LIANJI,
  CODE_ANGYANG,
  CODE_XUANYUN,
  CODE_HUDUN,
  CODE_SHIXUE,
  CODE_ZHANGU,
  CODE_FANPU,
  CODE_ZUZHOU,
  CODE_FANJI,
  CODE_ZHANZHEN,
  CODE_SHIJIU,
  CODE_QICHANG,
  CODE_NUHOU,
  SKILL_RUODIAN = 20,
  SKILL_MIANYI,
  SKILL_CHONGFENG,
  SKILL_TOUXI,
  SKILL_SHENGXIN,
};
constexpr bool isForOwnSide(WarCode code) {
  return code == CODE_ANGYANG || code == CODE_HUDUN || code == CODE_SHIJIU || code == SKILL_MIANYI ||
         code == SKILL_SHENGXIN;
}
// One line of a report.
struct WarAction {
  WarSide side = ATTACK_SIDE;
  WarCode code = CODE_ATTACK;
  int32_t attacker = 0, target = 0;  // pets; 0 for those who guard a place
  int32_t damage = 0;
  FIELDS(side, code, attacker, target, damage)
};
using WarRound = std::vector<WarAction>;

struct WarOutcome {
  bool attackWon = false;
  std::vector<WarRound> fightList;
};
// One against one until a side has nobody left. Every queue keeps what the fight has left of it: strength, soldiers and
// weapons. Without defenders the attackers just walk in.
WarOutcome fightQueues(const BattleTables& tables, std::vector<WarQueue>& attackers, std::vector<WarQueue>& defenders,
                       uint32_t seed, int64_t now);
