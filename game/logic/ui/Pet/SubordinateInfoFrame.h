#pragma once

namespace wnd {

// The hero's pets, opened from the map (1) or inside a dungeon (2), where nobody can be recruited.
struct SubordinateInfoFrame {
  virtual void SHOW_Action(int opener) = 0;
};

}  // namespace wnd
