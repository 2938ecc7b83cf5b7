// The friends page of the social hub: talks, friends, requests and the blacklist, each a page of its own.

#include <utility>

#include "game/logic/ui/FilledAnew.h"
#include "game/logic/ui/Friend/SocialWindowBase.h"
#include "game/logic/ui/kit/Actions.h"

namespace {

struct SocialHaoyouWindow final : PagedWnd<FriendPage, SocialWindowBase> {
  using PagedWnd::PagedWnd;

  void onLoad() override {
    constexpr float STRIP = 69;
    CreateElem({panel("haoYouTabBG", "haoYouTabBG", {-20, -6, 640, 75})});
    buildPages(hub, {15, 8, 570, 50}, {0, STRIP, content().w(), content().h() - STRIP});
    opensAnew = false;
    second_action = make<ZoomAction>(elem("tabs"), 200, 1.f);
  }

  void onShow() override {
    if (!hub.friendPage.empty()) choosePage(std::exchange(hub.friendPage, ""));
    PagedWnd::onShow();
    grow();
  }

  void refresh() override {
    hub.hidePlayerWnd();
    PagedWnd::refresh();
    if (!becomes(shown, chosenPage()) && !isFilledAnew()) grow();  // the hub shows it anew
  }

  void grow() {  // the menu, to its size
    elem("tabs").setScale(0.8f);
    second_action->run();
  }

  Own<ZoomAction> second_action;
  std::string shown;
};

const RegisterPage<SocialHaoyouWindow> FRIENDS({.name = "haoyou", .titleKey = "HAOYOU", .order = 1, .tips = "friend"});

}  // namespace
