#include <algorithm>
#include <tuple>

#include "game/logic/text/Localize.h"
#include "game/logic/ui/Item/ItemBeiBaoFrame/BagPage.h"
#include "game/logic/ui/Item/UseItem.h"
#include "game/logic/ui/kit/ItemIcon.h"

namespace {

// The goods in the bag.
class DaoJuFrame final : public BagPage {
 public:
  explicit DaoJuFrame(Control& frame) : BagPage(frame, "daoju_wnd", 150, {600, 120}, 125) { create(); }

 private:
  std::vector<Item*> gather() const override {
    auto items = ItemSystem::getInstance().getStore(DaoJu);
    const auto rank = [](const Item* i) { return std::tuple(!ItemSystem::getItemNeedTipsByEntry(i->data.entry), i->data.entry, i->data.isBound(), i->data.id); };
    std::sort(items.begin(), items.end(), [&](const Item* a, const Item* b) { return rank(a) < rank(b); });
    return items;
  }

  void buildRow(Control& row, ElemList& elems, int i) override {
    CreateElem({{.index_type = LABEL, .name = "bg_label", .scale_image = "wuPinhengTiao", .x = 0, .y = 0, .w = 600, .h = 120},
                {.index_type = LABEL, .name = "name", .font = "ht_24_lc_stroke", .x = 122, .y = 8, .w = 280, .h = 34},
                {.index_type = LABEL, .name = "rank", .font = "ht_18_lc", .color = colourNamed("navajowhite"), .x = 122, .y = 42, .w = 280, .h = 26},
                {.index_type = LABEL, .name = "tips", .font = "ht_18_lc", .x = 122, .y = 72, .w = 290, .h = 30},
                {.index_type = LABEL, .name = "scour_image", .image = "jiaoYiTB", .x = 372, .y = 6, .w = 30, .h = 30},
                {.index_type = BUTTON, .name = "batch_btn", .font = "ht_20_cc_stroke_saddlebrown", .color = Colour{}, .titleKey = "BATCH_USE", .image = "anNiu2_fang", .x = 410, .y = 14, .w = 86, .h = 86},
                {.index_type = BUTTON, .name = "use_btn", .font = "ht_20_cc_stroke_saddlebrown", .color = Colour{}, .titleKey = "USE", .image = "anNiu7_fang", .x = 502, .y = 14, .w = 86, .h = 86},
                {.index_type = BUTTON, .name = "compose_btn", .font = "ht_18_cc_stroke_saddlebrown", .color = Colour{}, .titleKey = "COMPOSE", .image = "anNiu2_fang", .x = 502, .y = 14, .w = 86, .h = 86}},
               row, elems, this);
    AddElem<ItemIcon>(row, elems, "image", {20, 14, 88, 88});
    const auto with = [this, i](void (*act)(const Item&)) {
      return Control::Listener{[this, i, act] {
                                 if (const Item* item = itemOf(i)) act(*item);
                               },
                               this};
    };
    elems.get("use_btn").on(MOUSE_UP, with(&useItem));
    elems.get("batch_btn").on(MOUSE_UP, with(&useMany));
    elems.get("compose_btn").on(MOUSE_UP, with(&composeItem));
  }

  void fillRow(ElemList& elems, const Item& item) override {
    elems.get<ItemIcon>("image").show(item);
    elems.get<ItemIcon>("image").setCount("x" + std::to_string(item.data.count));
    showItemName(elems.get("name"), item);
    elems.get("rank").setTitle(Localize_cns("USE_LEVEL1") + ": " + std::to_string(item.ref->uselevel));
    elems.get("tips").setTitle(item.ref->tips);
    elems.get("scour_image").setVisible(item.data.source == ItemRecord::FROM_MARKET);

    const bool composes = neededToCompose(item) > 0, exchange = item.ref->action == "exchangeItem";
    Control &use = elems.get("use_btn"), &batch = elems.get("batch_btn"), &compose = elems.get("compose_btn");
    use.setVisible(!exchange);
    use.setEnabled(canUse(item));
    batch.setVisible(item.ref->batch && !composes);
    batch.setEnabled(item.data.count > 1);
    compose.setVisible(composes);
    compose.setPos(exchange ? 502 : 410, 14);
  }
};

}  // namespace

Own<BagPage> makeGoodsPage(Control& frame) { return make<DaoJuFrame>(frame); }
