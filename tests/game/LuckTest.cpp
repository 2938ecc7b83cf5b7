#include <gtest/gtest.h>

#include "Results.h"
#include "game/logic/ui/Luck/PrizeSpin.h"
#include "game/net/Login.h"
#include "game/net/Luck.h"
#include "realm/luck/Luck.h"
#include "rules/Luck.h"
#include "tests/game/RealmPlayer.h"

namespace {

struct Stop {
  int steps = 0, milliseconds = 0;
  bool operator==(const Stop&) const = default;
};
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
  EXPECT_EQ(run({}, 1, 20), (Stop{36, 2040}));
  EXPECT_EQ(run({}, 10, 20), (Stop{45, 2880}));
  EXPECT_EQ(run({}, 18, 20), (Stop{53, 3540}));
  EXPECT_EQ(run({.cells = 1}, 1, 20).steps, 2);
}

struct LuckTest : testing::Test, Player {
  LuckTest() {
    session->name = "rowan";
    realm.now = [this] { return now; };
    realm.players.insert(session.get());
    openAllFeatures(*session);
    hero().createTime = now;
    setMoney(bag(), DIAMONDS, 1000);
  }
  realm::Hero& hero() { return session->part<realm::Hero>(); }
  realm::Bag& bag() { return session->part<realm::Bag>(); }
  size_t draw(int type) {
    send(C2G_ACTIVITY_WELFARE_LOTTERY{type});
    return last<G2C_ACTIVITY_WELFARE_LOTTERY>().ActivityLottoTable.size();
  }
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
    for (const LuckPrize& prize : board) expected[{prize.entry, prize.count}] += prize.weight / all;
    for (const Prize& prize : realm::drawFrom(*session, game.key, DRAWS)) drawn[{prize.entry, prize.count}] += 1;
    EXPECT_EQ(drawn.size(), expected.size()) << game.key;
    for (const auto& [prize, share] : expected)
      EXPECT_NEAR(drawn[prize] / DRAWS, share, 5 * std::sqrt(share / DRAWS)) << game.key << " " << prize.first;
  }
}

TEST_F(LuckTest, FreeDrawsComeFirstAndAnewEachDay) {
  EXPECT_EQ(draw(LOTTERY_ONCE), 1u);
  EXPECT_EQ(hero().saveRecord["welfareLotteryFreeTime"].whole(), 1);
  const LuckGame& wheel = luckGame("welfareWheel");
  EXPECT_EQ(priceOfDraws(wheel, 10, 3), 378);
  EXPECT_EQ(priceOfDraws({.tenPrice = 455}, 10, 3), 319);
  EXPECT_EQ(priceOfDraws(wheel, 10, 12), 0);
  setMoney(bag(), DIAMONDS, wheel.price - 1);
  EXPECT_EQ(draw(LOTTERY_ONCE), 0u);
  EXPECT_EQ(last<G2C_RESULT>().code, RESULT_NO_DIAMONDS);
  now += 86400;
  EXPECT_EQ(draw(LOTTERY_ONCE), 1u);
  now += 7 * 86400;
  EXPECT_EQ(draw(LOTTERY_ONCE), 0u);
  EXPECT_EQ(last<G2C_RESULT>().code, RESULT_LUCK_OVER);
}

}  // namespace
