#pragma once

#include "realm/Realm.h"

namespace realm {

// What the goods of one list are paid from.
struct Purse {
  int currency = COINS;
  void (*tell)(Session&);  // how much of it he has now
};
// Registers what the goods of one list in Deal/SellItemConfig.csv are paid from, in the file that fills that purse.
struct RegisterPurse {
  RegisterPurse(int sellId, Purse purse);
};
const Purse* purseOf(int sellId);  // nothing: nobody sells that list
bool isPaidWith(int currency);     // the goods of some list

}  // namespace realm
