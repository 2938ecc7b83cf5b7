#include "engine/stage/Stage.h"
#include "game/logic/login/LoginSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/WngMrg.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// The account's hero, ready to enter.
class LoginRoleListFrame final : public BaseWnd {
  void onLoad() override {
    SetFrameSize2(*mRootFrame, 640, 960, 0, 0, "dengLu_01");
    CreateElem({
        {.index_type = LABEL, .name = "card", .scale_image = "JGGtongYongHeiDi", .x = 120, .y = 240, .w = 400, .h = 440},
        {.index_type = ACTOR_VIEWER, .name = "figure", .x = 170, .y = 280, .w = 300, .h = 250},
        {.index_type = LABEL, .name = "name", .font = "ht_28_cc_stroke", .x = 120, .y = 550, .w = 400, .h = 50},
        {.index_type = LABEL, .name = "level", .font = "ht_24_cc", .color = colourNamed("navajowhite"), .x = 120, .y = 600, .w = 400, .h = 40},
        {.index_type = BUTTON, .name = "enter", .font = "ht_28_cc_stroke_saddlebrown", .color = Colour{}, .titleKey = "LOGIN_ENTER", .image = "anNiu2_default",
         .x = 200, .y = 740, .w = 240, .h = 90, .event_name = MOUSE_UP, .fun_index = &LoginRoleListFrame::onEnter},
    });
  }

  void onShow() override {
    const auto& roles = GetMessage<G2C_ROLE_LIST>().roles;
    const G2C_ROLE_LIST::Role role = roles.empty() ? G2C_ROLE_LIST::Role{} : roles[0];
    auto& figure = elem<ActorViewer>("figure");
    figure.clear();
    figure.add(heroArt(role.model)).scale = 1.8f;
    elem("name").setTitle(role.name);
    elem("level").setTitle(Localize_cns("LOGIN_LEVEL", role.level));
    BaseWnd::onShow();
  }

  void onEnter() { Send<C2G_ENTER_GAME>(); }
};

REGISTER_WND(LoginRoleListFrame, {.path = "Login/LoginRoleListFrame", .mode = LOAD_RECYCLE, .table = LOGIN_WNDS});

}  // namespace
