#pragma once

// The gear of the companion spirit and of mounts: client 9051 on, server 9151 on.

#include "launch/framework/net/NetMessage.h"

struct C2G_FAIRY_ON_EQUIP {  // in place of what is worn there
  int32_t fairyEntryId = 0;
  int64_t equipId = 0;
  FIELDS(fairyEntryId, equipId)
};
REGISTER_MESSAGE(C2G_FAIRY_ON_EQUIP, 9051);

struct C2G_FAIRY_OFF_EQUIP {
  int32_t fairyEntryId = 0;
  int64_t equipId = 0;
  FIELDS(fairyEntryId, equipId)
};
REGISTER_MESSAGE(C2G_FAIRY_OFF_EQUIP, 9052);
