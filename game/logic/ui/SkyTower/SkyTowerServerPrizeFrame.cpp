// The prizes for floors of the sky tower: the hero's own, and those for the first of the server.

#include "game/logic/activity/ExcitePrizes.h"
#include "game/logic/activity/SkyTower.h"
#include "game/logic/ui/kit/ExcitePrize.h"
#include "game/logic/ui/kit/IconRow.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/ui/TabRow.h"

namespace {

constexpr const char* KINDS[] = {"singletower", "servertower"};

struct SkyTowerServerPrizeFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("SKYTOWER_PRIZES", Layer::Top);
    CreateElem({
        tabs("tabs", {20, 76, 600, 58}, {"FIRST_PASS", "SERVER_ACTIVITY"}, &SkyTowerServerPrizeFrame::onTab),
        scroll("prizes", {40, 150, 572, 690}),
    });
    prizes.create(elem<Scroll>("prizes"), {.row = {560, 130}, .gap = 8},
                  {
                      panel("bg", "wuPinhengTiao", {0, 0, 560, 130}),
                      label("title", "ht_20_lc_stroke", {18, 6, 380, 30}).colour("gold"),
                      control<IconRow<ItemIcon>>("prize", {18, 42, 360, 76}),
                      button("get", "anNiu2_default", {402, 34, 146, 64}).inFont("ht_20_cc_stroke"),
                      label("first", "ht_20_cc_stroke", {390, 40, 160, 50}),
                  },
                  {&SkyTowerServerPrizeFrame::fillPrize, this});
    prizes.on("get", {[](const TowerMilestone& milestone) {
                        Send<C2G_EXCITE_GET_PRIZE>({.exciteType = KINDS[0], .getIndex = milestone.index});
                      },
                      this});
    refreshOn(EXCITE_DATA);
  }

  void onShow() override {
    open(0);
    SlideWnd::onShow();
  }
  void onTab(const GuiArgs& args) { open(args.index); }
  void open(int newPage) {
    page = newPage;
    elem<TabRow>("tabs").choose(page);
    prizes.show(page ? SkyTower::skyTowerServerRankPrizeConfig() : SkyTower::getFirstPassConfig());
    elem<Scroll>("prizes").setOffset(0);
    Send<C2G_EXCITE_DATA>({KINDS[page]});
  }
  void refresh() override { prizes.refresh(); }

  void fillPrize(ElemList& row, const TowerMilestone& milestone) {
    const ExciteState* state = GetActivity<ExcitePrizes>().state(KINDS[page], milestone.index);
    row.get("title").setTitle(Localize_cns("SKYTOWER_FLOOR_GET_PRIZE", milestone.layer));
    row.get<IconRow<ItemIcon>>("prize").show(prizesOf(milestone.prizes));
    row.get("get").setVisible(page == 0);
    showClaim(row.get("get"), state);
    row.get("first").setVisible(page == 1);
    showFirst(row.get("first"), state);
  }

  int page = 0;  // 1: the server's
  RecordList<TowerMilestone> prizes;
};

REGISTER_WND(SkyTowerServerPrizeFrame);

}  // namespace
