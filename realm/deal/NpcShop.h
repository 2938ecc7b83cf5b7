#pragma once

#include "realm/Realm.h"

namespace realm {

// What the goods of one list are paid from. The feature that fills the purse registers it.
struct Purse {
  int32_t& (*of)(Session&);
  void (*tell)(Session&);  // what is in it now
};
struct RegisterPurse {
  RegisterPurse(int sellId, Purse purse);
};

}  // namespace realm
