/*
 * A window with a strip of tabs, one for each offer that has a registered page, and the page of
 * the chosen tab below it. The key in shown decides what is drawn: getList, a click or a caller
 * sets it, then refresh redraws the strip, has openPage bring up the page and asks that page which
 * buttons belong under it. News about the offers redraws only the marks and the text as long as
 * there are tabs. Without tabs, the news builds the list anew.
 */
#include "game/logic/ui/Recharge/AllActivityFrame.h"

#include <algorithm>

#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Pay/PayFrame.h"
#include "game/logic/ui/Recharge/AllActivityBaseWnd.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/UnfoldWnd.h"

namespace {

constexpr auto WAY = "SecondMenuFrame/allActivity";
constexpr int TABS = 20;
constexpr float STEP = 150;  // the pictures of the tabs overlap a little
// A tab is ten wider than STEP: the second begins at 150 and reaches 310, while the third begins
// at 300.
constexpr Size TAB{160, 145};

struct AllActivityFrame final : UnfoldWnd {
  void onLoad() override {
    buildScreen("ALL_ACTIVITY_BTN", {.look = "Wnd/template12", .back = "BUTTON_CLOSE"});
    CreateElem({
        scroll("activity_scroll", {0, 64, 640, 135}),
        area("menus", {0, 0, 0, 135}).in("activity_scroll"),
        picture("menu", "", {0, -5, TAB.w, TAB.h})
            .in("menus")
            .repeated(TABS, TABS, {STEP, 0})
            .on(MOUSE_UP, &AllActivityFrame::onClickMenu),
        picture("btnTips", "hongDian", {118, 14, 22, 22}).in("menu").untouched(),
        panel("cur_select", "hdxt_btXuanZhe", {0, -5, TAB.w, TAB.h}).in("menus").untouched(),
        panel("page_bg", "tips_xinXiDi", {0, 204, 640, 644}).untouched(),
        area("show_window", {0, 204, 640, 644}),
        label("none", "ht_24_cc", {0, 400, 640, 40}).says("RECHARGE_NONE"),
        button("goToBtn", "anNiu2_default", {20, 868, 220, 78}, &AllActivityFrame::onClickRecharge),
        button("goToMission", "anNiu2_default", {252, 868, 220, 78}, &AllActivityFrame::onClickMission),
        richText("showInfo", {24, 844, 400, 120}).untouched(),
    });
    elem("goToBtn").setTitle(Localize_cns("GO_TO_RECHARGE") + "   ");
    elem<Scroll>("activity_scroll").setAcross(true);
    elem<RichDisplayer>("showInfo").setRowDistance(10);
    whileShown(ALL_ACTIVITY_UPDATE_EVENT, &AllActivityFrame::onNews);
    beginsAnew = true;
    opensFrom = WAY;  // whoever shows it
  }
  // The pages were made inside show_window and hold on to this window, so they are dropped
  // together with its elements.
  void onUnLoad() override { pages.drop(); }

  void onShow() override {
    // The tabs are collected before the base shows the window, because refresh reads open and
    // shown.
    getList();
    UnfoldWnd::onShow();
  }
  void onHide() override {
    pages.hide();
    UnfoldWnd::onHide();
  }

  void forget() override { pages.forget(); }

  // Turns to the page of an offer. When that offer is off, no page is in view.
  void setCurShowWnd(const std::string& key) {
    // The test for visibility comes first, so a hidden window keeps its key. A key that is already
    // shown needs no redraw.
    if (!isVisible() || !becomes(shown, key)) return;
    refresh();
    const auto tab = std::ranges::find(open, shown);
    // Tabs 0 to 3 end at 3 * 150 + 160 = 610 and fit into the 640 of the strip. From the fifth on,
    // the strip goes to its far end. A key without a tab leaves it at the beginning.
    const bool isInView = tab == open.end() || tab - open.begin() < 4;
    auto& strip = elem<Scroll>("activity_scroll");
    strip.setOffset(isInView ? 0 : strip.longest());
  }

