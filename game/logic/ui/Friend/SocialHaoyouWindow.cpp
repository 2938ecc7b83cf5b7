// The friends page of the social hub: talks, friends, requests and the blacklist, each a page of its own.

#include "game/logic/ui/Friend/SocialWindowBase.h"

namespace {

struct SocialHaoyouWindow final : PagedWnd<FriendPage, SocialWindowBase> {
  using PagedWnd::PagedWnd;

  void onLoad() override { buildPages(hub, {0, 0, content().w(), 50}, {0, 60, content().w(), content().h() - 60}); }

  void refresh() override {
    hub.hidePlayerWnd();
    PagedWnd::refresh();
  }
};

const RegisterPage<SocialHaoyouWindow> FRIENDS({.name = "haoyou", .titleKey = "HAOYOU", .order = 1, .tips = "friend"});

}  // namespace
