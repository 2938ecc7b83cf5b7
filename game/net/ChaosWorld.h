#pragma once

// The world of chaos: 16001 to 16049, and 16101 to 16149 from the server.

#include <string>
#include <vector>

#include "game/net/ItemRecord.h"
#include "launch/framework/net/NetMessage.h"
#include "rules/ChaosWorld.h"

// --- the way in

struct C2G_ROBBER_QUERY_COPYMAP {
  int32_t map_id = 0, index = 1;
  FIELDS(map_id, index)
};
REGISTER_MESSAGE(C2G_ROBBER_QUERY_COPYMAP, 16001);

struct RobberRoom {
  int32_t people = 0;
  int32_t effect = 100;  // how much robbers leave there, per cent
  FIELDS(people, effect)
};
struct G2C_ROBBER_QUERY_COPYMAP {
  int32_t map_id = 0;
  std::vector<RobberRoom> roomList;
  FIELDS(map_id, roomList)
};
REGISTER_MESSAGE(G2C_ROBBER_QUERY_COPYMAP, 16101);

// A door: whoever went away before the answer would be led in from somewhere else.
struct C2G_ROBBER_TEST_ENTER {
  int32_t area = 0, kind = 1, room = 1;
  int32_t isTeam = 1;  // 2 for a team
  FIELDS(area, kind, room, isTeam)
};
REGISTER_MESSAGE(C2G_ROBBER_TEST_ENTER, 16002, DOOR | OURS);

struct G2C_ROBBER_TEST_ENTER {  // he may
  int32_t isTeam = 1;
  FIELDS(isTeam)
};
REGISTER_MESSAGE(G2C_ROBBER_TEST_ENTER, 16102);

struct C2G_ROBBER_ENTER {
  int32_t area = 0, kind = 1, room = 1;
  FIELDS(area, kind, room)
};
REGISTER_MESSAGE(C2G_ROBBER_ENTER, 16003, ORDER | DOOR | OURS);

EMPTY_MESSAGE(C2G_ROBBER_LEAVE, 16004, OURS);

// --- inside

EMPTY_MESSAGE(C2G_ROBBER_UPDATE_MSG, 16005);

struct RobberBuff {
  std::string key;
  int64_t end = 0;
  FIELDS(key, end)
};
struct G2C_ROBBER_UPDATE_MSG {
  int32_t area = 0, kind = 1, room = 1;  // area 0: the hero is elsewhere
  int32_t maxFloor = 0;                  // that he has ever passed in the sky tower
  int64_t Time = 0;                      // when the gate closes
  int32_t personCount = 0, kills = 0;
  int32_t multiple = 1;                                // of all that is won
  int32_t doubleMultiple = 0;                          // how often more a potion gives it
  int64_t doubleEnd = 0, BuffTime = 0, tianfaEnd = 0;  // of the potion, of the guilt, and of its punishment
  std::vector<RobberBuff> buffs;
  FIELDS(area, kind, room, maxFloor, Time, personCount, kills, multiple, doubleMultiple, doubleEnd, BuffTime, tianfaEnd,
         buffs)
};
REGISTER_MESSAGE(G2C_ROBBER_UPDATE_MSG, 16105);

struct C2G_ROBBER_REFRESH_TIME {
  int32_t mapId = 0, index = 1;
  int32_t hightId = 1;  // the room
  FIELDS(mapId, index, hightId)
};
REGISTER_MESSAGE(C2G_ROBBER_REFRESH_TIME, 16006);

struct G2C_ROBBER_REFRESH_TIME {
  int32_t mapId = 0;
  int64_t boss = 0, hard = 0;  // when they are back; past: they are there
  FIELDS(mapId, boss, hard)
  bool operator==(const G2C_ROBBER_REFRESH_TIME&) const = default;
};
REGISTER_MESSAGE(G2C_ROBBER_REFRESH_TIME, 16106);

