#pragma once

namespace wnd {

// Wakes the next star of a pet.
struct BreakThroughFrame {
  virtual void setPetEntryAndShow(int pet) = 0;
};

}  // namespace wnd
