/*
 * Plays one player against the realm's rules for fairies, their skills and pearls: a test sets up
 * the session by hand, sends a request as the client would, and looks at the same session or at
 * the last answer. The fixture's references point into the session, so what a request changes is
 * seen at once. Only the first test sends nothing and walks the tables instead. Counts are taken
 * after the setup, since a new player may own some of an item already.
 */
#include <gtest/gtest.h>

#include <set>

#include "game/net/Equip.h"
#include "game/net/Item.h"
#include "realm/fairy/Fairies.h"
#include "realm/fight/Gifts.h"
#include "realm/item/Bag.h"
#include "realm/role/Hero.h"
#include "tests/game/RealmPlayer.h"

namespace {

struct FairyTest : testing::Test, Player {
  realm::Fairies& own = session->part<realm::Fairies>();
  realm::Bag& bag = session->part<realm::Bag>();
  // Reached through own, which therefore has to be declared before it.
  FairyRecord& fairy = own.fairies.at(0);
};

// What the tables promise can be had, from the first level to the last.
TEST_F(FairyTest, NothingIsMissingOnTheWayUp) {
  const FairyTables& tables = realm::fairyTables();
  const auto exists = [](int item) { return realm::itemTemplates().contains(item); };
  for (int level = 1; level <= opFairyConfig::MaxLevel; ++level) {
    ASSERT_TRUE(tables.levels.contains(level)) << level;
    EXPECT_GT(tables.levels.at(level).exp, 0) << level;
  }
  for (const auto& [id, skill] : tables.skills) {
    if (!skill.first) continue;
    const FairySkillLvUpConfig& way = tables.skillLevels.at(id);
    EXPECT_TRUE(exists(way.cost.entry)) << id;
    for (size_t level = 0; level < way.levels.size(); ++level)
      EXPECT_EQ(tables.skills.at(way.levels[level]).level, int(level) + 1) << id;
  }
  // Row n is what a player with n holes pays for the next one, so nothing is looked up for
  // FAIRY_HOLES itself.
  for (int holes = 1; holes < FAIRY_HOLES; ++holes) {
    EXPECT_TRUE(exists(tables.holes.at(holes).cost.entry)) << holes;
    EXPECT_TRUE(exists(tables.locks.at(holes).cost.entry)) << holes;
  }
  for (int pearl = 1; pearl <= FAIRY_PEARLS; ++pearl)
    for (int level = 0; level <= opFairyConfig::pearlMaxLevel; ++level)
      EXPECT_TRUE(exists(tables.pearls.at(pearl).at(level).itemList.entry)) << pearl << " at " << level;
}

TEST_F(FairyTest, EatsNoMoreThanItNeeds) {
  fairy.level = opFairyConfig::MaxLevel - 1;
  fairy.xp = 0;
  const int64_t food = bag.put(FAIRY_FOOD, 1000).id;
  const int before = bag.count(FAIRY_FOOD);
  // The whole stack is offered. 20 pieces give 1000 and fall short of 1030, 21 give 1050 and reach
  // the last level; the rest stays in the bag.
  send(C2G_FAIRY_DEVELOP{fairy.entryId, {{food, before}}});
  EXPECT_EQ(fairy.level, opFairyConfig::MaxLevel);
  EXPECT_EQ(bag.count(FAIRY_FOOD), before - 21) << "1030 experience, 50 each";
  fairy.level = 1;
  // The offer names the old count, 21 more than there are. The level then ends below the highest,
  // so the food ran out and not the need for it.
  send(C2G_FAIRY_DEVELOP{fairy.entryId, {{food, before}}});
  EXPECT_EQ(bag.count(FAIRY_FOOD), 0) << "all there is, though the client counted more";
  EXPECT_LT(fairy.level, opFairyConfig::MaxLevel);
}

TEST_F(FairyTest, WhatIsLockedStaysWhenItLearns) {
  own.skills = {.holeCount = 5, .fairySkillList = {{1, 7011}, {2, 7021}, {3, 7031}}};
  bag.put(40131, 1000);
  bag.put(40133, 1000);
  send(C2G_FAIRY_SKILL_LOCK{{{1, 7011}, {2, 7021}, {3, 7031}}});
  EXPECT_TRUE(own.skills.lockSkillList.empty()) << "none would be free";
  // Hole 2 holds 7021, so the pair with 7031 matches nothing, and the repeated pair is kept once.
  send(C2G_FAIRY_SKILL_LOCK{{{1, 7011}, {1, 7011}, {2, 7031}}});
  EXPECT_EQ(own.skills.lockSkillList.size(), 1u) << "one twice, and one that is not there";

  // The request names the first skill of a chain, whatever level it has reached: 7011 sent twice
  // lifts hole 1 to 7013. The two others are new and go into the empty holes 4 and 5; had one
  // replaced another skill, the set would hold fewer than five.
  for (int skill : {7011, 7011, 7041, 7051}) send(C2G_FAIRY_SKILL_LEVEL_UP{skill});
  EXPECT_EQ(FairySkills::skillIn(own.skills.fairySkillList, 1), 7013) << "it has risen in its hole";
  std::set<int> skills;
  for (const FairyHole& hole : own.skills.fairySkillList) skills.insert(hole.skillId);
  EXPECT_EQ(skills.size(), 5u) << "each is another one";
  // The third level is the last, and a result of 0 is the refusal here.
  send(C2G_FAIRY_SKILL_LEVEL_UP{7011});
  EXPECT_EQ(last<G2C_FAIRY_SKILL_LEVEL_UP>().result, 0) << "there is no fourth level";
}

TEST_F(FairyTest, AHoleHasItsPrice) {
  // Sets the count to one and takes the row for it. The bag is then filled up to exactly one
  // price, so the second request has nothing left to pay with.
  const FairySkillHoleConfig& price = realm::fairyTables().holes.at(own.skills.holeCount = 1);
  bag.put(price.cost.entry, price.cost.count - bag.count(price.cost.entry));
  for (int i = 0; i < 2; ++i) send(C2G_FAIRY_PUNCH_HOLE{});
  EXPECT_EQ(own.skills.holeCount, 2);
}

TEST_F(FairyTest, AReformRollsWhatIsNotLocked) {
  setMoney(bag, DIAMONDS, 100);
  const std::vector<FairyValue> before = fairy.propertyGrowValue;
  const int ribbons = bag.count(FREE_LOCK_ITEM);
  ASSERT_EQ(ribbons, 1);
  // Strength is named twice but locked once. That makes two locks, one paid with the ribbon and
  // one with ReformGold, and leaves two values to be rolled.
  send(C2G_FAIRY_REFORM{fairy.entryId, {UNIT_FIELD_STRENGTH, UNIT_FIELD_STRENGTH, UNIT_FIELD_POWER}});
  EXPECT_EQ(bag.money(DIAMONDS), 100 - opFairyConfig::ReformGold) << "the ribbon keeps one, diamonds the other";
  EXPECT_EQ(fairy.remakeProperty.size(), 2u);
  send(C2G_FAIRY_REFORM{fairy.entryId, {UNIT_FIELD_POWER}});
  EXPECT_EQ(bag.money(DIAMONDS), 100 - opFairyConfig::ReformGold) << "one waits already";
  const double rolled = fairy.remakeProperty[0].value;
  send(C2G_FAIRY_REFORM_SURE{fairy.entryId});
  EXPECT_EQ(fairy.ratio(UNIT_FIELD_INTELLECT), rolled);
  EXPECT_EQ(fairy.ratio(UNIT_FIELD_POWER), before[3].value);
  EXPECT_TRUE(fairy.remakeProperty.empty());
}

TEST_F(FairyTest, HelpsThePetsOnlyWhenItComesAlong) {
  const auto attack = [&] { return realm::gearOf(*session, 0).with(ATTACK, 0); };
  const double alone = attack();
  send(C2G_FAIRY_SET_STATE{follow, fairy.entryId});
  // Without skills, the gain over alone is that of the fairy itself; the skill is measured against
  // it afterwards.
  own.skills.fairySkillList.clear();
  const double together = attack();
  EXPECT_GT(together, alone);
  constexpr int EMBER_SONG = 7011;
  own.skills.fairySkillList = {{1, EMBER_SONG}};
  EXPECT_GT(attack(), together) << "what it has learned helps, too";
  send(C2G_FAIRY_SET_STATE{unfollow, fairy.entryId});
  EXPECT_EQ(attack(), alone);
}

// The last slot opens with an item that is used once.
TEST_F(FairyTest, AKnotOpensTheLastSlot) {
  constexpr int KNOT = 40137;
  const int64_t knots = bag.put(KNOT, 1).id;
  const int before = bag.count(KNOT);
  send(C2G_FAIRY_SET_SKILL{fairy.entryId, FAIRY_SLOTS, 7061});
  EXPECT_EQ(fairy.skillAt(FAIRY_SLOTS), 0);
  for (int i = 0; i < 2; ++i) send(C2G_ITEM_USE{knots, 1});
  EXPECT_EQ(bag.count(KNOT), before - 1) << "the second would be wasted";
  send(C2G_FAIRY_SET_SKILL{fairy.entryId, FAIRY_SLOTS, 7061});
  EXPECT_EQ(fairy.skillAt(FAIRY_SLOTS), 7061);
}

TEST_F(FairyTest, EachPearlIsWokenAndWashed) {
  openAllFeatures(*session);
  for (int pearl = 1; pearl <= FAIRY_PEARLS; ++pearl) {
    const FairyPearlConfig& row = realm::fairyTables().pearls.at(pearl).at(0);
    // An entry of 0 means that there is nothing to pay.
    for (const Prize& need : {row.itemList, row.recastItemList})
      if (need.entry) bag.put(need.entry, need.count);
    fairy.pearlList.at(size_t(pearl - 1)) = {};
    send(C2G_FAIRY_PEARL_LEVEL{pearl});
    EXPECT_EQ(fairy.pearlList[size_t(pearl - 1)].level, 1) << pearl;
    send(C2G_FAIRY_PEARL_RECAST{pearl});
    EXPECT_EQ(last<G2C_FAIRY_PEARL_RECAST>().index, pearl);
    send(C2G_FAIRY_PEARL_RECAST_CANCEL{pearl});
  }
}

TEST_F(FairyTest, EachWashOfARunCounts) {
  constexpr int PEARL = 1, STONES = 40;
  auto& hero = session->part<realm::Hero>();
  hero.level = 80;
  hero.createTime = realm.now() - 15 * realm::DAY;  // the week of the forge
  const FairyPearlConfig& row = realm::fairyTables().pearls.at(PEARL).at(0);
  bag.put(row.recastItemList.entry, STONES);
  bag.put(PEARL_ONE_KEY_ITEM, 1);
  const int before = bag.count(row.recastItemList.entry);
  send(C2G_FAIRY_PEARL_RECAST_ONE_KEY{PEARL, 2});
  // The stones that are gone, divided by the price of one wash, tell how many there were. The
  // event must count that many, and not one for the whole request.
  const int washes = (before - bag.count(row.recastItemList.entry)) / row.recastItemList.count;
  EXPECT_GT(washes, 0);
  EXPECT_EQ(last<G2C_GLOBAL_CELEBRATE_ONE_YEAR2>().count, washes);
}

}  // namespace
