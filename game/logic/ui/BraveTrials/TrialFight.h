#pragma once

#include <algorithm>
#include <functional>

#include "game/logic/ui/Campaign/EmbattleFrame.h"

// The player looks over the campaign's lineup, with which he fights here too. When he confirms one with any pet in it,
// the fight is sent. Who has fallen in the run cannot be chosen, but still belongs to the campaign's lineup.
inline void chooseForTrial(engine::Object& window, void (*sendFight)(), std::function<PetState(int)> petState = {}) {
  CampaignSystem& campaign = CampaignSystem::getInstance();
  const Lineup before = campaign.getCampaignArray(BattleQueueType::Campaign);
  const auto confirmed = [=, &campaign](BattleQueueType queue, const Lineup& chosen, bool staysOpen) {
    if (staysOpen) return;
    if (campaign.isExsitArray(queue)) sendFight();
    Lineup whole = chosen;
    for (const int pet : before)
      if (const auto free = std::ranges::find(whole, 0);
          pet && petState && !petState(pet).enable && free != whole.end())
        *free = pet;
    if (whole != chosen) campaign.updateCampaignArray(whole);
  };
  showEmbattleFrame(BattleQueueType::Campaign,
                    {.confirmCallback = {confirmed, &window}, .generalStateCallback = petState});
}
