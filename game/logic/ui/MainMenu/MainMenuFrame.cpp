#include "game/logic/fight/FightSystem.h"
#include "game/logic/guide/GuideSystem.h"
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
    windows.hideWindow("SecondMenuFrame");
    MainMenuPushEventFrame& offers = MsgSystem::getPushMsgFrame();
    town ? offers.resetShowWnd() : offers.hideShowWnd();
  }

  void onLoad() override {
    SetFrameSize(*mRootFrame, 640, 110, 0, 850, "diTiao_mianBan");
    mRootFrame->setLayer(Layer::Bottom);
    build("MainMenuFrame", {18, 10, 72, 72}, 6, 89, 0);
  }
};

REGISTER_WND(MainMenuFrame, {.autoshow = true, .init = true, .asksToGoHome = true});

// Features on their way. A feature's own button takes the place of the one here.
const RegisterMenuButton COMING[] = {
    RegisterMenuButton::coming(
        {"SecondMenuFrame", "gem", "MENU_GEM", "baoShi", 2, "GemMenuFrame", GuideFuncDefine::FIELD_FUNC_MODAOSHI}),
    RegisterMenuButton::coming({"SecondMenuFrame", "data", "MENU_DATA", "shu_data", 3, "DataFrame"}),
    RegisterMenuButton::coming({"SecondMenuFrame", "relic", "MENU_RELIC", "relic_shi", 4, "RelicFrame"}),
    RegisterMenuButton::coming({"SecondMenuFrame", "allActivity", "MENU_OFFERS", "baoXiang", 5, "AllActivityFrame"}),
    RegisterMenuButton::coming({"SecondMenuFrame", "welfar", "MENU_WELFARE", "xinXin", 6, "WelfareGetFrame"}),
    RegisterMenuButton::coming(
        {"SecondMenuFrame", "social", "MENU_SOCIAL", "touXiang_social", 7, "FriendsFrame", "", "friend"}),
    RegisterMenuButton::coming({"SecondMenuFrame", "richang", "MENU_CALENDAR", "shu_richang", 8,
                                "OrdinaryActivityFrame", GuideFuncDefine::FIELD_FUNC_HUODONG}),
    RegisterMenuButton::coming({"SecondMenuFrame", "ranklist", "MENU_RANKS", "xing_rank", 9, "RankListFrame"}),
    RegisterMenuButton::coming({"SecondMenuFrame", "news", "MENU_NEWS", "shu_news", 10, "NewsFrame"}),
};

}  // namespace
