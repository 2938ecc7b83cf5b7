/*
 * Follows the weekly horse race through signing up, betting and running, mostly by messages to a
 * realm whose clock is the fixture's own. Time stands still until a test moves it, and asking for
 * the state is enough to bring the race up to that time. Some tests set the clock ahead and back
 * again, to see what becomes of signatures and bets. Others drive a race directly, without the
 * realm, to try its skills.
 */
#include <gtest/gtest.h>

#include <algorithm>

#include "game/net/HorseRun.h"
#include "game/net/Mail.h"
#include "realm/item/Bag.h"
#include "realm/role/Hero.h"
#include "tests/game/RealmPlayer.h"

namespace {

constexpr int64_t DAY = 86400;

struct HorseRunTest : testing::Test {
  HorseRunTest() {
    player.realm.now = [this] { return now; };
    player.session->part<realm::Hero>().level = 60;
    player.session->part<realm::Hero>().name = "Rowan";
    setMoney(bag(), COINS, 10'000'000);
    player.realm.players.insert(player.session.get());
    state();
  }
  realm::Bag& bag() { return player.session->part<realm::Bag>(); }
  G2C_RUNRUNRUN_STATE state() {
    player.send(C2G_RUNRUNRUN_STAGE{});
    return player.last<G2C_RUNRUNRUN_STATE>();
  }
  // Jumps from the end of one step to the end of the next, so it stops just as the wanted step
  // begins, or at once if it is already there. A pair of stage and step that never comes would
  // keep it looping.
  void waitFor(HorseStage stage, int step = 0) {
    for (auto is = state().state; is.bigState != stage || is.smallState != step; is = state().state) now = is.runTime;
  }

