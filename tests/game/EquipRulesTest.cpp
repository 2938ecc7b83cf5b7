/*
 * Checks the rules for equipment against the realm's tables: legend pieces are raised level by
 * level, plans and rolls are tried at their limits, and a fighter is built to see whether the work
 * counts. The tests share one set of rules, and foxWith() turns a piece into six numbers of a
 * fighter, so that two states of a piece can be compared as a battle would see them.
 */
#include <gtest/gtest.h>

#include "game/logic/equip/Workshop.h"
#include "realm/equip/Workshop.h"
#include "realm/fight/Fight.h"
#include "realm/item/Bag.h"
#include "rules/battle/Muster.h"

namespace {

constexpr int SWORD = 3001, BEST_SWORD = 3004;
const EquipRules& rules() { return realm::equipRules(); }

// What a battle knows of a fox that has the piece.
std::array<int, 6> foxWith(const EquipPiece& piece) {
  constexpr int FOX = 101, LEVEL = 40, FORCE = 6000;
  GearValues gear;
  gear.add(rules().valuesOf(piece));
  // Speed goes in as a share, because valuesOf() has none of it for boots; without this step a
  // gain in speed would not show in the fox.
  gear.raise(SPEED, rules().speedShare(piece));
  const BattleFighter fox = *fighterOf(realm::battleTables(), FOX, LEVEL, FORCE, gear);
  return {fox.attack, fox.defence, fox.health, fox.speed, fox.luck, fox.criticalHits};
}

}  // namespace

// A gap in the tables would end a player's way to the top. And whoever pays for a level reads another number
// afterwards, and a battle knows it, also with the poorest roll.
TEST(EquipRules, EveryPieceCanBeBroughtToTheTop) {
  for (const auto& [entry, item] : realm::itemTemplates()) {
    const LegendGear* gear = rules().legend(entry);
    if (!gear) continue;
    // The factor of the lowest roll: a low end of 60 for a piece of value 100 gives 0.6.
    EquipPiece piece{.entry = entry, .build = {.baseFactorValue = rules().baseRange(entry).low / gear->value}};
    std::string read;
    std::array<int, 6> fought{};
    for (; piece.level <= MOST_ENHANCED; ++piece.level) {
      const std::string now = equipValueText(item, rules().baseValue(piece));
      // exchange() stores the new text and hands back the one of the level before. The first level
      // is compared with an empty text, and in the next check with zeros.
      EXPECT_NE(now, std::exchange(read, now)) << entry << " " << piece.level;
      EXPECT_NE(foxWith(piece), std::exchange(fought, foxWith(piece))) << entry << " " << piece.level;
      const LegendGear* better = rules().legend(entry + 1);
      // The next entry is the better piece just if its grade is one higher; otherwise the two are
      // not compared.
      if (better && better->equipStar == gear->equipStar + 1)
        EXPECT_LT(rules().baseValue(piece), rules().baseValue({entry + 1, piece.level, 0, piece.build})) << entry;
      const EnhanceStep* step = rules().enhanceStep(entry, piece.level);
      // There is a step from each level below the highest, and none from the highest itself.
      ASSERT_EQ(bool(step), piece.level < MOST_ENHANCED) << entry << " " << piece.level;
      if (step && step->materialList.entry) {
        EXPECT_TRUE(realm::itemTemplates().contains(step->materialList.entry));
        EXPECT_EQ(step->materialList.entry, rules().enhanceStep(entry, MOST_ENHANCED - 1)->materialList.entry)
            << "one kind for a grade";
      }
    }
    if (gear->equipStar > LEGEND_GRADES) continue;  // of a spirit or a mount
    EXPECT_TRUE(rules().recastPrice(entry) && rules().refinePrice(entry)) << entry;
    if (const AdvanceStep* step = rules().advanceStep(entry)) {
      EXPECT_EQ(rules().legend(step->destItemEntry)->equipStar, gear->equipStar + 1);
    }
  }
}

