#pragma once

// The circle of sacrifice: 24101 to 24119, and 24151 to 24169 from the server.

#include "launch/framework/net/NetMessage.h"

struct C2G_LEARN_EQUIP_ENCHANT {
  int32_t index = 0;  // a node
  FIELDS(index)
};
REGISTER_MESSAGE(C2G_LEARN_EQUIP_ENCHANT, 24101, STEP);

struct C2G_PLAYER_SET_USE_SACHOOP_LV {
  int32_t useLevel = 0;
  FIELDS(useLevel)
};
REGISTER_MESSAGE(C2G_PLAYER_SET_USE_SACHOOP_LV, 24102);

struct G2C_SACRIFICE {
  int32_t next = 0, bonus = 0;  // the node that can be raised, and what failed tries add to its chance, in percent
  FIELDS(next, bonus)
};
REGISTER_MESSAGE(G2C_SACRIFICE, 24151);

struct G2C_LEARN_EQUIP_ENCHANT {
  int32_t falg = 0;  // 1: it has risen
  FIELDS(falg)
};
REGISTER_MESSAGE(G2C_LEARN_EQUIP_ENCHANT, 24152);
