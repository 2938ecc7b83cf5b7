#include "game/logic/login/LoginSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Common/MsgSystem.h"
#include "game/logic/ui/WngMrg.h"

namespace {

// The title screen: the account, the server, and the way in.
class LoginAuthFrame final : public BaseWnd {
  void onLoad() override {
    SetFrameSize2(*mRootFrame, 640, 960, 0, 0, "dengLu_01");
    CreateElem({
        {.index_type = LABEL, .name = "logo", .image = "logo", .x = 0, .y = 110, .w = 640, .h = 250},
        {.index_type = LABEL, .name = "game", .font = "ht_33_cc_stroke_saddlebrown", .color = colourNamed("gold"), .titleKey = "GAME_NAME", .scale_image = "biaoTiTiao", .x = 190, .y = 356, .w = 260, .h = 60},
        {.index_type = LABEL, .name = "account_bg", .scale_image = "shuRuKuang", .x = 120, .y = 560, .w = 400, .h = 60},
        {.index_type = EDIT, .name = "account", .font = "ht_24_cc", .hintKey = "LOGIN_ACCOUNT", .x = 140, .y = 565, .w = 360, .h = 50},
        {.index_type = BUTTON, .name = "server", .font = "ht_20_cc", .color = Colour{}, .image = "xuanXiangTiao", .x = 170, .y = 640, .w = 300, .h = 46,
         .event_name = MOUSE_UP, .fun_index = &LoginAuthFrame::onServer},
        {.index_type = BUTTON, .name = "play", .font = "ht_28_cc_stroke_saddlebrown", .color = Colour{}, .titleKey = "LOGIN_PLAY", .image = "anNiu2_default",
         .x = 200, .y = 720, .w = 240, .h = 90, .event_name = MOUSE_UP, .fun_index = &LoginAuthFrame::onPlay},
    });
    elem<Edit>("account").setLimit(20);
    whileShown(ROLE_LIST, &LoginAuthFrame::onRoles);
  }

  void onShow() override {
    elem<Edit>("account").setText(LoginSystem::getInstance().lastAccount());
    elem("server").setTitle(Localize_cns("LOGIN_SERVER", LoginSystem::getInstance().server().name));
    BaseWnd::onShow();
  }

  void onServer() { pushShowWnd("LoginServerSpecFrame", false); }

  void onPlay() {
    const std::string account = elem<Edit>("account").text();
    if (account.empty()) return MsgSystem::AddTagTips(Localize_cns("LOGIN_ACCOUNT_EMPTY"));
    LoginSystem::getInstance().login(account);
  }

  void onRoles(const G2C_ROLE_LIST& list) { WngMrg::getInstance().showWindow(list.roles.empty() ? "LoginRoleSpecFrame" : "LoginRoleListFrame"); }
};

REGISTER_WND(LoginAuthFrame, {.path = "Login/LoginAuthFrame", .mode = LOAD_RECYCLE, .table = LOGIN_WNDS});

}  // namespace
