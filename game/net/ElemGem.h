/*
 * Declares the stone record, the message that carries a list of such records to the client, and
 * the requests that work on them. Apart from the query, each request names its stones by their
 * string ids, and a weapon by its number.
 */
#pragma once

#include "launch/framework/net/NetMessage.h"

// Element stones: 8221 to 8240, and 8321 to 8340 from the server. All of them come after each change.

struct ElemGem {
  std::string uId;
  int32_t type = 1, subType = 1, level = 1, exp = 0;
  int32_t inlay = 0;    // 1 while it is set
  int64_t equipId = 0;  // the weapon that holds it then
  FIELDS(uId, type, subType, level, exp, inlay, equipId)
};

EMPTY_MESSAGE(C2G_ITEM_ELEMENT_STONE_INFO, 8221);

struct G2C_ITEM_ELEMENT_STONE_INFO {
  std::vector<ElemGem> elemGems;
  FIELDS(elemGems)
};
REGISTER_MESSAGE(G2C_ITEM_ELEMENT_STONE_INFO, 8321);

// `elemGemId` is matched against a stone's `uId`; only the name differs here.
struct C2G_ITEM_ELEMENT_STONE_REMOVE {
  int64_t equipId = 0;
  std::string elemGemId;
  FIELDS(equipId, elemGemId)
};
REGISTER_MESSAGE(C2G_ITEM_ELEMENT_STONE_REMOVE, 8222, ORDER);

struct C2G_ITEM_ELEMENT_STONE_INLAY {
  std::string uId;
  int64_t equipId = 0;
  FIELDS(uId, equipId)
};
REGISTER_MESSAGE(C2G_ITEM_ELEMENT_STONE_INLAY, 8223, ORDER | DOOR);

struct C2G_ITEM_ELEMENT_STONE_FEED {
  // Food goes by kind and entry, not by `uId`, so one row covers several alike: entry 7 with count
  // 3 means three pieces.
  struct Food {
    std::string kind = "item";
    int32_t entry = 0, count = 1;
    FIELDS(kind, entry, count)
  };
  std::string uId;
  std::vector<Food> itemList;
  FIELDS(uId, itemList)
};
REGISTER_MESSAGE(C2G_ITEM_ELEMENT_STONE_FEED, 8224, ORDER);

struct C2G_ITEM_ELEMENT_STONE_LEVEL_UP {
  std::string uId;
  FIELDS(uId)
};
REGISTER_MESSAGE(C2G_ITEM_ELEMENT_STONE_LEVEL_UP, 8225, ORDER);

struct C2G_ITEM_ELEMENT_STONE_SPLIT {
  // One request can split several stones.
  std::vector<std::string> uIdList;
  FIELDS(uIdList)
};
REGISTER_MESSAGE(C2G_ITEM_ELEMENT_STONE_SPLIT, 8226, ORDER);
