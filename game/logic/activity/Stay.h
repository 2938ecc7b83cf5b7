#pragma once

#include <string_view>
#include <vector>

#include "launch/framework/EventManager.h"

// Something that the hero takes part in: fights on a map of their own, a room in the town, the quiz. He is in one at a
// time. Its service notes what the server tells of it; its windows come and go with it, and nothing but a battle hides
// them. Whatever else lies open goes with the place where it was opened. What lay open in the town comes back once the
// hero is there again and free, also from another server; `StaysOutOfTown` keeps a window from that.
struct Stay {
  std::vector<std::string_view> windows;  // the first has the way out
  void (*leave)() = nullptr;              // for those that the server lets go on while the hero is elsewhere
};

inline constexpr Event<NoArgs> STAY_UPDATE{"STAY_UPDATE"};
void noteStay(const Stay& stay, bool isIn);
bool isIn(const Stay& stay);
const Stay* currentStay();  // nothing: the hero is free
void forgetStay();          // whatever it was: he is on another server now
