#include "realm/warfare/Tournament.h"

#include <algorithm>
#include <cmath>
#include <numeric>
#include <ranges>

#include "realm/Texts.h"
#include "realm/calendar/Calendar.h"
#include "realm/calendar/HeldAgain.h"
#include "realm/fight/FairMatch.h"
#include "realm/fight/Fight.h"
#include "realm/fight/OwnPets.h"
#include "realm/fight/Replays.h"
#include "realm/formation/Formations.h"
#include "realm/friend/Room.h"
#include "realm/item/Bag.h"
#include "realm/mail/Mail.h"
#include "realm/people/Heroes.h"
#include "realm/people/Leaders.h"
#include "realm/people/Strangers.h"
#include "realm/pet/Company.h"
#include "realm/role/Hero.h"
#include "realm/statistics/Statistics.h"
#include "realm/team/Team.h"
#include "rules/battle/Muster.h"

namespace realm {
namespace {

using op = ConfigWuDou;

// Whether two of the team that begins at this number share a name: nobody could tell them apart in a list.
bool hasNamesakes(int first) {
  const std::string names[] = {stranger(first).roleName, stranger(first + 1).roleName, stranger(first + 2).roleName};
  return names[0] == names[1] || names[0] == names[2] || names[1] == names[2];
}

// Those who live here and have come far enough. Veterans are scattered among them: so many that they and these heroes
// together are the last eight. The three members of a team are strangers with numbers in a row.
std::vector<int64_t> strangersFor(WarfareKind kind, int64_t start, size_t count, size_t heroes) {
  constexpr int TEAMS = 300'000, TEAMS_OF_VETERANS = (LAST_VETERAN - VETERANS) / 3;
  constexpr size_t LAST = Bracket::placesAt(MATCH4);
  const size_t veterans = LAST - std::min(heroes, LAST), each = Bracket::placesAt(firstRoundOf(kind)) / LAST;
  std::mt19937 dice(uint32_t(start / 60) + uint32_t(kind));
  std::vector<int64_t> sides;
  std::set<std::string> names;  // no two sides share one, either
  while (sides.size() < count) {
    const bool isVeteran = sides.size() % each == 0 && sides.size() / each < veterans;
    const int number = isVeteran ? VETERANS + int(dice() % TEAMS_OF_VETERANS) * 3 : int(dice() % TEAMS) * 3;
    const Person person = stranger(number);
    const bool fits = person.level >= op::limitLevel && (kind != WARFARE_TEAM || !hasNamesakes(number));
    if (fits && names.insert(person.roleName).second) sides.push_back(person.roleId);
  }
  return sides;
}

// The best pets of somebody who lives here that have not fallen. Beyond his lineup they are weaker, as those of heroes.
BattleRecord musterResident(Person person, size_t count, const Wounds& wounds) {
  constexpr int WEAKER = 3, GAMES = 3;
  const int force = forceOfEach(person);
  const std::vector<int32_t> best = person.lineup;
  std::erase(person.lineup, 0);
  std::mt19937 dice{uint32_t(person.roleId)};
  while (person.lineup.size() < GAMES * PET_COUNT)
    if (const int32_t pet = anyPet(dice).entry; !contains(person.lineup, pet)) person.lineup.push_back(pet);
  std::erase_if(person.lineup, [&](int32_t pet) { return hasFallen(wounds, person.roleId, pet); });
  person.lineup.resize(count);
  BattleRecord own;
  musterPerson(own, FIGHT_LEFT, person, person.level, force);
  for (BattleFighter& pet : own.fighters) {
    if (contains(best, pet.entry)) continue;
    own.left.power += force / WEAKER - force;
    for (int32_t* power : {&pet.attack, &pet.defence, &pet.health}) *power = std::max(*power / WEAKER, 1);
  }
  return own;
}

// The strongest pets of a side who have not fallen, as many from each of its members. The first one leads it.
BattleRecord musterFit(Realm& realm, const std::vector<Person>& members, const Wounds& wounds) {
  const int share = int(PET_COUNT / members.size());
  int taken = 0;  // places
  BattleRecord record;
  for (const Person& member : members) {
    BattleRecord own;
    const bool isPlayer = visitHero(realm, member.roleId, [&](Session& hero) {
      Company left = hero.part<Company>();
      std::erase_if(left.pets, [&](const PetRecord& pet) { return hasFallen(wounds, member.roleId, pet.entry); });
      std::vector<int32_t> pets = strongestOf(left);
      pets.resize(size_t(share));
      own = musterPets(hero, {.pets = pets});
    });
    const bool isGone = !isPlayer && member.lineup.empty();  // the host has got rid of him
    if (!isPlayer && !isGone) own = musterResident(member, size_t(share), wounds);
    if (taken) {
      record.left.assists.clear();
      record.left.power += own.left.power;
      for (const BattleFighter& fighter : own.fighters) place(record, FIGHT_LEFT, taken + fighter.pos, fighter);
    } else {
      record = std::move(own);
    }
    taken += share;
  }
  bringWounds(record, wounds);
  return record;
}

}  // namespace

WarfareState Tournament::game() const { return WarfareState::at(kind, start, start + played * op::game); }

void Tournament::takeBack(Realm& realm, const engine::Value& before) {
  heal(realm);
  if (before["start"] != engine::Value(start)) giveBackBets(realm);
  const std::vector<Entry> since = std::move(entries);
  fromValue(before, *this);
  if (realm.now() >= start - op::closing) return;
  const auto isSignedUp = [this](int64_t hero) { return entryOf(hero) != nullptr; };
  for (const Entry& entry : since)
    if (!isFull() && !std::ranges::any_of(entry.members, isSignedUp))
      apply({.members = entry.members, .origin = entry.origin});
}

void Tournament::live(Realm& realm) {
  if (realm.mayBeLate()) return;
  const std::string which = op::calendar + std::to_string(kind);
  if (const auto before = beforeItsTime(realm, which)) takeBack(realm, *before);
  if (!start || isTooFar(realm, start)) start = nextStart(realm, timesOf(kind));
  if (realm.now() < start - op::closing) {  // what was drawn while the clock was ahead is drawn again
    played = 0;
    veterans.clear();
    bracket = {};
    fought.clear();
    return giveBackBets(realm);
  }
  if (bracket.places.empty()) draw(realm);
  if (realm.now() >= start) keepBefore(realm, which, start, *this);
  while (played < gamesOf(kind) && realm.now() >= start + (played + 1) * op::game) endGame(realm);
  if (realm.now() < start + gamesOf(kind) * op::game + op::rest) return;
  Past told = std::move(past);
  *this = Tournament(kind);
  past = std::move(told);
  start = nextStart(realm, timesOf(kind));
}

// --- who takes part

const Tournament::Entry* Tournament::entryOf(int64_t hero, const std::vector<Entry>& among) {
  const auto own = std::ranges::find_if(among, [hero](const Entry& entry) { return contains(entry.members, hero); });
  return own == among.end() ? nullptr : &*own;
}

const Tournament::Entry* Tournament::whoMakesRoom(const Session& newcomer) const {
  const auto place = whoMakesRoomFor(newcomer, entries);
  return place ? &entries[*place] : nullptr;
}

void Tournament::withdraw(int64_t side) {
  std::erase_if(entries, [side](const Entry& entry) { return entry.id() == side; });
}

void Tournament::letGo(const LetsGo::IsGone& isGone) {
  if (!bracket.places.empty()) return;
  for (Entry& entry : entries) {
    std::erase_if(entry.members, isGone);
    handOnLead(entry.members, std::not_fn(&livesHere));
  }
  std::erase_if(entries, [](const Entry& entry) { return entry.members.empty() || livesHere(entry.id()); });
}
static const LetsGo ENTRANTS(+[](Tournaments& all, const LetsGo::IsGone& isGone) {
  for (Tournament* each : {&all.solo, &all.team, &all.global}) each->letGo(isGone);
});

std::vector<int64_t> Tournament::sides(Realm& realm) const {
  std::vector<int64_t> all;
  for (const Bracket::Place& place : bracket.places)
    if (place.deep == firstRoundOf(kind)) all.push_back(place.id);
  if (!all.empty()) return all;
  // Those who live here sign up as the days go by, and leave room for the heroes.
  const auto places = size_t(Bracket::placesAt(firstRoundOf(kind)));
  const int64_t passed = std::clamp<int64_t>(realm.now() - (start - op::closing - WEEK), 0, WEEK);
  const size_t others = places - std::min(entries.size(), places);
  const size_t come = kind == WARFARE_GLOBAL ? places : places * size_t(passed) / size_t(WEEK);
  std::vector<std::pair<int64_t, int64_t>> strong;
  for (const Entry& entry : entries) strong.emplace_back(force(realm, entry.id()), entry.id());
  // Only heroes who are a match for the strongest one take a veteran's place: else he would win each week in which
  // enough weaker ones take part.
  constexpr int A_MATCH = 95;  // per cent of his strength: with a tenth less one hardly ever beats him
  const int64_t least = strong.empty() ? 0 : std::ranges::max(strong).first * A_MATCH / 100;
  const auto heroes = std::ranges::count_if(strong, [least](const auto& hero) { return hero.first >= least; });
  for (const int64_t side : strangersFor(kind, start, std::min(come, others), size_t(heroes)))
    strong.emplace_back(force(realm, side), side);
  std::ranges::sort(strong, std::greater());
  std::ranges::transform(strong, std::back_inserter(all), &std::pair<int64_t, int64_t>::second);
  all.resize(std::min(all.size(), places));
  return all;
}

std::vector<int64_t> Tournament::favourites(Realm& realm) const {
  std::vector<int64_t> best = sides(realm);
  if (kind != WARFARE_GLOBAL) best.resize(std::min(best.size(), op::favourites));
  return best;
}

std::vector<Person> Tournament::members(Realm& realm, int64_t side, bool ofLast) const {
  std::vector<int64_t> ids;
  for (const auto* known : {&(ofLast ? past.entries : entries), &(ofLast ? entries : past.entries)})
    for (const Entry& entry : *known)
      if (ids.empty() && entry.id() == side) ids = entry.members;
  const bool isOfHeroes = !ids.empty();
  for (int i = 0; !isOfHeroes && i < teamSizeOf(kind); ++i) ids.push_back(side + i);
  ids.resize(std::min(ids.size(), size_t(teamSizeOf(kind))));
  std::vector<Person> all;
  for (const int64_t id : ids) all.push_back(*personOf(realm, id));
  if (!isOfHeroes) ofLast ? strengthen(all, past.veterans, past.isOfNow) : strengthen(all, veterans, isOfNow);
  return all;
}

// A hero is as strong as his best pets: he may keep them out of the lineup that others see, or undress them for a
// while, and bet on himself.
int64_t Tournament::force(Realm& realm, int64_t side, bool ofLast) const {
  int64_t sum = 0;
  for (const Person& member : members(realm, side, ofLast)) {
    const std::string account = accountOf(realm, member.roleId);
    if (account.empty()) {
      sum += member.combateForce;
      continue;
    }
    Company& company = realm.account(account).part<Company>();
    sum += company.strengthOf(strongestOf(company));
  }
  const Entry* entry = entryOf(side);
  return entry ? std::max(sum, entry->force) : sum;
}

void Tournament::noteForces(Realm& realm) {
  for (Entry& entry : entries) entry.force = force(realm, entry.id());
}

bool Tournament::isIn(int64_t side) const {
  const Match* match = matchOf(side);
  const int lost = match ? match->wonBy(match->opponentOf(side)) : 0;
  return lost <= gamesOf(bracket.open) / 2 && bracket.isLeft(side);
}

bool Tournament::hasGames(int64_t side) const {
  const Match* match = matchOf(side);
  return isIn(side) && !(bracket.open == MATCH2 && match && match->isWon(MATCH2));
}

void Tournament::draw(Realm& realm) {
  const PeopleThen people(realm, start);
  if (kind == WARFARE_GLOBAL) {
    Tournament& home = realm.common().part<Tournaments>().solo;
    for (auto& [account, own] : realm.accounts()) {
      const int64_t hero = heroIdOf(account);
      const bool isInvited = home.invites(hero) && !entryOf(hero);
      if (isInvited && own.part<Hero>().level >= op::limitLevel) apply({.members = {hero}});  // else he has begun anew
    }
    home.past.invites = false;
  }
  noteForces(realm);
  veterans.clear();
  isOfNow = true;
  const auto all = [](const std::vector<int64_t>& forces) {
    return std::accumulate(forces.begin(), forces.end(), int64_t(0));
  };
  for (const Entry& entry : entries)
    if (const auto rivals = rivalsOf(realm, entry.members); all(rivals) > all(veterans)) veterans = rivals;
  bracket.begin(sides(realm));
  beginRound(realm);
}

// --- the games

void Tournament::beginRound(Realm& realm) {
  matches.clear();
  const int half = bracket.matches();
  for (int place = 1; place <= half; ++place)
    matches.push_back({.first = bracket.at(bracket.open, place), .second = bracket.at(bracket.open, place + half)});
  heal(realm);
}

void Tournament::heal(Realm& realm) {
  for (Entry& entry : entries) {
    entry.wounds.clear();
    const Lineups::Mode before = std::exchange(entry.before, {});
    if (!before.pets.empty()) visitHero(realm, entry.id(), [&](Session& hero) { restoreLineup(hero, before); });
  }
}

const Tournament::Match* Tournament::matchOf(int64_t side) const {
  const auto found = std::ranges::find_if(matches, [&](const Match& m) { return m.first == side || m.second == side; });
  return found == matches.end() ? nullptr : &*found;
}

int64_t Tournament::opponentOf(int64_t side) const {
  const Match* match = matchOf(side);
  return match ? match->opponentOf(side) : 0;
}

BattleRecord Tournament::muster(Realm& realm, int64_t side, int64_t leader) const {
  std::vector<Person> all = members(realm, side);
  const Entry *entry = entryOf(side), *rival = entryOf(opponentOf(side));
  const Match* match = matchOf(side);
  const Wounds wounds = entry ? entry->wounds : match ? match->wounds : Wounds();
  const BattleQueueType queue = kind == WARFARE_TEAM ? BattleQueueType::Champion : BattleQueueType::Common;
  BattleRecord record;
  if (entry) {
    record = musterPlayer(realm, leader, queue);
    std::vector<int64_t> others = entry->members;
    std::erase(others, leader);
    if (!others.empty()) bringMates(realm, record, others, queue);
    std::ranges::stable_partition(all, [leader](const Person& member) { return member.roleId == leader; });
  } else {
    if (rival && !veterans.empty()) {
      // They hold back where the hero is not the strongest, and know as much of formations as he does.
      strengthen(all, rivalsOf(realm, rival->members), isOfNow);
      visitHero(realm, rival->id(), [&](Session& hero) {
        lineUp(all.front(), formationInUse(hero).level);
        // When it was drawn, his combined skills still helped him while he was away: that was worth so much.
        const bool hadHelp = !isOfNow && all.size() == 1 && !hero.part<Lineups>().chosenFor(queue).skills.empty();
        if (hadHelp) all.front().combateForce = all.front().combateForce * WITHOUT_SKILLS / 100;
      });
    }
    record = musterFit(realm, all, {});
  }
  bringWounds(record, wounds);
  // The players may be away, or too slow to choose other pets.
  if (!hasPets(record)) record = musterFit(realm, all, wounds);
  record.type = kind == WARFARE_TEAM ? FIGHT_TYPE_WUDOUTEAM : FIGHT_TYPE_WUDOU;
  return record;
}

void Tournament::decide(Realm& realm, Match& match, const BattleRecord& record) {
  const WarfareState now = game();
  const bool firstWon = record.winner() == FIGHT_LEFT;
  const auto note = [&](int64_t side, const BattleRecord& seen) {
    Entry* entry = entryOf(side);
    if (entry || !veterans.empty()) noteWounds(entry ? entry->wounds : match.wounds, seen);
  };
  note(match.first, record);
  note(match.second, seenFromTheRight(record));
  match.isDecided = true;
  countContest(realm, kind == WARFARE_TEAM ? wudouteam : wudou, record);
  ++(firstWon ? match.won : match.lost);
  fought.push_back({.round = now.round,
                    .game = gamesOf(now.round) > 1 ? now.game + 1 : 0,
                    .first = match.first,
                    .second = match.second,
                    .firstWon = firstWon,
                    .videoId = publishReplay(realm, record)});
}

bool Tournament::note(Realm& realm, int64_t side, const WarfareState& when, const BattleRecord& record) {
  Match* match = matchOf(side);
  if (!match || match->isDecided || when != game()) return false;
  decide(realm, *match, match->first == side ? record : seenFromTheRight(record));
  return true;
}

// What no hero has fought himself is fought now.
void Tournament::endGame(Realm& realm) {
  const PeopleThen people(realm, start);
  const WarfareState now = game();
  for (Match& match : matches) {
    const bool isOver = !match.first || !match.second || match.isWon(now.round);
    if (!isOver && !match.isDecided) {
      BattleRecord battle = muster(realm, match.first, match.first);
      oppose(battle, muster(realm, match.second, match.second));
      battle.seed = realm.random() + uint32_t(match.first);  // nobody who bets can know it
      decide(realm, match, fightOut(std::move(battle)));
    }
    match.isDecided = false;
  }
  for (Entry& entry : entries) entry.ready = false;
  noteForces(realm);
  ++played;
  if (now.game + 1 == gamesOf(now.round)) endRound(realm);
}

void Tournament::endRound(Realm& realm) {
  const int round = bracket.open;
  bracket.play([&](int match, int64_t first, int64_t second) {
    const Match& both = matches.at(size_t(match) - 1);
    const bool won = both.won > both.lost;
    reward(realm, won ? second : first, round, false);
    if (round == MATCH2) reward(realm, won ? first : second, round, true);
    return won ? first : second;
  });
  if (round != MATCH2) return beginRound(realm);
  heal(realm);
  payBets(realm);
  conclude();
}

void Tournament::reward(Realm& realm, int64_t side, int round, bool won) const {
  constexpr int A_ROUND = 30;  // points
  const int lasted = firstRoundOf(kind) - round + 1 + won;
  const Entry* entry = entryOf(side);
  for (const int64_t member : entry ? entry->members : std::vector<int64_t>()) {
    const std::string account = accountOf(realm, member);
    if (account.empty()) continue;  // somebody who lives here
    realm.account(account).part<Bag>().earn(pointsOf(kind), lasted * A_ROUND);
    if (won)
      sendMail(realm, account, MAIL_WARFARE_WON, {lasted * A_ROUND}, {{DIAMONDS, 300}, {STAR_STONE, 5}, {CHEST, 3}});
    else
      sendMail(realm, account, MAIL_WARFARE_LOST, {roundName(bracket), lasted * A_ROUND},
               {{COINS, 10000 * lasted}, {DIAMONDS, 20 * lasted}});
  }
}

// --- bets

bool Tournament::bet(const std::string& account, int64_t side) {
  if (betOf(account)) return false;
  bets.push_back({account, side});
  return true;
}

int64_t Tournament::betOf(const std::string& account) const {
  const auto own = std::ranges::find(bets, account, &Bet::account);
  return own == bets.end() ? 0 : own->side;
}

int64_t Tournament::share(Realm& realm, int64_t side) const {
  // Those who live here bet, too, and know who is strong: nobody grows rich by betting on the favourite.
  constexpr double FRIENDS = 200, TRUST = 26;
  std::map<int64_t, int64_t> forces{{side, force(realm, side)}};
  for (const int64_t each : favourites(realm)) forces[each] = force(realm, each);
  const auto best = double(std::ranges::max(forces | std::views::values));  // who may have grown since the draw
  // Veterans are a match for the strongest hero, so he wins as often as the best of them.
  int64_t hero = 0;
  for (const Entry& entry : entries)
    if (forces.contains(entry.id()) && (!hero || forces[entry.id()] > forces[hero])) hero = entry.id();
  if (hero && !veterans.empty()) forces[hero] = int64_t(best);
  const auto crowd = [&](int64_t strong) { return 1 + int64_t(FRIENDS * std::pow(double(strong) / best, TRUST)); };
  auto all = int64_t(bets.size());
  for (const int64_t strong : forces | std::views::values) all += crowd(strong);
  const int64_t right = crowd(forces[side]) + std::ranges::count(bets, side, &Bet::side);
  return std::min<int64_t>(all * op::stake / right, op::mostStakes * op::stake);
}

void Tournament::payBets(Realm& realm) const {
  const int64_t champion = bracket.champion();
  const std::string name = members(realm, champion).front().roleName;
  for (const Bet& bet : bets)
    if (bet.side == champion)
      sendMail(realm, bet.account, MAIL_BET_WON, {name}, {{COINS, int32_t(share(realm, champion))}});
    else
      sendMail(realm, bet.account, MAIL_BET_LOST, {name});
}

// Whoever has bet while the clock was ahead does so again in the tournament's own time.
void Tournament::giveBackBets(Realm& realm) {
  for (const Bet& bet : std::exchange(bets, {})) sendMail(realm, bet.account, MAIL_BET_BACK, {}, {{COINS, op::stake}});
}

void Tournament::conclude() {
  past = {.ranks = {},
          .fights = std::exchange(fought, {}),
          .entries = std::exchange(entries, {}),
          .veterans = veterans,
          .isOfNow = isOfNow};
  for (int deep = 1; deep <= firstRoundOf(kind); ++deep)
    for (const Bracket::Place& place : bracket.places)
      if (place.deep == deep && place.id && !contains(past.ranks, place.id)) past.ranks.push_back(place.id);
}

bool Tournament::invites(int64_t hero) const { return past.invites && entryOf(hero, past.entries); }

Tournament& tournamentOf(Realm& realm, WarfareKind kind) {
  Tournaments& all = realm.common().part<Tournaments>();
  // The tournament of all servers is drawn from the last one at home before it, also when nobody has looked at either
  // for weeks.
  if (all.global.begins() < all.solo.begins()) all.global.live(realm);
  all.solo.live(realm);
  Tournament& tournament = all.of(kind);
  tournament.live(realm);
  return tournament;
}

}  // namespace realm
