#include <algorithm>

#include "game/logic/ui/Item/ItemBeiBaoFrame/BagPage.h"
#include "game/logic/ui/kit/ItemIcon.h"

namespace {

// Items that are only kept: souls, materials, treasures.
class PlainPage final : public BagPage {
 public:
  PlainPage(Control& frame, itemRefStore store) : BagPage(frame, "plain_wnd" + std::to_string(store), 150, {600, 105}, 110), store_(store) { create(); }

 private:
  std::vector<Item*> gather() const override {
    auto items = ItemSystem::getInstance().getStore(store_);
    std::sort(items.begin(), items.end(), [](const Item* a, const Item* b) { return std::pair(-a->ref->quality, a->data.entry) < std::pair(-b->ref->quality, b->data.entry); });
    return items;
  }

  void buildRow(Control& row, ElemList& elems, int i) override {
    CreateElem({{.index_type = BUTTON, .name = "bg_label", .image = "wuPinhengTiao", .x = 0, .y = 0, .w = 600, .h = 105},
                {.index_type = LABEL, .name = "name", .font = "ht_24_lc_stroke", .x = 125, .y = 10, .w = 340, .h = 32},
                {.index_type = LABEL, .name = "tips", .font = "ht_18_lc", .x = 125, .y = 50, .w = 340, .h = 30},
                {.index_type = LABEL, .name = "shuliang", .font = "ht_24_rc", .color = colourNamed("navajowhite"), .x = 470, .y = 34, .w = 110, .h = 36}},
               row, elems, this);
    AddElem<ItemIcon>(row, elems, "image", {16, 10, 86, 86});
    showHintOnTouch(elems.get("bg_label"), i);
  }

  void fillRow(ElemList& elems, const Item& item) override {
    elems.get<ItemIcon>("image").show(item);
    showItemName(elems.get("name"), item);
    elems.get("tips").setTitle(item.ref->tips);
    elems.get("shuliang").setTitle("x" + std::to_string(item.data.count));
  }

  itemRefStore store_;
};

}  // namespace

Own<BagPage> makePlainPage(Control& frame, itemRefStore store) { return make<PlainPage>(frame, store); }
