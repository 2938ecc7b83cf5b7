// The realm's clock is that of a computer: it may be set while somebody plays, or be wrong from the start.

#include <gtest/gtest.h>

#include <cstdlib>

#include "engine/files/Files.h"
#include "game/net/CombinedSkill.h"
#include "game/net/Dragon.h"
#include "game/net/Fight.h"
#include "game/net/Friend.h"
#include "game/net/HorseRun.h"
#include "game/net/Ladder.h"
#include "game/net/LegionTroops.h"
#include "game/net/LoginAward.h"
#include "game/net/NationMap.h"
#include "game/net/NationWar.h"
#include "game/net/News.h"
#include "game/net/Pay.h"
#include "game/net/ServerTime.h"
#include "game/net/WarBase.h"
#include "game/net/Warfare.h"
#include "game/net/Welfare.h"
#include "realm/campWar/Camps.h"
#include "realm/friend/Friends.h"
#include "realm/instances/Instances.h"
#include "realm/people/Strangers.h"
#include "realm/pet/Company.h"
#include "realm/role/FirstDay.h"
#include "rules/CampWar.h"
#include "rules/Dragon.h"
#include "rules/Ladder.h"
#include "rules/News.h"
#include "rules/Welfare.h"
#include "story/Changes.h"
#include "tests/TestFolder.h"
#include "tests/game/Neighbours.h"
#include "tests/game/RealmPlayer.h"

