#include "realm/People.h"

#include <algorithm>

#include "game/net/Item.h"
#include "realm/Bag.h"
#include "realm/Tables.h"

namespace realm {
namespace {

constexpr auto LEGION = "Green Lantern";
constexpr int FOR_A_GIFT = 10;

struct Friends {
  static constexpr auto NAME = "friends";
  struct Bond {
    int64_t roleId = 0;
    int32_t friendShip = 0;
    FIELDS(roleId, friendShip)
  };
  std::vector<Bond> bonds;
  FIELDS(bonds)
};

struct CastRow : PersonRecord {
  int64_t Id = 0;
  FIELDS(Id, roleName, body, level, VipLevel, factionName, isOnline)
};

void sendFriends(Session& session) {
  G2C_FRIENDS list;
  for (const Friends::Bond& bond : session.part<Friends>().bonds)
    if (const PersonRecord* person = valueAt(people(), bond.roleId))
      list.friends.emplace_back(*person).friendShip = bond.friendShip;
  session.send(list);
}

void sendMembers(Session& session) {
  G2C_FACTION_MEMBERS list;
  for (const auto& [id, person] : people())
    if (person.factionName == LEGION) list.members.push_back(person);
  session.send(list);
}

const Answer MEMBERS(+[](Session& session, const C2G_FACTION_MEMBER_REFRESH&) { sendMembers(session); });

const Answer GIFT(+[](Session& session, const C2G_FRIEND_USE_ITEM& message) {
  const ItemRecord* gift = session.part<Bag>().find(message.itemUid);
  const ItemTemplate* ref = gift ? valueAt(itemTemplates(), gift->entry) : nullptr;
  if (!ref || ref->action != "AddFriendValue" || message.itemCount < 1) return session.result(RESULT_ITEM_LACKING);
  auto& bonds = session.part<Friends>().bonds;
  const auto bond =
      std::find_if(bonds.begin(), bonds.end(), [&](const Friends::Bond& b) { return b.roleId == message.playerUid; });
  if (bond == bonds.end()) return session.result(RESULT_NOT_A_FRIEND);
  if (!take(session, message.itemUid, message.itemCount)) return session.result(RESULT_ITEM_LACKING);
  bond->friendShip += FOR_A_GIFT * message.itemCount;
  sendFriends(session);
  session.result(RESULT_GIFT, {people().at(bond->roleId).roleName});
});

const Welcome GREET([](Session& session) {
  sendFriends(session);
  sendMembers(session);
  session.send(G2C_FACTION_EFFECTS{{{1, 6}, {2, 4}, {3, 8}}});
});

const Beginning SAMPLE(+[](Friends& friends) {
  for (const auto& [id, person] : people())
    if (id % 5 < 2) friends.bonds.push_back({id, int32_t(id % 70)});
});

}  // namespace

const std::map<int64_t, PersonRecord>& people() {
  static const auto cast = [] {
    std::map<int64_t, PersonRecord> cast;
    for (const CastRow& row : shippedRows<CastRow>("People/cast.csv")) (cast[row.Id] = row).roleId = row.Id;
    return cast;
  }();
  return cast;
}

}  // namespace realm
