#pragma once

// The relic mines: 34101 to 34119, and 34151 to 34169 from the server.

#include "launch/framework/net/NetMessage.h"
#include "rules/RelicMine.h"

struct RelicMineRecord {
  struct Holder {
    int64_t roleId = 0;
    std::string name;  // empty: monsters are there
    int32_t level = 1, factionId = 0;
    std::string factionName;
    int32_t factionBuff = 0;  // what his legion adds to the defence, in percent
    int32_t force = 0, body = 0;
    FIELDS(roleId, name, level, factionId, factionName, factionBuff, force, body)
  };
  struct Defender {  // a companion who helps him
    std::string name;
    int32_t body = 0, force = 0;
    std::vector<int32_t> queue;
    FIELDS(name, body, force, queue)
  };
  struct Box {  // something turns up at that time
    int32_t entry = 0;
    int64_t time = 0;
    FIELDS(entry, time)
  };
  RelicPlace place;
  opRelicMineType relicType = opRelicMineType::Small;
  Holder playerInfo;
  int32_t produceType = 1;
  Prize produce;  // so far
  int64_t occupationTime = 0;
  Box prizeInfo;
  int32_t lockState = 0;  // above 0: somebody fights for it
  std::vector<int32_t> defenceQueue;
  std::vector<Defender> teamDefendList;
  FIELDS(place, relicType, playerInfo, produceType, produce, occupationTime, prizeInfo, lockState, defenceQueue,
         teamDefendList)

  bool isHeld() const { return !playerInfo.name.empty(); }
};

struct C2G_RELIC_MINE_AREA {
  int32_t relicAreaID = 1;
  FIELDS(relicAreaID)
};
REGISTER_MESSAGE(C2G_RELIC_MINE_AREA, 34101, OURS);
struct G2C_RELIC_MINE_AREA {
  int32_t relicAreaID = 1;
  std::vector<RelicMineRecord> mines;
  FIELDS(relicAreaID, mines)
};
REGISTER_MESSAGE(G2C_RELIC_MINE_AREA, 34151);

struct C2G_RELIC_MINE_INFO {
  RelicPlace place;
  FIELDS(place)
};
REGISTER_MESSAGE(C2G_RELIC_MINE_INFO, 34102, OURS);
struct C2G_RELIC_MINE_PLAYER {  // the mine that a player holds
  int64_t roleId = 0;
  FIELDS(roleId)
};
REGISTER_MESSAGE(C2G_RELIC_MINE_PLAYER, 34103, DOOR | OURS);
struct G2C_RELIC_MINE_INFO {
  RelicMineRecord mine;
  bool isSought = false;  // the player waits to see it
  FIELDS(mine, isSought)
};
REGISTER_MESSAGE(G2C_RELIC_MINE_INFO, 34152);

// The thief whom the hero would chase from that mine for a friend who has called him: the mine will not be the hero's.
// 0: nobody has called him there.
struct G2C_RELIC_MINE_CALLED {
  RelicPlace place;
  int64_t thief = 0;
  FIELDS(place, thief)
};
REGISTER_MESSAGE(G2C_RELIC_MINE_CALLED, 34158, OURS);

struct G2C_RELIC_MINE_MY {
  RelicPlace place;  // of relicAreaID 0: the hero holds none
  FIELDS(place)
};
REGISTER_MESSAGE(G2C_RELIC_MINE_MY, 34153);

struct C2G_RELIC_MINE_FIGHT {
  RelicPlace place;
  // Whose lineups fight, in their order: 0 the hero's own, 1 that of the companion with the larger number, 2 the
  // other's.
  std::vector<int32_t> fightList;
  int32_t produceType = 1;
  FIELDS(place, fightList, produceType)
};
REGISTER_MESSAGE(C2G_RELIC_MINE_FIGHT, 34104, ORDER | DOOR | OURS);

struct C2G_RELIC_MINE_LEAVE {
  RelicPlace place;
  FIELDS(place)
};
REGISTER_MESSAGE(C2G_RELIC_MINE_LEAVE, 34105, ORDER);

EMPTY_MESSAGE(C2G_RELIC_MINE_DEFENCE, 34106, OURS);  // the lineups of the hero's companions
struct RelicQueue {
  int64_t roleId = 0;
  std::vector<int32_t> queue;
  int32_t force = 0;
  FIELDS(roleId, queue, force)
};
struct G2C_RELIC_MINE_DEFENCE {
  std::vector<RelicQueue> list;
  FIELDS(list)
};
REGISTER_MESSAGE(G2C_RELIC_MINE_DEFENCE, 34154);

struct C2G_RELIC_MINE_HELP {  // calls somebody against whoever holds that mine
  int64_t roleId = 0;
  RelicPlace place;
  FIELDS(roleId, place)
};
REGISTER_MESSAGE(C2G_RELIC_MINE_HELP, 34107, OURS);

struct C2G_RELIC_MINE_RANK {
  int32_t tab = 1;  // by what is produced
  FIELDS(tab)
};
REGISTER_MESSAGE(C2G_RELIC_MINE_RANK, 34108, OURS);
struct RelicRank {
  int64_t plrId = 0;
  std::string name;
  int32_t level = 1, body = 0;
  std::string factName;
  Prize produce;
  FIELDS(plrId, name, level, body, factName, produce)
};
struct G2C_RELIC_MINE_RANK {
  int32_t tab = 1;
  std::vector<RelicRank> list;
  FIELDS(tab, list)
};
REGISTER_MESSAGE(G2C_RELIC_MINE_RANK, 34155);

EMPTY_MESSAGE(C2G_RELIC_MINE_FACT_TIME, 34109);
struct G2C_RELIC_MINE_FACT_TIME {
  int64_t seconds = 0;  // that the hero's legion has held mines this week
  FIELDS(seconds)
};
REGISTER_MESSAGE(G2C_RELIC_MINE_FACT_TIME, 34156);

EMPTY_MESSAGE(C2G_RELIC_MINE_FACT_TIME_INFO, 34110);
struct RelicHolder {
  int64_t id = 0;
  std::string name;
  int32_t level = 1, body = 0;
  int64_t relicTime = 0;
  FIELDS(id, name, level, body, relicTime)
};
struct G2C_RELIC_MINE_FACT_TIME_INFO {
  std::vector<RelicHolder> list;
  FIELDS(list)
};
REGISTER_MESSAGE(G2C_RELIC_MINE_FACT_TIME_INFO, 34157);
