/*
 * Tests the games of chance from two sides: the timing of a spinning light by itself, and the
 * realm's draws as a player meets them through messages. The realm tests share a fixture that is
 * itself the player and owns the clock, so a test moves to another day by adding seconds to now
 * and asking again. Requests go out with send() and answers are read with last(), while the purse,
 * the bag and the hero's record show what a draw cost or left behind. Money, records and time
 * carry over from step to step, so the order of steps within a test matters.
 */
#include <gtest/gtest.h>

#include "Results.h"
#include "game/logic/ui/Luck/PrizeSpin.h"
#include "game/net/Login.h"
#include "game/net/Luck.h"
#include "game/net/MysteryStele.h"
#include "realm/luck/Luck.h"
#include "rules/Luck.h"
#include "tests/game/RealmPlayer.h"

namespace {

struct Stop {
  int steps = 0, milliseconds = 0;
  bool operator==(const Stop&) const = default;
};
// Drives a spin to its end in equal ticks. The tick(0) collects the steps that are due before any
// time has passed. Time is counted in whole ticks, so the result is the first multiple of tick at
// which the spin has ended: 2040 is 102 ticks of 20.
Stop run(const SpinPace& pace, int target, int tick) {
  SpinRun run(pace, target);
  Stop stop;
  stop.steps += run.tick(0);
  while (!run.hasEnded()) {
    stop.milliseconds += tick;
    stop.steps += run.tick(tick);
  }
  EXPECT_EQ(run.light(), target);
  return stop;
}

TEST(PrizeSpin, TheLightStopsInItsThirdLapAtItsTime) {
  // The expected steps fit 2 * cells + target - 1. With 18 cells that is 36 for target 1, 45 for
  // target 10 and 53 for target 18, and a single cell gives 2.
  EXPECT_EQ(run({}, 1, 20), (Stop{36, 2040}));
  EXPECT_EQ(run({}, 10, 20), (Stop{45, 2880}));
  EXPECT_EQ(run({}, 18, 20), (Stop{53, 3540}));
  EXPECT_EQ(run({.cells = 1}, 1, 20).steps, 2);
}

struct LuckTest : testing::Test, Player {
  LuckTest() {
    realm.now = [this] { return now; };
    openAllFeatures(*session);
    // The hero is made at the moment the clock starts, so the seconds a test adds to now are also
    // his age.
    hero().createTime = now;
    setMoney(bag(), DIAMONDS, 1000);
  }
  realm::Hero& hero() { return session->part<realm::Hero>(); }
  realm::Bag& bag() { return session->part<realm::Bag>(); }
  // Asks for a draw and gives the number of prizes in the answer. Where no run of the wheel is on,
  // a default index is sent, so that the refusal can be tested too. The tests count on 0 after a
  // refusal, even when an earlier draw succeeded.
  size_t draw(int type) {
    send(C2G_ACTIVITY_WELFARE_LOTTERY{type, realm::luckRun(*session, WELFARE_WHEEL).value_or(LuckRun{}).index});
    return last<G2C_ACTIVITY_WELFARE_LOTTERY>().ActivityLottoTable.size();
  }
  // Counts from the 1000 diamonds of the constructor, so it means nothing once a test has set the
  // purse anew.
  int64_t spent() { return 1000 - bag().money(DIAMONDS); }
  int64_t now = 1'700'000'000;
};

// Every prize comes as often as its table says.
TEST_F(LuckTest, TheRealmDrawsByTheTables) {
  constexpr int DRAWS = 40'000;
  for (const LuckGame& game : luckGames()) {
    const std::vector<LuckPrize> board = luckBoard(game.key);
    if (board.empty()) continue;
    double all = 0;
    std::map<std::pair<int, int>, double> expected, drawn;
    for (const LuckPrize& prize : board) all += prize.weight;
    // Two places on the board with the same entry and count cannot be told apart in the draws, so
    // their shares are added up.
    for (const LuckPrize& prize : board) expected[{prize.entry, prize.count}] += prize.weight / all;
    for (const Prize& prize : realm::drawFrom(*session, game.key, DRAWS)) drawn[{prize.entry, prize.count}] += 1;
    // This has to come before the loop below, because drawn[prize] there adds the prizes that
    // never came.
    EXPECT_EQ(drawn.size(), expected.size()) << game.key;
    // The deviation of a measured share is at most sqrt(share / DRAWS), and five of them are
    // allowed. A share of 0.25 may be off by 5 * sqrt(0.25 / 40000), which is 0.0125.
    for (const auto& [prize, share] : expected)
      EXPECT_NEAR(drawn[prize] / DRAWS, share, 5 * std::sqrt(share / DRAWS)) << game.key << " " << prize.first;
  }
}

TEST_F(LuckTest, FreeDrawsComeFirstAndAnewEachDay) {
  EXPECT_EQ(draw(LOTTERY_ONCE), 1u);
  EXPECT_EQ(hero().saveRecord["welfareLotteryFreeTime"].whole(), 1);
  const LuckGame& wheel = luckGame(WELFARE_WHEEL);
  EXPECT_EQ(priceOfDraws(wheel.price, wheel.tenPrice, 10, 3), 378);
  // Seven of the ten draws are paid at a tenth of the price for ten: 455 * 7 / 10 is 318.5,
  // rounded up to 319. More free draws than draws cost 0, not less.
  EXPECT_EQ(priceOfDraws(0, 455, 10, 3), 319);
  EXPECT_EQ(priceOfDraws(wheel.price, wheel.tenPrice, 10, 12), 0);
  // One diamond short of a draw: the next one is refused, and the one after midnight can only
  // succeed because it is free.
  setMoney(bag(), DIAMONDS, wheel.price - 1);
  EXPECT_EQ(draw(LOTTERY_ONCE), 0u);
  EXPECT_EQ(last<G2C_RESULT>().code, RESULT_NO_DIAMONDS);
  now += 86400;
  EXPECT_EQ(draw(LOTTERY_ONCE), 1u);
  now += 7 * 86400;
  EXPECT_EQ(draw(LOTTERY_ONCE), 0u);
  EXPECT_EQ(last<G2C_RESULT>().code, RESULT_LUCK_OVER);
}

// Whichever game is asked first after midnight: its answer alone says nothing of the others' free draws.
TEST_F(LuckTest, ThePlayerHearsOfTheNewDaysFreeDraws) {
  now += 4 * 86400;
  EXPECT_EQ(draw(LOTTERY_ONCE), 1u);
  now += 86400;
  // Forgets what came with the draw, so that the hero's info found below must have followed the
  // question about the stele.
  heard.clear();
  send(C2G_MYSTERTIOUS_STELE_DATA{});
  EXPECT_EQ(hero().saveRecord["welfareLotteryFreeTime"].whole(), 0);
  EXPECT_TRUE(heard.contains(messageIdOf<G2C_HERO_INFO>));
}

TEST_F(LuckTest, OthersHearHowAPetWasReallyWon) {
  setMoney(bag(), DIAMONDS, 1'000'000);
  const auto isMine = [](const LuckWinner& winner) { return winner.name == "Rowan"; };
  std::vector<LuckWinner> winners;
  // Not each prize is told to others, so he draws until his name is in the list. The limit ends
  // the test if it never gets there.
  for (int i = 0; i < 1000 && std::ranges::none_of(winners, isMine); ++i) {
    // The type in the request is not the one expected in the winners' list: a single draw must be
    // noted as LOTTERY_ONCE.
    draw(77);
    send(C2G_WELFARE_SERVERS_LOTTERY_INFO{});
    winners = last<G2C_WELFARE_SERVERS_LOTTERY_INFO>().winners;
  }
  const auto mine = std::ranges::find_if(winners, isMine);
  ASSERT_NE(mine, winners.end());
  EXPECT_EQ(mine->kind, LOTTERY_ONCE);
}

TEST_F(LuckTest, EachGameRemembersItsOwnWinners) {
  realm::noteWinner(*session, WELFARE_WHEEL, {126});
  // A hundred winners of another game must not push out the one of the wheel. Of the hundred, the
  // list gives twelve.
  for (int i = 0; i < 100; ++i) realm::noteWinner(*session, "luckyCat", {DIAMONDS, 500});
  const auto winners = realm::luckWinners(*session, WELFARE_WHEEL, {}, 900);
  ASSERT_EQ(winners.size(), 1u);
  EXPECT_EQ(winners[0].prize.entry, 126);
  EXPECT_EQ(realm::luckWinners(*session, "luckyCat", {}, 900).size(), 12u);
}

// Each draw of the day waits until the next one, and nobody gets the same twice.
TEST_F(LuckTest, TheDailyDrawOpensAtItsTimes) {
  const std::tm time = realm.localTime();
  const int64_t midnight = now - time.tm_hour * 3600 - time.tm_min * 60 - time.tm_sec;
  const auto isOpen = [this] {
    send(C2G_DAILY_LOTTERY_QUERY{});
    return last<G2C_DAILY_LOTTERY_QUERY>().canLottery;
  };
  // One second before the first draw of the day. The ++now further down reaches the very second at
  // which it opens.
  now = midnight + luckTimes()[0].minutes() * 60 - 1;
  EXPECT_FALSE(isOpen());
  send(C2G_DAILY_LOTTERY_LOTTERY{});
  EXPECT_EQ(last<G2C_RESULT>().code, RESULT_LUCK_LATER);
  EXPECT_FALSE(heard.contains(messageIdOf<G2C_DAILY_LOTTERY_LOTTERY>));
  ++now;
  EXPECT_TRUE(isOpen());
  send(C2G_DAILY_LOTTERY_LOTTERY{});
  EXPECT_GT(last<G2C_DAILY_LOTTERY_LOTTERY>().prize.entry, 0);
  EXPECT_FALSE(isOpen());
  now = midnight + luckTimes()[1].minutes() * 60;
  EXPECT_TRUE(isOpen());
}

TEST_F(LuckTest, ALuckyBoxHoldsItsPrizeAtTheLastOpening) {
  now += 3 * 86400;
  const LuckyBox& box = luckyBoxes()[0];
  setMoney(bag(), DIAMONDS, 1'000'000);
  // Counts the openings since the last win, which may never exceed box.times. After a win the
  // count starts again and the clock skips the box's rest, given in minutes.
  for (int won = 0, times = 0; won < 30;) {
    send(C2G_LUCKY_CANDY_LOTTERY{box.index});
    ASSERT_LE(++times, box.times);
    if (last<G2C_LUCKY_CANDY_LOTTERY>().prize.entry != box.entry) continue;
    ++won;
    times = 0;
    now += box.rest * 60;
  }
  send(C2G_LUCKY_CANDY_RECORD{});
  const auto winners = last<G2C_LUCKY_CANDY_RECORD>().winners;
  EXPECT_TRUE(std::ranges::any_of(winners, [](const LuckWinner& winner) { return winner.name == "Rowan"; }));
}

TEST_F(LuckTest, AGameWithAnEmptyBoardTakesNothing) {
  now += 2 * 86400;
  for (const char* game : {"slotMachine", "luckyCat"}) EXPECT_TRUE(realm::playBoard(*session, game, 1).empty());
  EXPECT_EQ(last<G2C_RESULT>().code, RESULT_LUCK_OVER);
  EXPECT_EQ(spent(), 0);
}

TEST_F(LuckTest, AnEggTakesAHammerThatSpendingBrings) {
  now += 2 * 86400;
  setMoney(bag(), DIAMONDS, 10'000);
  bag().remove(bag().put(GoldenEggs::HAMMER, 1).id, bag().count(GoldenEggs::HAMMER));
  const auto smash = [this](int egg) {
    send(C2G_GOLDEN_EGGS_GET_DATA{egg});
    return last<G2C_GOLDEN_EGGS_GET_DATA>().index;
  };
  EXPECT_EQ(smash(1), 0);
  EXPECT_EQ(bag().money(DIAMONDS), 10'000);
  // Pays enough for one hammer more than a day allows, and the one above the limit must not come.
  realm::pay(*session, {.diamonds = GoldenEggs::DIAMONDS_A_HAMMER * (GoldenEggs::HAMMERS_A_DAY + 1)});
  EXPECT_EQ(bag().count(GoldenEggs::HAMMER), GoldenEggs::HAMMERS_A_DAY);
  const int64_t before = bag().money(DIAMONDS);
  const int prize = smash(1);
  ASSERT_GT(prize, 0);
  // The answer counts prizes from 1, the board from 0. The egg's price goes out and the prize's
  // diamonds come in.
  EXPECT_EQ(bag().money(DIAMONDS), before - GoldenEggs::DIAMONDS + luckBoard(GOLDEN_EGGS)[size_t(prize) - 1].count);
  EXPECT_EQ(smash(1), 0) << "it is broken";
  now += 86400;
  const int hammers = bag().count(GoldenEggs::HAMMER);
  // The first sum is a little over half a hammer's worth and must bring none, which also shows
  // that nothing is left over from yesterday. The second completes it. The extra 1 covers an odd
  // price: 101 would be 51 and then 50.
  for (const int more : {1, 0}) {
    EXPECT_EQ(bag().count(GoldenEggs::HAMMER), hammers);
    realm::pay(*session, {.diamonds = GoldenEggs::DIAMONDS_A_HAMMER / 2 + more});
  }
  EXPECT_EQ(bag().count(GoldenEggs::HAMMER), hammers + 1) << "small sums add up";
  EXPECT_GT(smash(1), 0);
}

}  // namespace
