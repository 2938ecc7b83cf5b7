#pragma once

#include <cstdint>

namespace wnd {

// The player takes one item of a choice item's library.
struct ChooseCallPetFrame {
  virtual void setInfoAndShow(int64_t item, int library, int count) = 0;
};

}  // namespace wnd
