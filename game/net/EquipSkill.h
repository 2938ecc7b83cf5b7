#pragma once

#include "launch/framework/net/NetMessage.h"
#include "rules/equip/SpecialSkill.h"

// The special skills of legend gear: 8211 to 8230, and 8231 to 8250 from the server. Each request names a piece.

struct C2G_EQUIP_SPECIAL_SKILL_REFINE {
  int64_t itemId = 0;
  FIELDS(itemId)
};
REGISTER_MESSAGE(C2G_EQUIP_SPECIAL_SKILL_REFINE, 8211, ORDER);

struct C2G_EQUIP_SPECIAL_SKILL_REFINE_ONE_KEY {  // until it is excellent, or nothing is left to pay with
  int64_t itemId = 0;
  FIELDS(itemId)
};
REGISTER_MESSAGE(C2G_EQUIP_SPECIAL_SKILL_REFINE_ONE_KEY, 8212, ORDER);

struct C2G_EQUIP_SKILL_REFINE_CONFIRM {
  int64_t itemId = 0;
  FIELDS(itemId)
};
REGISTER_MESSAGE(C2G_EQUIP_SKILL_REFINE_CONFIRM, 8213, ORDER);

struct C2G_EQUIP_SKILL_REFINE_CANCEL {
  int64_t itemId = 0;
  FIELDS(itemId)
};
REGISTER_MESSAGE(C2G_EQUIP_SKILL_REFINE_CANCEL, 8214, ORDER);

struct G2C_EQUIP_SKILLS {
  std::vector<PieceSkill> skills;  // those that are new or have changed
  FIELDS(skills)
};
REGISTER_MESSAGE(G2C_EQUIP_SKILLS, 8231);
