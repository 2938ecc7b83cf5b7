#pragma once

// Numbers: 3001 to 3099, the server's 3101 to 3199.

#include "launch/framework/net/NetMessage.h"
#include "rules/Bonus.h"
#include "rules/equip/EquipBuild.h"

struct ItemAttribute {
  int32_t key = 0, value = 0;
  FIELDS(key, value)
};

// One stack or piece that the hero owns.
struct ItemRecord {
  int64_t id = 0;
  int32_t entry = 0, count = 1;
  int32_t statue = 0, source = 0;      // 1 and 2 are bound; where it came from
  int64_t deadline_time = 0;           // 0: never
  int32_t store = 0, equip_owner = 0;  // 4: worn by that pet, 7: by that companion spirit, 8: by mounts
  int32_t enhance_level = 1, equip_star = 0, equip_quality = 0, equip_score = 0;
  bool take_effect = false;  // not identified yet
  std::vector<ItemAttribute> attributes;
  std::vector<int32_t> gems;  // by socket: the entry of the gem in it, 0 for an empty one
  EquipBuild equip_build;     // of legend gear
  // What follows from that, where a server works it out itself: the base values, and the extra words by their slots.
  std::vector<Bonus> fixed_value;
  std::vector<RolledWord> append_value;
  FIELDS(id, entry, count, statue, source, deadline_time, store, equip_owner, enhance_level, equip_star, equip_quality,
         equip_score, take_effect, attributes, gems, equip_build, fixed_value, append_value)

  bool isBound() const { return statue == 1 || statue == 2; }
  EquipPiece piece() const { return {entry, enhance_level, equip_star, equip_build, gems}; }
  bool isWorn() const { return store == WORN_BY_PET || store == WORN_BY_FAIRY || store == WORN_BY_RIDE; }
  static constexpr int WORN_BY_PET = 4, WORN_BY_FAIRY = 7, WORN_BY_RIDE = 8, FROM_MARKET = 1;
};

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

struct C2G_ITEM_USE {
  int64_t id = 0;
  int32_t count = 0;
  FIELDS(id, count)
};
REGISTER_ORDER(C2G_ITEM_USE, 3001);

struct C2G_ITEM_USE_EX {
  int64_t itemUID = 0;
  int32_t itemUseCount = 0, itemUseType = 0;  // 1: compose, 2: use
  FIELDS(itemUID, itemUseCount, itemUseType)
};
REGISTER_ORDER(C2G_ITEM_USE_EX, 3002);

struct C2G_FRIEND_USE_ITEM {
  int64_t itemUid = 0;
  int32_t itemCount = 0;
  int64_t playerUid = 0;
  FIELDS(itemUid, itemCount, playerUid)
};
REGISTER_ORDER(C2G_FRIEND_USE_ITEM, 3003);

struct C2G_ROLE_CHANGE_NAME {
  int64_t itemID = 0;
  std::string newName;
  FIELDS(itemID, newName)
};
REGISTER_ORDER(C2G_ROLE_CHANGE_NAME, 3004);

EMPTY_MESSAGE(G2C_ROLE_CHANGE_NAME, 3103);

struct C2G_ITEM_USE_CHOICE_ITEM {
  int64_t itemUid = 0;
  int32_t chooseItemEntry = 0, chooseItemCount = 0;
  FIELDS(itemUid, chooseItemEntry, chooseItemCount)
};
REGISTER_ORDER(C2G_ITEM_USE_CHOICE_ITEM, 3005);

// The player has found something that hides a surprise, now and then.
struct C2G_GET_SURPRIZE {
  int32_t id = 0;
  FIELDS(id)
};
REGISTER_MESSAGE(C2G_GET_SURPRIZE, 3006, OURS);
