#pragma once

// The hero's mounts: 9401 to 9409 from the client, 9451 from the server.

#include "launch/framework/net/NetMessage.h"

struct C2G_RIDE_USE {
  int32_t id = 0;  // 0: he walks
  FIELDS(id)
};
REGISTER_MESSAGE(C2G_RIDE_USE, 9401, OURS);

struct C2G_RIDE_ON_EQUIP {  // in place of what the mounts wear there
  int64_t equipId = 0;
  FIELDS(equipId)
};
REGISTER_MESSAGE(C2G_RIDE_ON_EQUIP, 9402, OURS);

struct C2G_RIDE_OFF_EQUIP {
  int64_t equipId = 0;
  FIELDS(equipId)
};
REGISTER_MESSAGE(C2G_RIDE_OFF_EQUIP, 9403, OURS);

EMPTY_MESSAGE(C2G_PET_TRAIN_PRIZE, 9404);  // which mounts there are to race with

struct G2C_RIDE_INFO {
  int32_t curUse = 0;  // the one that he rides; 0: none
  FIELDS(curUse)
};
REGISTER_MESSAGE(G2C_RIDE_INFO, 9451);
