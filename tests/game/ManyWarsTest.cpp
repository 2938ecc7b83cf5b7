// The wars of legions and alliances over half a year in which no player comes: whoever joins one finds it open.

#include <gtest/gtest.h>

#include "realm/campWar/Camps.h"
#include "realm/eliteFight/EliteWar.h"
#include "realm/item/Bag.h"
#include "realm/legionWar/LegionWar.h"
#include "realm/people/Heroes.h"
#include "realm/people/Legions.h"
#include "realm/role/Hero.h"
#include "realm/unionWar/UnionWar.h"
#include "rules/Calendar.h"

namespace {

constexpr int WEEKS = 26;
constexpr int64_t HOUR = 3600;

struct ManyWars : testing::Test {
  ManyWars() {
    // The realm reads the time from the member now, so a test moves through months by changing one
    // number.
    realm.now = [this] { return now; };
  }
  template <class War>
  void goTo(War& war, int64_t seconds) {  // since its beginning
    // war.start may move on inside live(), so the same number of seconds can mean another war at
    // the next call.
    now = war.start + seconds;
    war.live(realm);
  }
  // By legion, from the first round of each war.
  struct Record {
    // One for each week in which the legion had an enemy, in that order, so that neighbours in the
    // list are meetings in a row.
    std::vector<int> enemies;
    int won = 0;
  };
  std::map<int, Record> records;

  // `enemyOf` is asked as the round begins, `hasWon` after its end. Both say 0 for a legion that does not take part.
  template <class War, class EnemyOf, class HasWon>
  void fight(War& war, int64_t lasts, EnemyOf enemyOf, HasWon hasWon) {
    // Gives the war its beginning, from which goTo() reckons.
    war.live(realm);
    // Each turn ends a day before the next war is due. By then live() must have moved war.start
    // on, or the goTo(war, 1) that follows would lead back into the old war.
    for (int week = 0; week < WEEKS; ++week, goTo(war, realm::WEEK - realm::DAY)) {
      realm::liveOn(realm);
      goTo(war, 1);
      // Legions with a server set are passed over, and those without an enemy get no entry.
      for (const auto& [id, legion] : realm::legions())
        if (const int enemy = legion.server ? 0 : enemyOf(id)) records[id].enemies.push_back(enemy);
      goTo(war, lasts + 1);
      for (auto& [id, record] : records) record.won += hasWon(id);
    }
  }
  void expectOpenWars() {
    // Guards against a run in which hardly anyone fought, where the loop below would have little
    // to check.
    EXPECT_GT(records.size(), 10u);
    for (const auto& [id, record] : records) {
      const std::string& name = realm::legions().at(id).name;
      EXPECT_EQ(std::ranges::adjacent_find(record.enemies), record.enemies.end())
          << name << " meets one twice in a row";
      // WEEKS / 8 is 3, so in 26 weeks a legion must win at least 4 times and at most 22 times.
      EXPECT_GT(record.won, WEEKS / 8) << name << " hardly ever wins";
      EXPECT_LT(record.won, WEEKS - WEEKS / 8) << name << " hardly ever loses";
    }
  }

