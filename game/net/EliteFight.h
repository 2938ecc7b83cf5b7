#pragma once

// The elite fights of the legions: 30021 to 30039, and 30071 to 30089 from the server. `global` is the one across
// servers.

#include "launch/framework/net/NetMessage.h"
#include "rules/EliteFight.h"

enum EliteAsk : int {
  ELITE_FIGHTERS = 1,  // of the hero's legion
  ELITE_STATE,
  ELITE_APPLY,  // for his legion
  ELITE_ENTER,
  ELITE_LEAVE,
  ELITE_CHEER,    // for the fighter at place `value`
  ELITE_HIMSELF,  // the hero as a fighter
  ELITE_SPY,      // so many pets of his opponent
  ELITE_DUELS,
};
struct C2G_ELITE_ASK {
  bool global = false;
  EliteAsk ask = ELITE_STATE;
  int32_t value = 0;
  FIELDS(global, ask, value)
  bool isDoor() const { return ask == ELITE_APPLY || ask == ELITE_ENTER || ask == ELITE_CHEER || ask == ELITE_SPY; }
};
REGISTER_MESSAGE(C2G_ELITE_ASK, 30021, OURS);

struct C2G_ELITE_CHOOSE {
  bool global = false;
  int32_t pos = 0;
  int64_t id = 0;  // 0: nobody stands there any more
  FIELDS(global, pos, id)
};
REGISTER_MESSAGE(C2G_ELITE_CHOOSE, 30022, ORDER | OURS);

// Who stood at that place when the player looked at it; 0: nobody. It comes right before his choice, for somebody else
// may have taken the place since.
struct C2G_ELITE_SEEN {
  bool global = false;
  int32_t pos = 0;
  int64_t id = 0;
  FIELDS(global, pos, id)
};
REGISTER_MESSAGE(C2G_ELITE_SEEN, 30029, OURS);

// The eighteen pets that the hero takes along.
struct C2G_ELITE_PETS {
  bool global = false;
  std::vector<int32_t> pets;
  FIELDS(global, pets)
};
REGISTER_MESSAGE(C2G_ELITE_PETS, 30023, OURS);

struct C2G_ELITE_LINEUP {
  bool global = false;
  std::vector<int32_t> pets;  // by place
  bool sure = false;
  FIELDS(global, pets, sure)
};
REGISTER_MESSAGE(C2G_ELITE_LINEUP, 30024, OURS);

struct C2G_ELITE_BUFFS {
  bool global = false;
  std::vector<int32_t> buffs;  // by place, 0 for none
  FIELDS(global, buffs)
};
REGISTER_MESSAGE(C2G_ELITE_BUFFS, 30025, OURS);

struct EliteFighterRecord {
  int32_t pos = 0;
  int64_t id = 0;
  std::string name;
  int32_t body = 0, count = 0;  // count: of cheers
  FIELDS(pos, id, name, body, count)
};
struct G2C_ELITE_FIGHTERS {
  bool global = false;
  std::vector<EliteFighterRecord> fighters;
  FIELDS(global, fighters)
};
REGISTER_MESSAGE(G2C_ELITE_FIGHTERS, 30071);

struct G2C_ELITE_STATE {
  bool global = false;
  EliteState state;
  FIELDS(global, state)
};
REGISTER_MESSAGE(G2C_ELITE_STATE, 30072);

// What is already done for the coming fight, so that the hero's windows do not ask for it again.
struct G2C_ELITE_DONE {
  bool global = false;
  bool comes = false;    // the hero's legion is signed up
  bool cheered = false;  // he has cheered
  FIELDS(global, comes, cheered)
};
REGISTER_MESSAGE(G2C_ELITE_DONE, 30077);

struct G2C_ELITE_OUT {
  bool global = false;
  bool out = false;  // the fight goes on without the hero's legion
  FIELDS(global, out)
};
REGISTER_MESSAGE(G2C_ELITE_OUT, 30078, OURS);

enum EliteAnswer : int { ELITE_CHOSEN = 1, ELITE_ENTERED, ELITE_LEFT, ELITE_REFUSED };
struct G2C_ELITE_ANSWER {
  bool global = false;
  EliteAnswer answer = ELITE_REFUSED;
  FIELDS(global, answer)
};
REGISTER_MESSAGE(G2C_ELITE_ANSWER, 30073);

struct G2C_ELITE_HIMSELF {
  bool global = false;
  std::vector<int32_t> pets, used, lineup, buffs;  // the eighteen; those that have fought; by place
  int32_t cheers = 0;
  std::vector<int32_t> enemy;  // the opponent's eighteen by place, 0 for those that nobody has spied out
  FIELDS(global, pets, used, lineup, buffs, cheers, enemy)
};
REGISTER_MESSAGE(G2C_ELITE_HIMSELF, 30074);

struct EliteDuelist {
  int32_t pos = 0;
  int64_t id = 0;
  std::string name;
  int32_t body = 0;
  bool sure = false, ready = false;
  std::vector<int32_t> warRecord;  // of the three battles: 1 won, 2 lost
  FIELDS(pos, id, name, body, sure, ready, warRecord)
};
struct G2C_ELITE_DUELS {
  bool global = false;
  std::vector<EliteDuelist> left, right;  // the hero's legion, and the other one
  FIELDS(global, left, right)
};
REGISTER_MESSAGE(G2C_ELITE_DUELS, 30075);

EMPTY_MESSAGE(C2G_FACTIONELITEWAR_GET_SCORE, 30026);
EMPTY_MESSAGE(C2G_FACELITESERVER_GET_SCORE, 30027);
EMPTY_MESSAGE(C2G_FACTION_BUILD_POINT, 30028);  // what a purchase has left of them
struct G2C_ELITE_SCORE {                        // the same points for both
  int32_t points = 0;
  FIELDS(points)
};
REGISTER_MESSAGE(G2C_ELITE_SCORE, 30076);

// --- across servers

enum EliteServerStage : int { STAGEEX_NONE, STAGEEX_APPLY, STAGEEX_GAMESTART };
EMPTY_MESSAGE(C2G_FACELITESERVER_QUERY_STAGEEX, 30031);
struct G2C_FACELITESERVER_QUERY_STAGEEX {
  int32_t isOpen = 0;
  EliteServerStage stageex = STAGEEX_NONE;
  int64_t startTime = 0;
  FIELDS(isOpen, stageex, startTime)
};
REGISTER_MESSAGE(G2C_FACELITESERVER_QUERY_STAGEEX, 30081);

EMPTY_MESSAGE(C2G_FACELITESERVER_SERVERINFO, 30032, DOOR);
struct G2C_FACELITESERVER_SERVERINFO {
  std::string address;  // empty: the hero's own server plays host
  int32_t port = 0;
  FIELDS(address, port)
};
REGISTER_MESSAGE(G2C_FACELITESERVER_SERVERINFO, 30082);

EMPTY_MESSAGE(C2G_FACELITESERVER_APPLY_LIST, 30033);
struct EliteLegion {
  std::string legionIName, server;
  int32_t serverId = 0, legionId = 0, legionILogo = 0;
  FIELDS(legionIName, server, serverId, legionId, legionILogo)
};
struct G2C_FACELITESERVER_APPLY_LIST {
  std::vector<EliteLegion> legions;
  FIELDS(legions)
};
REGISTER_MESSAGE(G2C_FACELITESERVER_APPLY_LIST, 30083);
