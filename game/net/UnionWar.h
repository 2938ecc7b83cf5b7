#pragma once

// The war of the alliances: 30201, and 30251 to 30259 from the server. `global` is the one across servers.

#include "game/net/LegionWar.h"
#include "rules/UnionWar.h"

enum class UnionWarAsk {
  Status,  // how it stands for the hero's alliance
  Apply,   // for his legion
  Lobby,   // the same as Status, to go in
  Stop,    // he has left the lobby
  EnterMap,
  Leave,      // the map
  UseItem,    // value; at home also the id of the one in the bag
  Flags,      // that still stand
  OwnScores,  // value 1: of his legion, 2: of his alliance
  Scores,     // value 1: of his side, 2: of the other one
  SetMember,  // id fights in the place `value`
  SetStatus,  // value 1: the champion is ready
  LeaveSuper,
  Game,    // how far the war across servers is
  Server,  // where it is held
  Tree,
  Winner,
  Praise,
};
struct C2G_UNION_WAR {
  bool global = false;
  UnionWarAsk ask = UnionWarAsk::Status;
  int32_t value = 0;
  int64_t id = 0;
  FIELDS(global, ask, value, id)
  bool isDoor() const {
    return ask == UnionWarAsk::Lobby || ask == UnionWarAsk::EnterMap || ask == UnionWarAsk::Server;
  }
};
REGISTER_MESSAGE(C2G_UNION_WAR, 30201, OURS);

struct UnionBanner {
  int32_t id = 0, logo = 0;
  std::string name;
  FIELDS(id, logo, name)
};
struct UnionChampion {
  int32_t pos = 0;  // 1 to 3
  int64_t id = 0;
  std::string name;
  int32_t body = 0, level = 0;
  int32_t status = 0;  // 1: ready
  int32_t score = 0;   // above 0: he has won his fight
  FIELDS(pos, id, name, body, level, status, score)
};
struct UsedTool {
  int32_t index = 0, count = 0;
  FIELDS(index, count)
};
struct G2C_UNION_WAR {
  bool global = false, inside = false;  // inside: the hero stands on the map
  bool waits = false;                   // he is in the lobby
  UnionWarState state;
  std::vector<UnionBanner> myUnion, enemyUnion;
  int32_t myUnionScore = 0, enemyUnionScore = 0, myScore = 0;
  std::vector<UnionChampion> champions, enemies;  // the others show themselves when all is over
  int32_t room = 0;                               // the part of the map where he is
  int32_t buff = 0;                               // the row of the item that works
  int64_t buffEnd = 0;
  std::vector<UsedTool> used;  // across servers
  bool comes = false;          // the hero's legion will be in the next one
  int32_t end = 0;             // when all is over: a UnionWarEnd of his alliance
  FIELDS(global, inside, waits, state, myUnion, enemyUnion, myUnionScore, enemyUnionScore, myScore, champions, enemies,
         room, buff, buffEnd, used, comes, end)
};
REGISTER_MESSAGE(G2C_UNION_WAR, 30251);

struct UnionFlags {
  int32_t room = 0, flag_count = 0, fight_flag_count = 0;  // the second kind is guarded
  FIELDS(room, flag_count, fight_flag_count)
};
struct G2C_UNION_WAR_FLAGS {
  bool global = false;
  std::vector<UnionFlags> flags;
  FIELDS(global, flags)
};
REGISTER_MESSAGE(G2C_UNION_WAR_FLAGS, 30252);

struct G2C_UNION_WAR_SCORES {
  bool global = false, both = false;  // the answer to Scores, else to OwnScores
  int32_t tab = 1;
  std::vector<WarScore> list;
  int32_t myTotalScore = 0, enemyTotalScore = 0;
  FIELDS(global, both, tab, list, myTotalScore, enemyTotalScore)
};
REGISTER_MESSAGE(G2C_UNION_WAR_SCORES, 30253);

struct G2C_UNION_WAR_GAME {
  int32_t activityStage = 0;  // 5 to 2: the rounds of the war across servers; 0: it has not begun
  // When the war at home has decided who takes part, and when the one across servers begins.
  int64_t normalTime = 0, superTime = 0;
  bool praise = false;  // there is a winner whom the hero has not praised yet
  FIELDS(activityStage, normalTime, superTime, praise)
};
REGISTER_MESSAGE(G2C_UNION_WAR_GAME, 30254);

struct G2C_UNION_WAR_OUT {
  bool out = false;  // the war across servers goes on without the hero
  FIELDS(out)
};
REGISTER_MESSAGE(G2C_UNION_WAR_OUT, 30258, OURS);

struct G2C_UNION_WAR_BOUND {
  bool bound = false;  // the hero has fought for another alliance in the war at home, and waits until it is over
  FIELDS(bound)
};
REGISTER_MESSAGE(G2C_UNION_WAR_BOUND, 30259, OURS);

struct G2C_UNION_WAR_SERVER {
  std::string address;  // empty: the hero's own server plays host
  int32_t port = 0;
  FIELDS(address, port)
};
REGISTER_MESSAGE(G2C_UNION_WAR_SERVER, 30255);

// A place of the tree, where level 1 is the champion, and place k of n meets place k + n/2.
struct UnionPlace {
  int32_t deep = 0, index = 0;
  std::string serverName;
  std::vector<UnionBanner> memberList;
  FIELDS(deep, index, serverName, memberList)
};
struct G2C_UNION_WAR_TREE {
  std::vector<UnionPlace> places;
  FIELDS(places)
};
REGISTER_MESSAGE(G2C_UNION_WAR_TREE, 30256);

struct UnionWinner {
  std::string legion;
  int32_t body = 0;  // of its leader
  std::string name;
  FIELDS(legion, body, name)
};
struct G2C_UNION_WAR_WINNER {
  std::vector<UnionWinner> legions;
  FIELDS(legions)
};
REGISTER_MESSAGE(G2C_UNION_WAR_WINNER, 30257);
