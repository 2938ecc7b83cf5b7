#include "game/logic/activity/LegionWar.h"

#include <algorithm>

#include "game/logic/global/CrossServer.h"
#include "game/logic/role/Config.h"
#include "game/net/GameNetDispatcher.h"

namespace {

void onReady(const G2C_FACTIONWAR_READY& message) {
  legionWar(message.global).ready = message;
  FireEvent(LEGION_WARFARE_READY_INFO);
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
  legionWar(false).legions = message.list;
  FireEvent(LEGION_WARFARE_APPLY_LIST);
}
ON_SERVER_MESSAGE(G2C_FACTIONWAR_LEGIONS, onLegions);

void onTree(const G2C_FACTIONWAR_TREE& message) {
  legionWar(message.global).tree = message.places;
  FireEvent(LEGION_WARFARE_CHAMPION_INFO);
}
ON_SERVER_MESSAGE(G2C_FACTIONWAR_TREE, onTree);

void onServer(const G2C_FACTIONWAR_SERVER& message) {
  ConfirmBeginCrossServer(message.address, message.port, GLOBAL_LEGION);
}
ON_SERVER_MESSAGE(G2C_FACTIONWAR_SERVER, onServer);

}  // namespace

int64_t LegionWar::getPlayerOpStatus() const {
  return ready ? std::max<int64_t>(ready->waitUntil - GetServerTime(), 0) : 0;
}

LegionWar& legionWar(bool global) {
  if (global) return GetActivity<GlobalLegion>();
  return GetActivity<LegionWarfare>();
}
