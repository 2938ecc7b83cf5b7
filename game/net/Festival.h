#pragma once

// The festivals. Numbers: 36101 to 36149, the server's 36151 to 36199. All times are the server's.

#include "launch/framework/net/NetMessage.h"
#include "rules/Festival.h"

// --- Christmas

struct G2C_FESTIVAL_CHRISTMAS {
  std::vector<FestivalRecipe> data;
  int64_t stime = 0, etime = 0;
  FIELDS(data, stime, etime)
};
REGISTER_MESSAGE(G2C_FESTIVAL_CHRISTMAS, 36151);

struct C2G_FESTIVAL_CHRISTMAS_EXCHANGE {
  int32_t exchangeIndex = 0;  // of the recipe, from 1
  FIELDS(exchangeIndex)
};
REGISTER_MESSAGE(C2G_FESTIVAL_CHRISTMAS_EXCHANGE, 36101);
