/*
 * Holds which activities run and what waits for the hero in the calendar, as the server's messages
 * tell it. Running states come from two messages, an answer about certain activities and a
 * broadcast that one begins or ends, and both change the same set. The handlers store first and
 * fire their event afterwards, so listeners already read the new state.
 */
#include "game/logic/activity/ActivityState.h"

#include <set>

#include "engine/Engine.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/role/Account.h"
#include "game/logic/role/Config.h"
#include "game/logic/role/Hero.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/Tables.h"

namespace {

struct RunningActivities : OfAccount<RunningActivities> {
  void set(int index, bool runs) { runs ? void(all.insert(index)) : void(all.erase(index)); }
  std::set<int> all;
  std::vector<ActivityCall> calls;
};
const std::vector<CalendarRow>& rows() { return tableRows<CalendarRow>("Activity/calendar.csv"); }

void onStates(const G2C_ACTIVITY_TIME_INFO& message) {
  // An activity that the message does not list keeps its state: with 3 and 5 listed and 5 running,
  // 3 is erased, 5 inserted and 7 left alone.
  for (const int32_t index : message.actIndexList)
    RunningActivities::getInstance().set(index, contains(message.running, index));
  FireEvent(ACTIVITY_STATE_LIST, message);
}
ON_SERVER_MESSAGE(G2C_ACTIVITY_TIME_INFO, onStates);

void onCalls(const G2C_ACTIVITY_CALLS& message) {
  // Replaced before the loop, because activityCall looks the rows up in it.
  RunningActivities::getInstance().calls = message.calls;
  for (const CalendarRow& row : rows()) {
    const ActivityCall& call = activityCall(row.index);
    if (!row.tips.empty()) GuideSystem::getInstance().setWaiting(row.tips, call.waits, call.round);
  }
}
ON_SERVER_MESSAGE(G2C_ACTIVITY_CALLS, onCalls);

void onServerEvent(const G2C_SERVER_EVENT& message) {
  for (const SuccessBonus& bonus : tableRows<SuccessBonus>("Activity/successBonus.csv"))
    if (message.serverEvent == bonus.begins || message.serverEvent == bonus.ends)
      RunningActivities::getInstance().set(bonus.index, message.serverEvent == bonus.begins);
  FireEvent(GAME_SERVER_EVENT_BROADCAST, message);
}
ON_SERVER_MESSAGE(G2C_SERVER_EVENT, onServerEvent);

}  // namespace

bool isPlayActivityBegin(int index) { return RunningActivities::getInstance().all.contains(index); }

// Never null: an unknown index gives an empty call. The reference points into the list, so it must
// not be kept beyond the next message of calls.
const ActivityCall& activityCall(int index) {
  static const ActivityCall NONE;
  const ActivityCall* call = findBy(RunningActivities::getInstance().calls, &ActivityCall::index, index);
  return call ? *call : NONE;
}

void lookAtActivity(std::string_view window) {
  for (const CalendarRow& row : rows())
    if (row.window == window && !row.tips.empty()) GuideSystem::getInstance().leaveWaitingAt(row.tips);
}

int64_t byTheClock(int64_t time, int64_t seconds) {
  const LoopClock& clock = Engine::current().clock;
  const int64_t then = time + seconds;
  // If the clocks go forward an hour within the day, 86400 seconds by the clock are 86400 + 3600 -
  // 7200 = 82800 real ones.
  return then + clock.local(time).tm_gmtoff - clock.local(then).tm_gmtoff;
}

int secondsUntil(const CalendarRow& activity) {
  const int64_t now = GetServerTime();
  return int(byTheClock(now, activity.until(Engine::current().clock.local(now))) - now);
}

bool isOldEnoughFor(const CalendarRow& activity) { return GetHeroProperty(HERO_LEVEL) >= activity.limitLv; }
