#pragma once

// The hero's base in the nation war: its buildings, what they make, and all that he keeps there. Client and realm work
// out the same figures and refuse the same orders; the realm's word counts.

#include <string>
#include <vector>

#include "rules/NationWar.h"

struct WarBase;

// What something takes, or gives.
struct WarCost {
  int64_t Food = 0, Wood = 0, Mineral = 0, Money = 0, Point = 0;  // Money: shells
  int64_t time = 0;                                               // seconds
  FIELDS(Food, Wood, Mineral, Money, Point, time)
};

// A building, a training or another thing that has to have reached a level first.
struct WarNeed {
  int32_t id = 0, level = 1;
  FIELDS(id, level)
};

// --- the tables

enum WarBuildType : int {
  WAR_BARRACKS = 1,
  WAR_RUNE_HALL,
  WAR_TRAINING,
  WAR_FARM,
  WAR_LUMBER_YARD,  // nobody can build one yet
  WAR_MINE,
  WAR_WORKSHOP,
};
inline constexpr int WAR_BUILD_TYPES = 7;

// A building at a level, and what it takes to get there.
struct GuoZhanBuildConfig {
  static constexpr int maxLevel = 5;
  int btype = WAR_FARM, level = 1;
  std::string content;
  int Food = 0, Wood = 0, Mineral = 0, Money = 0, Point = 0;
  std::vector<WarNeed> limit;  // other buildings
  int FullTime = 0;            // the store is full after so many seconds
  struct Production {
    int speed = 0;  // in 300 seconds, on average
    FIELDS(speed)
  } Effect;
  int time = 60, soldiers = 5000;  // how long it takes, and who finds room in barracks
  FIELDS(btype, level, content, Food, Wood, Mineral, Money, Point, limit, FullTime, Effect, time, soldiers)

  WarCost need() const { return {Food, Wood, Mineral, Money, Point, time}; }

  int64_t producedIn(int64_t seconds) const;  // slowly at first, then faster
};

struct GuoZhanRuneConfig {
  int soldierType = BU_BING, runeType = 1;
  std::string quality, icon, nameStr, content;
  int Level = 1;              // its place among those of its troops, who are studied one after the other
  WarCost makeNeed, useNeed;  // to study it, and to make one
  int BuildLevel = 0;
  CropsGrades Effect;
  FIELDS(soldierType, runeType, quality, icon, nameStr, content, Level, makeNeed, useNeed, BuildLevel, Effect)
};

struct GuoZhanTrainConfig {
  int Name = 0, level = 1;
  int rank = 1;  // the group in which it stands
  std::string icon, nameStr, buildContent;
  WarCost makeNeed;
  std::vector<WarNeed> Condition;  // other trainings
  int BuildLevel = 0;
  FIELDS(Name, level, rank, icon, nameStr, buildContent, makeNeed, Condition, BuildLevel)
};

// A level of a kind of troops.
struct GuoZhanUpgradeConfig {
  int Name = BU_BING, Level = 1;
  std::string nameStr, icon;
  std::vector<WarNeed> Condition;  // trainings
  FIELDS(Name, Level, nameStr, icon, Condition)
};

// What war gems buy.
struct GuoZhanBuyResourceConfig {
  int Index = 0, Diamond = 0;
  std::string name, content, icon;
  WarCost gives;
  int parts = 0;  // half-finished ones, of the first kind
  FIELDS(Index, Diamond, name, content, icon, gives, parts)
};

const GuoZhanBuildConfig* warBuild(int btype, int level);
// The next level of a building, while it gives something: nothing once no rune, weapon, training or other building
// wants a higher one.
const GuoZhanBuildConfig* warBuildAbove(int btype, int level);
const GuoZhanRuneConfig* warRune(int soldierType, int runeType);
const GuoZhanTrainConfig* warTraining(int index, int level);
const GuoZhanUpgradeConfig* warUpgrade(int soldierType, int level);
const std::vector<GuoZhanRuneConfig>& warRunes();
const std::vector<GuoZhanTrainConfig>& warTrainings();
const std::vector<GuoZhanBuyResourceConfig>& warPacks();
WarCost weaponCost(const GuoZhanWeaponConfig& weapon, int units);
WarCost callCost(int soldiers);  // a second and one food for every two of them

