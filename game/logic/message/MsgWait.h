#pragma once

#include <optional>
#include <string>

#include "launch/framework/EventManager.h"

// Around a question and its answer: the turning mark shows when the wait lasts.
struct MsgWait {
  std::string text;
  std::optional<bool> lockInput = {};  // at once, not only when the mark shows; so does a wait that says nothing
  bool bAlways = false;                // the mark does not give up by itself
  engine::Handler<> unanswered = {};   // what happens when it does; else the player hears that the realm is silent
};
inline constexpr Event<MsgWait> MSG_WAIT_BEGIN{"MSG_WAIT_BEGIN"};
inline constexpr Event<NoArgs> MSG_WAIT_END{"MSG_WAIT_END"};

// Call it right after Send: the player does nothing else until that message is answered. Doors do so by themselves;
// this is for a wait that has something to say. What was not sent is not waited for.
void holdPlayer(MsgWait wait);
