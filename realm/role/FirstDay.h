#pragma once

#include "realm/Realm.h"

namespace realm {

// The number of the day on which the hero was made. Offers and login days count from it, so it stays the same wherever
// he travels.
struct FirstDay {
  static constexpr auto NAME = "firstDay";
  int64_t day = 0;  // 0: not known yet
  FIELDS(day)
};

int64_t firstDayOf(const Realm& realm, Account& account);

}  // namespace realm
