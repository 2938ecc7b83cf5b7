/*
 * Carries what the pages of the bag share: a scrolling list, a count below it and hints on touch.
 * A derived page calls build() once with its places and row controls; from then on refresh() asks
 * gather() for the items, and the list fills its rows through fillRow().
 */
#include "game/logic/ui/Item/ItemBeiBaoFrame/BagPage.h"

#include <algorithm>

#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Item/UseItem.h"
#include "game/logic/ui/kit/ItemHint.h"

BagPage::BagPage(Control& frame, const std::string& name, Point at)
    : BaseCtrlWnd(frame, name, {at.x, at.y, 640, 650}) {}

void BagPage::build(const Places& places, ElemTable row) {
  CreateElem({
      scroll("Scroll", {0, 0, places.list.w, places.list.h}),
      label("count_label", "ht_20_cc", {places.count.x, places.count.y, 100, 34}).onPanel("JGGxinXinDi"),
  });
  items.create(elem<Scroll>("Scroll"), {.row = places.row, .gap = 5, .below = 20}, std::move(row),
               {&BagPage::fillRow, this});
  hintOnTouch("image");
  refreshOn(ITEM_UPDATE, ITEM_GAIN);
}

void BagPage::refresh() {
  constexpr int IN_VIEW = 6;
  const auto gathered = gather();
  // True only for the first refresh after creation or forget(), so later changes do not replay the
  // entrance.
  const bool opens = std::exchange(firstOpen, false);
  if (opens) items.rows().reveal();
  items.show({gathered.begin(), gathered.end()});
  // When something has changed, rows that have not slid in yet are filled at once; they still slide in.
  for (int i = 0; !opens && elem<Scroll>("Scroll").offset() == 0 && i < IN_VIEW; ++i) items.rows().getItemWindow(i);
  elem("count_label").setTitle(format("%d/%d", counted(), PACKET_PAGE_SIZE));
  // Comes last, so that listeners find the new list and count.
  onChange();
}

void BagPage::turnTo(int itemEntry) {
  const auto& all = items.records();
  // Entries whose item is gone are skipped; the first stack wins.
  const auto at =
      std::ranges::find_if(all, [&](const Ref<Item>& item) { return item && item->data.entry == itemEntry; });
  if (at != all.end()) items.rows().turnTo(int(at - all.begin()));
}

void BagPage::hintOnTouch(const std::string& control) {
  items.on(control, {[this](const Item& item) { showItemHint(item, items.touchedAt(), bagActions(item)); }, this});
}

void BagPage::describe(ElemList& elems, const std::string& text) {
  auto& tips = elems.get<RichDisplayer>("tips");
  // Tries 20, 18, then 16; the smallest stays even if the text is still too tall.
  for (const char* letters : {"ht_20_lc", "ht_18_lc", "ht_16_lc"}) {
    AddRdContent(tips, text, {.defalut_font = letters, .default_color = "ublack"});
    if (tips.textSize().h <= tips.h()) return;
  }
}
