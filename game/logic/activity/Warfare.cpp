/*
 * Runs the talk with the server for three tournaments, solo, team and across servers, that share
 * one `Tournament` state type but have request messages of their own. Requests choose their
 * message by `kind`; answers carry a kind, by which `tournament` finds the state to fill before an
 * event is fired. The hero counts as inside the waiting room from the answer to `askForPrepare`
 * until `leave`, which is also called when the stage is no longer BISAI.
 */
#include "game/logic/activity/Warfare.h"

#include "game/logic/activity/Stay.h"
#include "game/logic/global/CrossServer.h"
#include "game/logic/message/MsgWait.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// Indexed by `WarfareKind`, so the order here must follow the values of that enum.
const Stay WAITS[]{{{"WarfareHouseFrame"}}, {{"WarfareTeamHouseFrame"}}, {{"GlobalWarfareHouseFrame"}}};  // by kind

template <class Solo, class Team, class Global>
void sendTo(WarfareKind kind) {
  // What is neither solo nor team goes across servers, the same fallback as in `tournament`.
  kind == WARFARE_SOLO ? Send<Solo>() : kind == WARFARE_TEAM ? Send<Team>() : Send<Global>();
}

void onDetail(const G2C_WUDOU_DETAIL& message) {
  Tournament& own = tournament(message.kind);
  // Has to be worked out before `detail` is overwritten. The first answer counts as a step
  // further, too; one with an unchanged state fires WARFARE_DETAIL alone.
  const bool isFurther = !own.detail || own.detail->state != message.state;
  own.detail = message;
  // Outside the BISAI stage there is nothing to wait for. The room is given up before the events,
  // so that listeners already find `isInside` false.
  if (message.state.stage != BISAI) own.leave();
  FireEvent(WARFARE_DETAIL);
  if (isFurther) FireEvent(WARFARE_STAGE_UPDATE);
}
ON_SERVER_MESSAGE(G2C_WUDOU_DETAIL, onDetail);

void onList(const G2C_WUDOU_LIST& message) {
  Tournament& own = tournament(message.kind);
  // Favourites are a plain member, while the other two are optionals that stay empty until told; a
  // list that is neither favourites nor applied lands in `ranks`.
  if (message.list == WARFARE_FAVOURITES)
    own.favourites = message;
  else
    (message.list == WARFARE_APPLIED ? own.applied : own.ranks) = message;
  FireEvent(WARFARE_APPLYLIST_REC);
}
ON_SERVER_MESSAGE(G2C_WUDOU_LIST, onList);

void onFights(const G2C_WUDOU_VIEDOLIST& message) {
  tournament(message.kind).fights = message.fights;
  FireEvent(WARFARE_FIGHTS);
}
ON_SERVER_MESSAGE(G2C_WUDOU_VIEDOLIST, onFights);

void onPrepare(const G2C_WUDOU_PREPARE& message) {
  Tournament& own = tournament(message.kind);
  own.prepare = message;
  // The answer itself marks him as inside; `askForPrepare` alone doesn't.
  noteStay(WAITS[own.kind], true);
  FireEvent(WARFARE_PREPARE);
}
ON_SERVER_MESSAGE(G2C_WUDOU_PREPARE, onPrepare);

void onPoint(const G2C_WUDOU_POINT& message) {
  tournament(message.kind).points = message.points;
  // The points aren't among the hero's properties. An empty change is set so that those who follow
  // the hero hear of them.
  SetHeroProperties(Value::record({}));
}
ON_SERVER_MESSAGE(G2C_WUDOU_POINT, onPoint);

void onServer(const G2C_CENTERSERVER_WUDOU& message) { followTo<C2G_CENTERSERVER_WUDOU>(message, GLOBAL_WUDOU); }
ON_SERVER_MESSAGE(G2C_CENTERSERVER_WUDOU, onServer);

}  // namespace

void Tournament::askForStage() const {
  sendTo<C2G_WUDOU_QUERY_STAGE, C2G_WUDOUTEAM_QUERY_STAGE, C2G_WUDOUSERVER_QUERY_STAGE>(kind);
}
void Tournament::askForDetail() const {
  // Across servers there is no separate question for the detail: the one for the stage serves
  // both.
  sendTo<C2G_WUDOU_QUERY_DETAIL, C2G_WUDOUTEAM_QUERY_DETAIL, C2G_WUDOUSERVER_QUERY_STAGE>(kind);
}
void Tournament::askForPrepare() const {
  // A team tournament sends this question in addition to the common one, and ahead of it.
  if (kind == WARFARE_TEAM) Send<C2G_WUDOUTEAM_QUERY_HPRP>();
  sendTo<C2G_WUDOU_GET_PREPARE, C2G_WUDOUTEAM_GET_PREPARE, C2G_WUDOUSERVER_GET_PREPARE>(kind);
  if (!isInside()) holdPlayer({});  // the answer lets him in; later it only tells how his match goes on
}
bool Tournament::isInside() const { return isIn(WAITS[kind]); }
// May be called when he isn't inside: resetting an empty `prepare` changes nothing, and `onDetail`
// relies on that.
void Tournament::leave() {
  prepare.reset();
  noteStay(WAITS[kind], false);
}
void Tournament::askForFights() const {
  sendTo<C2G_WUDOU_VIEDOLIST, C2G_WUDOUTEAM_VIEDOLIST, C2G_WUDOUSERVER_VIEDOLIST>(kind);
}
void Tournament::askForRanks() const {
  sendTo<C2G_WUDOU_RANKLIST, C2G_WUDOUTEAM_RANKLIST, C2G_WUDOUSERVER_RANKLIST>(kind);
}
void Tournament::askForPoint() const {
  sendTo<C2G_WUDOU_QUERY_POINT, C2G_WUDOUTEAM_QUERY_POINT, C2G_WUDOUSERVER_QUERY_POINT>(kind);
}
void Tournament::bet(int64_t side) const {
  // Written out instead of using `sendTo`, because that sends messages without contents.
  kind == WARFARE_SOLO   ? Send<C2G_WUDOU_BET_PLAYER>({side})
  : kind == WARFARE_TEAM ? Send<C2G_WUDOUTEAM_BET_PLAYER>({side})
                         : Send<C2G_WUDOUSERVER_BET_PLAYER>({side});
}

Tournament& tournament(WarfareKind kind) {
  if (kind == WARFARE_SOLO) return GetActivity<Warfare>();
  if (kind == WARFARE_TEAM) return GetActivity<TeamWarfare>();
  return GetActivity<GlobalWarfare>();
}

std::string roundName(int round) {
  constexpr const char* NAMES[] = {"WARFARE_JUESAI",     "WARFARE_BANJUESAI",  "WARFARE_4QIANGSAI", "WARFARE_8QIANGSAI",
                                   "WARFARE_16QIANGSAI", "WARFARE_32QIANGSAI", "WARFARE_64QIANGSAI"};
  // Names count up from MATCH2, which gives WARFARE_JUESAI; MATCH2 + 1 gives WARFARE_BANJUESAI. A
  // round outside MATCH2 to MATCH8 has no name and gives an empty string.
  return round >= MATCH2 && round <= MATCH8 ? Localize_cns(NAMES[round - MATCH2]) : "";
}
