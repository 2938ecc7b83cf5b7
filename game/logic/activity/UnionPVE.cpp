/*
 * Takes the server's news of the troops defence into the single `UnionPVE` activity and tells the
 * windows by events. Each handler that stores something does so before its event, so a listener
 * can read the new state straight from the activity. The answer to founding a defence is the
 * exception: it leaves the state alone and at most shows a tip.
 */
#include "game/logic/activity/UnionPVE.h"

#include <algorithm>

#include "game/logic/activity/Stay.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/net/GameNetDispatcher.h"

namespace {

UnionPVE& defence() { return GetActivity<UnionPVE>(); }

void onState(const G2C_UNION_PVE& message) {
  defence().state = message;
  FireEvent(UNION_PVE_STATE);
}
ON_SERVER_MESSAGE(G2C_UNION_PVE, onState);

void onMayCreate(const G2C_UNION_PVE_MAY_CREATE& message) {
  defence().mayCreate = message.may;
  FireEvent(UNION_PVE_STATE);
}
ON_SERVER_MESSAGE(G2C_UNION_PVE_MAY_CREATE, onMayCreate);

void onCreate(const G2C_UNION_PVE_CREATE& message) {
  // Codes count from 1 here: 1 shows TROOPS_TEXT20 and 9 shows TROOPS_TEXT35. A code beyond the
  // table falls back to the empty text, which shows no tip.
  constexpr const char* ANSWERS[] = {"TROOPS_TEXT20", "TROOPS_TEXT21", "TROOPS_TEXT33",
                                     "TROOPS_TEXT22", "TROOPS_TEXT23", "TROOPS_TEXT24",
                                     "TROOPS_TEXT30", "TROOPS_TEXT32", "TROOPS_TEXT35"};
  if (const char* answer = entryOr(ANSWERS, int64_t(message.code) - 1, ""); *answer) tip(answer);
}
ON_SERVER_MESSAGE(G2C_UNION_PVE_CREATE, onCreate);

const Stay ON_ROUTE{{"LegionTroopsMenuFrame"}};

void onRoute(const G2C_UNION_PVE_MIX& message) {
  defence().route = message;
  // Must follow the assignment above, which would overwrite it: if route 3 was asked for and the
  // answer says 0, the stored route becomes 3.
  if (!message.route) defence().route.route = defence().asked;  // a server need not repeat what it was asked
  noteStay(ON_ROUTE, message.inside);
  FireEvent(UNION_PVE_ROUTE);
}
ON_SERVER_MESSAGE(G2C_UNION_PVE_MIX, onRoute);

void onMachine(const G2C_UNION_PVE_MACHINE& message) {
  defence().machine = message;
  // These codes count from 0, unlike those of `onCreate`: 0 shows TROOPS_TEXT43 and 4 shows
  // TROOPS_TEXT47.
  constexpr const char* ANSWERS[] = {"TROOPS_TEXT43", "TROOPS_TEXT44", "TROOPS_TEXT45", "TROOPS_TEXT46",
                                     "TROOPS_TEXT47"};
  if (const char* answer = entryOr(ANSWERS, message.code, ""); *answer) tip(answer);
  FireEvent(UNION_PVE_MACHINE);
}
ON_SERVER_MESSAGE(G2C_UNION_PVE_MACHINE, onMachine);

void onRank(const G2C_UNION_PVE_RANK& message) {
  defence().rank = message.list;
  FireEvent(UNION_PVE_RANKS);
}
ON_SERVER_MESSAGE(G2C_UNION_PVE_RANK, onRank);

void onUnionRank(const G2C_UNION_PVE_UNION_RANK& message) {
  defence().unionRank = message.list;
  FireEvent(UNION_PVE_RANKS);
}
ON_SERVER_MESSAGE(G2C_UNION_PVE_UNION_RANK, onUnionRank);

}  // namespace

bool UnionPVE::isOnRoute() { return isIn(ON_ROUTE); }
int64_t UnionPVE::timeLeft() const {
  // A start of 0 means that no defence runs. If `lasts` were 600, a start at 1000 would leave 100
  // at 1500, and 0 from 1600 on instead of a negative time.
  return state.starttime ? std::max<int64_t>(0, opUnionPVE::lasts + state.starttime - GetServerTime()) : 0;
}
// Entries other than 0 count as closed: {0, 1, 1} gives 3 - 1 = 2.
int UnionPVE::closedRoutes() const { return int(state.closed.size() - size_t(std::ranges::count(state.closed, 0))); }
