/*
 * Draws the rows of the trade market and keeps a page's list in step with TradeSystem. A derived
 * page calls build once with its row and button; from then on refresh turns the rows of its kind
 * into goods through gather, and fillRow shows them. Previews made during gather belong to the
 * page, while the goods merely refer to them.
 */
#include "game/logic/ui/Deal/MarketPage.h"

#include "engine/text/Fonts.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/NamePlate.h"

ElemTable marketRow(const char* button, const char* buttonKey) {
  return {
      panel("bg", "wuPinhengTiao", {0, 0, 600, 111}),
      picture("item_image_bg_", "kuang_1", {11, 8, 96, 96}).untouched(),
      panel("item_plate", "suCaiDi_hui", {11, 8, 96, 96}).untouched(),
      control<ItemIcon>("item_image", {16, 13, 86, 86}),
      richText("item_image_name", {15, 12, 88, 66}).untouched(),
      label("item_name_", "ht_24_lc_stroke", {118, 6, 330, 32}),
      label("buy_title_", "ht_20_lc", {118, 42, 120, 28}),
      picture("buy_money_image_", "jinBi_xiao", {0, 43, 26, 26}).untouched(),
      label("buy_money_", "ht_20_lc", {0, 42, 110, 28}),
      richText("other_price", {290, 42, 165, 28}).untouched(),  // threads are bought and sold here
      label("buy_number_", "ht_18_lc", {118, 74, 200, 28}).colour("navajowhite"),
      label("today", "ht_18_rc", {250, 74, 200, 28}).colour("lime"),
      ::button(button, "anNiu13_default", {462, 26, 124, 60}).says(buttonKey),
  };
}

void showItem(const ElemList& row, const Item& item) {
  const bool isThread = item.ref->type == ITEM_TYPE_SUCAI, isNamed = isThread || item.ref->type == ITEM_TYPE_MATERIAL;
  auto& icon = row.get<ItemIcon>("item_image");
  icon.isFramed = false;
  icon.show(item);
  icon.hideStars();
  // Threads and materials have the plate with their name on it, so the framed background is left
  // to the other types.
  row.get("item_image_bg_").setVisible(!isNamed);
  row.get("item_image_bg_").setImage(item.ref->type == ITEM_TYPE_GOODS ? "kuang_1" : icon.frame());
  showPlate(icon, row.get("item_plate"), row.get<RichDisplayer>("item_image_name"), isNamed ? item.getName() : "",
            isThread ? qualityColour(item.quality()) : colourNamed("navajowhite"));
  showItemName(row.get("item_name_"), item);
}

void showPrice(const ElemList& row, const char* titleKey, int currency, int64_t amount) {
  constexpr float GAP = 6, ICON = 26;
  Control &title = row.get("buy_title_"), &icon = row.get("buy_money_image_"), &sum = row.get("buy_money_");
  title.setTitle(Localize_cns(titleKey) + ":");
  Fonts& fonts = Engine::current().fonts;
  // The title's width depends on its text, so the text is set before measuring. With a title at
  // 118 that is 80 wide, the icon stands at 204 and the sum at 236.
  const float end = title.x() + fonts.width(fonts.named(title.font()), title.title()) + GAP;
  icon.setPos(end, icon.y());
  // Any currency but DIAMONDS gets the picture of coins.
  icon.setImage(currency == DIAMONDS ? "zhuanShi_xiao" : "jinBi_xiao");
  sum.setPos(end + ICON + GAP, sum.y());
  sum.setTitle(std::to_string(amount));
}

MarketPage::MarketPage(Control& frame, DealGoods goodsKind, Rect place)
    : BaseCtrlWnd(frame, "page" + std::to_string(goodsKind), place), kind(goodsKind) {}

void MarketPage::build(const char* button, ElemTable row) {
  CreateElem({scroll("Scroll", {0, 0, content().w(), content().h()})});
  goods.create(elem<Scroll>("Scroll"), {.row = {600, 115}, .gap = 0}, std::move(row), {&MarketPage::fillRow, this});
  goods.on(button, {&MarketPage::touch, this});
  goods.on("", {[this](const MarketGood& good) {
                  // Asked at each tap, so a derived page may change its answer while it is open.
                  if (takesRows()) touch(good);
                },
                this});
  goods.rows().reveal();
  refreshOn(ITEM_LINGSHI_SHOP_LIST);
  whileShown(ITEM_LIMIT_UPDATE, &MarketPage::showLimits);
}

void MarketPage::forget() {
  goods.show({});
  goods.rows().reveal();
}
void MarketPage::askServer() { TradeSystem::getInstance().ask(kind); }

void MarketPage::refresh() {
  const TradeSystem& trade = TradeSystem::getInstance();
  // Another kind's list is no use here, so the page goes empty.
  if (trade.hasOther(kind)) return goods.show({});
  if (!trade.hasList(kind)) {  // what is there stays until the next list comes, but for items that have gone
    std::vector<MarketGood> left = goods.records();
    // New records are shown only if some were dropped; otherwise the rows there are just filled
    // again.
    if (std::erase_if(left, [](const MarketGood& good) { return !good.item; })) return goods.show(std::move(left));
    return goods.refresh();
  }
  // Has to come before gather, which may add new previews through preview(); cleared afterwards,
  // those would be lost and the new rows left without items.
  previews_.clear();
  goods.rows().stop();  // those that have not come into sight yet are there with a new list
  goods.show(gather(trade.rowsOf(kind)));
}

Item* MarketPage::preview(int entry) {
  Own<Item> item = ItemSystem::getInstance().preview(entry);
  // The pointer outlasts growth of the vector, which moves the owners and not the items. An
  // unknown entry stores nothing.
  return item ? previews_.emplace_back(std::move(item)).get() : nullptr;
}
