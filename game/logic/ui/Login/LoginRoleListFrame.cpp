#include "engine/stage/Stage.h"
#include "game/logic/login/LoginSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/WngMrg.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// The account's hero, ready to enter.
struct LoginRoleListFrame final : BaseWnd {
  void onLoad() override {
    SetFrameSize2(*mRootFrame, 640, 960, 0, 0, "dengLu_01");
    CreateElem({
        button("return", "anNiuFanHui_default", {16, 16, 100, 84}, &LoginRoleListFrame::onReturn),
        panel("card", "JGGtongYongHeiDi", {120, 240, 400, 440}),
        picture("light", "guangXiao", {130, 230, 380, 380}),
        figure("figure", {170, 280, 300, 250}),
        label("name", "ht_28_cc_stroke", {120, 550, 400, 50}).fits(),
        label("level", "ht_24_cc", {120, 600, 400, 40}).colour("navajowhite"),
        button("enter", "anNiu2_default", {200, 740, 240, 90}, &LoginRoleListFrame::onEnter)
            .says("LOGIN_ENTER", "ht_28_cc_stroke_saddlebrown"),
    });
    refreshOn(ROLE_LIST);
  }

  void onShow() override {
    Engine::current().gui.setFocus(&elem("enter"));
    BaseWnd::onShow();
  }

  void refresh() override {
    const auto& roles = GetMessage<G2C_ROLE_LIST>().roles;
    const G2C_ROLE_LIST::Role role = roles.empty() ? G2C_ROLE_LIST::Role{} : roles[0];
    auto& figure = elem<ActorViewer>("figure");
    figure.clear();
    figure.add(heroArt(role.model)).scale = 2.4f;
    elem("name").setTitle(role.name);
    elem("level").setTitle(levelText(role.level));
  }

  void onReturn() { LoginSystem::getInstance().leave(); }

  void onEnter() { LoginSystem::getInstance().enterGame(); }
};

REGISTER_WND(LoginRoleListFrame, {.mode = LOAD_RECYCLE, .table = LOGIN_WNDS});

}  // namespace
