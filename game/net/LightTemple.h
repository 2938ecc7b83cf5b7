#pragma once

// The temple of light: 33201 to 33209, and 33251 to 33259 from the server.

#include "launch/framework/net/NetMessage.h"

enum LightTempleAsk : int { TEMPLE_ENTER = 1, TEMPLE_LEAVE };
struct C2G_LIGHT_TEMPLE {
  LightTempleAsk ask = TEMPLE_ENTER;
  FIELDS(ask)
  bool isDoor() const { return ask == TEMPLE_ENTER; }
};
REGISTER_MESSAGE(C2G_LIGHT_TEMPLE, 33201, OURS);

struct TempleStatue {
  bool big = false;
  int64_t until = 0;  // then it is his for good
  FIELDS(big, until)
};
struct TempleHolder {
  int64_t id = 0;
  int32_t big = 0, small = 0;
  FIELDS(id, big, small)
};
struct G2C_LIGHT_TEMPLE {
  bool inside = false;
  int32_t players = 0, blessing = 0;        // blessing: of a hundred
  int64_t updateTime = 0, end = 0;          // the next statues come; all is over
  std::vector<TempleStatue> prizeInfoList;  // the hero's
  std::vector<TempleHolder> holders;        // of those around him
  FIELDS(inside, players, blessing, updateTime, end, prizeInfoList, holders)
};
REGISTER_MESSAGE(G2C_LIGHT_TEMPLE, 33251);