// --- what a hero has

enum WarBuildStage : int { WAR_PLANNED = 1, WAR_IN_PROGRESS, WAR_FINISHED };

struct WarBuilding {
  int32_t num = 0;  // the place where it stands, from 1 on
  WarBuildType btype = WAR_FARM;
  WarBuildStage stage = WAR_PLANNED;
  int32_t level = 0;         // 0 while it is built
  int64_t finishTime = 0;    // of what goes on
  int64_t resStartTime = 0;  // since when its store fills; 0: nothing is made
  FIELDS(num, btype, stage, level, finishTime, resStartTime)

  int shownLevel() const { return std::max(level, 1); }
  const GuoZhanBuildConfig& config() const;
  bool isResBuild() const { return btype >= WAR_FARM && btype <= WAR_MINE; }
  int64_t produced(int64_t now) const { return resStartTime ? config().producedIn(now - resStartTime) : 0; }
  bool isFull(int64_t now) const { return resStartTime && now - resStartTime >= config().FullTime; }
};

enum class WarWork { Recruit = 1, Train, Study, MakeRune, MakeWeapon, Heal };

// What a building works on, one thing at a time.
struct WarJob {
  int32_t num = 0;  // where; 0: the wounded need no building
  WarWork work = WarWork::Recruit;
  int32_t kind = 0, index = 0, count = 1;
  int64_t finishTime = 0;
  FIELDS(num, work, kind, index, count, finishTime)
};

// So many of a thing that has a kind: runes and troops, weapons and parts.
struct WarStock {
  int32_t kind = 0, index = 0, count = 0;
  FIELDS(kind, index, count)
};
struct WarPetRune {
  int32_t pet = 0, soldierType = 0, runeType = 0;
  FIELDS(pet, soldierType, runeType)
};

enum class WarAsk {
  Look,
  StartBuild,  // kind: the type
  LevelUp,
  Destroy,
  Collect,
  AddBuildList,  // one more builder; count: the price that the player agreed to
  FastFinish,    // whatever goes on there
  CallSoldiers,  // count; kind 1: at once, for points
  TrainUp,       // index
  SoldierUp,     // kind: the troops
  StudyRune,     // kind and index
  MakeRune,
  AllocRune,  // num: the pet
  MakeWeapon,
  ChangeGem,  // count: diamonds
  ExchangeRes,
};
struct WarBaseOrder {
  WarAsk ask = WarAsk::Look;
  int32_t num = 0, kind = 0, index = 0, count = 0;
  FIELDS(ask, num, kind, index, count)
};

struct WarBase {
  static constexpr int slots = 16, mostCalled = 40000, unitsOfWeapons = 100, mostWeapons = 10000;
  static constexpr int mostQueuesBought = 2, leastGems = 10, mostGems = 5000;
  static constexpr int MAX_MOVE_VALUE = 18;        // moves on the map of the nation war
  static constexpr int64_t pointGrows = 4 * 3600;  // while there are fewer
  static constexpr int64_t pointTime = 7200;       // that one point is worth

  int64_t foodNum = 0, woodNum = 0, mineralNum = 0, shell = 0;
  int64_t point = 0;           // what marches cost too
  int64_t lastUpdateTime = 0;  // when a point grew back
  int64_t gemNum = 0, soldier = 0;
  int32_t addBuildList = 0;
  std::vector<WarBuilding> builds;
  std::vector<WarJob> jobs;
  std::vector<WarStock> weapons, runes;  // runes by the troops that they are for
  std::vector<WarPetRune> petRunes;
  std::vector<WarNeed> trainings;  // what was learned
  std::vector<int32_t> studied = std::vector<int32_t>(CROPS_TYPES), upgrades = std::vector<int32_t>(CROPS_TYPES);
  FIELDS(foodNum, woodNum, mineralNum, shell, point, lastUpdateTime, gemNum, soldier, addBuildList, builds, jobs,
         weapons, runes, petRunes, trainings, studied, upgrades)

