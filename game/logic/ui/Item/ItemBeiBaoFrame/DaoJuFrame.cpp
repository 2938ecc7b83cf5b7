/*
 * Lists the goods in the bag, with buttons to use, use many or compose them. BagPage does the
 * listing; this page supplies the order through gather() and the look of each row through
 * fillRow(). isAwaited() ties both together: it lifts items to the top and puts the red dot on the
 * button that deals with them. As it depends on fairies, gems and the hero too, the page also
 * refreshes on their events.
 */
#include <algorithm>
#include <set>
#include <tuple>

#include "game/logic/equip/ElemGemSystem.h"
#include "game/logic/fairy/FairySystem.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/item/Crafting.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/sound/GameSound.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Item/ItemBeiBaoFrame/BagPage.h"
#include "game/logic/ui/Item/UseItem.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/OnPlate.h"
#include "game/logic/ui/kit/Refusal.h"
#include "launch/define.h"
#include "launch/ui/TabRow.h"

namespace {

constexpr auto LETTERS = "ht_24_cc_stroke_saddlebrown";

// The goods in the bag.
struct DaoJuFrame final : BagPage {
 public:
  explicit DaoJuFrame(Control& frame) : BagPage(frame, "daoju_wnd", {10, 150}) {}

 private:
  void onLoad() override {
    build({.list = {625, 625}, .count = {260, 680}, .row = {600, 120}},
          {
              panel("bg_label", "wuPinhengTiao", {0, 0, 600, 120}),
              picture("image_bg", "kuang_1", {15, 0, 85, 110}),
              button("image", "", {15, 0, 85, 110}),
              platedLabel("shuliang", "ht_20_rc_stroke", {15, 81, 80, 22}),
              label("name", "ht_24_lc_stroke", {112, 4, 290, 32}),
              label("rank", "ht_18_lc", {112, 36, 290, 24}).colour("navajowhite"),
              richText("tips", {112, 60, 290, 46}).untouched(),
              picture("scour_image", "jiaoYiTB", {372, 4, 30, 30}),
              button("batch_btn", "anNiu2_fang", {410, 10, 90, 90}),
              richText("batch_title", {0, 0, 90, 90}).in("batch_btn").untouched(),
              button("use_btn", "anNiu7_fang", {500, 10, 90, 90}).says("USE", LETTERS),
              button("compose_btn", "anNiu2_fang", {500, 10, 90, 90}).says("COMPOSE", LETTERS),
          });
    // What was awaited may be of no use any more, and other things may be by now.
    refreshOn(FAIRY_UPDATE, ELEM_GEM_INFO_LIST, HERO_INFO_UPDATE, PET_LIST_UPDATE);
    // The sound comes as the finger goes down on the row's background.
    items.on("bg_label", {[](const Item&) { GameSound::playEffect("effect_btnClick"); }, this}, MOUSE_DOWN);
    items.on("use_btn", {&useItem});
    items.on("batch_btn", {&useMany});
    items.on("compose_btn", {&composeItem});
  }

  // An empty page leaves room for the strip that says so.
  void refresh() override {
    // ROW is the row's height of 120 plus the gap of 5, and BELOW matches the space below the
    // list, both as set in BagPage::build; they must change together.
    constexpr float LEAST = 625, ROW = 125, BELOW = 20;
    // Goes first, as isEmpty() and the number of records below depend on the new list.
    BagPage::refresh();
    auto& scroll = elem<Scroll>("Scroll");
    // An empty list starts 75 lower and ends at 675, still above the count at 680.
    scroll.setPos(0, isEmpty() ? 75 : 0);
    scroll.setSize(625, isEmpty() ? 600 : 625);
    // 3 items need 3 * 125 + 20 = 395 and get the least of 625; 10 items get 1270.
    scroll.setContentSize(Size{606, std::max(LEAST, ROW * float(items.records().size()) + BELOW)});
  }

  // What the red dot of the bag means.
  static bool isAwaited(const Item& item) {
    // Raw elements and the fairy food count only while there is still something to gain from them,
    // so their dot goes out by itself.
    return waitsToBeOpened(item) || (item.data.entry == RAW_ELEMENT && ElemGemSystem::getInstance().canFindMore()) ||
           (item.data.entry == FAIRY_TOP_FOOD && FairySystem::getInstance().mayEat(FAIRY_TOP_FOOD));
  }

