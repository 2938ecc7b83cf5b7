#pragma once

#include <concepts>

#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/SlideWnd.h"

// A window that is there twice, at home and on the cross-server: that one has "Global" before its name.
template <std::derived_from<BaseWnd> Base = SlideWnd>
struct TwinWnd : Base {
 protected:
  bool isGlobal() const { return this->classname().starts_with("Global"); }
  std::string twin(const char* window) const { return isGlobal() ? std::string("Global") + window : window; }
  void open(const char* window) const { WngMrg::getInstance().showWindow(twin(window)); }
};
