/*
 * Goes through a fixed list of windows and tells whether at least one of them is visible or set
 * aside.
 */
#include "game/logic/ui/kit/Deciding.h"

#include <algorithm>

#include "game/logic/ui/WngMrg.h"

bool isPlayerDeciding() {
  static constexpr std::string_view WINDOWS[] = {"EmbattleFrame",
                                                 "TeamMemberFrame",
                                                 "DealFrame",
                                                 "PayFrame",
                                                 "InspireSkillUpdateFrame",
                                                 "BossAutoFightFrame",
                                                 "MonAggressInspireFrame",
                                                 "MonAggressEntrustFrame",
                                                 "BHDoubleUseFrame",
                                                 "BHDoubleBuyFrame"};
  return std::ranges::any_of(WINDOWS, [](auto name) {
    // The result is used at once, so each name above has to be one for which `getWindow` gives a
    // window.
    const BaseWnd* window = WngMrg::getInstance().getWindow(name);
    return window->isVisible() || window->isSetAside();
  });
}
