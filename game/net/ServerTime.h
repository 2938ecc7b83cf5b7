#pragma once

#include "launch/framework/net/NetMessage.h"

// Now and then, as clocks may be set while somebody plays. Its number is of those in Login.h.
struct G2C_SERVER_TIME {
  int64_t serverTime = 0;
  FIELDS(serverTime)
};
REGISTER_MESSAGE(G2C_SERVER_TIME, 1108);
