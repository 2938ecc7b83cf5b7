#pragma once

#include <string>

#include "game/logic/role/Account.h"

// The state of a timed activity: a plain record that the server's answers fill and its windows read. Each is a struct
// of its own, found by its type: GetActivity<BrokenHistory>().GetIsBrokenActivity().
template <class T>
struct Activity : OfAccount<T> {};

// The newest word to those inside an activity.
class ActivityTips {
 public:
  void refreshTipsContent(const std::string& text) { tips_ = text; }
  const std::string& getTipsContent() const { return tips_; }

 private:
  std::string tips_;
};

template <class T>
T& GetActivity() {
  return T::getInstance();
}
