#include "game/logic/campaign/CampaignSystem.h"

#include <algorithm>

#include "game/logic/role/Tables.h"
#include "game/logic/text/Localize.h"
#include "game/net/Campaign.h"
#include "game/net/GameNetDispatcher.h"

namespace {

void onPassed(const G2C_CAMPAIGN_PASSED& message) {
  CampaignSystem::getInstance().setPassed({message.stages.begin(), message.stages.end()});
}
ON_SERVER_MESSAGE(G2C_CAMPAIGN_PASSED, onPassed);

void onArray(const G2C_CAMPAIGN_ARRAY& message) {
  CampaignSystem::getInstance().receiveArray(message.queueType, message.pets);
}
ON_SERVER_MESSAGE(G2C_CAMPAIGN_ARRAY, onArray);

void onAltemate(const G2C_CAMPAIGN_ALTEMATE& message) {
  CampaignSystem::getInstance().receiveAltemate(message.queueType, message.pets);
}
ON_SERVER_MESSAGE(G2C_CAMPAIGN_ALTEMATE, onAltemate);

const Lineup NO_LINEUP(PET_COUNT), NO_RESERVES(PET_COUNT_EX);

}  // namespace

std::string CampaignSystem::getCampaignName(int stage) const {
  return Localize_cns("CAMPAIGN_STAGE_NAME", stage / 100, stage % 100);
}

const Lineup& CampaignSystem::getCampaignArray(BattleQueueType type) const {
  const Lineup* lineup = valueAt(lineups_, type);
  return lineup ? *lineup : NO_LINEUP;
}
const Lineup& CampaignSystem::getAltemate(BattleQueueType type) const {
  const Lineup* reserves = valueAt(reserves_, type);
  return reserves ? *reserves : NO_RESERVES;
}

bool CampaignSystem::isExsitArray(BattleQueueType type) const {
  const Lineup& lineup = getCampaignArray(type);
  return std::any_of(lineup.begin(), lineup.end(), [](int pet) { return pet != 0; });
}

void CampaignSystem::updateCampaignArray(const Lineup& lineup) {
  lineups_[arrayType_] = lineup;  // a battle may begin before the server has answered
  Send<C2G_CAMPAIGN_ARRAY>({.queueType = arrayType_, .pets = lineup});
}

void CampaignSystem::applyGetAltemate(BattleQueueType type) { Send<C2G_CAMPAIGN_ALTEMATE>({.queueType = type}); }

void CampaignSystem::setAltemate(BattleQueueType type, const Lineup& reserves) {
  Send<C2G_CAMPAIGN_SET_ALTEMATE>({.queueType = type, .pets = reserves});
}

void CampaignSystem::receiveArray(BattleQueueType type, Lineup lineup) {
  lineup.resize(PET_COUNT);
  lineups_[type] = std::move(lineup);
  FireEvent(CAMPAIGN_ARRAY_UPDATE, {.queueType = type});
}

void CampaignSystem::receiveAltemate(BattleQueueType type, Lineup reserves) {
  reserves.resize(PET_COUNT_EX);
  reserves_[type] = std::move(reserves);
  FireEvent(CAMPAIGN_ALTEMATE_UPDATE, {.queueType = type});
}
