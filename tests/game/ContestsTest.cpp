// Whoever does better in a contest wins no less by it. A further contest is a row that tells how it is held.

#include <gtest/gtest.h>

#include "game/net/HorseRun.h"
#include "realm/bossEvents/BossCourse.h"
#include "rules/Calendar.h"
#include "tests/game/Neighbours.h"

namespace {

struct Contests : TeamOfNeighbours {
  Contests() { openAllFeatures(*maple.session); }
  // Asks for the mail before counting, so that prizes sent by mail are in the sums.
  std::pair<int64_t, int64_t> purse(Neighbour& one) {
    one.send(C2G_EMAIL_ALL{});
    return {one.bag().money(DIAMONDS), one.bag().money(COINS)};
  }

  // Signs everybody up, leaps from one stage of the race to the next, and leaves players in the
  // order in which they came in.
  void race() {
    for (Neighbour* each : players) each->send(C2G_RUNRUNRUN_APPLY{});
    const auto state = [&] {
      hazel.send(C2G_RUNRUNRUN_STAGE{});
      return hazel.last<G2C_RUNRUNRUN_STATE>().state;
    };
    // The leap comes before the test, so that a stage of HORSE_APPLY at the start does not end the
    // loop before the race has been run.
    do now = state().runTime;
    while (state().bigState != HORSE_APPLY);
    hazel.send(C2G_RUNRUNRUN_GET_RANK_REC{});
    const auto order = hazel.last<G2C_RUNRUNRUN_RANK>().racers;
    // findBy gives a place within order, so sorting by it sorts by rank.
    std::ranges::sort(players, {}, [&](Neighbour* one) { return findBy(order, &HorseRacer::id, one->id()); });
  }
  void fightTheDragon() {
    const CalendarRow& dragon = calendarRow("ZHONGJIMOLONG");
    now += dragon.until(realm.localTime());
    realm.beat();
    // The three get 10^12, 10^6 and 1 in the order of players, so their ranks are far apart.
    int64_t damage = 1'000'000'000'000;
    for (Neighbour* each : players)
      joined(*each->session, WORLD_BOSS).rank.damage = std::exchange(damage, damage / 1'000'000);
    now += dragon.minutes * 60;
    realm.beat();
  }
  // Points of 1500, 750 and 375 are written into the saved account, which is then loaded again.
  // The 31 days that follow cross the start of a month from any date.
  void climbTheLadder() {
    realm.beat();
    int points = 1500;
    for (Neighbour* each : players) {
      engine::Value account = each->session->account->save();
      account.names()["league"].names()["points"] = std::exchange(points, points / 2);
      each->session->account->load(account);
    }
    now += 31 * 86400;
    realm.beat();
  }

  Neighbour maple{realm, "maple@home", "Maple"};
  std::vector<Neighbour*> players{&hazel, &linden, &maple};  // in the end in the order of their places
};

TEST_F(Contests, PayTheBetterNoLess) {
  const struct {
    const char* name;
    void (Contests::*hold)();
  } CONTESTS[] = {{"the mount race", &Contests::race},
                  {"the great dragon", &Contests::fightTheDragon},
                  {"the ladder", &Contests::climbTheLadder}};
  for (const auto& [name, hold] : CONTESTS) {
    SCOPED_TRACE(name);
    std::map<Neighbour*, std::pair<int64_t, int64_t>> before;
    // Taking stock here also collects mail left by the contest before, which would otherwise count
    // as won in this one.
    for (Neighbour* each : players) before[each] = purse(*each);
    (this->*hold)();
    std::vector<int64_t> diamonds, coins;
    for (Neighbour* each : players) {
      const auto [wonDiamonds, wonCoins] = purse(*each);
      diamonds.push_back(wonDiamonds - before[each].first);
      coins.push_back(wonCoins - before[each].second);
    }
    EXPECT_TRUE(std::ranges::is_sorted(diamonds, std::greater())) << testing::PrintToString(diamonds);
    EXPECT_TRUE(std::ranges::is_sorted(coins, std::greater())) << testing::PrintToString(coins);
    // Equal prizes pass the two checks above, even if nobody has won anything. This one asks that
    // the first really gets more than the last.
    EXPECT_GT(diamonds.front(), diamonds.back());
  }
}

}  // namespace
