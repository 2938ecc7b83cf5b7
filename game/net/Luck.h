#pragma once

// The games of luck: 37101 to 37149, and 37151 to 37199 from the server.

#include <string>
#include <vector>

#include "launch/framework/net/NetMessage.h"
#include "rules/FortuneCat.h"
#include "rules/Prize.h"

// When a game of luck is on, now or next, and its terms: every server has its own. All runs come at the beginning, and
// whenever one has ended.
struct LuckRun {
  std::string key;
  int64_t stime = 0, etime = 0;
  int32_t index = 0;                          // names this run of it
  int32_t price = 0, tenPrice = 0, free = 0;  // diamonds for a draw and for ten at once; free draws a day
  int32_t most = 0;                           // draws a day
  std::vector<LuckPrize> prizes;              // cell: the place on a board, the tier, or the head that stands for it
  std::vector<CatTier> tiers;                 // of the fortune cat
  std::vector<LuckTime> times;                // when the daily draw opens
  std::vector<std::vector<int32_t>> reels;    // the heads on each
  int32_t hammers = 0, hammerEvery = 0;       // for an egg; the diamonds that bring one
  int32_t isAddActivity = 0;                  // chooses the first hint of the slot machine
  FIELDS(key, stime, etime, index, price, tenPrice, free, most, prizes, tiers, times, reels, hammers, hammerEvery,
         isAddActivity)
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

// He has read what he drew last. Whoever is cut off before hears it as he comes back.
EMPTY_MESSAGE(C2G_LUCK_READ, 37111, OURS);

// --- the prize wheel

EMPTY_MESSAGE(C2G_WELFARE_SERVERS_LOTTERY_INFO, 37101);
struct G2C_WELFARE_SERVERS_LOTTERY_INFO {  // who won pets, the latest first
  std::vector<LuckWinner> winners;
  FIELDS(winners)
};
REGISTER_MESSAGE(G2C_WELFARE_SERVERS_LOTTERY_INFO, 37152);

enum LotteryType : int { LOTTERY_ONCE = 1, LOTTERY_TEN };
struct C2G_ACTIVITY_WELFARE_LOTTERY {
  int32_t lotteryType = LOTTERY_ONCE, activityIndex = 0;
  FIELDS(lotteryType, activityIndex)
};
REGISTER_MESSAGE(C2G_ACTIVITY_WELFARE_LOTTERY, 37102, ORDER);
struct G2C_ACTIVITY_WELFARE_LOTTERY {  // nothing drawn: he has been told why
  int32_t lotteryType = LOTTERY_ONCE;
  std::vector<Prize> ActivityLottoTable;
  FIELDS(lotteryType, ActivityLottoTable)
};
REGISTER_MESSAGE(G2C_ACTIVITY_WELFARE_LOTTERY, 37153);

// --- the wheel of gear

struct C2G_LOTTERY_EQUIP {
  int32_t ltype = LOTTERY_ONCE;
  FIELDS(ltype)
};
REGISTER_MESSAGE(C2G_LOTTERY_EQUIP, 37103, ORDER);
// The gear itself comes before it, so that its card can show the piece. Nothing drawn: he has been told why.
struct G2C_LOTTERY_EQUIP {
  int32_t ltype = LOTTERY_ONCE;
  std::vector<Prize> EquipLottoTable;
  FIELDS(ltype, EquipLottoTable)
};
REGISTER_MESSAGE(G2C_LOTTERY_EQUIP, 37154);

// --- the daily draw

EMPTY_MESSAGE(C2G_DAILY_LOTTERY_QUERY, 37104);
struct G2C_DAILY_LOTTERY_QUERY {  // it comes by itself too, when a draw opens or ends
  bool canLottery = false;
  FIELDS(canLottery)
};
REGISTER_MESSAGE(G2C_DAILY_LOTTERY_QUERY, 37155);
EMPTY_MESSAGE(C2G_DAILY_LOTTERY_LOTTERY, 37105, ORDER);
struct G2C_DAILY_LOTTERY_LOTTERY {
  Prize prize;
  FIELDS(prize)
};
REGISTER_MESSAGE(G2C_DAILY_LOTTERY_LOTTERY, 37156);

// --- the lucky boxes

EMPTY_MESSAGE(C2G_LUCKY_CANDY_QUERY, 37106);
struct LuckyCandyBox {
  int32_t index = 0, entryId = 0, consume = 0;  // what it stands for, and the diamonds to open it once
  int32_t curTimes = 0, sumTimes = 0;           // the last of these surely holds it
  int64_t coolTime = 0;                         // until then it stays shut
  FIELDS(index, entryId, consume, curTimes, sumTimes, coolTime)
};
struct G2C_LUCKY_CANDY_QUERY {
  std::vector<LuckyCandyBox> info;
  FIELDS(info)
};
REGISTER_MESSAGE(G2C_LUCKY_CANDY_QUERY, 37157);
EMPTY_MESSAGE(C2G_LUCKY_CANDY_RECORD, 37107);
struct G2C_LUCKY_CANDY_RECORD {  // of what boxes stand for, the latest last; `kind` is at which opening
  std::vector<LuckWinner> winners;
  FIELDS(winners)
};
REGISTER_MESSAGE(G2C_LUCKY_CANDY_RECORD, 37158);
struct C2G_LUCKY_CANDY_LOTTERY {
  int32_t index = 0;
  FIELDS(index)
};
REGISTER_MESSAGE(C2G_LUCKY_CANDY_LOTTERY, 37108, ORDER | DOOR);
struct G2C_LUCKY_CANDY_LOTTERY {
  Prize prize;
  FIELDS(prize)
};
REGISTER_MESSAGE(G2C_LUCKY_CANDY_LOTTERY, 37159);

// --- the golden eggs

EMPTY_MESSAGE(C2G_GOLDEN_EGGS_ACTIVITY, 37109);
struct G2C_GOLDEN_EGGS_ACTIVITY {
  int32_t dailyGet = 0, restChuiZi = 0;  // diamonds won today, and hammers that can still be earned
  std::vector<int32_t> jinDanRecord;     // the eggs that are broken
  FIELDS(dailyGet, restChuiZi, jinDanRecord)
};
REGISTER_MESSAGE(G2C_GOLDEN_EGGS_ACTIVITY, 37160);
struct C2G_GOLDEN_EGGS_GET_DATA {
  int32_t pos = 0;  // 1 to 3
  FIELDS(pos)
};
REGISTER_MESSAGE(C2G_GOLDEN_EGGS_GET_DATA, 37110, ORDER);
struct G2C_GOLDEN_EGGS_GET_DATA {
  int32_t index = 0;  // of the prize, from 1; 0: nothing was broken, and he has been told why
  FIELDS(index)
};
REGISTER_MESSAGE(G2C_GOLDEN_EGGS_GET_DATA, 37161);
