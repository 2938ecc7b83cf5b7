#include "game/logic/ui/Item/ItemBeiBaoFrame/BagPage.h"

#include <algorithm>

#include "game/logic/text/Localize.h"
#include "game/logic/ui/Item/ItemHint.h"
#include "game/logic/ui/kit/ItemIcon.h"

namespace {

constexpr size_t PAGE_SIZE = 200;
constexpr float BOTTOM = 654;  // of the lists, in the bag's frame

}  // namespace

BagPage::BagPage(Control& frame, const std::string& name, float top, Size row, float pitch)
    : wnd_(frame.add<Control>(name)), row_(row), pitch_(pitch) {
  wnd_.setPos(10, top);
  wnd_.setSize(620, BOTTOM - top + 40);
  wnd_.setVisible(false);
}

void BagPage::create() {
  CreateElem({{.index_type = SCROLL_WIDGET, .name = "Scroll", .x = 0, .y = 0, .w = 620, .h = wnd_.h() - 40},
              {.index_type = LABEL, .name = "count_label", .font = "ht_20_cc", .scale_image = "JGGxinXinDi", .x = 235, .y = wnd_.h() - 36, .w = 150, .h = 34}},
             wnd_, mElemList, this);
  rows_.create(mElemList.get<Scroll>("Scroll"), row_, pitch_,
               [this](Control& row, ElemList& elems, int i) {
                 buildRow(row, elems, i);
                 elems.get<ItemIcon>("image").offersActions = true;
               },
               [this](ElemList& elems, int i) {
                 if (const Item* item = itemOf(i)) fillRow(elems, *item);
               });
}

void BagPage::onShow() {
  wnd_.setVisible(true);
  firstOpen = true;
  refresh();
  RegisterEvent(ITEM_UPDATE, &BagPage::refresh, this);
}

void BagPage::onHide() {
  if (!wnd_.isVisible()) return;
  wnd_.setVisible(false);
  UnRegisterEvent(ITEM_UPDATE, &BagPage::refresh, this);
  rows_.stop();
}

void BagPage::refresh() {
  const auto items = gather();
  list.assign(items.begin(), items.end());
  rows_.refreshScroll(int(list.size()));
  mElemList.get("count_label").setTitle(format("%d/%d", counted(), PAGE_SIZE));
  if (std::exchange(firstOpen, false) || revealsAlways()) rows_.reveal();
  onChange();
}

void BagPage::showHintOnTouch(Control& control, int row) {
  control.on(MOUSE_UP, {[this, row](const GuiArgs& args) {
                          if (const Item* item = itemOf(row)) showItemHint(*item, args.at, bagActions(*item));
                        },
                        this});
}
