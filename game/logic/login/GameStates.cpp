// The states of the game: loading, login, playing. The windows hear of every change.

#include "engine/Engine.h"
#include "engine/draw/Pictures.h"
#include "engine/stage/Stage.h"
#include "game/logic/scene/GameMap.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Common/MsgSystem.h"
#include "game/logic/ui/WngMrg.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/Modules.h"
#include "launch/define.h"
#include "launch/framework/PrecedureManager.h"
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

class LoadingPrecedure : public AnnouncedPrecedure {
  void entered() override {
    Engine::current().afterwards([] { PrecedureManager::getInstance().changePrecedure(PRECEDURE_LOGIN); });
  }
};

class LoginPrecedure : public AnnouncedPrecedure {
  void entered() override {
    WngMrg::getInstance().showWindow("LoginAuthFrame");
    LaunchSceneUI::getInstance().hide();
  }
};

class GamePrecedure : public AnnouncedPrecedure {
  void enter() override {
    MsgSystem::getPushEventMsg();
    GameMap::getInstance().open();
    RegisterEvent(GAME_NET_CLOSE, &GamePrecedure::onNetClose, this);
  }
  void leave() override {
    UnRegisterEvent(GAME_NET_CLOSE, &GamePrecedure::onNetClose, this);
    MsgSystem::onClear();
    GameMap::getInstance().close();
  }
  void onNetClose() {
    MsgSystem::ConfirmDialog_YES(Localize_cns("NET_LOST"),
                                 {[] { PrecedureManager::getInstance().changePrecedure(PRECEDURE_LOGIN); }});
  }
};

const Module STATES("script/game_main", [] {
  Engine::current().pictures.loadAllAreas("pictures/");
  PrecedureManager& states = PrecedureManager::getInstance();
  states.registerPrecedure(PRECEDURE_LOADING, make<LoadingPrecedure>());
  states.registerPrecedure(PRECEDURE_LOGIN, make<LoginPrecedure>());
  states.registerPrecedure(PRECEDURE_GAME, make<GamePrecedure>());
  states.changePrecedure(PRECEDURE_LOADING);
});

}  // namespace
