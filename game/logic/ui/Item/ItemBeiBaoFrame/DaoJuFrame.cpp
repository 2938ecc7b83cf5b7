#include <algorithm>
#include <tuple>

#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Item/ItemBeiBaoFrame/BagPage.h"
#include "game/logic/ui/Item/UseItem.h"
#include "game/logic/ui/kit/ItemIcon.h"

namespace {

constexpr auto SMALL = "ht_20_cc_stroke_saddlebrown";

// The goods in the bag.
struct DaoJuFrame final : BagPage {
 public:
  explicit DaoJuFrame(Control& frame) : BagPage(frame, "daoju_wnd", 150) {}

 private:
  void onLoad() override {
    build({600, 120},
          {
              panel("bg_label", "wuPinhengTiao", {0, 0, 600, 120}),
              control<BagIcon>("image", {20, 14, 88, 88}),
              label("name", "ht_24_lc_stroke", {122, 8, 280, 34}),
              label("rank", "ht_18_lc", {122, 42, 280, 26}).colour("navajowhite"),
              richText("tips", {122, 70, 286, 46}).untouched(),
              picture("scour_image", "jiaoYiTB", {372, 6, 30, 30}),
              button("batch_btn", "anNiu2_fang", {410, 14, 86, 86}).says("BATCH_USE", SMALL),
              button("use_btn", "anNiu7_fang", {502, 14, 86, 86}).says("USE", SMALL),
              button("compose_btn", "anNiu2_fang", {502, 14, 86, 86}).says("COMPOSE", "ht_18_cc_stroke_saddlebrown"),
          });
    items.on("use_btn", {&useItem});
    items.on("batch_btn", {&useMany});
    items.on("compose_btn", {&composeItem});
  }

  std::vector<Item*> gather() const override {
    auto items = ItemSystem::getInstance().getStore(DaoJu);
    const auto rank = [](const Item* i) {
      return std::tuple(!ItemSystem::getItemNeedTipsByEntry(i->data.entry), i->data.entry, i->data.isBound(),
                        i->data.id);
    };
    std::sort(items.begin(), items.end(), [&](const Item* a, const Item* b) { return rank(a) < rank(b); });
    return items;
  }

  void fillRow(ElemList& elems, const Item& item) override {
    elems.get<ItemIcon>("image").show(item);
    elems.get<ItemIcon>("image").setCount(countText(item.data.count));
    showItemName(elems.get("name"), item);
    elems.get("rank").setTitle(Localize_cns("USE_LEVEL1") + ": " + std::to_string(item.ref->uselevel));
    AddRdContent(elems.get<RichDisplayer>("tips"), item.ref->description,
                 {.defalut_font = "ht_18_lc", .default_color = "ublack"});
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
