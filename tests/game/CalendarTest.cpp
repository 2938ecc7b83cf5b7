/*
 * Checks when the calendar says that events begin, run and end. Rows are first tried with bare
 * clock times, then through the client's countdowns and windows, then against the starts that the
 * realm works out for its wars and tournaments. Many cases lie around the nights when summer time
 * begins or ends, where a day has 23 or 25 hours and adding 24 hours misses the clock time. `Zone`
 * sets where a player is, and `MachineClock` or the realm's `now` what time it is, so both have to
 * be set before anything is asked.
 */
#include <gtest/gtest.h>

#include "game/logic/activity/ActivityState.h"
#include "game/logic/activity/Festival.h"
#include "game/logic/activity/LoginAwards.h"
#include "game/logic/activity/RechargeOffers.h"
#include "game/logic/role/Hero.h"
#include "game/logic/ui/Calendar/ActivityFrame.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/ServerTime.h"
#include "realm/calendar/Calendar.h"
#include "realm/legionWar/LegionWar.h"
#include "realm/unionWar/UnionWar.h"
#include "realm/warfare/Tournament.h"
#include "rules/Tables.h"
#include "rules/UnionWar.h"
#include "tests/MachineClock.h"
#include "tests/game/RealmPlayer.h"
#include "tests/game/TestGame.h"
#include "tests/game/Zone.h"

