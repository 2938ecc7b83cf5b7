#include "game/logic/club/ClubSystem.h"

#include "game/net/GameNetDispatcher.h"

namespace {

void onMembers(const G2C_FACTION_MEMBERS& message) { ClubSystem::getInstance().receiveMembers(message.members); }
ON_SERVER_MESSAGE(G2C_FACTION_MEMBERS, onMembers);

void onEffects(const G2C_FACTION_EFFECTS& message) { ClubSystem::getInstance().receiveEffects(message.effects); }
ON_SERVER_MESSAGE(G2C_FACTION_EFFECTS, onEffects);

void onUnion(const G2C_FACTION_UNION& message) { ClubSystem::getInstance().receiveUnion(message.legions); }
ON_SERVER_MESSAGE(G2C_FACTION_UNION, onUnion);

}  // namespace

std::string ClubSystem::GetUnionFactonName(int legion) const {
  const UnionLegion* ally = findBy(union_, &UnionLegion::id, legion);
  return ally ? ally->name : "";
}

void ClubSystem::receiveMembers(std::vector<PersonRecord> members) {
  members_ = std::move(members);
  FireEvent(GET_CLUB_MENBER_LIST);
}
