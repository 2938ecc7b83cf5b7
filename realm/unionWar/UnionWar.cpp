/*
 * Carries a war of alliances from the draw through its rounds to the rewards, driven by the clock.
 * live() takes the steps that are due, in order: an even step begins a round and pairs the sides,
 * an odd one ends it, fights the open duels and picks the winners. Within a round, points of
 * residents and standing flags are computed from the seconds fought instead of being stored; only
 * heroes' points, taken flags and champions are kept. When a round is decided, the scores are
 * frozen in each side, and they stay so until the sides are built anew.
 */
#include "realm/unionWar/UnionWar.h"

#include <algorithm>
#include <bit>
#include <map>

#include "realm/Texts.h"
#include "realm/calendar/Calendar.h"
#include "realm/calendar/HeldAgain.h"
#include "realm/fight/FairMatch.h"
#include "realm/fight/Fight.h"
#include "realm/legion/LegionHall.h"
#include "realm/mail/Mail.h"
#include "realm/people/Heroes.h"
#include "rules/Notices.h"

namespace realm {
namespace {

using op = opUnionConfig;
constexpr int FIRST_ALLIANCE = 1, GUEST = 101;

// New flags are raised every five minutes, and those who live here take some of them.
constexpr int64_t FLAGS = 800'000, LAST_FLAG = 809'999, WAVE = 300;
constexpr int IN_WAVE = 8, FREE = 5, FREE_EVERY = 50, GUARDED_EVERY = 110;
// Room counts from 0 here, while flagsIn() counts from 1. As the number within the wave is added
// last, isGuarded() can get it back from the id: numbers 0 to 4 are free, 5 to 7 guarded.
constexpr int64_t flagOf(int64_t wave, int room, int number) {
  return FLAGS + (wave * op::rooms + room) * IN_WAVE + number;
}

int levelsOf(const UnionSide& side) {
  int sum = 0;
  for (const int32_t legion : side.legions) sum += legions().at(legion).level;
  return sum;
}

std::string leaderOf(Realm& realm, int legion) {  // an account; empty for who lives here
  return accountOf(realm, membersOf(realm, legions().at(legion)).front().roleId);
}

int64_t firstRound(const Realm& realm, bool global) {
  const CalendarRow& row = calendarRow(global ? op::globalCalendar : op::calendar);
  if (row.weekdays().empty() || row.starts().empty()) return nextStart(realm, {});  // the calendar has no such war
  constexpr int MINUTES = 24 * 60;
  const UnionWarPlan& plan = UnionWarPlan::of(global);
  // The calendar names the first fight, but the war starts earlier, with its preparation. All is
  // counted in minutes of the week, so that this may cross midnight: with a fight on day 3 at
  // 00:30 and an hour before it, 3 * 1440 + 30 - 60 = 4290, which is day 2 at 23:30.
  const int begins = row.weekdays().front() * MINUTES + row.starts().front() - int(plan.until(op::STAGE_ONE) / 60);
  return weeklyStart(realm, begins / MINUTES, begins % MINUTES, [&](int64_t start) { return start + plan.length(); });
}

bool isOther(const UnionChampion& champion) { return livesHere(champion.id); }

// Whole legions have their days, too: among so many fighters it hardly counts how well each of them does. Numbers as
// close as those of legions and weeks have to be mixed well, or a legion would be at its best for months.
int formOfLegion(int legion, int64_t war) {
  // The standard fixes the sequence of this generator, so a legion has the same form whenever the
  // scores of a war are computed again.
  std::mt19937 mixed(uint32_t(legion * war));
  return formOf(mixed(), war);
}

}  // namespace

// --- from round to round

void UnionWar::live(Realm& realm) {
  if (realm.mayBeLate()) return;
  const char* const which = global ? op::globalCalendar : op::calendar;
  if (const auto before = beforeItsTime(realm, which)) fromValue(*before, *this);
  const UnionWarPlan& plan = UnionWarPlan::of(global);
  // The champion, the tree and the list of praises are left alone: they can be seen until the next
  // draw clears them.
  const auto prepareNext = [&] {
    steps = 0;
    sides.clear();
    start = firstRound(realm, global);
  };
  // Read before prepareNext() can set a new start, otherwise it would always be true.
  const bool isNews = start;                           // else it was fought before anybody came to this realm
  const bool isToCome = steps && realm.now() < start;  // fought while the clock was wrong
  if (!start || isToCome || isTooFar(realm, start)) prepareNext();
  if (!steps && realm.now() < start) start = firstRound(realm, global);  // an update may have moved it
  // Step 0 begins the first round and step 1 ends it; step 3 gives one full round after the start
  // plus the time until the champions' stage ends, the end of the second round.
  const auto timeOf = [&](int step) {
    return start + step / 2 * plan.round() + (step % 2 ? plan.until(op::STAGE_TWO_END) : 0);
  };
  // After a long pause several steps may be due, and each builds on the one before. The return
  // leaves steps at the first one that is not due, where the next call goes on.
  for (; steps < 2 * plan.rounds; ++steps) {
    const int64_t begins = steps ? start + plan.until(op::STAGE_ONE) : start;  // the first fight, or the draw
    // Must come before the step is taken: what is handed over is the war before its draw, or with
    // its first round begun but undecided.
    if (steps < 2 && realm.now() >= begins) keepBefore(realm, which, begins, *this);
    if (realm.now() < timeOf(steps)) return;
    // It has a name so that it lasts through the step below; a temporary would be gone before the
    // round is begun or ended.
    const PeopleThen people(realm, timeOf(steps));
    steps % 2 ? endRound(realm, isNews) : beginRound(realm);
  }
  if (realm.now() >= start + plan.length()) prepareNext();
}

// At home all alliances take part, and each meets one like itself: if they are an odd number, a guest of another server
// joins them. Across servers each server sends a single alliance: this one its last champion.
std::vector<UnionSide> UnionWar::entrants(Realm& realm) const {
  const int32_t last = realm.common().part<UnionWars>().home.champion, own = last ? last : FIRST_ALLIANCE;
  std::vector<UnionSide> all;
  for (const auto& [alliance, allies] : alliances()) {
    const bool here = !allies.front()->server;
    // Across servers all foreign alliances pass, and of those at home only the one that is sent.
    // At home foreign ones are left out.
    if (global ? here && alliance != own : !here) continue;
    UnionSide side{.alliance = alliance};
    for (const Legion* legion : allies) side.legions.push_back(legion->Id);
    all.push_back(std::move(side));
  }
  if (!global && all.size() % 2) {
    UnionSide& guest = all.emplace_back(UnionSide{.alliance = GUEST});
    for (const Legion* legion : alliances().at(GUEST)) guest.legions.push_back(legion->Id);
  }
  // The strongest come first. Stability keeps equals in the order of alliances(), so the pairs do
  // not depend on chance.
  std::ranges::stable_sort(all, std::greater(), &levelsOf);
  return all;
}

// Who stand side by side meet each other. Of four who are alike each meets another one every week.
void UnionWar::takeTurns(int64_t week) {
  // The first of each four stays and the other three turn by week % 3: A B C D gives the pairs AB
  // and CD, then AC and DB, then AD and BC. Fewer than four at the end are left as they are, so of
  // six sides the last two remain neighbours.
  for (auto first = sides.begin(); sides.end() - first >= 4; first += 4)
    std::rotate(first + 1, first + 1 + week % 3, first + 4);
}

void UnionWar::draw(Realm& realm) {
  champion = 0;
  legionsHaveForm = true;
  fighters.clear();
  praised.clear();
  sides = entrants(realm);
  std::vector<int64_t> order;
  const auto add = [&](size_t first, size_t step) {
    for (size_t i = first; i < sides.size(); i += step) order.push_back(sides[i].alliance);
  };
  const int64_t week = start / WEEK;
  if (global) {
    add(0, 1);
    return tree.begin(order, week);
  }
  takeTurns(week);
  add(0, 2);
  // Neighbours are split between two halves, and the first is filled up with zeros to a power of
  // two, so partners stand equally far apart. Six sides A to F become A C E 0 B D F: A and B are
  // four apart, as are E and F.
  order.resize(std::bit_ceil(order.size()));
  add(1, 2);
  tree.begin(order);
}

void UnionWar::beginRound(Realm& realm) {
  if (steps == 0) draw(realm);
  // Only the points go. The entry itself stays, and with it the legion he is bound to and his
  // claim to a reward.
  for (Fighter& hero : fighters) hero.score.score = 0;  // a hero may go, and still has his part in what they win
  taken.clear();
  field = {};
  const int half = tree.matches();
  // The new sides take over just the alliance and its legions; champions, refusals, extra points
  // and frozen scores of the last round end here. Alliances that are no longer in the open round
  // of the tree drop out. The old list is still searched in the loop, so it is replaced only after
  // it, and pointers from sideOf() do not outlive that.
  std::vector<UnionSide> left;
  for (int place = 1; place <= 2 * half; ++place) {
    const UnionSide* side = findBy(sides, &UnionSide::alliance, tree.at(tree.open, place));
    // Places filled up with zero have no side.
    if (!side) continue;
    const int64_t opponent = tree.opponentOf(side->alliance, tree.open);
    left.push_back({.alliance = side->alliance, .opponent = int32_t(opponent), .legions = side->legions});
  }
  sides = std::move(left);
}

// Gives the winner.
const UnionSide& UnionWar::decide(Realm& realm, UnionSide& one, UnionSide& other) const {
  // The duels come first, since their points count in the comparison below.
  duel(realm, one, other);
  // A draw is broken by one extra point for the side with the better list, so the two sums differ
  // from here on and exactly one side wins.
  if (scoreOf(realm, one) == scoreOf(realm, other))
    ++(hasBetter(scoresOf(realm, one), scoresOf(realm, other)) ? one : other).extra;
  const bool won = scoreOf(realm, one) > scoreOf(realm, other);
  one.end = won ? UNION_WON : UNION_LOST;
  other.end = won ? UNION_LOST : UNION_WON;
  // From now on scoresOf() reads these lists, and neither the clock nor a change among the people
  // can alter a decided round.
  for (UnionSide* side : {&one, &other}) {
    std::vector<LegionScores> earned;
    for (const int32_t legion : side->legions) earned.push_back({legion, scoresNow(realm, *side, legion)});
    side->earned = std::move(earned);
  }
  return won ? one : other;
}

void UnionWar::endRound(Realm& realm, bool isNews) {
  // Compared from left to right: a winner with a hero who scored goes before any without one. So
  // (true, 300, 5) beats (false, 900, 2), and points matter only between equals.
  std::tuple<bool, int, int32_t> best;  // with heroes, its points, the alliance
  tree.play([&](int, int64_t first, int64_t second) {
    UnionSide &one = *findBy(sides, &UnionSide::alliance, first), &other = *findBy(sides, &UnionSide::alliance, second);
    // Must precede the rewards and the news, which read the outcome and the final scores.
    const UnionSide& winner = decide(realm, one, other);
    for (const UnionSide* side : {&one, &other}) {
      reward(realm, *side);
      if (isNews) tellEnd(realm, *side, side == &one ? other : one);
    }
    const bool hasHero = std::ranges::any_of(
        fighters, [&](const Fighter& hero) { return hero.score.score && contains(winner.legions, hero.legion); });
    // The guest may win its match at home but cannot become the champion there.
    if (global || winner.alliance != GUEST) best = std::max(best, {hasHero, scoreOf(realm, winner), winner.alliance});
    return int64_t(winner.alliance);
  });
  // At home the best winner of the round is the champion; across servers only the last match gives
  // one. If no winner qualified, it stays 0, which means none.
  if (!global || tree.open == 1) champion = std::get<2>(best);
}

void UnionWar::tellEnd(Realm& realm, const UnionSide& side, const UnionSide& enemy) const {
  const int news = side.end == UNION_WON ? RESULT_UNION_WON : RESULT_UNION_LOST;
  const int door = global ? GLOBAL_UNION_BATTLE : UNION_BATTLE;
  for (const int32_t legion : side.legions)
    tellLegion(realm, legion, news,
               {std::to_string(scoreOf(realm, side)), std::to_string(scoreOf(realm, enemy)), std::to_string(door)});
}

void UnionWar::reward(Realm& realm, const UnionSide& side) const {
  const bool won = side.end == UNION_WON;
  // Points from the field and from a duel are added up for each account, so nobody gets two mails.
  // A hero with 0 points has an entry as well and is rewarded; residents have no account and are
  // left out.
  std::map<std::string, int> points;
  for (const Fighter& hero : fighters)
    if (contains(side.legions, hero.legion)) points[hero.account] += hero.score.score;
  for (const UnionChampion& each : side.champions)
    if (const std::string account = accountOf(realm, each.id); !account.empty()) points[account] += each.score;
  // Counted from 1, so that those who leave later get more: out in the second round means 30000
  // coins and 60 diamonds. Whoever wins a round across servers gets nothing yet, unless it was the
  // last match.
  const int number = round() + 1;
  for (const auto& [account, earned] : points) {
    if (!global)
      sendMail(realm, account, won ? MAIL_UNION_WON : MAIL_UNION_LOST, {earned},
               {{COINS, won ? 30000 : 10000}, {DIAMONDS, won ? 100 : 20}, {CHEST, won ? 2 : 1}});
    else if (!won)
      sendMail(realm, account, MAIL_UNION_OUT, {roundName(tree), earned},
               {{COINS, 15000 * number}, {DIAMONDS, 30 * number}, {CHEST, 1}});
    else if (tree.matches() == 1)
      sendMail(realm, account, MAIL_UNION_CHAMPION, {earned}, {{DIAMONDS, 300}, {STAR_STONE, 5}, {CHEST, 3}});
  }
}

// --- the stage on the map

UnionSide* UnionWar::sideOf(int legion) {
  const auto side = std::ranges::find_if(sides, [&](const UnionSide& each) { return contains(each.legions, legion); });
  return side == sides.end() ? nullptr : &*side;
}

int64_t UnionWar::fought(const Realm& realm) const {
  const UnionWarPlan& plan = UnionWarPlan::of(global);
  const int64_t begins = start + round() * plan.round() + plan.until(op::STAGE_ONE);
  // Zero before the fight and the full length after it, so points and waves stand still outside
  // the stage.
  return std::clamp<int64_t>(realm.contestTime() - begins, 0, plan.lasts[1]);
}

std::vector<Person> UnionWar::warriors(Realm& realm, const UnionSide& side, size_t most) const {
  std::vector<Person> all;
  for (const int32_t legion : side.legions)
    for (Person& person : residentWarriors(realm, legion, most / side.legions.size())) all.push_back(std::move(person));
  std::ranges::stable_sort(all, std::greater(), &Person::combateForce);
  return all;
}

std::vector<WarScore> UnionWar::scoresOf(Realm& realm, const UnionSide& side, int legion) const {
  std::vector<WarScore> scores;
  // A legion of 0 means the whole side. Until the round is decided the scores are worked out for
  // this moment; afterwards the frozen ones are filtered instead.
  if (side.earned.empty()) scores = scoresNow(realm, side, legion);
  for (const LegionScores& each : side.earned)
    if (!legion || each.legion == legion) scores.insert(scores.end(), each.scores.begin(), each.scores.end());
  sortByScore(scores);
  return scores;
}
std::vector<WarScore> UnionWar::scoresNow(Realm& realm, const UnionSide& side, int legion) const {
  // The round is part of the number, so form and victories differ from one round to the next.
  const int64_t war = start / 3600 + round(), seconds = fought(realm);
  std::map<int, int64_t> foughtBy;
  // Form stretches or shortens the time a legion has fought: after 1000 seconds, a form of 120
  // counts as 1200 and one of 80 as 800. Its residents' victories follow from that time.
  for (const int own : side.legions) foughtBy[own] = legionsHaveForm ? seconds * formOfLegion(own, war) / 100 : seconds;
  std::vector<WarScore> scores;
  for (const Person& person : warriors(realm, side))
    if (!legion || person.faction == legion)
      scores.push_back(realm::scoreOf(person, victoriesOf(person, war, foughtBy.at(person.faction)) * op::victory));
  for (const Fighter& hero : fighters)
    if (legion ? hero.legion == legion : contains(side.legions, hero.legion)) scores.push_back(hero.score);
  return scores;
}

int UnionWar::scoreOf(Realm& realm, const UnionSide& side) const {
  int sum = side.extra;
  for (const WarScore& score : scoresOf(realm, side)) sum += score.score;
  for (const UnionChampion& champion : side.champions) sum += champion.score;
  return sum;
}

bool UnionWar::hasFoughtForAnother(const std::string& account, int legion) const {
  const Fighter* known = findBy(fighters, &Fighter::account, account);
  // Going over to an ally does not count as fighting for another.
  return known && known->legion != legion && !areAllies(known->legion, legion);
}
UnionWar::Fighter& UnionWar::fighter(Realm& realm, const std::string& account, int legion) {
  Fighter* known = findBy(fighters, &Fighter::account, account);
  if (!known) known = &fighters.emplace_back(Fighter{realm::scoreOf(heroOf(realm, account), 0), account});
  // He has one entry for the whole war, so his points go with him when he fights for an allied
  // legion. The reference is good only until another fighter is added.
  known->legion = legion;
  return *known;
}

bool UnionWar::isFlag(int64_t id) { return id >= FLAGS && id <= LAST_FLAG; }
bool UnionWar::isGuarded(int64_t flag) { return (flag - FLAGS) % IN_WAVE >= FREE; }

std::vector<int64_t> UnionWar::flagsIn(const Realm& realm, const UnionSide& side, int room) const {
  const int64_t wave = fought(realm) / WAVE, since = fought(realm) % WAVE;
  // Both opponents get the same key, the smaller of their two numbers, so a flag taken by one is
  // gone for the other.
  const int32_t here = std::min(side.alliance, side.opponent);
  std::vector<int64_t> flags;
  for (int number = 0; number < IN_WAVE; ++number) {
    const int64_t flag = flagOf(wave, room - 1, number);
    const bool guarded = isGuarded(flag);
    // Free flags fall 50 seconds apart, from 50 to 250; guarded ones after 110, 220 and 330. Each
    // room adds 7 seconds per number, so free flag 0 stands for 57 seconds in room 1 and 64 in
    // room 2. The last guarded flag outlasts its wave of 300 seconds and goes only when the next
    // one rises.
    const int64_t falls = guarded ? (number - FREE + 1) * GUARDED_EVERY : (number + 1) * FREE_EVERY;
    if (since < falls + room * 7 && !contains(taken, Taken{here, flag})) flags.push_back(flag);
  }
  return flags;
}

bool UnionWar::takeFlag(const Realm& realm, const UnionSide& side, int room, int64_t flag) {
  // The flag must still stand at this moment: of two who reach for it, the second gets false. Ids
  // repeat in each round, which is why beginRound() clears the taken ones.
  if (!contains(flagsIn(realm, side, room), flag)) return false;
  taken.push_back({std::min(side.alliance, side.opponent), flag});
  return true;
}

// --- the stage of the champions

// Each legion names the best who are there for its places. A hero who leads one does it himself; whatever he leaves
// free is taken when the fight begins.
void UnionWar::nameChampions(Realm& realm, UnionSide& side, bool late) const {
  const auto isThere = [&](int64_t id) {  // he may have left for another legion
    const auto person = personOf(realm, id);
    return person && contains(side.legions, person->faction);
  };
  const auto fights = [&](int64_t id) {  // then still for this one
    Session* player = sessionOf(realm, id);
    return player && isInBattle(*player);
  };
  // A hero who has left the alliance loses his place, unless he has scored already or is in a
  // battle just now, whose result still needs the entry.
  std::erase_if(side.champions, [&](const UnionChampion& champion) {
    return !isOther(champion) && !champion.score && !isThere(champion.id) && !fights(champion.id);
  });
  for (int pos = 1; pos <= op::places; ++pos) {
    if (findBy(side.champions, &UnionChampion::pos, pos)) continue;
    const int legion = side.legionAt(pos);
    // An early call leaves the places of a legion led by a player to him; a late one fills these
    // too.
    if (!late && !leaderOf(realm, legion).empty()) continue;
    for (const WarScore& best : scoresOf(realm, side, legion)) {
      const bool isHero = std::ranges::any_of(fighters, [&](const Fighter& hero) { return hero.score.id == best.id; });
      // Residents can always come. A hero is chosen only early, while he is online and still in
      // the alliance: named late, he would have no time to say that he is ready.
      const bool comes = !isHero || (!late && sessionOf(realm, best.id) && isThere(best.id));
      if (!comes || findBy(side.champions, &UnionChampion::id, best.id) || contains(side.declined, best.id)) continue;
      side.champions.push_back({.pos = pos, .id = best.id, .name = best.name, .body = best.body, .level = best.level});
      break;
    }
  }
}

// Heroes say themselves that they are ready; those who live here take their time.
bool UnionWar::isReady(const Realm& realm, const UnionChampion& champion) const {
  const UnionWarState now = state(realm);
  // Residents get ready one after another during the preparation: place 1 when less than 200
  // seconds are left, place 2 at less than 160. Once it is over they are all ready.
  return champion.status == 1 || (isOther(champion) && (now.stage != op::STAGE_TWO_PREPARE ||
                                                        now.next - realm.now() < 240 - 40 * champion.pos));
}

// What nobody has fought before the players' eyes is fought now. Who is not ready has lost.
void UnionWar::duel(Realm& realm, UnionSide& one, UnionSide& other) const {
  nameChampions(realm, one, true);
  nameChampions(realm, other, true);
  for (int pos = 1; pos <= op::places; ++pos) {
    UnionChampion *left = findBy(one.champions, &UnionChampion::pos, pos),
                  *right = findBy(other.champions, &UnionChampion::pos, pos);
    // One score in the pair means that this duel has been fought already.
    if ((left && left->score) || (right && right->score)) continue;
    const auto fights = [](const UnionChampion* each) { return each && (each->status == 1 || isOther(*each)); };
    const bool first = fights(left), second = fights(right);
    if (!first && !second) continue;
    // If only one of them can fight, he wins without a battle; if neither can, the place gives no
    // points.
    bool won = first;
    if (first && second) {
      // The sides are swapped for the battle alone. If the hero from the right then wins at the
      // left, true != true gives false, and the point goes to the right, where he belongs.
      const bool isTurned = isOther(*left) && !isOther(*right);  // a hero stands at the left
      const int64_t atLeft = (isTurned ? right : left)->id, atRight = (isTurned ? left : right)->id;
      BattleRecord battle = musterPlayer(realm, atLeft, BattleQueueType::Champion);
      // Made only of the war's start, the step and the place, so the same duel gets the same seed
      // if it is fought again.
      battle.seed = uint32_t(start / 60 + steps * 10 + pos);
      // After the swap a resident stands at the left only if both are residents. Such a pair is
      // matched with the number of the war that scoresNow() uses as well.
      if (livesHere(atLeft))
        opposeInWar(realm, battle, musterPlayer(realm, atRight, BattleQueueType::Champion), start / 3600 + round());
      else
        opposeWarrior(realm, battle, atRight, BattleQueueType::Champion);
      won = (fightOut(std::move(battle)).winner() == FIGHT_LEFT) != isTurned;
    }
    (won ? left : right)->score = op::champion;
  }
}

}  // namespace realm
