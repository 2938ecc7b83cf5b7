#include <gtest/gtest.h>

#include "realm/item/Bag.h"
#include "tests/week/Newcomer.h"

namespace {

// A new player's first week, played through the real windows. It tells every place where he got stuck. Only on the
// third day he finds the button that casts his ultimates for him. He drinks nothing, and yet reaches all his goals.
TEST(FirstWeek, HasNoDeadEnd) {
  constexpr int DAYS = 7, BATTLES = 25;
  Newcomer wren("Wren");
  const auto& bag = wren.player.account().part<realm::Bag>();
  for (int day = 1; day <= DAYS; ++day) {
    wren.usesAuto = day > 2;
    wren.followRedDots();
    wren.fight(BATTLES);
    wren.takeMine();
    wren.followGoals();
    wren.followQuests();
    wren.invest();
    wren.followRedDots();
    wren.judgeDots();
    if (day == DAYS) wren.judgeGoals(), wren.judgeQuests();
    wren.sleep();
  }
  wren.followDailyGoals();
  EXPECT_EQ(wren.stuck, "");
  EXPECT_EQ(bag.ledger().sums(), bag.wealth()) << "what he owns is what he got";
}

}  // namespace
