#pragma once

#include "game/logic/activity/EliteFight.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/SlideWnd.h"

// A window of both elite fights: that of the one across servers has "Global" before its name.
struct EliteWnd : SlideWnd {
 protected:
  bool isGlobal() const { return classname().starts_with("Global"); }
  EliteFight& fight() const { return eliteFight(isGlobal()); }
  bool isFighting() const { return fight().state && isBattle(fight().state->step); }  // who prepares, is too late then
  std::string twin(const char* window) const { return isGlobal() ? std::string("Global") + window : window; }
  void open(const char* window) const { WngMrg::getInstance().showWindow(twin(window)); }
};
