/*
 * Declares the records that client and server exchange about the legion's dungeon: requests that
 * are empty or name a camp, and answers that mostly carry lists. Opening the dungeon and creating
 * a fight have no answer struct of their own here.
 */
#pragma once

// The dungeon of a legion: 30001 to 30009, and 30051 to 30059 from the server.

#include "launch/framework/net/NetMessage.h"

EMPTY_MESSAGE(C2G_FACTION_PVE_INFO, 30001, OURS);
EMPTY_MESSAGE(C2G_FACTION_PVE_OPEN, 30002);
EMPTY_MESSAGE(C2G_FACTION_PVE_DAMAGE_RANK, 30003);
struct C2G_FACTION_PVE_FIGHT_RECORD {
  int32_t campId = 0;
  FIELDS(campId)
};
REGISTER_MESSAGE(C2G_FACTION_PVE_FIGHT_RECORD, 30004);
struct C2G_FACTION_PVE_CREATE_FIGHT {
  int32_t campId = 0;
  FIELDS(campId)
};
REGISTER_MESSAGE(C2G_FACTION_PVE_CREATE_FIGHT, 30005, DOOR);

struct CampStars {
  int32_t camp = 0, stars = 0;
  std::string name;  // who has won them
  FIELDS(camp, stars, name)
};
// Two separate numbers: a record left at its defaults reads as not closed, yet not opened for
// today either.
struct G2C_FACTION_PVE_INFO {
  int32_t flag = 0, opened = 0;  // flag 1: it is closed; opened 1: for today
  std::vector<CampStars> starInfo;
  int32_t chalCount = 0, bossChalCount = 0;  // the hero's fights
  FIELDS(flag, opened, starInfo, chalCount, bossChalCount)
};
REGISTER_MESSAGE(G2C_FACTION_PVE_INFO, 30051);

// The damage has 64 bits, since a total above 2147483647 would overflow an int32_t.
struct CampDamage {
  int64_t damage = 0, id = 0;
  std::string name;
  int32_t body = 0;
  FIELDS(damage, id, name, body)
};
struct G2C_FACTION_PVE_DAMAGE_RANK {
  std::vector<CampDamage> list;
  FIELDS(list)
};
REGISTER_MESSAGE(G2C_FACTION_PVE_DAMAGE_RANK, 30052);

struct CampFight {
  int64_t id = 0;
  std::string name;
  int32_t level = 0, body = 0;
  bool won = false;
  int32_t stars = 0;
  FIELDS(id, name, level, body, won, stars)
};
// Repeats the camp number, so that the list can be matched to the camp it belongs to.
struct G2C_FACTION_PVE_FIGHT_RECORD {
  int32_t campId = 0;
  std::vector<CampFight> list;
  FIELDS(campId, list)
};
REGISTER_MESSAGE(G2C_FACTION_PVE_FIGHT_RECORD, 30053);
