#pragma once

#include "game/logic/item/ItemConfig.h"

namespace wnd {

// Chooses what a pet wears in one of its slots.
struct ChangeEquipmentFrame {
  virtual void setSlot(int pet, opItemType type) = 0;  // then it is shown
};

}  // namespace wnd
