/*
 * Shows where an item can be got and brings the player back after he has gone there. showHowToGet
 * passes on those of the named windows that are shown now; SHOW_Action picks the matching rows of
 * the ways table, and each row's button leads to go(). Windows left behind on a jump are kept in
 * `trips`, a stack, because one jump can follow another. Each hidden window may trigger comeBack,
 * which reopens the latest trip once the map is clear.
 */
#include "game/logic/ui/Item/FunTipsFrame.h"

#include <algorithm>

#include "game/logic/fight/FightSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/role/Tables.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/UIScrollList.h"
#include "launch/define.h"
#include "launch/framework/PrecedureManager.h"

namespace {

constexpr float ROW = 100, MOST_IN_VIEW = 4, ABOVE = 204, BELOW = 120;

// One row of the table. It serves an item by its entry or by its type, so a single row can cover a
// whole type of items.
struct Way {
  std::vector<int> items, types;
  std::string title, des, window;
  int page = 0;
  FIELDS(items, types, title, des, window, page)

  bool leadsTo(const ItemTemplate& item) const { return contains(items, item.entry) || contains(types, item.type); }
};

struct Ways : Singleton<Ways> {
  const std::vector<Way> all = configRows<Way>("Item/ways.csv");
};

// The map lives inside the function so that it exists on first use: WayPage objects may register
// from the static initialisers of other files, whose order is not fixed.
std::map<std::string, void (*)(int page)>& pages() {
  static std::map<std::string, void (*)(int page)> all;
  return all;
}

// Whether only menus and banners are left.
bool isOnMap() {
  const auto& windows = WndList::getInstance().g_WndList;
  // Windows without info, hidden ones, and those on Layer::Bottom or below or on Layer::Effect or
  // above do not count as being in the way.
  return !FightSystem::getInstance().isFight() && std::none_of(windows.begin(), windows.end(), [](const BaseWnd* wnd) {
    if (!wnd->info() || !wnd->isVisible()) return false;
    const Layer layer = wnd->getRootFrame()->layer();
    return layer > Layer::Bottom && layer < Layer::Effect;
  });
}

class FunTipsFrame final : public SlideWnd, public wnd::FunTipsFrame {
  void SHOW_Action(int entry, const std::vector<std::string_view>& windows, int wantedQuality) override {
    // Cleared before hideWnd, as onHide would otherwise file the previous item's windows as a
    // trip.
    showAgain.clear();
    hideWnd();
    item = ItemSystem::getInstance().getItemTemplateInfo(entry);
    if (!item) return;
    // Names are copied into strings, since the views need not outlive this call; names that are
    // not registered are dropped.
    for (std::string_view window : windows)
      if (WndsMap::find(window)) showAgain.emplace_back(window);
    quality = wantedQuality;
    ways.clear();
    for (const Way& way : Ways::getInstance().all)
      if (way.leadsTo(*item)) ways.push_back(&way);
    // Ways that can be taken now come first; within both groups the order of the table is kept.
    std::stable_partition(ways.begin(), ways.end(), [](const Way* way) { return isWindowReady(way->window); });
    showWnd();
  }

  void init() override { RegisterEvent(UI_HIDE, &FunTipsFrame::onAnyHidden, this); }
  bool hasSubject() const override { return item; }

  void onLoad() override {
    // The dialog grows with the list: 3 ways make 300 and a height of 204 + 300 + 120 = 624, 7
    // ways stop at 400 and scroll. With no way at all one row's height remains, for the "none"
    // label.
    const float list = ROW * std::clamp(float(ways.size()), 1.f, MOST_IN_VIEW);
    buildDialog("FUN_TIPS_TITLE", {560, ABOVE + list + BELOW});
    AddElem<ItemIcon>(*mRootFrame, mElemList, "icon", {44, 86, 96, 96});
    CreateElem({
        {.index_type = LABEL, .name = "name", .font = "ht_28_lc_stroke", .x = 166, .y = 92, .w = 360, .h = 40},
        {.index_type = LABEL, .name = "owned", .font = "ht_20_lc", .color = colourNamed("navajowhite"), .x = 166, .y = 136, .w = 360, .h = 32},
        {.index_type = SCROLL_WIDGET, .name = "scroll", .x = 24, .y = ABOVE, .w = 520, .h = list + 20},
        {.index_type = LABEL, .name = "none", .font = "ht_24_cc", .titleKey = "FUN_TIPS_NONE", .x = 24, .y = ABOVE, .w = 512, .h = ROW},
    });
    rows.create(elem<Scroll>("scroll"), {512, 94}, ROW, [this](Control& row, ElemList& elems, int i) { buildRow(row, elems, i); }, [this](ElemList& elems, int i) { fillRow(elems, *ways[size_t(i)]); });
    whileShown(ITEM_UPDATE, &FunTipsFrame::refresh);
    whileShown(HERO_INFO_UPDATE, &FunTipsFrame::refresh);
  }

  void onShow() override {
    refresh();
    SlideWnd::onShow();
  }

