#pragma once

#include <cstdint>

#include "engine/core/Handler.h"

enum ChooseFrom { CHOOSE_FRIEND = 1, CHOOSE_LEGION_MEMBER = 2 };

namespace wnd {

// Has the player choose another one, whose id goes to the callback.
struct ChooseMemberFrame {
  virtual void setShowTypeAndCallBack(ChooseFrom type, engine::Handler<int64_t> callback) = 0;
};

}  // namespace wnd
