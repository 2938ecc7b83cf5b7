/*
 * Finds people by number, name or account, and draws up the record by which others meet them. A
 * hero's number is a hash of his account's name; accountOf turns it back through a map kept in the
 * realm, and visitHero, personOf and the search for a session by number build on that. heroOf
 * fills the record from the parts of the account, so it serves for heroes who are away, too.
 */
#include "realm/people/Heroes.h"

#include <algorithm>

#include "engine/core/Text.h"
#include "realm/lineup/Lineups.h"
#include "realm/people/Honours.h"
#include "realm/people/Legions.h"
#include "realm/people/Strangers.h"
#include "realm/pet/Company.h"
#include "realm/role/Hero.h"
#include "realm/team/Team.h"
#include "rules/Names.h"
#include "rules/Tables.h"
#include "rules/TaskConfig.h"

namespace realm {

// Accounts, mines and friends keep these numbers, so they must be the same whatever the realm is built with.
int64_t heroIdOf(const std::string& account) {
  constexpr uint64_t FACTOR = 0xc6a4a7935bd1e995, BEGINNING = 0xc70f6907;
  const auto mixed = [](uint64_t bits) { return bits ^ (bits >> 47); };
  // The length goes into the start, so that zero bytes at the end of a name still count: in the
  // last, shorter part they would add nothing.
  uint64_t hash = BEGINNING ^ (account.size() * FACTOR);
  // A name of 11 bytes is taken as 8 and then 3, and only a full eight is mixed before it joins
  // the hash.
  for (size_t at = 0; at < account.size(); at += 8) {
    const size_t count = std::min<size_t>(account.size() - at, 8);
    uint64_t part = 0;
    // The first byte is the lowest on whatever machine, and uint8_t keeps a byte above 127 from
    // spreading its sign over the higher bits.
    for (size_t i = 0; i < count; ++i) part |= uint64_t(uint8_t(account[at + i])) << (8 * i);
    if (count == 8) part = mixed(part * FACTOR) * FACTOR;
    hash = (hash ^ part) * FACTOR;
  }
  // The shift leaves 52 bits, so the number is never negative.
  return int64_t(mixed(mixed(hash) * FACTOR) >> 12);  // small enough for every number of the client's records
}

// Accounts come, but never go.
std::string accountOf(Realm& realm, int64_t hero) {
  auto& accounts = realm.accounts();
  // So a different count is enough to show that names are missing from the map; those it knows
  // stay as they are.
  if (realm.heroes.size() != accounts.size())
    for (const auto& [name, account] : accounts) realm.heroes.try_emplace(heroIdOf(name), name);
  const std::string* name = valueAt(realm.heroes, hero);
  // Asked anew at each call, since a hero may get his name after his account has entered the map.
  return name && !name->empty() && !accounts.at(*name).part<Hero>().name.empty() ? *name : "";
}

bool isPlayer(Realm& realm, int64_t id) { return !accountOf(realm, id).empty(); }

Session* sessionOf(Realm& realm, const std::string& account) {
  const auto session = std::ranges::find(realm.players, account, &Session::name);
  return session == realm.players.end() ? nullptr : *session;
}
Session* sessionOf(Realm& realm, int64_t hero) {
  const std::string account = accountOf(realm, hero);
  return account.empty() ? nullptr : sessionOf(realm, account);
}

bool hasJustGone(Realm& realm, const std::string& account) {
  constexpr int64_t A_MOMENT = 60;  // seconds
  const int64_t* left = valueAt(realm.leftAt, account);
  // Whoever left at second 100 has just gone until second 159, but not at 160.
  return left && realm.seconds() < *left + A_MOMENT;
}

bool visitHero(Realm& realm, int64_t id, const std::function<void(Session&)>& visit) {
  const std::string account = accountOf(realm, id);
  if (account.empty()) return false;
  if (Session* playing = sessionOf(realm, account)) {
    visit(*playing);
    return true;
  }
  // What is sent to this session is dropped, but changes to the account's parts stay, for it
  // points to the realm's own. It ends with the call, so `visit` must not keep a reference to it.
  Session absent(realm, [](const std::string&) {});
  absent.name = account;
  absent.account = &realm.account(account);
  visit(absent);
  return true;
}

// The first pet of a hero's lineup stands for him.
Person heroOf(Realm& realm, const std::string& account) {
  Account& own = realm.account(account);
  const Hero& hero = own.part<Hero>();
  Person person;
  person.roleId = heroIdOf(account);
  person.roleName = hero.name;
  person.oldName = hero.oldName;
  person.level = hero.level;
  person.VipLevel = hero.VIP_level;
  person.sexId = sexOfHero(hero.model);
  person.faction = hero.faction;
  person.factionName = legionName(hero.faction);
  Session* playing = sessionOf(realm, account);
  person.isOnline = playing;
  person.leads = playing && (leadsTeam(*playing) || captainOf(*playing));  // a member hands a wish on to his captain
  person.honour = own.part<EarnedHonour>().honour;
  person.lineup = own.part<Lineups>().of(BattleQueueType::Campaign).pets;
  person.combateForce = own.part<Company>().strengthOf(person.lineup);
  // Pets that the company does not find are passed over: of 7 and 9, with 7 missing, 9 stands for
  // him. With none found, the body stays as it was.
  const auto first = std::ranges::find_if(person.lineup, [&](int pet) { return own.part<Company>().find(pet); });
  if (first != person.lineup.end()) person.body = *first;
  return person;
}

bool areMatched(Session& one, Session& other) {
  const auto power = [](Session& player) { return heroOf(player.realm, player.name).combateForce; };
  const auto [less, more] = std::minmax(power(one), power(other));
  return more <= 2 * less;
}

Found personOf(Realm& realm, int64_t id) {
  if (const Person* person = valueAt(residents(realm), id)) return *person;
  if (isStranger(id)) return strangerWithLegion(realm, int(id - FIRST_STRANGER));
  const std::string account = accountOf(realm, id);
  if (!account.empty()) return heroOf(realm, account);
  Found nobody = std::nullopt;
  // This fills in the record but leaves it a nobody: `Found` still tests false. Number 0 gets no
  // name at all.
  nobody->roleId = id;
  if (id) nobody->roleName = "?";
  return nobody;
}

std::optional<Person> personNamed(Realm& realm, const std::string& typed) {
  constexpr size_t LONGEST = 3 * NAME_LENGTH_LIMIT;  // a letter may come with two accents behind it
  const std::string name(trimmed(typed));
  if (engine::countSigns(name) > LONGEST) return {};  // before it is held against everybody's
  for (const auto& [id, person] : residents(realm))
    if (isSameName(person.roleName, name) || std::to_string(id) == name) return person;
  for (auto& [account, own] : realm.accounts())
    if (!name.empty() && !account.empty() && !own.part<Hero>().name.empty() &&
        (isSameName(own.part<Hero>().name, name) || std::to_string(heroIdOf(account)) == name))
      return heroOf(realm, account);
  // A legion with a server gets an empty list here, so its members are not searched.
  for (const auto& [number, legion] : legions())
    for (const Person& member : legion.server ? std::vector<Person>() : residentsOf(realm, legion))
      if (isSameName(member.roleName, name) || std::to_string(member.roleId) == name) return member;
  // Old names come last, so whoever bears the name now is found before whoever bore it once.
  for (auto& [account, own] : realm.accounts())
    if (!name.empty() && !account.empty() && isSameName(own.part<Hero>().oldName, name)) return heroOf(realm, account);
  return {};
}

bool isNameTaken(Session& session, const std::string& name) {
  return std::ranges::any_of(tableRows<NpcConfig>(NPCS),
                             [&](const NpcConfig& npc) { return looksLike(npc.name, name); }) ||
         std::ranges::any_of(residentsAtFirst(),
                             [&](const auto& person) { return looksLike(person.second.roleName, name); }) ||
         std::ranges::any_of(session.realm.accounts(), [&](auto& account) {
           const Hero& hero = account.second.template part<Hero>();
           // His own old name does not count, so a player may take it back.
           const bool isRenamed = !hero.oldName.empty() && account.first != session.name;
           return !account.first.empty() &&
                  (looksLike(hero.name, name) || (isRenamed && looksLike(hero.oldName, name)));
         });
}

}  // namespace realm
