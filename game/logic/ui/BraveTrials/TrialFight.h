#pragma once

#include <algorithm>
#include <functional>

#include "game/logic/ui/Campaign/EmbattleFrame.h"

// The player looks over the campaign's lineup, with which he fights here too. When he confirms one with any pet in it,
// the fight is sent. Who has fallen in the run cannot be chosen, but still belongs to the campaign's lineup.
inline void chooseForTrial(engine::Object& window, void (*sendFight)(), std::function<PetState(int)> petState = {}) {
  CampaignSystem& campaign = CampaignSystem::getInstance();
  const Lineup before = campaign.getCampaignArray(BattleQueueType::Campaign);
  // The lineup is also kept when he only goes on to the reserves, and then leaves without a fight.
  const auto bringBackTheFallen = [=, &campaign](BattleQueueType queue) {
    const Lineup chosen = campaign.getCampaignArray(queue);
    Lineup whole = chosen;
    for (const int pet : before)
      if (const auto free = std::ranges::find(whole, 0);
          pet && petState && !petState(pet).enable && !contains(whole, pet) && free != whole.end())
        *free = pet;
    if (whole != chosen) campaign.updateCampaignArray(whole);
  };
  const auto confirmed = [=, &campaign](BattleQueueType queue, const Lineup&, bool staysOpen) {
    if (staysOpen) return;
    if (campaign.isExsitArray(queue)) sendFight();
    bringBackTheFallen(queue);
  };
  showEmbattleFrame(BattleQueueType::Campaign, {.confirmCallback = {confirmed, &window},
                                                .returnCallback = {bringBackTheFallen, &window},
                                                .generalStateCallback = petState});
}