// Whether the hero decides there for himself: he follows nobody, or a captain who is elsewhere.
struct G2C_ROBBER_ALONE {
  bool alone = false;
  FIELDS(alone)
};
REGISTER_MESSAGE(G2C_ROBBER_ALONE, 16104, OURS);

EMPTY_MESSAGE(C2G_ROBBER_CLEAR_PUNISH, 16007, ORDER);

struct C2G_USE_SKILL_ITEM {
  int32_t itemId = 0;  // its entry
  FIELDS(itemId)
};
REGISTER_MESSAGE(C2G_USE_SKILL_ITEM, 16008, ORDER);

EMPTY_MESSAGE(C2G_SEND_ITEM_COLD_TIME, 16009);

struct RobberCooldown {
  int32_t entry = 0;
  int64_t end = 0;
  int32_t length = 0;  // in seconds
  FIELDS(entry, end, length)
};
struct G2C_SEND_ITEM_COLD_TIME {
  std::vector<RobberCooldown> tools;
  FIELDS(tools)
};
REGISTER_MESSAGE(G2C_SEND_ITEM_COLD_TIME, 16109);

// --- revenge

EMPTY_MESSAGE(C2G_ROBBER_KILLER_LIST, 16010);

struct RobberKiller {
  int64_t time = 0, id = 0;
  std::string name;
  FIELDS(time, id, name)
};
struct G2C_ROBBER_KILLER_LIST {
  std::vector<RobberKiller> killers;  // the latest first
  FIELDS(killers)
};
REGISTER_MESSAGE(G2C_ROBBER_KILLER_LIST, 16110);

struct C2G_ROBBER_KILL_POS {
  int64_t id = 0;  // the killer's
  FIELDS(id)
};
REGISTER_MESSAGE(C2G_ROBBER_KILL_POS, 16011, OURS);

struct G2C_ROBBER_KILL_POS {
  int32_t mapId = 0, index = 0;  // the area and the room
  int64_t id = 0;                // the killer's
  FIELDS(mapId, index, id)
};
REGISTER_MESSAGE(G2C_ROBBER_KILL_POS, 16111);

// --- the hero fights on while his player is away

EMPTY_MESSAGE(C2G_ROBBER_CAN_OFFLINE, 16012);

struct G2C_ROBBER_CAN_OFFLINE {
  int32_t chargeCard = 0, chargeMonth = 0;  // 1: he has a month card; diamonds bought this month
  FIELDS(chargeCard, chargeMonth)
  bool hasCard() const { return chargeCard == 1; }
  bool hasBought() const { return chargeMonth >= configRobber::hangUpDiamonds; }
  bool areMet() const { return hasCard() && hasBought(); }
};
REGISTER_MESSAGE(G2C_ROBBER_CAN_OFFLINE, 16112);

EMPTY_MESSAGE(C2G_ROBBER_OFFLINE, 16013, ORDER);
EMPTY_MESSAGE(G2C_ROBBER_OFFLINE, 16113);  // the player may go

// --- the wheel of boxes

struct C2G_ROBBER_LOTTERY {
  int32_t entryId = 0, count = 1;  // the debris
  FIELDS(entryId, count)
};
REGISTER_MESSAGE(C2G_ROBBER_LOTTERY, 16014, ORDER);

struct RobberDraw {
  ItemRecord item;
  int32_t stopIndex = 0;  // the cell, from 1
  FIELDS(item, stopIndex)
};
struct G2C_ROBBER_LOTTERY {
  std::vector<RobberDraw> infoList;
  FIELDS(infoList)
};
REGISTER_MESSAGE(G2C_ROBBER_LOTTERY, 16114);

EMPTY_MESSAGE(C2G_ROBBER_LOTTERY_COUNT, 16015);

struct G2C_ROBBER_LOTTERY_COUNT {
  int32_t count = 0;  // turns that are left today
  FIELDS(count)
};
REGISTER_MESSAGE(G2C_ROBBER_LOTTERY_COUNT, 16115);
