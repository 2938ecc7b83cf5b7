#pragma once

namespace wnd {

// Which formations one counters at a level, and which counter it.
struct FormationRestrictionFrame {
  virtual void showWithFormation(int formation, int level) = 0;
};

}  // namespace wnd
