#pragma once

// Where a link in a notice or a letter leads: "//1;10;shown text//" to the war of the legions. The server writes these
// numbers into its texts.
enum wndToJump : int {
  FINAL_DRAGON = 1,
  MESS_WORLD,
  QRENA,
  SKY_TOWER,
  PET_RECRUIT,
  ACT_WARFARE,
  NOBLE_EXAMINE,
  CAMPWAR,
  MONAGGRESS,
  LEGION_WAR,
  UNION_BATTLE,
  ELITE_FIGHT,
  GLOBAL_ELITE_FIGHT,
  MOUNT_RACE,
  GLOBAL_LEGION_WAR,
  GLOBAL_UNION_BATTLE,
  LIGHT_TEMPLE_DOOR,
  PALACE_DOOR,
  SECRET_LAND_DOOR,
  DEAD_FIELD_DOOR,
  MINES_DOOR,
  LOST_MINES_DOOR,
  AUCTION_DOOR,
  LUCKY_NUMBERS_DOOR,
  NATION_WAR_DOOR,
  LEGION_DEFENCE_DOOR,
};
