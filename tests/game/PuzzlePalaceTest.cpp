/*
 * Plays the weekly puzzle palace through messages alone: entering, opening doors, resting, using
 * skills and claiming prizes. All tests share one clock, the fixture's now, which enter() sets and
 * open() moves on to the end of a rest, while realm.beat() lets the realm notice that time has
 * passed. climbTo() builds on open() and remembers for each floor which doors have failed. What
 * the player knows of the palace is read from the last message heard, so enter() has to come
 * before the other helpers.
 */
#include <gtest/gtest.h>

#include "Results.h"
#include "game/net/Calendar.h"
#include "game/net/PuzzlePalace.h"
#include "realm/role/Hero.h"
#include "rules/Calendar.h"
#include "rules/PuzzlePalace.h"
#include "tests/game/RealmPlayer.h"

namespace {

constexpr int MINUTE = 60, DAY = 86400;
// The first of January 1970 was a Thursday and 101 days are 14 weeks and 3 days, which makes it
// Sunday, 21 o'clock.
constexpr int64_t OPENS = 101 * DAY + 21 * 60 * MINUTE;  // on a Sunday

struct PuzzlePalaceTest : testing::Test, Player {
  PuzzlePalaceTest() {
    realm.now = [this] { return now; };
  }
  // Forgets all that was heard before, or an old message would let a refused entry look like a
  // success. The order of the two checks matters, too: palace() throws when no such message has
  // come.
  bool enter(int64_t at) {
    now = at;
    heard.clear();
    send(C2G_PUZZLE_PALACE_ENTER{});
    return heard.contains(messageIdOf<G2C_PUZZLE_PALACE>) && palace().inside;
  }
  G2C_PUZZLE_PALACE palace() { return last<G2C_PUZZLE_PALACE>(); }
  int open(int door) {  // the way that it leads
    const int before = palace().curFloor;
    // Waits for the rest to end, but never turns the clock back.
    now = std::max(now, palace().restEnd);
    send(C2G_PUZZLE_PALACE_DOOR{door, before});
    // Above 0 the door led up, below 0 it led down, and 0 means that the hero stayed where he was.
    return palace().curFloor - before;
  }
  // As a player does who remembers the doors.
  void climbTo(int floor) {
    // A door that fails is struck off for good, and after a fall the doors already known are taken
    // again, so the climb comes to an end. The limit of 200 tries keeps a palace without a way up
    // from hanging the test.
    for (int tries = 0; palace().curFloor < floor && tries < 200; ++tries) {
      int& door = doors[palace().curFloor];
      if (open(door) <= 0) ++door;
    }
    ASSERT_EQ(palace().curFloor, floor);
  }
  int64_t now = OPENS;
  std::map<int, int> doors;  // the first on a floor that may lead up
};

TEST_F(PuzzlePalaceTest, ItsGatesAreOpenForTwentyOneMinutes) {
  EXPECT_FALSE(enter(OPENS - 1));
  EXPECT_EQ(refusal(), RESULT_PALACE_SHUT);
  EXPECT_FALSE(enter(OPENS + DAY));
  const auto isInCalendar = [this] {
    send(C2G_ACTIVITY_TIME_INFO{{calendarRow("PUZZLEPALACE").index}});
    return !last<G2C_ACTIVITY_TIME_INFO>().running.empty();
  };
  // Minute 21 itself is too late for a newcomer, while the second before it still lets him in; the
  // calendar must agree with the gate both times.
  EXPECT_FALSE(enter(OPENS + 21 * MINUTE));
  EXPECT_FALSE(isInCalendar());
  EXPECT_TRUE(enter(OPENS + 21 * MINUTE - 1));
  EXPECT_TRUE(isInCalendar());
  send(C2G_PUZZLE_PALACE_ENTER{false});
  EXPECT_FALSE(palace().inside);
  EXPECT_TRUE(enter(OPENS + 25 * MINUTE)) << "who has been inside may come back";
  // Half an hour after the opening a beat puts out whoever is still inside, without a message from
  // him.
  now = OPENS + 30 * MINUTE;
  realm.beat();
  EXPECT_FALSE(palace().inside);
  EXPECT_EQ(refusal(), RESULT_PALACE_OVER);
}

TEST_F(PuzzlePalaceTest, WhoeverRemembersTheDoorsComesToTheTop) {
  ASSERT_TRUE(enter(OPENS));
  EXPECT_EQ(open(0), 0);
  EXPECT_EQ(refusal(), RESULT_PALACE_WAIT) << "all begin together";
  now = OPENS + MINUTE;
  climbTo(PALACE_TOP);
  EXPECT_EQ(open(0), 0);
  EXPECT_EQ(refusal(), RESULT_PALACE_TOP);
  send(C2G_PUZZLE_PALACE_RECORD{});
  EXPECT_EQ(last<G2C_PUZZLE_PALACE_RECORD>().floor, PALACE_TOP);

  int prizes = 0;
  // Claims until the palace says that no prize is left. The order sent after the loop is therefore
  // one too many and must bring no coins.
  for (; palace().havePrize; ++prizes) send(C2G_PUZZLE_PALACE_PRIZE{});
  EXPECT_EQ(prizes, 4);
  const int64_t coins = session->part<realm::Bag>().money(COINS);
  send(C2G_PUZZLE_PALACE_PRIZE{});
  EXPECT_EQ(session->part<realm::Bag>().money(COINS), coins) << "each is given once";
}

TEST_F(PuzzlePalaceTest, APrizeThatNobodyClaimsIsGivenAtTheEnd) {
  ASSERT_TRUE(enter(OPENS + MINUTE));
  climbTo(5);
  const int64_t coins = session->part<realm::Bag>().money(COINS);
  now = OPENS + 30 * MINUTE;
  // The beat that closes the palace pays the 5000 coins for floor 5, and the second beat shows
  // that it does so once.
  realm.beat();
  EXPECT_EQ(session->part<realm::Bag>().money(COINS), coins + 5000);
  realm.beat();
  EXPECT_EQ(session->part<realm::Bag>().money(COINS), coins + 5000);
}

TEST_F(PuzzlePalaceTest, ARestIsKeptOrPaidFor) {
  ASSERT_TRUE(enter(OPENS + MINUTE));
  open(0);
  const G2C_PUZZLE_PALACE resting = palace();
  ASSERT_GT(resting.restEnd, now);
  // Doors tapped during the rest neither open nor make it longer.
  for (int door = 0; door < PALACE_DOORS; ++door) send(C2G_PUZZLE_PALACE_DOOR{door, palace().curFloor});
  EXPECT_EQ(palace().restEnd, resting.restEnd);
  const int64_t diamonds = session->part<realm::Bag>().money(DIAMONDS);
  // The second order finds no rest to end and must cost nothing, so the price is taken once for
  // two orders.
  for (int times = 0; times < 2; ++times) send(C2G_PUZZLE_PALACE_CLEAR{});
  EXPECT_EQ(session->part<realm::Bag>().money(DIAMONDS), diamonds - PALACE_CLEAR_COST) << "only a rest costs anything";
  EXPECT_EQ(palace().restEnd, 0);
}

TEST_F(PuzzlePalaceTest, NobodyPaysForTheEndOfARestThatLeadsNowhere) {
  const auto isSold = [this] {
    const int64_t diamonds = session->part<realm::Bag>().money(DIAMONDS);
    send(C2G_PUZZLE_PALACE_CLEAR{});
    return session->part<realm::Bag>().money(DIAMONDS) < diamonds;
  };
  ASSERT_TRUE(enter(OPENS + MINUTE));
  climbTo(PALACE_TOP);
  ASSERT_GT(palace().restEnd, now);
  EXPECT_FALSE(isSold()) << "at the top";
  ASSERT_TRUE(enter(OPENS + 7 * DAY + 20 * MINUTE));
  // Two seconds before minute 29 a door still opens. Three seconds later the rest from it goes on,
  // but no door can follow it, so its end is not for sale.
  now = OPENS + 7 * DAY + 29 * MINUTE - 2;
  open(0);
  now += 3;
  ASSERT_GT(palace().restEnd, now);
  EXPECT_FALSE(isSold()) << "the doors are shut";
}

TEST_F(PuzzlePalaceTest, ALateTapOpensNoDoorOfTheNextFloor) {
  ASSERT_TRUE(enter(OPENS + MINUTE));
  climbTo(2);
  const G2C_PUZZLE_PALACE above = palace();
  // The rest is over by now, so that it cannot be the reason why the doors stay shut: the orders
  // name floor 1 while the hero stands on floor 2.
  now = above.restEnd;
  for (int door = 0; door < PALACE_DOORS; ++door) send(C2G_PUZZLE_PALACE_DOOR{door, 1});
  EXPECT_EQ(palace().curFloor, 2);
  EXPECT_EQ(palace().restEnd, above.restEnd);
}

TEST_F(PuzzlePalaceTest, SkillsAreFoundAndUsedOnce) {
  ASSERT_TRUE(enter(OPENS + MINUTE));
  send(C2G_PUZZLE_PALACE_SKILL{0});
  EXPECT_EQ(palace().mySkill, 0) << "nobody can fall from the first floor";
  climbTo(2);
  // Uses the first skill one second later. It must work just when the beat has told of other
  // people on the floor, and a use that hits nobody must not start its rest.
  const auto gust = [this] {
    ++now;
    realm.beat();
    const bool isAlone = last<G2C_PUZZLE_PALACE_PEOPLE>().people.empty();
    send(C2G_PUZZLE_PALACE_SKILL{0});
    EXPECT_EQ(palace().mySkill == 0, isAlone);
    return !isAlone;
  };
  // gust() runs in the condition, so the loop stops right after the first use that works, or gives
  // up after five minutes.
  for (int seconds = 0; seconds < 5 * MINUTE && !gust();) ++seconds;
  const int64_t rested = palace().mySkill;
  EXPECT_EQ(rested, now + PALACE_SKILL_REST);
  // A second use during the rest must not push its end further on.
  ++now;
  send(C2G_PUZZLE_PALACE_SKILL{0});
  EXPECT_EQ(palace().mySkill, rested);
  climbTo(12);
  const std::vector<int32_t> found = palace().getSkill;
  ASSERT_NE(found.at(0), 0);
  // The order names the skill it means besides the place it lies in. One that does not match what
  // lies there now uses up nothing.
  send(C2G_PUZZLE_PALACE_SKILL{1, found[0] + 1});
  EXPECT_EQ(palace().getSkill, found) << "another one has lain there before";
  send(C2G_PUZZLE_PALACE_SKILL{1, found[0]});
  EXPECT_NE(palace().getSkill, found);
  for (int wrong : {-1, 3, 1000}) send(C2G_PUZZLE_PALACE_SKILL{wrong});
}

}  // namespace
