#include "game/logic/ui/Item/FunTipsFrame.h"

#include <algorithm>

#include "game/logic/role/Tables.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Common/MsgSystem.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/UIScrollList.h"

namespace {

struct Way {
  std::vector<int> items;
  int type = 0;  // or all items of a type
  std::string title, des, window;
  FIELDS(items, type, title, des, window)

  bool leadsTo(const ItemTemplate& item) const { return type == item.type || std::find(items.begin(), items.end(), item.entry) != items.end(); }
};

struct Ways : Singleton<Ways> {
  const std::vector<Way> all = configRows<Way>("Item/ways.csv");
};

class FunTipsFrame final : public SlideWnd, public wnd::FunTipsFrame {
  void SHOW_Action(int wanted, const std::vector<std::string_view>& windows) override {
    item = ItemSystem::getInstance().getItemTemplateInfo(wanted);
    if (!item) return;
    showAgain.clear();
    for (std::string_view window : windows)
      if (WndsMap::find(window) && WngMrg::getInstance().isVisible(window)) showAgain.emplace_back(window);
    ways.clear();
    for (const Way& way : Ways::getInstance().all)
      if (way.leadsTo(*item)) ways.push_back(&way);
    showWnd();
    elem<ItemIcon>("icon").show(item->entry);
    elem("name").setTitle(item->name);
    elem("name").setTitleColour(qualityColour(item->quality));
    elem("owned").setTitle(Localize_cns("FUN_TIPS_OWNED", ItemSystem::getInstance().ItemCount(item->entry)));
    elem("owned").setVisible(item->type != ITEM_TYPE_CURRENCY);
    elem("none").setVisible(ways.empty());
    rows.refreshScroll(int(ways.size()));
  }

  bool hasSubject() const override { return item; }

  void onLoad() override {
    buildDialog("FUN_TIPS_TITLE", {560, 640});
    AddElem<ItemIcon>(*mRootFrame, mElemList, "icon", {44, 86, 96, 96});
    CreateElem({
        {.index_type = LABEL, .name = "name", .font = "ht_28_lc_stroke", .x = 166, .y = 92, .w = 360, .h = 40},
        {.index_type = LABEL, .name = "owned", .font = "ht_20_lc", .color = colourNamed("navajowhite"), .x = 166, .y = 136, .w = 360, .h = 32},
        {.index_type = SCROLL_WIDGET, .name = "scroll", .x = 24, .y = 210, .w = 512, .h = 310},
        {.index_type = LABEL, .name = "none", .font = "ht_24_cc", .titleKey = "FUN_TIPS_NONE", .x = 24, .y = 320, .w = 512, .h = 40},
    });
    rows.create(elem<Scroll>("scroll"), {512, 94}, 100, [this](Control& row, ElemList& elems, int i) { buildRow(row, elems, i); }, [this](ElemList& elems, int i) { fillRow(elems, *ways[size_t(i)]); });
  }

  void buildRow(Control& row, ElemList& elems, int i) {
    ::CreateElem({{.index_type = LABEL, .name = "bg", .scale_image = "wuPinhengTiao", .x = 0, .y = 0, .w = 512, .h = 94},
                  {.index_type = LABEL, .name = "title", .font = "ht_24_lc_stroke", .x = 24, .y = 12, .w = 320, .h = 36},
                  {.index_type = LABEL, .name = "des", .font = "ht_18_lc", .color = colourNamed("navajowhite"), .x = 24, .y = 50, .w = 320, .h = 28},
                  {.index_type = BUTTON, .name = "go_btn", .font = "ht_24_cc_stroke", .titleKey = "FUN_TIPS_GO", .image = "anNiu2_default", .x = 358, .y = 14, .w = 134, .h = 64}},
                 row, elems, this);
    elems.get("go_btn").on(MOUSE_UP, {[this, i] { go(*ways[size_t(i)]); }, this});
  }
  void fillRow(ElemList& elems, const Way& way) {
    elems.get("title").setTitle(way.title);
    elems.get("des").setTitle(way.des);
    elems.get("go_btn").setGrey(!WndsMap::find(way.window));
  }

  // Everything in the way hides; the windows to show again come back when the player leaves the place that this led to.
  void go(const Way& way) {
    if (!WndsMap::find(way.window)) return MsgSystem::AddTagTips(Localize_cns("FEATURE_NOT_OPEN", way.title));
    std::erase(showAgain, way.window);
    if (destination.empty()) RegisterEvent(UI_HIDE, &FunTipsFrame::onBack, this);
    destination = way.window;
    waiting = std::move(showAgain);
    WngMrg::getInstance().showWindow(destination);
    WngMrg::getInstance().hideOtherWndExceptKeyWnd(destination);
  }

  void onBack(const UIHideEvent& hidden) {
    if (hidden.window->classname() != destination) return;
    UnRegisterEvent(UI_HIDE, &FunTipsFrame::onBack, this);
    destination.clear();
    for (const std::string& name : std::exchange(waiting, {})) WngMrg::getInstance().showWindow(name);
  }

  const ItemTemplate* item = nullptr;
  std::vector<const Way*> ways;
  std::vector<std::string> showAgain, waiting;  // the second: until the player comes back
  std::string destination;
  UIScrollList rows;
};

REGISTER_WND(FunTipsFrame, {.path = "Item/FunTipsFrame", .mode = LOAD_RECYCLE});

}  // namespace

void showHowToGet(int entry, const std::vector<std::string_view>& showAgain) { getWindow<wnd::FunTipsFrame>()->SHOW_Action(entry, showAgain); }
