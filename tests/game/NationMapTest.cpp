/*
 * Checks the war map, from the addresses of its cells to marches, guards, forts, mass attacks and
 * plunder. The realm reads its clock from the fixture's now, so a test sets the time by changing
 * that field. What has fallen due, such as an arrival, a battle or a way home, is caught up with
 * when the world is next reached, which is why tests call look or a bare world() after moving the
 * clock. Results are read from the world, from the hero's war base or from the last message of a
 * kind that a visitor has heard.
 */
#include <gtest/gtest.h>

#include <set>

#include "Results.h"
#include "game/logic/ui/NationMap/NationMapPage.h"
#include "game/net/Legion.h"
#include "game/net/Mail.h"
#include "game/net/NationMap.h"
#include "game/net/NationWar.h"
#include "realm/Days.h"
#include "realm/nationMap/NationWorld.h"
#include "realm/people/Heroes.h"
#include "realm/pet/Company.h"
#include "realm/warBase/WarBases.h"
#include "tests/game/RealmPlayer.h"
#include "tests/game/TestGame.h"
#include "tests/game/Zone.h"

namespace {

using rules = NationMapRules;
constexpr int64_t HOUR = 3600;

TEST(NationMap, EveryCellHasOneAddress) {
  // Holds the points of both kinds from all the pages, so a point that two cells shared would fail
  // to go in a second time.
  std::set<WarPoint> seen;
  for (int row = 1; row <= PAGE_CELLS; ++row)
    for (int column = 1; column <= PAGE_CELLS; ++column) {
      const NationCell cell{row, column};
      std::vector<WarPoint> points{*cityPointAt(cell)};
      for (int page = 1; page <= worldPages(); ++page) {
        points.push_back(worldPointAt(page, cell));
        EXPECT_EQ(pageOf(points.back()), page);
      }
      for (const WarPoint& point : points) {
        EXPECT_TRUE(seen.insert(point).second);
        EXPECT_EQ(cellOf(point), cell);
        EXPECT_TRUE(gridAt(point));
      }
    }
  EXPECT_EQ(worldPointAt(6, {3, 5}), (WarPoint{WORLD_POINT, 17, 15}));
  // Addresses with numbers too low, below zero or too high, and two with an unknown kind. Two
  // billion twice would overflow a 32-bit sum.
  for (const WarPoint& outside : {WarPoint{WORLD_POINT, 0, 5},
                                  {WORLD_POINT, 49, 1},
                                  {WORLD_POINT, 1, 25},
                                  {WORLD_POINT, 2'000'000'000, 2'000'000'000},
                                  {CITY_POINT, 17, 1},
                                  {CITY_POINT, 0, 3},
                                  {CITY_POINT, 3, 10},
                                  {CITY_POINT, -1, -1},
                                  {WarPointKind(0), 8, 8},
                                  {WarPointKind(7), 8, 8}})
    EXPECT_FALSE(gridAt(outside)) << outside.a << ", " << outside.b;
}

// Whatever a table names for the ground beneath the large cell.
TEST(NationMap, ALargeCellTakesTheTouchesOfItsGround) {
  constexpr int ROCK = 21, ROCKS = 22;  // the second has four cells
  TestGame game;
  auto& page = game.engine.gui.makeFrame("window").add<NationMapPage>("page");
  // The large cell at 1_1 also covers 1_2, 2_1 and 2_2. The second large one lies at 2_2, beneath
  // the first, and so is not shown itself.
  page.show({{ROCKS, ROCK, ROCK}, {ROCK, ROCKS, ROCK}}, {});
  std::string shown;
  for (const char* cell : {"1_1", "1_2", "1_3", "2_1", "2_2", "2_3"})
    if (page.content().child("ground")->child(std::string("cell") + cell)->isVisible())
      shown += std::string(cell) + " ";
  EXPECT_EQ(shown, "1_1 1_3 2_3 ");
}

struct NationMapTest : testing::Test {
  NationMapTest() {
    player.realm.now = [this] { return now; };
    openAllFeatures(*player.session);
    player.session->part<realm::Hero>().name = "Rowan";
    // Enough soldiers, points and strength to win against weak guards. Tests that need a defeat
    // lower the pets again.
    base().soldier = 20000;
    base().point = 1000;
    for (PetRecord& pet : player.session->part<realm::Company>().pets) {
      pet.level = 90;
      pet.combateForce = 20000;
    }
  }
  WarBase& base() { return realm::warBaseOf(*player.session); }
  realm::NationWorld& world() { return realm::nationWorld(player.realm); }
  int64_t hero() { return realm::heroId(*player.session); }
  // Gives one team, beginning at that place in the company. pets() and pets(WAR_PETS) share no
  // place, so both can be out at once. Where too few are left, resize fills the team with zeros,
  // and a start beyond the end gives nothing but zeros.
  std::vector<int32_t> pets(size_t from = 0) {
    std::vector<int32_t> some;
    for (const PetRecord& pet : player.session->part<realm::Company>().pets) some.push_back(pet.entry);
    some.erase(some.begin(), some.begin() + long(std::min(from, some.size())));
    some.resize(WAR_PETS);
    return some;
  }
  // A point of that level which others hold, or nobody.
  WarPoint point(WarPointKind kind, int level) {
    // Takes the first match in the order of allPoints, so a later call can give another point once
    // this one is at peace. Without a match the default point comes back, which callers do not
    // check.
    for (const WarPoint& each : allPoints(kind))
      if (gridAt(each)->level == level && !world().isAtPeace(player.realm, each)) return each;
    return {};
  }
  void attack(const WarPoint& aim, int soldiers = 0, size_t firstPet = 0, NationAttack when = ATTACK_NOW) {
    player.send(C2G_GUOZHAN_FIGHT{
        .aim = aim, .fightTime = when, .order = {.fightQueue = pets(firstPet), .soldierCount = soldiers}});
  }
  G2C_GUOZHAN_QUEUES queues() {
    player.send(C2G_GUOZHAN_ASK{.ask = NationAsk::Queues});
    return player.last<G2C_GUOZHAN_QUEUES>();
  }
  // Shows the point as this player is told of it. The question also makes the realm catch up with
  // the clock, so many tests ask it for that reason.
  G2C_GUOZHAN_POINT look(const WarPoint& at) {
    player.send(C2G_GUOZHAN_ASK{NationAsk::Point, at});
    return player.last<G2C_GUOZHAN_POINT>();
  }

