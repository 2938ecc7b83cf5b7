#pragma once

namespace wnd {

// What the buildings of the hero's legion give. Type 0 shows what they do in battles.
struct LegionAddtionFrame {
  virtual void setShowTypeAndShow(int type) = 0;
};

}  // namespace wnd
