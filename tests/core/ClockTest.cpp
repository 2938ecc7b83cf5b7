#include <gtest/gtest.h>

#include <cstdlib>
#include <tuple>

#include "engine/core/Clock.h"

namespace engine {
namespace {

// A moment shows the same hour before and after summer time has begun, here and, as far as it is the same there,
// abroad.
TEST(LoopClock, ShowsTheCalendarOfAnotherPlace) {
  setenv("TZ", "CET-1CEST,M3.5.0,M10.5.0/3", 1);
  tzset();
  constexpr int HOUR = 3600;
  constexpr int64_t WINTER = 1'704'110'400, SUMMER = 1'719'835'200;  // 12:00 in standard time
  LoopClock clock;
  const auto hours = [&] { return std::tuple(clock.local(WINTER).tm_hour, clock.local(SUMMER).tm_hour); };
  EXPECT_EQ(hours(), std::tuple(13, 14));
  clock.moveTo(SUMMER, 2 * HOUR);  // the same place
  EXPECT_EQ(hours(), std::tuple(13, 14));
  clock.moveTo(SUMMER, HOUR);
  EXPECT_EQ(hours(), std::tuple(12, 13));
  EXPECT_EQ(clock.local(WINTER).tm_gmtoff, 0);
  clock.moveTo(SUMMER, 5 * HOUR + HOUR / 2);
  EXPECT_EQ(clock.local(SUMMER).tm_min, 30);
  clock.moveHome();
  EXPECT_EQ(hours(), std::tuple(13, 14));
  setenv("TZ", "UTC", 1);
  tzset();
}

}  // namespace
}  // namespace engine
