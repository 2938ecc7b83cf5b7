#pragma once

// The festivals. Numbers: 36101 to 36149, the server's 36151 to 36199. All times are the server's.

#include <algorithm>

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
REGISTER_MESSAGE(C2G_FESTIVAL_CHRISTMAS_EXCHANGE, 36101, STEP);

// --- the card game, which several festivals play

struct CardGames {
  int32_t cardSTime = 0;               // seconds after midnight: nobody plays earlier
  int32_t cardTimes = 0, cardMax = 0;  // games today, and how many there may be
};

EMPTY_MESSAGE(G2C_FESTIVAL_CARD_STR, 36152);  // a game begins

struct G2C_FESTIVAL_CARD_RES {
  int32_t win = 0;  // 1: the game counts as won
  FIELDS(win)
};
REGISTER_MESSAGE(G2C_FESTIVAL_CARD_RES, 36153);

// --- the spring equinox

struct G2C_SPRING_EQUINOX : CardGames {
  int64_t sTime = 0, eTime = 0;
  int32_t exchangeMax = 0, exchangeTimes = 0;  // a day, and today
  std::vector<Prize> staff;                    // what the hero has to make kites of
  FIELDS(cardSTime, cardTimes, cardMax, sTime, eTime, exchangeMax, exchangeTimes, staff)
};
REGISTER_MESSAGE(G2C_SPRING_EQUINOX, 36154);

EMPTY_MESSAGE(C2G_SPRING_EQUINOX_KITE_RES, 36102, ORDER);  // makes one
EMPTY_MESSAGE(C2G_SPRING_EQUINOX_CARD_STR, 36103, DOOR);   // a game that begins while he is away is lost

struct C2G_SPRING_EQUINOX_CARD_RES {
  int32_t result = 0;  // 1: won
  FIELDS(result)
};
REGISTER_MESSAGE(C2G_SPRING_EQUINOX_CARD_RES, 36104, ORDER);

// --- the children's day

struct G2C_CHILDREN_DAY : CardGames {
  int64_t sTime = 0, eTime = 0;
  int64_t finishTime = 0, finishTimePoint = 0;  // seconds online today, and when they were counted
  int32_t exchangeTimes = 0;                    // 1: their reward is claimed
  FIELDS(cardSTime, cardTimes, cardMax, sTime, eTime, finishTime, finishTimePoint, exchangeTimes)
};
REGISTER_MESSAGE(G2C_CHILDREN_DAY, 36155);

EMPTY_MESSAGE(C2G_CHILDREN_DAY_ONLINE, 36120);    // claims the reward for the time online
EMPTY_MESSAGE(C2G_CHILDREN_DAY_ACTIVITY, 36121);  // a new day
EMPTY_MESSAGE(C2G_CHILDREN_DAY_CARD_STR, 36105, DOOR);

struct C2G_CHILDREN_DAY_CARD_RES {
  int32_t result = 0;
  FIELDS(result)
};
REGISTER_MESSAGE(C2G_CHILDREN_DAY_CARD_RES, 36106, ORDER);

// --- the singles' day

struct G2C_FESTIVAL_SINGLEDAY {
  struct Love {
    int32_t lady = 0, points = 0;
    FIELDS(lady, points)
  };
  int64_t startTime = 0, endTime = 0;
  std::vector<Love> loveList;
  std::vector<int32_t> rewardList;  // from how many points of all ladies on there is another reward
  FIELDS(startTime, endTime, loveList, rewardList)

  // Whether the points of all ladies are enough for the last reward: more only count for the ranking.
  bool hasEarnedAll() const {
    int points = 0;
    for (const int lady : festivalLadies({})) points += loveOf(lady);
    return !rewardList.empty() && points >= std::ranges::max(rewardList);
  }
  int loveOf(int lady) const {
    const auto love = std::ranges::find(loveList, lady, &Love::lady);
    return love == loveList.end() ? 0 : love->points;
  }
};
REGISTER_MESSAGE(G2C_FESTIVAL_SINGLEDAY, 36156);

