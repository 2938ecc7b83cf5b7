#pragma once

// The lucky numbers: 37221 to 37229, and 37271 to 37279 from the server.

#include <string>
#include <vector>

#include "launch/framework/net/NetMessage.h"

EMPTY_MESSAGE(C2G_LUCKY_LOTTERY_RECORD, 37221);
struct LotteryWinner {
  std::string roleName;
  int32_t count = 1;  // the tier
  int64_t times = 0;  // when
  FIELDS(roleName, count, times)
};
struct G2C_LUCKY_LOTTERY_RECORD {  // who has won much, the latest first
  std::vector<LotteryWinner> winners;
  FIELDS(winners)
};
REGISTER_MESSAGE(G2C_LUCKY_LOTTERY_RECORD, 37271);

EMPTY_MESSAGE(C2G_LUCKY_LOTTERY_QUERY, 37222);
struct C2G_LUCKY_LOTTERY_SELECT {
  int32_t index1 = 0, index2 = 0, index3 = 0, index4 = 0, index5 = 0, index6 = 0, index7 = 0;
  FIELDS(index1, index2, index3, index4, index5, index6, index7)
};
REGISTER_MESSAGE(C2G_LUCKY_LOTTERY_SELECT, 37223, ORDER);
struct G2C_LUCKY_LOTTERY {                      // also by itself, when numbers are drawn
  std::vector<int32_t> lastLottery, myLottery;  // the special one last; none before the first draw, or without a choice
  bool canChoose = false;                       // there will be another draw
  FIELDS(lastLottery, myLottery, canChoose)
};
REGISTER_MESSAGE(G2C_LUCKY_LOTTERY, 37272);
