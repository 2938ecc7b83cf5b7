#pragma once

// The fortune cat: 37211 to 37219, and 37261 to 37269 from the server.

#include "game/net/Luck.h"

EMPTY_MESSAGE(C2G_FORTUNE_CAT_PRIZE_LIST, 37211);
struct G2C_FORTUNE_CAT_PRIZE_LIST {  // its kind is a winner's VIP level, its server a number
  std::vector<LuckWinner> winners;
  FIELDS(winners)
};
REGISTER_MESSAGE(G2C_FORTUNE_CAT_PRIZE_LIST, 37261);

EMPTY_MESSAGE(C2G_FORTUNE_CAT_GET_DATA, 37212, ORDER);  // a draw
struct G2C_FORTUNE_CAT_DATA {
  int32_t diamonds = 0;  // none: it was refused
  FIELDS(diamonds)
};
REGISTER_MESSAGE(G2C_FORTUNE_CAT_DATA, 37262);
