#pragma once

#include <cstdint>

namespace wnd {

struct ChangeNameFrame {
  virtual void setInfoAndShow(int64_t renameItem) = 0;
};

}  // namespace wnd
