#include "game/logic/ui/ChaosWorld/TimeBoxShowTipsFrame.h"

#include "game/logic/item/ItemSystem.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/FrameZoomAction.h"
#include "game/logic/ui/kit/ItemIcon.h"

namespace {

struct TimeBoxShowTipsFrame final : BaseWnd {
  void setTable(const Prize& newPrize, Handler<> newClosed) {
    if (isVisible()) hideWnd();
    prize = newPrize;
    closed = std::move(newClosed);
    showWnd();
  }
  bool hasSubject() const override { return prize.entry; }

  void onLoad() override {
    buildDialog("GETDAOJU", {380, 390}, Layer::Effect);
    CreateElem({
        control<ItemIcon>("icon", {130, 96, 120, 120}),
        label("name", "ht_28_cc_stroke", {10, 232, 360, 44}),
    });
    zoom = make<FrameZoomAction>(*mRootFrame, Handler<>(&TimeBoxShowTipsFrame::hideWnd, this));
  }
  void onUnLoad() override { zoom.reset(); }
  void onShow() override {
    BaseWnd::onShow();
    zoom->runShowAction();
  }
  void onHide() override {
    zoom->stop();
    BaseWnd::onHide();
    const Handler<> told = std::exchange(closed, {});
    told();
  }
  void closeWnd() override { zoom->runHideAction(); }

  void refresh() override {
    elem<ItemIcon>("icon").show(prize);
    if (const Own<Item> item = ItemSystem::getInstance().preview(prize.entry)) showItemName(elem("name"), *item);
  }

  Prize prize;
  Handler<> closed;
  Own<FrameZoomAction> zoom;
};

REGISTER_WND(TimeBoxShowTipsFrame);

}  // namespace

void showTimeBoxShowTipsFrame(const Prize& prize, engine::Handler<> closed) {
  windowOf<TimeBoxShowTipsFrame>().setTable(prize, std::move(closed));
}
