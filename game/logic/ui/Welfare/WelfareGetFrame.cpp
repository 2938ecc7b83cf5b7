/*
 * Holds the pages of gifts in one window with tabs and ties it to its button in the menu. Each
 * time it is shown, it works out which pages are offered and keeps that list until the next time,
 * so tabs do not come and go while the player looks at them. showWelfareGetFrame() shows the
 * window first and only then picks a page, because the choice is checked against the list made on
 * showing. The window also moves for the keyboard when a page asks for it through WelfareHub.
 */
#include "game/logic/ui/Welfare/WelfareGetFrame.h"

#include "game/logic/ui/Welfare/WelfarePage.h"
#include "game/logic/ui/WngMrg.h"

namespace {

constexpr auto WAY = "SecondMenuFrame/welfar";
// The menu's red dot goes out at a look, and those on the tabs stay.
constexpr auto MENU_TIPS = "gifts";
const Waits GIFTS(MENU_TIPS, [] { return GuideSystem::getInstance().isBtnTips("welfare"); });

struct WelfareGetFrame final : PagedWnd<WelfarePage>, WelfareHub {
  void onLoad() override {
    buildScreen("FULI", {.look = "Wnd/template12", .layer = Layer::Modal, .back = "BUTTON_CLOSE"});
    buildPages(*this, {8, 72, 624, 70}, {0, 155, 640, 720});
    elem<TabRow>("tabs").setLook(
        {"beibaomenu_tab_v", "ht_20_cc_stroke_saddlebrown_Y10", "ht_20_cc_stroke_ublack_Y10", "white", 115});
    beginsAnew = true;
    opensFrom = WAY;
  }
  void onShow() override {
    // Named with its class on purpose: a plain offered() would end in the override below and only
    // give back the old list.
    const auto now = PagedWnd::offered();
    // Pages that have gone are dropped, and new ones are added behind the rest. If A, B, C were
    // there and D, A, C are offered now, the tabs become A, C, D.
    std::erase_if(pages, [&](const Entry* page) { return !contains(now, page); });
    std::ranges::copy_if(now, std::back_inserter(pages), [this](const Entry* page) { return !contains(pages, page); });
    GuideSystem::getInstance().leaveWaiting(MENU_TIPS);
    PagedWnd::onShow();
  }
  void onHide() override {
    PagedWnd::onHide();
    // A window closed with the keyboard still up would otherwise stay shifted when it is shown
    // again.
    onImeHide();
  }

  // A player who looks at another page stays there when the wanted one is not offered.
  void PushOpenFrame(const std::string& page) {
    // The list is filled in onShow(), so before the first showing no page would be found here.
    if (contains(pages, Entry::find(page))) choosePage(page);
  }
  std::vector<const Entry*> offered() const override { return pages; }

  void onImeShow(float top) override { adjustImePos(top); }
  void onImeHide() override { mRootFrame->centre(); }

  std::vector<const Entry*> pages;  // as it opened; what is new by then comes last
};

REGISTER_WND(WelfareGetFrame, {.stopsHero = true, .homeOnly = true});
const RegisterMenuButton WELFARE({.menu = "SecondMenuFrame",
                                  .name = "welfar",
                                  .titleKey = "MENU_WELFARE",
                                  .image = "xinXin",
                                  .order = 6,
                                  .window = "WelfareGetFrame",
                                  .tips = MENU_TIPS,
                                  .open = [] { showWelfareGetFrame(); }});

}  // namespace

void showWelfareGetFrame(const std::string& page) {
  auto& window = windowOf<WelfareGetFrame>();
  window.showOutOf(WAY);
  window.PushOpenFrame(page);
}
