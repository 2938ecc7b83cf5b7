// Battles and games of luck whose end their player has not seen.

#include <gtest/gtest.h>

#include "Results.h"
#include "game/net/Arena.h"
#include "game/net/ChaosWorld.h"
#include "game/net/Fight.h"
#include "game/net/FortuneCat.h"
#include "game/net/Item.h"
#include "realm/luck/Luck.h"
#include "realm/pet/Company.h"
#include "rules/ChaosWorld.h"
#include "tests/game/Neighbours.h"

namespace {

struct CutOff : TeamOfNeighbours {
  // Begins a battle against the last of the offered enemies, with all pets at the given force,
  // which decides how it ends. An earlier G2C_FIGHT_BEGIN is forgotten first, so that hearing one
  // afterwards proves that this battle has begun.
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
  // goesOn is what happens between the beginning and his return; told is what he then reads, where
  // 0 means that he knows the end already and reads nothing.
  const struct {
    const char* what;
    int force;
    std::function<void()> goesOn;
    int told;
  } CASES[] = {
      {"won without him", STRONG, [] {}, RESULT_FIGHT_WON_ALONE},
      {"lost without him", WEAK, [] {}, RESULT_FIGHT_LOST_ALONE},
      {"over before anybody noticed that he was gone", WEAK, [this] { pass(300); }, RESULT_FIGHT_LOST_ALONE},
      {"read by him, who has gone from there", STRONG,
       [this] {
         hazel.send(C2G_FIGHT_FAST_END{});
         hazel.send(C2G_FIGHT_READ{});
       },
       0},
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
    // Refusals and gains from before his return are cleared away, so that those found below were
    // sent because he came back.
    hazel.refusal();
    hazel.heard.erase(messageIdOf<G2C_ITEM_GAIN>);
    hazel.comeBack();
    EXPECT_EQ(hazel.refusal(), told) << what;
    // The gain is shown along with the result, after a lost battle too, and is not shown again to
    // one who has seen the end.
    EXPECT_EQ(hears<G2C_ITEM_GAIN>(hazel), told != 0) << what;
    // The second return proves that telling him has used the message up.
    hazel.comeBack();
    EXPECT_EQ(hazel.refusal(), 0) << what;
  }
}

// What is drawn is his at once, but a wheel turns first.
TEST_F(CutOff, WhoeverComesBackReadsOnceWhatHeHasDrawn) {
  setMoney(hazel.bag(), DIAMONDS, 1000);
  hazel.bag().put(DEBRIS[0], 100);
  const struct {
    const char* game;
    std::function<void()> draw;
  } CASES[] = {
      {DAILY_DRAW, [this] { hazel.send(C2G_DAILY_LOTTERY_LOTTERY{}); }},
      {FORTUNE_CAT, [this] { hazel.send(C2G_FORTUNE_CAT_GET_DATA{}); }},
      {FORTUNE_CAT, [this] { hazel.send(C2G_ROBBER_LOTTERY{DEBRIS[0]}); }},  // which turns each day
  };
  // Comes back and counts the prizes told on that occasion; older messages are erased first, and
  // silence counts as 0.
  const auto reads = [this] {
    hazel.heard.erase(messageIdOf<G2C_PRIZES>);
    hazel.comeBack();
    return hears<G2C_PRIZES>(hazel) ? hazel.last<G2C_PRIZES>().prizes.size() : 0;
  };
  // A game need not run on the present day, so days pass until it does.
  for (const auto& [game, draw] : CASES) {
    while (!realm::luckRun(*hazel.session, game)) now += realm::DAY;
    draw();
    EXPECT_EQ(reads(), 1u) << game;
    EXPECT_EQ(reads(), 0u) << game;
    // The same draw a day later, but now the client reports that it was read before the player
    // leaves, so his return brings nothing.
    now += realm::DAY;
    draw();
    hazel.send(C2G_LUCK_READ{});
    EXPECT_EQ(reads(), 0u) << game;
  }
}

}  // namespace
