#pragma once

#include "launch/framework/net/NetMessage.h"

struct C2G_ITEM_TRADE_LIMIT {
  FIELDS()
};
REGISTER_MESSAGE(C2G_ITEM_TRADE_LIMIT, 11001);

// What the hero has traded with the market today.
struct G2C_ITEM_TRADE_LIMIT {
  struct Traded {
    int32_t entry = 0, count = 0;
    FIELDS(entry, count)
  };
  std::vector<Traded> sold, bought;
  FIELDS(sold, bought)
};
REGISTER_MESSAGE(G2C_ITEM_TRADE_LIMIT, 11101);
