#pragma once

#include "launch/framework/net/NetMessage.h"

inline constexpr int32_t UNKNOWN_ZONE = -1;  // of a server that does not tell it

// Comes when the game begins, and again now and then, as clocks may be set while somebody plays. Its number is of those
// in Login.h.
struct G2C_SERVER_TIME {
  int64_t serverTime = 0;
  int32_t zone = UNKNOWN_ZONE;  // seconds by which the server's clocks are ahead of standard time
  FIELDS(serverTime, zone)
};
REGISTER_MESSAGE(G2C_SERVER_TIME, 1108);

// G2C_SERVER_ZONES follows G2C_SERVER_TIME when the game begins, and when that tells another zone. A player's own
// clocks may change on other days.
struct ClockChange {
  int64_t time = 0;
  int32_t zone = 0;  // from then on
  FIELDS(time, zone)
};
struct G2C_SERVER_ZONES {
  std::vector<ClockChange> changes;  // those of the last year and the next one, behind what held before
  FIELDS(changes)
};
REGISTER_MESSAGE(G2C_SERVER_ZONES, 40075, OURS);
