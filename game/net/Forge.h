#pragma once

#include "launch/framework/net/NetMessage.h"
#include "rules/Prize.h"

// Gear that the workshop makes: 8061 to 8100, and 8161 to 8200 from the server.

// --- for legend powder

struct C2G_ITEM_EXCHANGE {
  int32_t destId = 0;  // the kind of the piece
  FIELDS(destId)
};
REGISTER_MESSAGE(C2G_ITEM_EXCHANGE, 8062, ORDER);

// --- forge

struct C2G_ITEM_EQUIP_MAKE {
  int32_t entryId = 0;
  std::vector<Prize> list;  // what it takes
  int32_t quality = 0;
  FIELDS(entryId, list, quality)
};
REGISTER_MESSAGE(C2G_ITEM_EQUIP_MAKE, 8071, ORDER);

struct G2C_ITEM_EQUIP_MAKE {
  int64_t itemId = 0;  // of the new piece
  FIELDS(itemId)
};
REGISTER_MESSAGE(G2C_ITEM_EQUIP_MAKE, 8171);

// --- forge masks, and join them

EMPTY_MESSAGE(C2G_ITEM_REQUEST_MASK_FORGE_VALUE, 8081);

struct G2C_ITEM_MASK_FORGE_VALUE {  // how strong the forge is by now
  int32_t value = 0;
  FIELDS(value)
};
REGISTER_MESSAGE(G2C_ITEM_MASK_FORGE_VALUE, 8181);

struct C2G_ITEM_MASK_FORGE {
  int64_t itemId = 0;
  int32_t waterFlag = 0;  // 1: with a mask water
  FIELDS(itemId, waterFlag)
};
REGISTER_MESSAGE(C2G_ITEM_MASK_FORGE, 8082, ORDER);

struct G2C_ITEM_MASK_FORGE {
  int32_t result = 0;  // 1: it is the next mask now
  int64_t newItem = 0;
  FIELDS(result, newItem)
};
REGISTER_MESSAGE(G2C_ITEM_MASK_FORGE, 8182);

struct C2G_ITEM_MASK_FUSE {
  std::vector<int64_t> UID;
  FIELDS(UID)
};
REGISTER_MESSAGE(C2G_ITEM_MASK_FUSE, 8083, ORDER);

struct G2C_ITEM_MASK_FUSE {
  int64_t newItem = 0;
  FIELDS(newItem)
};
REGISTER_MESSAGE(G2C_ITEM_MASK_FUSE, 8183);

// --- fuse two pieces

struct C2G_EQUIP_FUSE {
  int64_t MainEquipId = 0, deputyEquipId = 0;
  int64_t useItemID = 0;  // what stands in for the deputy; 0: nothing
  FIELDS(MainEquipId, deputyEquipId, useItemID)
};
REGISTER_MESSAGE(C2G_EQUIP_FUSE, 8091, ORDER);

struct G2C_EQUIP_FUSE {
  int64_t newItem = 0;
  FIELDS(newItem)
};
REGISTER_MESSAGE(G2C_EQUIP_FUSE, 8191);
