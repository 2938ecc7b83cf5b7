/*
 * Trades with the player at the fixed prices of a table, in both directions, and counts by item
 * what he has bought and sold today. A purchase is checked against stock and limit, paid, counted
 * and put into the bag. A sale goes through the offered stacks one by one, takes what the market
 * still wants of each and pays by quality. Both end by sending the hero, the bag and the list, so
 * that the client agrees with the new state.
 */
#include <algorithm>

#include "game/net/Deal.h"
#include "game/net/Item.h"
#include "realm/EachDay.h"
#include "realm/aims/Deeds.h"
#include "realm/item/Bag.h"
#include "realm/role/Functions.h"
#include "realm/role/Hero.h"
#include "rules/KnownItems.h"
#include "rules/Tables.h"

namespace realm {
namespace {

using Traded = std::vector<G2C_ITEM_TRADE_LIMIT::Traded>;
constexpr int MOST_AT_ONCE = 100, ANY_NUMBER = -1, PLENTY = 1'000'000;

// What the player has traded with the market today. It has its stock for each: what others buy leaves him his.
struct Trades {
  static constexpr auto NAME = "trades";
  int64_t day = 0;
  G2C_ITEM_TRADE_LIMIT today;
  FIELDS(day, today)
};

// The entry is made with 0 if there is none. The reference lasts until another item is added to
// the same list.
int32_t& countOf(Traded& traded, int entry) {
  if (auto* there = findBy(traded, &G2C_ITEM_TRADE_LIMIT::Traded::entry, entry)) return there->count;
  return traded.emplace_back(entry, 0).count;
}

const std::map<int, TradeConfig>& dealtIn() {
  static const auto rows = rowsBy(&TradeConfig::item, rowsOfItems("Deal/itemTrade.csv", &TradeConfig::item));
  return rows;
}

G2C_ITEM_TRADE_LIMIT& tradedBy(Session& session) { return session.todays<Trades>().today; }

// How many more pieces of one item the market sells him, or takes.
int left(int traded, int stock, int limit) {
  // ANY_NUMBER as stock and 0 as limit both mean no bound. With a stock of 50, a limit of 20 and 5
  // traded, 15 are left. The result can be 0 or less, so callers must compare and not just test
  // it.
  return std::min(stock == ANY_NUMBER ? PLENTY : stock, limit ? limit : PLENTY) - traded;
}

// The list of one kind of goods, and what the player has traded.
void sendList(Session& session, DealGoods goods) {
  // A copy on purpose: countOf() below adds an entry of 0 for each listed item without one, and
  // these must not get into the player's own record.
  G2C_ITEM_TRADE_LIMIT today = tradedBy(session);
  session.send(today);
  G2C_ITEM_TRADE_LIST list{goods, {}};
  // What he can still buy is shown by stock alone; the limit for one player is applied at the
  // sale.
  for (const auto& [entry, row] : dealtIn())
    if (dealGoodsOf(itemTemplates().at(entry)) == goods)
      list.rows.push_back(
          {.entryId = entry,
           .buy_price = {row.salePrice.currency, row.salePrice.amount},
           .sell_price = {row.salePrice.currency, row.buyPrice},
           .buy_count =
               std::max((row.saleCount == ANY_NUMBER ? PLENTY : row.saleCount) - countOf(today.bought, entry), 0),
           .buy_max = row.saleCount,
           .sell_count = countOf(today.sold, entry),
           .sell_max = row.buyCount});
  session.send(list);
}

void tellAll(Session& session, DealGoods goods) {
  sendHero(session);
  sendItems(session);
  sendList(session, goods);
}

const Gated<C2G_ITEM_TRADE_SALE> GATE(GuideFuncDefine::FIELD_FUNC_JIAOYI);

void sendLimit(Session& session) { session.send(tradedBy(session)); }
const EachDay GREET(&sendLimit);
const Asked<C2G_ITEM_TRADE_LIMIT> LIMIT(&sendLimit);

const Answer LIST(+[](Session& session, const C2G_ITEM_TRADE_LIST& message) { sendList(session, message.first_type); });

const Answer SALE(+[](Session& session, const C2G_ITEM_TRADE_SALE& message) {
  const TradeConfig* row = valueAt(dealtIn(), message.id);
  if (!row || row->salePrice.amount <= 0 || message.count < 1 || message.count > MOST_AT_ONCE) return;
  int32_t& bought = countOf(tradedBy(session).bought, row->item);
  if (message.count > left(bought, row->saleCount, row->limitSell)) {
    sendList(session, dealGoodsOf(itemTemplates().at(row->item)));
    return session.result(RESULT_MARKET_SOLD_OUT);
  }
  // Widened before the multiplication: 100 pieces at 30,000,000 make 3,000,000,000, more than 32
  // bits hold with a sign.
  const int64_t price = int64_t(row->salePrice.amount) * message.count;
  // The last test. Count and bag change after it, so a purchase he can't pay leaves both as they
  // were.
  if (!pay(session, row->salePrice.currency == IN_DIAMONDS ? Cost{.diamonds = price} : Cost{.coins = price})) return;
  bought += message.count;
  session.part<Bag>().put(row->item, message.count, ItemRecord::FROM_MARKET);
  tell(session, Deed::Purchase);
  tellAll(session, dealGoodsOf(itemTemplates().at(row->item)));
  session.send(G2C_ITEM_GAIN{row->item, message.count});
});

// Takes as many of one stack as the market still wants, and pays for them; 0 when there is a reason against it.
int takeIn(Session& session, const C2G_ITEM_TRADE_BUY::Sold& sold) {
  Bag& bag = session.part<Bag>();
  const ItemRecord* item = bag.find(sold.id);
  const TradeConfig* row = item ? valueAt(dealtIn(), item->entry) : nullptr;
  if (!row || row->buyPrice <= 0 || item->isWorn() || sold.count < 1) return 0;
  int32_t& taken = countOf(tradedBy(session).sold, row->item);
  // The smallest of three bounds: what he offers, what the stack holds and what the market still
  // takes. Offering 10 from a stack of 8 with room for 6 sells 6.
  const int count = std::min({sold.count, item->count, left(taken, row->buyCount, row->limitBuy)});
  if (count < 1) return 0;
  taken += count;
  const ItemTemplate& ref = itemTemplates().at(row->item);
  // The worth is that of one piece. A piece without a quality of its own is paid by that of its
  // template.
  bag.earn(row->salePrice.currency == IN_DIAMONDS ? DIAMONDS : COINS,
           marketWorth(row->buyPrice, ref, item->equip_quality ? item->equip_quality : ref.quality) * count);
  // Copied before the removal, as the stack's record may be gone with its last piece. Don't use
  // item below remove().
  const std::vector<int32_t> gems = item->gems;  // they stay with the hero
  bag.remove(sold.id, count);
  for (int gem : gems)
    if (gem) {
      bag.put(gem, 1);
      session.send(G2C_ITEM_GAIN{gem, 1});
    }
  return count;
}

const Answer BUY(+[](Session& session, const C2G_ITEM_TRADE_BUY& message) {
  Bag& bag = session.part<Bag>();
  int there = 0, worn = 0, count = 0;
  int64_t offered = 0;
  for (const auto& sold : message.sellList) {
    // The stack is looked up before takeIn() can use it up, so that the reasons below count what
    // was there at the start.
    const ItemRecord* item = bag.find(sold.id);
    there += item != nullptr;
    worn += item && item->isWorn();
    offered += sold.count;
    count += takeIn(session, sold);
  }
  // When nothing was taken, the reason depends on the stacks found: none at all, all of them worn,
  // or some other refusal. Two stacks found and both worn give RESULT_MARKET_WORN; one worn and
  // one that isn't dealt in give RESULT_MARKET_REFUSED.
  if (!count) session.result(!there ? RESULT_ITEM_LACKING : worn == there ? RESULT_MARKET_WORN : RESULT_MARKET_REFUSED);
  if (count && count < offered) session.result(RESULT_MARKET_TOOK, {std::to_string(count)});
  tellAll(session, message.itemType);
});

}  // namespace
}  // namespace realm
