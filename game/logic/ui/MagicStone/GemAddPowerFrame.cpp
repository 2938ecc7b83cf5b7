/*
 * Lets the player tick the items that are to feed the magic stones. onShow takes a copy of the
 * choice in GemFeed, and ticking changes that copy alone. onSure writes it back, fires the event
 * for the window that shows it, and closes; closing in another way leaves the shared choice as it
 * was. The rows come from GemFeed::getStore on each refresh, and a tick is looked up by the item's
 * id.
 */
#include "game/logic/ui/MagicStone/GemAddPowerFrame.h"

#include "game/logic/text/Localize.h"
#include "game/logic/ui/MagicStone/GemFeed.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/EmptyScene.h"
#include "game/logic/ui/kit/ItemCard.h"
#include "game/logic/ui/kit/ItemHint.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"

namespace {

constexpr int MARKS = 3;  // of its attributes

// Everything that the hero has to feed his magic stones with, to be ticked.
struct GemAddPowerFrame final : SlideWnd {
  GemAddPowerFrame() { comesFrom = 640; }

  void onLoad() override {
    beginsAnew = true;
    buildScreen("GEN_TIPS26", Layer::Modal);
    CreateElem({
        scroll("Scroll", {20, 80, 604, 740}),
        control<EmptyScene>("empty", {0, 193, 640, 574}),
        label("count_label", "ht_20_lc", {40, 826, 300, 30}).colour("navajowhite"),
        button("Sure_btn", "anNiu2_default", {210, 862, 220, 78}, &GemAddPowerFrame::onSure).says("CONFIRM_INFO"),
    });
    elem<EmptyScene>("empty").font = "ht_18_lc";
    rows.create(elem<Scroll>("Scroll"), {.row = {600, 110}, .gap = 5, .below = 20},
                {
                    panel("bg_label", "wuPinhengTiao", {0, 0, 600, 110}),
                    picture("image_quality", "", {11, 7, 96, 96}),
                    control<ItemIcon>("image", {16, 12, 86, 86}),
                    label("name", "ht_24_lc_stroke", {122, 10, 280, 34}).untouched(),
                    picture("mark", "", {410, 14, 26, 26}).untouched().repeated(MARKS, MARKS, {30, 0}),
                    label("rank", "ht_18_lc", {122, 44, 360, 26}).colour("navajowhite").untouched(),
                    label("tips", "ht_18_lc", {122, 72, 380, 26}).untouched(),
                    picture("scour_image", "yiZhuangBei", {300, 46, 24, 24}).untouched(),
                    label("owner", "ht_18_lc", {328, 44, 180, 26}).colour("navajowhite").untouched(),
                    button("choice_btn", "gouxuan_w_", {516, 26, 56, 56}),
                },
                {&GemAddPowerFrame::fillRow, this});
    rows.on("bg_label", {[this](const Item& item) { showItemHint(item, rows.touchedAt()); }, this});
    rows.on("choice_btn", {&GemAddPowerFrame::SetItem, this});
    rows.rows().reveal();
  }

  void onShow() override {
    // Replaces whatever was ticked on an earlier visit and not confirmed, so the ticks begin with
    // the choice that is in force.
    ItemList = GemFeed::getInstance().chosen;
    SlideWnd::onShow();
  }
  void onHide() override {
    rows.rows().stop();
    elem<EmptyScene>("empty").leave();
    SlideWnd::onHide();
  }

  void forget() override { rows.rows().reveal(); }

  void refresh() override {
    std::vector<Ref<Item>> items;
    for (Item* item : GemFeed::getStore()) items.emplace_back(item);
    // Counts the rows, not the pieces: a stack of 20 counts as one.
    elem("count_label").setTitle(std::to_string(items.size()));
    items.empty() ? elem<EmptyScene>("empty").enter(Localize_cns("GOLD_MATERIAL_IS_EMPTY"))
                  : elem<EmptyScene>("empty").leave();
    rows.show(std::move(items));
  }

  void fillRow(ElemList& row, const Item& item) {
    auto& icon = row.get<ItemIcon>("image");
    // The icon draws no frame of its own here; its frame picture goes into the larger image behind
    // it. show() comes before frame(), so that the frame is asked for once the icon knows the
    // item.
    icon.isFramed = false;
    icon.show(item);
    row.get("image_quality").setImage(icon.frame());
    icon.setCount(item.data.count > 1 ? std::to_string(item.data.count) : "");  // all of them are fed
    showItemName(row.get("name"), item);
    row.get("rank").setTitle(Localize_cns("USE_LEVEL1") + ":" + std::to_string(item.ref->uselevel));
    // An item with take_effect set shows a fixed text in place of its description.
    row.get("tips").setTitle(item.data.take_effect ? Localize_cns("WEIJIANDING") : item.ref->description);
    row.get("scour_image").setVisible(item.data.isWorn());
    row.get("owner").setTitle(wearerOf(item.data));
    const auto marks = GetAttributeImage(item);
    // Marks without an attribute are set to an empty picture, so a row that is filled again keeps
    // none from the item before. With one attribute, mark1 gets its image and mark2 and mark3 are
    // emptied.
    for (size_t i = 0; i < MARKS; ++i)
      row.get("mark" + std::to_string(i + 1)).setImage(i < marks.size() ? marks[i] : "");
    row.get("choice_btn").setImage(contains(ItemList, item.data.id) ? "gouxuan_c_" : "gouxuan_w_");
  }

  void SetItem(const Item& item) {
    // A toggle: erase returns how many ids it removed, and 0 means that the item was not ticked
    // yet. From 5, 7 a tap on 9 gives 5, 7, 9, and a tap on 5 then gives 7, 9, so the order of
    // choosing is kept.
    if (!std::erase(ItemList, item.data.id)) ItemList.push_back(item.data.id);
    rows.refresh();
  }

  void onSure() {
    // Stored before the event is fired, because whoever hears it reads the choice from GemFeed.
    GemFeed::getInstance().chosen = ItemList;
    FireEvent(GEM_POWER_VALUE_UPDATE);  // the energy window shows the choice
    closeWnd();
  }
  void closeWnd() override { slideBack(); }

  // Ids of items, not pointers, in the same form as GemFeed::chosen.
  std::vector<int64_t> ItemList;  // ticked
  RecordList<Ref<Item>> rows;
};

REGISTER_WND(GemAddPowerFrame);

}  // namespace

void showGemAddPowerFrame(BaseWnd& energy) { windowOf<GemAddPowerFrame>().showWnd(&energy); }
