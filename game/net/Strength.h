#pragma once

// What the strength of heroes is read from: 25501 to 25509, and 25601 to 25609 from the server.

#include "game/net/Fairy.h"
#include "game/net/ItemRecord.h"
#include "rules/Wings.h"

// All of a hero that counts. What he does not have yet counts nothing.
struct RoleStrength {
  std::vector<int32_t> magicStones;       // the levels of the rooms
  int32_t fazhenLevel = 0, litNodes = 0;  // the sacrifice circle, and its nodes that are a level ahead
  int32_t formationLevel = 0;             // of the war formation in use
  WingRecord wing;
  int32_t mountProperties = 0, mountSkills = 0;  // in force, and learned
  FairyRecord fairy{.level = 0};
  std::vector<ItemRecord> gear;  // worn by the companion spirit and by the mount
  FIELDS(magicStones, fazhenLevel, litNodes, formationLevel, wing, mountProperties, mountSkills, fairy, gear)
};

EMPTY_MESSAGE(C2G_MAGIC_STONE_INSTRUCT, 25501);

struct G2C_MAGIC_STONE_INSTRUCT {
  std::vector<int32_t> allLevel;  // by room
  FIELDS(allLevel)
};
REGISTER_MESSAGE(G2C_MAGIC_STONE_INSTRUCT, 25601);
