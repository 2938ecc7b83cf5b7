#include <gtest/gtest.h>

#include <set>

#include "game/net/Mail.h"
#include "game/net/Warfare.h"
#include "realm/warfare/Tournament.h"
#include "tests/game/RealmPlayer.h"

namespace {

constexpr int64_t WEEK = 7 * 86400;

struct WarfareTest : testing::Test {
  WarfareTest() {
    player.realm.now = [this] { return now; };
    setMoney(bag(), COINS, 1'000'000);
    player.session->part<realm::Hero>().name = "Rowan";
    now = tournament().begins() + WEEK - ConfigWuDou::closing - 60;
  }
  realm::Tournament& tournament() { return realm::tournamentOf(player.realm, WARFARE_SOLO); }
  realm::Bag& bag() { return player.session->part<realm::Bag>(); }
  G2C_WUDOU_DETAIL detail() {
    player.send(C2G_WUDOU_QUERY_DETAIL{});
    return player.last<G2C_WUDOU_DETAIL>();
  }

  int64_t now = 1'700'000'000;
  Player player;
};

TEST_F(WarfareTest, OneIsLeftOfAllAndEachFightCounts) {
  player.send(C2G_WUDOU_APPLY{});
  ASSERT_TRUE(detail().isApply);
  now += 70;
  player.send(C2G_WUDOU_APPLY{.isApply = 1});
  EXPECT_TRUE(detail().isApply) << "it is too late to withdraw";
  now = tournament().begins() + gamesOf(WARFARE_SOLO) * ConfigWuDou::game;
  EXPECT_EQ(detail().state.stage, JIESHU);
  const auto& last = tournament().last();
  EXPECT_EQ(last.ranks.size(), 64u);
  EXPECT_EQ(std::set(last.ranks.begin(), last.ranks.end()).size(), 64u);
  std::map<int64_t, int> lost;
  for (const auto& fight : last.fights) {
    const int64_t loser = fight.firstWon ? fight.second : fight.first;
    if (!fight.game) EXPECT_EQ(++lost[loser], 1) << "whoever loses is out";
  }
  EXPECT_GT(bag().money(WUDOU_POINTS), 0);
}

TEST_F(WarfareTest, BetsShareWhatWasStakedAndNobodyGrowsRichByTheFavourite) {
  int64_t staked = 0, won = 0;
  for (int week = 0; week < 40; ++week) {
    now = tournament().begins() - 60;
    const auto favourites = tournament().favourites(player.realm);
    const int64_t before = bag().money(COINS);
    player.send(C2G_WUDOU_BET_PLAYER{favourites[0]});
    player.send(C2G_WUDOU_BET_PLAYER{favourites[1]});
    EXPECT_EQ(bag().money(COINS), before - ConfigWuDou::stake) << "one bet is enough";
    const int64_t share = tournament().share(player.realm, favourites[0]);
    staked += ConfigWuDou::stake;
    now += 60 + gamesOf(WARFARE_SOLO) * ConfigWuDou::game;
    if (tournament().last().ranks.at(0) == favourites[0]) won += share;
    now += ConfigWuDou::rest + 10;
  }
  EXPECT_GT(won, 0);
  EXPECT_LT(won, staked);
}

}  // namespace
