/*
 * Keeps the server's latest news of the camp war and passes it on to the windows. Messages reach
 * the matching receive overload through passTo; those that carry data are stored before their
 * event is fired, so a listener that reads the getters finds the new state. That the hero is in
 * the camp is noted when the server confirms the entry, while StopActivity notes his leaving at
 * once.
 */
#include "game/logic/activity/CampWar.h"

#include <algorithm>

#include "game/logic/activity/ActivityState.h"
#include "game/logic/activity/Stay.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/net/GameNetDispatcher.h"

namespace {

const Stay IN_CAMP{{"CampWarFrame"}, [] { Send<C2G_ZHENXING_LEAVE>(); }};

}  // namespace

ON_SERVER_MESSAGE(G2C_ZHENXING_QUERY_INFO, passTo<CampWar>);
ON_SERVER_MESSAGE(G2C_ZHENXING_ENTER, passTo<CampWar>);
ON_SERVER_MESSAGE(G2C_ZHENXING_UPDATE, passTo<CampWar>);
ON_SERVER_MESSAGE(G2C_ZHENXING_RECORD, passTo<CampWar>);
ON_SERVER_MESSAGE(G2C_ZHENXING_HISTORY, passTo<CampWar>);
ON_SERVER_MESSAGE(G2C_ZHENXING_UPDATE_POINT, passTo<CampWar>);

// Turns the number of a camp into the name of its soldiers; a value that is neither camp passes
// through unchanged.
static const MsgTransform SIDE(19, [](const Value& side, const Value*, bool&) {
  if (side.whole() == MONV) return Value(Localize_cns("CAMPWAR_MONVBING"));
  if (side.whole() == NVWANG) return Value(Localize_cns("CAMPWAR_NVWANGBING"));
  return side;
});

bool CampWar::isStart() { return isIn(IN_CAMP); }
void CampWar::StopActivity() { noteStay(IN_CAMP, false); }
void CampWar::upSkillInspire() { Send<C2G_ZHENXING_INSPIRE>(); }

// Both must hold: with the flag set but 30 seconds left on the calendar, this is still false.
bool CampWar::getServerOpen() const { return info_.open && !getTimeToStart(); }

int CampWar::getTimeToStart() const { return secondsUntil(calendarRow(CAMP_WAR)); }

// Held at 0 once the end has passed: an endTime of 1000 at server time 1040 gives 0, not -40.
int64_t CampWar::getActTimeLeft() const { return std::max<int64_t>(detail_.endTime - GetServerTime(), 0); }

void CampWar::receive(const G2C_ZHENXING_QUERY_INFO& message) {
  info_ = message;
  FireEvent(CAMP_WAR_INFO);
}

void CampWar::receive(const G2C_ZHENXING_ENTER&) { noteStay(IN_CAMP, true); }

void CampWar::receive(const G2C_ZHENXING_UPDATE& message) {
  detail_ = message;
  FireEvent(CAMP_WAR_DETAIL);
}

void CampWar::receive(const G2C_ZHENXING_RECORD& message) {
  records_ = message.records;
  FireEvent(CAMP_WAR_RECORD);
}

void CampWar::receive(const G2C_ZHENXING_HISTORY& message) {
  history_ = message.wars;
  FireEvent(CAMP_WAR_HISTORY);
}

void CampWar::receive(const G2C_ZHENXING_UPDATE_POINT& message) {
  point_ = message.point;
  FireEvent(CAMP_WAR_POINT);
}
