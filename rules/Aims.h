#pragma once

#include <algorithm>
#include <string>
#include <vector>

#include "engine/core/Value.h"
#include "launch/framework/Fields.h"
#include "rules/Prize.h"

// What the client and the realm agree on about the player's aims.

inline constexpr int64_t FRESH_TASK = 7 * 86400;  // how long a player counts as new, in seconds

// The day's points and chests, by their names in the hero's record.
inline constexpr auto DAILY_POINTS = "operateActiveValue", DAILY_CHESTS = "operateActivePrize";

// The day of a player's first week, from 1, for how long he has been there.
inline int dayOfAims(int64_t age) { return std::clamp(7 - int((FRESH_TASK - age) / 86400), 1, 7); }

// A stage of an aim. Those that take a `time` count what is done on one day; the others go on for good, stage by stage.
struct StartOperationConfig {
  int eventId = 0, targetId = 0, time = 0, target = 0;
  std::string deed, content, tip;
  std::string fastTpye;   // where it is done: a window, or a place of Guide/jumps.csv
  int fastTpyeParam = 0;  // and its page
  std::vector<Prize> prize;
  int activeValue = 0;
  engine::Value showLimit;  // a list: what hides the row once the hero has the most of it
  int place = 0;            // in the list of aims: the first column, whatever it is called
  FIELDS(eventId, targetId, time, target, deed, content, tip, fastTpye, fastTpyeParam, prize, activeValue, showLimit,
         place)
  static constexpr int PLACES[] = {0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 1};
};

// A chest for the activity points of a day.
struct StartOperatePrizeConfig {
  int activeValue = 0;
  std::vector<Prize> prize;
  FIELDS(activeValue, prize)
};

struct AimLimit {
  int level = 0;     // of the hero, from which on the aim counts
  std::string func;  // that has to be open
  FIELDS(level, func)
};

// An aim of the first week as a whole.
struct SevenDayDetailPrizeConfig {
  int index = 0, pType = 0;
  std::string read, tips, fastTpye;
  int param = 0;
  std::vector<Prize> prize;
  AimLimit showLimit;
  int target = 0;
  std::string deed;
  FIELDS(index, pType, read, tips, fastTpye, param, prize, showLimit, target, deed)
};
// An aim of one of its days; 0 is the whole week.
struct WeekAim : SevenDayDetailPrizeConfig {
  int day = 0;
  FIELDS(day, index, pType, read, tips, fastTpye, param, prize, showLimit, target, deed)
};
const std::vector<WeekAim>& weekAims();  // all of them

// What so many finished aims of a kind give.
struct SevenDayPrizeConfig {
  int pType = 0, count = 0;
  std::vector<Prize> prize;
  FIELDS(pType, count, prize)
};
// What one of its days gives when all aims of a kind are finished: `count` is 0.
struct WeekPrize : SevenDayPrizeConfig {
  int day = 0;
  FIELDS(day, pType, prize)
  static constexpr int PLACES[] = {0, 0, 3};
};
const std::vector<WeekPrize>& weekPrizes();
