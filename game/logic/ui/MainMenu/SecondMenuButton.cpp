/*
 * Keeps a 72 by 72 button for the town maps, whose press opens or closes SecondMenuFrame and whose
 * red dot repeats whether that menu has tips waiting.
 */
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/scene/GameMap.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/MenuButton.h"

namespace {

// Opens the further features, and closes them again.
struct SecondMenuButton final : BaseWnd {
  bool hasSubject() const override { return GameMap::getInstance().isTown(); }

  void onLoad() override {
    constexpr float STEP = 89;  // it ends the row of the main menu
    mRootFrame->setPos(552, 862);
    mRootFrame->setSize(72, 72);
    mRootFrame->setLayer(Layer::Bottom);
    mRootFrame->setModal(false, MAIN_BTN);
    addRedDot(addTitledButton(*mRootFrame, "more_btn", "gengDuo_xingXing", "MENU_MORE", {0, 0, 72, 72},
                              {&SecondMenuButton::onMore, this}, STEP));
    refreshOn(BTN_TIPS_UPDATE);
  }

  // The dot asks MenuWnd under the same window name that onMore switches, so a rename of that
  // window has to reach both places.
  void refresh() override {
    mRootFrame->child("more_btn")->child("btnTips")->setVisible(MenuWnd::hasTips("SecondMenuFrame"));
  }

  void onMore() {
    WngMrg& windows = WngMrg::getInstance();
    windows.isVisible("SecondMenuFrame") ? windows.hideWindow("SecondMenuFrame")
                                         : windows.showWindow("SecondMenuFrame");
  }
};

REGISTER_WND(SecondMenuButton, {.autoshow = true, .asksToGoHome = true});

}  // namespace
