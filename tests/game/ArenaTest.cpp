/*
 * Plays the arena by its messages and checks the answers against the realm's Ladder, where rank 1
 * is the best. A test asks for the arena to learn the opponents offered, challenges one by the
 * rank, name and id it was told, ends the fight and reads the result. Many tests place the hero
 * with Ladder::change and then ask for a refresh, so that the opponents fit his new rank. Time is
 * the fixture's `now`, which decides rests, new days and the points paid at midnight.
 */
#include <gtest/gtest.h>

#include "Results.h"
#include "game/net/Arena.h"
#include "game/net/Excite.h"
#include "game/net/Fight.h"
#include "game/net/HomePage.h"
#include "game/net/PlayerInfo.h"
#include "realm/arena/Ladder.h"
#include "realm/fight/Fight.h"
#include "realm/fight/Replays.h"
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
  // Asking is more than looking: it also settles the days that have passed, with their points and
  // new turns, and some tests call it for that alone.
  G2C_FIGHT_CHAMPION_INFO arena() {
    send(C2G_FIGHT_CHAMPION_INFO{});
    return last<G2C_FIGHT_CHAMPION_INFO>();
  }
  // Sets the force of each pet, not of the whole lineup, which can count for up to PET_COUNT times
  // as much.
  static void setForce(Visitor& hero, int force) {
    for (PetRecord& pet : hero.session->part<realm::Company>().pets) pet.combateForce = force;
  }
  void challenge(const ArenaPlayer& enemy) {
    refusal();
    send(C2G_FIGHT_CHAMPION_BATTLE{enemy.rank, enemy.name, enemy.id});
  }
  // Ends the battle at once and gives its outcome. The challenge must have been accepted, with a
  // turn left and the rest over, or the result is not that of this enemy.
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
  ladder.change(ladder.rankOf(WREN), enemy.rank);  // Wren has beaten the enemy meanwhile
  // Nobody sends the end of the battle; 600 seconds and a beat bring it. By then the rank fought
  // for is Wren's and the enemy stands on Wren's old one, so the victory does not move the hero.
  now += 600;
  realm.beat();
  ASSERT_TRUE(last<G2C_FIGHT_RESULT>().won);
  EXPECT_EQ(ladder.rankOf(WREN), enemy.rank);
  EXPECT_EQ(arena().rank, before.rank);
}