  // --- the tabs
  // They stay while the window shows: what begins or ends meanwhile moves none from under the player's finger.
  void getList() {
    open.clear();
    for (const RechargeOffer* offer : RechargeOffers::getInstance().getAllRechergeActivity())
      if (open.size() < TABS && PageEntry<AllActivityBaseWnd>::find(offer->key)) open.push_back(offer->key);
    shown = open.empty() ? "" : open.front();
  }
  void refreshMenu() {
    for (size_t i = 0; i < TABS; ++i) {
      elem("menu", i).setVisible(i < open.size());
      // The elements past the last offer are hidden and then skipped, since open has no entry for
      // them.
      if (i >= open.size()) continue;
      elem("menu", i).setImage(PageEntry<AllActivityBaseWnd>::find(open[i])->image);
      if (open[i] == shown) elem("cur_select").setPos(float(i) * STEP, elem("cur_select").y());
    }
    elem("cur_select").setVisible(contains(open, shown));
    const Size strip{float(open.size()) * STEP, 135};
    elem("menus").setSize(strip.w, strip.h);
    elem<Scroll>("activity_scroll").setContentSize(strip);
  }
  void onClickMenu(const GuiArgs& args) {
    if (becomes(shown, std::string(open.at(size_t(args.index))))) refresh();
  }

  // --- the page
  void refresh() override {
    refreshMenu();
    // Without a page the missions are empty, and their empty title hides the mission button below.
    const AllActivityBaseWnd* page = openPage();
    missions = page ? page->getShowMissonList() : RechargeMissions{};
    elem("none").setVisible(open.empty());
    elem("goToBtn").setVisible(page && page->leadsToShop());
    elem("goToMission").setVisible(!missions.title.empty());
    elem("goToMission").setTitle(missions.title);
    showNews();
  }
  AllActivityBaseWnd* openPage() {
    if (!contains(open, shown)) return pages.hide(), nullptr;
    // The result of find is used without a test because shown is one of the tabs here, and getList
    // admits only keys with a registered page.
    auto& page = pages.turnTo(shown, [this] {
      return PageEntry<AllActivityBaseWnd>::find(shown)->make(elem("show_window"), shown, {0, 0, 640, 644}, *this);
    });
    page.showWnd();
    return &page;
  }

  // The pages hear for themselves what concerns them.
  void onNews() {
    // With tabs on the screen only marks and text change. An empty strip has nothing to move, so
    // it may be filled at once.
    if (!open.empty()) return showNews();
    getList();  // it had not been told yet
    refresh();
  }
  void showNews() {
    for (size_t i = 0; i < open.size(); ++i) {
      // The tabs can outlast their offers: one that is no longer found just loses its mark.
      const RechargeOffer* offer = RechargeOffers::getInstance().find(open[i]);
      elem("btnTips", i).setVisible(offer && RechargeOffers::waits(*offer));
    }
    const AllActivityBaseWnd* page = openPage();
    AddRdContent(elem<RichDisplayer>("showInfo"), page ? page->GetShowStr() : "",
                 {.defalut_font = "ht_24_lc", .default_color = "white"});
  }

  void onClickRecharge() {
    const AllActivityBaseWnd* page = openPage();
    // This is only a word to the player; the pay frame opens all the same.
    if (page && page->isOver()) tip("OFFER_ENDED");  // before he pays for it
    showPayFrame();
  }
  void onClickMission() { showRechargeMissionFrame(missions); }

  std::vector<std::string> open;  // the keys of the tabs
  std::string shown;              // that of the page in view
  Pages<AllActivityBaseWnd> pages;
  RechargeMissions missions;  // as they were when the page opened
};

REGISTER_WND(AllActivityFrame, {.stopsHero = true});
const RegisterMenuButton OFFERS({.menu = "SecondMenuFrame",
                                 .name = "allActivity",
                                 .titleKey = "MENU_OFFERS",
                                 .image = "baoXiang",
                                 .order = 5,
                                 .window = "AllActivityFrame",
                                 .tips = RECHARGE_OFFER_TIPS,
                                 .open = [] { showAllActivityFrame(); }});

}  // namespace

void showAllActivityFrame(const std::string& activity) {
  auto& window = windowOf<AllActivityFrame>();
  // The window must be shown before the page is chosen: onShow puts shown back to the first tab,
  // and setCurShowWnd does nothing while the window is hidden.
  window.showOutOf(WAY);
  if (!activity.empty()) window.setCurShowWnd(activity);
}
