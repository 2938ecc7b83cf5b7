/*
 * Tells a hero about his legion and answers small questions about people for the rest of the
 * realm. sendLegion sends his id with the legion's name, then its effects, its allies and its
 * members, and the member list goes out again when the client asks for a refresh. The same effects
 * that are sent also raise the values of his gear through a Gift.
 */
#include "realm/people/People.h"

#include <algorithm>

#include "game/net/Login.h"
#include "realm/fight/Gifts.h"
#include "realm/legion/LegionHall.h"
#include "realm/people/Heroes.h"
#include "realm/people/Legions.h"
#include "realm/people/Strangers.h"
#include "realm/role/Hero.h"

namespace realm {
namespace {

void sendMembers(Session& session) {
  G2C_FACTION_MEMBERS list;
  if (const Legion* own = legionOf(session)) {
    // Accounts without a name are passed over, and so is the hero who asks.
    for (auto& [name, account] : session.realm.accounts())  // other players before those who live here
      if (!name.empty() && name != session.name && account.part<Hero>().faction == own->Id)
        list.members.push_back(heroOf(session.realm, name));
    for (const Person& person : residentsOf(session.realm, *own)) list.members.push_back(person);
  }
  session.send(list);
}

}  // namespace

void sendLegion(Session& session) {
  const Legion* own = valueAt(legions(), session.part<Hero>().faction);
  session.send(G2C_HERO_INFO{
      {{"id", std::to_string(heroId(session))}, {"factionName", engine::writeJson(own ? own->name : "")}}});
  session.send(G2C_FACTION_EFFECTS{own ? effectsOf(session.realm, *own) : std::vector<ClubEffect>()});
  G2C_FACTION_UNION allies;
  // A legion in an alliance finds itself in this list too, as areAllies holds for a legion and
  // itself. One that stands alone gets an empty list.
  for (const auto& [id, legion] : legions())
    if (own && areAllies(own->Id, id)) allies.legions.push_back({id, legion.name});
  session.send(allies);
  sendMembers(session);
}

namespace {

const Asked<C2G_FACTION_MEMBER_REFRESH> MEMBERS(&sendMembers);

const Welcome GREET(&sendLegion);

const Gift LEGION(+[](Session& session, int, GearValues& gear) {
  const Legion* own = valueAt(legions(), session.part<Hero>().faction);
  if (!own) return;
  // Effects are kept in percent, and raise takes a fraction: 5 becomes 0.05.
  for (const ClubEffect& effect : effectsOf(session.realm, *own)) gear.raise(effect.attribute, effect.percent / 100.0);
});

}  // namespace

int32_t forceOfEach(const Person& person) {
  const auto pets = std::ranges::count_if(person.lineup, [](int pet) { return pet != 0; });
  // At least 1, so that an empty lineup does not divide by zero. A force of 9000 with three places
  // filled gives 3000 each.
  return person.combateForce / std::max(int(pets), 1);
}
bool livesHere(int64_t id) { return isResident(id) || isStranger(id); }

bool isLegionMate(Session& session, const Person& person) {
  // Faction 0 is tested first, or all who have no legion would be mates of one another.
  return person.faction && person.faction == session.part<Hero>().faction;
}

bool areAllies(int legion, int other) {
  const Legion *one = valueAt(legions(), legion), *two = valueAt(legions(), other);
  // Two legions that stand alone both have alliance 0, which must not count as a common one.
  return one && two && one->alliance && one->alliance == two->alliance;
}

std::string legionName(int legion) {
  const Legion* known = valueAt(legions(), legion);
  return known ? known->name : "";
}

int64_t heroId(const Session& session) { return heroIdOf(session.name); }
PersonRecord heroRecord(Session& session) { return heroOf(session.realm, session.name); }

}  // namespace realm