// For a beginner and for the strongest, in the list, on the card and in the fight.
TEST_F(ArenaTest, EveryoneIsAsStrongAsHeIsWhoeverLooks) {
  constexpr int HEAD = 50, KNOWN = 67;  // Wendel, who lives here
  auto& ladder = realm.common().part<realm::Ladder>();
  // The hero's own rank first, then the head, then the place right behind Wendel: the one just
  // above a hero is among those offered, so Wendel is looked at too. The list is built before the
  // loop, so arena().rank in it is the rank at the start.
  for (const int rank : {arena().rank, HEAD, KNOWN + 1}) {
    ladder.change(arena().rank, rank);
    for (const int force : {100, 50'000}) {
      setForce(*this, force);
      send(C2G_FIGHT_CHAMPION_REFRESH{});
      for (const ArenaPlayer& enemy : arena().enemyList) {
        EXPECT_EQ(enemy.force, ladder.playerAt(realm, enemy.rank).force);
        send(C2G_ROLE_INFO{enemy.id});
        EXPECT_EQ(last<G2C_ROLE_INFO>().player.force, enemy.force);
        send(C2G_ROLE_DETAILED_INFO{enemy.id, BattleTypeInfo, BattleQueueType::ChampionDefence});
        int pets = 0;
        for (const PetRecord& pet : last<G2C_ROLE_BATTLE_INFO>().pets) pets += pet.combateForce;
        // The pets' forces are whole numbers, so their sum may miss the hero's force by up to one
        // a pet.
        EXPECT_NEAR(pets, enemy.force, PET_COUNT) << enemy.name;
        const BattleRecord fight = realm::musterPlayer(realm, enemy.id, BattleQueueType::ChampionDefence);
        EXPECT_EQ(fight.left.power, enemy.force);
      }
    }
  }
}

TEST_F(ArenaTest, TheBetterTheRankTheStrongerWhoeverBeginsThere) {
  const auto& ladder = realm.common().part<realm::Ladder>();
  int above = ladder.playerAt(realm, 1).force;
  EXPECT_GT(above, 250'000) << "or the best heroes would soon have nobody above them";
  for (const int rank : {3, 10, 30, 100, 300, 1000, 2000}) {
    const int force = ladder.playerAt(realm, rank).force;
    EXPECT_LT(force, above) << rank;
    above = force;
  }
  send(C2G_FIGHT_CHAMPION_REFRESH{});
  EXPECT_LT(arena().enemyList.back().force, 10'000) << "or nobody could begin";
}

// Also when he stands higher than his pets can keep him.
TEST_F(ArenaTest, HeSeesTheNextOneAboveHimAndAWeakerOneBelow) {
  auto& ladder = realm.common().part<realm::Ladder>();
  for (const int force : {2'000, 50'000}) {
    setForce(*this, force);
    for (const int rank : {900, 100, 9, 8, 5, 4}) {
      SCOPED_TRACE(std::to_string(rank) + " with pets of " + std::to_string(force));
      ladder.change(arena().rank, rank);
      send(C2G_FIGHT_CHAMPION_REFRESH{});
      // Sorted by rank: the size proves four different ranks, begin() is the best of them and
      // rbegin() the lowest. At rank 4 this asks for rank 3, nothing better than 1, and somebody
      // below 4 who is weaker than the hero's own lineup.
      std::map<int, int> forces;
      for (const ArenaPlayer& enemy : arena().enemyList) forces[enemy.rank] = enemy.force;
      EXPECT_EQ(forces.size(), 4u);
      EXPECT_GE(forces.begin()->first, 1);
      EXPECT_TRUE(forces.contains(rank - 1));
      EXPECT_GT(forces.rbegin()->first, rank);
      EXPECT_LT(forces.rbegin()->second, int(PET_COUNT) * force);
    }
  }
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
  // One replay more than are kept, enough to push out the logged fight if it were stored among the
  // common ones.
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
  // Uses up the turns. 300 seconds end the rest after each fight, and the last in the list stands
  // below the hero, so beating him does not change the rank.
  while (arena().fights.times > 0) {
    now += 300;
    fight(arena().enemyList.back());
  }
  now += 300;
  challenge(arena().enemyList[0]);
  EXPECT_EQ(refusal(), RESULT_ARENA_TIRED);
  now += DAY;
  EXPECT_EQ(arena().fights.times, ARENA_FIGHTS);
  EXPECT_EQ(refusal(), RESULT_ARENA_DAY);  // the new day also brings the points of his rank
}

TEST_F(ArenaTest, EachMidnightGivesThePointsOfTheRankHoweverLongTheHeroIsAway) {
  const auto points = [this] { return session->part<realm::Bag>().money(ARENA_POINTS); };
  arena();
  // Gives what asking after so many days has added. No fight changes the rank in between, so three
  // days must pay three times `one`.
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
  // The clock went from day 104 back to 74 and now goes on to 474: far more midnights than the 90
  // that are paid at most.
  EXPECT_EQ(pointsOf(400), 90 * one) << "nobody was away for so long";
}

TEST_F(ArenaTest, MoreFightsCostMoreEachAndEndWithTheVipLevel) {
  auto& bag = session->part<realm::Bag>();
  const auto buy = [this](int count) { send(C2G_FIGHT_CHAMPION_INCREASE{count}); };
  setMoney(bag, DIAMONDS, 14);
  buy(1);
  EXPECT_EQ(refusal(), RESULT_NO_DIAMONDS);
  setMoney(bag, DIAMONDS, 100);
  // -1, 0 and 3 cost nothing: two a day are allowed before the VIP level is raised, and a purchase
  // is not cut down to fit. The 2 costs 15 + 20 and leaves 65; at VIP level 1 the third costs 25
  // and leaves 40.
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
  // Of ARENA_FIGHTS + 2 turns this uses the free ones and one bought. The other lies over midnight
  // on top of the new day's turns; once it is used too, the next day brings ARENA_FIGHTS alone.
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
    // The first in the list stands above the hero, so a victory moves him up; the day that follows
    // brings new turns and ends the rest.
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
  // At rank 1 the hero himself heads the four offered. Being refused takes no turn, so after the
  // one fight ARENA_FIGHTS - 1 are left.
  challenge(offered[0]);
  EXPECT_EQ(refusal(), RESULT_ARENA_MOVED) << "against himself";
  fight(offered[1]);
  EXPECT_EQ(arena().rank, 1);
  EXPECT_EQ(arena().fights.times, ARENA_FIGHTS - 1);
}

// The hero hears of his defence when it has held. Only other players take his rank: nobody loses anything by staying.
TEST_F(ArenaTest, OthersTryTheHerosDefence) {
  constexpr int GOOD = 20;
  realm.common().part<realm::Ladder>().change(arena().rank, GOOD);
  // Lets ten times 1200 seconds pass, with a beat for each, then counts the records in the log.
  // With pets of 10 it stays empty; with 100'000 it does not.
  const auto heldWith = [this](int force) {
    setForce(*this, force);
    for (int i = 0; i < 10; ++i, now += 1200) realm.beat();
    send(C2G_FIGHT_CHAMPION_RECORD{});
    return last<G2C_FIGHT_CHAMPION_RECORD>().records.size();
  };
  EXPECT_EQ(heldWith(10), 0u);
  EXPECT_GT(heldWith(100'000), 0u);
  EXPECT_EQ(arena().rank, GOOD);
}

// Else the weak ones whom a hero has beaten would soon stand at the head, where the next hero walks past them.
TEST_F(ArenaTest, WhoeverWasBeatenIsBackOnHisRankTheNextDay) {
  constexpr int GOOD = 20;
  auto& ladder = realm.common().part<realm::Ladder>();
  const int before = arena().rank;
  // Both are read before anything moves. The hero first takes 700 and `behind` goes to the hero's
  // old rank; then he takes 20 and `beaten` goes to 700. On the new day `behind` has 700 back,
  // while `beaten` cannot have 20 back and is off the ladder, which rankOf tells as 0.
  const ArenaPlayer beaten = ladder.playerAt(realm, GOOD), behind = ladder.playerAt(realm, 700);
  ladder.change(before, 700);
  ladder.change(700, GOOD);
  EXPECT_EQ(ladder.playerAt(realm, 700).name, beaten.name);
  now += DAY;
  EXPECT_EQ(arena().rank, GOOD);
  EXPECT_EQ(ladder.playerAt(realm, 700).name, behind.name);
  EXPECT_EQ(ladder.rankOf(beaten.id), 0) << "the hero stands there";
}

// Also when another player has taken the hero's rank before he looks at the arena again.
TEST_F(ArenaTest, MidnightsArePaidByTheRankThatHeHadThen) {
  constexpr int GOOD = 20;
  auto& ladder = realm.common().part<realm::Ladder>();
  ladder.change(arena().rank, GOOD);
  const auto points = [](Visitor& hero) { return hero.session->part<realm::Bag>().money(ARENA_POINTS); };
  const int64_t before = points(*this);
  now += DAY;
  arena();
  const int64_t aDay = points(*this) - before;

  Visitor wren(realm);
  wren.playSample("wren");
  wren.send(C2G_FIGHT_CHAMPION_INFO{});
  setForce(wren, 10);
  setForce(*this, 10'000);
  // Wren goes to 20 first, which moves the hero away; then the hero is set right behind, at 21,
  // close enough to be offered Wren.
  ladder.change(ladder.rankOf(realm::heroId(*wren.session)), GOOD);
  ladder.change(arena().rank, GOOD + 1);
  send(C2G_FIGHT_CHAMPION_REFRESH{});
  now += DAY;
  // Midnight has passed but Wren has not asked since, so it is not paid yet. Losing the rank
  // settles it, by rank 20 and not by the one he falls to.
  const int64_t his = points(wren);
  ASSERT_TRUE(fight(ladder.playerAt(realm, GOOD)));
  ASSERT_EQ(arena().rank, GOOD);
  EXPECT_EQ(points(wren), his + aDay);
}

}  // namespace
