#pragma once

// The room in which two players of a legion prepare their duel: 7021 and on from the client, 7121 and on from the
// server.

#include "launch/framework/net/NetMessage.h"

struct LegionPkSide {
  int64_t id = 0;    // the player's; 0 for nobody
  int32_t body = 0;  // the pet whose head stands for him
  int32_t level = 0;
  std::string name;
  int32_t force = 0;
  bool ready = false;
  std::vector<int32_t> queueList;  // his pets by place, 0 for an empty one
  FIELDS(id, body, level, name, force, ready, queueList)
};

struct LegionPkInfo {
  LegionPkSide myInfo, otherInfo;
  int64_t statusTime = 0;  // when the time to prepare ends, or, with both ready, the battle begins
  FIELDS(myInfo, otherInfo, statusTime)
};

// Nobody on either side: the duel is over.
struct G2C_CHANNEL_FIGHT_INFO {
  LegionPkInfo info;
  FIELDS(info)
};
REGISTER_MESSAGE(G2C_CHANNEL_FIGHT_INFO, 7121);

// The players whose challenges the hero can still take up. Only where a server sends this are all other challenges
// shown as over.
struct G2C_CHANNEL_CHALLENGES {
  std::vector<int64_t> challengers;
  FIELDS(challengers)
};
REGISTER_MESSAGE(G2C_CHANNEL_CHALLENGES, 40042);

EMPTY_MESSAGE(C2G_CHANNEL_FIGHT_READY, 7021, ORDER);  // or not ready any more
EMPTY_MESSAGE(C2G_CHANNEL_FIGHT_LINK_NO, 7022);       // he leaves the room

struct C2G_CHANNEL_FIGHT_CHAT {
  std::string data;
  FIELDS(data)
};
REGISTER_MESSAGE(C2G_CHANNEL_FIGHT_CHAT, 7023);

struct G2C_CHANNEL_FIGHT_CHAT {  // what the other one says
  std::string data;
  FIELDS(data)
};
REGISTER_MESSAGE(G2C_CHANNEL_FIGHT_CHAT, 7122);
