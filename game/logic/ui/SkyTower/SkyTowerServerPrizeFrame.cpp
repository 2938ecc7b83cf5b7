// The prizes for floors of the sky tower: the hero's own, and those for the first of the server.

#include "game/logic/activity/SkyTower.h"
#include "game/logic/ui/kit/FirstPrizesWnd.h"

namespace {

struct SkyTowerServerPrizeFrame final : FirstPrizesWnd {
  SkyTowerServerPrizeFrame()
      : FirstPrizesWnd(
            "CHAMPION_STORE", "TITLE_TIP_PASS_GET",
            {"FIRST_PASS", "singletower", [] { return SkyTower::prizesFor(SkyTower::getFirstPassConfig()); }},
            {"SERVER_ACTIVITY", "servertower",
             [] { return SkyTower::prizesFor(SkyTower::skyTowerServerRankPrizeConfig()); }}) {
    beginsAnew = true;
  }
};

REGISTER_WND(SkyTowerServerPrizeFrame);

}  // namespace
