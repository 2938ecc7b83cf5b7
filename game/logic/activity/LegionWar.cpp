/*
 * Serves two wars of the legions, at home and across servers, with the same code. The global flag
 * of a message picks the LegionWar that stores it, and an event without that flag, or with the
 * whole message, tells the windows afterwards. The ready message also notes whether the hero is on
 * the map of the battle, and its flag decides about the red dots.
 */
#include "game/logic/activity/LegionWar.h"

#include <algorithm>

#include "game/logic/activity/Stay.h"
#include "game/logic/global/CrossServer.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/role/Hero.h"
#include "game/logic/role/RoleSystem.h"
#include "game/logic/scene/GameMap.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// Looked up with the global flag, so the war at home has to come first.
const Stay AT_WAR[]{{{"LegionWarfareMainFrame"}}, {{"GlobalLegionWarMainFrame"}}};  // at home, and across servers

void onReady(const G2C_FACTIONWAR_READY& message) {
  legionWar(message.global).ready = message;
  noteStay(AT_WAR[message.global], message.inside);
  FireEvent(LEGION_WARFARE_READY_INFO, message);
}
ON_SERVER_MESSAGE(G2C_FACTIONWAR_READY, onReady);

void onScores(const G2C_FACTIONWAR_SCORES& message) {
  legionWar(message.global).scores = message;
  FireEvent(LEGION_WARFARE_SCORES_LIST);
}
ON_SERVER_MESSAGE(G2C_FACTIONWAR_SCORES, onScores);

void onLegionScores(const G2C_FACTIONWAR_LEGION_SCORES& message) {
  legionWar(message.global).legionScores = message.list;
  FireEvent(LEGION_WARFARE_LEGION_SCORE_LIST);
}
ON_SERVER_MESSAGE(G2C_FACTIONWAR_LEGION_SCORES, onLegionScores);

void onLegions(const G2C_FACTIONWAR_LEGIONS& message) {
  // The legions that have applied are kept for the war at home alone; the list of the other war
  // stays as it is.
  legionWar(false).legions = message.list;
  FireEvent(LEGION_WARFARE_APPLY_LIST);
}
ON_SERVER_MESSAGE(G2C_FACTIONWAR_LEGIONS, onLegions);

void onTree(const G2C_FACTIONWAR_TREE& message) {
  legionWar(message.global).tree = message.places;
  FireEvent(LEGION_WARFARE_CHAMPION_INFO);
}
ON_SERVER_MESSAGE(G2C_FACTIONWAR_TREE, onTree);

bool mayRaiseFlag(bool global) {
  const auto& ready = legionWar(global).ready;
  // Before the first ready message there is no flag to raise.
  return ready && ready->flag;
}
const Waits FLAG(FLAG_TIPS[false], [] { return mayRaiseFlag(false); });
const Waits FLAG_ABROAD(FLAG_TIPS[true], [] {  // its door is not there while the server has closed that war
  return mayRaiseFlag(true) && RoleSystem::chenkFunctionIsOpen("serverFactWar");
});

void onServer(const G2C_FACTIONWAR_SERVER& message) {
  followTo<C2G_FACTIONWARSERVER_SERVERINFO>(message, GLOBAL_LEGION);
}
ON_SERVER_MESSAGE(G2C_FACTIONWAR_SERVER, onServer);

}  // namespace

bool LegionWar::isInside() const { return isIn(AT_WAR[global]); }
// Other servers keep the end of his wait in the hero's record.
int64_t LegionWar::getPlayerOpStatus() const {
  // A waitUntil of 0 counts as not told, and the record decides instead. At server time 1000, an
  // end at 1030 leaves 30 seconds; one at 990 gives 0, not -10.
  const int64_t until = ready && ready->waitUntil ? ready->waitUntil : getSaveRecord("factionWarWait").whole();
  return std::max<int64_t>(until - GetServerTime(), 0);
}

void LegionWar::FindLeaveNpc() { GameMap::getInstance().meet(opLegionWar::gate); }

// Both activities derive from LegionWar, so callers can handle either war by reference without
// knowing which it is.
LegionWar& legionWar(bool global) {
  if (global) return GetActivity<GlobalLegion>();
  return GetActivity<LegionWarfare>();
}
