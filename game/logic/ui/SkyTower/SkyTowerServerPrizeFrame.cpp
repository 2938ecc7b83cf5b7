// The prizes for floors of the sky tower: the hero's own, and those for the first of the server.

#include "game/logic/activity/SkyTower.h"
#include "game/logic/ui/kit/FirstPrizesWnd.h"

namespace {

struct SkyTowerServerPrizeFrame final : FirstPrizesWnd {
  SkyTowerServerPrizeFrame()
      : FirstPrizesWnd(
            "SKYTOWER_PRIZES", "SKYTOWER_FLOOR_GET_PRIZE",
            {"FIRST_PASS", "singletower", [] { return rowsOf(SkyTower::getFirstPassConfig()); }},
            {"SERVER_ACTIVITY", "servertower", [] { return rowsOf(SkyTower::skyTowerServerRankPrizeConfig()); }}) {}

  static std::vector<Row> rowsOf(const std::vector<TowerMilestone>& milestones) {
    std::vector<Row> rows;
    for (const auto& [index, layer, prizes] : milestones) rows.push_back({index, layer, prizesOf(prizes)});
    return rows;
  }
};

REGISTER_WND(SkyTowerServerPrizeFrame);

}  // namespace