  int64_t now = 1'700'000'000;
  Player player;
};

TEST_F(HorseRunTest, OneEveningOneRaceAndItsPrizes) {
  waitFor(HORSE_APPLY);
  player.send(C2G_RUNRUNRUN_APPLY{});
  waitFor(HORSE_STAKE);
  EXPECT_EQ(state().racers.size(), size_t(opHorseRun::racers));
  player.send(C2G_RUNRUNRUN_CANCEL_APPLY{});
  player.send(C2G_RUNRUNRUN_SET_STACK{state().racers.back().id});
  EXPECT_TRUE(state().sign) << "it is too late to withdraw";
  EXPECT_TRUE(state().stakeMan.empty()) << "riders do not bet";
  waitFor(HORSE_RUN, HORSE_PREPARE);
  // Drops what the late withdrawal and the bet may have left, so that the next refusal read is the
  // one from the beat.
  player.refusal();
  player.realm.beat();
  EXPECT_EQ(player.refusal(), RESULT_RACE_BEGINS);
  // The 3 is given twice and counts once; of the four different skills left, two are allowed.
  player.send(C2G_RUNRUNRUN_ENTER_MATCH{2, {3, 3, 8, 99, 1}});
  ASSERT_TRUE(state().inside);
  const int64_t self = state().racers.front().id;
  const auto skills = [&] {
    player.realm.beat();
    return player.last<G2C_RUNRUNRUN_MATCH>().race.find(self)->chooseList;
  };
  EXPECT_EQ(skills().size(), 2u) << "each once, and none that needs more mounts";
  player.send(C2G_RUNRUNRUN_USE_SKILL{1});
  EXPECT_EQ(skills()[0].left, 2) << "nobody leaps before the start";
  now = state().state.runTime + 60;
  EXPECT_EQ(skills()[0].left, 2) << "he decides himself";
  // Only the first of these three is valid, so the skill's count falls from 2 to 1 and no further.
  player.send(C2G_RUNRUNRUN_USE_SKILL{1});
  player.send(C2G_RUNRUNRUN_USE_SKILL{-1});
  player.send(C2G_RUNRUNRUN_USE_ITEM{7});
  EXPECT_EQ(skills()[0].left, 1);
  now += opHorseRun::longest;
  player.refusal();
  player.realm.beat();
  EXPECT_EQ(player.refusal(), RESULT_RACE_OVER) << "or the track would just be gone";
  EXPECT_EQ(state().state.bigState, HORSE_APPLY);
  EXPECT_GT(state().state.runTime, now + 5 * DAY) << "the next race is next week's";
  EXPECT_GT(bag().money(HORSE_POINTS), 0);
}

TEST_F(HorseRunTest, IsHeldAgainThoughItWasOverWhileTheClockWasAhead) {
  waitFor(HORSE_APPLY);
  player.send(C2G_RUNRUNRUN_APPLY{});
  // Signing up ends when the stakes begin, so the length of the stakes leads on to the start of
  // the run.
  const int64_t start = state().state.runTime + opHorseRun::stakes;
  for (const int64_t ahead : {1, 2, 5}) {
    // With 1, 2 and 5 the realm sees a time 0.5, 1.5 and 4.5 hours after the start, then the clock
    // returns to half an hour before it.
    now = start - 1800 + ahead * 3600;
    state();
    now = start - 1800;
    waitForContests(player.realm, now);
    EXPECT_TRUE(state().sign) << ahead;
    EXPECT_EQ(state().state.runTime, start - opHorseRun::stakes) << ahead;
  }
  // Letters may have come while the clock was ahead, so only the one added by the race now held is
  // counted.
  const size_t before = player.letters(MAIL_RACE).size();
  now = start + 1800;
  state();
  EXPECT_EQ(player.letters(MAIL_RACE).size(), before + 1);
}

TEST_F(HorseRunTest, WhoeverSignsUpWhileTheClockIsAheadRidesInTheNextOneThatIsHeld) {
  waitFor(HORSE_APPLY);
  // Here this is the end of signing up, not the start of the run as in the test before.
  const int64_t start = state().state.runTime;
  now = start + 4 * 3600;
  player.send(C2G_RUNRUNRUN_APPLY{});
  EXPECT_TRUE(state().sign);
  now = start - 3600;
  waitForContests(player.realm, now);
  EXPECT_TRUE(state().sign);
  EXPECT_EQ(state().state.runTime, start);
}

// Nobody bets on what he has seen.
TEST_F(HorseRunTest, ABetWaitsForARaceThatHasBegunTooEarlyAndComesBackFromOneThatIsForgotten) {
  waitFor(HORSE_STAKE);
  const auto bets = [this] { return !state().stakeMan.empty(); };
  const auto racers = state().racers;
  player.send(C2G_RUNRUNRUN_SET_STACK{racers.back().id});
  const int64_t before = now;
  // A minute past the end of the stakes, so the realm has seen the race begin before the clock
  // goes back.
  now = state().state.runTime + 60;
  state();
  now = before - 300;
  waitForContests(player.realm, now);
  EXPECT_TRUE(bets());
  EXPECT_EQ(player.letters(MAIL_BET_BACK).size(), 0u);
  // The smaller step back kept the bet; this further one makes the realm forget the race and
  // return the bet by letter.
  now -= 400;
  waitForContests(player.realm, now);
  EXPECT_FALSE(bets());
  EXPECT_EQ(player.letters(MAIL_BET_BACK).size(), 1u);
}

TEST_F(HorseRunTest, WhoeverRidesArrives) {
  HorseRace race;
  race.add({.id = 1}, {});
  // The bound ends the test even if the rider never arrives, and his place is then not 1.
  for (int second = 0; second < opHorseRun::longest && !race.isOver(); ++second) race.step();
  EXPECT_EQ(race.find(1)->place, 1);
}

TEST_F(HorseRunTest, ASecondSpurtFollowsTheFirst) {
  HorseRace race;
  race.add({.id = 1}, {1});
  race.useSkill(1, 1);
  const int once = race.find(1)->hurried;
  // No step is made in between, so the second spurt has to add its full time to the first instead
  // of starting it afresh.
  race.useSkill(1, 1);
  EXPECT_EQ(race.find(1)->hurried, 2 * once);
}

TEST_F(HorseRunTest, ThickSkinHelpsWhoeverIsSlowAlready) {
  constexpr int THICK_SKIN = 2, ROAR = 6;
  HorseRace race;
  race.add({.id = 1}, {ROAR});
  race.add({.id = 2}, {THICK_SKIN});
  // The second argument is the position in the rider's own list, counted from 1, not the skill's
  // number: here it means ROAR, and for rider 2 THICK_SKIN.
  race.useSkill(1, 1);
  ASSERT_GT(race.find(2)->slowed, 0);
  race.useSkill(2, 1);
  EXPECT_EQ(race.find(2)->slowed, 0);
}

TEST_F(HorseRunTest, NobodyGrowsRichByTheBestMount) {
  constexpr int RACES = 150;
  int won = 0;
  const int64_t before = bag().money(COINS);
  for (int week = 0; week < RACES; ++week) {
    waitFor(HORSE_STAKE);
    const auto racers = state().racers;
    player.send(C2G_RUNRUNRUN_SET_STACK{std::ranges::max(racers, {}, &HorseRacer::level).id});
    waitFor(HORSE_APPLY);
    // Taken after the stake is paid and before the letters are opened, so any gain from them means
    // that the bet was won.
    const int64_t staked = bag().money(COINS);
    player.send(C2G_EMAIL_ALL{});
    won += bag().money(COINS) > staked;
  }
  // At least 8 of the 150 bets must win, or the limit below would hold merely because bets never
  // pay.
  EXPECT_GT(won, RACES / 20);
  // This allows 37.5 stakes above the start. As he loses about 15 in the long run, only luck worth
  // more than 52 stakes could fail the test.
  constexpr int64_t LUCK = RACES * opHorseRun::stake / 4;  // in the long run he loses a tenth
  EXPECT_LT(bag().money(COINS), before + LUCK) << won;
}

}  // namespace
