#pragma once

#include "game/net/GameNetDispatcher.h"

// As long as an order is on its way: until the server has answered it, or the connection ends.
//   if (spin.isOn()) return tip("OPERATION_TOO_BUSY_TRY_LATER");
//   Send<C2G_SPIN>();
//   spin.begin();
class OrderWait {
 public:
  void begin() { order_ = GameNetDispatcher::getInstance().question(); }
  bool isOn() const { return !GameNetDispatcher::getInstance().isAnswered(order_); }

 private:
  int order_ = 0;
};
