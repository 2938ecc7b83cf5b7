/*
 * Settles who stands on the map where two legions meet, who may be fought there, and how long the
 * beaten lie down. All of it rests on the list of the fallen: restsUntil reads it for comersOf,
 * show and muster, while fall, beat and rise change it. An entry whose time is over counts as
 * standing, even while it is still in the list. The functions ahead of the class make, sort and
 * compare the scores of the fighters.
 */
#include "realm/legion/Battlefield.h"

#include <algorithm>

#include "realm/Corrected.h"
#include "realm/fight/FairMatch.h"
#include "realm/fight/Fight.h"
#include "realm/map/Map.h"
#include "realm/people/Heroes.h"
#include "realm/people/Legions.h"
#include "realm/role/Hero.h"

namespace realm {

std::vector<Person> residentWarriors(Realm& realm, int legion, size_t most) {
  std::vector<Person> members = residentsOnlineOf(realm, legion);
  members.resize(std::min(members.size(), most));
  return members;
}

int victoriesOf(const Person& person, int64_t war, int64_t seconds) {
  constexpr int64_t FOR_EACH = 80;  // seconds
  // The form counts in percent: at 100 an hour gives 3600 * 100 / 8000 = 45 battles, at 50 it
  // gives 22, since the rest is dropped.
  return int(seconds * formOf(person.roleId, war) / (100 * FOR_EACH));
}

WarScore scoreOf(const Person& person, int points) {
  return {.id = person.roleId, .name = person.roleName, .body = person.body, .level = person.level, .score = points};
}

void sortByScore(std::vector<WarScore>& scores) { std::ranges::stable_sort(scores, std::greater(), &WarScore::score); }

bool hasBetter(const std::vector<WarScore>& one, const std::vector<WarScore>& other) {
  // Compares the best with the best, then the second and so on: 9, 5 beats 9, 4, and 9, 5 beats 9
  // alone. Equal lists give true, so the order of the arguments decides then.
  return !std::ranges::lexicographical_compare(one, other, {}, &WarScore::score, &WarScore::score);
}

Session* Battlefield::Side::player(int64_t id) const {
  const auto found = std::ranges::find_if(players, [id](Session* player) { return heroId(*player) == id; });
  return found == players.end() ? nullptr : *found;
}

bool Battlefield::Side::isFull(const std::multiset<int64_t>& fought, int64_t warrior) const {
  // The heroes are shared out evenly, rounded up: with 10 of them and 4 warriors one is full at 3
  // fights, as 3 * 4 >= 10. With fewer heroes than warriors one fight is enough.
  return fought.count(warrior) * warriors.size() >= std::max(heroes, warriors.size());
}

std::vector<Person> Battlefield::comersOf(const Realm& realm, std::vector<Person> all, size_t most,
                                          size_t heroes) const {
  const auto stands = [&](const Person& person) { return restsUntil(person.roleId) <= realm.now(); };
  // The fallen count among the first `most`, but not as standing. With most 5, heroes 4 and two of
  // the first five down, the list grows until a fourth one stands or nobody is left.
  size_t come = 0, standing = 0;
  while (come < all.size() && (come < most || standing < heroes)) standing += stands(all[come++]);
  all.resize(come);
  return all;
}

void Battlefield::show(Session& session, const Side& side, bool foes, std::vector<MapPerson>& there) const {
  const std::multiset<int64_t> fought = foughtHere(session);
  int place = 0;
  const auto add = [&](const Person& person, int status) {
    // Counted before the fallen are passed over, so the others keep their places when somebody
    // lies down.
    ++place;
    if (restsUntil(person.roleId) > session.realm.now()) return;
    there.push_back({.id = person.roleId,
                     .name = person.roleName,
                     .factionName = legionName(person.faction),
                     .art = person.body,
                     .level = person.level,
                     .status = status,
                     .x = 280 + (place * 137 + (foes ? 70 : 0)) % 720,
                     .y = (foes ? 470 : 900) + place * 61 % 220,
                     .waits = foes});
  };
  for (const Person& person : side.warriors) add(person, side.isFull(fought, person.roleId) ? STATUS_TYPE_FIGHT : 0);
  for (Session* player : side.players)
    if (player != &session) add(heroOf(session.realm, player->name), isInBattle(*player) ? STATUS_TYPE_FIGHT : 0);
}

std::optional<BattleRecord> Battlefield::muster(Session& session, const Side& foes, int64_t id,
                                                BattleQueueType queue) const {
  Session* player = foes.player(id);
  const Person* foe = findBy(foes.warriors, &Person::roleId, id);
  if ((!foe && !player) || restsUntil(id) > session.realm.now()) {
    session.result(RESULT_WAR_GONE);
    return {};
  }
  BattleRecord record = musterPlayer(session.realm, heroId(session), queue);
  if (!record.left.power) {
    session.result(RESULT_NO_LINEUP);
    return {};
  }
  // A player is asked himself, a resident by his share of fights. foe may be read here without a
  // player, as the first test has ruled out that both are missing.
  if (player ? isBusy(*player) : foes.isFull(foughtHere(session), id)) {
    session.result(RESULT_WAR_BUSY, {player ? player->part<Hero>().name : foe->roleName});
    return {};
  }
  record.type = FIGHT_TYPE_LEAGUE;
  opposeWarrior(session.realm, record, id, queue);
  return record;
}

int64_t Battlefield::restsUntil(int64_t id) const {
  const Fallen* known = findBy(fallen, &Fallen::id, id);
  return known ? known->until : 0;
}

void Battlefield::fall(const Realm& realm, int64_t id, int64_t seconds) {
  // The old entry of the same fighter must go, or restsUntil could find it before the new one.
  // Those whose time is over are cleared out along the way.
  std::erase_if(fallen, [&](const Fallen& each) { return each.id == id || each.until <= realm.now(); });
  fallen.push_back({id, realm.now() + seconds});
}

// Those who live here are few. In a crowd most heroes would only stand about until somebody gets up.
void Battlefield::beat(const Realm& realm, int64_t id, size_t heroes) {
  constexpr size_t FEW = 8;
  // Up to 8 heroes leave him down for the full 60 seconds, 16 for 30, and 40 for 12.
  if (livesHere(id)) fall(realm, id, DEATH * int64_t(FEW) / int64_t(std::max(heroes, FEW)));
}

void Battlefield::rise(int64_t id) {
  std::erase_if(fallen, [id](const Fallen& each) { return each.id == id; });
}

void Battlefield::correct(int64_t now) {
  for (Fallen& each : fallen) noLater(each.until, now + DEATH);
}

}  // namespace realm
