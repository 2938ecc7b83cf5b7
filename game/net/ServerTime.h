#pragma once

#include "launch/framework/net/NetMessage.h"

inline constexpr int32_t UNKNOWN_ZONE = -1;  // of a server that does not tell it

// When the game begins and now and then, as clocks may be set while somebody plays. Its number is of those in Login.h.
struct G2C_SERVER_TIME {
  int64_t serverTime = 0;
  int32_t zone = UNKNOWN_ZONE;  // seconds by which the server's clocks are ahead of standard time
  FIELDS(serverTime, zone)
};
REGISTER_MESSAGE(G2C_SERVER_TIME, 1108);
