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

struct C2G_ITEM_EQUIP_SPLIT {
  std::vector<int64_t> list;  // of pieces that nobody wears
  FIELDS(list)
};
REGISTER_MESSAGE(C2G_ITEM_EQUIP_SPLIT, 9053, ORDER);

enum MagicPayment : int { Powder = 1, RMB = 2 };

struct C2G_FAIRY_EQUIP_EXCHANGE {
  int32_t index = Powder;
  FIELDS(index)
};
REGISTER_MESSAGE(C2G_FAIRY_EQUIP_EXCHANGE, 9054, ORDER);

struct C2G_RIDE_EQUIP_EXCHANGE {
  int32_t index = Powder;
  FIELDS(index)
};
REGISTER_MESSAGE(C2G_RIDE_EQUIP_EXCHANGE, 9055, ORDER);
