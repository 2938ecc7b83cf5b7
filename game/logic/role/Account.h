#pragma once

#include "launch/framework/class.h"

// The account that plays. What belongs to it ends when the player is back at the title, so that the next login begins
// clean.
class Account : public Scope {
 public:
  static Account& current();
  static void end();
};

// A service that keeps something of the account: class ItemSystem : public OfAccount<ItemSystem>. Its tables outlive
// it.
template <class T>
class OfAccount : public Object {
 public:
  static T& getInstance() { return Account::current().instance<T>(); }
};
