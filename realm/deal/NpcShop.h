#pragma once

#include "realm/Realm.h"

namespace realm {

// What the goods of one list are paid from.
struct Purse {
  int currency = COINS;
  void (*tell)(Session&);  // how much of it he has now
};
// Registers what the goods of one list are paid from, where that purse is filled.
struct RegisterPurse {
  RegisterPurse(int sellId, Purse purse);
};

}  // namespace realm
