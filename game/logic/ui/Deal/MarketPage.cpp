#include "game/logic/ui/Deal/MarketPage.h"

#include "game/logic/ui/kit/ItemIcon.h"

ElemTable marketRow(const char* buttonKey) {
  return {
      panel("bg", "wuPinhengTiao", {0, 0, 600, 115}),
      control<ItemIcon>("icon", {16, 14, 86, 86}),
      label("name", "ht_24_lc_stroke", {118, 8, 330, 32}),
      richText("price", {118, 44, 330, 28}).untouched(),
      label("stock", "ht_18_lc", {118, 76, 180, 28}).colour("navajowhite"),
      label("today", "ht_18_rc", {250, 76, 200, 28}).colour("lime"),
      button("deal_btn", "anNiu13_default", {462, 28, 124, 60}).says(buttonKey),
  };
}

void showItem(const ElemList& row, const Item& item) {
  row.get<ItemIcon>("icon").show(item);
  showItemName(row.get("name"), item);
}

MarketPage::MarketPage(Control& frame, DealGoods goodsKind, Rect place)
    : BaseCtrlWnd(frame, "page" + std::to_string(goodsKind), place), kind(goodsKind) {}

void MarketPage::build(ElemTable row) {
  CreateElem({scroll("Scroll", {0, 0, content().w(), content().h()})});
  goods.create(elem<Scroll>("Scroll"), {.row = {600, 115}, .gap = 4}, std::move(row), {&MarketPage::fillRow, this});
  goods.on("deal_btn", {&MarketPage::touch, this});
  goods.on("", {[this](const MarketGood& good) {
                  if (takesRows()) touch(good);
                },
                this});
  refreshOn(ITEM_LINGSHI_SHOP_LIST, ITEM_LIMIT_UPDATE);
}

void MarketPage::onShow() { opened_ = true; }
void MarketPage::askServer() { TradeSystem::getInstance().ask(kind); }

void MarketPage::refresh() {
  const TradeSystem& trade = TradeSystem::getInstance();
  previews_.clear();
  goods.show(gather(trade.rowsOf(kind)));
  if (trade.hasList(kind) && std::exchange(opened_, false)) goods.rows().reveal();
}

Item* MarketPage::preview(int entry) {
  Own<Item> item = ItemSystem::getInstance().preview(entry);
  return item ? previews_.emplace_back(std::move(item)).get() : nullptr;
}
