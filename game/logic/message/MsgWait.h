#pragma once

#include <string>

#include "launch/framework/EventManager.h"

// Around a request and its awaited answer: the turning mark shows when the wait lasts.
struct MsgWait {
  std::string text;
  bool lockInput = true;              // at once, not only when the mark shows
  bool bAlways = false;               // the mark does not give up by itself
  engine::Handler<> unanswered = {};  // what happens when it does
};
inline constexpr Event<MsgWait> MSG_WAIT_BEGIN{"MSG_WAIT_BEGIN"};
// Behind an order: nothing else is done until it is answered. One that was not sent is not waited for, nor one that
// this server may not know.
void waitForAnswer();

inline constexpr Event<NoArgs> MSG_WAIT_END{"MSG_WAIT_END"};
