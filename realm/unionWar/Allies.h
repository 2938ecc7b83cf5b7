#pragma once

#include "realm/unionWar/UnionWar.h"

namespace realm {

// What a hero finds of the war, at home or across servers.
UnionWar& unionWarOf(Session& session, bool global);
UnionSide* unionSideOf(Session& session, bool global);  // his own; nothing: it is not in this round
UnionSide* unionEnemyOf(Session& session, bool global);
bool hasFoughtForAnother(Session& session, bool global);  // before he came to this one: he does not go on for it
std::vector<UnionBanner> bannersOf(const std::vector<int32_t>& legions);
void sendUnionWar(Session& session, bool global);
bool waitsInLobby(Session& session, bool global);
engine::Value& warRecord(Session& session, const char* name);  // since when or until when, as his client knows it
bool rests(Session& session);                                  // after a defeat

// --- the tools that help
void supply(Session& session, const UnionWar& war);     // once in each war
void useTool(Session& session, bool global, int item);  // across servers by its index
bool isHelpedBy(Session& session, std::string_view buff);
void strengthen(Session& session, BattleRecord& record, fightSide side = FIGHT_LEFT);
void endHelp(Session& session);
void tellTools(Session& session, G2C_UNION_WAR& message);

// --- the champions
void setMember(Session& session, const C2G_UNION_WAR& message);
void setStatus(Session& session, bool global, bool ready);
void decline(Session& session, bool global);
void fightAsChampion(Session& session, bool global);  // when his time has come

// --- how the war stands
void sendFlags(Session& session, bool global);
void sendScores(Session& session, bool global, bool both, int tab);
void sendGame(Session& session);
bool mayPraise(Session& session);  // the champion across servers, once
void sendTree(Session& session);
void sendWinner(Session& session);
void praise(Session& session);

}  // namespace realm
