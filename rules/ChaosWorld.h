#pragma once

// The world of chaos, where robbers are fought and players rob each other. What the client and the realm agree on.

#include <algorithm>
#include <array>
#include <map>
#include <string>
#include <vector>

#include "launch/framework/Fields.h"
#include "rules/MapConfig.h"
#include "rules/Prize.h"
#include "rules/Vip.h"

// Its areas are maps, known by their numbers.
inline constexpr int FIRST_BROKEN_AREA = 50014;
inline constexpr int KILL_BOSS_BROKEN_AREA = 1;  // a great boss comes there, and everybody is in one room
inline constexpr std::array NOT_AUTOFIGHT_BROKEN{KILL_BOSS_BROKEN_AREA};  // nobody fights by himself there
inline constexpr int LATER_BROKEN_AREA = 50091;                           // open while the server has it switched on
inline constexpr auto LATER_BROKEN_SWITCH = "BH_mojie";

enum RobberPrize : int { ROBBER_MATERIAL = 1, ROBBER_GUARDS, ROBBER_COINS, ROBBER_KINGS };
// A room, as its area's table tells.
struct RobberKind {
  const std::vector<int>& Boss;                 // who comes seldom, and who comes often
  const std::vector<std::string>& BossExplain;  // what is said of them
  const std::vector<std::string>& item;         // what it gives, in words
  const std::vector<int>& itemList;
  const std::vector<int>& proof;  // minutes, tokens, and their item; empty: everybody may come in
};

struct RobberConfig {
  int mapId = 0, areaId = 0, index = 0, level = 0, high = 0;
  int towerFloor = 0;  // 0: none is needed
  int FallHide = 0, FallUp = 0;
  std::vector<Prize> pieceCount;  // debris, for each chest
  std::vector<int> Boss1, Boss2, Boss3, Boss4;
  std::vector<std::string> BossExplain1, BossExplain2, BossExplain3, BossExplain4;
  std::vector<std::string> item1, item2, item3, item4;
  std::vector<int> itemList1, itemList2, itemList3, itemList4, proof1, proof2, proof3, proof4;
  std::vector<int> robbers;
  FIELDS(mapId, areaId, index, level, high, towerFloor, FallHide, FallUp, pieceCount, Boss1, Boss2, Boss3, Boss4,
         BossExplain1, BossExplain2, BossExplain3, BossExplain4, item1, item2, item3, item4, itemList1, itemList2,
         itemList3, itemList4, proof1, proof2, proof3, proof4, robbers)

  RobberKind room(int kind) const;                      // the first for an unknown one
  int kinds() const { return proof1.empty() ? 1 : 4; }  // of rooms; where there is one alone, nobody needs tokens
  int debris() const { return pieceCount.empty() ? 0 : pieceCount.front().entry; }
  int price() const { return pieceCount.empty() ? 1000 : std::max(pieceCount.front().count, 1); }  // of a chest
};
const std::map<int, RobberConfig>& robberAreas();
const RobberConfig& robberArea(int mapId);  // open to all and empty for an unknown one

const char* robberTitle(int kind);                                                // a key
constexpr int robberCoins(int kind) { return kind == ROBBER_COINS ? 300 : 100; }  // per cent
Prize robberKey(int area, int kind);                                              // what opens it; none: count 0

// Who stands there besides players. The others are robbers.
enum ChaosFoe : int { CHAOS_GATE = MapConfig::GATE, CHAOS_BOSS, CHAOS_HARD, CHAOS_ROBBER };

struct configRobber {
  static constexpr int bestPlayerCount = 8;   // more in one room win less
  static constexpr int power = 4;             // the stamina for a fight
  static constexpr int findChance = 25;       // that a robber leaves something, per cent
  static constexpr int visitMinutes = 60;     // then the gate closes
  static constexpr int toolSeconds = 120;     // until the next use of a tool
  static constexpr int draws = 30;            // of the wheel, in a day
  static constexpr int autoSeconds = 600;     // that a hero fights on by himself before his player has to come back
  static constexpr int hangUpDiamonds = 600;  // to be bought in a month by whoever lets his hero fight on alone
};

int robberHook(int vipLevel);  // how many seconds longer a hero of that VIP level fights by himself

// What robbers leave where so many players are, per cent.
constexpr int robberEffect(int people) {
  return people > configRobber::bestPlayerCount ? 100 * configRobber::bestPlayerCount / people : 100;
}

inline constexpr auto DOUBLE_CHAOS = "HDSHUANGBEI";  // the row of the calendar in which all gains double

inline constexpr auto ROBBER_PUNISHMENT = "robberPunishTime";  // the hero's record of when a banishment ends
// The diamonds that end one with so many seconds left: two for each minute that has begun.
constexpr int64_t robberFine(int64_t seconds) { return (seconds + 59) / 60 * 2; }

// --- guilt: whoever robs innocent people carries it for a while

inline constexpr int GUILT_SECONDS = 360;  // for each point
inline constexpr int GUILT_OF_A_ROBBERY = 10;

// --- debris and its wheel

inline constexpr int DEBRIS[] = {40002, 40019, 40020}, WHEEL_CELLS = 18;
inline constexpr int MOST_DEBRIS = 1000, MOST_DEBRIS_OF_VIPS = 10'000,
                     VIP_OF_BIG_BAGS = fromVip(6);           // of each, in a bag
inline constexpr int WHEEL_AREAS[] = {50014, 50016, 50018};  // whose prices the three boards have
inline constexpr int CHAOS_TOKEN = 40008;
inline constexpr int GAIN_POTIONS[] = {40031, 40032};
inline constexpr int ROBBER_TOOLS[] = {90042, 90043, 90044, 90045, 90046};

struct WheelCell {
  int board = 0, cell = 0, entry = 0, count = 1, weight = 1;
  FIELDS(board, cell, entry, count, weight)
};
const std::vector<WheelCell>& wheelBoard(int board);  // 1 to 3; clockwise from the upper left
