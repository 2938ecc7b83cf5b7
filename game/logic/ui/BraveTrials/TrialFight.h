#pragma once

#include <algorithm>
#include <functional>

#include "game/logic/ui/Campaign/EmbattleFrame.h"

// The player looks over the campaign's lineup, with which he fights here too. When he confirms one with any pet in it,
// the fight is sent. Who has fallen in the run cannot be chosen.
inline void chooseForTrial(engine::Object& window, void (*sendFight)(), std::function<PetState(int)> petState = {}) {
  const auto confirmed = [sendFight](BattleQueueType, const Lineup& chosen, bool staysOpen) {
    if (!staysOpen && std::ranges::any_of(chosen, [](int pet) { return pet != 0; })) sendFight();
  };
  showEmbattleFrame(BattleQueueType::Campaign,
                    {.confirmCallback = {confirmed, &window}, .generalStateCallback = petState, .isBorrowed = true});
}
