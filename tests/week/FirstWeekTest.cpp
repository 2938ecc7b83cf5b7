#include <gtest/gtest.h>

#include "realm/item/Bag.h"
#include "tests/week/Newcomer.h"

namespace {

// A new player's first week, played through the real windows. It tells every place where he got stuck. Only on the
// third day he finds the button that casts his ultimates for him, and he reaches all goals that are open to him.
TEST(FirstWeek, HasNoDeadEnd) {
  constexpr int DAYS = 7, BATTLES = 25, ROUNDS = 3, POTION = 40001;
  Newcomer wren("Wren");
  const auto& bag = wren.player.account().part<realm::Bag>();
  for (int day = 1; day <= DAYS; ++day) {
    wren.usesAuto = day > 2;
    wren.followRedDots();
    wren.fight(BATTLES);
    for (int round = 0; round < ROUNDS && bag.count(POTION); ++round) wren.useUp("Stamina potion"), wren.fight(BATTLES);
    wren.takeMine();
    wren.followGoals();
    wren.followQuests();
    wren.followRedDots();
    if (day == DAYS) wren.judgeGoals(), wren.judgeQuests();
    wren.sleep();
  }
  wren.followDailyGoals();
  EXPECT_EQ(wren.stuck, "");
  EXPECT_EQ(bag.ledger().sums(), bag.wealth()) << "what he owns is what he got";
}

}  // namespace
