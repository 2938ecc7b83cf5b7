#pragma once

#include "game/net/Calendar.h"
#include "launch/framework/EventManager.h"

// Which of the activities that somebody has asked about run now.
inline constexpr Event<G2C_ACTIVITY_TIME_INFO> ACTIVITY_STATE_LIST{"ACTIVITY_STATE_LIST"};
