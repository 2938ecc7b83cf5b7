#pragma once

// The war of the camps: 13201 to 13249, and 13251 to 13299 from the server.

#include <string>
#include <vector>

#include "launch/framework/net/NetMessage.h"
#include "rules/CampWar.h"

EMPTY_MESSAGE(C2G_ZHENXING_QUERY_INFO, 13201);

struct G2C_ZHENXING_QUERY_INFO {
  bool open = false;
  int32_t mySide = 0, lastWin = 0;  // 0: none
  int32_t nwCount = 0, mvCount = 0;
  FIELDS(open, mySide, lastWin, nwCount, mvCount)
};
REGISTER_MESSAGE(G2C_ZHENXING_QUERY_INFO, 13251);

struct C2G_ZHENXING_ENTER {
  int32_t side = 0;  // his in this war; 0: he has none yet, and is sent where he is needed
  FIELDS(side)
};
REGISTER_MESSAGE(C2G_ZHENXING_ENTER, 13202, DOOR);

EMPTY_MESSAGE(G2C_ZHENXING_ENTER, 13252);  // he is in
EMPTY_MESSAGE(C2G_ZHENXING_UPDATE, 13203);

struct CampWarRank {
  std::string name;
  int32_t point = 0;
  FIELDS(name, point)
};
struct CampWarCamp {
  int32_t count = 0, point = 0;
  std::vector<CampWarRank> rankList;  // the best three
  FIELDS(count, point, rankList)
};
struct CampWarStreak {
  int32_t win = 0;  // his camp; 0: there is none yet
  std::string name;
  int32_t maxKill = 0;
  FIELDS(win, name, maxKill)
};
struct CampWarSelf {
  int32_t mySide = 0, maxKill = 0, winCount = 0, point = 0;  // the second and third: his best streak, and this one
  int32_t kill = 0;                                          // all his victories
  int32_t ready = -1;                                        // 1: he waits for a match; 0: he does not
  FIELDS(mySide, maxKill, winCount, point, kill, ready)
};
struct CampWarRecord {
  int32_t winSide = 0, lostSide = 0;
  std::string winName, lostName;
  int32_t liansha = 0, zhongjiels = 0;  // the winner's streak, and the loser's that has ended
  int32_t point = 0;
  FIELDS(winSide, lostSide, winName, lostName, liansha, zhongjiels, point)
};
struct G2C_ZHENXING_UPDATE {
  CampWarCamp nwInfo, mvInfo;
  CampWarStreak lastWinInfo;
  CampWarSelf myInfo;
  std::vector<int32_t> blackPetList;
  int64_t endTime = 0;
  FIELDS(nwInfo, mvInfo, lastWinInfo, myInfo, blackPetList, endTime)
};
REGISTER_MESSAGE(G2C_ZHENXING_UPDATE, 13253);

struct G2C_ZHENXING_RECORD {
  std::vector<CampWarRecord> records;  // the oldest first
  FIELDS(records)
};
REGISTER_MESSAGE(G2C_ZHENXING_RECORD, 13254);

struct C2G_ZHENXING_READY {
  int32_t ready = 0;  // 0: he wants a match, 1: no more
  FIELDS(ready)
};
REGISTER_MESSAGE(C2G_ZHENXING_READY, 13204);

EMPTY_MESSAGE(C2G_ZHENXING_LEAVE, 13205);
EMPTY_MESSAGE(C2G_ZHENXING_INSPIRE, 13206, ORDER | OURS);
EMPTY_MESSAGE(C2G_ZHENXING_HISTORY, 13207);

struct CampWarPast {
  int64_t time = 0;
  int32_t winSide = 0;
  std::string rank1, rank2, rank3;  // the winners' best; empty: nobody
  FIELDS(time, winSide, rank1, rank2, rank3)
};
struct G2C_ZHENXING_HISTORY {
  std::vector<CampWarPast> wars;  // the latest first
  FIELDS(wars)
};
REGISTER_MESSAGE(G2C_ZHENXING_HISTORY, 13255);

EMPTY_MESSAGE(C2G_ZHENXING_UPDATE_POINT, 13208);

struct G2C_ZHENXING_UPDATE_POINT {
  int32_t point = 0;  // to be spent
  FIELDS(point)
};
REGISTER_MESSAGE(G2C_ZHENXING_UPDATE_POINT, 13256);
