#pragma once

// Numbers: 24001 to 24039, the server's 24051 to 24069.

#include "launch/framework/net/NetMessage.h"
#include "rules/Dragon.h"

EMPTY_MESSAGE(C2G_DRAGON_INFO, 24001);
EMPTY_MESSAGE(C2G_DRAGON_START_HATCH, 24002, ORDER);
EMPTY_MESSAGE(C2G_DRAGON_DEVELOP, 24003, STEP);
EMPTY_MESSAGE(C2G_DRAGON_ONE_KEY_DEVELOP, 24004, STEP);  // up to the next star
EMPTY_MESSAGE(C2G_DRAGON_PUNCH_SKILL_HOLE, 24005, ORDER);

struct C2G_DRAGON_SKILL_SET {
  std::string btype;  // "set" or "cancel"
  int32_t index = 0;  // a skill's number
  FIELDS(btype, index)
};
REGISTER_MESSAGE(C2G_DRAGON_SKILL_SET, 24006);

EMPTY_MESSAGE(C2G_DRAGON_PEARL_DATA, 24011);

// Four orders for the soul of that name: to wake it, and to raise it. The second of each pair goes on as far as the
// items do.
struct C2G_DRAGON_PEARL_ACTIVATE {
  std::string btype;
  FIELDS(btype)
};
REGISTER_MESSAGE(C2G_DRAGON_PEARL_ACTIVATE, 24012, ORDER);
struct C2G_DRAGON_PEARL_ACTIVATE_ONE_KEY {
  std::string btype;
  FIELDS(btype)
};
REGISTER_MESSAGE(C2G_DRAGON_PEARL_ACTIVATE_ONE_KEY, 24013, ORDER);
struct C2G_DRAGON_PEARL_LEVEL_UP {
  std::string btype;
  FIELDS(btype)
};
REGISTER_MESSAGE(C2G_DRAGON_PEARL_LEVEL_UP, 24014, STEP);
struct C2G_DRAGON_PEARL_LEVEL_UP_ONE_KEY {
  std::string btype;
  FIELDS(btype)
};
REGISTER_MESSAGE(C2G_DRAGON_PEARL_LEVEL_UP_ONE_KEY, 24015, STEP);

struct G2C_DRAGON_INFO {
  DragonRecord dragon;
  FIELDS(dragon)
};
REGISTER_MESSAGE(G2C_DRAGON_INFO, 24051);

struct G2C_DRAGON_PUNCH_SKILL_HOLE {
  int32_t flag = 0;  // 1: a slot has opened
  FIELDS(flag)
};
REGISTER_MESSAGE(G2C_DRAGON_PUNCH_SKILL_HOLE, 24052);

struct G2C_DRAGON_SKILL_SET {
  std::vector<DragonSkill> skillList;
  FIELDS(skillList)
};
REGISTER_MESSAGE(G2C_DRAGON_SKILL_SET, 24053);

struct G2C_DRAGON_PEARL_DATA {
  std::vector<DragonSoul> souls;
  FIELDS(souls)
};
REGISTER_MESSAGE(G2C_DRAGON_PEARL_DATA, 24054);
