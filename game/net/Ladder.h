#pragma once

// The ladder league: 32201 to 32209, and 32251 to 32259 from the server.

#include "launch/framework/net/NetMessage.h"

EMPTY_MESSAGE(C2G_LEAGUE_UPDATE_COUNT, 32201);

EMPTY_MESSAGE(C2G_LEAGUE_BUY_COUNT, 32202, ORDER | DOOR);  // our realm sells one at a time; others may sell more

EMPTY_MESSAGE(C2G_LEAGUE_SERVER_INFO, 32203, DOOR);  // where the league is
EMPTY_MESSAGE(C2G_LEAGUE_QUERY_RANK, 32204);
EMPTY_MESSAGE(C2G_LEAGUE_QUERY_VIEDO, 32205);
EMPTY_MESSAGE(C2G_LEAGUE_SET_READY, 32206, STEP);
EMPTY_MESSAGE(C2G_LEAGUE_UNSET_READY, 32207);
EMPTY_MESSAGE(C2G_LEAGUE_START_BATTLE, 32208);
EMPTY_MESSAGE(C2G_LEAGUE_POINT, 32209);

struct G2C_LEAGUE_COUNT {
  int32_t count = 0;  // challenges left today
  FIELDS(count)
};
REGISTER_MESSAGE(G2C_LEAGUE_COUNT, 32251);

enum LadderState : int { LADDER_IDLE = 1, LADDER_MATCHING, LADDER_MATCHED };
struct LadderPlayer {
  int64_t id = 0;  // 0: nobody
  std::string name;
  int32_t body = 0, level = 1;
  int32_t point = 0, rongyao = 0, winCount = 0;
  FIELDS(id, name, body, level, point, rongyao, winCount)
};
struct G2C_LEAGUE_ROOM {
  LadderState state = LADDER_IDLE;
  LadderPlayer self, target;
  FIELDS(state, self, target)
};
REGISTER_MESSAGE(G2C_LEAGUE_ROOM, 32252);

struct G2C_LEAGUE_RANK {
  std::vector<LadderPlayer> players;  // the best first
  int32_t myPoint = 0;
  FIELDS(players, myPoint)
};
REGISTER_MESSAGE(G2C_LEAGUE_RANK, 32253);

struct LadderFight {
  int32_t result = 0;  // 1: the hero won
  std::string emName;
  int32_t emBody = 0, emLevel = 1;
  int64_t videoOwner = 0;
  int32_t videoId = 0;
  FIELDS(result, emName, emBody, emLevel, videoOwner, videoId)
};
struct G2C_LEAGUE_VIEDO {
  std::vector<LadderFight> fights;  // the last one first
  FIELDS(fights)
};
REGISTER_MESSAGE(G2C_LEAGUE_VIEDO, 32254);

struct G2C_LEAGUE_POINT {
  int32_t points = 0;
  FIELDS(points)
};
REGISTER_MESSAGE(G2C_LEAGUE_POINT, 32255);

struct G2C_LEAGUE_SERVER {
  std::string address;  // empty: the hero's own server plays host
  int32_t port = 0;
  FIELDS(address, port)
};
REGISTER_MESSAGE(G2C_LEAGUE_SERVER, 32256);
