// The queues of the nation war: what they are worth, and how they fight.

#include <gtest/gtest.h>

#include "realm/fight/Fight.h"
#include "rules/NationWar.h"

namespace {

// Attack alone sets what a queue is worth here, since its hit points are four times that. Soldiers
// carry one weapon of index 8 each, and without soldiers the number of weapons is 0 as well.
WarQueue queueOf(int64_t id, int attack, int soldiers = 0) {
  WarQueue queue{.id = id, .name = "Rowan", .queue = {101, 124, 113}};
  const WarOrder order{queue.queue, QI_BING, soldiers, 8, soldiers};
  queue.fightData = fightDataOf(order, attack, attack * 4, 40, 4, 1, 0);
  return queue;
}

TEST(WarFigures, StrengthGrowsBackByTheMinute) {
  WarFightData data{.maxHP = 10000, .lastUpdateTime = 1000, .cropsNum = 100, .cropsMaxNum = 2000};
  const struct {
    int64_t after;
    int strength;
  } CASES[] = {{-50, 100}, {59, 100}, {119, 155}, {120, 210}, {1800, 1750}, {2400, 2000}};
  // Whole minutes count, at 55 each: 119 seconds give 155, 120 give 210. After 2400 seconds 100 +
  // 40 * 55 would be 2300, so the maximum of 2000 holds. A time before the last update takes
  // nothing away.
  for (const auto& [after, strength] : CASES) EXPECT_EQ(data.strengthAt(1000 + after), strength) << after;
  // Strength follows the hit points that are left: 3333 of 10000 make 666.6 of 2000, rounded down.
  data.curHP = 3333;
  EXPECT_EQ(data.strength(), 666);
}

TEST(WarFigures, WeaponsAddTheirShareOfAFullLoad) {
  WarFightData data{.attack = 10000, .maxHP = 50000, .cropsMaxNum = 1000, .equipIndex = 6};  // 3% and 12%
  EXPECT_EQ(data.weaponAttack() + data.weaponHP(), 0);
  data.equipCount = 2500;
  // 12% of 10000 would be 1200, and 2500 weapons count as half a load.
  EXPECT_EQ(data.weaponAttack(), 600);
  // Half of 3% of a troop's 50 is 0.75, which must not be cut down to 0.
  EXPECT_EQ(data.weaponHP(), 1);  // of 50
  // An index that names no weapon adds nothing, and empty figures give 0 instead of a division by
  // zero.
  data.equipIndex = 99;
  EXPECT_EQ(data.weaponAttack() + data.weaponHP() + WarFightData().hpOfTroop() + WarFightData().strength(), 0);
}

TEST(WarFigures, WeaponsThatNameNoTroopsAreSharedAmongThem) {
  for (int crops = BU_BING; crops <= CROPS_TYPES; ++crops) {
    std::vector<int> carried;
    // Only the index is filled in, so the kind of troops must follow from it: three weapons in a
    // row, such as 4, 5 and 6 for kind 2.
    for (int index = 1; index <= 12; ++index)
      if (GuoZhanWeaponConfig{.Index = index}.isFor(crops)) carried.push_back(index);
    EXPECT_EQ(carried, (std::vector{3 * crops - 2, 3 * crops - 1, 3 * crops}));
  }
}

TEST(WarFigures, AQueueCarriesItsOwnWeaponsAndNotTooMany) {
  // The limit is 5000 and one more for each soldier, so 100 soldiers allow 5100. The kind of
  // weapon matters once there is at least one: none of a foreign kind is still a valid order.
  const struct {
    int crops, soldiers, weapon, count;
    bool can;
  } CASES[] = {{QI_BING, 100, 8, 5100, true}, {QI_BING, 100, 8, 5101, false}, {BU_BING, 100, 8, 1, false},
               {BU_BING, 0, 2, 5000, true},   {BU_BING, 0, 0, 0, true},       {BU_BING, 0, 8, 0, true}};
  for (const auto& [crops, soldiers, weapon, count, can] : CASES)
    EXPECT_EQ((WarOrder{{101, 0, 0}, crops, soldiers, weapon, count}.canCarryArms()), can) << weapon << " " << count;
}

TEST(WarFigures, ARuneRaisesWhatAPetCanDoAndTeachesNothingNew) {
  // The higher of two grades counts, but a 0 of the pet stays 0 whatever the rune says.
  EXPECT_EQ(withRune({3, 0, 5, 2}, {4, 4, 4, 2}), (CropsGrades{4, 0, 5, 2}));
  // The best of both pets is {3, 4, 4, 2}. Kinds are counted from 1, and a tie names both.
  EXPECT_EQ(topCrops(bestOf({{3, 0, 4, 0}, {1, 4, 0, 2}})), (std::vector{2, 3}));
  EXPECT_TRUE(topCrops(bestOf({})).empty());
  for (const auto& [entry, pet] : realm::battleTables().kinds) {
    const CropsGrades grades = getPetCropsValue(pet);
    for (const int grade : grades) EXPECT_TRUE(grade >= 0 && grade <= 5) << entry;
    EXPECT_EQ(topCrops(grades).size(), 1u) << entry;
  }
}

TEST(WarFight, TheStrongerQueueWinsAndBothPayForIt) {
  std::vector<WarQueue> strong{queueOf(1, 20000, 1000)}, weak{queueOf(2, 12000), queueOf(3, 5000)};
  const WarOutcome outcome = fightQueues(realm::battleTables(), strong, weak, 7, 0);
  EXPECT_TRUE(outcome.attackWon);
  const WarFightData& left = strong[0].fightData;
  EXPECT_TRUE(left.cropsNum > 0 && left.cropsNum < left.cropsMaxNum) << left.cropsNum;
  EXPECT_TRUE(left.soldierCount > 0 && left.soldierCount < 1000) << left.soldierCount;
  for (const WarQueue& beaten : weak) EXPECT_EQ(beaten.fightData.cropsNum + beaten.fightData.soldierCount, 0);
  ASSERT_FALSE(outcome.fightList.empty());
  for (const WarRound& round : outcome.fightList)
    for (const WarAction& action : round) EXPECT_TRUE(action.target && action.damage >= 0);

  // A fight writes its losses into the queues it is given, so repeating it with the same seed
  // needs fresh ones.
  std::vector<WarQueue> again{queueOf(1, 20000, 1000)}, them{queueOf(2, 12000), queueOf(3, 5000)};
  fightQueues(realm::battleTables(), again, them, 7, 0);
  EXPECT_EQ(again[0].fightData.cropsNum, left.cropsNum);
}

TEST(WarFight, SoldiersDecideBetweenEquals) {
  int won = 0;
  for (uint32_t seed = 0; seed < 20; ++seed) {
    std::vector<WarQueue> many{queueOf(1, 10000, 3000)}, few{queueOf(2, 10000)};
    won += fightQueues(realm::battleTables(), many, few, seed, 0).attackWon;
  }
  EXPECT_GE(won, 18);
}

TEST(WarFight, AReportTellsWhatIsDoneToFriendsAsHelp) {
  int helped = 0;
  for (const auto& [pet, kind] : realm::battleTables().kinds) {
    std::vector<WarQueue> own{queueOf(1, 10000)}, guards{queueOf(0, 10000)};  // whose pets have no names
    own[0].queue = {pet, 101, 113};
    for (const WarRound& round : fightQueues(realm::battleTables(), own, guards, 3, 0).fightList)
      for (const WarAction& action : round) {
        // The guards' id is 0, so an action with both ids set stays within the player's own side.
        const bool friends = action.attacker && action.target;
        EXPECT_TRUE(!friends || isForOwnSide(action.code)) << pet << " does " << action.code;
        helped += friends;
      }
  }
  EXPECT_GT(helped, 0);
}

TEST(WarFight, NobodyToFightWith) {
  // Without defenders the attack wins, and without attackers it does not.
  std::vector<WarQueue> attackers{queueOf(1, 10000)}, nobody;
  EXPECT_TRUE(fightQueues(realm::battleTables(), attackers, nobody, 1, 0).attackWon);
  EXPECT_FALSE(fightQueues(realm::battleTables(), nobody, attackers, 1, 0).attackWon);
}

}  // namespace
