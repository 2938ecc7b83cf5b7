/*
 * Lists the kinds of equipment work, with 4 left out of the numbering, and the call taking one.
 */
#pragma once

enum EquipWork { EQUIP_REFINE = 1, EQUIP_ENHANCE = 2, EQUIP_RECAST = 3, EQUIP_GEMS = 5 };

void showEquipChangeAttributeFrame(EquipWork work);
