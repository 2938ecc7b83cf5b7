#pragma once

#include "launch/framework/net/NetMessage.h"

// What the workshop does with a piece of gear: 8001 to 8100, and 8101 to 8200 from the server. Each request names the
// piece by its id; the answer is the changed item.

// --- enhance and add stars

struct C2G_ITEM_EQUIP_STRENGTHEN {
  int64_t itemUID = 0;
  FIELDS(itemUID)
};
REGISTER_MESSAGE(C2G_ITEM_EQUIP_STRENGTHEN, 8001, STEP);

struct C2G_EQUIP_ALL_ENHANCE {  // as far as it goes
  int64_t itemUID = 0;
  FIELDS(itemUID)
};
REGISTER_MESSAGE(C2G_EQUIP_ALL_ENHANCE, 8002, ORDER);

struct C2G_EQUIP_ADD_STAR {
  int64_t itemId = 0;
  FIELDS(itemId)
};
REGISTER_MESSAGE(C2G_EQUIP_ADD_STAR, 8003, ORDER);

// --- refine the extra words. The result waits until the player keeps or drops it.

struct C2G_EQUIP_XI_LIAN {
  int64_t itemId = 0;
  std::vector<int32_t> lockList;  // the fields of the values that stay
  int64_t holyWaterId = 0;        // 0: none
  FIELDS(itemId, lockList, holyWaterId)
};
REGISTER_MESSAGE(C2G_EQUIP_XI_LIAN, 8011, ORDER);

struct C2G_EQUIP_XI_LIAN_CHOOSE {
  int64_t equipUID = 0;
  int32_t index = 0;  // of a choice: the attribute of the new word, or the field of the slot that stays as it is
  FIELDS(equipUID, index)
};
REGISTER_MESSAGE(C2G_EQUIP_XI_LIAN_CHOOSE, 8012, ORDER);

struct C2G_EQUIP_XI_LIAN_CANCEL {
  int64_t equipUID = 0;
  FIELDS(equipUID)
};
REGISTER_MESSAGE(C2G_EQUIP_XI_LIAN_CANCEL, 8013, ORDER);

// --- promote; the result waits, too

enum PromotePayment : int { PAY_POWDER = 1, PAY_MATERIALS = 2 };
enum PromoteTarget : int { TARGET_ORANGE = 1, TARGET_RED = 2 };

struct C2G_EQUIP_PROMATE {
  int64_t equipId = 0;
  int32_t materialType = PAY_POWDER;
  int64_t holyWaterId = 0;  // 0: none
  FIELDS(equipId, materialType, holyWaterId)
};
REGISTER_MESSAGE(C2G_EQUIP_PROMATE, 8021, ORDER);

struct C2G_EQUIP_PROMATE_CHOOSE {
  int64_t equipId = 0;
  FIELDS(equipId)
};
REGISTER_MESSAGE(C2G_EQUIP_PROMATE_CHOOSE, 8022, ORDER);

struct C2G_EQUIP_PROMATE_CANCEL {
  int64_t equipId = 0;
  FIELDS(equipId)
};
REGISTER_MESSAGE(C2G_EQUIP_PROMATE_CANCEL, 8023, ORDER);

struct C2G_EQUIP_PROMATE_ONE_KEY {
  int64_t equipId = 0;
  int32_t materialType = PAY_POWDER, targetType = TARGET_ORANGE;
  FIELDS(equipId, materialType, targetType)
};
REGISTER_MESSAGE(C2G_EQUIP_PROMATE_ONE_KEY, 8024, ORDER);

// --- cast the base value anew; the result waits, too

struct C2G_EQUIP_CAST {
  int64_t itemUID = 0;
  FIELDS(itemUID)
};
REGISTER_MESSAGE(C2G_EQUIP_CAST, 8031, ORDER);

struct C2G_EQUIP_CAST_CHOOSE {
  int64_t itemUID = 0;
  FIELDS(itemUID)
};
REGISTER_MESSAGE(C2G_EQUIP_CAST_CHOOSE, 8032, ORDER);

struct C2G_EQUIP_CAST_CANCEL {
  int64_t itemUID = 0;
  FIELDS(itemUID)
};
REGISTER_MESSAGE(C2G_EQUIP_CAST_CANCEL, 8033, ORDER);

struct C2G_EQUIP_ITEM_BASE_ABILITY {  // to its best, with a casting water
  int64_t itemUID = 0;
  FIELDS(itemUID)
};
REGISTER_MESSAGE(C2G_EQUIP_ITEM_BASE_ABILITY, 8034, ORDER);

EMPTY_MESSAGE(G2C_EQUIP_CAST, 8131);         // before the item that bears the new roll
EMPTY_MESSAGE(G2C_EQUIP_CAST_CHOOSE, 8132);  // kept or dropped

// --- advance to the next legend

struct C2G_EQUIP_ADVANCE {
  int64_t equipId = 0;
  int64_t uid = 0;  // of a wing feather, 0 without one
  FIELDS(equipId, uid)
};
REGISTER_MESSAGE(C2G_EQUIP_ADVANCE, 8041, ORDER);

struct G2C_EQUIP_ADVANCE {
  int64_t newItem = 0;
  FIELDS(newItem)
};
REGISTER_MESSAGE(G2C_EQUIP_ADVANCE, 8141);

// --- how often a work was done in the weeks that count it

struct C2G_GLOBAL_CELEBRATE_ONE_YEAR2 {
  std::string name;  // of the week's flag
  FIELDS(name)
};
REGISTER_MESSAGE(C2G_GLOBAL_CELEBRATE_ONE_YEAR2, 8051);

struct G2C_GLOBAL_CELEBRATE_ONE_YEAR2 {
  std::string name;
  int32_t count = 0;
  FIELDS(name, count)
};
REGISTER_MESSAGE(G2C_GLOBAL_CELEBRATE_ONE_YEAR2, 8151);
