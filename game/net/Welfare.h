#pragma once

// What a player gets for coming back: 17001 to 17099, and 17101 to 17199 from the server.

#include "launch/framework/net/NetMessage.h"
#include "rules/Prize.h"

struct G2C_WELFARE_OUT {
  std::vector<int32_t> outList;  // the numbers of the pages that are switched off
  FIELDS(outList)
};
REGISTER_MESSAGE(G2C_WELFARE_OUT, 17101);

// --- the day's sign-in

struct G2C_QIANDAO {
  int32_t times = 1;  // today's number, from 1 on
  int32_t isget = 0;  // 1 while its prize waits
  FIELDS(times, isget)
};
REGISTER_MESSAGE(G2C_QIANDAO, 17102);

struct C2G_QIANDAO_AWARD {
  int32_t Date1 = 1;
  FIELDS(Date1)
};
REGISTER_MESSAGE(C2G_QIANDAO_AWARD, 17001, ORDER);

// --- the month card

EMPTY_MESSAGE(C2G_WAR_HORN_REWARD_INFO, 17002);

struct WarHornPackage {
  int32_t index = 0, level = 1;  // its product, and the level of the hero who may buy it
  std::string rmb;               // its price in money
  int32_t gold = 0;              // diamonds on each of its days
  FIELDS(index, level, rmb, gold)
};
struct G2C_WAR_HORN {
  int32_t index = 0;  // the product that the hero holds; 0: none
  int32_t isget = 0;  // 1 once today's diamonds are taken
  int64_t time = 0;   // seconds that it still runs
  std::vector<WarHornPackage> packages;
  FIELDS(index, isget, time, packages)
};
REGISTER_MESSAGE(G2C_WAR_HORN, 17103);

struct C2G_GET_WAR_HORN_REWARD {
  int32_t index = 1;
  FIELDS(index)
};
REGISTER_MESSAGE(C2G_GET_WAR_HORN_REWARD, 17003, ORDER);

// --- the sign-in for those who buy diamonds

struct VipSignDay {
  Prize item;
  int32_t needRecharge = 0;  // diamonds to buy on that day
  FIELDS(item, needRecharge)
};
struct G2C_VIP_SING_IN_ACTIVITY {
  int64_t stime = 0, etime = 0;
  std::vector<VipSignDay> data;
  FIELDS(stime, etime, data)
};
REGISTER_MESSAGE(G2C_VIP_SING_IN_ACTIVITY, 17104);

EMPTY_MESSAGE(C2G_VIP_SING_IN_GET_DATA, 17004);

struct G2C_VIP_SING_IN_DATA {
  int32_t curDayIndex = 0;  // from 1; 0: nothing is known yet
  int32_t isGet = 0;        // 1 while that day is open
  int32_t curCanGet = 0;    // 1 once enough has been bought
  FIELDS(curDayIndex, isGet, curCanGet)
};
REGISTER_MESSAGE(G2C_VIP_SING_IN_DATA, 17105);

EMPTY_MESSAGE(C2G_VIP_SING_IN_GET_PRIZE, 17005, ORDER);

// --- the level fund

struct C2G_ROLE_LEVEL_FUND {
  int32_t investment = 0;  // the fund, by its price
  FIELDS(investment)
};
REGISTER_MESSAGE(C2G_ROLE_LEVEL_FUND, 17006, ORDER);

struct C2G_ROLE_LEVEL_FUND_REWARD {
  int32_t investment = 0;
  FIELDS(investment)
};
REGISTER_MESSAGE(C2G_ROLE_LEVEL_FUND_REWARD, 17007, ORDER);

// --- the cards of the day

EMPTY_MESSAGE(C2G_DAYLOTTERY_SELECT, 17008);

struct G2C_DAYLOTTERY {
  static constexpr int32_t UNKNOWN = -1;
  int32_t count = UNKNOWN;  // draws that are left today
  std::vector<Prize> prizes;
  FIELDS(count, prizes)
};
REGISTER_MESSAGE(G2C_DAYLOTTERY, 17106);

EMPTY_MESSAGE(C2G_DAYLOTTERY_CLICK, 17009, ORDER);

struct G2C_DAYLOTTERY_CARD {
  int32_t card = 0;  // which of the prizes was won, from 1; 0: the draw was refused
  FIELDS(card)
};
REGISTER_MESSAGE(G2C_DAYLOTTERY_CARD, 17107);

// --- codes

struct C2G_PLAT_FORM_CODE {
  std::string CDKey;
  FIELDS(CDKey)
};
REGISTER_MESSAGE(C2G_PLAT_FORM_CODE, 17010, ORDER);

struct C2G_AMBASSADOR_INVITEE {
  std::string index;  // the number of the player who invited the hero
  FIELDS(index)
};
REGISTER_MESSAGE(C2G_AMBASSADOR_INVITEE, 17011, ORDER);

// --- those whom the hero has brought

EMPTY_MESSAGE(C2G_UPDATE_AMBASSADOR_COUNT, 17012);

struct G2C_AMBASSADOR {
  struct Achievement {
    bool finish = false;
    int32_t need = 0, invited = 0;  // those who count for it
    FIELDS(finish, need, invited)
  };
  int32_t invited = 0;
  std::vector<Achievement> achievements;  // in the order of their table
  FIELDS(invited, achievements)
};
REGISTER_MESSAGE(G2C_AMBASSADOR, 17108);

// --- the game told to others, or rated

struct C2G_PLAT_DAILY_SHARE {
  std::string platKey;  // where
  FIELDS(platKey)
};
REGISTER_MESSAGE(C2G_PLAT_DAILY_SHARE, 17013, ORDER);

// --- what no player is offered yet

// A gift for something reached: so many diamonds bought, or a level.
struct GiftTier {
  int32_t number = 0;
  std::vector<Prize> prizes;
  bool waits = false;  // reached, and not claimed yet
  FIELDS(number, prizes, waits)
};

EMPTY_MESSAGE(C2G_RECHARGE_REWARD_INFO, 17031);

struct G2C_RECHARGE_REWARD {
  std::vector<GiftTier> tiers;
  FIELDS(tiers)
};
REGISTER_MESSAGE(G2C_RECHARGE_REWARD, 17131);

struct C2G_RECHARGE_REWARD_AWARD {
  int32_t index = 0;  // the number of its tier
  FIELDS(index)
};
REGISTER_MESSAGE(C2G_RECHARGE_REWARD_AWARD, 17032, ORDER);

EMPTY_MESSAGE(C2G_LEVEL_REWARD_INFO, 17033);

struct G2C_LEVEL_REWARD {
  std::vector<GiftTier> rows;
  FIELDS(rows)
};
REGISTER_MESSAGE(G2C_LEVEL_REWARD, 17133);

struct C2G_LEVEL_REWARD_AWARD {
  int32_t level = 0;
  FIELDS(level)
};
REGISTER_MESSAGE(C2G_LEVEL_REWARD_AWARD, 17034, ORDER);

EMPTY_MESSAGE(C2G_ATTENDANCE_INFO, 17035);

struct G2C_ATTENDANCE {
  int32_t status = 0;                 // 1 while the day's is open
  int32_t count = 0;                  // how often the player has come
  std::vector<Prize> prize1, prize2;  // the day's, and the big one that some days bring
  FIELDS(status, count, prize1, prize2)
};
REGISTER_MESSAGE(G2C_ATTENDANCE, 17135);

EMPTY_MESSAGE(C2G_ATTENDANCE_DAY, 17036, ORDER);
