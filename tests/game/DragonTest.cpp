/*
 * Plays a dragon's life through the messages of one player and reads the outcome from the answers
 * the realm sent last. The fixture is itself the player and owns the clock, so a test lets time
 * pass by adding seconds to it. Time alone shows nothing: a request or a beat of the realm has to
 * follow before there is a new answer to read.
 */
#include <gtest/gtest.h>

#include "Results.h"
#include "game/net/Dragon.h"
#include "realm/fight/Fight.h"
#include "realm/pet/Company.h"
#include "rules/Dragon.h"
#include "tests/game/RealmPlayer.h"

namespace {

constexpr int PEARL = 40771, SCALE = 40773, DEW_OF_LIFE = 40774, DEW_OF_STARS = 40777;

struct DragonTest : testing::Test, Player {
  // The realm asks this function for the time, so a change of now takes effect at once. The bag
  // starts with a single hatching item, enough for one egg.
  DragonTest() {
    realm.now = [this] { return now; };
    openAllFeatures(*session);
    own(opDragonConfig::hatchItemId, 1);
  }
  void own(int entry, int count) { session->part<realm::Bag>().put(entry, count); }
  int count(int entry) { return session->part<realm::Bag>().count(entry); }
  const DragonRecord dragon() { return last<G2C_DRAGON_INFO>().dragon; }
  // The closing request brings a fresh record; without it dragon() would still read the one of the
  // egg.
  void hatch() {
    send(C2G_DRAGON_START_HATCH{});
    now += opDragonConfig::hatchTime;
    send(C2G_DRAGON_INFO{});
  }
  // A soul that is not in the last list counts as level 0, which the tests read as not yet
  // activated.
  int levelOf(const std::string& soul) {
    const auto souls = last<G2C_DRAGON_PEARL_DATA>().souls;
    const DragonSoul* grown = engine::findBy(souls, &DragonSoul::soul, soul);
    return grown ? grown->level : 0;
  }
  int64_t now = 100 * 86400;
};

TEST_F(DragonTest, TimeHatchesItAndPearlsMakeItGrow) {
  send(C2G_DRAGON_START_HATCH{});
  EXPECT_EQ(dragon().level, 0);
  send(C2G_DRAGON_DEVELOP{});
  EXPECT_EQ(dragon().value, 0) << "there is no pearl";
  now += opDragonConfig::hatchTime - 1;
  send(C2G_DRAGON_INFO{});
  EXPECT_EQ(dragon().level, 0);
  ++now;
  send(C2G_DRAGON_INFO{});
  EXPECT_EQ(dragon().level, 1);
  EXPECT_EQ(dragon().evoloveFlag, 1);
  own(PEARL, 100);
  // Nine feedings give nine stars, and the tenth turns them into level 2 with no star.
  for (int star = 1; star <= 9; ++star) {
    send(C2G_DRAGON_ONE_KEY_DEVELOP{});
    ASSERT_EQ(dragon().starLevel, star);
  }
  send(C2G_DRAGON_ONE_KEY_DEVELOP{});
  EXPECT_EQ(dragon().level, 2);
  EXPECT_EQ(dragon().starLevel, 0);
}

TEST_F(DragonTest, WhatTheEggHasEatenCountsForItsFirstStar) {
  own(PEARL, 1);
  send(C2G_DRAGON_START_HATCH{});
  send(C2G_DRAGON_DEVELOP{});
  now += opDragonConfig::hatchTime;
  send(C2G_DRAGON_INFO{});
  EXPECT_EQ(dragon().level, 1);
  EXPECT_EQ(dragon().value, opDragonConfig::perItem);
}

// The player may be anywhere, and sees the egg change once he comes to look.
TEST_F(DragonTest, ThePlayerHearsThatItHasHatched) {
  send(C2G_DRAGON_START_HATCH{});
  now += opDragonConfig::hatchTime;
  realm.beat();
  EXPECT_EQ(dragon().level, 1);
  send(C2G_DRAGON_INFO{});
  EXPECT_EQ(dragon().evoloveFlag, 1);
}

TEST_F(DragonTest, OnlyHiddenSoulsStrengthenEachOther) {
  EXPECT_EQ(DragonTables::get().resonance({{"root", 5}, {"spring", 5}, {"breath", 5}}), nullptr);
}

TEST_F(DragonTest, WhatItEatsAboveAStarCountsForTheNext) {
  hatch();
  const int limit = DragonTables::get().growth(1, 0)->valueLimit;
  // Rounded up, so the last pearl goes past the limit: with a limit of 25 and 10 a pearl, (25 + 9)
  // / 10 gives 3 pearls, and 5 points are left over.
  const int pearls = (limit + opDragonConfig::perItem - 1) / opDragonConfig::perItem;
  // A limit that pearls meet exactly would leave nothing over, and the last check would prove
  // nothing.
  ASSERT_NE(limit % opDragonConfig::perItem, 0);
  own(PEARL, pearls);
  for (int i = 0; i < pearls; ++i) send(C2G_DRAGON_DEVELOP{});
  EXPECT_EQ(dragon().starLevel, 1);
  EXPECT_EQ(dragon().value, pearls * opDragonConfig::perItem - limit);
}

TEST_F(DragonTest, ItsSkillsStrengthenEveryPet) {
  hatch();
  const PetRecord& pet = session->part<realm::Company>().pets.front();
  const int before = realm::powerOf(*session, pet);
  send(C2G_DRAGON_SKILL_SET{"set", 1});
  EXPECT_GT(realm::powerOf(*session, pet), before);
  send(C2G_DRAGON_SKILL_SET{"set", 2});
  EXPECT_EQ(last<G2C_RESULT>().code, RESULT_DRAGON_SLOTS);
  // The hole takes five scales: four are refused, and with the fifth it opens.
  own(SCALE, 4);
  send(C2G_DRAGON_PUNCH_SKILL_HOLE{});
  EXPECT_EQ(dragon().skillSlot, 0) << "one scale is missing";
  own(SCALE, 1);
  send(C2G_DRAGON_PUNCH_SKILL_HOLE{});
  send(C2G_DRAGON_SKILL_SET{"set", 2});
  EXPECT_EQ(last<G2C_DRAGON_SKILL_SET>().skillList.size(), 2u);
  send(C2G_DRAGON_SKILL_SET{"set", 3});
  EXPECT_EQ(last<G2C_RESULT>().code, RESULT_DRAGON_YOUNG);
}

TEST_F(DragonTest, HiddenSoulsWaitForTheOthersOfTheirKind) {
  own(DEW_OF_LIFE, 200);
  own(DEW_OF_STARS, 10);
  session->part<realm::Hero>().level = DragonTables::levelLimit - 1;
  send(C2G_DRAGON_PEARL_ACTIVATE{"root"});
  EXPECT_EQ(levelOf("root"), 0);
  session->part<realm::Hero>().level = DragonTables::levelLimit;
  // The hidden soul is tried before each of the three is raised, so it must stay shut while even
  // one of them is missing.
  for (const char* soul : {"root", "spring", "breath"}) {
    send(C2G_DRAGON_PEARL_ACTIVATE{"light"});
    EXPECT_EQ(levelOf("light"), 0);
    send(C2G_DRAGON_PEARL_ACTIVATE{soul});
    for (int level = 2; level <= DragonTables::FirstHideSoulLevelLimit; ++level) {
      send(C2G_DRAGON_PEARL_LEVEL_UP_ONE_KEY{soul});
      ASSERT_EQ(levelOf(soul), level);
    }
  }
  send(C2G_DRAGON_PEARL_ACTIVATE{"light"});
  EXPECT_EQ(levelOf("light"), 1);
  EXPECT_EQ(count(DEW_OF_STARS), 0);
}

}  // namespace
