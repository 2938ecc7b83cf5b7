#pragma once

#include "game/net/Fight.h"
#include "realm/Realm.h"
#include "rules/battle/CampaignConfig.h"

namespace realm {

const std::map<int, CampaignStage>& campaignStages();  // `force` is no percentage here, but each enemy's own
const CampaignStage& nearestStage(int stage);          // a host's tables may name a stage that he has left out
void musterEnemies(BattleRecord& record, const CampaignStage& stage);
// What every victory at a stage gives: experience, coins, and what lies about.
void reward(Session& session, const CampaignStage& stage, FightResult::CommonList& list);

void rest(Session& session);                     // gives the stamina back that has come since
void restUntil(Session& session, int64_t time);  // likewise, as if it were then; he is not told

}  // namespace realm
