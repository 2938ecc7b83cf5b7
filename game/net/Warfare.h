#pragma once

// The tournaments: 32101 to 32149, and 32151 to 32159 from the server. Their questions have a name for each kind: WUDOU
// is the solo one, WUDOUTEAM that of teams, WUDOUSERVER the one across servers.

#include "game/net/PetHealth.h"
#include "launch/framework/net/NetMessage.h"
#include "rules/Warfare.h"

EMPTY_MESSAGE(C2G_WUDOU_QUERY_STAGE, 32101);
EMPTY_MESSAGE(C2G_WUDOU_QUERY_DETAIL, 32102);
EMPTY_MESSAGE(C2G_WUDOU_QUERY_APPLYLIST, 32103);
EMPTY_MESSAGE(C2G_WUDOU_QUERY_PLAYER, 32104);
EMPTY_MESSAGE(C2G_WUDOU_GET_PREPARE, 32105);
EMPTY_MESSAGE(C2G_WUDOU_VIEDOLIST, 32106);
EMPTY_MESSAGE(C2G_WUDOU_RANKLIST, 32107);
EMPTY_MESSAGE(C2G_WUDOU_QUERY_POINT, 32108);
EMPTY_MESSAGE(C2G_WUDOUTEAM_QUERY_STAGE, 32109);
EMPTY_MESSAGE(C2G_WUDOUTEAM_QUERY_DETAIL, 32110);
EMPTY_MESSAGE(C2G_WUDOUTEAM_QUERY_APPLYLIST, 32111);
EMPTY_MESSAGE(C2G_WUDOUTEAM_QUERY_PLAYER, 32112);
EMPTY_MESSAGE(C2G_WUDOUTEAM_GET_PREPARE, 32113);
EMPTY_MESSAGE(C2G_WUDOUTEAM_VIEDOLIST, 32114);
EMPTY_MESSAGE(C2G_WUDOUTEAM_RANKLIST, 32115);
EMPTY_MESSAGE(C2G_WUDOUTEAM_QUERY_POINT, 32116);
EMPTY_MESSAGE(C2G_WUDOUTEAM_QUERY_HPRP, 32117);
EMPTY_MESSAGE(C2G_WUDOUSERVER_QUERY_STAGE, 32118);
EMPTY_MESSAGE(C2G_WUDOUSERVER_QUERY_APPLYLIST, 32119);
EMPTY_MESSAGE(C2G_WUDOUSERVER_GET_PREPARE, 32120);
EMPTY_MESSAGE(C2G_WUDOUSERVER_VIEDOLIST, 32121);
EMPTY_MESSAGE(C2G_WUDOUSERVER_RANKLIST, 32122);
EMPTY_MESSAGE(C2G_WUDOUSERVER_QUERY_POINT, 32123);
EMPTY_MESSAGE(C2G_CENTERSERVER_WUDOU, 32124, DOOR);  // to the server where the best of all fight

// --- what the hero does

struct C2G_WUDOU_APPLY {
  int32_t isApply = 0;  // 0 signs up, 1 withdraws
  FIELDS(isApply)
};
REGISTER_MESSAGE(C2G_WUDOU_APPLY, 32125);

struct C2G_WUDOUTEAM_APPLY {
  int32_t isApply = 0;  // 0 signs up, 1 withdraws
  FIELDS(isApply)
};
REGISTER_MESSAGE(C2G_WUDOUTEAM_APPLY, 32126);

struct C2G_WUDOU_BET_PLAYER {
  int64_t roleId = 0;
  FIELDS(roleId)
};
REGISTER_MESSAGE(C2G_WUDOU_BET_PLAYER, 32127, ORDER);

struct C2G_WUDOUTEAM_BET_PLAYER {
  int64_t roleId = 0;
  FIELDS(roleId)
};
REGISTER_MESSAGE(C2G_WUDOUTEAM_BET_PLAYER, 32128, ORDER);

struct C2G_WUDOUSERVER_BET_PLAYER {
  int64_t roleId = 0;
  FIELDS(roleId)
};
REGISTER_MESSAGE(C2G_WUDOUSERVER_BET_PLAYER, 32129, ORDER);

struct WarfarePet {
  int32_t place = 0, entry = 0;  // from 1 on; nobody stands in the places that are left out
  FIELDS(place, entry)
};
struct C2G_WUDOU_SET_READY {
  std::vector<WarfarePet> queue;
  FIELDS(queue)
};
REGISTER_MESSAGE(C2G_WUDOU_SET_READY, 32130);

