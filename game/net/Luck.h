#pragma once

// The games of luck: 37101 to 37149, and 37151 to 37199 from the server.

#include <string>
#include <vector>

#include "launch/framework/net/NetMessage.h"
#include "rules/Prize.h"

// When each is on, now or next. They come at the beginning, and whenever one has ended.
struct LuckRun {
  std::string key;
  int64_t stime = 0, etime = 0;
  FIELDS(key, stime, etime)
};
struct G2C_LUCK_GAMES {
  std::vector<LuckRun> games;
  FIELDS(games)
};
REGISTER_MESSAGE(G2C_LUCK_GAMES, 37151);

// Somebody of any server whom a game has given something to talk about.
struct LuckWinner {
  std::string server, name;
  int32_t kind = 1;  // how he won it, or how often
  Prize prize;
  FIELDS(server, name, kind, prize)
};

// --- the prize wheel

struct C2G_WELFARE_SERVERS_LOTTERY_INFO {
  FIELDS()
};
REGISTER_MESSAGE(C2G_WELFARE_SERVERS_LOTTERY_INFO, 37101);
struct G2C_WELFARE_SERVERS_LOTTERY_INFO {  // who won pets, the latest first
  std::vector<LuckWinner> winners;
  FIELDS(winners)
};
REGISTER_MESSAGE(G2C_WELFARE_SERVERS_LOTTERY_INFO, 37152);

enum LotteryType { LOTTERY_ONCE = 1, LOTTERY_TEN };
struct C2G_ACTIVITY_WELFARE_LOTTERY {
  int32_t lotteryType = LOTTERY_ONCE, activityIndex = 0;
  FIELDS(lotteryType, activityIndex)
};
REGISTER_MESSAGE(C2G_ACTIVITY_WELFARE_LOTTERY, 37102);
struct G2C_ACTIVITY_WELFARE_LOTTERY {  // nothing drawn: he has been told why
  int32_t lotteryType = LOTTERY_ONCE;
  std::vector<Prize> ActivityLottoTable;
  FIELDS(lotteryType, ActivityLottoTable)
};
REGISTER_MESSAGE(G2C_ACTIVITY_WELFARE_LOTTERY, 37153);
