#pragma once

// Numbers: the server's 24172. C2G_LEARN_EQUIP_ENCHANT of Sacrifice.h raises a skill by its field. Older versions send
// 24122: it stays free.

#include "launch/framework/net/NetMessage.h"
#include "rules/TeamSkill.h"

struct G2C_TEAM_SKILL {
  int32_t field = 0, level = 0;  // as it is after a try to raise it
  FIELDS(field, level)
};
REGISTER_MESSAGE(G2C_TEAM_SKILL, 24172);
