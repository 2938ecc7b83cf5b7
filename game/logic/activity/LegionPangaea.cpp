/*
 * Keeps the server's news of the legion's dungeon and works out from it whether the hero may
 * fight. refusal() gives the key of a text that says why not, and mayFight() builds on it for the
 * red dot.
 */
#include "game/logic/activity/LegionPangaea.h"

#include "game/logic/club/ClubSystem.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/role/Config.h"
#include "game/net/GameNetDispatcher.h"

namespace {

const Waits FIGHTS("legion_dungeon", [] { return GetActivity<LegionPangaea>().mayFight(); });

void onInfo(const G2C_FACTION_PVE_INFO& message) {
  GetActivity<LegionPangaea>().info = message;
  FireEvent(LEGION_PANGAEA_INFO);
}
ON_SERVER_MESSAGE(G2C_FACTION_PVE_INFO, onInfo);

void onDamage(const G2C_FACTION_PVE_DAMAGE_RANK& message) {
  GetActivity<LegionPangaea>().dpsList = message.list;
  FireEvent(LEGION_PANGAEA_DPS);
}
ON_SERVER_MESSAGE(G2C_FACTION_PVE_DAMAGE_RANK, onDamage);

void onRecords(const G2C_FACTION_PVE_FIGHT_RECORD& message) {
  auto& records = GetActivity<LegionPangaea>().recordRank;
  // A campId of 0 names no camp and is let through. Only the list is copied, so recordRank goes on
  // naming the camp that was asked for last.
  if (message.campId && message.campId != records.campId) return;  // he has gone on to another camp
  records.list = message.list;
  FireEvent(LEGION_PANGAEA_RECORDS);
}
ON_SERVER_MESSAGE(G2C_FACTION_PVE_FIGHT_RECORD, onRecords);

}  // namespace

const char* LegionPangaea::refusal(int camp) const {
  // Nothing known gives no refusal either, so a caller has to check isClosed() first, as
  // mayFight() does.
  if (!info) return nullptr;
  if (camp != FactionPVEConfig::BOSS)
    return info->chalCount < opFactionPVEConfig::fightCount ? nullptr : "PANGAEA_TXT28";
  if (info->bossChalCount >= opFactionPVEConfig::bossFightCount) return "PANGAEA_TXT34";
  return getSaveRecord(FACT_PVE_TIME).whole() < GetServerTime() ? nullptr : "PANGAEA_TXT29";
}

int LegionPangaea::stars() const {
  int sum = 0;
  for (const FactionPVEConfig& camp : legionCamps()) sum += starsOf(camp.pointId).stars;
  return sum;
}

bool LegionPangaea::mayFight() const {
  if (!GetHeroProperty(HERO_LEGION) || isClosed()) return false;
  // refusal() only tells the boss from the rest, which share one count of fights, so one camp
  // answers for them all.
  constexpr int ANY_CAMP = 1;
  return !refusal(ANY_CAMP) || (isLordOpen() && !refusal(FactionPVEConfig::BOSS));
}
