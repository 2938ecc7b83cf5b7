#include "game/logic/ui/Recharge/AllActivityFrame.h"

#include "game/logic/role/Config.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Pay/PayFrame.h"
#include "game/logic/ui/Recharge/AllActivityBaseWnd.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/UnfoldWnd.h"

namespace {

constexpr float TAB = 142;  // half of one stands at the edge while more follow

struct AllActivityFrame final : UnfoldWnd {
  void onLoad() override {
    buildScreen("ALL_ACTIVITY_BTN", {.look = "Wnd/template12", .back = "BUTTON_CLOSE"});
    CreateElem({
        scroll("activity_scroll", {0, 64, 640, 135}),
        area("show_window", {0, 204, 640, 644}),
        label("none", "ht_24_cc", {0, 400, 640, 40}).says("RECHARGE_NONE"),
        button("goToBtn", "anNiu2_default", {20, 868, 220, 78}, &AllActivityFrame::onClickRecharge)
            .says("GO_TO_RECHARGE"),
        button("goToMission", "anNiu2_default", {252, 868, 220, 78}, &AllActivityFrame::onClickMission),
        richText("showInfo", {20, 856, 490, 96}).untouched(),
    });
    menu.create(elem<Scroll>("activity_scroll"), {.row = {TAB, 135}, .gap = 0, .across = true},
                {
                    panel("cur_select", "hdxt_btXuanZhe", {2, 2, TAB - 4, 131}).untouched(),
                    picture("icon", "", {30, 6, 90, 90}).untouched(),
                    label("title", "ht_18_cc_stroke", {0, 98, TAB, 30}).untouched(),
                    picture("tips", "hongDian", {TAB - 32, 8, 22, 22}).untouched(),
                },
                {&AllActivityFrame::fillTab, this});
    menu.on("", {&AllActivityFrame::onClickMenu, this});
    refreshOn(ALL_ACTIVITY_UPDATE_EVENT);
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

  // Where a prize waits, unless a page is named. It is known before the window shows, so that none is built for
  // nothing.
  void showPage(const std::string& key) {
    const std::vector<Tab> open = getList();
    const Tab* waiting = findBy(open, &Tab::waits, true);
    shown = key.empty() && waiting ? waiting->key : key;
    if (isVisible()) {
      refresh();
      scrollToShown();
    }
    showOutOf("SecondMenuFrame/allActivity");
  }

  // Its tab may stand beyond the strip's end.
  void scrollToShown() {
    const auto& open = menu.records();
    const auto at = std::ranges::find(open, shown, &Tab::key);
    elem<Scroll>("activity_scroll").setOffset(at == open.end() ? 0 : float(at - open.begin()) * TAB - (640 - TAB) / 2);
  }

  // --- the tabs
  struct Tab {
    std::string key, title;
    bool waits = false;  // with a prize
  };
  static std::vector<Tab> getList() {
    std::vector<Tab> running, over;
    for (const RechargeOffer& offer : RechargeOffers::getInstance().all())
      if (PageEntry<AllActivityBaseWnd>::find(offer.key))
        (GetServerTime() < offer.etime ? running : over)
            .push_back({offer.key, offer.title, RechargeOffers::waits(offer)});
    running.insert(running.end(), over.begin(), over.end());
    return running;
  }
  void fillTab(ElemList& elems, const Tab& tab) {
    elems.get("icon").setImage(PageEntry<AllActivityBaseWnd>::find(tab.key)->image);
    elems.get("title").setTitle(tab.title);
    elems.get("cur_select").setVisible(tab.key == shown);
    elems.get("tips").setVisible(tab.waits);
  }
  void onClickMenu(const Tab& tab) {
    shown = tab.key;
    refresh();
  }

  // --- the page
  void refresh() override {
    const std::vector<Tab> open = getList();
    if (!findBy(open, &Tab::key, shown)) {  // its offer has ended
      shown = open.empty() ? "" : open.front().key;
      elem<Scroll>("activity_scroll").setOffset(0);
    }
    menu.show(open);
    AllActivityBaseWnd* page = open.empty() ? nullptr : &openPage();
    if (!page) pages.hide();
    missions = page ? page->getShowMissonList() : RechargeMissions{};
    elem("none").setVisible(!page);
    elem("goToBtn").setVisible(page && page->leadsToShop() && !page->isOver());
    elem("goToMission").setVisible(!missions.list.empty());
    elem("goToMission").setTitle(missions.title);
    AddRdContent(elem<RichDisplayer>("showInfo"), page ? page->GetShowStr() : "");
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

  std::string shown;  // the key of the page in view
  RecordList<Tab> menu;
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

void showAllActivityFrame(const std::string& activity) { windowOf<AllActivityFrame>().showPage(activity); }
