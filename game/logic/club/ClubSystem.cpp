#include "game/logic/club/ClubSystem.h"

#include "game/net/GameNetDispatcher.h"

namespace {

void onMembers(const G2C_FACTION_MEMBERS& message) { ClubSystem::getInstance().receiveMembers(message.members); }
ON_SERVER_MESSAGE(G2C_FACTION_MEMBERS, onMembers);

void onEffects(const G2C_FACTION_EFFECTS& message) { ClubSystem::getInstance().receiveEffects(message.effects); }
ON_SERVER_MESSAGE(G2C_FACTION_EFFECTS, onEffects);

}  // namespace

void ClubSystem::receiveMembers(std::vector<PersonRecord> members) {
  members_ = std::move(members);
  FireEvent(GET_CLUB_MENBER_LIST);
}
