#include <gtest/gtest.h>

#include "Results.h"
#include "game/net/Arena.h"
#include "game/net/Excite.h"
#include "game/net/Fight.h"
#include "game/net/HomePage.h"
#include "game/net/Login.h"
#include "realm/arena/Ladder.h"
#include "realm/fight/Fight.h"
#include "realm/lineup/Lineups.h"
#include "realm/people/Heroes.h"
#include "realm/pet/Company.h"
#include "realm/role/Hero.h"
#include "tests/game/Neighbours.h"

namespace {

constexpr int DAY = 86400;

struct ArenaTest : testing::Test, Player {
  ArenaTest() {
    realm.now = [this] { return now; };
    send(C2G_FIGHT_CHAMPION_INFO{});
  }
  G2C_FIGHT_CHAMPION_INFO arena() {
    send(C2G_FIGHT_CHAMPION_INFO{});
    return last<G2C_FIGHT_CHAMPION_INFO>();
  }
  static void setForce(Visitor& hero, int force) {
    for (PetRecord& pet : hero.session->part<realm::Company>().pets) pet.combateForce = force;
  }
  void challenge(const ArenaPlayer& enemy) {
    refusal();
    send(C2G_FIGHT_CHAMPION_BATTLE{enemy.rank, enemy.name, enemy.id});
  }
  bool fight(const ArenaPlayer& enemy) {
    challenge(enemy);
    send(C2G_FIGHT_FAST_END{});
    send(C2G_FIGHT_LEAVE{});
    return last<G2C_FIGHT_RESULT>().won;
  }
  ExciteState milestone(int index) {
    send(C2G_EXCITE_DATA{"singlejjc"});
    return last<G2C_EXCITE_DATA>().exciteData.at(size_t(index - 1));
  }
  int64_t now = 100 * DAY;
};

TEST_F(ArenaTest, WhoeverBeatsABetterOneTakesHisRank) {
  const auto before = arena();
  const ArenaPlayer enemy = before.enemyList.front();
  ASSERT_LT(enemy.rank, before.rank);
  ASSERT_TRUE(fight(enemy));
  EXPECT_EQ(arena().rank, enemy.rank);
  EXPECT_EQ(realm.common().part<realm::Ladder>().playerAt(realm, before.rank).name, enemy.name);
  send(C2G_FIGHT_CHAMPION_RECORD{});
  EXPECT_EQ(last<G2C_FIGHT_CHAMPION_RECORD>().records.at(0).playerInfo.name, enemy.name);
}

TEST_F(ArenaTest, ABattleHeldUpEndsByItselfAndTakesNobodysRankButTheOpponents) {
  realm::Ladder& ladder = realm.common().part<realm::Ladder>();
  const auto before = arena();
  const ArenaPlayer enemy = before.enemyList.front();
  challenge(enemy);
  constexpr int64_t WREN = 77;
  ladder.enter({.id = WREN, .name = "Wren"});
  ladder.change(ladder.rankOf(WREN), enemy.rank);  // has beaten him meanwhile
  now += 600;
  realm.beat();
  ASSERT_TRUE(last<G2C_FIGHT_RESULT>().won);
  EXPECT_EQ(ladder.rankOf(WREN), enemy.rank);
  EXPECT_EQ(arena().rank, before.rank);
}

TEST_F(ArenaTest, WhoeverLivesHereKeepsUpWithTheHeroTheMoreTheBetterHisRank) {
  constexpr int STRONG = 50'000;
  setForce(*this, STRONG);
  send(C2G_FIGHT_CHAMPION_TOP_RANK{});
  const int first = last<G2C_FIGHT_CHAMPION_TOP_RANK>().enemyList.at(0).force;
  const ArenaPlayer enemy = arena().enemyList.front();
  EXPECT_GT(first, int(PET_COUNT) * STRONG);
  EXPECT_LT(enemy.force, int(PET_COUNT) * STRONG);
  EXPECT_GT(enemy.force, int(PET_COUNT) * STRONG * 3 / 4);
  challenge(enemy);
  EXPECT_EQ(last<G2C_FIGHT_BEGIN>().record.right.power, enemy.force);
}

// Also those whom nobody knows by name.
TEST_F(ArenaTest, EveryOpponentHasACardAndAHome) {
  for (const ArenaPlayer& enemy : arena().enemyList) {
    const auto person = realm::personOf(realm, enemy.id);
    ASSERT_TRUE(person);
    EXPECT_EQ(std::pair(person->roleName, person->level), std::pair(enemy.name, enemy.level));
    send(C2G_SPACE_QUERY_MY_SPACE{enemy.id});
    EXPECT_EQ(last<G2C_SPACE>().space.rolename, enemy.name);
  }
}

TEST_F(ArenaTest, ABattleOfTheLogCanBeSeenHoweverManyOthersFollow) {
  fight(arena().enemyList.front());
  send(C2G_FIGHT_CHAMPION_RECORD{});
  const ArenaRecord logged = last<G2C_FIGHT_CHAMPION_RECORD>().records.at(0);
  for (size_t i = 0; i <= realm::REPLAYS_KEPT; ++i) realm::keepReplay(*session, {.type = FIGHT_TYPE_COMMON});
  send(C2G_FIGHT_VIDEO{.videoId = logged.id, .roleId = logged.ownerID});
  EXPECT_FALSE(last<G2C_FIGHT_VIDEO>().packed.empty());
}

TEST_F(ArenaTest, AFightIsRefusedWithoutATurnOrARest) {
  const auto enemies = arena().enemyList;
  ArenaPlayer moved = enemies[0], elsewhere = enemies[0];
  moved.name = "Somebody";
  elsewhere.rank = 1;
  for (const ArenaPlayer& wrong : {moved, elsewhere}) {
    challenge(wrong);
    EXPECT_EQ(refusal(), RESULT_ARENA_MOVED);
  }
  fight(enemies[0]);
  challenge(arena().enemyList[0]);
  EXPECT_EQ(refusal(), RESULT_ARENA_PAUSE);
  send(C2G_FIGHT_CHAMPION_CLEAR{});
  EXPECT_EQ(last<G2C_FIGHT_CHAMPION_FIGHTS>().fights.time, 0);
  while (arena().fights.times > 0) {
    now += 300;
    fight(arena().enemyList.back());
  }
  now += 300;
  challenge(arena().enemyList[0]);
  EXPECT_EQ(refusal(), RESULT_ARENA_TIRED);
  now += DAY;
  EXPECT_EQ(arena().fights.times, ARENA_FIGHTS);
  EXPECT_EQ(refusal(), RESULT_ARENA_DAY);  // and the points of his rank
}

TEST_F(ArenaTest, EachMidnightGivesThePointsOfTheRankHoweverLongTheHeroIsAway) {
  const auto points = [this] { return session->part<realm::Bag>().money(ARENA_POINTS); };
  arena();
  const auto pointsOf = [&](int days) {
    const int64_t before = points();
    now += days * DAY;
    arena();
    return points() - before;
  };
  const int64_t one = pointsOf(1);
  EXPECT_GT(one, 0);
  EXPECT_EQ(pointsOf(3), 3 * one);
  EXPECT_EQ(pointsOf(-30), 0);  // the clock was ahead
  EXPECT_EQ(pointsOf(400), 90 * one) << "nobody was away for so long";
}

TEST_F(ArenaTest, MoreFightsCostMoreEachAndEndWithTheVipLevel) {
  auto& bag = session->part<realm::Bag>();
  const auto buy = [this](int count) { send(C2G_FIGHT_CHAMPION_INCREASE{count}); };
  setMoney(bag, DIAMONDS, 14);
  buy(1);
  EXPECT_EQ(refusal(), RESULT_NO_DIAMONDS);
  setMoney(bag, DIAMONDS, 100);
  for (const int count : {-1, 0, 3, 2}) buy(count);
  EXPECT_EQ(bag.money(DIAMONDS), 100 - 15 - 20);
  buy(1);
  EXPECT_EQ(refusal(), RESULT_ARENA_NO_MORE);
  session->part<realm::Hero>().VIP_level = 1;
  buy(1);
  EXPECT_EQ(bag.money(DIAMONDS), 100 - 15 - 20 - 25);
  EXPECT_EQ(arena().fights.times, ARENA_FIGHTS + 3);
  now += DAY;
  EXPECT_EQ(arena().fights.bought, 0);
}

// What was bought is used last, and outlasts midnight.
TEST_F(ArenaTest, AFightThatWasBoughtIsKeptForTheNextDay) {
  const auto fightTimes = [this](int times) {
    for (; times > 0; --times, now += 300) fight(arena().enemyList.back());
  };
  setMoney(session->part<realm::Bag>(), DIAMONDS, 100);
  send(C2G_FIGHT_CHAMPION_INCREASE{2});
  fightTimes(ARENA_FIGHTS + 1);
  EXPECT_EQ(arena().fights.times, 1);
  now += DAY;
  EXPECT_EQ(arena().fights.times, ARENA_FIGHTS + 1);
  fightTimes(ARENA_FIGHTS + 1);
  now += DAY;
  EXPECT_EQ(arena().fights.times, ARENA_FIGHTS);
}

TEST_F(ArenaTest, ARankGivesItsPrizeOnce) {
  EXPECT_EQ(milestone(1).status, CANNOT_GET);
  while (arena().rank > 1500) {
    fight(arena().enemyList.front());
    now += DAY;
  }
  EXPECT_EQ(milestone(1).status, CAN_GET);
  const auto diamonds = [this] { return session->part<realm::Bag>().money(DIAMONDS); };
  const int64_t before = diamonds();
  for (int i = 0; i < 2; ++i) send(C2G_EXCITE_GET_PRIZE{"singlejjc", 1});
  EXPECT_EQ(diamonds(), before + 20);
  EXPECT_EQ(milestone(1).status, IS_GET);
}

TEST_F(ArenaTest, AllHearWhoIsTheFirstOfThemAtARank) {
  Neighbour hazel{realm, "hazel@home", "Hazel"};
  realm.common().part<realm::Ladder>().change(arena().rank, 1001);
  send(C2G_FIGHT_CHAMPION_REFRESH{});
  setForce(*this, 1'000'000);
  ASSERT_TRUE(fight(last<G2C_FIGHT_CHAMPION_INFO>().enemyList.back()));
  const auto told = hazel.last<G2C_EXCITE_DATA>();
  EXPECT_EQ(told.exciteType, "serverjjc");
  EXPECT_EQ(told.exciteData.at(0).id, realm::heroId(*session));
}

TEST_F(ArenaTest, WhoeverIsTheFirstCanFightThoseBelowAndStaysTheFirst) {
  realm.common().part<realm::Ladder>().change(arena().rank, 1);
  send(C2G_FIGHT_CHAMPION_REFRESH{});
  const auto offered = last<G2C_FIGHT_CHAMPION_INFO>().enemyList;
  ASSERT_EQ(offered.size(), 4u);
  challenge(offered[0]);
  EXPECT_EQ(refusal(), RESULT_ARENA_MOVED) << "against himself";
  fight(offered[1]);
  EXPECT_EQ(arena().rank, 1);
  EXPECT_EQ(arena().fights.times, ARENA_FIGHTS - 1);
}

TEST_F(ArenaTest, OthersTryTheHerosDefence) {
  constexpr int GOOD = 20;
  auto& ladder = realm.common().part<realm::Ladder>();
  ladder.change(arena().rank, GOOD);
  setForce(*this, 10);
  realm.beat();  // from now on somebody may come
  now += DAY;
  realm.beat();
  EXPECT_GT(arena().rank, GOOD);
  EXPECT_EQ(ladder.playerAt(realm, arena().rank).id, realm::heroId(*session));
}

// Also when he loses it before he looks at the arena again.
TEST_F(ArenaTest, MidnightsArePaidByTheRankThatHeHadThen) {
  constexpr int GOOD = 20;
  auto& ladder = realm.common().part<realm::Ladder>();
  ladder.change(arena().rank, GOOD);
  const auto points = [](Visitor& hero) { return hero.session->part<realm::Bag>().money(ARENA_POINTS); };
  const int64_t before = points(*this);
  now += DAY;
  arena();
  const int64_t aDay = points(*this) - before;
  setForce(*this, 10);
  realm.beat();  // from now on somebody may come
  now += 7 * DAY;
  realm.beat();
  ASSERT_GT(ladder.rankOf(realm::heroId(*session)), GOOD);
  EXPECT_EQ(points(*this), before + 8 * aDay);

  Visitor wren(realm);
  wren.playSample("wren");
  wren.send(C2G_FIGHT_CHAMPION_INFO{});
  setForce(wren, 10);
  setForce(*this, 10'000);
  ladder.change(ladder.rankOf(realm::heroId(*wren.session)), GOOD);
  ladder.change(arena().rank, GOOD + 1);
  send(C2G_FIGHT_CHAMPION_REFRESH{});
  now += DAY;
  const int64_t his = points(wren);
  ASSERT_TRUE(fight(ladder.playerAt(realm, GOOD)));
  ASSERT_EQ(arena().rank, GOOD);
  EXPECT_EQ(points(wren), his + aDay);
}

}  // namespace
