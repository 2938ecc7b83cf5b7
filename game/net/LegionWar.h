#pragma once

// The war of the legions: 30101 to 30109, and 30151 to 30159 from the server. `global` is the one across servers.

#include "launch/framework/net/NetMessage.h"
#include "rules/LegionWar.h"

enum LegionWarAsk : int {
  WAR_READY = 1,  // how it stands for the hero's legion
  WAR_SIGN_UP,
  WAR_ENTER,  // the map of the battle
  WAR_REVIVE,
  WAR_SCORES,         // of the battle
  WAR_LEGION_SCORES,  // of the hero's legion in all battles; across servers, of everybody
  WAR_LEGIONS,        // that take part
  WAR_TREE,
  WAR_FLAG,  // for the champion
};
struct C2G_FACTIONWAR {
  bool global = false;
  LegionWarAsk ask = WAR_READY;
  FIELDS(global, ask)
  bool isDoor() const { return ask == WAR_SIGN_UP || ask == WAR_ENTER || ask == WAR_REVIVE || ask == WAR_FLAG; }
};
REGISTER_MESSAGE(C2G_FACTIONWAR, 30101, OURS);

// The wait for a battle has run out: asks how it stands now.
EMPTY_MESSAGE(C2G_FACTIONWAR_QUEUE_READY, 30102);
EMPTY_MESSAGE(C2G_FACTIONWARSERVER_QUEUE_READY, 30103);

// Asks about the war across servers: how far it is, where its battles are, and who has met whom.
EMPTY_MESSAGE(C2G_FACTIONWARSERVER_QUERY_STAGEEX, 30104);
EMPTY_MESSAGE(C2G_FACTIONWARSERVER_SERVERINFO, 30105, DOOR);
EMPTY_MESSAGE(C2G_FACTIONWARSERVER_MATCHTREE, 30106);

struct WarLegion {
  int32_t id = 0, icon = 0;                         // 0: nobody holds this place
  int32_t memberCount = 0, score = 0, winType = 0;  // winType 1: has won already
  std::string name;
  FIELDS(id, icon, memberCount, score, winType, name)
};
struct G2C_FACTIONWAR_READY {
  bool global = false, inside = false;  // inside: the hero stands on the map of the battle
  bool joins = false;                   // his legion comes, or is still in it
  bool flag = false;                    // it is the champion, and he may raise its flag
  int32_t flags = 0;                    // that its members have raised
  WarState state;
  WarLegion myLegionInfo, otherLegionInfo;
  int64_t seniorTime = 0, waitUntil = 0;  // points count twice until then; the hero gets up again
  int64_t start = 0;                      // of the first round
  FIELDS(global, inside, joins, flag, flags, state, myLegionInfo, otherLegionInfo, seniorTime, waitUntil, start)
};
REGISTER_MESSAGE(G2C_FACTIONWAR_READY, 30151);

struct WarScore {
  int64_t id = 0;
  std::string name;
  int32_t body = 0, level = 0, score = 0;
  FIELDS(id, name, body, level, score)
};
struct G2C_FACTIONWAR_SCORES {
  bool global = false;
  std::vector<WarScore> myLegionScoresList, otherLegionScoresList;  // the best first
  FIELDS(global, myLegionScoresList, otherLegionScoresList)
};
REGISTER_MESSAGE(G2C_FACTIONWAR_SCORES, 30152);

struct G2C_FACTIONWAR_LEGION_SCORES {
  bool global = false;
  std::vector<WarScore> list;  // the best first
  FIELDS(global, list)
};
REGISTER_MESSAGE(G2C_FACTIONWAR_LEGION_SCORES, 30153);

struct WarApplicant {
  std::string name;
  int32_t icon = 0;
  int64_t force = 0;
  FIELDS(name, icon, force)
};
struct G2C_FACTIONWAR_LEGIONS {
  std::vector<WarApplicant> list;  // the strongest first
  FIELDS(list)
};
REGISTER_MESSAGE(G2C_FACTIONWAR_LEGIONS, 30154);

// A place of the tree, where level 1 is the champion, and place k of n meets place k + n/2.
struct WarPlace {
  int32_t deep = 0, index = 0, legionId = 0, legionIcon = 0;
  std::string legionName, sName;
  FIELDS(deep, index, legionId, legionIcon, legionName, sName)
};
struct G2C_FACTIONWAR_TREE {
  bool global = false;
  std::vector<WarPlace> places;
  FIELDS(global, places)
};
REGISTER_MESSAGE(G2C_FACTIONWAR_TREE, 30155);

struct G2C_FACTIONWAR_SERVER {
  std::string address;  // empty: the hero's own server plays host
  int32_t port = 0;
  FIELDS(address, port)
};
REGISTER_MESSAGE(G2C_FACTIONWAR_SERVER, 30156);