namespace {

// All in seconds, as the realm's clock counts.
constexpr int64_t NOW = 1'700'000'000, HOUR = 3600, DAY = 24 * HOUR, YEAR = 365 * DAY;

struct ClockTest : testing::Test, Player {
  ClockTest() {
    // The realm asks this function for the time, so a test moves the clock by assigning now.
    realm.now = [this] { return now; };
    openAllFeatures(*session);
  }
  // Whatever takes some time begins.
  void beginAll() {
    // Hatching, skills, buildings and marches use things up, so the bag is filled first. Some of
    // the orders below may still be refused: callers need many under way, not every one.
    auto& bag = session->part<realm::Bag>();
    bag.put(opDragonConfig::hatchItemId, 1);
    for (const auto& [entry, item] : realm::itemTemplates())
      if (entry >= 60000 && entry < 61000) bag.put(entry, 500);
    std::vector<int32_t> pets;
    for (const PetRecord& pet : session->part<realm::Company>().pets) pets.push_back(pet.entry);
    // Cuts the list to the places of a war party, or fills it up with zeros.
    pets.resize(WAR_PETS);
    send(C2G_DRAGON_START_HATCH{});
    for (int skill = 1; skill < 20; ++skill) send(C2G_ASSIST_SKILL_LEVEL_UP{skill});
    for (int place = 1; place <= WarBase::slots; ++place)
      send(C2G_WAR_BASE{{.ask = WarAsk::StartBuild, .num = place, .kind = WAR_FARM}});
    for (const WarPoint& aim : allPoints(WORLD_POINT))
      send(C2G_GUOZHAN_FIGHT{.aim = aim, .order = {.fightQueue = pets, .soldierCount = 1000}});
    // Leaves now a hundred seconds later than it was before the call.
    for (int i = 0; i < 100; ++i, ++now) realm.beat();
  }
  int64_t now = NOW;
};

// The parts of an account, or of what all share, that hold a moment long after that one.
void findLater(const engine::Value& value, const std::string& name, int64_t moment, std::set<std::string>& found) {
  // The upper bound keeps out large numbers that are no moments near this one.
  if (value.whole() > moment && value.whole() < moment + 2 * YEAR) found.insert(name);
  // The items of a list share the list's name, so many late moments in one list are reported once.
  // Names add to the path: a moment in b within a is found as "/a/b".
  for (const engine::Value& item : value.items()) findLater(item, name, moment, found);
  for (const auto& [inner, item] : value.names()) findLater(item, name + "/" + inner, moment, found);
}
std::set<std::string> laterThan(int64_t moment, const realm::Realm& realm) {
  std::set<std::string> found;
  findLater(realm.written(), "", moment, found);
  return found;
}

TEST_F(ClockTest, StandsStillWhileSomethingIsAnswered) {
  // This clock moves on whenever it is asked, so equal readings can only come from the realm
  // holding it still.
  realm.now = [this] { return ++now; };
  const auto look = [this] { return realm.now(); };
  int64_t first = 0;
  realm.run("test", [&] {
    first = look();
    // A run within a run keeps the moment of the outer one.
    realm.run("inner", [&] { EXPECT_EQ(look(), first); });
    {
      // While it lives, runs see the moment given to it. The inner braces end it, and the next
      // look finds the outer moment again.
      const realm::Then then(realm);
      then.at(NOW - DAY);
      realm.run("inner", [&] { EXPECT_EQ(look(), NOW - DAY); });
    }
    EXPECT_EQ(look(), first);
  });
  EXPECT_GT(look(), first);
}

TEST_F(ClockTest, NothingWaitsForAYearAfterItWasAYearAhead) {
  now = NOW + YEAR;
  session->part<realm::Hero>().createTime = now;
  EXPECT_EQ(realm::firstDayOf(realm, *session->account), realm.today());
  beginAll();
  // Without this the empty set below would also come out if nothing had begun at all.
  EXPECT_GT(laterThan(NOW + 30 * DAY, realm).size(), 10u) << "much has begun";
  now = NOW;
  waitForContests(realm, now);
  send(C2G_GUOZHANCST_WALL_INFO{});                 // the siege finds its next evening when somebody looks
  for (int i = 0; i < 5; ++i, ++now) realm.beat();  // whoever was just asked replies, whatever the clock shows
  EXPECT_EQ(laterThan(NOW + 30 * DAY, realm), std::set<std::string>());
  EXPECT_EQ(realm::firstDayOf(realm, *session->account), realm.today()) << "offers and login days count from it";
}

// Some computers believe that it is 2000, or the year of their system, until they have asked the network.
TEST_F(ClockTest, TooEarlyItPutsNothingRight) {
  const TestFolder folder;
  const std::string file = folder.path + "accounts.json";
  beginAll();
  session->end();
  // Taken after the session has ended, so that the text is what a realm started from the file
  // should hold.
  const std::string before = engine::writeJson(realm.written());
  engine::writeFile(file, before);
  // The second is the closest case, one second before the earliest time that the realm believes.
  for (const int64_t wrong : {int64_t(946'684'800), realm::Realm::earliest - 1}) {
    int64_t time = wrong;
    realm::Realm started(file);
    started.now = [&time] { return time; };
    // One beat with the wrong time and one with the right one. Neither may change anything, so the
    // two texts are compared letter by letter.
    started.beat();
    time = now;
    started.beat();
    EXPECT_EQ(engine::writeJson(started.written()), before) << wrong;
  }
}

// What players have signed up for, have under way and have done that day is then as if the clock had been right, also
// for whoever plays meanwhile.
TEST_F(ClockTest, EndsNothingForAMinuteWithoutTheYear) {
  constexpr int64_t MINUTE = 60;
  send(C2G_ENTER_GAME{});
  beginAll();
  send(C2G_RUNRUNRUN_APPLY{});
  send(C2G_WUDOU_APPLY{});
  session->end();
  // Starts a new realm from a copy of the same accounts, lets rowan play for a minute at the time
  // shown, then sets the clock to two minutes after now for one more minute. Every start ends at
  // the same moment, so what is left can be compared.
  const auto afterAStart = [&](int64_t shown) {
    const TestFolder folder;
    const std::string file = folder.path + "accounts.json";
    engine::writeFile(file, engine::writeJson(realm.written()));
    int64_t time = shown;
    realm::Realm started(file);
    started.now = [&time] { return time; };
    Visitor again(started);
    again.send(C2G_LOGIN{"rowan"});
    again.send(C2G_ENTER_GAME{});
    for (; time < shown + MINUTE; ++time) started.beat();
    for (time = now + 2 * MINUTE; time < now + 3 * MINUTE; ++time) started.beat();
    return started.written();
  };
  // The measure for the others: the same start and the same visit with a clock that was right
  // throughout.
  const engine::Value right = afterAStart(now);
  for (const int64_t wrong : {int64_t(0), int64_t(946'684'800), realm::Realm::earliest - DAY})
    EXPECT_EQ(story::changes(right, afterAStart(wrong)), std::set<std::string>()) << wrong;
}

TEST_F(ClockTest, CountsAsItStandsWhenItDoesNotFindTheYear) {
  constexpr int64_t LONG_AGO = 946'684'800, MINUTE = 60;
  const auto told = [this] { return last<G2C_SERVER_TIME>().serverTime; };
  // One beat at the right time gives the realm a moment to count on from.
  realm.beat();
  const int64_t known = now;
  for (now = LONG_AGO; now < LONG_AGO + 4 * MINUTE; ++now) realm.beat();
  // After four minutes it still counts on from the last good moment. The thirty seconds allow for
  // the last message being a little old.
  EXPECT_NEAR(double(told()), double(known + 4 * MINUTE), 30);
  for (; now < LONG_AGO + 6 * MINUTE; ++now) realm.beat();
  // By the sixth minute it has given in and tells the time as the clock shows it.
  EXPECT_NEAR(double(told()), double(now), 30);
  // A believable time is taken over with the first beat, without any waiting.
  now = known + 7 * MINUTE;
  realm.beat();
  EXPECT_EQ(told(), now);
}

// A clock that is late for a moment looks like one that was ahead until then.
TEST_F(ClockTest, ContestsWaitWhileItMayBeLate) {
  send(C2G_ENTER_GAME{});
  // A quarter of an hour into the camp war, so that there is a running contest to lose.
  now += calendarRow(CAMP_WAR).until(realm.localTime()) + HOUR / 4;
  realm.beat();
  auto& camps = realm.common().part<realm::Camps>();
  camps.join({.id = realm::heroId(*session), .point = 30});
  const auto hasPoints = [&] { return camps.find(realm::heroId(*session)) != nullptr; };
  send(C2G_RUNRUNRUN_APPLY{});
  const auto isSignedUp = [this] {
    send(C2G_RUNRUNRUN_STAGE{});
    return last<G2C_RUNRUNRUN_STATE>().sign;
  };

  const int64_t right = now;
  for (const int64_t late : {HOUR, 20 * DAY}) {
    // A minute of beats at the late time, then one at the right time. Points and sign-up must
    // outlast both the step back and the step forward.
    for (now = right - late; now < right - late + 60; ++now) realm.beat();
    now = right + 60;
    realm.beat();
    EXPECT_TRUE(hasPoints()) << late;
    EXPECT_TRUE(isSignedUp()) << late;
  }
  // By the calendar the war began fifteen minutes before right, which is 45 minutes after this
  // moment. A start earlier than now shows that the running war was let go.
  now = right - HOUR;
  waitForContests(realm, now);
  EXPECT_LT(camps.start, now) << "it was ahead: this war is still to come";
}

TEST_F(ClockTest, DaysThatArePaidForWhileItIsLateAreStillToCome) {
  constexpr int PET_REPORT = 10;
  realm.beat();
  // Both are bought while the clock is forty days late. Counted from that moment alone, they would
  // end forty days too soon.
  now -= 40 * DAY;
  realm.beat();
  send(C2G_PAY{MONTH_CARD});
  send(C2G_NEWS_PAPER_SUBSCRIBE{1, PET_REPORT});
  now = NOW + 60;
  realm.beat();
  send(C2G_WAR_HORN_REWARD_INFO{});
  // This time is what remains, so the minute that has passed may be missing from it; the
  // newspaper's endTime below is a moment and is compared with one.
  EXPECT_GE(last<G2C_WAR_HORN>().time, WAR_HORN_DAYS * DAY - 60);
  send(C2G_NEWS_PAPER_INFO{1});
  const auto news = last<G2C_NEWS_PAPER_INFO>().news;
  EXPECT_GE(findBy(news, &NewsEntry::key, PET_REPORT)->endTime, NOW + NEWS_DAYS * DAY);
}

TEST_F(ClockTest, WhoeverBeginsWhileItIsWrongHasNotComeBack) {
  // She begins at second zero, and the clock then leaps to NOW. Plain subtraction would make that
  // more than fifty years of absence and earn her the award for coming back.
  int64_t time = 0;
  realm::Realm wrong;
  wrong.now = [&time] { return time; };
  Neighbour hazel(wrong, "hazel@home", "Hazel");
  time = NOW;
  wrong.beat();
  EXPECT_TRUE(hazel.last<G2C_PLAYER_RETURN>().award.data.empty());
}

TEST_F(ClockTest, WhoeverWasHereBeforeAReleaseHasComeBackAfterIt) {
  constexpr int64_t RELEASE = 1'798'761'600;
  int64_t time = RELEASE - 9 * DAY;
  realm::Realm later;
  later.now = [&time] { return time; };
  Neighbour hazel(later, "hazel@home", "Hazel");
  // Her last visit now lies eight days before the earliest believable time, and must still count
  // as a visit. All realms share this value, so the old one is kept and put back at the end.
  const int64_t before = std::exchange(realm::Realm::earliest, RELEASE - DAY);
  time = RELEASE;
  hazel.comeBack();
  EXPECT_FALSE(hazel.last<G2C_PLAYER_RETURN>().award.data.empty());
  realm::Realm::earliest = before;
}

TEST_F(ClockTest, OthersAnswerSoonThoughItIsSetBack) {
  realm.beat();
  send(C2G_FRIEND_ADD{realm::FIRST_STRANGER});
  // A reply planned for a fixed moment would now be an hour away; five beats have to be enough.
  now -= HOUR;
  for (int i = 0; i < 5; ++i, ++now) realm.beat();
  EXPECT_TRUE(isFriend(*session, realm::FIRST_STRANGER));
}

TEST_F(ClockTest, WeeksAndSeasonsBeginOnceThoughItGoesBackOverMidnight) {
  // Half past midnight on 1 January 2024, a Monday: the month field is left at zero, years count
  // from 1900, and a week and a month begin together.
  std::tm monday{.tm_min = 30, .tm_mday = 1, .tm_year = 124};  // a first of January
  // Leaves it to mktime to find out whether summer time applies.
  monday.tm_isdst = -1;
  const int64_t after = std::mktime(&monday);
  const auto letters = [this] { return this->letters(MAIL_LADDER_SEASON).size(); };
  const auto ladder = [this] {
    send(C2G_LEAGUE_UPDATE_COUNT{});
    return last<G2C_LEAGUE_ROOM>().self.point;
  };
  now = after - 2 * HOUR;
  // Called for its effect: the ladder has to have been looked at before midnight, so that a season
  // can end.
  ladder();
  realm::runOf(*session, Instance::RuinZone).layer = 3;
  now = after;
  // The new week has put the third layer back to the first. The 2 set next stands for progress
  // made within this week.
  EXPECT_EQ(realm::runOf(*session, Instance::RuinZone).layer, 1);
  realm::runOf(*session, Instance::RuinZone).layer = 2;
  send(C2G_LEAGUE_SET_READY{});
  for (int second = 0; second < 10; ++second, ++now) realm.beat();
  send(C2G_LEAGUE_START_BATTLE{});
  send(C2G_FIGHT_FAST_END{});
  send(C2G_FIGHT_LEAVE{});
  const int points = ladder();
  // If the battle had left the points where a season begins, a second reset could not be noticed
  // below.
  ASSERT_NE(points, opLadder::begins);
  const size_t paid = letters();
  // Back to 23:30 of the old year, then on to 01:30: crossing midnight again must neither reset
  // anything nor send the season's letter twice.
  for (const int64_t time : {after - HOUR, after + HOUR}) {
    now = time;
    EXPECT_EQ(ladder(), points);
    EXPECT_EQ(letters(), paid);
    EXPECT_EQ(realm::runOf(*session, Instance::RuinZone).layer, 2);
  }
}

TEST_F(ClockTest, PlayersHearAtOnceThatSummerTimeBegins) {
  constexpr int64_t SUMMER = 1'711'846'800;  // Europe's, in 2024
  // One hour ahead of UTC in winter and two in summer, changing on the last Sundays of March and
  // October. The C library takes it up with tzset().
  setenv("TZ", "CET-1CEST,M3.5.0,M10.5.0/3", 1);
  tzset();
  const auto zone = [this] {
    realm.beat();
    return last<G2C_SERVER_TIME>().zone;
  };
  // The last second of winter time. The next one must already bring the new zone, with a single
  // beat.
  now = SUMMER - 1;
  EXPECT_EQ(zone(), HOUR);
  ++now;
  EXPECT_EQ(zone(), 2 * HOUR);
  // The zone belongs to the whole process, so tests that run later would otherwise keep this one.
  setenv("TZ", "UTC", 1);
  tzset();
}

}  // namespace