  // Another hero of the same realm, who plays too.
  std::unique_ptr<Visitor> wren() {
    // The realm's players are replaced by these two sessions as bare pointers, so the caller has
    // to keep the returned visitor while the realm works with them.
    auto other = std::make_unique<Visitor>(player.realm);
    other->session->name = "wren";
    other->session->account = &player.realm.sample("wren");
    openAllFeatures(*other->session);
    other->session->part<realm::Hero>().name = "Wren";
    player.realm.players = {player.session.get(), other->session.get()};
    return other;
  }

  // Declared before player, so it is there before the realm and outlives it. The realm's clock
  // refers to it.
  int64_t now = 1'700'000'000;
  Player player;
};

TEST_F(NationMapTest, AMarchLeavesArrivesAndHoldsWhatItHasWon) {
  const WarPoint aim = point(WORLD_POINT, 1);
  const MarchCost cost = calculateNeedMoveValueByType(FROM_CITY, nationCities().front(), aim);
  attack(aim, 3000);
  attack(aim, 3000);  // a second tap: the pets are gone
  // 3000 of the 20000 have left once, and the move was paid for once, although the order was sent
  // twice.
  EXPECT_EQ(base().soldier, 17000);
  EXPECT_EQ(base().point, 1000 - cost.moveValue);
  ASSERT_EQ(queues().marches.size(), 1u);
  EXPECT_EQ(queues().marches[0].endTime, now + cost.seconds);
  // One second before its end the march has not arrived; at the end itself it has.
  now += cost.seconds - 1;
  EXPECT_NE(look(aim).id, hero());
  now += 1;
  EXPECT_EQ(look(aim).id, hero());
  EXPECT_TRUE(queues().marches.empty());

  now += HOUR;
  const int shells = int(base().shell), hourly = gridAt(aim)->hourly();
  player.send(C2G_GUOZHAN_ASK{NationAsk::Collect, aim});
  player.send(C2G_GUOZHAN_ASK{NationAsk::Collect, aim});
  // Two requests bring one hour's yield: the first empties the point, and no time passes before
  // the second.
  EXPECT_EQ(base().shell, shells + hourly);

  player.send(C2G_GUOZHAN_ASK{NationAsk::Recall, aim});
  ASSERT_EQ(queues().marches.size(), 1u);
  EXPECT_EQ(queues().marches[0].marchType, MARCH_HOME);
  // The way home takes as long as the way there. The soldiers who are left are then added to the
  // 17000 again.
  now += cost.seconds;
  EXPECT_TRUE(queues().marches.empty());
  EXPECT_EQ(look(aim).id, hero()) << "the point stays his until others come";
  EXPECT_GT(base().soldier, 17000);
}

TEST_F(NationMapTest, InTheCityQueuesArriveAtOnceAndNobodyElseMovesIn) {
  const Zone zone(BERLIN);
  now = 1792836000;  // the noon before a day of 25 hours
  const WarPoint aim = point(CITY_POINT, 1);
  attack(aim, 3000);
  EXPECT_EQ(look(aim).id, hero());
  attack(nationHome());
  attack({CITY_POINT, 99, 99});
  attack({WORLD_POINT, 1, 1});  // mountains
  // None of the three orders sends anybody: one team is out, as before.
  EXPECT_EQ(world().petsOut(hero()).size(), size_t(WAR_PETS));

  // The city shares what it has at each midnight, also when the hero looks much later.
  const auto points = [&] { return player.session->part<realm::Bag>().money(WAR_POINTS); };
  const int64_t before = points();
  // Midnight is 12 hours after the noon and the next one 25 hours later, at 37. After 36 hours one
  // share is due, and the hour added below brings the second.
  now += 36 * HOUR;
  ASSERT_EQ(look(aim).id, hero());
  EXPECT_EQ(points(), before + realm::NationWorld::shareOf(aim));
  now += HOUR;
  ASSERT_EQ(look(aim).id, hero());
  EXPECT_EQ(points(), before + 2 * realm::NationWorld::shareOf(aim));
  now += 1000 * 24 * HOUR;  // a clock that was wrong
  look(aim);
  // Two shares were there before the jump, so a thousand days may add 90 at most.
  EXPECT_LE(points(), before + 92 * realm::NationWorld::shareOf(aim));
}

TEST_F(NationMapTest, TheCitySharesOnceThoughTheClockGoesBackOverMidnight) {
  const WarPoint aim = point(CITY_POINT, 1);
  const int64_t midnight = realm::midnightOf(player.realm.today() + 1);
  attack(aim, 3000);
  const int64_t before = player.session->part<realm::Bag>().money(WAR_POINTS);
  // The clock passes midnight, goes back over it and passes it again. If the day last paid for
  // went back with it, the third look would pay a second time.
  for (const int64_t time : {midnight + HOUR, midnight - HOUR, midnight + HOUR}) {
    now = time;
    ASSERT_EQ(look(aim).id, hero());
  }
  EXPECT_EQ(player.session->part<realm::Bag>().money(WAR_POINTS), before + realm::NationWorld::shareOf(aim));
}

TEST_F(NationMapTest, OthersComeWhileNobodyLooks) {
  const WarPoint weak = point(WORLD_POINT, 1);
  player.realm.players = {player.session.get()};
  attack(weak, 3000);
  now += HOUR;
  ASSERT_EQ(look(weak).id, hero());
  // Without its army the point is still his, but nobody guards it, so whoever comes can take it.
  player.send(C2G_GUOZHAN_ASK{NationAsk::Recall, weak});
  now += 30 * 24 * HOUR;  // nobody guards it for a month
  EXPECT_NE(look(weak).id, hero());
  // The newest battle stands first, so this is the loss and not his own victory of a month before.
  const WarBattle lost = player.last<G2C_GUOZHAN_RECORDS>().battles.at(0);
  EXPECT_TRUE(lost.result == ATTACK_WON && findBy(lost.defenseList, &WarMember::id, hero())) << "he reads of it";
  EXPECT_TRUE(world().petsOut(hero()).empty());
  EXPECT_LT(world().all().size(), 20u) << "what concerns no hero is forgotten";
}

TEST_F(NationMapTest, HeroesTakePointsFromOneAnother) {
  const auto visitor = wren();
  Visitor& other = *visitor;
  const WarPoint aim = point(CITY_POINT, 1);
  // A hundred soldiers are enough for the weakest land, and in the city the army is there at once,
  // so his peace begins now.
  attack(aim, 100);
  ASSERT_EQ(look(aim).id, hero());
  for (PetRecord& pet : other.session->part<realm::Company>().pets) {
    pet.level = 100;
    pet.combateForce = 90000;
  }
  const C2G_GUOZHAN_FIGHT comes{.aim = aim, .order = {.fightQueue = pets()}};
  // The same order is sent twice. The first falls into the peace and changes nothing; the second
  // comes when the peace has just run out, and wins.
  other.send(comes);
  EXPECT_EQ(look(aim).id, hero()) << "for half an hour he has peace";
  now += rules::peace;
  other.send(comes);
  EXPECT_EQ(look(aim).id, realm::heroId(*other.session));
  EXPECT_TRUE(world().petsOut(hero()).empty()) << "his queue is home again";
  for (Visitor* each : {static_cast<Visitor*>(&player), &other})
    EXPECT_EQ(each->last<G2C_GUOZHAN_RECORDS>().battles.at(0).attackList.at(0).name, "Wren");
}

TEST_F(NationMapTest, WhoeverIsFasterHasPeaceAlsoFromThoseOnTheirWay) {
  const auto other = wren();
  for (PetRecord& pet : other->session->part<realm::Company>().pets) pet.combateForce = 90000;
  const WarPoint aim = point(WORLD_POINT, 1);
  attack(aim, 3000);
  // Wren sets out a second later for the same point, so she arrives when his victory has just
  // given it peace, and her strength does not matter.
  now += 1;
  other->send(C2G_GUOZHAN_FIGHT{.aim = aim, .order = {.fightQueue = pets()}});
  now += rules::peace;
  EXPECT_EQ(look(aim).id, hero());
  EXPECT_EQ(other->last<G2C_RESULT>().code, RESULT_NATION_FASTER);
  EXPECT_EQ(other->last<G2C_EMAIL_LIST>().mails.back().title, MAIL_NATION_FASTER) << "he may be away";
  // The hour covers her way back, and world() lets her arrive.
  now += HOUR;
  world();
  EXPECT_TRUE(world().petsOut(realm::heroId(*other->session)).empty()) << "his queue is home again";
}

TEST_F(NationMapTest, WhoeverFailsWithoutSoldiersLearnsThatTheyWouldHelp) {
  const WarPoint aim = point(WORLD_POINT, rules::strongLevel);
  // Pets this weak lose with ten soldiers as well as with none, so the two answers differ by the
  // soldiers alone.
  for (PetRecord& pet : player.session->part<realm::Company>().pets) pet.level = pet.combateForce = 1;
  for (const auto& [soldiers, answer] :
       {std::pair(0, RESULT_NATION_NO_SOLDIERS), std::pair(10, RESULT_NATION_BEATEN)}) {
    attack(aim, soldiers);
    now += HOUR;
    world();
    EXPECT_EQ(player.refusal(), answer);
    // Brings the beaten team home. The next round sends the same pets and would be refused while
    // they are out.
    now += HOUR;
  }
}

TEST_F(NationMapTest, AFortCostsShellsAndLetsMarchesBegin) {
  const WarPoint aim = point(WORLD_POINT, rules::strongLevel);
  attack(aim, 5000);
  now += 2 * HOUR;
  ASSERT_EQ(look(aim).id, hero());
  // Exactly the price of one fort, so the second request must neither build again nor take the
  // shells below zero.
  base().shell = rules::strongPrice;
  player.send(C2G_GUOZHAN_ASK{NationAsk::Build, aim});
  player.send(C2G_GUOZHAN_ASK{NationAsk::Build, aim});
  EXPECT_EQ(base().shell, 0);
  const WarPoint next = point(WORLD_POINT, 1);
  player.send(C2G_GUOZHAN_STRONG_FIGHT{aim, next});
  EXPECT_TRUE(queues().marches.empty()) << "it is not done yet";
  // A fort under construction lets no march begin. The look below has the realm notice that the
  // time is over.
  now += rules::strongBuild;
  ASSERT_EQ(look(aim).strongPointInfo, G2C_GUOZHAN_POINT::BUILT);
  player.send(C2G_GUOZHAN_STRONG_FIGHT{aim, next});
  ASSERT_EQ(queues().marches.size(), 1u);
  EXPECT_EQ(queues().marches[0].startPoint, aim);
}

TEST_F(NationMapTest, NeighboursJoinAMassAttackAndLetTheHeroJoinTheirs) {
  attack(point(WORLD_POINT, 3), 1000, 0, ATTACK_LATER);
  ASSERT_EQ(queues().gathering.size(), 1u);
  // After 20 minutes the hero is alone in the list; after 29 there are three queues, so two
  // neighbours have joined shortly before the end.
  now += 20 * 60;
  EXPECT_EQ(queues().gathering.at(0).helpList.size(), 1u) << "friends may still come";
  now += 9 * 60;
  EXPECT_EQ(queues().gathering.at(0).helpList.size(), 3u);
  // Offers the second team, since the first is in his own attack, to attacks of others that have
  // room. helpList[0] is the leader. The break skips the ten minutes in the loop's head, so the
  // attack that he has joined is still gathering at the check below.
  for (int tries = 0; tries < 50 && base().point > 900; ++tries, now += 10 * 60) {
    player.send(C2G_GUOZHAN_ASK{.ask = NationAsk::MassAttacks});
    for (const NationMarch& open : player.last<G2C_GUOZHAN_MASS_ATTACKS>().attacks)
      if (open.helpList.size() < 3 && open.helpList[0].id != hero())
        player.send(C2G_GUOZHAN_ASSIST_ATTACK{open.uid, {.fightQueue = pets(WAR_PETS), .soldierCount = 100}});
    if (!queues().gathering.empty() && queues().gathering.back().helpList[0].id != hero()) break;
  }
  EXPECT_NE(queues().gathering.at(queues().gathering.size() - 1).helpList[0].id, hero());
}

TEST_F(NationMapTest, WhoeverJoinsAMassAttackMarchesInItOnce) {
  const auto other = wren();
  attack(point(WORLD_POINT, 3), 1000, 0, ATTACK_LATER);
  const int64_t uid = queues().gathering.at(0).uid;
  other->send(C2G_GUOZHAN_ASSIST_ATTACK{uid, {.fightQueue = pets(), .soldierCount = 100}});
  // Wren has become a second queue of the same attack and not a new attack, and the hero's own
  // pets are counted once.
  ASSERT_EQ(queues().gathering.size(), 1u);
  EXPECT_EQ(queues().gathering[0].helpList.size(), 2u);
  EXPECT_EQ(world().petsOut(hero()).size(), size_t(WAR_PETS));
}

TEST_F(NationMapTest, HelpersLeaveAPlaceForWhoeverHoldsThePoint) {
  const auto other = wren();
  const WarPoint aim = point(WORLD_POINT, 1);
  attack(aim, 3000);
  now += HOUR;
  player.send(C2G_GUOZHAN_ASK{NationAsk::Recall, aim});
  now += HOUR;
  ASSERT_EQ(look(aim).id, hero());
  // Two helpers are put straight into the hold. Wren would be the third and is refused, because
  // the place that is left belongs to the holder. He then takes it by marching to his own point.
  world().holdAt(aim)->queues = {{.id = 1, .name = "Ash"}, {.id = 2, .name = "Hazel"}};
  other->send(C2G_GUOZHAN_ASSIST_DEFENCE{aim, {.fightQueue = pets()}});
  EXPECT_EQ(other->last<G2C_RESULT>().code, RESULT_NATION_FULL);
  attack(aim);
  now += HOUR;
  EXPECT_TRUE(world().holdAt(aim)->isGuardedBy(hero()));
}

TEST_F(NationMapTest, MatesOfALegionDefendTheCityTogetherUntilOneOfThemLeaves) {
  const auto other = wren();
  const WarPoint aim = point(CITY_POINT, 1);
  attack(aim, 3000);
  now += HOUR;
  ASSERT_EQ(look(aim).id, hero());
  // Sends Wren's team, lets an hour pass for the way and tells whether it stands guard.
  const auto help = [&] {
    other->send(C2G_GUOZHAN_ASSIST_DEFENCE{aim, {.fightQueue = pets()}});
    now += HOUR;
    world();
    return world().holdAt(aim)->isGuardedBy(realm::heroId(*other->session));
  };
  // Neither of them has joined a legion in this test, yet they count as mates from the start.
  ASSERT_TRUE(help());
  EXPECT_EQ(player.refusal(), RESULT_NATION_GUARDED);
  // His change of legion sends Wren's queue away at once, without any time passing, and she is
  // told why.
  player.send(C2G_FACTION_JOIN{});
  EXPECT_FALSE(world().holdAt(aim)->isGuardedBy(realm::heroId(*other->session)));
  EXPECT_TRUE(world().holdAt(aim)->isGuardedBy(hero()));
  EXPECT_EQ(other->last<G2C_RESULT>().code, RESULT_NATION_NO_NEED);
  // Her pets have to be home first, so that the refusal below comes from the legion and not from a
  // team that is still out.
  now += HOUR;
  EXPECT_FALSE(help());
}

TEST_F(NationMapTest, NobodyMarchesAgainstAPointThatHeHoldsByNow) {
  const auto other = wren();
  const WarPoint aim = point(WORLD_POINT, 1);
  other->send(C2G_GUOZHAN_FIGHT{.aim = aim, .fightTime = ATTACK_LAST, .order = {.fightQueue = pets()}});
  // He joins with his second team, which leaves the first free to take the point by himself.
  player.send(C2G_GUOZHAN_ASSIST_ATTACK{world().allMarches().at(0).uid, {.fightQueue = pets(WAR_PETS)}});
  attack(aim, 3000);
  now += HOUR - 1;
  ASSERT_EQ(look(aim).id, hero());
  now += HOUR;
  look(aim);
  // The battle takes place without him: his queue has dropped out of the attack because the point
  // is his by now.
  const auto attackers = player.last<G2C_GUOZHAN_RECORDS>().battles.at(0).attackList;
  EXPECT_EQ(attackers.at(0).name, "Wren");
  EXPECT_FALSE(findBy(attackers, &WarMember::id, hero()));
}

TEST_F(NationMapTest, APlunderThatIsCalledBackIsNoneAndWhoeverMarchesWithItHearsOfIt) {
  const auto other = wren();
  const auto plundersLeft = [&] {
    other->send(C2G_GUOZHAN_ASK{.ask = NationAsk::Player});
    return other->last<G2C_GUOZHAN_PLAYER>().worldFightCount;
  };
  const int before = plundersLeft();
  other->send(
      C2G_GUOZHAN_FIGHT{.aim = point(WORLD_POINT, 1), .fightTime = ATTACK_LAST, .order = {.fightQueue = pets()}});
  const int64_t uid = world().allMarches().at(0).uid;
  player.send(C2G_GUOZHAN_ASSIST_ATTACK{uid, {.fightQueue = pets(WAR_PETS)}});
  now += HOUR;  // it has set out by now
  EXPECT_EQ(plundersLeft(), before - 1);
  // Reads and thereby forgets what he has been told so far, so that the check below sees what the
  // turning back brings.
  player.refusal();
  other->send(C2G_GUOZHAN_ASK{.ask = NationAsk::TurnBack, .uid = uid});
  // The plunder was counted when the march set out and is given back when it turns round.
  EXPECT_EQ(plundersLeft(), before);
  EXPECT_EQ(player.refusal(), RESULT_NATION_NO_NEED);
}

TEST_F(NationMapTest, APlunderIsUsedUpOnlyWhereItDoublesSomething) {
  for (const WarPointKind kind : {CITY_POINT, WORLD_POINT}) {  // an army is in the city at once
    SCOPED_TRACE(kind);
    const auto plundersLeft = [&] {
      player.send(C2G_GUOZHAN_ASK{.ask = NationAsk::Player});
      const auto told = player.last<G2C_GUOZHAN_PLAYER>();
      return kind == CITY_POINT ? told.cityFightCount : told.worldFightCount;
    };
    // Marches to a point that has something stored, or to one that has nothing, with pets of the
    // given strength. Strength 1 is meant to lose, and anything above it to win.
    const auto fightFor = [&](bool rich, int strength) {
      for (PetRecord& pet : player.session->part<realm::Company>().pets) pet.combateForce = strength;
      const auto points = allPoints(kind);
      // Asks the realm about the points one after the other, leaving out strong land, land at
      // peace and what the hero holds already.
      const auto aim = std::ranges::find_if(points, [&](const WarPoint& each) {
        return gridAt(each)->level < 4 && !world().isAtPeace(player.realm, each) && look(each).id != hero() &&
               (world().storedAt(player.realm, each) > 0) == rich;
      });
      // Inside a lambda a failed ASSERT leaves the lambda alone; the test goes on with the checks
      // after the call.
      ASSERT_NE(aim, points.end());
      player.send(
          C2G_GUOZHAN_FIGHT{.aim = *aim, .fightTime = ATTACK_NOW, .order = {.fightQueue = pets()}, .isChange = false});
      now += calculateNeedMoveValueByType(FROM_CITY, nationCities().front(), *aim).seconds;
      EXPECT_EQ(look(*aim).id == hero(), strength > 1);
      // The same team fights each time, so these hours have to bring it home.
      now += 6 * HOUR;
    };
    // Three fights, one plunder used: the first finds nothing stored, the second is lost, and the
    // third wins where something lies.
    const int all = plundersLeft();
    fightFor(false, 20000);
    EXPECT_EQ(plundersLeft(), all) << "nothing lay there";
    fightFor(true, 1);
    EXPECT_EQ(plundersLeft(), all) << "the battle was lost";
    fightFor(true, 20000);
    EXPECT_EQ(plundersLeft(), all - 1);
  }
}

TEST_F(NationMapTest, GoodLandIsWellGuardedAndHeldWithLess) {
  constexpr int BEST = 7;
  const auto grow = [&](int level, int force) {
    for (PetRecord& pet : player.session->part<realm::Company>().pets) {
      pet.level = level;
      pet.combateForce = force;
    }
  };
  const WarPoint aim = point(WORLD_POINT, BEST);
  // Three hours cover the way and the battle, so the answer can be read from who holds the point.
  const auto isTaken = [&](int soldiers) {
    attack(aim, soldiers);
    now += 3 * HOUR;
    return look(aim).id == hero();
  };
  grow(52, 12000);
  EXPECT_FALSE(isTaken(0));
  grow(65, 14000);
  ASSERT_TRUE(isTaken(5000));
  player.send(C2G_GUOZHAN_ASK{NationAsk::Recall, aim});
  now += HOUR;
  // The team is weakened to what failed in the first attempt and moves back in as guard. It holds
  // for a week, since whoever comes is weaker than the first guards were.
  grow(52, 12000);
  attack(aim);
  now += 7 * 24 * HOUR;
  ASSERT_EQ(look(aim).id, hero()) << "others have come, but none as strong as its guards were";
  EXPECT_TRUE(world().holdAt(aim)->isGuardedBy(hero()));
}

TEST_F(NationMapTest, NeighboursWhoHelpAHeroAreWeakerThanGuardsOfTheBestLand) {
  const WarPoint aim = point(WORLD_POINT, 7);
  attack(aim, 0, 0, ATTACK_SOON);
  now += 9 * 60;
  // Place 0 of the attack is the hero, so the neighbour is at 1. Nobody has taken the point yet,
  // so the first in its list is one of its own guards.
  const WarQueue neighbour = queues().gathering.at(0).helpList.at(1), guard = look(aim).helpList.at(0);
  EXPECT_LT(neighbour.fightData.level, guard.fightData.level);
}

// It has set out in an earlier version, in which any land was taken so.
TEST_F(NationMapTest, AnArmyUnderWayMeetsTheGuardsThatItsHeroHasSeen) {
  for (PetRecord& pet : player.session->part<realm::Company>().pets) {
    pet.level = 52;
    pet.combateForce = 12000;
  }
  const WarPoint aim = point(WORLD_POINT, 7);
  attack(aim);
  // The world is written out, the isWarned field is taken from each march, and the result is read
  // back in, as if it came from an older save.
  engine::Value earlier = toValue(world());
  for (engine::Value& march : earlier.names()["marches"].items()) march.names().erase("isWarned");
  fromValue(earlier, world());
  now += 3 * HOUR;
  // The same strength without soldiers fails on this level in the test of the good land. Here it
  // wins, because the march without the field meets weaker guards.
  EXPECT_EQ(look(aim).id, hero());
}

TEST_F(NationMapTest, AMassAttackOfNeighboursLeavesAloneWhatAHeroHasTakenMeanwhile) {
  const auto other = wren();
  // More than the length of a peace has to be left, which gives the hero time to take the point
  // before the mass attack arrives.
  const auto hasJustBegun = [&](const NationMarch& attack) {
    return attack.endTime > now + rules::peace && !world().isAtPeace(player.realm, attack.aimPoint);
  };
  std::vector<NationMarch> open;
  // Neighbours begin attacks at times of their own, so the clock goes on minute by minute until
  // one fits. It moves once more after the fitting one is found.
  for (; open.empty(); now += 60) {
    player.send(C2G_GUOZHAN_ASK{.ask = NationAsk::MassAttacks});
    std::ranges::copy_if(player.last<G2C_GUOZHAN_MASS_ATTACKS>().attacks, std::back_inserter(open), hasJustBegun);
  }
  const WarPoint aim = open[0].aimPoint;
  other->send(C2G_GUOZHAN_ASSIST_ATTACK{open[0].uid, {.fightQueue = pets()}});
  attack(aim, 5000);
  now = open[0].endTime;
  ASSERT_EQ(look(aim).id, hero());
  now += HOUR;
  look(aim);
  EXPECT_EQ(other->refusal(), RESULT_NATION_NO_NEED);
  // The one battle is his own. The mass attack has gone home without a fight, and Wren, who
  // marched in it, is told so.
  EXPECT_EQ(player.last<G2C_GUOZHAN_RECORDS>().battles.size(), 1u) << "nobody has attacked him";
}

TEST_F(NationMapTest, MarchesUnderWayCountAsPointsOfTheirLeader) {
  // Puts as many marches into the world as he may hold points, with him as the first queue of
  // each. None has arrived, and yet the next attack is one too many.
  for (int i = 0; i < rules::points; ++i)
    world().set(player.realm, {.startTime = now,
                               .endTime = now + HOUR,
                               .start = nationCities().front(),
                               .aim = allPoints(WORLD_POINT).at(size_t(i)),
                               .queues = {{.id = hero()}}});
  attack(point(CITY_POINT, 1));
  EXPECT_EQ(player.last<G2C_RESULT>().code, RESULT_NATION_MANY);
}

TEST_F(NationMapTest, AStrongholdIsHeldWhileTheHeroIsAway) {
  const WarPoint aim = point(WORLD_POINT, rules::strongLevel);
  attack(aim, 5000);
  now += 2 * HOUR;
  base().shell = rules::strongPrice;
  player.send(C2G_GUOZHAN_ASK{NationAsk::Build, aim});
  now += rules::strongBuild;
  ASSERT_EQ(look(aim).strongPointInfo, G2C_GUOZHAN_POINT::BUILT);
  // The time at which others will next come to this point.
  const int64_t comes = world().holdAt(aim)->next;
  // With nobody in the realm, the attack is worked out while the hero is away. next moving on
  // shows that it has taken place.
  player.realm.players.clear();
  now = comes;
  EXPECT_GT(world().holdAt(aim)->next, comes) << "others have come";
  player.realm.players = {player.session.get()};
  EXPECT_EQ(look(aim).id, hero());
  EXPECT_EQ(look(aim).strongPointInfo, G2C_GUOZHAN_POINT::BUILT);
}

// Thousands of orders in no order at all: soldiers only become fewer, no pet is in two places, and whoever is out can
// always come home.
TEST_F(NationMapTest, NothingIsLostOrMadeByAnyOrder) {
  // A fixed seed gives the same orders in each run, so a failing turn can be repeated. One more or
  // one less dice() changes what comes after it.
  std::mt19937 dice(5);
  int64_t soldiers = base().soldier;
  // Counts the hero's soldiers wherever they can be: at home, being healed, in points and on
  // marches. Other heroes' queues are left out by their id. world() has to come first, so that an
  // army which arrives just now is not counted from two different moments.
  const auto all = [&] {
    world();  // whatever has happened
    int64_t sum = base().soldier;
    for (const WarJob& job : base().jobs) sum += job.work == WarWork::Heal ? job.count : 0;
    const auto add = [&](const std::vector<WarQueue>& queues) {
      for (const WarQueue& queue : queues)
        if (queue.id == hero()) sum += queue.fightData.soldierCount;
    };
    for (const auto& hold : world().all()) add(hold.queues);
    for (const auto& march : world().allMarches()) add(march.queues);
    return sum;
  };
  const auto any = [&](const auto& list) { return list[dice() % list.size()]; };
  for (int turn = 0; turn < 4000; ++turn) {
    // Refilled each turn, so that the orders do not end for want of points.
    base().point = 1000;
    std::vector<WarPoint> own;
    // In spite of the name these are the holds of anybody, so orders also go to points that the
    // hero may not command.
    for (const auto& hold : world().all()) own.push_back(hold.point);
    const WarPoint aim = dice() % 3 || own.empty() ? any(allPoints(dice() % 2 ? CITY_POINT : WORLD_POINT)) : any(own);
    const WarPoint held = own.empty() || dice() % 4 == 0 ? aim : any(own);  // or somebody else's, or nobody's
    // The team may begin near or past the end of the company and then holds zeros. Orders with
    // empty places have to be borne, too.
    const WarOrder order{.fightQueue = pets(dice() % 20), .crops = int(dice() % 5), .soldierCount = int(dice() % 900)};
    switch (dice() % 9) {
      case 0:
      case 1: player.send(C2G_GUOZHAN_FIGHT{aim, NationAttack(dice() % 6), order}); break;
      case 2: player.send(C2G_GUOZHAN_ASSIST_DEFENCE{aim, order}); break;
      case 3: player.send(C2G_GUOZHAN_ASSIST_ATTACK{int64_t(dice() % 40), order}); break;
      // From -50 to 449, so requests for a negative number of soldiers are among them.
      case 4: player.send(C2G_GUOZHAN_ADD_SOLDIER{held, int(dice() % 500) - 50}); break;
      case 5: player.send(C2G_GUOZHAN_STRONG_FIGHT{held, aim}); break;
      case 6: player.send(C2G_GUOZHAN_ASK{NationAsk(dice() % 16), held, int64_t(turn)}); break;
      case 7: player.send(C2G_GUOZHAN_ASK{NationAsk::Recall, held}); break;
      default: now += dice() % (3 * HOUR);
    }
    const int64_t left = all();
    ASSERT_LE(left, soldiers) << "turn " << turn;
    // The next turn is measured against what is left now, so a soldier who is lost cannot turn up
    // again later.
    soldiers = left;
    const std::vector<int32_t> out = world().petsOut(hero());
    // A set keeps one of each, so a pet in two places would make it smaller than the list.
    ASSERT_EQ(std::set(out.begin(), out.end()).size(), out.size()) << "turn " << turn;
  }
  EXPECT_GT(soldiers, 0);
  // A copy, because recalling changes the world's holds while the loop runs.
  const std::vector<realm::NationWorld::Hold> holds = world().all();
  for (const auto& hold : holds) player.send(C2G_GUOZHAN_ASK{NationAsk::Recall, hold.point});
  now += 12 * HOUR;
  EXPECT_TRUE(world().petsOut(hero()).empty());
  // After twelve hours everybody is home and healed, so the full count equals what the base holds.
  EXPECT_EQ(all(), base().soldier);
}

}  // namespace
