#pragma once

// The sky tower: 20501 to 20509, and 20601 to 20609 from the server.

#include "launch/framework/net/NetMessage.h"
#include "rules/SkyTower.h"

enum class opDailyIndex { Six = 6 };  // the tower, among the activities with floors

struct G2C_DAILY_RECORD {
  int32_t currentFloor = 0, jumpFloor = 1;  // passed, and how far up the next one is
  int32_t resets = 0;                       // that are left today
  opSkyTowerRewardChoose saveChooseType = petExp;
  FIELDS(currentFloor, jumpFloor, resets, saveChooseType)

  int nextFloor() const { return currentFloor + jumpFloor; }
};
REGISTER_MESSAGE(G2C_DAILY_RECORD, 20601);

// The highest floor that he has ever passed: up to it he may skip ahead. Comes before each record.
struct G2C_SKYTOWER_BEST {
  int32_t floor = 0;
  FIELDS(floor)
};
REGISTER_MESSAGE(G2C_SKYTOWER_BEST, 40027);

struct C2G_DAILY_ENTER_FLOOR {
  opDailyIndex index = opDailyIndex::Six;
  FIELDS(index)
};
REGISTER_MESSAGE(C2G_DAILY_ENTER_FLOOR, 20501, DOOR);

// Who waits on the floor, and what beats him.
struct G2C_DAILY_ENTER_FLOOR {
  opDailyIndex index = opDailyIndex::Six;
  int32_t currentFloor = 0, camLevel = 0;
  std::vector<int32_t> enemy, prize;
  std::string first;  // who has passed it before everybody else
  FIELDS(index, currentFloor, camLevel, enemy, prize, first)
};
REGISTER_MESSAGE(G2C_DAILY_ENTER_FLOOR, 20602);

struct C2G_DAILY_FIGHT {
  opDailyIndex index = opDailyIndex::Six;
  FIELDS(index)
};
REGISTER_MESSAGE(C2G_DAILY_FIGHT, 20502, ORDER | DOOR | OURS);

// Leaves the floor, whether it is won or not.
struct C2G_DAILY_EXIT_FLOOR {
  opDailyIndex index = opDailyIndex::Six;
  FIELDS(index)
};
REGISTER_MESSAGE(C2G_DAILY_EXIT_FLOOR, 20507, OURS);

// What the battle under way has given besides its usual rewards.
struct G2C_SKYTOWER_KEY {
  int32_t entry = 0;     // an item; 0: none
  int32_t boxFloor = 0;  // whose reward waits for the hero from now on; 0: none
  FIELDS(entry, boxFloor)
};
REGISTER_MESSAGE(G2C_SKYTOWER_KEY, 20604);

struct C2G_DAILY_RESET_RECORD {
  opDailyIndex index = opDailyIndex::Six;
  FIELDS(index)
};
REGISTER_MESSAGE(C2G_DAILY_RESET_RECORD, 20503, ORDER);

struct C2G_SKYTOWER_REWARD_CHOOSE {
  opSkyTowerRewardChoose saveChooseType = petExp;
  FIELDS(saveChooseType)
};
REGISTER_MESSAGE(C2G_SKYTOWER_REWARD_CHOOSE, 20504);

// Wins all floors that the hero has passed before, at once.
EMPTY_MESSAGE(C2G_SKY_GET_ALL_PRIZE, 20505, ORDER);

struct C2G_GET_DAILY_RANK {
  opDailyIndex rankType = opDailyIndex::Six;
  FIELDS(rankType)
};
REGISTER_MESSAGE(C2G_GET_DAILY_RANK, 20506);

struct TowerPlayer {
  int64_t id = 0;
  std::string name;
  int32_t body = 0, force = 0, layer = 0;
  int32_t time = 0;  // seconds that the floor took
  FIELDS(id, name, body, force, layer, time)
};
struct TowerClass {
  std::vector<TowerPlayer> players;  // the best first
  FIELDS(players)
};
struct G2C_SKYTOWER_TOP_RANK {
  std::vector<TowerClass> enemyList;
  FIELDS(enemyList)
};
REGISTER_MESSAGE(G2C_SKYTOWER_TOP_RANK, 20603);
