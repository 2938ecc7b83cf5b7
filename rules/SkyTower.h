#pragma once

#include <algorithm>
#include <ctime>

#include "launch/framework/Fields.h"
#include "rules/Milestone.h"
#include "rules/Vip.h"

inline constexpr int opSkyTowerMaxFloor = 60;
enum opSkyTowerRewardChoose : int { playerExp = 1, petExp };

inline constexpr int TOWER_FAST_JUMP_VIP = fromVip(12), TOWER_CHOICE_STAGE = 1072;
// How often a hero may start over in a day: once more from each of these VIP levels on.
inline constexpr int TOWER_RESETS_FROM_VIP[] = {fromVip(2), fromVip(6), fromVip(10)};
constexpr int towerResets(int vip) {
  return int(std::ranges::count_if(TOWER_RESETS_FROM_VIP, [vip](int from) { return from <= vip; }));
}
// Nobody goes in when the next day is so near that it would end his climb.
inline bool isTowerSwept(const std::tm& now) { return now.tm_hour == 23 && now.tm_min >= 55; }
// Whoever wins a floor within so many seconds leaps over the next one.
inline constexpr int TOWER_LEAP_TIME = 30, TOWER_LEAP = 2;
inline constexpr int TOWER_HALL = 50020;  // the map of every floor
// Each tenth floor gives a token for the world of chaos.
inline constexpr int TOWER_KEY = 40008, TOWER_KEY_FLOORS = 10;

// What the floors above one, up to another, give: fought for, leapt over or skipped.
struct TowerLoot {
  int coins = 0, experience = 0, splinters = 0, keys = 0;
};
constexpr TowerLoot towerLoot(int above, int upTo) {
  TowerLoot loot;
  for (int floor = above + 1; floor <= upTo; ++floor) {
    loot.coins += 200 + 40 * floor;
    loot.experience += 20 + floor * 8;
    loot.splinters += floor % 5 ? 0 : 1 + floor / 10;
    loot.keys += floor % TOWER_KEY_FLOORS ? 0 : 1;
  }
  return loot;
}

// Players are ranked among those of their strength.
struct SkyTowerForceRangeConfig {
  int minForce = 0, maxForce = 0;  // both included
  FIELDS(minForce, maxForce)
};