  int64_t now = 1'795'521'600;  // a Tuesday
  realm::Realm realm;
};

TEST_F(ManyWars, AreFoughtAgainWhereTheClockWasAhead) {
  // Plays a war's beginning and its fights, then sets the clock back to before them. live() must
  // notice this and take up the legions that had already dropped out, so that the count one second
  // after the beginning is the same as at first. The clock is put back at the end, as the next war
  // starts from there.
  const auto expectAllAnew = [this](auto& war, int64_t round) {
    war.live(realm);
    const int64_t before = now;
    const auto left = [&] {
      return std::ranges::count_if(realm::legions(), [&](const auto& legion) { return war.isIn(legion.first); });
    };
    goTo(war, 1);
    const auto all = left();
    goTo(war, round + 1);
    EXPECT_LT(left(), all);
    now = before;
    war.live(realm);
    goTo(war, 1);
    EXPECT_EQ(left(), all);
    now = before;
  };
  expectAllAnew(realm.common().part<realm::LegionWars>().home, opLegionWar::round);
  using op = opFacitonEliteWar;
  expectAllAnew(realm.common().part<realm::EliteWars>().home, op::battles * op::round + op::results);
}

// Lets a war of one kind come up to now, and gives how it stands then.
template <class Wars, bool GLOBAL>
engine::Value look(realm::Realm& realm) {
  Wars& wars = realm.common().part<Wars>();
  auto& war = GLOBAL ? wars.abroad : wars.home;
  war.live(realm);
  // The whole war becomes one value, so a comparison covers all that toValue() writes and not just
  // the winners.
  return toValue(war);
}
engine::Value camps(realm::Realm& realm) {
  auto& camps = realm.common().part<realm::Camps>();
  camps.live(realm);
  return toValue(camps.wars);
}
// Pairs each calendar with the function that brings its war up to date, so one loop can go through
// the different kinds of war.
const struct {
  const char* calendar;
  engine::Value (*look)(realm::Realm& realm);
} WARS[] = {{opLegionWar::calendar, &look<realm::LegionWars, false>},
            {opLegionWar::globalCalendar, &look<realm::LegionWars, true>},
            {opUnionConfig::calendar, &look<realm::UnionWars, false>},
            {opUnionConfig::globalCalendar, &look<realm::UnionWars, true>},
            {opFacitonEliteWar::calendar, &look<realm::EliteWars, false>},
            {opFacitonEliteWar::globalCalendar, &look<realm::EliteWars, true>},
            {CAMP_WAR, &camps}};

TEST_F(ManyWars, EndAlikeWhetherSomebodyStaysOrComesBackTheNextDay) {
  // Each kind of war gets two new realms but goes on with the same clock. Fifteen days are two
  // weeks and one day, so the next kind begins on another weekday.
  for (const auto& [calendar, look] : WARS) {
    realm::Realm stays, returns;
    stays.now = returns.now = realm.now;
    for (int hour = 0; hour < 24 * 15; ++hour, now += HOUR)
      for (realm::Realm* each : {&stays, &returns}) {
        // One realm lives through each hour, the other wakes once in 24 and must catch up in one
        // go. The one that stays comes first in the list, so both have reached the same hour when
        // they are compared.
        if (each == &returns && hour % 24) continue;
        realm::liveOn(*each);
        look(*each);
        if (each == &returns) EXPECT_TRUE(look(returns) == look(stays)) << calendar << " on day " << hour / 24;
      }
  }
}

// Nothing is left of an elite fight but what the heroes in it have earned.
TEST_F(ManyWars, OfTheirFiveBestPayAlikeWhoeverLooks) {
  realm::Realm stays, returns;
  stays.now = returns.now = realm.now;
  int legion = 0;  // each week another one
  // Brings a realm up to now, moves the hero to this week's legion, puts him into its team if he
  // is not there, and gives the points he has. It changes the realm, so the moments at which it is
  // called are part of the test.
  const auto look = [&legion](realm::Realm& each) {
    realm::liveOn(each);
    auto& war = each.common().part<realm::EliteWars>().home;
    war.live(each);
    realm::Account& rowan = each.sample("rowan");
    rowan.part<realm::Hero>().name = "Rowan";
    rowan.part<realm::Hero>().faction = legion;
    realm::EliteTeam& team = war.teamOf(each, legion);
    if (!findBy(team.fighters, &realm::EliteFighter::account, "rowan"))
      team.fighters.push_back({.pos = 5, .id = realm::heroIdOf("rowan"), .account = "rowan"});
    return rowan.part<realm::Bag>().money(ELITE_POINTS);
  };
  for (int week = 0; week < WEEKS; ++week) {
    legion = 1 + week % 8;
    EXPECT_EQ(look(returns), look(stays)) << "in week " << week;
    const int64_t start = stays.common().part<realm::EliteWars>().home.start;
    // A minute before the beginning he joins the team in both realms. At the end of the fight only
    // one realm is looked at, and the other must still pay the same when it is asked a day after
    // the beginning.
    for (const int64_t after : {int64_t(-60), opFacitonEliteWar::lasts, realm::DAY}) {
      now = start + after;
      look(stays);
      if (after != opFacitonEliteWar::lasts) look(returns);
    }
  }
}

// Also when the clock is put right just before them, or on their second evening.
TEST_F(ManyWars, AreFoughtInTheirTimeThoughTheClockWasAhead) {
  constexpr int64_t STEP = 600;
  for (const auto& [calendar, look] : WARS)
    for (const int64_t ahead : {HOUR, 2 * HOUR, 5 * HOUR}) {
      realm::Realm right, wrong;
      // Both realms read the same clock. They differ only in what is done with them while it is
      // wrong.
      right.now = wrong.now = realm.now;
      int evenings = 0;
      for (const int64_t end = now + realm::WEEK; now < end; now += STEP) {
        look(right);
        look(wrong);
        // Stops half an hour before the fights. The clock moves in steps of ten minutes, so this
        // exact match needs a beginning that falls on one of those steps.
        if (calendarRow(calendar).until(realm.localTime()) != 3 * STEP) continue;
        ++evenings;
        // The clock jumps ahead and one realm lives in that false time, which may lie in or after
        // the fights. Then the time is put right, and beat() lets the realm find its way back
        // before the two are compared.
        now += ahead;
        look(wrong);
        now -= ahead;
        wrong.beat();
        EXPECT_TRUE(look(wrong) == look(right)) << calendar << ", " << ahead;
      }
      // Without this the test would also pass if the moment before the fights were never met.
      EXPECT_GT(evenings, 0);
      EXPECT_TRUE(look(wrong) == look(right)) << calendar << ", " << ahead;
    }
}

TEST_F(ManyWars, OfTheAlliances) {
  auto& war = realm.common().part<realm::UnionWars>().home;
  // Alliances fight in two stages, so the result is read after the end of the second. Both
  // questions need a side for each legion they are asked about.
  fight(
      war, UnionWarPlan::of(false).until(opUnionConfig::STAGE_TWO_END),
      [&](int legion) { return war.sideOf(legion)->opponent; },
      [&](int legion) { return war.sideOf(legion)->end == UNION_WON; });
  expectOpenWars();
}

TEST_F(ManyWars, OfTheLegions) {
  auto& war = realm.common().part<realm::LegionWars>().home;
  // One round decides here: whoever is still in the war after it has won.
  fight(
      war, opLegionWar::round, [&](int legion) { return war.opponentOf(legion); },
      [&](int legion) { return war.isIn(legion); });
  expectOpenWars();
}

TEST_F(ManyWars, OfTheirFiveBest) {
  using op = opFacitonEliteWar;
  auto& war = realm.common().part<realm::EliteWars>().home;
  // The result is read after the battles and the time for their results, when the losers are no
  // longer in.
  fight(
      war, op::battles * op::round + op::results, [&](int legion) { return war.opponentOf(realm, legion)->legion; },
      [&](int legion) { return war.isIn(legion); });
  expectOpenWars();
}

}  // namespace
