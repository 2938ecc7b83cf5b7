#pragma once

#include "realm/Realm.h"

namespace realm {

// Registers what a player is sent when the game begins, and again with each day that begins while he plays. What opens
// at some hour is told then, too.
//   const EachDay GREET(&sendInfo, 10);
class EachDay {
 public:
  explicit EachDay(void (*tell)(Session&), int opensAt = 0) { all().push_back({tell, opensAt}); }

  struct Entry {
    void (*tell)(Session&);
    int opensAt;  // the hour; 0: with the day
  };
  static std::vector<Entry>& all();
};

}  // namespace realm
