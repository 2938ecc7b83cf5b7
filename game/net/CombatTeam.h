#pragma once

// Combat teams of three players: 26511 to 26529, and 26611 to 26619 from the server.

#include "game/net/People.h"

struct C2G_COMBATTEAM_CREATE {
  std::string teamName;
  FIELDS(teamName)
};
REGISTER_MESSAGE(C2G_COMBATTEAM_CREATE, 26511, ORDER);

EMPTY_MESSAGE(C2G_COMBATTEAM_QUERY_ALL, 26512);
EMPTY_MESSAGE(C2G_COMBATTEAM_QUERY_MEMBERS, 26513);
EMPTY_MESSAGE(C2G_COMBATTEAM_APPLY_LIST, 26514);

struct C2G_COMBATTEAM_JOIN {
  int32_t teamId = 0;
  FIELDS(teamId)
};
REGISTER_MESSAGE(C2G_COMBATTEAM_JOIN, 26515, ORDER);

struct C2G_COMBATTEAM_DEAL {  // answers somebody who would like to join
  int64_t playerId = 0;
  int32_t result = 0;  // 1: he may
  FIELDS(playerId, result)
};
REGISTER_MESSAGE(C2G_COMBATTEAM_DEAL, 26516, ORDER);

EMPTY_MESSAGE(C2G_COMBATTEAM_QUIT, 26517, ORDER);

struct C2G_COMBATTEAM_ABDICATE {  // in favour of that member
  int64_t playerId = 0;
  FIELDS(playerId)
};
REGISTER_MESSAGE(C2G_COMBATTEAM_ABDICATE, 26518, ORDER);

struct C2G_COMBATTEAM_EXPEL {
  int64_t playerId = 0;
  FIELDS(playerId)
};
REGISTER_MESSAGE(C2G_COMBATTEAM_EXPEL, 26519, ORDER);

struct C2G_COMBATTEAM_INVITE {
  int64_t playerId = 0;
  FIELDS(playerId)
};
REGISTER_MESSAGE(C2G_COMBATTEAM_INVITE, 26520);

struct C2G_COMBATTEAM_DECLINE {  // its invitation
  int32_t teamId = 0;
  FIELDS(teamId)
};
REGISTER_MESSAGE(C2G_COMBATTEAM_DECLINE, 26521, OURS);

struct CombatTeamRecord {
  int32_t teamId = 0, teamMemberCount = 0;
  std::string teamName;
  PersonRecord teamLeader;
  FIELDS(teamId, teamMemberCount, teamName, teamLeader)
};
struct G2C_COMBATTEAM_ALL {
  std::vector<CombatTeamRecord> teamList;
  FIELDS(teamList)
};
REGISTER_MESSAGE(G2C_COMBATTEAM_ALL, 26611);

struct CombatTeamMember : PersonRecord {
  int32_t playerTeamPos = 0;                          // 1: leads
  int32_t jiban = 0;                                  // how close he is to the others
  int32_t playerFactionId = 0, playerFactionPos = 0;  // his legion, and what he is there
  FIELDS(roleId, roleName, body, level, VipLevel, factionName, isOnline, playerTeamPos, jiban, playerFactionId,
         playerFactionPos)
};
struct G2C_COMBATTEAM_MEMBERS {
  std::string teamName;
  std::vector<CombatTeamMember> memberList;  // none when the hero is in no combat team
  FIELDS(teamName, memberList)
};
REGISTER_MESSAGE(G2C_COMBATTEAM_MEMBERS, 26612);

struct G2C_COMBATTEAM_APPLY_LIST {
  std::vector<PersonRecord> applyList;
  FIELDS(applyList)
};
REGISTER_MESSAGE(G2C_COMBATTEAM_APPLY_LIST, 26613);

EMPTY_MESSAGE(G2C_COMBATTEAM_UPDATE, 26614);  // something about the hero's combat team has changed

// A player would like the hero in his combat team. He joins it, or declines.
struct G2C_COMBATTEAM_INVITED {
  int32_t teamId = 0;
  std::string teamName, playerName;
  FIELDS(teamId, teamName, playerName)
};
REGISTER_MESSAGE(G2C_COMBATTEAM_INVITED, 26615);
