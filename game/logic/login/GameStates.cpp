// The states of the game: loading, login, playing. The windows hear of every change.

#include "engine/Engine.h"
#include "engine/draw/Pictures.h"
#include "game/logic/fight/FightStage.h"
#include "game/logic/global/CrossServer.h"
#include "game/logic/login/LoginSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Account.h"
#include "game/logic/scene/GameMap.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Trips.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/LaunchHelper.h"
#include "launch/Launcher.h"
#include "launch/Modules.h"
#include "launch/define.h"
#include "launch/framework/PrecedureManager.h"
#include "launch/framework/SdkHelper.h"
#include "launch/ui/LaunchScreens.h"

namespace {

class AnnouncedPrecedure : public BasePrecedure {
  void onActive(int) override {
    enter();
    FireEvent(PRECEDURE_ACTIVE, {.state = getPrecedureId()});
    entered();
  }
  void onDeactive(int) override {
    FireEvent(PRECEDURE_DEACTIVE, {.state = getPrecedureId()});
    leave();
  }
  virtual void enter() {}
  virtual void entered() {}
  virtual void leave() {}
};

// Nothing of one account reaches the next.
void endAccount() {
  WngMrg::getInstance().endGameWindows();
  Account::end();
  WngMrg::getInstance().makeInitial();
}

// Nothing but the map and its bars goes along to another server, and nothing else comes back after a battle. At home
// the player finds again what lay open there.
void closeWindows(const NoArgs&) {
  WngMrg& windows = WngMrg::getInstance();
  if (!IsInGlobalActvity() && !currentStay()) showAgainInTown(shownWindows());
  for (BaseWnd* wnd : std::vector(WndList::getInstance().g_WndList))
    if (wnd->isSetAside() && wnd->info() && !wnd->info()->autoshow) windows.removeShowStatck(*wnd);
  windows.hideOtherWndExceptKeyWnd("");
}

class LoadingPrecedure : public AnnouncedPrecedure {
  void enter() override { SDKAnalyzer(SdkEventDefine::FIRST_LOADING_BEGIN); }
  void entered() override {
    SDKAnalyzer(SdkEventDefine::FIRST_LOADING_FINISH);
    Engine::current().afterwards([] { PrecedureManager::getInstance().changePrecedure(PRECEDURE_LOGIN); });
  }
};

// A state with a connection. When that breaks, the player is told and begins again at the title.
class OnlinePrecedure : public AnnouncedPrecedure {
 protected:
  void enter() override { RegisterEvent(GAME_NET_CLOSE, &OnlinePrecedure::onNetClose, this); }
  void leave() override { UnRegisterEvent(GAME_NET_CLOSE, &OnlinePrecedure::onNetClose, this); }

 private:
  void onNetClose(const NetState& state) {
    // The player is told here that the realm is of another build: a launcher that compares no versions would only bring
    // him back.
    const bool isOwn = !LaunchHelper::getInstance().isDelivering();
    if (state.code == LoginSystem::OTHER_BUILD)
      return MsgSystem::ConfirmDialog_YES(Launch_cns(isOwn ? "LAUNCH_OTHER_REALM_INFO" : "LAUNCH_OTHER_FILES_INFO"),
                                          {&RestartLaunch});
    if (isKnown()) return;
    const char* reason = state.code == NetState::TAKEN_OVER ? "LOGIN_ELSEWHERE" : "NET_LOST";
    MsgSystem::ConfirmDialog_YES(Localize_cns(reason), {[this] { toTitle(); }});
  }
  virtual void toTitle() = 0;
  virtual bool isKnown() const { return false; }  // the player has been told why already
};

class LoginPrecedure : public OnlinePrecedure {
  void enter() override {
    OnlinePrecedure::enter();
    RegisterEvent(LOGIN_LEFT, &LoginPrecedure::toTitle, this);
    endAccount();
  }
  void leave() override {
    OnlinePrecedure::leave();
    UnRegisterEvent(LOGIN_LEFT, &LoginPrecedure::toTitle, this);
  }
  void entered() override {
    WngMrg::getInstance().showWindow("LoginAuthFrame");
    LaunchSceneUI::getInstance().hide();
    SDKAnalyzer(SdkEventDefine::SDK_LOGIN_SCRIPT_FINISH);
  }
  void toTitle() override {
    WngMrg::getInstance().hideStateWindows(PRECEDURE_LOGIN);
    endAccount();
    WngMrg::getInstance().showWindow("LoginAuthFrame");
  }
  bool isKnown() const override { return LoginSystem::getInstance().isGivenUp(); }
};

class GamePrecedure : public OnlinePrecedure {
  void enter() override {
    OnlinePrecedure::enter();
    RegisterEvent(SERVER_LEFT, &closeWindows);
    RegisterEvent(LOGIN_LEFT, &GamePrecedure::toTitle, this);
    MsgSystem::getPushEventMsg();
    GameMap::getInstance().open();
    FightStage::getInstance().listen();
  }
  void leave() override {
    OnlinePrecedure::leave();
    UnRegisterEvent(SERVER_LEFT, &closeWindows);
    UnRegisterEvent(LOGIN_LEFT, &GamePrecedure::toTitle, this);
    MsgSystem::onClear();
    GameMap::getInstance().close();
  }
  // The player may have gone home from a cross-server since he was told, and play on there: he logs in anew, too.
  void toTitle() override {
    GameNetDispatcher::getInstance().disconnect();
    PrecedureManager::getInstance().changePrecedure(PRECEDURE_LOGIN);
  }
};

const Module STATES("script/game_main", [] {
  Engine::current().pictures.loadAllAreas("pictures/");
  Engine::current().pictures.prepare();
  PrecedureManager& states = PrecedureManager::getInstance();
  states.registerPrecedure(PRECEDURE_LOADING, make<LoadingPrecedure>());
  states.registerPrecedure(PRECEDURE_LOGIN, make<LoginPrecedure>());
  states.registerPrecedure(PRECEDURE_GAME, make<GamePrecedure>());
  states.changePrecedure(PRECEDURE_LOADING);
});

}  // namespace
