#include "game/logic/fight/FightSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/scene/GameMap.h"
#include "game/logic/ui/Common/MainMenuPushEventFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/MenuButton.h"

namespace {

// The bar of features at the lower edge of the town.
struct MainMenuFrame final : MenuWnd {
  void init() override { RegisterEvent(MAP_ENTER, &MainMenuFrame::onMap, this); }
  bool hasSubject() const override { return GameMap::getInstance().isTown(); }

  // On other maps the menus make room for what the hero does there.
  void onMap() {
    if (FightSystem::getInstance().isFight())
      return FightSystem::getInstance().addEndFightHandler({&MainMenuFrame::onMap, this});
    WngMrg& windows = WngMrg::getInstance();
    const bool town = hasSubject();
    for (const char* bar :
         {"MainMenuFrame", "SecondMenuButton", "MiniChatFrame", "TaskTraceFrame", "PetTaskTraceFrame"})
      town ? windows.showWindow(bar) : windows.hideWindow(bar);
    MainMenuPushEventFrame& offers = MsgSystem::getPushMsgFrame();
    town ? offers.resetShowWnd() : offers.hideShowWnd();
  }

  void onLoad() override {
    SetFrameSize(*mRootFrame, 640, 110, 0, 850, "diTiao_mianBan");
    mRootFrame->setLayer(Layer::Bottom);
    mRootFrame->setModal(false, MAIN_BTN);  // within reach while the further features are open
    build("MainMenuFrame", {18, 10, 72, 72}, 6, 89, 0);
  }
};

REGISTER_WND(MainMenuFrame, {.autoshow = true, .asksToGoHome = true});

}  // namespace
