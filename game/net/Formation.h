#pragma once

// Numbers: 4021 to 4029, the server's 4121 to 4129.

#include "launch/framework/net/NetMessage.h"

struct FormationState {
  int32_t type = 0, level = 0;  // 0: locked
  int32_t failedCount = 0;      // attempts at this level
  FIELDS(type, level, failedCount)
};

EMPTY_MESSAGE(C2G_WAR_FORMATION_INFO, 4021);

// Unlocks a formation, or tries to raise its level.
struct C2G_WAR_FORMATION_LEVEL {
  int32_t formationType = 0;
  FIELDS(formationType)
};
REGISTER_MESSAGE(C2G_WAR_FORMATION_LEVEL, 4022, STEP);

struct C2G_WAR_FORMATION_SET {
  int32_t formationType = 0;  // 0: none
  FIELDS(formationType)
};
REGISTER_MESSAGE(C2G_WAR_FORMATION_SET, 4023);

struct G2C_WAR_FORMATION_INFO {
  std::vector<FormationState> formationInfo;
  int32_t formationUsed = 0;
  FIELDS(formationInfo, formationUsed)
};
REGISTER_MESSAGE(G2C_WAR_FORMATION_INFO, 4121);

struct G2C_WAR_FORMATION_SUCCESS {
  bool unlocked = false;  // or raised
  FIELDS(unlocked)
};
REGISTER_MESSAGE(G2C_WAR_FORMATION_SUCCESS, 4122);
