#pragma once

#include "game/net/Calendar.h"
#include "launch/framework/EventManager.h"
#include "rules/Calendar.h"

// Which of the activities that somebody has asked about run now.
inline constexpr Event<G2C_ACTIVITY_TIME_INFO> ACTIVITY_STATE_LIST{"ACTIVITY_STATE_LIST"};
bool isPlayActivityBegin(int index);  // as far as anybody has asked, or everybody was told

// What waits for the hero in the calendar. It gives its row a red dot, and so does the way there, until he has looked.
const ActivityCall& activityCall(int index);
void lookAtActivity(std::string_view window);
int secondsUntil(const CalendarRow& activity);  // that really pass until it is held again; 0 while it is
// When the players' clocks have gone on, or back, by so many seconds: summer time may begin or end in between.
int64_t byTheClock(int64_t time, int64_t seconds);
bool isOldEnoughFor(const CalendarRow& activity);  // the hero: everybody may look at it

inline constexpr Event<G2C_SERVER_EVENT> GAME_SERVER_EVENT_BROADCAST{"GAME_SERVER_EVENT_BROADCAST"};
