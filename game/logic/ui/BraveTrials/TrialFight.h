#pragma once

#include <functional>

#include "game/logic/ui/Campaign/EmbattleFrame.h"

// The player looks over the campaign's lineup, with which he fights here too. When he confirms one with any pet in it,
// the fight is sent.
inline void chooseForTrial(engine::Object& window, void (*sendFight)(), std::function<PetState(int)> petState = {}) {
  const auto confirmed = [sendFight](BattleQueueType queue, const Lineup&, bool staysOpen) {
    if (!staysOpen && CampaignSystem::getInstance().isExsitArray(queue)) sendFight();
  };
  showEmbattleFrame(BattleQueueType::Campaign,
                    {.confirmCallback = {confirmed, &window}, .generalStateCallback = std::move(petState)});
}
