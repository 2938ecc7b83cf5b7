/*
 * Lists one store of the bag whose items need no slots, one row for each stack. The store is fixed
 * when the page is made, so the bag window makes a page of this one class for each such store;
 * gather sorts its items and fillRow writes them into the rows.
 */
#include <algorithm>

#include "game/logic/text/Figures.h"
#include "game/logic/ui/Item/ItemBeiBaoFrame/BagPage.h"
#include "game/logic/ui/kit/ItemIcon.h"

namespace {

// Items that are only kept: souls, materials, treasures.
struct PlainPage final : BagPage {
 public:
  // The store's number goes into the window name, so that several of these pages can stand in the
  // same frame under different names.
  PlainPage(Control& frame, itemRefStore store)
      : BagPage(frame, "plain_wnd" + std::to_string(store), {10, 150}), store_(store) {}

 private:
  void onLoad() override {
    build({.list = {625, 625}, .count = {260, 680}, .row = {600, 105}},
          {
              button("bg_label", "wuPinhengTiao", {0, 0, 600, 105}),
              picture("image_quality", "kuang_1", {11, 5, 96, 96}),
              button("image", "", {16, 10, 86, 86}),
              label("name", "ht_24_lc_stroke", {125, 10, 340, 32}),
              richText("tips", {125, 48, 360, 48}).untouched(),
              label("shuliang", "ht_24_rc", {470, 34, 110, 36}).colour("navajowhite"),
              picture("scour_image", "jiaoYiTB", {552, 6, 28, 28}).untouched(),
              label("bound", "ht_18_rc", {470, 70, 110, 26}).says("ITEM_STATE_BIND").untouched(),
          });
    hintOnTouch("bg_label");
  }

  std::vector<Item*> gather() const override {
    // The list is a copy of pointers, so sorting it leaves the order in ItemSystem as it was.
    auto items = ItemSystem::getInstance().getStore(store_);
    std::sort(items.begin(), items.end(), [](const Item* a, const Item* b) {
      // Highest quality first, then the lowest entry, which puts stacks of one item side by side:
      // quality 3 with entry 905 comes before quality 2 with entry 100.
      return std::pair(-a->ref->quality, a->data.entry) < std::pair(-b->ref->quality, b->data.entry);
    });
    return items;
  }

  void fillRow(ElemList& elems, const Item& item) override {
    elems.get("image_quality").setImage(qualityLook(item.quality()).frame);
    elems.get("image").setImage(GetItemImageNameByEntryId(item.data.entry));
    showItemName(elems.get("name"), item);
    describe(elems, item.ref->description);
    elems.get("shuliang").setTitle(countText(item.data.count));
    // What tells apart the stacks of one item.
    elems.get("bound").setVisible(item.data.isBound());
    elems.get("scour_image").setVisible(item.data.source == ItemRecord::FROM_MARKET);
  }

  itemRefStore store_;
};

}  // namespace

Own<BagPage> makePlainPage(Control& frame, itemRefStore store) { return make<PlainPage>(frame, store); }
