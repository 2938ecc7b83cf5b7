#pragma once

#include "game/logic/message/MsgWait.h"
#include "game/net/GameNetDispatcher.h"

// As long as an order is on its way: until its answer, a refusal, or the end of the connection.
//   if (spin.isOn()) return tip("OPERATION_TOO_BUSY_TRY_LATER");
//   Send<C2G_SPIN>();
//   spin.begin();                      and spin.end() with the answer
class OrderWait : public Object {
 public:
  OrderWait() { RegisterEvent(MSG_WAIT_END, &OrderWait::end, this); }
  void begin() { isOn_ = GameNetDispatcher::getInstance().willAnswer(); }
  void end() { isOn_ = false; }
  bool isOn() const { return isOn_; }

 private:
  bool isOn_ = false;
};
