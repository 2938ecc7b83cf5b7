#include "game/logic/ui/Recharge/AllActivityFrame.h"

#include <algorithm>

#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Pay/PayFrame.h"
#include "game/logic/ui/Recharge/AllActivityBaseWnd.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/UnfoldWnd.h"

namespace {

constexpr int TABS = 20;
constexpr float STEP = 150;  // the pictures of the tabs overlap a little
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
        area("show_window", {0, 204, 640, 644}),
        label("none", "ht_24_cc", {0, 400, 640, 40}).says("RECHARGE_NONE"),
        button("goToBtn", "anNiu2_default", {20, 868, 220, 78}, &AllActivityFrame::onClickRecharge),
        button("goToMission", "anNiu2_default", {252, 868, 220, 78}, &AllActivityFrame::onClickMission),
        richText("showInfo", {24, 844, 400, 120}).untouched(),
    });
    elem("goToBtn").setTitle(Localize_cns("GO_TO_RECHARGE") + "   ");
    elem<Scroll>("activity_scroll").setAcross(true);
    elem<RichDisplayer>("showInfo").setRowDistance(10);
    refreshOn(ALL_ACTIVITY_UPDATE_EVENT);
    beginsAnew = true;
  }
  void onUnLoad() override { pages.drop(); }

  void onShow() override {
    UnfoldWnd::onShow();
    scrollToShown();
  }
  void onHide() override {
    pages.hide();
    UnfoldWnd::onHide();
  }

  void forget() override {
    shown.clear();
    opened.clear();
    open.clear();
    pages.forget();
  }

  // The first page, unless one is named. It is known before the window shows, so that none is built for nothing.
  void setCurShowWnd(const std::string& key) {
    if (becomes(shown, key)) open.clear();
    if (isVisible()) {
      refresh();
      scrollToShown();
    }
    showOutOf("SecondMenuFrame/allActivity");
  }

  // Its tab may stand beyond what is in view.
  void scrollToShown() {
    auto& strip = elem<Scroll>("activity_scroll");
    strip.setOffset(placeOfShown() < 4 ? 0 : strip.longest());
  }
  std::ptrdiff_t placeOfShown() const {
    const auto at = std::ranges::find(open, shown, &Tab::key);
    return at == open.end() ? 0 : at - open.begin();
  }

  // --- the tabs
  struct Tab {
    std::string key;
    bool waits = false;  // with a prize
  };
  static std::vector<Tab> getList() {
    std::vector<Tab> tabs;
    for (const RechargeOffer* offer : RechargeOffers::getInstance().getAllRechergeActivity()) {
      if (tabs.size() < TABS && PageEntry<AllActivityBaseWnd>::find(offer->key))
        tabs.push_back({offer->key, RechargeOffers::waits(*offer)});
    }
    return tabs;
  }
  bool isOffered() const { return findBy(open, &Tab::key, shown); }
  void refreshMenu() {
    for (size_t i = 0; i < TABS; ++i) {
      elem("menu", i).setVisible(i < open.size());
      if (i >= open.size()) continue;
      elem("menu", i).setImage(PageEntry<AllActivityBaseWnd>::find(open[i].key)->image);
      elem("btnTips", i).setVisible(open[i].waits);
      if (open[i].key == shown) elem("cur_select").setPos(float(i) * STEP, elem("cur_select").y());
    }
    elem("cur_select").setVisible(isOffered());
    const Size strip{float(open.size()) * STEP, 135};
    elem("menus").setSize(strip.w, strip.h);
    elem<Scroll>("activity_scroll").setContentSize(strip);
  }
  void onClickMenu(const GuiArgs& args) {
    if (open.at(size_t(args.index)).key == shown) return;
    shown = open[size_t(args.index)].key;
    refresh();
  }

  // --- the page
  void refresh() override {
    const auto before = std::pair(shown, placeOfShown());
    const bool wasOffered = isOffered();
    // What has begun since has its tab at the next look.
    const auto known = std::exchange(open, getList());
    const auto isNew = [&](const Tab& tab) { return !findBy(known, &Tab::key, tab.key); };
    if (!std::ranges::all_of(open, isNew)) std::erase_if(open, isNew);
    // Another one takes the place of what has gone, but not of what was wanted and is off.
    if (shown.empty() || (wasOffered && !isOffered())) shown = open.empty() ? "" : open.front().key;
    refreshMenu();
    if (std::pair(shown, placeOfShown()) != before) scrollToShown();
    AllActivityBaseWnd* page = isOffered() ? &openPage() : nullptr;
    if (!page) pages.hide();
    missions = page ? page->getShowMissonList() : RechargeMissions{};
    elem("none").setVisible(open.empty());
    elem("goToBtn").setVisible(page && page->leadsToShop());
    if (becomes(opened, shown)) elem("goToMission").setVisible(!missions.list.empty());
    elem("goToMission").setTitle(missions.title);
    AddRdContent(elem<RichDisplayer>("showInfo"), page ? page->GetShowStr() : "",
                 {.defalut_font = "ht_24_lc", .default_color = "white"});
  }
  AllActivityBaseWnd& openPage() {
    auto& page = pages.turnTo(shown, [this] {
      return PageEntry<AllActivityBaseWnd>::find(shown)->make(elem("show_window"), shown, {0, 0, 640, 644}, *this);
    });
    page.showWnd();
    return page;
  }

  void onClickRecharge() { showPayFrame(); }
  void onClickMission() { showRechargeMissionFrame(missions); }

  std::vector<Tab> open;
  std::string shown;   // the key of the page in view
  std::string opened;  // the one whose missions have a button, if there were any as it opened
  Pages<AllActivityBaseWnd> pages;
  RechargeMissions missions;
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

void showAllActivityFrame(const std::string& activity) { windowOf<AllActivityFrame>().setCurShowWnd(activity); }
