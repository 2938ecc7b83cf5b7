// The realm's clock is that of a computer: it may be set while somebody plays, or be wrong from the start.

#include <gtest/gtest.h>

#include <cstdlib>

#include "game/net/ServerTime.h"
#include "tests/game/RealmPlayer.h"

namespace {

constexpr int64_t NOW = 1'700'000'000, HOUR = 3600, DAY = 24 * HOUR;

struct ClockTest : testing::Test, Player {
  ClockTest() {
    realm.now = [this] { return now; };
    openAllFeatures(*session);
  }
  int64_t now = NOW;
};

TEST_F(ClockTest, StandsStillWhileSomethingIsAnswered) {
  realm.now = [this] { return ++now; };
  const auto look = [this] { return realm.now(); };
  int64_t first = 0;
  realm.run("test", [&] {
    first = look();
    realm.run("inner", [&] { EXPECT_EQ(look(), first); });
    {
      const realm::Then then(realm);
      then.at(NOW - DAY);
      realm.run("inner", [&] { EXPECT_EQ(look(), NOW - DAY); });
    }
    EXPECT_EQ(look(), first);
  });
  EXPECT_GT(look(), first);
}

TEST_F(ClockTest, PlayersHearAtOnceThatSummerTimeBegins) {
  constexpr int64_t SUMMER = 1'711'846'800;  // Europe's, in 2024
  setenv("TZ", "CET-1CEST,M3.5.0,M10.5.0/3", 1);
  tzset();
  const auto zone = [this] {
    realm.beat();
    return last<G2C_SERVER_TIME>().zone;
  };
  now = SUMMER - 1;
  EXPECT_EQ(zone(), HOUR);
  ++now;
  EXPECT_EQ(zone(), 2 * HOUR);
  setenv("TZ", "UTC", 1);
  tzset();
}

}  // namespace
