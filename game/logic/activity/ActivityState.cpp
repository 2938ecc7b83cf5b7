#include "game/logic/activity/ActivityState.h"

#include <set>

#include "game/logic/role/Account.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/Tables.h"

namespace {

struct RunningActivities : OfAccount<RunningActivities> {
  void set(int index, bool runs) { runs ? void(all.insert(index)) : void(all.erase(index)); }
  std::set<int> all;
};

void onStates(const G2C_ACTIVITY_TIME_INFO& message) {
  for (const int32_t index : message.actIndexList)
    RunningActivities::getInstance().set(index, contains(message.running, index));
  FireEvent(ACTIVITY_STATE_LIST, message);
}
ON_SERVER_MESSAGE(G2C_ACTIVITY_TIME_INFO, onStates);

void onServerEvent(const G2C_SERVER_EVENT& message) {
  for (const SuccessBonus& bonus : tableRows<SuccessBonus>("Activity/successBonus.csv"))
    if (message.serverEvent == bonus.begins || message.serverEvent == bonus.ends)
      RunningActivities::getInstance().set(bonus.index, message.serverEvent == bonus.begins);
  FireEvent(GAME_SERVER_EVENT_BROADCAST, message);
}
ON_SERVER_MESSAGE(G2C_SERVER_EVENT, onServerEvent);

}  // namespace

bool isPlayActivityBegin(int index) { return RunningActivities::getInstance().all.contains(index); }
