// Days as the players' calendar has them, wherever they are and whatever their clocks have shown.

#include <gtest/gtest.h>

#include "game/net/HorseRun.h"
#include "game/net/Login.h"
#include "game/net/LoginAward.h"
#include "game/net/MysteryStele.h"
#include "game/net/Pay.h"
#include "game/net/Recharge.h"
#include "game/net/SkyTower.h"
#include "realm/Days.h"
#include "realm/legionWar/LegionWar.h"
#include "realm/nationWar/Siege.h"
#include "realm/unionWar/UnionWar.h"
#include "tests/game/RealmPlayer.h"
#include "tests/game/Zone.h"

namespace {

constexpr int64_t HOUR = 3600, DAY = 24 * HOUR;

// The wall clock of the zone in force, which a Zone object sets for as long as it lives.
std::tm clockAt(std::time_t time) {
  std::tm local{};
  localtime_r(&time, &local);
  return local;
}
int64_t timeOf(int year, int month, int day, int hour, int minute = 0) {
  std::tm local{.tm_min = minute, .tm_hour = hour, .tm_mday = day, .tm_mon = month - 1, .tm_year = year - 1900};
  // With -1 mktime finds out itself whether summer time holds on that date. It also carries days
  // over the end of a month: January 45 becomes February 14.
  local.tm_isdst = -1;
  return std::mktime(&local);
}

// Walks two weeks by the hour and compares with the system's clock: the day number grows by 1 just
// when the hour becomes 0, the week number when that day is also a Monday, and neither moves at
// other hours.
TEST(Days, BeginAtThePlayersMidnightAndWeeksOnTheirMonday) {
  for (const char* rule : {"UTC", TOKYO, NEW_YORK}) {
    SCOPED_TRACE(rule);
    const Zone zone(rule);
    realm::Realm realm;
    int64_t now = timeOf(2026, 6, 1, 12);
    realm.now = [&] { return now; };
    for (int hour = 0; hour < 14 * 24; ++hour) {
      const int64_t day = realm.today(), week = realm.week();
      now += HOUR;
      const std::tm clock = clockAt(now);
      EXPECT_EQ(realm.today() - day, clock.tm_hour == 0) << hour;
      EXPECT_EQ(realm.week() - week, clock.tm_hour == 0 && clock.tm_wday == 1) << hour;
    }
  }
}

TEST(Days, AreOnesOfTheCalendarAllTheYear) {
  for (const char* rule : {BERLIN, NEW_YORK, HAVANA, GAZA}) {
    const Zone zone(rule);
    for (int date = 1; date <= 365; ++date) {
      const int64_t noon = timeOf(2026, 1, date, 12), day = realm::dayAt(noon);
      // The end is the midnight of the next day, not 24 hours after the beginning, because days on
      // which the clocks change have 23 or 25.
      const int64_t begin = realm::midnightOf(day), end = realm::midnightOf(day + 1);
      // Hour 0 is not asked for: where clocks go forward at midnight, a day begins at one. It is
      // enough that the date is right at the beginning and another one a second earlier.
      EXPECT_EQ(clockAt(begin).tm_mday, clockAt(noon).tm_mday) << rule << date;
      EXPECT_NE(clockAt(begin - 1).tm_mday, clockAt(noon).tm_mday) << rule << date;
      EXPECT_EQ(realm::dayAt(end - 1), day) << rule << date;
    }
  }
}

// A hero in a realm whose clock is the field now. Changing now alone tells the realm nothing; at()
// also lets it beat, which is when it notices a new day.
struct DaysOfAHero : testing::Test, Player {
  void makeHeroAt(int64_t time) {
    now = time;
    realm.now = [this] { return now; };
    openAllFeatures(*session);
    session->part<realm::Hero>().createTime = now;
    realm.beat();
  }
  void at(int64_t time) {
    now = time;
    realm.beat();
  }
  G2C_MYSTERTIOUS_STELE stele() {
    send(C2G_MYSTERTIOUS_STELE_DATA{});
    return last<G2C_MYSTERTIOUS_STELE>();
  }
  // Gives -1 if the offer is not there, which cannot be mistaken for having spent nothing.
  int spent() {
    send(C2G_RECHARGE_REBATE_QUERY{});
    const auto offers = last<G2C_RECHARGE_OFFERS>().offers;
    const auto* offer = findBy(offers, &RechargeOffer::key, std::string("limitConsumeActivity"));
    return offer ? offer->reached : -1;
  }
  // Sends nothing and reads the last message heard, so the realm must have had its beat on the day
  // in question.
  int loginDays() { return last<G2C_CONTINUOUS_LOGIN>().award.curDayIndex; }
  int64_t now = 0;
};

// The stele runs on days 3 to 6 of the hero, who was made just before a midnight, or after it.
TEST_F(DaysOfAHero, NothingBeginsAnewWhenSummerTimeDoesOrHeTravels) {
  // Spring: made on March 25 at 23:45, he plays at noon on the 28th, and 24 hours later it is
  // 13:00 on the 29th, as the clocks went forward. West: made on May 4 at 2:00 in Berlin, which is
  // still May 3 in New York, so counting his days anew there would shift them.
  const struct {
    const char* name;
    int month, date, hour, minute;  // of the hero's beginning
    int days;                       // until he plays
    const char* then;               // where he is a day later
  } CASES[] = {{"spring", 3, 25, 23, 45, 3, BERLIN},
               {"autumn", 10, 21, 0, 15, 3, BERLIN},
               {"a journey to the east", 5, 4, 20, 0, 3, TOKYO},
               {"a journey to the west", 5, 4, 2, 0, 4, NEW_YORK}};
  for (const auto& [name, month, date, hour, minute, days, then] : CASES) {
    SCOPED_TRACE(name);
    const Zone home(BERLIN);
    playSample(name);
    makeHeroAt(timeOf(2026, month, date, hour, minute));
    // Stops at noon of each day in between, since a day left out would break the row of logins: 3
    // days later he has 4.
    for (int day = 1; day <= days; ++day) at(timeOf(2026, month, date + day, 12));
    setMoney(session->part<realm::Bag>(), DIAMONDS, 1000);
    stele();
    send(C2G_MYSTERTIOUS_STELE_GET_DATA{1});
    const int before = spent(), logins = loginDays();
    // Without something spent, finding the same sum a day later would prove nothing.
    ASSERT_GT(before, 0);
    ASSERT_EQ(logins, days + 1);

    Zone::set(then);
    at(now + DAY);
    // One prize is still marked as taken: the stele has not begun anew with the change of zone.
    EXPECT_EQ(stele().layerPrize.size(), 1u);
    EXPECT_EQ(spent(), before);
    EXPECT_EQ(loginDays(), logins + 1);
  }
}

TEST_F(DaysOfAHero, TheSiegeOfALongDayIsFoughtOnce) {
  const Zone home(BERLIN);
  makeHeroAt(timeOf(2026, 10, 24, 21));  // a Saturday; the clocks go back in the night
  const int64_t end = realm::siege(realm).endTime();
  EXPECT_EQ(end, timeOf(2026, 10, 24, 22));
  // The last step, 21 hours on, is 17:00 on Sunday by the clocks set back. Up to then the siege of
  // Saturday must stand and no second one may have begun.
  for (int hour = 1; hour < 22; ++hour) {
    at(timeOf(2026, 10, 24, 21) + hour * HOUR);
    EXPECT_EQ(realm::siege(realm).endTime(), end) << hour;
  }
  at(timeOf(2026, 10, 25, 20));
  EXPECT_EQ(realm::siege(realm).endTime(), timeOf(2026, 10, 25, 22));
}

// When summer time begins or ends, one evening and the next are 23 or 25 hours apart.
TEST_F(DaysOfAHero, TheWarOfTheLegionsGoesOnAtTheHourThatTheCalendarTells) {
  const Zone home(BERLIN);
  // From 21:30 on Saturday to 20:00 on Sunday it is 21.5 hours in March and 23.5 in October, so a
  // fixed number of seconds would miss the hour in both.
  for (const auto& [month, saturday] : {std::pair(3, 27), std::pair(10, 30)}) {
    makeHeroAt(timeOf(2027, month, saturday, 21, 30));
    realm::LegionWar war;
    war.live(realm);
    EXPECT_EQ(war.state(realm).next, timeOf(2027, month, saturday + 1, 20) + opLegionWar::wait) << month;
    now = timeOf(2027, month, saturday + 1, 20, 10);
    war.live(realm);
    EXPECT_EQ(war.state(realm).status, WAR_SEMIFINAL) << month;
    now = timeOf(2027, month, saturday + 1, 20, 50);
    // A war that is made in the middle of the evening must work out the same start as the one that
    // has lived since Saturday.
    realm::LegionWar ofNewRealm;
    ofNewRealm.live(realm);
    EXPECT_EQ(ofNewRealm.start, war.start) << month;
  }
}

// The war's result can be seen for two days, in which summer time ends in Gaza.
TEST_F(DaysOfAHero, TheWarOfTheAlliancesIsFoughtOnce) {
  const Zone home(GAZA);
  makeHeroAt(timeOf(2026, 10, 29, 22));
  realm::UnionWar war;
  war.live(realm);
  for (const int hour : {20, 21, 22}) {
    now = timeOf(2026, 10, 31, hour, 45);
    war.live(realm);
    // At 20:45 the war of October 28 is still the one on show; at 21:45 and 22:45 it is the next,
    // a week later on November 4.
    EXPECT_EQ(war.start, timeOf(2026, hour < 21 ? 10 : 11, hour < 21 ? 28 : 4, 20)) << hour;
  }
}

TEST_F(DaysOfAHero, WhoSignsUpForTheRaceRightAfterTheLastOneRidesInTheNext) {
  const Zone home(BERLIN);
  makeHeroAt(timeOf(2027, 10, 30, 21, 10));
  session->part<realm::Hero>().level = 60;
  send(C2G_RUNRUNRUN_APPLY{});
  // The beat a second later is the one that could take the new entry for one of the race just over
  // and drop it.
  at(now + 1);
  send(C2G_RUNRUNRUN_STAGE{});
  EXPECT_TRUE(last<G2C_RUNRUNRUN_STATE>().sign) << "the next race is a week and an hour away";
}

// A record of the kind that todays() hands out: it is kept while the day lasts and begins again
// from these defaults on a new one.
struct Played {
  static constexpr auto NAME = "playedToday";
  int64_t day = 0;
  int32_t times = 0;
  FIELDS(day, times)
};

TEST_F(DaysOfAHero, ADayBeginsOnceThoughTheClockGoesBack) {
  const int64_t midnight = 20'000 * DAY;
  makeHeroAt(midnight - 12 * HOUR);
  const auto played = [&] { return ++session->todays<Played>().times; };
  // The rows build on one another. Going back before midnight does not reopen the old day: times
  // goes on to 2 and then 3, logins stays 2. A leap of a year begins a new row of logins at 1, but
  // once the clock is put right the next day gives 4, following the 3 from before the leap.
  const struct {
    const char* when;
    int64_t time;
    int times, logins;
  } CASES[] = {{"in the evening", midnight - HOUR, 1, 1},  {"after midnight", midnight + 30, 1, 2},
               {"back before it", midnight - HOUR, 2, 2},  {"midnight again", midnight + 10, 3, 2},
               {"the next day", midnight + DAY, 1, 3},     {"a year ahead", midnight + 365 * DAY, 1, 1},
               {"put right", midnight + DAY + HOUR, 2, 1}, {"the day after", midnight + 2 * DAY, 1, 4}};
  for (const auto& [when, time, times, logins] : CASES) {
    at(time);
    EXPECT_EQ(played(), times) << when;
    EXPECT_EQ(loginDays(), logins) << when;
  }
}

}  // namespace
