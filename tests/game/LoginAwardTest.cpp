/*
 * Checks the prizes for days in a row and for a player who comes back after time away, on a clock
 * that the test moves. The realm takes notice of the clock at a beat, so pass() stands for one
 * login after so many days, or for a clock put back. logins() and returns() ask for an award by
 * message and read the first states of its days.
 */
#include <gtest/gtest.h>

#include "Results.h"
#include "game/net/LoginAward.h"
#include "realm/item/Bag.h"
#include "realm/role/Hero.h"
#include "tests/game/RealmPlayer.h"

namespace {

constexpr int64_t DAY = 86400;

struct LoginAwardTest : testing::Test, Player {
  LoginAwardTest() {
    // The clock and the day of creation must be set before the first beat, which counts as the
    // first day.
    realm.now = [this] { return now; };
    session->part<realm::Hero>().createTime = now;
    realm.beat();
  }
  void pass(int days) {
    now += days * DAY;
    realm.beat();
  }
  // Gives fewer states than asked for if the award has fewer days, so an empty list means that
  // there is no award.
  static std::vector<LoginDayState> statesOf(const LoginAward& award, size_t days) {
    std::vector<LoginDayState> states;
    for (const auto& day : award.data)
      if (states.size() < days) states.push_back(day.state);
    return states;
  }
  std::vector<LoginDayState> logins(size_t days) {
    send(C2G_CONTINUOUS_LOGIN_GET_DATA{});
    return statesOf(last<G2C_CONTINUOUS_LOGIN>().award, days);
  }
  std::vector<LoginDayState> returns(size_t days) {
    send(C2G_PLAYER_RETURN_GET_DATA{});
    return statesOf(last<G2C_PLAYER_RETURN>().award, days);
  }
  int64_t now = 19'700 * DAY + 3600;
};

using States = std::vector<LoginDayState>;

TEST_F(LoginAwardTest, ADayIsTakenOnItselfAlone) {
  send(C2G_CONTINUOUS_LOGIN_GET_PRIZE{1});
  pass(1);
  pass(3);  // a day without him does not count
  EXPECT_EQ(logins(4), States({LOGIN_DAY_TAKEN, LOGIN_DAY_MISSED, LOGIN_DAY_OPEN, LOGIN_DAY_AHEAD}));
  const int64_t coins = session->part<realm::Bag>().money(COINS);
  // Day 3 is the open one and is left out: 1 is taken, 2 missed and 4 still ahead.
  for (const int refused : {-1, 0, 1, 2, 4, 99}) {
    send(C2G_CONTINUOUS_LOGIN_GET_PRIZE{refused});
    EXPECT_EQ(last<G2C_RESULT>().code, RESULT_OFFER_NOTHING) << refused;
  }
  EXPECT_EQ(session->part<realm::Bag>().money(COINS), coins);
}

TEST_F(LoginAwardTest, DaysInARowBeginAgainAfterAGap) {
  pass(14);
  pass(1);
  EXPECT_EQ(logins(3), States({LOGIN_DAY_MISSED, LOGIN_DAY_OPEN, LOGIN_DAY_AHEAD}));
  pass(-1);
  EXPECT_EQ(logins(3), States({LOGIN_DAY_MISSED, LOGIN_DAY_OPEN, LOGIN_DAY_AHEAD})) << "the clock was ahead";
  send(C2G_CONTINUOUS_LOGIN_GET_PRIZE{2});
  // The last day seen was the 15th after the start and this is the 17th, so the row is broken and
  // its first day is open again.
  pass(3);
  EXPECT_EQ(logins(3), States({LOGIN_DAY_OPEN, LOGIN_DAY_AHEAD, LOGIN_DAY_AHEAD}));
  pass(1);
  EXPECT_EQ(logins(2), States({LOGIN_DAY_MISSED, LOGIN_DAY_OPEN})) << "he had it before the gap";
  for (int day = 19; day < 100; ++day) {
    pass(1);
    EXPECT_FALSE(logins(1).empty()) << day;
  }
}

TEST_F(LoginAwardTest, AClockThatWasAMonthAheadTakesNoDays) {
  for (const int day : {1, 2, 3}) {
    send(C2G_CONTINUOUS_LOGIN_GET_PRIZE{day});
    pass(1);
  }
  const States before = logins(5);
  // One leap forward, undone below by one leap back: the row goes on with day 5 as if he had not
  // been away.
  pass(38);
  EXPECT_NE(logins(5), before);
  EXPECT_EQ(returns(1), States({LOGIN_DAY_OPEN}));
  pass(-38);
  EXPECT_EQ(logins(5), before);
  EXPECT_TRUE(returns(1).empty()) << "he was never away";
  pass(1);
  EXPECT_EQ(logins(5).back(), LOGIN_DAY_OPEN);
}

TEST_F(LoginAwardTest, AClockThatWentAheadDayByDayBringsBackNothingOlder) {
  pass(8);  // he was away indeed
  send(C2G_PLAYER_RETURN_GET_PRIZE{});
  // Three days that came one by one count as lived, so putting the clock back does not undo them.
  for (int day = 0; day < 3; ++day) pass(1);
  const States before = logins(5), back = returns(2);
  pass(-3);
  EXPECT_EQ(logins(5), before);
  EXPECT_EQ(returns(2).front(), back.front()) << "he has had it";
}

TEST_F(LoginAwardTest, NobodyGetsMoreForADayThatHeMisses) {
  constexpr int BEFORE = 14, IN_A_ROW = 10;
  const auto rewards = [this](int missed) {
    // No beat comes in this gap, so each run begins a new row. A missed day is skipped before its
    // beat while the clock still moves on, and 0 misses none.
    now += BEFORE * DAY;
    int taken = 0;
    for (int day = 1; day <= IN_A_ROW; ++day, now += DAY) {
      if (day == missed) continue;
      realm.beat();
      const States days = logins(7);
      const auto open = std::ranges::find(days, LOGIN_DAY_OPEN);
      if (open == days.end()) continue;
      send(C2G_CONTINUOUS_LOGIN_GET_PRIZE{int32_t(open - days.begin()) + 1});
      ++taken;
    }
    return taken;
  };
  const int all = rewards(0);
  for (int missed = 1; missed <= IN_A_ROW; ++missed) EXPECT_LT(rewards(missed), all) << missed;
}

TEST_F(LoginAwardTest, WhoeverComesBackHasAPrizeADayAndVipPlayersMore) {
  constexpr int FOR_VIP = 40202;
  EXPECT_TRUE(returns(1).empty());
  pass(8);
  const int charms = session->part<realm::Bag>().count(FOR_VIP);
  // The second request on the same day must bring nothing more.
  for (int i = 0; i < 2; ++i) send(C2G_PLAYER_RETURN_GET_PRIZE{});
  EXPECT_EQ(returns(3), States({LOGIN_DAY_TAKEN, LOGIN_DAY_AHEAD, LOGIN_DAY_AHEAD}));
  EXPECT_EQ(session->part<realm::Bag>().count(FOR_VIP), charms);
  pass(1);
  EXPECT_EQ(returns(3), States({LOGIN_DAY_TAKEN, LOGIN_DAY_OPEN, LOGIN_DAY_AHEAD}));
  session->part<realm::Hero>().VIP_level = 1;
  send(C2G_PLAYER_RETURN_GET_PRIZE{});
  EXPECT_EQ(session->part<realm::Bag>().count(FOR_VIP), charms + 2);
}

}  // namespace