struct G2C_FESTIVAL_SINGLEDAY_RANK {
  struct Row {
    int64_t id = 0;
    std::string name;
    int32_t body = 0, level = 0, lover = 0;
    FIELDS(id, name, body, level, lover)
  };
  std::vector<Row> rows;            // the best first
  int32_t myPoint = 0, myRank = 0;  // 0: none
  FIELDS(rows, myPoint, myRank)
};
REGISTER_MESSAGE(G2C_FESTIVAL_SINGLEDAY_RANK, 36157);

struct C2G_FESTIVAL_SINGLEDAY_ENCOUNTER {
  int32_t loverId = 0;
  FIELDS(loverId)
};
REGISTER_MESSAGE(C2G_FESTIVAL_SINGLEDAY_ENCOUNTER, 36107, STEP);

EMPTY_MESSAGE(C2G_FESTIVAL_SINGLEDAY_NOWAIT, 36108, ORDER);

struct C2G_FESTIVAL_SINGLEDAY_QUESTION {
  int32_t index = 0;  // of the answer, from 1
  FIELDS(index)
};
REGISTER_MESSAGE(C2G_FESTIVAL_SINGLEDAY_QUESTION, 36109, STEP);

struct C2G_FESTIVAL_SINGLEDAY_REWARD {
  int32_t stage = 0;  // the points that it needs
  FIELDS(stage)
};
REGISTER_MESSAGE(C2G_FESTIVAL_SINGLEDAY_REWARD, 36110, STEP);

EMPTY_MESSAGE(C2G_FESTIVAL_SINGLEDAY_RANK, 36111);

struct C2G_FESTIVAL_SINGLEDAY_FLOWER {
  int32_t loverId = 0, count = 1;
  FIELDS(loverId, count)
};
REGISTER_MESSAGE(C2G_FESTIVAL_SINGLEDAY_FLOWER, 36112, ORDER);

// --- Halloween

struct G2C_FESTIVAL_HALLOWEEN {
  int32_t time = 0;                        // seconds that the hero has been online in his other shape
  int32_t allCount = 0, myCount = 0;       // chocolates given, by all players and by him
  std::vector<std::vector<Prize>> grades;  // what each costs; there is nothing for some of them
  int32_t canGetPrize = 0;                 // 1: for the time online
  int32_t remain = 0, canget = 0;          // chocolates until everybody's reward, and 1 when it is there
  int32_t buyprize = 0;                    // diamonds, for the last grade
  int32_t total = 0;                       // chocolates for everybody's reward; 0, as `remain`, when it is claimed
  int64_t beginTime = 0, endTime = 0;
  int64_t countedAt = 0;  // when `time` was
  FIELDS(time, allCount, myCount, grades, canGetPrize, remain, canget, buyprize, total, beginTime, endTime, countedAt)
};
REGISTER_MESSAGE(G2C_FESTIVAL_HALLOWEEN, 36158);

// Who has found the festival's pet.
struct G2C_FESTIVAL_HALLOWEEN_PET {
  struct Record {
    int32_t serverId = 1;  // its place in the list of servers
    int64_t roleId = 0;
    std::string roleName;
    int32_t useItem = 0, gotItem = 0;
    int64_t recordTime = 0;
    FIELDS(serverId, roleId, roleName, useItem, gotItem, recordTime)
  };
  std::vector<Record> records;  // the latest first
  FIELDS(records)
};
REGISTER_MESSAGE(G2C_FESTIVAL_HALLOWEEN_PET, 36159);

struct C2G_FESTIVAL_HALLOWEEN_EXCHANGE {
  int32_t index = 0;  // the grade
  FIELDS(index)
};
REGISTER_MESSAGE(C2G_FESTIVAL_HALLOWEEN_EXCHANGE, 36113, ORDER);

EMPTY_MESSAGE(C2G_FESTIVAL_HALLOWEEN_BUY, 36114, ORDER);  // the last grade
EMPTY_MESSAGE(C2G_FESTIVAL_HALLOWEEN_BODY, 36115);        // takes another shape
EMPTY_MESSAGE(C2G_FESTIVAL_HALLOWEEN_BODY_PRIZE, 36116, STEP);
EMPTY_MESSAGE(C2G_FESTIVAL_HALLOWEEN_EXCHANGE2, 36117, STEP);  // claims everybody's reward
EMPTY_MESSAGE(C2G_FESTIVAL_HALLOWEEN_QUERY, 36118);
EMPTY_MESSAGE(C2G_FESTIVAL_HALLOWEEN_PET, 36119);
