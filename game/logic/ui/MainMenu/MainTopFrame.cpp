/*
 * Places a single PurseBar near the upper edge and has it redrawn on each HERO_INFO_UPDATE.
 */
#include "game/logic/role/Hero.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/kit/PurseBar.h"

namespace {

// What the hero owns: stamina, coins, diamonds.
struct MainTopFrame final : BaseWnd {
  void onLoad() override {
    mRootFrame->setSize(400, 44);
    mRootFrame->setPos(236, 8);
    mRootFrame->setLayer(Layer::Bottom);
    // This is just the starting distance: makeRoom in MainMenuTopHeadFrame sets it anew with the
    // map.
    moveWithNotice(*mRootFrame, PurseBar::BELOW_NOTICE);
    CreateElem({control<PurseBar>("purses", {0, 0, 400, 44})});
    refreshOn(HERO_INFO_UPDATE);
  }

  void refresh() override { elem<PurseBar>("purses").refresh(); }
};

REGISTER_WND(MainTopFrame, {.autoshow = true, .asksToGoHome = true});

}  // namespace
