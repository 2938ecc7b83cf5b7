#pragma once

#include "launch/framework/EventManager.h"

// The hero has another level, or another VIP level: whatever is shown may be open to him by now. Each window hears it.
inline constexpr Event<NoArgs> HERO_RISE{"HERO_RISE"};
