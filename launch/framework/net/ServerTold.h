#pragma once

#include "launch/framework/EventManager.h"

// A message of the server has been handled: anything may be different now.
inline constexpr Event<NoArgs> SERVER_TOLD{"SERVER_TOLD"};
