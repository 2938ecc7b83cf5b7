/*
 * Keeps what the server last said about the hero's legion, its union, members and duels, for
 * windows to read through the getters. A message replaces the stored value as a whole and then,
 * except for effects and the union, fires an event without data, upon which listeners read again.
 * The opponent's words in a duel are not stored but travel in the event itself.
 */
#include "game/logic/club/ClubSystem.h"

#include "game/logic/activity/Stay.h"
#include "game/net/GameNetDispatcher.h"

namespace {

const Stay IN_DUEL{{"LegionPKChatFrame"}, [] { Send<C2G_CHANNEL_FIGHT_LINK_NO>(); }};

void onMembers(const G2C_FACTION_MEMBERS& message) { ClubSystem::getInstance().receiveMembers(message.members); }
ON_SERVER_MESSAGE(G2C_FACTION_MEMBERS, onMembers);

void onEffects(const G2C_FACTION_EFFECTS& message) { ClubSystem::getInstance().receiveEffects(message.effects); }
ON_SERVER_MESSAGE(G2C_FACTION_EFFECTS, onEffects);

void onUnion(const G2C_FACTION_UNION& message) { ClubSystem::getInstance().receiveUnion(message.legions); }
ON_SERVER_MESSAGE(G2C_FACTION_UNION, onUnion);

ON_SERVER_MESSAGE(G2C_FACTION_INFO, passTo<ClubSystem>);
ON_SERVER_MESSAGE(G2C_FACTION_LIST, passTo<ClubSystem>);

void onLegionPk(const G2C_CHANNEL_FIGHT_INFO& message) { ClubSystem::getInstance().receiveLegionPk(message.info); }
ON_SERVER_MESSAGE(G2C_CHANNEL_FIGHT_INFO, onLegionPk);
ON_SERVER_MESSAGE(G2C_CHANNEL_CHALLENGES, passTo<ClubSystem>);

void onLegionPkChat(const G2C_CHANNEL_FIGHT_CHAT& message) { FireEvent(LEGION_PK_CHAT, message.data); }
ON_SERVER_MESSAGE(G2C_CHANNEL_FIGHT_CHAT, onLegionPkChat);

}  // namespace

std::string ClubSystem::GetUnionFactonName(int legion) const {
  // The empty name lets senderLabel leave the legion out.
  const UnionLegion* ally = findBy(union_, &UnionLegion::id, legion);
  return ally ? ally->name : "";
}

std::string ClubSystem::getPosNameByPos(int post) {
  constexpr const char* JOBS[] = {"LEGION_JOB_LEADER", "LEGION_JOB_OFFICER", "LEGION_JOB_MEMBER"};
  using op = opFactionOfficeOptions;
  // The post is turned into an index, LEADER being 0. This needs the posts from LEADER to MEMBER
  // to be consecutive and in the order of JOBS.
  return post < op::LEADER || post > op::MEMBER ? "" : Localize_cns(JOBS[post - op::LEADER]);
}

std::string ClubSystem::getClubIconImageByType(int icon) {
  return icon >= 1 && icon <= 8 ? "junTuanTB_" + std::to_string(icon) : "";
}

void ClubSystem::receive(const G2C_FACTION_INFO& message) {
  // Stored before the event, so that listeners already find the new state. The other receivers
  // keep the same order.
  info_ = message;
  FireEvent(FACTION_INFO_UPDATE);
}

void ClubSystem::receive(const G2C_FACTION_LIST& message) {
  list_ = message.legions;
  FireEvent(FACTION_LIST_UPDATE);
}

void ClubSystem::receiveMembers(std::vector<PersonRecord> members) {
  members_ = std::move(members);
  FireEvent(GET_CLUB_MENBER_LIST);
}

void ClubSystem::receive(const G2C_CHANNEL_CHALLENGES& message) {
  // Until the first list arrives challengers_ is unset and isChallengeOver says no; afterwards a
  // challenger missing from the list counts as over.
  challengers_ = message.challengers;
  FireEvent(LEGION_CHALLENGES);
}

void ClubSystem::receiveLegionPk(LegionPkInfo info) {
  legionPk_ = std::move(info);
  // Must follow the assignment, since the pointer leads into legionPk_ and is null when myInfo.id
  // is 0.
  noteStay(IN_DUEL, getLegionPkInfo());
  FireEvent(LEGION_PK_INFO);
}
