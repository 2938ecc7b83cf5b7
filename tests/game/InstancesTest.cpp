/*
 * The tests play the instances against a realm in the same process: they send the client's
 * messages, move the clock by hand and read the realm's last answer of a kind or its state. The
 * fixture is itself a player, strong enough to enter, and its clock starts at Monday noon. Where a
 * long way would lead to the case in question, a test writes layer, wave or wounds straight into
 * the run and lets a message do the last step.
 */
#include <gtest/gtest.h>

#include "Results.h"
#include "game/net/Excite.h"
#include "game/net/Fight.h"
#include "game/net/Instances.h"
#include "game/net/Item.h"
#include "game/net/Team.h"
#include "realm/instances/Instances.h"
#include "realm/pet/Company.h"
#include "realm/role/Hero.h"
#include "tests/game/RealmPlayer.h"
#include "tests/game/Wounded.h"

namespace {

constexpr int DAY = 86400;
// Day 0 of the Unix clock was a Thursday, so day 4 is a Monday and day 9 a Saturday, here at 18:40
// UTC.
constexpr int64_t MONDAY = 4 * DAY, SATURDAY_EVENING = 9 * DAY + 18 * 3600 + 40 * 60;

struct InstancesTest : testing::Test, Player {
  InstancesTest() {
    // The realm asks for the time through this, so a test that changes now moves the realm's clock
    // at once.
    realm.now = [this] { return now; };
    session->part<realm::Hero>().level = 70;
    for (PetRecord& pet : session->part<realm::Company>().pets) pet.combateForce = 9000;
  }
  realm::InstanceRun& run(Instance instance) { return realm::runOf(*session, instance); }
  template <class Fight>
  bool fight() {
    // The order counts: the battle must have begun before it can be ended fast, and it is left
    // before the result is read.
    send(Fight{});
    send(C2G_FIGHT_FAST_END{});
    send(C2G_FIGHT_LEAVE{});
    return last<G2C_FIGHT_RESULT>().won;
  }
  int owned(int entry) { return session->part<realm::Bag>().count(entry); }
  int64_t now = MONDAY + DAY / 2;
};

TEST_F(InstancesTest, ALayerGivesItsRewardsOnceAndTheWeekBeginsAnew) {
  constexpr int CHEST = 40314;
  send(C2G_ENTER_DEAD_FIELD_PERSONAL{});
  for (int wave = 0; wave < WAVES; ++wave) ASSERT_TRUE(fight<C2G_CREATE_FIGHT_DEAD_FIELD_PERSONAL>());
  EXPECT_EQ(last<G2C_INSTANCE_PASS>().layer, 1);
  EXPECT_EQ(last<G2C_INSTANCE_FIELD>().layer, 2);
  EXPECT_EQ(owned(CHEST), 1);
  // The second request for the same prize must change nothing.
  for (int again = 0; again < 2; ++again) send(C2G_EXCITE_GET_PRIZE{"singleDeadPersonal", 1});
  send(C2G_EXCITE_DATA{"singleDeadPersonal"});
  EXPECT_EQ(last<G2C_EXCITE_DATA>().exciteData.at(0).status, IS_GET);
  // A week later the layer is 1 again, but the prize of layer 1 still counts as fetched.
  now += 7 * DAY;
  send(C2G_DEAD_FIELD_PERSONAL_LAYER{});
  EXPECT_EQ(last<G2C_INSTANCE_LAYER>().layer, 1);
  send(C2G_EXCITE_DATA{"singleDeadPersonal"});
  EXPECT_EQ(last<G2C_EXCITE_DATA>().exciteData.at(0).status, IS_GET);
}

// Whoever looks at the field's door while he waits for it to open loses none of his time.
TEST_F(InstancesTest, TheTimeOfTheDeadFieldRunsFromTheFirstStepIntoIt) {
  // At 18:25 he only asks about the field. The 480 seconds must run from his entry at 18:40, not
  // from this question.
  now = SATURDAY_EVENING - 15 * 60;
  send(C2G_DEAD_FIELD_LAYER_INFO{});
  now = SATURDAY_EVENING;
  send(C2G_ENTER_DEAD_FIELD{});
  EXPECT_EQ(last<G2C_INSTANCE_FIELD>().beginTime, now);
  EXPECT_EQ(last<G2C_INSTANCE_FIELD>().deadLineTime, now + 480);
}

// As soon as the hero leaves, his own lineup is back, not the pets that stood in for his wounded.
TEST_F(InstancesTest, WhoStandsInForTheWoundedLeavesAgain) {
  // This is a reference to the realm's own lineup, so it shows each change, while before is a copy
  // to compare with.
  const realm::Lineups::Mode& lineup = session->part<realm::Lineups>().of(BattleQueueType::DailyThree);
  now = SATURDAY_EVENING;
  send(C2G_ENTER_DEAD_FIELD{});
  const std::vector<int32_t> before = lineup.pets;
  fight<C2G_CREATE_FIGHT_DEAD_FIELD>();
  for (const char* visit : {"the first", "back again"}) {
    SCOPED_TRACE(visit);
    send(C2G_ENTER_DEAD_FIELD{});
    send(C2G_CAMPAIGN_ARRAY{BattleQueueType::DailyThree, {108}});
    // Unless the lineup really changed here, finding the old one after he leaves would prove
    // nothing.
    ASSERT_NE(lineup.pets, before);
    fight<C2G_CREATE_FIGHT_DEAD_FIELD>();
    send(C2G_EXIT_DEAD_FIELD{});
    EXPECT_EQ(lineup.pets, before);
    EXPECT_TRUE(lineup.lent);
  }
}

TEST_F(InstancesTest, WoundsStayUntilTheNextFightInTheDeadField) {
  now = SATURDAY_EVENING;
  send(C2G_ENTER_DEAD_FIELD{});
  run(Instance::DeadField).pets = WOUNDS;
  send(C2G_CREATE_FIGHT_DEAD_FIELD{});
  expectWounded(last<G2C_FIGHT_BEGIN>().record);
  send(C2G_FIGHT_FAST_END{});
  EXPECT_TRUE(engine::findBy(run(Instance::DeadField).pets, &realm::WoundedPet::entry, WHOLE)) << "he has fought, too";
}

TEST_F(InstancesTest, AWeekBeginsOnceThoughTheClockIsSetBack) {
  now = MONDAY + 600;
  send(C2G_ENTER_DEAD_FIELD_PERSONAL{});
  run(Instance::RuinZone).layer = 5;
  // The clock goes from Monday 00:10 back to Sunday 23:10 and then to Monday 00:10 again. Neither
  // step over the week's border may reset the layer.
  for (const int back : {-3600, 3600}) {
    now += back;
    EXPECT_EQ(run(Instance::RuinZone).layer, 5);
  }
}

TEST_F(InstancesTest, BlessingsStrengthenThePetsInTheNextBattle) {
  send(C2G_ENTER_DEAD_FIELD_PERSONAL{});
  // Fights one wave and gives the first fighter as the battle began, so the blessings used between
  // two calls show only in the second.
  const auto next = [this] {
    fight<C2G_CREATE_FIGHT_DEAD_FIELD_PERSONAL>();
    return last<G2C_FIGHT_BEGIN>().record.fighters.front();
  };
  const BattleFighter before = next();
  send(C2G_USE_SKILL_DEAD_FIELD_PERSONAL{SKILL_LIGHT});
  send(C2G_USE_SKILL_DEAD_FIELD_PERSONAL{SKILL_MORALE});
  const BattleFighter blessed = next();
  ASSERT_EQ(blessed.entry, before.entry);
  // Both gains are reckoned in whole numbers: 1005 health gains 301, and 101 attack gains 50.
  EXPECT_EQ(blessed.health, before.health + before.health * 3 / 10);
  EXPECT_EQ(blessed.attack, before.attack + before.attack / 2);
}

// A rift opens while a battle runs: what the battle decides about has gone.
TEST_F(InstancesTest, AWaveIsPassedOnce) {
  send(C2G_ENTER_DEAD_FIELD_PERSONAL{});
  send(C2G_CREATE_FIGHT_DEAD_FIELD_PERSONAL{});
  send(C2G_USE_SKILL_DEAD_FIELD_PERSONAL{SKILL_RIFT});
  send(C2G_FIGHT_FAST_END{});
  send(C2G_FIGHT_LEAVE{});
  // The rift has already passed this wave, so the end of the battle must not count it a second
  // time.
  EXPECT_EQ(run(Instance::RuinZone).wave, 1);
  send(C2G_USE_SKILL_DEAD_FIELD_PERSONAL{SKILL_RIFT});
  EXPECT_EQ(run(Instance::RuinZone).wave, 1) << "it has one use";
}

TEST_F(InstancesTest, ACurseEndsALeaderWhoHasHardlyAnyHealthLeft) {
  now = SATURDAY_EVENING;
  send(C2G_ENTER_DEAD_FIELD{});
  send(C2G_DEAD_FIELD_INFO{});
  realm::InstanceRun& field = run(Instance::DeadField);
  // This leaves the leader a single point of health, and the curse must take it and pass the wave.
  field.wounds = last<G2C_INSTANCE_FIELD>().maxHp - 1;
  send(C2G_USE_SKILL_DEAD_FIELD{SKILL_CURSE});
  EXPECT_EQ(field.wave, 1);
}

TEST_F(InstancesTest, TheFirstOfTheServerAloneGetsSomethingForItAndHearsWhat) {
  // Puts a visitor before the last wave of the last layer, lets a rift pass it, and returns the
  // diamonds gained by that alone.
  const auto clearLastLayer = [](Visitor& visitor) {
    visitor.session->part<realm::Hero>().level = 70;
    visitor.send(C2G_ENTER_DEAD_FIELD_PERSONAL{});
    realm::InstanceRun& run = realm::runOf(*visitor.session, Instance::RuinZone);
    run.layer = rulesOf(Instance::RuinZone).maxlayer;
    run.wave = WAVES - 1;
    const realm::Bag& bag = visitor.session->part<realm::Bag>();
    const int64_t diamonds = bag.money(DIAMONDS);
    visitor.send(C2G_USE_SKILL_DEAD_FIELD_PERSONAL{SKILL_RIFT});
    EXPECT_EQ(run.layer, rulesOf(Instance::RuinZone).maxlayer + 1);
    return bag.money(DIAMONDS) - diamonds;
  };
  EXPECT_GT(clearLastLayer(*this), 0);
  EXPECT_TRUE(heard.contains(messageIdOf<G2C_ITEM_GAIN>));
  // The second visitor shares the realm with the first, so the realm already knows that the layer
  // was cleared.
  Visitor second(realm);
  second.playSample("hazel");
  EXPECT_EQ(clearLastLayer(second), 0) << "for the second";
}

TEST_F(InstancesTest, WhatWasWonStaysWhenTheConnectionGoesBeforeTheResult) {
  send(C2G_ENTER_COMBATTEAM_PVE{});
  run(Instance::KnightCopy).wave = WAVES - 1;
  send(C2G_CREATE_FIGHT_COMBATTEAM_PVE{});
  // The account is taken before the session ends, because the points are looked up after it is
  // gone.
  realm::Account& account = *session->account;
  session->end();
  EXPECT_EQ(account.part<realm::Bag>().money(KNIGHT_POINTS), layerOf(Instance::KnightCopy, 1)->point / 2);
}

TEST_F(InstancesTest, NobodyComesInOutsideItsHoursOrBelowItsLevel) {
  // Tries to enter and tells whether the realm has him inside. Hours and level are put right one
  // after the other, so each refusal has one cause.
  const auto enters = [&] {
    send(C2G_ENTER_DEAD_FIELD{});
    return realm::insideOf(*session) == Instance::DeadField;
  };
  EXPECT_FALSE(enters());
  now = SATURDAY_EVENING;
  session->part<realm::Hero>().level = opDeadFieldConfig.limitLevel - 1;
  EXPECT_FALSE(enters());
  session->part<realm::Hero>().level = opDeadFieldConfig.limitLevel;
  EXPECT_TRUE(enters());
  // The client's word that time is over does not count. Only the realm's own beat, half an hour
  // later, puts him out.
  send(C2G_TIME_OVER_DEAD_FIELD{});  // it is not
  EXPECT_EQ(last<G2C_INSTANCE_FIELD>().beginTime, now);
  now += 1800;
  realm.beat();
  EXPECT_FALSE(last<G2C_INSTANCE_FIELD>().inside);
}

TEST_F(InstancesTest, ATeamFightsWithSixPetsAndItsCaptainAlone) {
  send(C2G_TEAM_JOIN{ConfigTeamStatus::ACTIVITY_3});
  send(C2G_TEAM_INVITE{900005});
  send(C2G_ENTER_DEAD_FIELD_PERSONAL{});
  send(C2G_CREATE_FIGHT_DEAD_FIELD_PERSONAL{});
  EXPECT_EQ(last<G2C_RESULT>().code, RESULT_TEAM_WAITS);
  send(C2G_DAILY_ENTER_NOTICE{ConfigTeamStatus::ACTIVITY_3});
  realm.beat();
  send(C2G_CREATE_FIGHT_DEAD_FIELD_PERSONAL{});
  const BattleRecord& begun = last<G2C_FIGHT_BEGIN>().record;
  std::map<int64_t, int> pets;
  for (const BattleFighter& fighter : begun.fighters)
    if (fighter.side == FIGHT_LEFT && fighter.type == OBJECT_TYPE_PET) ++pets[fighter.roleId];
  // The size is checked first, because pets[900005] would itself add that key if it were absent.
  EXPECT_EQ(pets.size(), 2u);
  EXPECT_EQ(pets[900005], 3);
  const int own = session->part<realm::Company>().strengthOf({101, 136, 122});
  EXPECT_GT(own, 3 * 9000) << "with their gear";
  // The division comes first: 19220 / 6 is 3203 in whole numbers, and three pets make 9609.
  // Multiplying first would give 9610.
  EXPECT_EQ(begun.left.power, own + 3 * (19220 / 6));
}

}  // namespace
