/*
 * Runs one war of the legions without a timer of its own: live() compares the clock with start and
 * catches up on whatever is due. It draws the bracket from entrants(), lets endRound() settle each
 * round that is over, then names the champion and sets the next start. Points of residents are
 * worked out anew from the time passed in the battle, while those of heroes are stored in
 * fighters. The other methods don't call live(), so their answers are only as fresh as its last
 * call.
 */
#include "realm/legionWar/LegionWar.h"

#include <algorithm>

#include "realm/Days.h"
#include "realm/Texts.h"
#include "realm/calendar/Calendar.h"
#include "realm/calendar/HeldAgain.h"
#include "realm/legion/LegionHall.h"
#include "realm/mail/Mail.h"
#include "rules/Calendar.h"
#include "rules/Notices.h"

namespace realm {
namespace {

using op = opLegionWar;
constexpr int HOME_LEGIONS = 16, ALL_LEGIONS = 32, OF_EACH_SERVER = 2, WARRIORS = 12;
constexpr int32_t FINAL = 2;  // the level of the tree on which two are left

// Seconds from start to the same hour and minute of the next calendar day. It goes by the local
// clock instead of adding 86400, so the second evening keeps its hour when the clocks change
// overnight.
int64_t dayFrom(int64_t start) {
  const std::tm clock = localTimeAt(start);
  return timeOn(dayAt(start) + 1, clock.tm_hour * 60 + clock.tm_min) - start;
}

int64_t firstRound(const Realm& realm, bool global) {
  const CalendarRow& row = calendarRow(global ? op::globalCalendar : op::calendar);
  if (row.weekdays().empty() || row.starts().empty()) return nextStart(realm, {});  // the calendar has no such war
  return weeklyStart(realm, row.weekdays().front(), row.starts().front(),
                     [global](int64_t start) { return start + WarState::lasts(global, dayFrom(start)); });
}

}  // namespace

int64_t LegionWar::day() const { return dayFrom(start); }

std::vector<Person> LegionWar::warriors(Realm& realm, int legion) { return residentWarriors(realm, legion, WARRIORS); }

void LegionWar::live(Realm& realm) {
  if (realm.mayBeLate()) return;
  const char* const which = global ? op::globalCalendar : op::calendar;
  if (const auto before = beforeItsTime(realm, which)) fromValue(*before, *this);
  // Must be read before start gets its first value. Without news the rounds are played all the
  // same, but no legion is told.
  const bool isNews = start;  // else it was fought before anybody came to this realm
  if (!start || isTooFar(realm, start)) start = firstRound(realm, global);
  const int64_t since = realm.now() - start;
  if (since < 0) return void(drawn = played = 0);
  if (!drawn) {
    keepBefore(realm, which, start, *this);
    drawn = true;
    fighters.clear();
    earned.clear();
    bracket.begin(entrants(realm), start / WEEK);
  }
  const auto rounds = WarState::rounds(global, day());
  // played is a member, so the loop resumes at the first round that is not settled. If nobody
  // looked during three rounds, one call settles all three in order; the return leaves played at
  // the current round.
  for (; played < int(rounds.size()); ++played) {
    const int64_t begins = rounds[size_t(played)];
    if (begins == day() && since >= begins) keepBefore(realm, which, start + begins, *this);
    if (since < begins + op::round) return;
    const PeopleThen people(realm, start + begins);
    endRound(realm, isNews);
  }
  // Who has won, and who has done how much for it, can be seen until the next war is drawn.
  champion = int32_t(bracket.champion());
  champions.clear();
  for (const Fighter& hero : fighters)
    if (hero.legion == champion) champions.push_back(hero.account);
  // fighters, earned and bracket stay for totals() and the tree, but with drawn false nobody is in
  // the war or has an opponent.
  raised = played = 0;
  drawn = false;
  start = firstRound(realm, global);
}

// At home all legions take part. Across servers each server sends two: those of heroes first, then the best.
std::vector<int64_t> LegionWar::entrants(Realm& realm) const {
  const std::set<int32_t> heroes = legionsOfPlayers(realm);
  std::vector<const Legion*> all;
  for (const auto& [id, legion] : legions())
    if (global || !legion.server) all.push_back(&legion);
  // Pairs compare by their first part first: a legion of level 3 with a player comes before one of
  // level 9 without.
  std::ranges::stable_sort(all, std::greater(),
                           [&](const Legion* legion) { return std::pair(heroes.contains(legion->Id), legion->level); });
  std::map<int, int> sent;
  // This needs the sorted list: the first two of a server count 1 and 2 and stay, the third counts
  // 3 and goes.
  if (global) std::erase_if(all, [&](const Legion* legion) { return ++sent[legion->server] > OF_EACH_SERVER; });
  all.resize(std::min(all.size(), size_t(global ? ALL_LEGIONS : HOME_LEGIONS)));
  // A player helps his legion to get in, but not to a better place: from here level alone decides.
  std::ranges::stable_sort(all, std::greater(), &Legion::level);
  std::vector<int64_t> ids;
  for (const Legion* legion : all) ids.push_back(legion->Id);
  return ids;
}

int LegionWar::opponentOf(int legion) const { return drawn ? int(bracket.opponentOf(legion, bracket.open)) : 0; }

int64_t LegionWar::battleTime(const Realm& realm) const {
  const auto rounds = WarState::rounds(global, day());
  // The clamp gives 0 before the battle and at most its full length, so a round settled hours late
  // counts no more than one settled in time.
  const int64_t begins = start + rounds[size_t(std::min(played, int32_t(rounds.size()) - 1))] + op::wait;
  return std::clamp<int64_t>(realm.contestTime() - begins, 0, op::round - op::wait);
}

// Whose legion meets nobody in that round has nobody to beat.
std::vector<WarScore> LegionWar::residentScores(Realm& realm, int legion) const {
  std::vector<WarScore> scores;
  const int64_t seconds = opponentOf(legion) ? battleTime(realm) : 0;
  // The second argument stays the same during a round and grows by 31 with each one played; within
  // a battle only seconds changes.
  for (const Person& person : warriors(realm, legion))
    scores.push_back(realm::scoreOf(person, victoriesOf(person, start / 3600 + played * 31, seconds) * op::points));
  return scores;
}

std::vector<WarScore> LegionWar::scoresOf(Realm& realm, int legion) const {
  std::vector<WarScore> scores = residentScores(realm, legion);
  for (const Fighter& hero : fighters) {
    if (hero.legion != legion) continue;
    scores.push_back(hero.score);
    scores.back().score = hero.now;
  }
  sortByScore(scores);
  return scores;
}
int LegionWar::scoreOf(Realm& realm, int legion) const {
  int sum = 0;
  for (const WarScore& score : scoresOf(realm, legion)) sum += score.score;
  return sum;
}

bool LegionWar::hasFoughtForAnother(const std::string& account, int legion) const {
  const Fighter* known = findBy(fighters, &Fighter::account, account);
  return known && known->legion != legion;
}
// An account that is known keeps its first legion, whatever is passed here, so ask
// hasFoughtForAnother() before. The reference points into a vector and holds only until another
// fighter is added.
LegionWar::Fighter& LegionWar::fighter(const std::string& account, const WarScore& who, int legion) {
  if (Fighter* known = findBy(fighters, &Fighter::account, account)) return *known;
  return fighters.emplace_back(Fighter{.score = who, .account = account, .legion = legion});
}

// Everybody's points from this battle and those before it, in which others may have fought.
std::vector<WarScore> LegionWar::sumsOf(Realm& realm, int legion) const {
  std::vector<WarScore> sums = residentScores(realm, legion);
  const LegionScores* before = findBy(earned, &LegionScores::legion, legion);
  // Whoever has earned points before but is no longer among the warriors is added with his old
  // sum.
  for (const WarScore& each : before ? before->scores : std::vector<WarScore>())
    if (WarScore* known = findBy(sums, &WarScore::id, each.id))
      known->score += each.score;
    else
      sums.push_back(each);
  return sums;
}

std::vector<WarScore> LegionWar::totals(Realm& realm, int legion) const {
  std::vector<WarScore> all;
  const auto add = [&](int each) {
    const std::vector<WarScore> sums = sumsOf(realm, each);
    all.insert(all.end(), sums.begin(), sums.end());
  };
  if (legion) add(legion);
  // The level never falls below that of the final, so both finalists are still listed after it.
  const int left = std::max(bracket.open, FINAL);  // who is still in it, or was to the end
  for (int place = 1; !legion && place <= Bracket::placesAt(left); ++place)
    if (const int64_t each = bracket.at(left, place)) add(int(each));
  for (const Fighter& hero : fighters)
    if (!legion || hero.legion == legion) all.push_back(hero.score);
  std::erase_if(all, [](const WarScore& score) { return score.score == 0; });
  sortByScore(all);
  constexpr size_t SHOWN = 100;
  all.resize(std::min(all.size(), SHOWN));
  return all;
}

void LegionWar::endRound(Realm& realm, bool isNews) {
  const auto tell = [&](int64_t legion, bool won, int64_t other, int points, int theirs) {
    const bool last = bracket.matches() == 1;
    if (isNews)
      tellLegion(realm, int(legion),
                 !won   ? RESULT_WAR_LOST
                 : last ? RESULT_WAR_CHAMPION
                        : RESULT_WAR_WON,
                 {legionName(int(other)), std::to_string(points), std::to_string(theirs),
                  std::to_string(global ? GLOBAL_LEGION_WAR : LEGION_WAR)});
    for (Fighter& hero : fighters) {
      // Winners get no mail before the final. Who loses in the third round, with played at 2, gets
      // 30000 coins and 60 diamonds.
      if (hero.legion != legion || (won && !last)) continue;
      if (won)
        sendMail(realm, hero.account, MAIL_WAR_WON, {hero.score.score}, {{DIAMONDS, 200}, {STAR_STONE, 5}, {CHEST, 3}});
      else
        sendMail(realm, hero.account, MAIL_WAR_LOST, {roundName(bracket), hero.score.score},
                 {{COINS, 10000 * (played + 1)}, {DIAMONDS, 20 * (played + 1)}, {CHEST, 1}});
    }
  };
  // sumsOf() includes the earlier battles, so its result replaces the old entry. Calling it again
  // for this legion before played moves on would count this battle twice.
  const auto keepScores = [&](int32_t legion) {
    std::vector<WarScore> sums = sumsOf(realm, legion);
    std::erase_if(earned, [legion](const LegionScores& each) { return each.legion == legion; });
    earned.push_back({legion, std::move(sums)});
  };
  bracket.play([&](int, int64_t first, int64_t second) {
    keepScores(int32_t(first));
    keepScores(int32_t(second));
    int one = scoreOf(realm, int(first)), other = scoreOf(realm, int(second));
    // One extra point breaks a tie: 120 to 120 becomes 121 to 120 if hasBetter() is true, and the
    // legions are told these numbers.
    if (one == other) ++(hasBetter(scoresOf(realm, int(first)), scoresOf(realm, int(second))) ? one : other);
    const bool won = one > other;
    tell(first, won, second, one, other);
    tell(second, !won, first, other, one);
    return won ? first : second;
  });
  // Only after all matches, because scoreOf() still reads now for them.
  for (Fighter& hero : fighters) hero.now = 0;
  field = {};
}

}  // namespace realm
