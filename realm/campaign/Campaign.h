#pragma once

#include "realm/Realm.h"
#include "rules/battle/CampaignConfig.h"
#include "rules/battle/Record.h"

namespace realm {

const std::map<int, CampaignStage>& campaignStages();
void musterEnemies(BattleRecord& record, const CampaignStage& stage);

}  // namespace realm
