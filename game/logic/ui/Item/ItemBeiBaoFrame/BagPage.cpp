#include "game/logic/ui/Item/ItemBeiBaoFrame/BagPage.h"

#include <algorithm>

#include "game/logic/text/Localize.h"
#include "game/logic/ui/Item/UseItem.h"
#include "game/logic/ui/kit/ItemHint.h"

namespace {

constexpr size_t PAGE_SIZE = 200;
constexpr float BOTTOM = 690;  // of the lists, in the bag's frame

}  // namespace

void BagIcon::tapped(Point at) {
  if (const Item* item = shown()) showItemHint(*item, at, bagActions(*item));
}

BagPage::BagPage(Control& frame, const std::string& name, float top)
    : BaseCtrlWnd(frame, name, {10, top, 620, BOTTOM - top + 40}) {}

void BagPage::build(Size row, ElemTable table) {
  const float height = content().h();
  CreateElem({
      scroll("Scroll", {0, 0, 620, height - 40}),
      label("count_label", "ht_20_cc", {235, height - 36, 150, 34}).onPanel("JGGxinXinDi"),
  });
  items.create(elem<Scroll>("Scroll"), {.row = row, .gap = 5}, std::move(table), {&BagPage::fillRow, this});
  refreshOn(ITEM_UPDATE);
}

void BagPage::refresh() {
  const auto gathered = gather();
  items.show({gathered.begin(), gathered.end()});
  elem("count_label").setTitle(format("%d/%d", counted(), PAGE_SIZE));
  if (std::exchange(opened, false) || revealsAlways()) items.rows().reveal();
  onChange();
}

void BagPage::hintOnTouch(const std::string& control) {
  items.on(control, {[this](const Item& item) { showItemHint(item, items.touchedAt(), bagActions(item)); }, this});
}