  void refresh() {
    elem<ItemIcon>("icon").show(item->entry, quality);
    elem("name").setTitle(item->name);
    // A quality of 0 means none was asked for, so the item's own colours the name.
    elem("name").setTitleColour(qualityColour(quality ? quality : item->quality));
    elem("owned").setTitle(Localize_cns("FUN_TIPS_OWNED", ItemSystem::getInstance().ItemCount(item->entry, quality)));
    elem("none").setVisible(ways.empty());
    rows.refreshScroll(int(ways.size()));
  }

  void buildRow(Control& row, ElemList& elems, int i) {
    ::CreateElem({{.index_type = LABEL, .name = "bg", .scale_image = "wuPinhengTiao", .x = 0, .y = 0, .w = 512, .h = 94},
                  {.index_type = LABEL, .name = "title", .font = "ht_24_lc_stroke", .x = 24, .y = 12, .w = 320, .h = 36},
                  {.index_type = LABEL, .name = "des", .font = "ht_18_lc", .color = colourNamed("navajowhite"), .x = 24, .y = 50, .w = 320, .h = 28},
                  {.index_type = BUTTON, .name = "go_btn", .font = "ht_24_cc_stroke", .titleKey = "FUN_TIPS_GO", .image = "anNiu2_default", .x = 358, .y = 14, .w = 134, .h = 64}},
                 row, elems, this);
    // The index is kept, not the way, so that a row made earlier leads to what `ways` holds at the
    // time of the press.
    elems.get("go_btn").on(MOUSE_UP, {[this, i] { go(*ways[size_t(i)]); }, this});
  }
  void fillRow(ElemList& elems, const Way& way) {
    elems.get("title").setTitle(way.title);
    elems.get("des").setTitle(way.des);
    elems.get("go_btn").setGrey(!isWindowReady(way.window));
  }

  void go(const Way& way) {
    // The page is chosen before the window opens. If the window refuses to open, nothing is left
    // behind and this one stays as it is.
    if (const auto page = pages().find(way.window); page != pages().end()) page->second(way.page);
    if (!openWindow(way.window)) return;
    // The destination is not also something to come back to.
    std::erase(showAgain, way.window);
    // Must precede the hiding below: it empties `showAgain`, so that onHide does not file the same
    // windows a second time.
    leaveBehind();
    WngMrg::getInstance().hideOtherWndExceptKeyWnd(way.window);
  }

  void onHide() override {
    SlideWnd::onHide();
    // If one of the windows is still visible, only this one was closed and there is nothing to
    // bring back. If all are gone too, they were hidden along with it, and that counts as a jump.
    if (std::none_of(showAgain.begin(), showAgain.end(), [](const std::string& name) { return WngMrg::getInstance().isVisible(name); })) leaveBehind();
  }

  void leaveBehind() {
    if (!showAgain.empty()) trips.push_back(std::exchange(showAgain, {}));
  }

  // One window may hide to show the next: only the end of it all tells whether the player is back.
  void onAnyHidden(const UIHideEvent&) {
    // This runs for each window that hides, so nothing is scheduled unless a trip is waiting.
    if (!trips.empty()) Engine::current().afterwards(Handler<>(&FunTipsFrame::comeBack, this));
  }
  void comeBack() {
    // Outside the game itself there is nothing to return to, so old trips are dropped.
    if (PrecedureManager::getInstance().getCurrentPrecedureId() != PRECEDURE_GAME) trips.clear();
    // Normally one trip is undone per call: its windows cover the map, isOnMap turns false, and
    // earlier trips wait until these are closed. If none of a trip's windows can be shown, the
    // next trip gets its turn at once. The trip is popped before its windows are shown, so they
    // are not brought back twice.
    while (!trips.empty() && isOnMap()) {
      const auto windows = std::move(trips.back());
      trips.pop_back();
      for (const std::string& name : windows)
        if (BaseWnd* wnd = WngMrg::getInstance().getWindow(name)) wnd->showWnd(wnd->getRelateParent());
    }
  }

  const ItemTemplate* item = nullptr;
  int quality = 0;
  std::vector<const Way*> ways;
  std::vector<std::string> showAgain;
  std::vector<std::vector<std::string>> trips;  // what comes back after each, the last one first
  UIScrollList rows;
};

REGISTER_WND(FunTipsFrame, {.path = "Item/FunTipsFrame", .mode = LOAD_RECYCLE});

}  // namespace

// A second registration for the same window replaces the first.
WayPage::WayPage(const char* window, void (*choose)(int page)) { pages()[window] = choose; }

void showHowToGet(int entry, const std::vector<std::string_view>& showAgain, int quality) {
  std::vector<std::string_view> shown;
  for (std::string_view window : showAgain)
    if (WndsMap::find(window) && WngMrg::getInstance().isVisible(window)) shown.push_back(window);
  // Only windows the player was really looking at are passed on; an empty list means that a jump
  // brings nothing back.
  getWindow<wnd::FunTipsFrame>()->SHOW_Action(entry, shown, quality);
}
