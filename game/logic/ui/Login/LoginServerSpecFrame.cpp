/*
 * Offers the servers of the realm as rows to choose from, and a button to the other realm where
 * there is one. That button and the height of the dialog are settled at load, the rows at each
 * show. A choice goes to LoginSystem, then this window hides and its related parent is shown anew.
 */
#include <algorithm>

#include "game/logic/login/LoginSystem.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/FitBox.h"
#include "launch/Host.h"
#include "launch/LaunchHelper.h"
#include "launch/define.h"
#include "launch/ui/WayHome.h"

namespace {

constexpr float MOST = 490, ROW = 70;

// What the button to the other realm says: home, or back to where the player has joined. Empty when there is none.
std::string otherRealm() {
  if (!isOwnRealm()) return shippedText("LAUNCH_OWN_REALM");
  const std::string joined = joinedRealm();
  return joined.empty() ? "" : format(shippedText("LAUNCH_BACK_TO_REALM"), placeIn(joined));
}

struct LoginServerSpecFrame final : BaseWnd {
  void onLoad() override {
    const std::string other = otherRealm();
    // The dialog is 690 high, or 760 with the button to the other realm.
    buildDialog("LOGIN_SERVERS", {480, MOST + 200 + (other.empty() ? 0 : ROW)});
    CreateElem({scroll("list", {40, 80, 400, MOST})});
    // Below the list: however many servers a host names, it stays in sight.
    if (!other.empty())
      CreateElem(wayHome("other_realm", other, {40, 80 + MOST, 400, 60}, &LoginServerSpecFrame::onOtherRealm));
    setHideRelateWnd(false);
  }

  void onShow() override {
    BaseWnd::onShow();
    Control& list = elem<Scroll>("list").content();
    // The rows of the last show go first, or the servers would be listed twice.
    list.removeChildren();
    float y = 0;
    for (const auto& server : LoginSystem::getInstance().servers()) {
      Button& row = list.add<Button>(server.name);
      row.setImage("xuanXiangTiao");
      row.setFont("ht_24_cc");
      row.setTitle(titleOf(server));
      row.setPos(0, y);
      row.setSize(400, 60);
      // The server is captured by value, so the row does not depend on the loop's reference later
      // on.
      row.on(MOUSE_UP, {[this, server] { choose(server); }, this});
      y += ROW;
    }
    // Three servers make y 210 and the box fits them; eight make 560, which is held at 490, and
    // the rest is scrolled to.
    fitBoxAround(*mRootFrame, elem("list"), std::min(y, MOST));
  }

  void onOtherRealm() { changeRealm(); }

  void choose(const LoginSystem::Server& server) {
    LoginSystem::getInstance().choose(server);
    hideWnd();
    if (BaseWnd* title = getRelateParent()) title->showAnew();
  }
};

REGISTER_WND(LoginServerSpecFrame, {.mode = LOAD_RECYCLE, .table = LOGIN_WNDS});

}  // namespace
