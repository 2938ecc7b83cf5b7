#pragma once

// Numbers: 3001 to 3099, the server's 3101 to 3199.

#include "game/net/ItemRecord.h"
#include "launch/framework/net/NetMessage.h"
#include "rules/Prize.h"

struct G2C_ITEMS {
  std::vector<ItemRecord> changed;
  std::vector<int64_t> gone;
  bool all = false;  // everything that the hero owns
  FIELDS(changed, gone, all)
};
REGISTER_MESSAGE(G2C_ITEMS, 3101);

struct G2C_ITEM_GAIN {
  int32_t itemEntryId = 0, count = 0;
  FIELDS(itemEntryId, count)
};
REGISTER_MESSAGE(G2C_ITEM_GAIN, 3102);

// All that the hero has just been given, where it is more than passing lines can show.
struct G2C_PRIZES {
  std::vector<Prize> prizes;
  FIELDS(prizes)
};
REGISTER_MESSAGE(G2C_PRIZES, 3104);

struct C2G_ITEM_USE {
  int64_t id = 0;
  int32_t count = 0;
  FIELDS(id, count)
};
REGISTER_MESSAGE(C2G_ITEM_USE, 3001, ORDER);

enum SuperUse : int { SUPER_COMPOSE = 1, SUPER_USE };
struct C2G_ITEM_USE_EX {
  int64_t itemUID = 0;
  int32_t itemUseCount = 0;
  SuperUse itemUseType = SUPER_USE;
  FIELDS(itemUID, itemUseCount, itemUseType)
};
REGISTER_MESSAGE(C2G_ITEM_USE_EX, 3002, ORDER);

struct C2G_FRIEND_USE_ITEM {
  int64_t itemUid = 0;
  int32_t itemCount = 0;
  int64_t playerUid = 0;
  FIELDS(itemUid, itemCount, playerUid)
};
REGISTER_MESSAGE(C2G_FRIEND_USE_ITEM, 3003, ORDER);

struct C2G_ROLE_CHANGE_NAME {
  int64_t itemID = 0;
  std::string newName;
  FIELDS(itemID, newName)
};
REGISTER_MESSAGE(C2G_ROLE_CHANGE_NAME, 3004, ORDER);

EMPTY_MESSAGE(G2C_ROLE_CHANGE_NAME, 3103);

struct C2G_ITEM_USE_CHOICE_ITEM {
  int64_t itemUid = 0;
  int32_t chooseItemEntry = 0, chooseItemCount = 0;
  FIELDS(itemUid, chooseItemEntry, chooseItemCount)
};
REGISTER_MESSAGE(C2G_ITEM_USE_CHOICE_ITEM, 3005, ORDER);

// The player has found something that hides a surprise, now and then.
struct C2G_GET_SURPRIZE {
  int32_t id = 0;
  FIELDS(id)
};
REGISTER_MESSAGE(C2G_GET_SURPRIZE, 3006, OURS);