namespace {

// Weekdays count as in `tm_wday`, where Sunday is 0. The last two are in seconds.
constexpr int MONDAY = 1, TUESDAY = 2, THURSDAY = 4, SATURDAY = 6, SUNDAY = 0, MINUTE = 60, HOUR = 3600;

// Has no date, only a weekday and a time, which is all that the rows are asked about here.
std::tm at(int weekday, int hour, int minute) {
  std::tm time{};
  time.tm_wday = weekday;
  time.tm_hour = hour;
  time.tm_min = minute;
  return time;
}

TEST(Calendar, TellsWhatRunsWhatComesAndWhatIsOver) {
  const auto rows = rowsBy(&CalendarRow::key, tableRows<CalendarRow>("Activity/calendar.csv"));
  const struct {
    const char* key;
    std::tm now;
    bool runs;
    ScheduleState state;
    // `left` is negative while something is still to come: at 12:01 the start at 17:00 is 4 hours
    // 59 minutes away, so it is -(5 * HOUR - MINUTE). `entry` is the place of that time in the
    // row, or -1 if there is none. The week ends with Sunday: at 23:59 DOUJI is over, and a minute
    // later it waits 44 hours for Tuesday at 20:00.
    int entry, left;
  } CASES[] = {
      {"BAOXIANG", at(MONDAY, 11, 59), false, SCHEDULE_WAITING, 0, -MINUTE},
      {"BAOXIANG", at(MONDAY, 12, 0), false, SCHEDULE_WAITING, 0, 0},
      {"BAOXIANG", at(MONDAY, 12, 1), false, SCHEDULE_WAITING, 1, -(5 * HOUR - MINUTE)},
      {"BAOXIANG", at(MONDAY, 12, 30), true, SCHEDULE_RUNNING, 0, -(4 * HOUR + 30 * MINUTE)},
      {"BAOXIANG", at(MONDAY, 11, 0), true, SCHEDULE_WAITING, 0, -HOUR},
      {"BAOXIANG", at(MONDAY, 17, 1), false, SCHEDULE_OVER, -1, Schedule::NEVER},
      {"DOUJI", at(TUESDAY, 20, 30), false, SCHEDULE_WAITING, 0, -(47 * HOUR + 30 * MINUTE)},
      {"DOUJI", at(THURSDAY, 20, 1), false, SCHEDULE_OVER, -1, Schedule::NEVER},
      {"DOUJI", at(SUNDAY, 23, 59), false, SCHEDULE_OVER, -1, Schedule::NEVER},
      {"DOUJI", at(MONDAY, 0, 0), false, SCHEDULE_WAITING, 0, -44 * HOUR},
      {"FACELITESERVER", at(SUNDAY, 21, 0), false, SCHEDULE_WAITING, -1, Schedule::NEVER},
      {"JUNCHUANZHAN", at(SATURDAY, 20, 30), false, SCHEDULE_WAITING, 0, -(23 * HOUR + 30 * MINUTE)},
      {"QIANGDA", at(MONDAY, 9, 0), false, SCHEDULE_WAITING, -1, Schedule::NEVER},
      {"QIANGDA", at(MONDAY, 9, 0), true, SCHEDULE_RUNNING, -1, Schedule::NEVER},
  };
  for (const auto& [key, now, runs, state, entry, left] : CASES) {
    SCOPED_TRACE(std::string(key) + " " + std::to_string(now.tm_hour) + ":" + std::to_string(now.tm_min));
    // `runs` is what the realm says. It counts only once the hour has come: at 11:00 BAOXIANG is
    // still waiting though it is said to run.
    const Schedule schedule = checkOrdinaryActTime(rows.at(key), now, runs);
    EXPECT_EQ(schedule.state, state);
    EXPECT_EQ(schedule.entry, entry);
    EXPECT_EQ(schedule.left, left);
  }
}

TEST(Calendar, CountsToTheNextTimeAndFromTheLast) {
  const auto rows = rowsBy(&CalendarRow::key, tableRows<CalendarRow>("Activity/calendar.csv"));
  const struct {
    const char* key;
    std::tm now;
    // `since` is -1 while nothing runs, and `until` is 0 while something does. The end itself no
    // longer belongs to the event: DATI runs from 19:30, has run 540 seconds at 19:39, and at
    // 19:40 is 48 hours less 10 minutes from its next start. What lasts all day counts from
    // midnight.
    int since, until;
  } CASES[] = {
      {"DATI", at(MONDAY, 19, 29), -1, MINUTE},
      {"DATI", at(MONDAY, 19, 30), 0, 0},
      {"DATI", at(MONDAY, 19, 39), 9 * MINUTE, 0},
      {"DATI", at(MONDAY, 19, 40), -1, 48 * HOUR - 10 * MINUTE},
      {"PUZZLEPALACE", at(SUNDAY, 21, 29), 29 * MINUTE, 0},
      {"PUZZLEPALACE", at(SUNDAY, 21, 30), -1, 7 * 24 * HOUR - 30 * MINUTE},
      {"PUZZLEPALACE", at(MONDAY, 21, 0), -1, 6 * 24 * HOUR},
      {"QIANGDA", at(MONDAY, 9, 0), 9 * HOUR, 0},
  };
  for (const auto& [key, now, since, until] : CASES) {
    SCOPED_TRACE(std::string(key) + " " + std::to_string(now.tm_hour) + ":" + std::to_string(now.tm_min));
    EXPECT_EQ(rows.at(key).since(now), since);
    EXPECT_EQ(rows.at(key).until(now), until);
  }
}

// Summer time ends in the night before the palace opens.
struct LongWeekend : testing::Test {
  // Hides the weekday of the same name: in this fixture it is a moment in seconds.
  static constexpr int64_t SATURDAY = 1'824'847'200;  // the first second of 30 October 2027
  void goTo(int64_t time) {
    machine.now = time;
    game.engine.clock = {};  // one that runs, as a player's does
  }
  // Stands first, so that the zone is set before the game is built.
  const Zone home{BERLIN};
  MachineClock machine;
  TestGame game;
};

TEST_F(LongWeekend, ACountdownKnowsTheHourThatComesTwice) {
  goTo(SATURDAY + 21 * HOUR);
  // From 21:00 on Saturday to 21:00 on Sunday the clocks pass one hour twice.
  EXPECT_EQ(secondsUntil(calendarRow("PUZZLEPALACE")), 25 * HOUR);
}

TEST_F(LongWeekend, WhoeverComesTooLateForThePalaceReadsWhenTheNextOneOpens) {
  // It is Sunday the 24th, 21:25. By the clocks the next opening is 7 days less 25 minutes away,
  // and the hour that comes twice makes it 7 days and 35 minutes.
  goTo(SATURDAY - 6 * realm::DAY + 21 * HOUR + 25 * MINUTE);
  game.engine.call("test", [] { showActivityFrame("PuzzlePalaceWindow"); });
  EXPECT_EQ(game.at("ActivityFrame/puzzlePalaceWnd/state/time").title(), "Opens in 07d 00:35:00");
}

TEST_F(LongWeekend, WhatTheClocksShowBeginsAndEndsThen) {
  // Half past midnight on the Sunday with 25 hours. Six hours counted in seconds from midnight
  // would show 5 o'clock, and 24 hours would show 23:00, so both ends must be found by the clock.
  goTo(SATURDAY + 24 * HOUR + HOUR / 2);
  const auto shown = [this](int64_t time) { return game.engine.clock.local(time).tm_hour; };
  EXPECT_EQ(shown(Festival::nextCardGame({.cardSTime = 6 * HOUR}, "never")), 6);
  SetHeroProperties(Value::record({{HERO_CREATED.name, SATURDAY - HOUR}}));
  RechargeOffers::getInstance().receive({{.key = DAILY_RECHARGE}});
  EXPECT_EQ(shown(RechargeOffers::getInstance().find(DAILY_RECHARGE)->etime), 0);
}

TEST_F(LongWeekend, TheSecondDayOfAnEventLastsUntilMidnight) {
  // 48 and a half hours after the event began it is only 23:30 on Sunday, so this is still day 2,
  // where dividing by 24 hours would give day 3. For the same reason a week of seconds ends at
  // 23:00.
  goTo(SATURDAY + 48 * HOUR + HOUR / 2);
  LoginAwards::getInstance().login = {.stime = SATURDAY, .etime = SATURDAY + realm::WEEK, .data = {{}}};
  game.engine.call("test", [] { WngMrg::getInstance().showWindow("LoginAwardFrame"); });
  EXPECT_EQ(game.at("LoginAwardFrame/over").title(), "Until 2027/11/05 23:00:00 (event day 2)");
}

// What a realm tells of its clocks, to a client elsewhere.
struct Guest : TestGame {
  // Hands the guest what the host's realm has sent, as if it had come over the net. The host must
  // have had a beat before, or `at` throws. The leading number is read first because it is the
  // message's id, which `unpack` does not read.
  Guest(Player& host, const char* zone) : elsewhere(zone) {
    engine.clock = {};  // one that runs, as a player's does
    for (const uint16_t id : {messageIdOf<G2C_SERVER_TIME>, messageIdOf<G2C_SERVER_ZONES>}) {
      engine::NetPackReader reader(host.heard.at(id));
      reader.ReadUShort();
      const auto message = MessageKinds::all().at(id).make(id);
      message->unpack(reader);
      GameNetDispatcher::getInstance().onTcpRecv(*message);
    }
  }
  const Zone elsewhere;
};

// The palace opens on Sunday at 21:00. In New York summer time begins two weeks earlier than in Berlin, and ends one
// week later; in Tokyo there is none.
TEST(Calendar, CountsByTheHostsClocksWhereverAGuestIs) {
  const struct {
    const char* eve;
    int64_t time;  // 21:00 in Berlin
    // Hours until the palace opens on the next day. Only a change in Berlin makes it 23 or 25.
    // When New York alone changes it stays 24, also for a guest who is there.
    int hours;
  } CASES[] = {{"spring in New York", 1'804'968'000, 24},
               {"spring in Berlin", 1'806'177'600, 23},
               {"autumn in Berlin", 1'824'922'800, 25},
               {"autumn in New York", 1'825'531'200, 24}};
  MachineClock machine;
  for (const auto& [eve, time, hours] : CASES) {
    machine.now = time;
    Player host;
    {
      // The host's zone holds for this block only, while his realm sends its time and zones. It is
      // gone before a guest sets his own.
      const Zone home(BERLIN);
      host.realm.now = [now = time] { return now; };
      host.realm.beat();
    }
    for (const char* zone : {NEW_YORK, TOKYO, BERLIN}) {
      const Guest guest(host, zone);
      EXPECT_EQ(secondsUntil(calendarRow("PUZZLEPALACE")), hours * HOUR) << eve << ", read in " << zone;
    }
  }
}

TEST(Calendar, StaysRightWhenAGuestSetsHisClock) {
  MachineClock machine;
  TestGame guest;
  guest.engine.clock = {};
  guest.engine.call("told", [] { SetServerTime(MachineClock::TUESDAY_NOON + HOUR); });
  // The settings add up: ten minutes ahead, back to the right time, then a day ahead. None of them
  // may move the server's time, while the single second afterwards is time that has passed and
  // must count.
  for (const int set : {10 * MINUTE, -10 * MINUTE, 24 * HOUR}) {
    machine.now += set;
    guest.engine.call("read", [&] { EXPECT_EQ(GetServerTime(), MachineClock::TUESDAY_NOON + HOUR) << set; });
  }
  ++machine.now;
  guest.engine.call("read", [] { EXPECT_EQ(GetServerTime(), MachineClock::TUESDAY_NOON + HOUR + 1) << "it goes on"; });
}

// Whoever comes at the hour that the calendar tells is let in.
TEST(Calendar, EachWarBeginsAtItsHour) {
  Player player;
  realm::Realm& realm = player.realm;
  constexpr int64_t TUESDAY_NOON = 1'700'568'000;
  realm.now = [] { return TUESDAY_NOON; };
  auto& legions = realm.common().part<realm::LegionWars>();
  auto& alliances = realm.common().part<realm::UnionWars>();
  // `live` has to come first, since it is what lets the war settle its `start`. An alliance war
  // starts before its first fights, so the wait until STAGE_ONE is added, while a legion war is
  // compared by its start alone.
  const auto begins = [&](auto& war, int64_t wait) {
    war.live(realm);
    return war.start + wait;
  };
  const auto wait = [](bool global) { return UnionWarPlan::of(global).until(opUnionConfig::STAGE_ONE); };
  const std::pair<const char*, int64_t> WARS[] = {
      {opLegionWar::calendar, begins(legions.home, 0)},
      {opLegionWar::globalCalendar, begins(legions.abroad, 0)},
      {opUnionConfig::calendar, begins(alliances.home, wait(false))},
      {opUnionConfig::globalCalendar, begins(alliances.abroad, wait(true))},
      {ConfigWuDou::globalCalendar, realm::tournamentOf(realm, WARFARE_GLOBAL).begins()},
  };
  for (const auto& [key, start] : WARS) EXPECT_EQ(start, realm::nextStart(realm, calendarRow(key))) << key;
}

// Whoever looks a minute after the final does not read that it goes on.
TEST(Calendar, NothingRunsBeyondItsLastFight) {
  int64_t now = 1'700'568'000;  // noon on a Tuesday, before all of them; the realm asks it to its end
  Player player;
  realm::Realm& realm = player.realm;
  realm.now = [&] { return now; };
  // Sets the clock and then asks as a client does, with the row's index. The activity runs if the
  // answer names that index.
  const auto runs = [&](const char* key, int64_t time) {
    now = time;
    const int index = calendarRow(key).index;
    player.send(C2G_ACTIVITY_TIME_INFO{{index}});
    return contains(player.last<G2C_ACTIVITY_TIME_INFO>().running, index);
  };
  const auto lasts = [](WarfareKind kind) { return gamesOf(kind) * ConfigWuDou::game; };
  const UnionWarPlan& alliances = UnionWarPlan::of(true);
  const struct {
    const char* key;
    int64_t lasts;
  } CASES[] = {
      {ConfigWuDou::calendar, lasts(WARFARE_SOLO)},
      {ConfigWuDou::calendar, lasts(WARFARE_TEAM)},
      {ConfigWuDou::globalCalendar, lasts(WARFARE_GLOBAL)},
      {opUnionConfig::globalCalendar, alliances.length() - alliances.until(opUnionConfig::STAGE_ONE)},
  };
  for (const auto& [key, lasts] : CASES) {
    SCOPED_TRACE(std::string(key) + " " + std::to_string(lasts));
    // The event runs from its start up to, but not including, `start + lasts`, so both edges are
    // tried one second apart.
    const int64_t start = realm::nextStart(realm, calendarRow(key));
    EXPECT_FALSE(runs(key, start - 1));
    EXPECT_TRUE(runs(key, start));
    EXPECT_TRUE(runs(key, start + lasts - 1));
    EXPECT_FALSE(runs(key, start + lasts));
    // Goes past this one, so that the next case finds a later start. The first two cases share a
    // row, and this takes the second from the solo tournament on to the team's.
    now = start + 3 * HOUR;
  }
}

// Europe's clocks go forward in the night before the 31st of March 2024, and back on the 27th of October.
TEST(Calendar, BeginsOnTimeThoughSummerTimeCameOrWent) {
  // A rule in POSIX form: one hour ahead of UTC, summer time from the last Sunday of March to the
  // last of October. `tzset` makes the C library take it up.
  setenv("TZ", "CET-1CEST,M3.5.0,M10.5.0/3", 1);
  tzset();
  // In minutes of the day, not in seconds.
  constexpr int NINE = 21 * 60;
  for (const int64_t saturday : {1711789200, 1729936800}) {  // 10:00 by the players' clocks
    realm::Realm realm;
    realm.now = [&] { return saturday; };
    const int64_t starts[] = {realm::weeklyStart(realm, SUNDAY, NINE, [](int64_t start) { return start + HOUR; }),
                              realm::nextStart(realm, calendarRow("PUZZLEPALACE"))};
    for (const int64_t start : starts) {
      // The clock is set to the start that was found, so that the realm itself turns it into local
      // time. A start found by adding whole days of 24 hours would show 20:00 or 22:00 here.
      realm.now = [&] { return start; };
      const std::tm local = realm.localTime();
      EXPECT_EQ(std::tuple(local.tm_wday, local.tm_hour, local.tm_min), std::tuple(SUNDAY, 21, 0));
    }
  }
  // What is held all day has begun once, also when that day has an hour less or more.
  for (const int64_t midnight : {1711839600, 1729980000}) {
    realm::Realm realm;
    // One hour lies before the change and two after it. After 22 hours it is 23:00 on the short
    // day and 21:00 on the long one, so all three still belong to the day that began at
    // `midnight`.
    for (const int hour : {1, 12, 22}) {
      realm.now = [&] { return midnight + hour * HOUR; };
      EXPECT_EQ(realm::startNow(realm, calendarRow("ZHONGJIMOLONG")), midnight);
    }
  }
  // The zone belongs to the whole process, so it is set to UTC for the tests that run afterwards.
  setenv("TZ", "UTC", 1);
  tzset();
}

}  // namespace