struct C2G_WUDOUSERVER_SET_READY {
  std::vector<WarfarePet> queue;
  FIELDS(queue)
};
REGISTER_MESSAGE(C2G_WUDOUSERVER_SET_READY, 32131);

struct C2G_WUDOUTEAM_SET_READY {
  int32_t ready = 0;
  FIELDS(ready)
};
REGISTER_MESSAGE(C2G_WUDOUTEAM_SET_READY, 32132);

// Whether the hero takes part with that captain.
struct C2G_WUDOUTEAM_CONSENT {
  int64_t captain = 0;
  bool agrees = false;
  FIELDS(captain, agrees)
};
REGISTER_MESSAGE(C2G_WUDOUTEAM_CONSENT, 40019, OURS);

// --- what the server tells

// The captain of the hero's team would like to sign it up.
struct G2C_WUDOUTEAM_CONSENT {
  int64_t captain = 0;
  std::string name;
  FIELDS(captain, name)
};
REGISTER_MESSAGE(G2C_WUDOUTEAM_CONSENT, 40020);

struct WarfareMember {
  int64_t id = 0;
  std::string name;
  int32_t body = 0, level = 1, vip = 0;
  FIELDS(id, name, body, level, vip)
};
// One who fights, or a team.
struct WarfareSide {
  int64_t id = 0;     // of its first member; 0: nobody
  int32_t index = 0;  // its place in the list
  int64_t force = 0;
  std::string server;
  std::vector<WarfareMember> members;
  FIELDS(id, index, force, server, members)
};

struct G2C_WUDOU_DETAIL {
  WarfareKind kind = WARFARE_SOLO;
  WarfareState state;
  int32_t applyCount = 0;
  bool isApply = false, isFailWar = false;  // the hero has signed up; he is out
  bool isInvited = false;                   // to the one across servers
  int64_t start = 0;                        // of the first game
  WarfareSide champion;                     // of the last one
  FIELDS(kind, state, applyCount, isApply, isFailWar, isInvited, start, champion)
};
REGISTER_MESSAGE(G2C_WUDOU_DETAIL, 32151);

enum WarfareList : int { WARFARE_APPLIED, WARFARE_FAVOURITES, WARFARE_RANKS };
struct G2C_WUDOU_LIST {
  WarfareKind kind = WARFARE_SOLO;
  WarfareList list = WARFARE_APPLIED;
  std::vector<WarfareSide> sides;
  int64_t betPlayerId = 0;  // on whom the hero has bet
  FIELDS(kind, list, sides, betPlayerId)
};
REGISTER_MESSAGE(G2C_WUDOU_LIST, 32152);

struct WarfareFight {
  int32_t round = 0;
  int32_t vs = 0;  // which game of a match of several; 0: there was one
  WarfareSide left, right;
  bool leftWon = false;
  int64_t ownerId = 0;  // of its record; 0: all may watch it
  int32_t videoId = 0;
  FIELDS(round, vs, left, right, leftWon, ownerId, videoId)
};
struct G2C_WUDOU_VIEDOLIST {
  WarfareKind kind = WARFARE_SOLO;
  std::vector<WarfareFight> fights;  // the first one first
  FIELDS(kind, fights)
};
REGISTER_MESSAGE(G2C_WUDOU_VIEDOLIST, 32153);

// The match that the hero waits for.
struct G2C_WUDOU_PREPARE {
  WarfareKind kind = WARFARE_SOLO;
  bool isWait = false;  // he can get ready until the time below
  int64_t leftTime = 0;
  int32_t matchRound = 0;
  WarfareSide self, target;  // the second without an id: nobody yet
  bool isReady = false, targetReady = false;
  int32_t myWinCount = 0, emWinCount = 0;
  std::vector<int32_t> queue;
  std::vector<PetHealth> tears;
  FIELDS(kind, isWait, leftTime, matchRound, self, target, isReady, targetReady, myWinCount, emWinCount, queue, tears)
};
REGISTER_MESSAGE(G2C_WUDOU_PREPARE, 32154);

struct G2C_WUDOU_POINT {
  WarfareKind kind = WARFARE_SOLO;
  int32_t points = 0;
  FIELDS(kind, points)
};
REGISTER_MESSAGE(G2C_WUDOU_POINT, 32155);

struct G2C_CENTERSERVER_WUDOU {
  std::string address;  // empty: the hero's own server plays host
  int32_t port = 0;
  FIELDS(address, port)
};
REGISTER_MESSAGE(G2C_CENTERSERVER_WUDOU, 32156);
