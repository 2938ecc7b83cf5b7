#pragma once

// Numbers: 24122, and the server's 24172. C2G_LEARN_EQUIP_ENCHANT of Sacrifice.h raises a skill by its field.

#include "launch/framework/net/NetMessage.h"
#include "rules/TeamSkill.h"

struct C2G_TEAM_SKILL_STEP {
  int32_t level = 0;  // that the player wants all of them to reach
  FIELDS(level)
};
REGISTER_ORDER(C2G_TEAM_SKILL_STEP, 24122, OURS);

struct G2C_TEAM_SKILL {
  int32_t field = 0, level = 0;  // as it is after a try to raise it
  FIELDS(field, level)
};
REGISTER_MESSAGE(G2C_TEAM_SKILL, 24172);
