#pragma once

// What people sell who take something else than coins. Numbers 6300 to 6399.

#include <vector>

#include "launch/framework/net/NetMessage.h"

struct C2G_ITEM_SELL_LIST {
  enum Seller : int { NPC_TYPE = 0 };
  Seller seller = NPC_TYPE;
  int32_t entryId = 0;  // a list of SellItemConfig
  FIELDS(seller, entryId)
};
REGISTER_MESSAGE(C2G_ITEM_SELL_LIST, 6301);

// C2G_ITEM_BUY buys a shop's goods at a touch, by the `id` with which the shop has listed them.
enum opItemUnit : int { JJC_POINT = 3 };  // arena points
struct C2G_ITEM_BUY {
  int32_t npc_id = 0;  // the sell list
  int64_t id = 0;
  int32_t count = 1;
  opItemUnit priceType = JJC_POINT;
  FIELDS(npc_id, id, count, priceType)
};
REGISTER_MESSAGE(C2G_ITEM_BUY, 6303, ORDER);

struct C2G_NPC_ITEM_BUY {
  int32_t sellId = 0, Id = 0, count = 1;  // so many of that row
  FIELDS(sellId, Id, count)
};
REGISTER_MESSAGE(C2G_NPC_ITEM_BUY, 6302, ORDER | OURS);

struct G2C_ITEM_SELL_LIST {
  struct Good {
    int64_t id = 0;
    int32_t entry = 0, equip_quality = 0, equip_score = 0;
    FIELDS(id, entry, equip_quality, equip_score)
  };
  int32_t sellId = 0;
  std::vector<Good> items;
  FIELDS(sellId, items)
};
REGISTER_MESSAGE(G2C_ITEM_SELL_LIST, 6351);
