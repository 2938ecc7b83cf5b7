/*
 * Lists what the market sells of one kind and starts the purchase. gather() filters and orders the
 * trade rows, fillRow() draws them, and touch() either tells why a good cannot be had or calls
 * askHowManyToBuy(), whose window hands back the number to send to the server. Callers can narrow
 * the list to one quality or have it turn to an entry; that wish waits until a list contains the
 * entry.
 */
#include "game/logic/ui/Deal/BuyPage.h"

#include "game/logic/message/MsgSystem.h"
#include "game/logic/ui/Deal/DealItemFrame.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr int MORE_THAN_ENOUGH = 99999;

// Each kind leaves out what it has no use for.
bool isListed(DealGoods kind, const TradeRow& row) {
  // Materials need a stock limit other than 0, and the -1 for "unlimited" passes. Goods need a
  // price; other kinds are listed as they come.
  if (kind == DEAL_MATERIAL) return row.buy_max != 0;
  return kind != DEAL_GOODS || row.buy_price.amount > 0;
}

std::string stockOf(DealGoods kind, const TradeRow& row) {
  // The limit -1 means none. Otherwise 3 of 10 reads "3/10", and the huge limit gets words instead
  // of digits, except for souls.
  if (row.buy_max == -1) return "N/N";
  if (row.buy_max == MORE_THAN_ENOUGH && kind != DEAL_SOULS) return Localize_cns("AH_CONTENT35");
  return std::to_string(row.buy_count) + "/" + std::to_string(row.buy_max);
}

}  // namespace

void BuyPage::showQuality(int wanted) {
  quality_ = wanted;
  if (isVisible()) refresh();
}

void BuyPage::seek(int itemEntry) {
  sought_ = itemEntry;
  refresh();
}
// The search runs after the base class has refreshed, on the records now shown. An entry not found
// stays in sought_ for the next refresh; once found it is forgotten, so later news does not pull
// the list back.
void BuyPage::refresh() {
  MarketPage::refresh();
  const auto& all = goods.records();
  const auto at = std::ranges::find(all, sought_, [](const MarketGood& good) { return good.row.entryId; });
  if (at == all.end()) return;
  sought_ = 0;
  goods.rows().turnTo(int(at - all.begin()));
}

// The best first, but for goods, which come as the market lists them.
std::vector<MarketGood> BuyPage::gather(const std::vector<TradeRow>& rows) {
  std::vector<MarketGood> listed;
  for (const TradeRow& row : rows) {
    // An entry without a preview is skipped here, before its quality is asked.
    Item* item = isListed(kind, row) ? preview(row.entryId) : nullptr;
    if (item && (!quality_ || item->quality() == quality_)) listed.push_back({item, row});
  }
  // The minus puts the finest first, while equal ones go by rising entry number: fineness 5 comes
  // before 3.
  if (kind != DEAL_GOODS)
    std::ranges::stable_sort(
        listed, {}, [](const MarketGood& good) { return std::pair(-finenessOf(*good.item), good.row.entryId); });
  return listed;
}

void BuyPage::fillRow(ElemList& elems, const MarketGood& good) {
  if (!good.item) return;
  showItem(elems, *good.item);
  const Price &asks = good.row.buy_price, &pays = good.row.sell_price;
  // For threads the row leads with what the market pays, puts its own price second and has no
  // button.
  const bool isThread = kind == DEAL_COLOURS;
  isThread ? showPrice(elems, "SHOUGOUJIA", pays.item(), pays.amount)
           : showPrice(elems, "PRICE_TITLE", asks.item(), asks.amount);
  AddRdContent(elems.get<RichDisplayer>("other_price"),
               isThread ? Localize_cns("PRICE_TITLE") + ":" + sumText(asks) : "", {.defalut_font = "ht_20_lc"});
  elems.get("buy_number_").setTitle(Localize_cns("ITEM_SELL_NUMBER") + ":" + stockOf(kind, good.row));
  const auto today = isThread ? std::nullopt : TradeSystem::getInstance().leftToBuy(good.row.entryId);
  elems.get("today").setTitle(today ? Localize_cns("JINTIANGOUMAI", *today) : "");
  elems.get("today").setTitleColour(colourNamed(today && *today <= 0 ? "red" : "lime"));
  elems.get("item_buy").setVisible(!isThread);
  elems.get("item_buy").setGrey(whyNot(good));
  if (isThread) elems.get("item_image").setTouches(TOUCH_NONE);  // a touch anywhere on the row buys
}

const char* BuyPage::whyNot(const MarketGood& good) const {
  return kind == DEAL_COLOURS ? nullptr : TradeSystem::getInstance().whySoldOut(good.row);
}
void BuyPage::touch(const MarketGood& good) {
  if (const char* why = whyNot(good)) return tip(why);
  askHowManyToBuy(good.row);
}

void askHowManyToBuy(const TradeRow& row) {
  const Own<Item> item = ItemSystem::getInstance().preview(row.entryId);
  if (!item) return;
  // The handler copies the entry number: the row is the caller's and may be gone when the player
  // has settled on a count.
  showDealItemFrame(*item, {.type = DEAL_BUY, .pirce = row},
                    {[entry = row.entryId](int count) { Send<C2G_ITEM_TRADE_SALE>({.id = entry, .count = count}); }});
}
