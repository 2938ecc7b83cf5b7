// What the dead field and the ruins give once, and what a cleared layer has given.

#include "game/logic/activity/Instances.h"
#include "game/logic/ui/kit/FirstPrizesWnd.h"

namespace {

struct InstancePrizeFrame : FirstPrizesWnd {
  InstancePrizeFrame(Page own, Page server) : FirstPrizesWnd("INSTANCE_PRIZES", "ABSOZONE_SHOUTONGQUYU", own, server) {}

  template <const std::vector<LayerTier>& (*TIERS)()>
  static std::vector<Row> rows() {
    std::vector<Row> rows;
    for (const auto& [index, layer, rmbGold, item] : TIERS()) {
      rows.push_back({index, layer, prizesOf(item)});
      if (rmbGold) rows.back().prizes.insert(rows.back().prizes.begin(), {DIAMONDS, rmbGold});
    }
    return rows;
  }
};

struct AbsoZonePrizeFrame final : InstancePrizeFrame {
  AbsoZonePrizeFrame()
      : InstancePrizeFrame({"INSTANCE_OWN_PRIZES", "singleDead", &rows<AbsoZoneExcite>},
                           {"SERVER_ACTIVITY", "serverDead", &rows<AbsoZoneSExcite>}) {}
};
struct RuinZonePrizeFrame final : InstancePrizeFrame {
  RuinZonePrizeFrame()
      : InstancePrizeFrame({"INSTANCE_OWN_PRIZES", "singleDeadPersonal", &rows<RuinZoneExcite>},
                           {"SERVER_ACTIVITY", "serverDeadPersonal", &rows<RuinZoneSExcite>}) {}
};

REGISTER_WND(AbsoZonePrizeFrame);
REGISTER_WND(RuinZonePrizeFrame);

}  // namespace
