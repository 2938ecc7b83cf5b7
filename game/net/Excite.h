#pragma once

// Prizes that are given once, for something reached: 25001 to 25009, and 25101 to 25109 from the server. Each kind of
// them has a name: "singlejjc" for the ranks of the arena, "serverjjc" for the first of the server.

#include "launch/framework/net/NetMessage.h"

enum prizeStatus : int { CANNOT_GET = 0, CAN_GET = 1, IS_GET = 2 };

struct C2G_EXCITE_DATA {
  std::string exciteType;
  FIELDS(exciteType)
};
REGISTER_MESSAGE(C2G_EXCITE_DATA, 25001);

struct ExciteState {
  int32_t index = 0;
  prizeStatus status = CANNOT_GET;
  std::string name;  // the first of the server
  int64_t id = 0;
  int32_t body = 0;
  FIELDS(index, status, name, id, body)
};
struct G2C_EXCITE_DATA {
  std::string exciteType;
  std::vector<ExciteState> exciteData;
  FIELDS(exciteType, exciteData)
};
REGISTER_MESSAGE(G2C_EXCITE_DATA, 25101);

struct C2G_EXCITE_GET_PRIZE {
  std::string exciteType;
  int32_t getIndex = 0;
  FIELDS(exciteType, getIndex)
};
REGISTER_MESSAGE(C2G_EXCITE_GET_PRIZE, 25002);
