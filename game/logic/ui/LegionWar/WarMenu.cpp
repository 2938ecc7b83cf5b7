/*
 * Puts a bar at the foot of a screen that slides between a folded and an open place and leads to
 * the lineup and the scores. Two move actions on the same frame do the sliding, and whichever
 * starts first stops the other. WarMenu can sit in any window given to it; the frame at the end
 * gives it a window of its own.
 */
#include "game/logic/ui/LegionWar/WarMenu.h"

#include "game/logic/ui/kit/AnswerWnd.h"
#include "game/logic/ui/kit/NeedsPet.h"

namespace {

// Folded, the bar starts at 550 of 640, so 90 units stay in sight: enough for the open and pack
// buttons, while the panel, which begins at 90, lies outside.
constexpr Point FOLDED{550, 755}, OPEN{0, 755};
constexpr int SLIDE_MS = 200;

}  // namespace

WarMenu::WarMenu(BaseWnd& window, bool isGlobal)
    : BaseCtrlWnd(*window.getRootFrame(), "war_menu", {0, 0, 640, 960}), window_(window), isGlobal_(isGlobal) {}

void WarMenu::onLoad() {
  CreateElem({
      area("MenuFrame", {FOLDED.x, FOLDED.y, 640, 108}),
      panel("menu_bg", "tips", {90, 0, 542, 104}).in("MenuFrame"),
      button("open_btn", "HDtanChu", {10, 16, 72, 72}, &WarMenu::onOpenMenu).in("MenuFrame"),
      button("pack_btn", "HDshouHui", {8, 16, 72, 72}, &WarMenu::onPackMenu).in("MenuFrame"),
      button("embattle", "anNiu2_default", {110, 20, 230, 64}, &WarMenu::onClickEmbattle)
          .in("MenuFrame")
          .says("BUTTON_TITIL_ZHENXING", "ht_22_cc_stroke"),
      button("score", "anNiu7_default", {370, 20, 230, 64}, &WarMenu::onClickScore)
          .in("MenuFrame")
          .says("LEGION_WARFARE_CONTENT13", "ht_22_cc_stroke"),
  });
  showAction = make<MoveAction>(elem("MenuFrame"), SLIDE_MS, Way{FOLDED, OPEN});
  hideAction = make<MoveAction>(elem("MenuFrame"), SLIDE_MS, Way{OPEN, FOLDED});
}
void WarMenu::onUnLoad() {
  showAction.reset();
  hideAction.reset();
}

void WarMenu::onShow() { InitIcon(); }
void WarMenu::onHide() {
  showAction->stop();
  hideAction->stop();
}

void WarMenu::InitIcon() {
  // A slide may have been stopped halfway when the bar was hidden, so each showing starts from the
  // folded place.
  elem("MenuFrame").setPos(FOLDED.x, FOLDED.y);
  showButtons(false);
}
void WarMenu::showButtons(bool isOpen) {
  elem("open_btn").setVisible(!isOpen);
  elem("pack_btn").setVisible(isOpen);
}
void WarMenu::onOpenMenu() {
  showButtons(true);
  // Stopped first, or both actions would move the frame at once when he presses during a slide.
  hideAction->stop();
  showAction->run();
}
void WarMenu::onPackMenu() {
  showButtons(false);
  showAction->stop();
  hideAction->run();
}

void WarMenu::onClickEmbattle() { showEmbattleWithPet(BattleQueueType::Campaign, window_); }
void WarMenu::onClickScore() {
  // Across servers the scores open through showWhenTold, at home at once.
  isGlobal_ ? showWhenTold("GlobalLegionWarScoreFrame") : WngMrg::getInstance().showWindow("OutModel_LegionScroeFrame");
}

namespace {

// The same bar while the legion waits for its battle.
struct LegionWarfareMenuFrame final : BaseWnd {
  void onLoad() override {
    SetFrameSize(*mRootFrame, 640, 960, 0, 0);
    mRootFrame->setLayer(Layer::Top);
    mRootFrame->setTouches(TOUCH_NONE);
    menu = make<WarMenu>(*this, false);
  }
  void onUnLoad() override { menu.reset(); }
  void onShow() override {
    BaseWnd::onShow();
    // The bar is shown and hidden by hand along with its frame, so that it folds anew and its
    // slides stop.
    menu->showWnd();
  }
  void onHide() override {
    menu->hideWnd();
    BaseWnd::onHide();
  }
  Own<WarMenu> menu;
};

REGISTER_WND(LegionWarfareMenuFrame);

}  // namespace
