// Battles whose end their player has not seen.

#include <gtest/gtest.h>

#include "Results.h"
#include "game/net/Arena.h"
#include "game/net/Fight.h"
#include "realm/pet/Company.h"
#include "tests/game/Neighbours.h"

namespace {

struct CutOff : TeamOfNeighbours {
  void fight(int force) {
    constexpr int REST = 600;
    pass(REST);
    for (PetRecord& pet : hazel.session->part<realm::Company>().pets) pet.combateForce = force;
    hazel.send(C2G_FIGHT_CHAMPION_INFO{});
    const ArenaPlayer enemy = hazel.last<G2C_FIGHT_CHAMPION_INFO>().enemyList.back();
    hazel.heard.erase(messageIdOf<G2C_FIGHT_BEGIN>);
    hazel.send(C2G_FIGHT_CHAMPION_BATTLE{enemy.rank, enemy.name, enemy.id});
  }
};

TEST_F(CutOff, WhoeverComesBackReadsOnceHowHisBattleEnded) {
  constexpr int STRONG = 60000, WEAK = 1;
  const struct {
    const char* what;
    int force;
    std::function<void()> goesOn;
    int told;
  } CASES[] = {
      {"won without him", STRONG, [] {}, RESULT_FIGHT_WON_ALONE},
      {"lost without him", WEAK, [] {}, RESULT_FIGHT_LOST_ALONE},
      {"over before anybody noticed that he was gone", WEAK, [this] { pass(300); }, RESULT_FIGHT_LOST_ALONE},
      {"seen by him", STRONG,
       [this] {
         hazel.send(C2G_FIGHT_FAST_END{});
         hazel.send(C2G_FIGHT_LEAVE{});
       },
       0},
  };
  for (const auto& [what, force, goesOn, told] : CASES) {
    fight(force);
    ASSERT_TRUE(hears<G2C_FIGHT_BEGIN>(hazel)) << what;
    goesOn();
    hazel.refusal();
    hazel.comeBack();
    EXPECT_EQ(hazel.refusal(), told) << what;
    hazel.comeBack();
    EXPECT_EQ(hazel.refusal(), 0) << what;
  }
}

}  // namespace
