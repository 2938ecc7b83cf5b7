#include <algorithm>

#include "game/logic/login/LoginSystem.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/FitBox.h"

namespace {

constexpr float MOST = 490;

struct LoginServerSpecFrame final : BaseWnd {
  void onLoad() override {
    buildDialog("LOGIN_SERVERS", {480, MOST + 200});
    CreateElem({scroll("list", {40, 80, 400, MOST})});
    setHideRelateWnd(false);
  }

  void onShow() override {
    BaseWnd::onShow();
    Control& list = elem<Scroll>("list").content();
    list.removeChildren();
    float y = 0;
    for (const auto& server : LoginSystem::getInstance().servers()) {
      Button& row = list.add<Button>(server.name);
      row.setImage("xuanXiangTiao");
      row.setFont("ht_24_cc");
      row.setTitle(server.name);
      row.setPos(0, y);
      row.setSize(400, 60);
      row.on(MOUSE_UP, {[this, server] { choose(server); }, this});
      y += 70;
    }
    fitBoxAround(*mRootFrame, elem("list"), std::min(y, MOST));
  }

  void choose(const LoginSystem::Server& server) {
    LoginSystem::getInstance().choose(server);
    hideWnd();
    if (BaseWnd* title = getRelateParent()) title->showAnew();
  }
};

REGISTER_WND(LoginServerSpecFrame, {.mode = LOAD_RECYCLE, .table = LOGIN_WNDS});

}  // namespace