  const WarBuilding* building(int num) const { return findBy(builds, &WarBuilding::num, num); }
  const WarJob* jobAt(int num) const { return findBy(jobs, &WarJob::num, num); }
  const WarJob* jobOn(WarWork work, int kind, int index, int num = 0) const;  // num: in that building alone
  int64_t endOf(int num) const;                                               // of whatever goes on there; 0: nothing
  WarCost speedUpPrice(int num, int64_t seconds) const;                       // to have it at once
  int inProgress() const;
  int buildQueues() const { return 1 + addBuildList; }
  int queuePrice() const { return addBuildList ? 1500 : 500; }  // of the next one
  int levelOf(int btype) const;                                 // of the best one; 0: there is none
  int trained(int index) const;
  int weaponsOf(int kind, int index) const;
  int runesOf(int soldierType, int runeType) const;
  const GuoZhanRuneConfig* runeOf(int pet) const;
  int64_t getCanSaveSoldierMaxCount() const;
  int64_t room() const;  // for more soldiers; below 0 when too many have come home

  // Why an order is refused, as the number of a server result; 0: it is not.
  int checkBuildings(const std::vector<WarNeed>& needed) const;
  int checkCanTrain(int index) const;  // as other trainings go
  int checkCanSoldierUp(int soldierType) const;
  int checkCost(const WarCost& cost) const;

  // --- for the realm

  void settle(int64_t now);                          // what has ended until then
  int obey(const WarBaseOrder& order, int64_t now);  // 0: it is done, and paid for; else nothing has changed
  void gain(const WarCost& gift);
  bool takeArms(int soldiers, int weapon, int count);  // for a queue that sets out: all, or nothing
  void giveBack(int soldiers, int weapon, int count);
  void wound(int soldiers, int64_t now);  // they come back to the base when they are well

 private:
  int checkTrainings(const std::vector<WarNeed>& needed) const;
  static WarStock& stockOf(std::vector<WarStock>& all, int kind, int index);  // made when there is none
  struct Orders;
  void finish(const WarJob& job);
};

// The price in shells for what would take so long.
constexpr int64_t getTimeNeedGem(int64_t seconds) { return (seconds + 59) / 60; }
constexpr int64_t pointsFor(int64_t seconds) { return (seconds + WarBase::pointTime - 1) / WarBase::pointTime; }

// What a price is made of, where it is kept, and what the player reads of it.
struct WarResource {
  int64_t WarCost::* cost;
  int64_t WarBase::* stock;
  double GuoZhanWeaponConfig::Materials::* ofWeapon;  // for one unit
  const char *lineKey, *shortKey;
};
inline constexpr WarResource WAR_RESOURCES[] = {
    {&WarCost::Food, &WarBase::foodNum, &GuoZhanWeaponConfig::Materials::Food, "NATIONWAR_BUILD_CONTENT9",
     "NATIONWAR_BUILD_CONTENT21"},
    {&WarCost::Wood, &WarBase::woodNum, &GuoZhanWeaponConfig::Materials::Wood, "NATIONWAR_BUILD_CONTENT10",
     "NATIONWAR_BUILD_CONTENT22"},
    {&WarCost::Mineral, &WarBase::mineralNum, &GuoZhanWeaponConfig::Materials::Mineral, "NATIONWAR_BUILD_CONTENT11",
     "NATIONWAR_BUILD_CONTENT23"},
    {&WarCost::Money, &WarBase::shell, &GuoZhanWeaponConfig::Materials::Money, "NATIONWAR_BUILD_CONTENT43",
     "NATIONWAR_BUILD_CONTENT42"},
    {&WarCost::Point, &WarBase::point, nullptr, "GLOBAL_NATION_WAR_CONTENT4", "NATIONWAR_BUILD_CONTENT38"},
};
