#include "game/logic/ui/Recharge/AllActivityFrame.h"

#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Pay/PayFrame.h"
#include "game/logic/ui/Recharge/AllActivityBaseWnd.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/UnfoldWnd.h"

namespace {

constexpr float TAB = 150;

struct AllActivityFrame final : UnfoldWnd {
  void onLoad() override {
    buildScreen("ALL_ACTIVITY_BTN");
    elem("return").setTitle(Localize_cns("BUTTON_CLOSE"));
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
                },
                {&AllActivityFrame::fillTab, this});
    menu.on("", {&AllActivityFrame::onClickMenu, this});
    refreshOn(ALL_ACTIVITY_UPDATE_EVENT);
  }
  void onUnLoad() override { open_wnd.clear(); }

  void onShow() override {
    UnfoldWnd::onShow();
    const auto open = getList();
    shown = open.empty() ? "" : open.front().key;
    elem<Scroll>("activity_scroll").setOffset(0);
  }
  void onHide() override {
    for (const auto& [key, page] : open_wnd) page->hideWnd();
    UnfoldWnd::onHide();
  }

  void setCurShowWnd(const std::string& key) {
    shown = key;
    refresh();
    const auto& open = menu.records();
    const auto at = std::ranges::find(open, key, &Tab::key);
    elem<Scroll>("activity_scroll").setOffset(at == open.end() ? 0 : float(at - open.begin()) * TAB - (640 - TAB) / 2);
  }

  // --- the tabs
  struct Tab {
    std::string key, title;
  };
  static std::vector<Tab> getList() {
    std::vector<Tab> open;
    for (const RechargeOffer& offer : RechargeOffers::getInstance().all())
      if (AllActivityPage::all().contains(offer.key)) open.push_back({offer.key, offer.title});
    return open;
  }
  void fillTab(ElemList& elems, const Tab& tab) {
    elems.get("icon").setImage(AllActivityPage::all().at(tab.key).imageName);
    elems.get("title").setTitle(tab.title);
    elems.get("cur_select").setVisible(tab.key == shown);
  }
  void onClickMenu(const Tab& tab) {
    shown = tab.key;
    refresh();
  }

  // --- the page
  void refresh() override {
    menu.show(getList());
    AllActivityBaseWnd* page = nullptr;
    if (findBy(menu.records(), &Tab::key, shown)) page = &creatWindow(shown);
    for (const auto& [key, other] : open_wnd)
      if (other.get() != page) other->hideWnd();
    if (page) page->showWnd();
    missions = page ? page->getShowMissonList() : RechargeMissions{};
    elem("none").setVisible(!page);
    elem("goToBtn").setVisible(page && AllActivityPage::all().at(shown).showRechargeBtn);
    elem("goToMission").setVisible(!missions.list.empty());
    elem("goToMission").setTitle(missions.title);
    AddRdContent(elem<RichDisplayer>("showInfo"), page ? page->GetShowStr() : "");
  }
  AllActivityBaseWnd& creatWindow(const std::string& key) {
    auto& page = open_wnd[key];
    if (!page) page = AllActivityPage::all().at(key).make(elem("show_window"), key, {0, 0, 640, 644});
    return *page;
  }

  void onClickRecharge() { showPayFrame(); }
  void onClickMission() { showRechargeMissionFrame(missions); }

  std::string shown;  // the key of the page in view
  RecordList<Tab> menu;
  std::map<std::string, Own<AllActivityBaseWnd>> open_wnd;
  RechargeMissions missions;
};

REGISTER_WND(AllActivityFrame, {.stopsHero = true});
const RegisterMenuButton OFFERS({.menu = "SecondMenuFrame",
                                 .name = "allActivity",
                                 .titleKey = "MENU_OFFERS",
                                 .image = "baoXiang",
                                 .order = 5,
                                 .window = "AllActivityFrame",
                                 .open = [] { showAllActivityFrame(); }});

}  // namespace

void showAllActivityFrame(const std::string& activity) {
  auto& window = windowOf<AllActivityFrame>();
  window.showOutOf("SecondMenuFrame/allActivity");
  if (!activity.empty()) window.setCurShowWnd(activity);
}
