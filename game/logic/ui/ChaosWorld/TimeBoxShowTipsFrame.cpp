#include "game/logic/ui/ChaosWorld/TimeBoxShowTipsFrame.h"

#include "game/logic/item/ItemSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ItemHint.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/ZoomWnd.h"

namespace {

struct WonItemWnd : ZoomWnd {
  explicit WonItemWnd(const char* newTitleKey) : titleKey(newTitleKey) {}
  void setTable(const Prize& newPrize, Handler<> newClosed) {
    if (isVisible()) hideWnd();
    prize = newPrize;
    closed = std::move(newClosed);
    showWnd();
  }
  bool hasSubject() const override { return prize.entry; }

  void onLoad() override {
    buildDialog(titleKey, {380, 390});
    mRootFrame->draws().front()->colour.a = 76;
    CreateElem({
        panel("line", "tips_hengTiao", {30, 68, 320, 4}),
        control<ItemIcon>("icon", {130, 96, 120, 120}),
        label("name", "ht_28_cc_stroke", {10, 232, 360, 44}).on(MOUSE_UP, &WonItemWnd::onName),
    });
    elem("name").setTouches(TOUCH_PRESS);
    whileShown(UI_SHOW, &WonItemWnd::onUiShow);
  }
  void onShow() override {
    elem("icon").setPassesTouches(false);
    ZoomWnd::onShow();
    const Control* question = Engine::current().gui.frame("ConfirmFrame");
    if (question && question->isVisible()) liftOverQuestion();
  }
  void onUiShow(const UIShowEvent& shown) {
    if (shown.window->classname() == "ConfirmFrame") liftOverQuestion();
  }
  void liftOverQuestion() {
    mRootFrame->liftTo(Layer::Effect);
    elem("icon").setPassesTouches(true);  // its hint would open beneath
  }
  void onHide() override {
    ZoomWnd::onHide();
    const Handler<> told = std::exchange(closed, {});
    told();
  }

  void refresh() override {
    elem<ItemIcon>("icon").show(prize);
    elem<ItemIcon>("icon").setCount(countText(prize.count));
    if (const Own<Item> item = ItemSystem::getInstance().preview(prize.entry, prize.quality))
      showItemName(elem("name"), *item);
  }

  void onName(const GuiArgs& args) { showItemHint(prize.entry, args.at, prize.quality); }

  const char* titleKey;
  Prize prize;
  Handler<> closed;
};

struct TimeBoxShowTipsFrame final : WonItemWnd {
  TimeBoxShowTipsFrame() : WonItemWnd("GETDAOJU") {}
};
struct ActivityLottoShowTipsFrame final : WonItemWnd {
  ActivityLottoShowTipsFrame() : WonItemWnd("GETPRIZE") {}
};
struct EquipLottoShowEquipTipsFrame final : WonItemWnd {
  EquipLottoShowEquipTipsFrame() : WonItemWnd("GETEQUIP") {}
};

REGISTER_WND(TimeBoxShowTipsFrame);
REGISTER_WND(ActivityLottoShowTipsFrame);
REGISTER_WND(EquipLottoShowEquipTipsFrame);

}  // namespace

void showTimeBoxShowTipsFrame(const Prize& prize, engine::Handler<> closed) {
  windowOf<TimeBoxShowTipsFrame>().setTable(prize, std::move(closed));
}
void showActivityLottoShowTipsFrame(const Prize& prize) { windowOf<ActivityLottoShowTipsFrame>().setTable(prize, {}); }
void showEquipLottoShowEquipTipsFrame(const Prize& prize) {
  windowOf<EquipLottoShowEquipTipsFrame>().setTable(prize, {});
}
