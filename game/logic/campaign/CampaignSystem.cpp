#include "game/logic/campaign/CampaignSystem.h"

#include "game/logic/text/Localize.h"

std::string CampaignSystem::getCampaignName(int stage) const {
  return Localize_cns("CAMPAIGN_STAGE_NAME", stage / 100, stage % 100);
}
