/*
 * Plays the sky tower from the side of the client: messages go to the realm, and the tests read
 * the last answers and the hero's stored parts. The fixture opens the tower and chooses a reward,
 * after which a floor is entered, fought, ended and left in that order. Progress is read from the
 * latest daily record, so a value needed for comparison must be taken before the next message. The
 * clock is a member of the fixture, which lets tests cross midnight at once.
 */
#include <gtest/gtest.h>

#include "Results.h"
#include "game/net/Excite.h"
#include "game/net/Fight.h"
#include "game/net/Login.h"
#include "game/net/SkyTower.h"
#include "game/net/Team.h"
#include "realm/aims/Deeds.h"
#include "realm/fight/Fight.h"
#include "realm/pet/Company.h"
#include "realm/role/Hero.h"
#include "rules/Growth.h"
#include "tests/game/RealmPlayer.h"

namespace {

constexpr int DAY = 86400, STAR_SPLINTERS = 40040;

struct SkyTowerTest : testing::Test, Player {
  SkyTowerTest() {
    realm.now = [this] { return now; };
    session->part<realm::Hero>().VIP_level = TOWER_RESETS_FROM_VIP[0];
    session->part<realm::Lineups>().comeTo(TOWER_CHOICE_STAGE);
    // This comes after the VIP level and the stage are set, and its answer gives record()
    // something to read before the first battle.
    send(C2G_SKYTOWER_REWARD_CHOOSE{petExp});
  }
  bool fight() {
    send(C2G_DAILY_ENTER_FLOOR{});
    send(C2G_DAILY_FIGHT{});
    send(C2G_FIGHT_FAST_END{});
    send(C2G_FIGHT_LEAVE{});
    return last<G2C_FIGHT_RESULT>().won;
  }
  const G2C_DAILY_RECORD record() { return last<G2C_DAILY_RECORD>(); }
  // Noon, far from midnight, when the doors close and the climb starts over.
  int64_t now = 100 * DAY + DAY / 2;
};

TEST_F(SkyTowerTest, AWonFloorLeadsToTheNext) {
  ASSERT_EQ(record().nextFloor(), 1);
  ASSERT_TRUE(fight());
  EXPECT_EQ(record().currentFloor, 1);
  EXPECT_EQ(last<G2C_FIGHT_RESULT>().param.commonList.plrExp, 0);
  EXPECT_FALSE(last<G2C_FIGHT_RESULT>().param.commonList.petExp.empty());
  send(C2G_SKYTOWER_REWARD_CHOOSE{playerExp});
  // A won floor may lead more than one floor up, so the next one is remembered and not assumed to
  // be 2.
  const int next = record().nextFloor();
  ASSERT_TRUE(fight());
  EXPECT_EQ(record().currentFloor, next);
  EXPECT_GT(last<G2C_FIGHT_RESULT>().param.commonList.plrExp, 0);
}

TEST_F(SkyTowerTest, WhatNoPetCanLearnAnyMoreItsHeroLearns) {
  const int level = session->part<realm::Hero>().level;
  for (PetRecord& pet : session->part<realm::Company>().pets) {
    pet.level = level;
    // At the hero's own level and with its experience full, a pet can take nothing more, so the
    // whole reward has to go to the hero.
    pet.experience = petExpOf(level, pet.quality);
  }
  ASSERT_TRUE(fight());
  EXPECT_GT(last<G2C_FIGHT_RESULT>().param.commonList.plrExp, 0);
  EXPECT_TRUE(last<G2C_FIGHT_RESULT>().param.commonList.petExp.empty());
}

TEST_F(SkyTowerTest, ALostFloorStaysTheNext) {
  for (PetRecord& pet : session->part<realm::Company>().pets) pet.level = 1;
  int next = 0;
  // The floor is noted before each battle; when one is lost, next still holds the floor on which
  // that happened. Pets of level 1 see to it that this comes soon.
  do next = record().nextFloor();
  while (fight());
  EXPECT_EQ(record().nextFloor(), next);
}

TEST_F(SkyTowerTest, TheClimbBeginsAnewEachDayAndWhatWasReachedStays) {
  // A leap can carry the hero past the fifth floor, hence the check for at least 5 below.
  while (record().currentFloor < 5 && fight()) {
  }
  ASSERT_GE(record().currentFloor, 5);
  ASSERT_TRUE(heard.contains(messageIdOf<G2C_EXCITE_DATA>)) << "a red dot calls to the first reward at once";
  EXPECT_EQ(last<G2C_EXCITE_DATA>().exciteData.at(0).status, CAN_GET);
  send(C2G_DAILY_RESET_RECORD{});
  EXPECT_EQ(record().nextFloor(), 1);
  // The VIP level of the fixture allows one reset a day, and it has just been used.
  send(C2G_DAILY_RESET_RECORD{});
  EXPECT_EQ(last<G2C_RESULT>().code, RESULT_TOWER_RESET);
  now += DAY;
  send(C2G_SKYTOWER_REWARD_CHOOSE{petExp});
  EXPECT_EQ(record().resets, 1);

  const auto state = [&] {
    send(C2G_EXCITE_DATA{"singletower"});
    return last<G2C_EXCITE_DATA>().exciteData.at(0).status;
  };
  EXPECT_EQ(state(), CAN_GET);
  const int64_t diamonds = session->part<realm::Bag>().money(DIAMONDS);
  // The prize is asked for twice but paid once: 20 diamonds, not 40.
  for (int again = 0; again < 2; ++again) send(C2G_EXCITE_GET_PRIZE{"singletower", 1});
  EXPECT_EQ(session->part<realm::Bag>().money(DIAMONDS), diamonds + 20);
  EXPECT_EQ(state(), IS_GET);
}

TEST_F(SkyTowerTest, AHigherVipLevelCountsAtOnce) {
  session->part<realm::Hero>().VIP_level = 0;
  // The beat lets the realm notice the changed level; the hero himself sends nothing for it.
  realm.beat();
  send(C2G_DAILY_RESET_RECORD{});
  EXPECT_EQ(last<G2C_RESULT>().code, RESULT_TOWER_RESET);
  session->part<realm::Hero>().VIP_level = TOWER_RESETS_FROM_VIP[0];
  realm.beat();
  EXPECT_EQ(record().resets, 1);
  ASSERT_TRUE(fight());
  send(C2G_DAILY_RESET_RECORD{});
  EXPECT_EQ(record().resets, 0);
}

TEST_F(SkyTowerTest, AFloorThatIsLeaptOverPaysToo) {
  realm::Bag& bag = session->part<realm::Bag>();
  const int64_t coins = bag.money(COINS);
  const int splinters = bag.count(STAR_SPLINTERS), keys = bag.count(TOWER_KEY);
  bool leapt = false;
  while (record().currentFloor < TOWER_KEY_FLOORS && fight()) leapt |= record().jumpFloor > 1;
  // Without a leap the sums below would hold even if floors that are passed over paid nothing.
  ASSERT_TRUE(leapt);
  const TowerLoot all = towerLoot(0, record().currentFloor);
  EXPECT_EQ(bag.money(COINS) - coins, all.coins);
  EXPECT_EQ(bag.count(STAR_SPLINTERS) - splinters, all.splinters);
  EXPECT_EQ(bag.count(TOWER_KEY) - keys, 1);
}

TEST_F(SkyTowerTest, AJumpDuringTheBattleWinsNoHigherFloor) {
  while (record().currentFloor < 7 && fight()) {
  }
  const int best = record().currentFloor;
  ASSERT_GE(best, 7);
  // On the new day the climb starts at the bottom again, while the best floor stays as the goal of
  // the jump.
  now += DAY;
  send(C2G_DAILY_EXIT_FLOOR{});
  heard.clear();
  send(C2G_SKY_GET_ALL_PRIZE{});
  EXPECT_FALSE(heard.contains(messageIdOf<G2C_DAILY_RECORD>)) << "his VIP level is too low";
  session->part<realm::Hero>().VIP_level = TOWER_FAST_JUMP_VIP;
  // A battle on a low floor is begun and left open, so that the jump happens while it is still
  // undecided.
  send(C2G_DAILY_ENTER_FLOOR{});
  send(C2G_DAILY_FIGHT{});
  const int splinters = session->part<realm::Bag>().count(STAR_SPLINTERS);
  const int won = realm::amountOf(*session, "battle");
  send(C2G_SKY_GET_ALL_PRIZE{});
  EXPECT_EQ(last<G2C_RESULT>().code, RESULT_TOWER_INSIDE);
  send(C2G_DAILY_EXIT_FLOOR{});
  send(C2G_SKY_GET_ALL_PRIZE{});
  ASSERT_EQ(record().currentFloor, best);
  // Every floor of the jump counts as a won battle, so the count rises by best.
  EXPECT_EQ(realm::amountOf(*session, "battle"), won + best);
  EXPECT_EQ(session->part<realm::Bag>().count(STAR_SPLINTERS), splinters + 1) << "of the fifth floor";
  const int64_t coins = session->part<realm::Bag>().money(COINS);
  // The open battle ends only now. It is won, but must neither change the floor reached nor pay
  // coins a second time.
  send(C2G_FIGHT_FAST_END{});
  send(C2G_FIGHT_LEAVE{});
  EXPECT_TRUE(last<G2C_FIGHT_RESULT>().won);
  EXPECT_EQ(record().currentFloor, best);
  EXPECT_EQ(session->part<realm::Bag>().money(COINS), coins) << "the jump has paid for that floor, too";
}

// The connection goes in the middle of the battle: it is fought to its end, and gives all that it would have given.
TEST_F(SkyTowerTest, WhoeverIsCutOffKeepsWhatHeWins) {
  while (record().nextFloor() < 5) ASSERT_TRUE(fight());
  ASSERT_EQ(record().nextFloor(), 5);
  const int before = session->part<realm::Bag>().count(STAR_SPLINTERS);
  send(C2G_DAILY_ENTER_FLOOR{});
  send(C2G_DAILY_FIGHT{});
  // The account outlives the session, so its address is taken while the session still exists.
  realm::Account* account = session->account;
  session.reset();
  EXPECT_EQ(account->part<realm::Bag>().count(STAR_SPLINTERS), before + 1);
}

TEST_F(SkyTowerTest, TheDoorsCloseBeforeMidnightForWhoeverIsOutside) {
  // Three minutes before midnight, 23:57.
  now = 101 * DAY - 3 * 60;
  send(C2G_DAILY_ENTER_FLOOR{});
  EXPECT_EQ(last<G2C_RESULT>().code, RESULT_TOWER_SWEPT);
}

TEST_F(SkyTowerTest, WhoeverIsLeftOnAFloorByHisTeamFightsWhenHeLikes) {
  openAllFeatures(*session);
  // First the hero leaves his team on the floor and no battle may start by itself; then he stays,
  // and within ten seconds it must have started.
  for (const bool leaves : {true, false}) {
    send(C2G_TEAM_ACTIVITY_QUERY{ConfigTeamStatus::ACTIVITY_1});
    send(C2G_TEAM_JOIN{ConfigTeamStatus::ACTIVITY_1, last<G2C_TEAM_ACTIVITY_LIST>().teams.at(0).captain});
    send(C2G_TEAM_QUEUE{ConfigTeamQueue::READY});
    // Otherwise the message from the first round would end the wait of the second at once.
    heard.erase(messageIdOf<G2C_DAILY_ENTER_FLOOR>);
    for (int second = 0; second < 8 && !heard.contains(messageIdOf<G2C_DAILY_ENTER_FLOOR>); ++second, ++now)
      realm.beat();
    ASSERT_TRUE(heard.contains(messageIdOf<G2C_DAILY_ENTER_FLOOR>));
    if (leaves) send(C2G_TEAM_LEAVE{});
    for (int second = 0; second < 10; ++second, ++now) realm.beat();
    EXPECT_EQ(realm::isFighting(*session), !leaves);
    send(C2G_DAILY_EXIT_FLOOR{});
  }
}

TEST_F(SkyTowerTest, AFloorTellsWhoWasFirstAndWhatItGives) {
  send(C2G_DAILY_ENTER_FLOOR{});
  EXPECT_FALSE(last<G2C_DAILY_ENTER_FLOOR>().first.empty()) << "the realm's own players climb, too";
  EXPECT_EQ(last<G2C_DAILY_ENTER_FLOOR>().prize.size(), 1u) << "splinters lie on each fifth floor alone";
}

}  // namespace
