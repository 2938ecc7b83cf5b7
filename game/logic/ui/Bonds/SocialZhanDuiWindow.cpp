// The hero's combat team, or how he comes by one.

#include "game/logic/ui/Bonds/CorpsPage.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/Bonds.h"

namespace {

struct SocialZhanDuiWindow final : PagedWnd<CorpsPage, SocialWindowBase> {
  using PagedWnd::PagedWnd;

  void onLoad() override {
    opensAnew = false;
    buildPages(hub, {0, 0, content().w(), 50}, {0, 60, content().w(), content().h() - 60});
    refreshOn(HERO_INFO_UPDATE);
    whileShown(VIP_TEAM_INFO_UPDATE, &SocialZhanDuiWindow::askForMembers);  // whichever page is shown
  }
  void askForMembers() { Send<C2G_COMBATTEAM_QUERY_MEMBERS>(); }
};

const RegisterPage<SocialZhanDuiWindow> TEAM({.name = "zhandui",
                                              .titleKey = "QI_SHI_TUAN",
                                              .order = 2,
                                              .tips = COMBAT_TEAM_APPLY_TIPS,
                                              .isReady = [](SocialHub&) {
                                                return GuideSystem::getInstance().isFuncOpen(opCombatTeam::function);
                                              }});

}  // namespace
