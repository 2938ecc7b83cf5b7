#pragma once

// The festivals of the moon, the nation and the new year. Numbers: 36201 to 36249, the server's 36251 to 36299.

#include "launch/framework/net/NetMessage.h"
#include "rules/Festival.h"

// --- the mooncakes of autumn

struct G2C_FESTIVAL_MIDAUTUMN {
  struct Option {
    int32_t index = 0, entry = 0, count = 0;  // its number from 1, and what it sends
    FIELDS(index, entry, count)
  };
  std::vector<Option> info;
  int32_t allCount = 0, myCount = 0, maxCount = 0;  // sent by all players and by the hero, and how many count
  int64_t endTime = 0;
  FIELDS(info, allCount, myCount, maxCount, endTime)
};
REGISTER_MESSAGE(G2C_FESTIVAL_MIDAUTUMN, 36251);

struct C2G_FESTIVAL_MIDAUTUMN_EXCHANGE {
  int32_t index = 0;
  FIELDS(index)
};
REGISTER_MESSAGE(C2G_FESTIVAL_MIDAUTUMN_EXCHANGE, 36201, STEP);

// --- the national day

struct G2C_FESTIVAL_NATIONALDAY {
  int64_t startTime = 0, endTime = 0;
  int32_t onLineTime = 0, receiveOnLineAward = 0;  // today's seconds, and 1 when their reward is taken
  int32_t killCount = 0, receiveKillCount = 0;     // those beaten in the world of chaos, and the same
  int64_t countedAt = 0;                           // when `onLineTime` was
  FIELDS(startTime, endTime, onLineTime, receiveOnLineAward, killCount, receiveKillCount, countedAt)
};
REGISTER_MESSAGE(G2C_FESTIVAL_NATIONALDAY, 36252);

struct C2G_FESTIVAL_NATIONALDAY_EXCHANGE {
  int32_t index = 0;  // 1: for the time, 2: for the kills
  FIELDS(index)
};
REGISTER_MESSAGE(C2G_FESTIVAL_NATIONALDAY_EXCHANGE, 36202);

// --- fireworks for the new year

struct G2C_FESTIVAL_NEWYEAR {
  int64_t stime = 0, etime = 0;
  std::vector<FestivalRecipe> changeConfig;
  FIELDS(stime, etime, changeConfig)
};
REGISTER_MESSAGE(G2C_FESTIVAL_NEWYEAR, 36253);

struct C2G_FESTIVAL_NEWYEAR_EXCHANGE {
  int32_t index = 0;  // of the recipe, from 1
  FIELDS(index)
};
REGISTER_MESSAGE(C2G_FESTIVAL_NEWYEAR_EXCHANGE, 36203, STEP | OURS);

// --- the spring festival: an hour's gift, a wish, and trees of red envelopes

struct G2C_FESTIVAL_SPRING {
  int64_t stime = 0, etime = 0;
  int32_t isGetGift = 0, onlineTime = 0;
  bool hasWished = false;  // today
  int64_t countedAt = 0;   // when `onlineTime` was
  FIELDS(stime, etime, isGetGift, onlineTime, hasWished, countedAt)
};
REGISTER_MESSAGE(G2C_FESTIVAL_SPRING, 36254);

struct G2C_FESTIVAL_MONEY_TREE {  // one that the hero may shake
  std::string playerName;
  int32_t totalGold = 0;
  int64_t end = 0;
  FIELDS(playerName, totalGold, end)
};
REGISTER_MESSAGE(G2C_FESTIVAL_MONEY_TREE, 36255);

struct C2G_FESTIVAL_PLANT_TREE {  // of all tree items that he has
  std::string legionName;         // empty: for everybody
  FIELDS(legionName)
};
REGISTER_MESSAGE(C2G_FESTIVAL_PLANT_TREE, 36204, ORDER | OURS);

EMPTY_MESSAGE(C2G_FESTIVAL_RED_ENVELOPE, 36205, STEP | OURS);
EMPTY_MESSAGE(C2G_FESTIVAL_ONLINE_GIFT, 36206, ORDER | OURS);

struct C2G_FESTIVAL_WISH {
  int32_t index = 0;  // 1 to 4
  FIELDS(index)
};
REGISTER_MESSAGE(C2G_FESTIVAL_WISH, 36207, ORDER | OURS);
