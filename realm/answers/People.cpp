/*
 * Keeps a player's friends and black list, tells him of his legion, and answers what other code
 * asks about people and legions. The stored part holds ids and friendship points; names and the
 * rest come from people(), which is built from the cast and the legions, so an id that is unknown
 * there is left out of the lists. A change is followed by the whole list again, not by the
 * difference, and the greeting sends all of them once.
 */
#include <algorithm>

#include "game/net/Friend.h"
#include "game/net/Item.h"
#include "game/net/Login.h"
#include "realm/Bag.h"
#include "realm/Deeds.h"
#include "realm/Friends.h"
#include "realm/Hero.h"
#include "rules/Friends.h"
#include "rules/Tables.h"

namespace realm {
namespace {

constexpr int FOR_A_GIFT = 10;

struct Friends {
  static constexpr auto NAME = "friends";
  struct Bond {
    int64_t roleId = 0;
    int32_t friendShip = 0;
    FIELDS(roleId, friendShip)
  };
  std::vector<Bond> bonds;
  std::vector<int64_t> black;
  FIELDS(bonds, black)
};

struct Legion {
  int32_t Id = 0, alliance = 0;  // 0: stands alone
  std::string name;
  engine::Value effects;  // {attribute, percent} of each building
  FIELDS(Id, name, alliance, effects)
};
const std::map<int, Legion>& legions() {
  static const auto rows = rowsBy(&Legion::Id, tableRows<Legion>("People/legions.csv"));
  return rows;
}

void sendFriends(Session& session) {
  G2C_FRIENDS list;
  for (const Friends::Bond& bond : session.part<Friends>().bonds)
    if (const Person* person = valueAt(people(), bond.roleId))
      list.friends.emplace_back(*person).friendShip = bond.friendShip;
  session.send(list);
}

void sendBlack(Session& session) {
  G2C_BLACK_LIST list;
  for (int64_t id : session.part<Friends>().black)
    if (const Person* person = valueAt(people(), id)) list.players.push_back({id, person->roleName});
  session.send(list);
}

void sendMembers(Session& session) {
  G2C_FACTION_MEMBERS list;
  for (const auto& [id, person] : people())
    if (person.faction == HERO_LEGION) list.members.push_back(person);
  session.send(list);
}

void sendLegion(Session& session) {
  const Legion& own = legions().at(HERO_LEGION);
  session.send(G2C_HERO_INFO{{{"id", std::to_string(heroId(session))},
                              {"faction", std::to_string(own.Id)},
                              {"factionName", engine::writeJson(own.name)}}});
  G2C_FACTION_EFFECTS buildings;
  for (const engine::Value& effect : own.effects.items())
    buildings.effects.push_back({int32_t(effect[size_t(0)].whole()), int32_t(effect[size_t(1)].whole())});
  session.send(buildings);
  G2C_FACTION_UNION allies;
  // Alliance 0 matches nobody, so a legion that stands alone sends an empty list. Otherwise the
  // hero's own legion is in the list as well.
  for (const auto& [id, legion] : legions())
    if (own.alliance && legion.alliance == own.alliance) allies.legions.push_back({id, legion.name});
  session.send(allies);
  sendMembers(session);
}

const Answer INFO(+[](Session& session, const C2G_FRIEND_INFO_REQUEST&) { sendFriends(session); });

const Answer MEMBERS(+[](Session& session, const C2G_FACTION_MEMBER_REFRESH&) { sendMembers(session); });

const Answer GIFT(+[](Session& session, const C2G_FRIEND_USE_ITEM& message) {
  const ItemRecord* gift = session.part<Bag>().find(message.itemUid);
  const ItemTemplate* ref = gift ? valueAt(itemTemplates(), gift->entry) : nullptr;
  if (!ref || ref->action != "AddFriendValue") return session.result(RESULT_ITEM_LACKING);
  auto& bonds = session.part<Friends>().bonds;
  const auto bond =
      std::find_if(bonds.begin(), bonds.end(), [&](const Friends::Bond& b) { return b.roleId == message.playerUid; });
  if (bond == bonds.end()) return session.result(RESULT_NOT_A_FRIEND);
  // Spending comes after the checks of the item and the friend, so a gift to a stranger costs
  // nothing. Only when it succeeds do the deed and the points count.
  if (!spend(session, message.itemUid, message.itemCount)) return;
  tell(session, Deed::Gift);
  // Three items bring 10 * 3 = 30 points.
  const int gain = FOR_A_GIFT * message.itemCount;
  bond->friendShip += gain;
  sendFriends(session);
  session.result(RESULT_GIFT, {people().at(bond->roleId).roleName, std::to_string(gain)});
});

const Answer BLACK(+[](Session& session, const C2G_FRIEND_BLACK& message) {
  auto& black = session.part<Friends>().black;
  // The id is erased in both cases. That alone lifts a block, and for a new one it keeps a
  // repeated request from listing the id twice.
  std::erase(black, message.roleId);
  if (message.black && people().contains(message.roleId)) black.push_back(message.roleId);
  sendBlack(session);
});

const Welcome GREET([](Session& session) {
  sendFriends(session);
  sendBlack(session);
  sendLegion(session);
});

const Beginning SAMPLE(+[](Friends& friends) {
  // Ids that end in 0, 1, 5 or 6 become friends. Id 10 starts with 370 % 290 = 80 points.
  for (const auto& [id, person] : people())
    if (id % 5 < 2) friends.bonds.push_back({id, int32_t(id * 37 % 290)});
});

}  // namespace

bool isBlocked(Session& session, int64_t id) { return contains(session.part<Friends>().black, id); }

bool isFriend(Session& session, int64_t id) {
  return findBy(session.part<Friends>().bonds, &Friends::Bond::roleId, id) != nullptr;
}

// The answer is true when the person is a friend afterwards, also when he was one before. The
// limit is tried only for a new bond, so a full list does not turn an old friend away.
bool befriend(Session& session, int64_t id) {
  auto& bonds = session.part<Friends>().bonds;
  if (!isFriend(session, id)) {
    if (bonds.size() >= friendOptions::maxFriendCount) {
      session.result(RESULT_FRIENDS_FULL);
      return false;
    }
    bonds.push_back({id});
  }
  sendFriends(session);
  return true;
}

// An id that is no friend erases nothing, and the list is sent all the same.
void unfriend(Session& session, int64_t id) {
  std::erase_if(session.part<Friends>().bonds, [id](const Friends::Bond& bond) { return bond.roleId == id; });
  sendFriends(session);
}

// The cast is read at the first call and never changed afterwards, so pointers into the map stay
// good. Legions are looked up while it is built, hence legions() must not call people() in turn.
const std::map<int64_t, Person>& people() {
  constexpr int FORMATION_STEP = 15, FORMATIONS = 6;
  static const auto cast = [] {
    std::map<int64_t, Person> cast;
    for (Person& person : tableRows<Person>("People/cast.csv")) {
      if (const Legion* legion = valueAt(legions(), person.faction)) person.factionName = legion->name;
      person.formationLevel = person.level / FORMATION_STEP;
      // Level 47 gives formation level 47 / 15 = 3, and role 20 then gets formation 1 + 20 % 6 =
      // 3. Below level 15 both are 0.
      person.formation = person.formationLevel ? 1 + int(person.roleId % FORMATIONS) : 0;
      cast[person.roleId] = std::move(person);
    }
    return cast;
  }();
  return cast;
}

// An unknown legion has no allies, and neither has one with alliance 0. A legion within an
// alliance counts as its own ally.
bool areAllies(int legion, int other) {
  const Legion *one = valueAt(legions(), legion), *two = valueAt(legions(), other);
  return one && two && one->alliance && one->alliance == two->alliance;
}

std::string legionName(int legion) {
  const Legion* known = valueAt(legions(), legion);
  return known ? known->name : "";
}

// Small enough for every number of the client's records.
int64_t heroId(const Session& session) { return int64_t(std::hash<std::string>()(session.name) >> 12); }

// Gives the hero the same shape as the people of the cast. His id is not stored but computed from
// the session's name, and his legion is the fixed HERO_LEGION.
PersonRecord heroRecord(Session& session) {
  const Hero& hero = session.part<Hero>();
  return {.roleId = heroId(session),
          .roleName = hero.name,
          .body = hero.model,
          .level = hero.level,
          .VipLevel = hero.VIP_level,
          .factionName = legions().at(HERO_LEGION).name,
          .isOnline = true};
}

}  // namespace realm
