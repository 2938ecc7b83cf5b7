#include "game/logic/guide/GuideSystem.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/MenuButton.h"

namespace {

// Opens the further features, and closes them again.
class SecondMenuButton final : public BaseWnd {
  void onLoad() override {
    mRootFrame->setPos(552, 862);
    mRootFrame->setSize(72, 72);
    mRootFrame->setLayer(Layer::Bottom);
    mRootFrame->setModal(false, MAIN_BTN);
    CreateElem({{.index_type = BUTTON, .name = "more_btn", .image = "gengDuo_xingXing", .x = 0, .y = 0, .w = 72, .h = 72, .event_name = MOUSE_UP, .fun_index = &SecondMenuButton::onMore}});
    addRedDot(elem("more_btn"));
    whileShown(BTN_TIPS_UPDATE, &SecondMenuButton::refresh);
  }

  void onShow() override {
    refresh();
    BaseWnd::onShow();
  }
  void refresh() { elem("more_btn").child("redDot")->setVisible(MenuWnd::hasTips("SecondMenuFrame")); }

  void onMore() {
    WngMrg& windows = WngMrg::getInstance();
    windows.isVisible("SecondMenuFrame") ? windows.hideWindow("SecondMenuFrame") : windows.showWindow("SecondMenuFrame");
  }
};

REGISTER_WND(SecondMenuButton, {.path = "MainMenu/SecondMenuButton", .autoshow = true});

}  // namespace
