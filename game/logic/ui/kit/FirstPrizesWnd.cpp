#include "game/logic/ui/kit/FirstPrizesWnd.h"

#include "game/logic/ui/PlayerInfo/PlayerAllInfoFrame.h"
#include "game/logic/ui/kit/ExcitePrize.h"
#include "game/logic/ui/kit/IconRow.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/ui/TabRow.h"

void FirstPrizesWnd::onLoad() {
  buildScreen(titleKey_, Layer::Top);
  CreateElem({
      tabs("checkBox", {20, 76, 600, 58}, {pages_[0].tabKey, pages_[1].tabKey}, &FirstPrizesWnd::onTab),
      scroll("prizes", {40, 150, 572, 690}),
  });
  prizes_.create(elem<Scroll>("prizes"), {.row = {560, 130}, .gap = 8},
                 {
                     panel("bg", "wuPinhengTiao", {0, 0, 560, 130}),
                     label("title", "ht_20_lc_stroke", {18, 6, 380, 30}).colour("gold"),
                     control<IconRow<ItemIcon>>("prize", {18, 42, 360, 76}),
                     button("get", "anNiu2_default", {402, 34, 146, 64}).inFont("ht_20_cc_stroke"),
                     control<UIPetIconBox>("head", {438, 14, 70, 70}),
                     label("first", "ht_18_cc_stroke", {390, 92, 166, 30}),
                 },
                 {&FirstPrizesWnd::fillPrize, this});
  prizes_.on("get", {[this](const FirstPrize& prize) {
                       Send<C2G_EXCITE_GET_PRIZE>({.exciteType = pages_[0].exciteType, .getIndex = prize.index});
                     },
                     this});
  prizes_.on("head", {[this](const FirstPrize& prize) {
                        const auto* state = GetActivity<ExcitePrizes>().state(pages_[1].exciteType, prize.index);
                        if (state && state->id) UI_OpenPlayerInfoFrameByInfo(state->id);
                      },
                      this});
  refreshOn(EXCITE_DATA);
}

void FirstPrizesWnd::onShow() {
  open(0);
  SlideWnd::onShow();
}

void FirstPrizesWnd::open(int page) {
  page_ = page;
  elem<TabRow>("checkBox").choose(page_);
  prizes_.show(pages_[page_].rows());
  elem<Scroll>("prizes").setOffset(0);
}
void FirstPrizesWnd::onTab(const GuiArgs& args) {
  open(args.index);
  askServer();
}
void FirstPrizesWnd::askServer() { Send<C2G_EXCITE_DATA>({pages_[page_].exciteType}); }

void FirstPrizesWnd::fillPrize(ElemList& row, const FirstPrize& prize) {
  const ExciteState* state = GetActivity<ExcitePrizes>().state(pages_[page_].exciteType, prize.index);
  row.get("title").setTitle(Localize_cns(rowKey_, prize.goal));
  row.get<IconRow<ItemIcon>>("prize").show(prize.prizes);
  row.get("get").setVisible(page_ == 0);
  showClaim(row.get("get"), state);
  for (const char* part : {"head", "first"}) row.get(part).setVisible(page_ == 1);
  if (page_ == 1) showFirst(row.get("first"), row.get<UIPetIconBox>("head"), state);
}
