/*
 * Carries on the weekly war of the two camps by the clock. live() is the way in: it begins the
 * wars that are missing, plays their skirmishes as they fall due, and decides each war once it has
 * ended. Residents meet in skirmish(), while players' battles come to fight() from outside, and
 * both count for the same points. Past wars are kept with the newest first, and goBack() relies on
 * that order.
 */
#include "realm/campWar/Camps.h"

#include <algorithm>

#include "realm/mail/Mail.h"
#include "realm/people/Absence.h"
#include "realm/people/People.h"

namespace realm {
namespace {

constexpr int EVERY = 12;  // seconds
constexpr int WARS_BEFORE = 3, VICTORY = 10, STREAK = 2, LONGEST = 10;
constexpr size_t RECORDS_KEPT = 20, WARS_KEPT = 10, BEST = 3;

const CalendarRow& calendar() { return calendarRow(CAMP_WAR); }
int seconds() { return calendar().minutes * 60; }
// Seconds since the war began that runs, or ran last. There is one each week.
int sinceLatest(const std::tm& now) {
  return calendar().isHeld(now) ? calendar().since(now) : int(WEEK) - calendar().until(now);
}

std::vector<const Person*> volunteers(Realm& realm) {
  std::vector<const Person*> all;
  for (const auto& [id, person] : residents(realm))
    if (person.isOnline && person.level >= opCampWarConfig::levelLimit) all.push_back(&person);
  return all;
}

}  // namespace

int64_t Camps::endTime() const { return start + seconds(); }

void Camps::live(Realm& realm) {
  if (realm.mayBeLate()) return;
  if (start > realm.now() && realm.knowsTime()) goBack(realm.now());
  const int64_t latest = realm.now() - sinceLatest(realm.localTime());
  // A realm without any war yet begins three weeks back, and the loop plays those wars at once, so
  // that there is a history to show.
  if (!start) begin(latest - WARS_BEFORE * WEEK);
  for (;;) {
    const auto isDue = [&] {
      // The first skirmish is due 12 seconds after the beginning. A war of 30 minutes would have
      // 1800 / 12 = 150 of them, and no more however late this runs.
      return skirmishes < seconds() / EVERY && start + (skirmishes + 1) * EVERY <= realm.now();
    };
    if (isDue()) {
      const PeopleThen people(realm, start);
      while (isDue()) skirmish(realm);
    }
    if (!isOn(realm) && !std::exchange(decided, true)) decide(realm);
    // Half a week is added so that the division rounds. From three weeks back this is 3.5 weeks,
    // and the next war begins two weeks before the latest; then come 2.5 and 1.5, and at 0.5 the
    // latest is reached. An hour of summer time changes nothing.
    const int64_t missed = latest - start + WEEK / 2;  // a clock that was changed since makes no war of its own
    if (missed < WEEK) return;
    begin(latest - (missed / WEEK - 1) * WEEK);
  }
}

// After a wrong clock the wars go on from the last one that has really been.
void Camps::goBack(int64_t now) {
  std::erase_if(wars, [now](const CampWarPast& war) { return war.time > now; });
  start = wars.empty() ? 0 : wars.front().time;
  // Marks the war as fought to its end and decided, or live() would play it and send its rewards
  // again. With no war left, the start of 0 makes live() begin afresh.
  skirmishes = seconds() / EVERY;
  decided = true;
}

void Camps::begin(int64_t time) {
  start = time;
  skirmishes = 0;
  decided = false;
  fighters.clear();
  records.clear();
}

Camps::Fighter* Camps::find(int64_t id) { return findBy(fighters, &Fighter::id, id); }

Camps::Fighter& Camps::join(Fighter fighter) { return fighters.emplace_back(std::move(fighter)); }

// Equal camps give NVWANG: 3 of 6 is 6 <= 6, while 4 of 7 is 8 > 7 and gives MONV.
CampWarSide Camps::smaller() const {
  const auto queens = std::ranges::count(fighters, NVWANG, &Fighter::side);
  return size_t(queens) * 2 <= fighters.size() ? NVWANG : MONV;
}

// Players are spread evenly among themselves first. The size of the whole camps counts only when
// both have as many players.
CampWarSide Camps::forPlayer() const {
  int queens = 0, witches = 0;
  for (const Fighter& fighter : fighters)
    if (fighter.isHero()) ++(fighter.side == NVWANG ? queens : witches);
  return queens == witches ? smaller() : queens < witches ? NVWANG : MONV;
}

// Somebody comes, as long as there is anybody, and two of those who are there meet.
void Camps::skirmish(Realm& realm) {
  std::mt19937 dice(newLuck(uint32_t(start / 60 + skirmishes)));
  const auto all = volunteers(realm);
  // The number goes up even if nobody comes or meets, as live() waits for that to end its loop.
  // Five places further each week, other residents come first: with 12 volunteers, week 2900
  // begins at 14500 % 12 = 4.
  if (const size_t place = size_t(skirmishes++); place < all.size()) {
    const Person& next = *all[(place + size_t(start / WEEK) * 5) % all.size()];
    if (!find(next.roleId)) join({.id = next.roleId, .name = next.roleName, .account = "", .side = smaller()});
  }
  const auto oneOf = [&](CampWarSide side) -> Fighter* {
    std::vector<Fighter*> there;
    for (Fighter& fighter : fighters)
      if (fighter.side == side && !fighter.isHero()) there.push_back(&fighter);
    return there.empty() ? nullptr : there[dice() % there.size()];
  };
  Fighter *one = oneOf(NVWANG), *other = oneOf(MONV);
  if (!one || !other) return;
  const auto force = [&](const Fighter& fighter) { return uint32_t(residents(realm).at(fighter.id).combateForce); };
  // The chances follow the forces: with 300 against 100, a throw from 0 to 299 of 400 lets the
  // first one win, three times in four.
  if (dice() % (force(*one) + force(*other)) >= force(*one)) std::swap(one, other);
  fight(*one, *other);
}

int Camps::fight(Fighter& winner, Fighter& loser) {
  const int ended = std::exchange(loser.winCount, 0);
  ++winner.kill;
  winner.maxKill = std::max(winner.maxKill, ++winner.winCount);
  // Both streaks count up to ten. A fourth victory in a row over somebody with twelve gives 10 + 2
  // * (3 + 10) = 36 points.
  const int points = VICTORY + STREAK * (std::min(winner.winCount - 1, LONGEST) + std::min(ended, LONGEST));
  winner.point += points;
  loser.point += CAMP_DEFEAT;
  records.push_back({winner.side, loser.side, winner.name, loser.name, winner.winCount, ended, points});
  if (records.size() > RECORDS_KEPT) records.erase(records.begin());
  ++told;
  return points;
}

std::vector<const Camps::Fighter*> Camps::best(CampWarSide side) const {
  std::vector<const Fighter*> all;
  for (const Fighter& fighter : fighters)
    if (fighter.side == side) all.push_back(&fighter);
  // Those with equal points stay in the order in which they joined.
  std::ranges::stable_sort(all, std::greater(), &Fighter::point);
  return all;
}

CampWarCamp Camps::camp(CampWarSide side) const {
  CampWarCamp camp;
  for (const Fighter* fighter : best(side)) {
    ++camp.count;
    camp.point += fighter->point;
    if (camp.rankList.size() < BEST && fighter->point) camp.rankList.push_back({fighter->name, fighter->point});
  }
  return camp;
}

CampWarStreak Camps::bestStreak() const {
  const auto found = std::ranges::max_element(fighters, {}, &Fighter::maxKill);
  if (found == fighters.end() || !found->maxKill) return {};
  return {found->side, found->name, found->maxKill};
}

void Camps::decide(Realm& realm) {
  if (camp(NVWANG).point == camp(MONV).point && !fighters.empty())  // the best one decides a tie
    ++std::ranges::max_element(fighters, {}, &Fighter::point)->point;
  // With no fighters at all both have 0, and NVWANG wins.
  const CampWarSide won = camp(NVWANG).point >= camp(MONV).point ? NVWANG : MONV;
  CampWarPast past{.time = start, .winSide = won};
  const auto heroes = best(won);
  for (size_t i = 0; std::string* const name : {&past.rank1, &past.rank2, &past.rank3})
    if (i < heroes.size()) *name = heroes[i++]->name;
  wars.insert(wars.begin(), std::move(past));
  wars.resize(std::min(wars.size(), WARS_KEPT));
  const int points = camp(won).point, theirs = camp(won == NVWANG ? MONV : NVWANG).point;
  for (const Fighter& fighter : fighters) {
    if (!fighter.isHero()) continue;
    const bool wins = fighter.side == won;
    tellHero(realm, fighter.id, wins ? RESULT_CAMP_WON : RESULT_CAMP_LOST,
             {std::to_string(wins ? points : theirs), std::to_string(wins ? theirs : points)});
    // Whoever joined but never fought hears how the war ended, but gets no rewards.
    if (!fighter.point) continue;
    sendMail(realm, fighter.account, wins ? MAIL_CAMP_WON : MAIL_CAMP_LOST, {fighter.kill, fighter.point},
             {{COINS, wins ? 20000 : 8000}, {CHEST, wins ? 2 : 1}, {STAR_STONE, wins}});
  }
}

}  // namespace realm
