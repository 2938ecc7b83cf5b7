#include <gtest/gtest.h>

#include <cmath>
#include <ctime>

#include "game/net/Fight.h"
#include "realm/fight/Fight.h"
#include "realm/pet/Company.h"
#include "tests/game/RealmPlayer.h"

namespace {

// Nobody stands before one stage for weeks, or loses every second battle where he has won before.
TEST(Campaign, AStageIsEasierForWhoHasStoodBeforeItForDaysOrWonIt) {
  int64_t now = std::time(nullptr);  // outlives the realm that reads it
  Player hero;
  hero.realm.now = [&now] { return now; };
  const int next = hero.session->part<realm::Lineups>().passed.back() + 1;
  auto& pets = hero.session->part<realm::Company>().pets;
  const auto fightAs = [&](int force, int stage) {  // and how strong the enemies are
    for (PetRecord& pet : pets) pet.combateForce = force;
    hero.session->part<realm::Bag>().earn(STAMINA, 10);
    hero.send(C2G_FIGHT_ENTER_CAMPAIGN{stage});
    realm::endFightNow(*hero.session);
    return hero.last<G2C_FIGHT_BEGIN>().record.right.power;
  };
  constexpr int WEAK = 1, STRONG = 100'000;
  const int full = fightAs(WEAK, next);
  std::vector<int> shares;
  for (int day = 1; day <= 6; ++day) {
    now += realm::DAY;
    shares.push_back(int(std::lround(100.0 * fightAs(WEAK, next) / full)));
  }
  EXPECT_EQ(shares, (std::vector{100, 100, 95, 85, 75, 75}));
  fightAs(STRONG, next);
  EXPECT_LT(fightAs(WEAK, next), full) << "he knows it now";
  EXPECT_GT(fightAs(WEAK, next + 1), full) << "he has just come there";
}

}  // namespace
