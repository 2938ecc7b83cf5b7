#pragma once

// The map of the nation war: its points, and who marches where. Numbers: 14101 to 14149, and 14151 to 14199 from the
// server.

#include "launch/framework/net/NetMessage.h"
#include "rules/NationMap.h"

enum class NationAsk : int32_t {
  Server = 1,  // where the war is held
  Player,      // the hero's record
  Page,        // who holds what on a page of the world, which is `point.a`, or in the city
  Point,
  City,         // of the server `point.a`
  MyPoints,     // with the strongholds
  MassAttacks,  // that others may join
  Queues,       // of the hero
  Rank,         // the best of all servers
  Collect,      // what his point has made
  Build,
  Remove,    // a stronghold there
  Recall,    // his queue that stands there
  TurnBack,  // his march `uid`
  Cost,      // of a march there from his city
};
struct C2G_GUOZHAN_ASK {
  NationAsk ask = NationAsk::Player;
  WarPoint point;
  int64_t uid = 0;
  FIELDS(ask, point, uid)
  bool isDoor() const { return ask == NationAsk::Server || (ask >= NationAsk::Collect && ask <= NationAsk::TurnBack); }
};
REGISTER_MESSAGE(C2G_GUOZHAN_ASK, 14101, OURS);

EMPTY_MESSAGE(C2G_GUOZHAN_BUY_POINT, 14102, ORDER);
EMPTY_MESSAGE(C2G_GUOZHAN_QUERY_GOLD, 14103);

struct C2G_GUOZHAN_FIGHT {
  WarPoint aim;
  NationAttack fightTime = ATTACK_NOW;
  WarOrder order;
  bool isChange = true;   // the queue stays there when it has won
  bool isChange1 = true;  // and plunders, which it may do some times a day
  bool isChange2 = true;  // always; both sides read the report in any case
  FIELDS(aim, fightTime, order, isChange, isChange1, isChange2)
};
REGISTER_MESSAGE(C2G_GUOZHAN_FIGHT, 14104, ORDER | OURS);

// The queue that stands in a stronghold marches on.
struct C2G_GUOZHAN_STRONG_FIGHT {
  WarPoint start, aim;
  FIELDS(start, aim)
};
REGISTER_MESSAGE(C2G_GUOZHAN_STRONG_FIGHT, 14105, ORDER | OURS);

struct C2G_GUOZHAN_ASSIST_DEFENCE {
  WarPoint aim;
  WarOrder order;
  FIELDS(aim, order)
};
REGISTER_MESSAGE(C2G_GUOZHAN_ASSIST_DEFENCE, 14106, ORDER | OURS);
struct C2G_GUOZHAN_ASSIST_ATTACK {
  int64_t uid = 0;  // of a mass attack
  WarOrder order;
  FIELDS(uid, order)
};
REGISTER_MESSAGE(C2G_GUOZHAN_ASSIST_ATTACK, 14107, ORDER | OURS);
struct C2G_GUOZHAN_ADD_SOLDIER {  // to the hero's queue that stands there
  WarPoint point;
  int32_t count = 0;
  FIELDS(point, count)
};
REGISTER_MESSAGE(C2G_GUOZHAN_ADD_SOLDIER, 14108, ORDER | OURS);

struct G2C_GUOZHAN_SERVER {
  std::string address;  // empty: the hero's own server plays host
  int32_t port = 0;
  FIELDS(address, port)
};
REGISTER_MESSAGE(G2C_GUOZHAN_SERVER, 14151);

struct G2C_GUOZHAN_PLAYER {
  int32_t moveValue = 0;
  int64_t lastUpdateTime = 0;                       // when it last grew by one
  int32_t allResource = 0, getResource = 0;         // that waits at his points; that they make in an hour
  int32_t cityShare = 0;                            // that the city gives him each midnight
  int32_t city_x = 0, city_y = 0;                   // his own city
  int32_t factionID = 0, serverID = 0;              // his legion and his server
  int32_t cityFightCount = 0, worldFightCount = 0;  // how often he may still plunder today
  FIELDS(moveValue, lastUpdateTime, allResource, getResource, cityShare, city_x, city_y, factionID, serverID,
         cityFightCount, worldFightCount)

  WarPoint city() const { return {WORLD_POINT, city_x, city_y}; }
};
REGISTER_MESSAGE(G2C_GUOZHAN_PLAYER, 14152);

