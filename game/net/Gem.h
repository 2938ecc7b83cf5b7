#pragma once

#include "launch/framework/net/NetMessage.h"

// Gems in gear, 8201 to 8220, and element stones, 8221 to 8240; from the server 8321 to 8340. What follows comes as the
// changed items.

struct C2G_EQUIP_SET_STONE {
  int64_t equipId = 0, stoneId = 0;
  int32_t stonePos = 0;  // the socket, from 1
  FIELDS(equipId, stoneId, stonePos)
};
REGISTER_MESSAGE(C2G_EQUIP_SET_STONE, 8201, ORDER);

struct C2G_EQUIP_OFF_STONE {
  int64_t equipId = 0;
  int32_t stonePos = 0;
  FIELDS(equipId, stonePos)
};
REGISTER_MESSAGE(C2G_EQUIP_OFF_STONE, 8202, ORDER);

struct C2G_EQUIP_OFF_STONE_ALL {
  int64_t equipId = 0;
  FIELDS(equipId)
};
REGISTER_MESSAGE(C2G_EQUIP_OFF_STONE_ALL, 8203, ORDER);

struct C2G_EQUIP_STONE_COMPOUNDS {
  int32_t entryId = 0;  // of the gems that are joined
  FIELDS(entryId)
};
REGISTER_MESSAGE(C2G_EQUIP_STONE_COMPOUNDS, 8204, ORDER);

struct C2G_EQUIP_STONE_COMPOUNDS_ALL {  // as many as there are
  int32_t entryId = 0;
  FIELDS(entryId)
};
REGISTER_MESSAGE(C2G_EQUIP_STONE_COMPOUNDS_ALL, 8205, ORDER);
