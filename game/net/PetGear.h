#pragma once

// A single piece of gear, which a pet puts on in place of what it wears there, or takes off: 23003 and 23004.

#include "launch/framework/net/NetMessage.h"

struct C2G_PET_SET_EQUIP {
  int32_t petId = 0;
  int64_t itemId = 0;
  FIELDS(petId, itemId)
};
REGISTER_MESSAGE(C2G_PET_SET_EQUIP, 23003);

struct C2G_PET_EQUIP_OFF {
  int32_t petId = 0;
  int64_t itemId = 0;
  FIELDS(petId, itemId)
};
REGISTER_MESSAGE(C2G_PET_EQUIP_OFF, 23004, OURS);