  std::vector<Item*> gather() const override {
    auto items = ItemSystem::getInstance().getStore(DaoJu);
    std::set<int> first;  // all stacks of them stay together
    for (const Item* item : items)
      if (isAwaited(*item) || ItemSystem::getItemNeedTipsByEntry(item->data.entry)) first.insert(item->data.entry);
    const auto rank = [&](const Item* i) {
      // False sorts before true: awaited entries first, then by entry, unbound before bound. The
      // id settles ties, so stacks do not swap places between refreshes. With 30 awaited, entries
      // 10, 20, 30 come as 30, 10, 20.
      return std::tuple(!first.contains(i->data.entry), i->data.entry, i->data.isBound(), i->data.id);
    };
    std::sort(items.begin(), items.end(), [&](const Item* a, const Item* b) { return rank(a) < rank(b); });
    return items;
  }

  void fillRow(ElemList& elems, const Item& item) override {
    elems.get("image").setImage(GetItemImageNameByEntryId(item.data.entry));
    elems.get("shuliang").setTitle(countText(item.data.count));
    showItemName(elems.get("name"), item);
    elems.get("rank").setTitle(Localize_cns("USE_LEVEL1") + ":" + std::to_string(item.ref->uselevel));
    elems.get("scour_image").setVisible(item.data.source == ItemRecord::FROM_MARKET);

    const int needed = neededToCompose(item);
    // Items to be exchanged have no use button; composing needs a positive number of pieces.
    const bool composes = needed > 0, exchange = item.ref->action == "exchangeItem";
    Control &use = elems.get("use_btn"), &batch = elems.get("batch_btn"), &compose = elems.get("compose_btn");
    use.setVisible(!exchange);
    setRefusal(use, canUse(item) ? nullptr : "ITEM_USED_ELSEWHERE");
    // An item that composes has no batch button, which leaves its place free for the compose
    // button.
    batch.setVisible(item.ref->batch && !composes && !superItem(item.data.entry));
    batch.setEnabled(item.data.count > 1);
    // Whatever speaks against using the item now greys both ways of using it.
    for (Control* way : {&use, &batch}) way->setGrey(!whyShut(item).empty());
    compose.setVisible(composes);
    // With 10 needed, a stack of 7 is grey and one of 10 is not.
    compose.setGrey(item.data.count < needed);
    const bool waits = isAwaited(item), several = batch.isVisible() && batch.isEnabled();
    // The dot sits on the batch button when that can be pressed, otherwise on the use button, so
    // one of the two carries it, not both.
    showRedDot(use, waits && !several);
    showRedDot(batch, waits && several);
    showRedDot(compose, waits);
    // Takes the place of the hidden use button, or else that of the batch button.
    compose.setPos(exchange ? 500 : 410, 10);

    auto& title = elems.get<RichDisplayer>("batch_title");
    title.setCentred(true, true);
    title.setRowDistance(isChinese() ? 0 : 10);
    AddRdContent(title, Localize_cns("BATCH_USE"), {.defalut_font = LETTERS});
    // Two buttons begin at 410, so the text from 112 may be 290 wide and ends at 402; with one, at
    // 500, it may be 380 wide and ends at 492.
    const bool hasTwo = batch.isVisible() || (composes && !exchange);
    elems.get("tips").setSize(hasTwo ? 290 : 380, 46);
    // Called after the width is set, as the choice of letters depends on how the text wraps.
    describe(elems, item.ref->description);
  }
};

// Narrower than isAwaited: it holds while something in the goods store waits to be opened, and
// ignores gems and fairy food.
const Waits GIFTS("beibao_djGifts", [] {
  return std::ranges::any_of(ItemSystem::getInstance().getStore(DaoJu),
                             [](const Item* item) { return waitsToBeOpened(*item); });
});

}  // namespace

Own<BagPage> makeGoodsPage(Control& frame) { return make<DaoJuFrame>(frame); }
