// The hero's combat team, or how he comes by one.

#include "game/logic/friend/FriendSystem.h"
#include "game/logic/ui/Bonds/CorpsPage.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/Bonds.h"

namespace {

struct SocialZhanDuiWindow final : PagedWnd<CorpsPage, SocialWindowBase> {
  using PagedWnd::PagedWnd;

  void onLoad() override {
    opensAnew = false;
    beginsAnew = true;
    buildPages(hub, {0, 0, content().w(), 50}, {0, 60, content().w(), content().h() - 60});
    whileShown(HERO_INFO_UPDATE, &SocialZhanDuiWindow::onHero);
    whileShown(MESSAGE_LIST_UPDATE, &SocialZhanDuiWindow::onHero);  // the hub shows its page anew
    whileShown(STRANGER_LIST_UPDATE, &SocialZhanDuiWindow::onHero);
    whileShown(VIP_TEAM_INFO_UPDATE, &SocialZhanDuiWindow::askForMembers);  // whichever page is shown
  }
  // The hero may have joined a combat team, or left his: either has pages of its own.
  void onHero() {
    const std::string before = chosenPage();
    choosePage("");
    // A page that has just been opened has asked for them already.
    if (GetHeroProperty(HERO_COMBAT_TEAM) && chosenPage() == before) askForMembers();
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
