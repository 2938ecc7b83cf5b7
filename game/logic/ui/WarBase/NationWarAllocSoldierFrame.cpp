#include "game/logic/ui/WarBase/NationWarAllocSoldierFrame.h"

#include <algorithm>

#include "game/logic/activity/GlobalNationWar.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WarBase/WarBaseTexts.h"
#include "game/logic/ui/WarBase/WarBaseWnd.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/CountPicker.h"

namespace {

// From the hero's city.
WarCost marchCost(const WarPoint& aim) {
  if (!nationWar().player) return {};  // the server tells what is short
  const MarchCost cost = calculateNeedMoveValueByType(FROM_CITY, nationWar().player->city(), aim);
  return {.Point = cost.moveValue, .time = cost.seconds};
}

struct NationWarAllocSoldierFrame final : WarBaseWnd {
  void setSureCallBackAndShow(int most, Handler<int> callback, std::optional<WarPoint> aim) {
    maxCount = most;
    sureCallBack = std::move(callback);
    aimPoint = aim;
    showWnd();
  }

  void onLoad() override {
    buildScreen("WAR_BASE_SEND", {.layer = Layer::Modal, .size = {640, 465}});
    CreateElem({
        label("kept", "ht_20_cc", {30, 74, 580, 32}).colour("navajowhite"),
        control<CountPicker>("count", {50, 118, 540, 110}).on(SLIDER_MOVE, &NationWarAllocSoldierFrame::showCount),
        button("full", "anNiu7_default", {450, 236, 150, 66}, &NationWarAllocSoldierFrame::onClickFull)
            .says("NATIONWAR_BUILD_BTN6", "ht_20_cc_stroke"),
        richText("cost", {40, 240, 400, 60}),
        button("sure", "anNiu2_default", {213, 366, 214, 79}, &NationWarAllocSoldierFrame::onClickSure)
            .says("CONFIRM_INFO"),
    });
    elem<CountPicker>("count").setSteps(1, 2);
    followKeyboard();
    WarBaseWnd::onLoad();
  }

  void onShow() override {
    elem<CountPicker>("count").choose(0);
    WarBaseWnd::onShow();
  }

  void refresh() override {
    elem<CountPicker>("count").setRange(0, int(std::clamp<int64_t>(base().soldier, 0, std::max(maxCount, 0))));
    price = aimPoint ? marchCost(*aimPoint) : WarCost{};
    AddRdContent(elem<RichDisplayer>("cost"),
                 aimPoint ? Localize_cns("NATIONWAR_BUILD_CONTENT81") + costText(price) : "",
                 {.defalut_font = "ht_20_lc"});
    showCount();
  }

  void showCount() {
    const int count = elem<CountPicker>("count").count();
    elem("kept").setTitle(Localize_cns("WAR_BASE_LEFT_BEHIND", base().soldier - count));
    elem("sure").setEnabled(count > 0);
  }

  void onClickFull() {
    elem<CountPicker>("count").choose(maxCount);
    showCount();
  }
  void onClickSure() {
    if (!canPayFor(price)) return;
    slideOut();
    sureCallBack(elem<CountPicker>("count").count());
  }

  int maxCount = 0;
  Handler<int> sureCallBack;
  std::optional<WarPoint> aimPoint;
  WarCost price;
};

REGISTER_WND(NationWarAllocSoldierFrame);

}  // namespace

void showNationWarAllocSoldierFrame(int maxCount, Handler<int> sureCallBack, std::optional<WarPoint> aimPoint) {
  windowOf<NationWarAllocSoldierFrame>().setSureCallBackAndShow(maxCount, std::move(sureCallBack), aimPoint);
}
