#pragma once

// The player's aims: 25051 to 25059, and 25151 to 25159 from the server.

#include "launch/framework/net/NetMessage.h"
#include "rules/Aims.h"

// --- those of every day, and those for good

struct AimRecord {
  int32_t eventId = 0, reached = 0;
  std::vector<int32_t> claimed;  // its stages
  FIELDS(eventId, reached, claimed)
  bool operator==(const AimRecord&) const = default;
};

EMPTY_MESSAGE(C2G_OPERATE_INFO_LIST, 25051);
struct G2C_OPERATE_INFO_LIST {
  std::vector<AimRecord> aims;
  FIELDS(aims)
};
REGISTER_MESSAGE(G2C_OPERATE_INFO_LIST, 25151);
struct G2C_OPERATE_INFO {
  AimRecord aim;
  FIELDS(aim)
};
REGISTER_MESSAGE(G2C_OPERATE_INFO, 25152);

struct C2G_OPERATE_INFO_PRIZE {
  int32_t getIndex = 0, getSeconfIndex = 0;  // the aim and its stage
  FIELDS(getIndex, getSeconfIndex)
};
REGISTER_MESSAGE(C2G_OPERATE_INFO_PRIZE, 25052, STEP);

struct C2G_OPERATE_ACTIVE_PRIZE {
  int32_t activityValue = 0;  // the number of the chest, from 1
  FIELDS(activityValue)
};
REGISTER_MESSAGE(C2G_OPERATE_ACTIVE_PRIZE, 25053, ORDER);

// --- those of the first week: a day of it, or 0 for the week as a whole

struct C2G_SEVEN_DAY_PRIZE_INFO {
  int32_t dayIndex = 0;
  FIELDS(dayIndex)
};
REGISTER_MESSAGE(C2G_SEVEN_DAY_PRIZE_INFO, 25054);

struct WeekAimRecord {
  int32_t index = 0, reached = 0, needed = 0;
  bool finished = false, claimed = false;
  FIELDS(index, reached, needed, finished, claimed)
  bool operator==(const WeekAimRecord&) const = default;
};
struct WeekPrizeTaken {
  int32_t pType = 0, count = 0;
  FIELDS(pType, count)
  bool operator==(const WeekPrizeTaken&) const = default;
};
struct G2C_SEVEN_DAY_PRIZE_INFO {
  int32_t dayIndex = 0;
  std::vector<WeekAimRecord> aims;
  std::vector<WeekPrizeTaken> taken;
  FIELDS(dayIndex, aims, taken)
  bool operator==(const G2C_SEVEN_DAY_PRIZE_INFO&) const = default;
};
REGISTER_MESSAGE(G2C_SEVEN_DAY_PRIZE_INFO, 25153);

// The prize of an aim, or of a kind of aims: for the week as a whole `getIndex` is 0 or the kind, and `prizeIndex` the
// aim or how many were needed; for a day it is 1 or 2, and `prizeIndex` the aim or the kind.
struct C2G_SEVEN_DAY_GET_PRIZE {
  int32_t getIndex = 0, prizeIndex = 0, dayIndex = 0;
  FIELDS(getIndex, prizeIndex, dayIndex)
};
REGISTER_MESSAGE(C2G_SEVEN_DAY_GET_PRIZE, 25055, STEP);
