#pragma once

// What the workshop can do with a piece.
enum EquipWork : int {
  EQUIP_REFINE = 1,
  EQUIP_ENHANCE,
  EQUIP_RECAST,
  EQUIP_STAR,
  EQUIP_GEMS,
  EQUIP_PROMOTE,
  EQUIP_ADVANCE,
  EQUIP_MASK,
};

void showEquipChangeAttributeFrame(EquipWork work);  // lists the gear that it may be done to
