// What the points of the tournaments buy, a shop for each kind.

#include "game/logic/role/Hero.h"
#include "game/logic/ui/Warfare/WarfareWnd.h"
#include "game/logic/ui/kit/PointsShopWnd.h"

namespace {

// Each kind has points of its own.
constexpr const char* POINTS[] = {"wuDouSoloPoints", "wuDouJiFenTB2", "wuDouServerPoints"};

// KIND is the index into both WARFARE_SHOPS and POINTS, so their entries must keep the order of
// the kinds.
template <WarfareKind KIND>
struct WarfareShop : PointsShopWnd {
  // The functions read the tournament at each call and not once here, so a later answer is seen.
  WarfareShop()
      : PointsShopWnd("WARFARE_DUIHUANJIANGLI",
                      {.sellId = WARFARE_SHOPS[KIND],
                       .pointIcon = POINTS[KIND],
                       .points = [] { return tournament(KIND).points; }},
                      [] { tournament(KIND).askForPoint(); }) {}
  void onLoad() override {
    // Set first, so that the base class already knows the name while it loads.
    balance = "count_num";
    PointsShopWnd::onLoad();
    refreshOn(HERO_INFO_UPDATE);
  }
};

// The kind is the only difference; separate types give each shop its own window name.
struct WarfareExchangeFrame final : WarfareShop<WARFARE_SOLO> {};
struct WarfareTeamExchangeFrame final : WarfareShop<WARFARE_TEAM> {};
struct GlobalWarfareExchangeFrame final : WarfareShop<WARFARE_GLOBAL> {};
REGISTER_WND(WarfareExchangeFrame);
REGISTER_WND(WarfareTeamExchangeFrame);
REGISTER_WND(GlobalWarfareExchangeFrame);

}  // namespace