struct NationStronghold {
  int32_t column = 0, row = 0;
  int32_t value = 0;  // 1: it is being built, 2: it stands
  FIELDS(column, row, value)
  bool operator==(const NationStronghold&) const = default;
};
struct G2C_GUOZHAN_PAGE {
  int32_t page = 0;            // 0: the city
  std::vector<int32_t> sides;  // of each cell, row by row, as NationSides has it
  std::vector<NationStronghold> strongPointList;
  FIELDS(page, sides, strongPointList)
  bool operator==(const G2C_GUOZHAN_PAGE&) const = default;
};
REGISTER_MESSAGE(G2C_GUOZHAN_PAGE, 14153);

struct G2C_GUOZHAN_POINT {
  static constexpr int64_t NO_STRONGHOLD = 0, BUILT = 1;  // or the time at which it is done
  WarPoint point;
  int64_t id = 0;  // who holds it; 0: nobody
  int32_t factionID = 0, serverID = 0;
  int32_t totalResource = 0;              // that nobody has fetched yet
  bool cz_buff = false, gw_buff = false;  // a stronghold beside it guards it; the king's peace makes it rich
  std::vector<WarQueue> helpList;         // whoever defends it, its owner first, also without a queue
  int64_t strongPointInfo = NO_STRONGHOLD;
  int64_t peace = 0;  // nobody attacks it before that time
  FIELDS(point, id, factionID, serverID, totalResource, cz_buff, gw_buff, helpList, strongPointInfo, peace)
};
REGISTER_MESSAGE(G2C_GUOZHAN_POINT, 14154);

struct G2C_GUOZHAN_CITY {
  int32_t serverID = 0, resource = 0;
  WarQueue king;  // id 0: nobody is
  FIELDS(serverID, resource, king)
};
REGISTER_MESSAGE(G2C_GUOZHAN_CITY, 14155);

// A queue of the hero's that stands somewhere, or a point of his without one.
struct NationStation {
  WarPoint pointInfo;
  std::vector<int32_t> queueInfo;  // its pets
  bool isOwn = false;              // the point is the hero's
  bool isStronghold = false;       // a finished one of his
  FIELDS(pointInfo, queueInfo, isOwn, isStronghold)
};
struct G2C_GUOZHAN_MY_POINTS {
  std::vector<NationStation> points;  // those of the city first
  FIELDS(points)
};
REGISTER_MESSAGE(G2C_GUOZHAN_MY_POINTS, 14156);

enum NationMarchType : int32_t { MARCH_ATTACK = 1, MARCH_HELP, MARCH_HOME, MARCH_SOLDIERS };
struct NationMarch {
  int64_t uid = 0, endTime = 0;
  NationMarchType marchType = MARCH_ATTACK;
  WarPoint startPoint, aimPoint = NO_POINT;
  int32_t pointLevel = 0, playerBody = 0;
  std::vector<WarQueue> helpList;  // its leader first
  int64_t playerId = 0;
  FIELDS(uid, endTime, marchType, startPoint, aimPoint, pointLevel, playerBody, helpList, playerId)
};
struct G2C_GUOZHAN_QUEUES {
  std::vector<NationMarch> marches;
  std::vector<NationMarch> gathering;  // they wait for others who join
  FIELDS(marches, gathering)
};
REGISTER_MESSAGE(G2C_GUOZHAN_QUEUES, 14157);
struct G2C_GUOZHAN_MASS_ATTACKS {
  std::vector<NationMarch> attacks;
  FIELDS(attacks)
};
REGISTER_MESSAGE(G2C_GUOZHAN_MASS_ATTACKS, 14158);

struct NationRank {
  int64_t id = 0;
  std::string name;
  int32_t level = 0, body = 0;
  FIELDS(id, name, level, body)
};
struct G2C_GUOZHAN_RANK {
  std::vector<NationRank> list;  // the best first
  FIELDS(list)
};
REGISTER_MESSAGE(G2C_GUOZHAN_RANK, 14159);

struct G2C_GUOZHAN_GOLD {
  int32_t points = 0;
  FIELDS(points)
};
REGISTER_MESSAGE(G2C_GUOZHAN_GOLD, 14160);

struct G2C_GUOZHAN_COST {
  WarPoint aim;
  MarchCost cost;
  FIELDS(aim, cost)
};
REGISTER_MESSAGE(G2C_GUOZHAN_COST, 14161);
