#pragma once

// The ladder league: fighters of all servers meet, whenever two are ready, and each win leads up.

#include <iterator>

#include "rules/Vip.h"

struct opLadder {
  static constexpr int limitLevel = 25, aDay = 10, buysFromVip = fromVip(3);
  static constexpr int price = 5;                           // diamonds
  static constexpr int mostAtOnce = 5;                      // challenges that are bought
  static constexpr int begins = 1000, won = 25, lost = 15;  // points
  static constexpr int honourWon = 12, honourLost = 4;      // what the shop takes
  static constexpr int64_t countdown = 5;                   // seconds before a fight
};
inline constexpr int LADDER_SHOP = 27;

// How many points each grade needs, the lowest first.
inline constexpr int LADDER_GRADES[] = {0, 1050, 1150, 1300, 1500, 1750};
constexpr int ladderGrade(int points) {  // from 1 on
  int grade = 1;
  while (grade < int(std::size(LADDER_GRADES)) && points >= LADDER_GRADES[grade]) ++grade;
  return grade;
}
