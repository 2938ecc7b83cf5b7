#pragma once

// Where a link in a notice leads: "//1;10;shown text//" to the war of the legions. The server writes these numbers into
// its texts. In a letter the same is "#lime|1;10;war|shown text#rf".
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
  RELIC_MINES,
  LOST_MINES,
};
