#pragma once

#include "game/logic/pet/PetSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/Welfare/WelfarePage.h"

// A gift that no player is offered yet. It does what the pages of the gifts do: derived from WelfarePage it is one.
struct LaterPage : PageOf<LaterPage, WelfareHub> {
  using PageOf::PageOf;
  static std::string countOf(const Prize& prize) {
    return PetSystem::getInstance().config(prize.entry) ? "" : countText(prize.count);
  }
};