TEST(EquipRules, APlanEndsAtTheFirstThingThatIsShort) {
  const auto plan = [](int level, int highest, int64_t coins, int held, bool week = false) {
    return rules().planEnhancing(SWORD, level, highest, coins, [held](int) { return held; }, week);
  };
  const auto funds = [](int level) { return rules().enhanceStep(SWORD, level)->needFunds; };
  // Money for exactly three levels, so from 10 the plan ends at 13.
  const int three = funds(10) + funds(11) + funds(12);
  EXPECT_EQ(plan(10, 50, three, 1000).level, 13);
  EXPECT_EQ(plan(10, 50, three, 1000).funds, three);
  EXPECT_EQ(plan(10, 50, three, 1000).stop, EnhancePlan::FUNDS);
  EXPECT_EQ(plan(10, 12, three, 1000).stop, EnhancePlan::LEVEL);
  EXPECT_EQ(plan(10, 50, three, 3).level, 11);  // each of these levels takes two
  EXPECT_EQ(plan(10, 50, three, 3).stop, EnhancePlan::MATERIAL);
  // a week of the forge halves the price from level 30 on, rounded up
  EXPECT_EQ(plan(29, 31, 1'000'000, 1000, true).funds, funds(29) + (funds(30) + 1) / 2);
}

TEST(EquipRules, WhatIsRolledLiesInItsRanges) {
  // The seed is fixed, so the same rolls come back in each run.
  EquipRules::Random random(1);
  for (int i = 0; i < 300; ++i) {
    EquipPiece piece{.entry = BEST_SWORD, .level = 20, .build = rules().newBuild(BEST_SWORD, random)};
    EXPECT_LE(rules().baseValue(piece), rules().highestValue(piece));
    EXPECT_GE(piece.build.baseFactorValue, 0.6);
    ASSERT_EQ(piece.build.wordTable.size(), 3u);
    for (const RolledWord& word : piece.build.wordTable) {
      EXPECT_TRUE(contains(rules().wordAttributes(BEST_SWORD, word.slot), word.attribute));
      const ValueRange range = rules().wordRange(piece, word.attribute, rules().wordGrade(BEST_SWORD, word));
      EXPECT_TRUE(range.holds(rules().wordValue(piece, word)));
    }
    EXPECT_GE(rules().promoteGrade(rules().rollPromote(BEST_SWORD, false, random)), 1);
  }
}

// Work on a piece that does not show in battle would be paid for nothing.
TEST(EquipRules, WorkMakesItsWearerStronger) {
  constexpr int ATTACK = 1, SPEED = 4, BOOTS = 3303;
  EquipPiece sword{.entry = SWORD};
  const int plain = rules().valuesOf(sword)[ATTACK];
  sword.level = 20;
  EXPECT_GT(rules().valuesOf(sword)[ATTACK], plain);
  const int enhanced = rules().valuesOf(sword)[ATTACK];
  sword.build.finalPromote = {ATTACK, 10};
  EXPECT_GT(rules().valuesOf(sword)[ATTACK], enhanced);
  // Boots bring their speed as a share, here 10.8 percent, and not as a number among the values.
  EXPECT_EQ(rules().valuesOf({.entry = BOOTS})[SPEED], 0);
  EXPECT_DOUBLE_EQ(rules().speedShare({.entry = BOOTS}), 0.108);
}

TEST(EquipRules, OnTheEdgeOfTwoGradesANewWordIsOfTheHigher) {
  // A roll of 4 lies on the edge of grades 1 and 2. It counts as 1, or as 2 if the word is new,
  // while 3.9 stays 1 even for a new word.
  EXPECT_EQ(rules().wordGrade(SWORD, {1, 1, 4}), 1);
  EXPECT_EQ(rules().wordGrade(SWORD, {1, 1, 4}, true), 2);
  EXPECT_EQ(rules().wordGrade(SWORD, {1, 1, 3.9}, true), 1);
}
