/*
 * Plays through the fog forest by the messages a client would send, and reads the outcome mostly
 * from the answers. On each layer a guardian has to be beaten before a door can be chosen: the
 * right one leads on, a wrong one back. Helpers do one fight or one choice of a door, and the
 * tests put them together to check points, wounds, lineups and the change of the day.
 */
#include <gtest/gtest.h>

#include "Results.h"
#include "game/net/Fight.h"
#include "game/net/FogForest.h"
#include "realm/fight/Muster.h"
#include "realm/fogForest/FogForest.h"
#include "realm/pet/Company.h"
#include "rules/FogForest.h"
#include "tests/game/RealmPlayer.h"
#include "tests/game/Wounded.h"

namespace {

constexpr int DAY = 86400;

struct FogForestTest : testing::Test, Player {
  FogForestTest() {
    realm.now = [this] { return now; };
    openAllFeatures(*session);
    // Strong enough to win each fight, so a test that needs a defeat has to lower the force
    // itself.
    for (PetRecord& pet : session->part<realm::Company>().pets) pet.combateForce = 60000, pet.level = 150;
    send(C2G_FOG_FOREST_ENTER{true});
  }
  const ForestRecord record() { return last<G2C_FOG_FOREST>().record; }
  int points() { return last<G2C_FOG_FOREST_POINT>().point; }
  void beatGuardian() {
    // Fills up the stamina before each fight, so that a long way through the layers doesn't end
    // for lack of it.
    setMoney(session->part<realm::Bag>(), STAMINA, 50);
    send(C2G_FOG_FOREST_FIGHT{});
    send(C2G_FIGHT_FAST_END{});
    send(C2G_FIGHT_LEAVE{});
  }
  void go(bool right, int taps = 1) {
    const int riddle = record().questionId;
    const int door = engine::findBy(forestQuestions(), &ForestQuestionLibConfig::Id, riddle)->door;
    // A door's number is the riddle's with one digit added: door 2 of riddle 12 is 122. The wrong
    // one is the next, and after the last comes the first. The number is reckoned once, so
    // repeated taps still name the old riddle.
    const int64_t id = riddle * 10 + (right ? door : door % opFogForestConfig::doors + 1);
    for (int tap = 0; tap < taps; ++tap) send(C2G_MAP_MEET{id});
  }
  int64_t now = 100 * DAY + DAY / 2;
};

TEST_F(FogForestTest, RightDoorsLeadToTheEnd) {
  int owed = 0;
  for (int layer = 1; layer <= opFogForestConfig::maxLayer; ++layer) {
    ASSERT_EQ(record().layer, layer);
    go(true);
    ASSERT_EQ(last<G2C_RESULT>().code, RESULT_FOREST_BOSS) << "the guardian stands before the doors";
    beatGuardian();
    ASSERT_TRUE(record().finish);
    // Beating layer 1 brings 6 points, layer 2 brings 7, and so on. The points of the tasks are
    // added after the last layer.
    owed += 5 + layer;
    go(true);
  }
  EXPECT_EQ(last<G2C_RESULT>().code, RESULT_FOREST_END);
  for (const ForestTaskConfig& task : forestTasks()) owed += task.point;
  EXPECT_EQ(points(), owed);
  // Each prize is asked for twice, but owed grows by each layer's points only once.
  for (const ForestPrizeState& prize : record().prizes)
    for (int again = 0; again < 2; ++again) send(C2G_FOG_FOREST_GET_PRIZE{prize.layer});
  for (const ForestConfig& layer : forestLayers()) owed += layer.points();
  EXPECT_EQ(points(), owed);
}

TEST_F(FogForestTest, ThePetsThatAreNamedForALayerDoWellThere) {
  const int named = forestLayers()[0].suggestPet.at(0), other = 101;
  auto& pets = session->part<realm::Company>().pets;
  pets.resize(2);
  pets[0].entry = named;
  pets[1].entry = other;
  session->part<realm::Lineups>().of(BattleQueueType::DailyOne).pets = {named, other};
  send(C2G_FOG_FOREST_FIGHT{});
  const BattleRecord record = last<G2C_FIGHT_BEGIN>().record;
  for (const PetRecord& pet : pets) {
    const BattleFighter* there = engine::findBy(record.fighters, &BattleFighter::entry, pet.entry);
    ASSERT_TRUE(there);
    const int usual = realm::fighterOf(*session, pet)->attack;
    // Holds in both directions: the named pet must be stronger than usual, and the other must not
    // be.
    EXPECT_EQ(there->attack > usual, pet.entry == named) << there->attack << " " << usual;
  }
}

TEST_F(FogForestTest, AWrongDoorLeadsBackAndWhatWasBeatenPaysNoMore) {
  beatGuardian();
  go(true);
  beatGuardian();
  go(false);
  EXPECT_EQ(record().layer, 1);
  EXPECT_EQ(record().wrongTimes, 1);
  go(true);
  EXPECT_FALSE(record().finish);
  // Both layers have been won once by now, so this victory finishes the layer but may bring no
  // coins.
  const int64_t coins = session->part<realm::Bag>().money(COINS);
  beatGuardian();
  EXPECT_TRUE(record().finish);
  EXPECT_EQ(session->part<realm::Bag>().money(COINS), coins);
}

TEST_F(FogForestTest, WoundsStayUntilTheNextFight) {
  for (PetRecord& pet : session->part<realm::Company>().pets) pet.combateForce = 10;
  beatGuardian();
  EXPECT_FALSE(record().finish);
  EXPECT_FALSE(record().pets.empty());
  session->part<realm::Forest>().pets = WOUNDS;
  send(C2G_FOG_FOREST_FIGHT{});
  expectWounded(last<G2C_FIGHT_BEGIN>().record);
}

TEST_F(FogForestTest, ABlessingIsKeptForTheWounded) {
  beatGuardian();
  const int blessings = record().skill2;
  // The first round has nobody to heal and must cost nothing. Only the second uses up a blessing,
  // hence one less after both.
  for (const int wounds : {0, 5}) {
    session->part<realm::Forest>().pets = {{.entry = 101, .health = 10, .wounds = wounds}};
    send(C2G_FOG_FOREST_USE_SKILL{godBless});
    EXPECT_EQ(last<G2C_RESULT>().code, wounds ? RESULT_FOREST_BLESSED : RESULT_FOREST_HEALTHY);
  }
  EXPECT_EQ(record().skill2, blessings - 1);
}

TEST_F(FogForestTest, WhoStandsInForTheWoundedLeavesAgain) {
  // A reference, so it shows each change of the lineup at once, while before is a copy to compare
  // with.
  const realm::Lineups::Mode& lineup = session->part<realm::Lineups>().of(BattleQueueType::DailyOne);
  const std::vector<int32_t> before = lineup.pets;
  beatGuardian();
  for (const char* visit : {"the first", "back again"}) {
    SCOPED_TRACE(visit);
    send(C2G_FOG_FOREST_ENTER{true});
    send(C2G_CAMPAIGN_ARRAY{BattleQueueType::DailyOne, {108}});
    ASSERT_NE(lineup.pets, before);
    go(true);
    beatGuardian();
    send(C2G_FOG_FOREST_ENTER{false});
    EXPECT_EQ(lineup.pets, before);
    EXPECT_TRUE(lineup.lent);
  }
}

TEST_F(FogForestTest, AnImpatientTapAnswersNoSecondRiddle) {
  for (int layer = 1; layer < 4; ++layer) {
    beatGuardian();
    go(true);
  }
  beatGuardian();
  // Three taps on one wrong door of layer 4 lead back a single layer. If the later ones counted
  // for the new riddle, there would be more than one mistake.
  go(false, 3);
  EXPECT_EQ(record().layer, 3);
  EXPECT_EQ(record().wrongTimes, 1);
}

TEST_F(FogForestTest, MidnightLeadsWhoeverIsInsideBackAndPaysWhatHeHasReached) {
  while (record().layer < 5) {
    beatGuardian();
    go(true);
  }
  const int before = points();
  send(C2G_FOG_FOREST_FIGHT{});
  // The realm has to see the old day once more before the clock jumps, so that the next beat finds
  // a new one.
  realm.beat();
  now += DAY;
  realm.beat();
  // Layers are counted from 0 here, so at(4) is the fifth, the one he stands on. Its points alone
  // are added.
  EXPECT_EQ(points(), before + forestLayers().at(4).points());
  send(C2G_FIGHT_FAST_END{});
  send(C2G_FIGHT_LEAVE{});
  EXPECT_EQ(record().layer, 1);
  EXPECT_FALSE(record().finish) << "yesterday's battle does not count here";
  EXPECT_NE(record().questionId, 0);
}

}  // namespace
