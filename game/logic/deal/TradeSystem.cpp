/*
 * Combines three sources to say what the hero may trade: the list last asked for, the amounts he
 * has traded today, and a table with limits per item. ask drops the old list and receive stores
 * the new one with its numbers bounded. The why methods return the key of a reason, or null when
 * nothing stands in the way.
 */
#include "game/logic/deal/TradeSystem.h"

#include <algorithm>

#include "game/logic/role/Config.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/Tables.h"

namespace {

ON_SERVER_MESSAGE(G2C_ITEM_TRADE_LIST, passTo<TradeSystem>);
ON_SERVER_MESSAGE(G2C_ITEM_TRADE_LIMIT, passTo<TradeSystem>);
ON_SERVER_MESSAGE(G2C_ITEM_BLACK_MARKET_LIST, announce<BLACK_MARKET_LIST_RETURN>);

using Traded = std::vector<G2C_ITEM_TRADE_LIMIT::Traded>;
const Traded NOTHING;

// A server may say any number; these can be reckoned with.
constexpr int MOST = 100'000'000;
void bound(TradeRow& row) {
  for (Price* price : {&row.buy_price, &row.sell_price}) price->amount = std::clamp<int64_t>(price->amount, 0, MOST);
  // The lower bound is -1 and not 0, so a negative count stays negative: -7 becomes -1.
  for (int32_t* count : {&row.buy_count, &row.buy_max, &row.sell_count, &row.sell_max})
    *count = std::clamp(*count, -1, MOST);
}

std::optional<int> left(int limit, const Traded& traded, int entry) {
  // A limit of 0 or less means that there is none, which is not the same as nothing left. With a
  // limit of 10 and 4 traded, 6 remain; the result may fall below 0, so callers test for <= 0.
  if (limit <= 0) return std::nullopt;
  for (const auto& item : traded)
    if (item.entry == entry) limit -= item.count;
  return limit;
}

}  // namespace

TradeSystem::TradeSystem() : config_(rowsBy(&TradeConfig::item, tableRows<TradeConfig>("Deal/itemTrade.csv"))) {}

void TradeSystem::ask(DealGoods goods) {
  // Dropped at once, so that rows of the former kind are not taken for the answer while it is on
  // its way.
  list_.reset();
  Send<C2G_ITEM_TRADE_LIST>({.first_type = goods});
}

const std::vector<TradeRow>& TradeSystem::rowsOf(DealGoods goods) const {
  static const std::vector<TradeRow> NONE;
  return hasList(goods) ? list_->rows : NONE;
}

void TradeSystem::receive(const G2C_ITEM_TRADE_LIST& list) {
  list_ = list;
  listedAt_ = GetServerTime();
  std::ranges::for_each(list_->rows, bound);
  FireEvent(ITEM_LINGSHI_SHOP_LIST);
}

bool TradeSystem::isSell(int entry) const {
  const TradeConfig* config = valueAt(config_, entry);
  return config && config->buyPrice != 0;
}

bool TradeSystem::isWanted(int entry) const {
  const TradeConfig* config = valueAt(config_, entry);
  return config && config->buyCount != 0;
}

// The amounts hold for one server day. Before the first message, or after the day has changed, the
// hero counts as having traded nothing.
bool TradeSystem::isLimitKnown() const { return receivedAt_ && isSameServerDay(*receivedAt_, GetServerTime()); }

std::optional<int> TradeSystem::leftToBuy(int entry) const {
  const TradeConfig* limit = valueAt(config_, entry);
  // The table speaks from the shop's side: what the hero buys is bounded by limitSell, what he
  // sells by limitBuy.
  return limit ? left(limit->limitSell, isLimitKnown() ? today_.bought : NOTHING, entry) : std::nullopt;
}
std::optional<int> TradeSystem::leftToSell(int entry) const {
  const TradeConfig* limit = valueAt(config_, entry);
  return limit ? left(limit->limitBuy, isLimitKnown() ? today_.sold : NOTHING, entry) : std::nullopt;
}

const char* TradeSystem::whyNoMore(int entry) const {
  // An item without a limit counts as having 1 left and so gives no reason.
  return leftToBuy(entry).value_or(1) <= 0 ? "ITEM_BUY_ALL_YOURSELF" : nullptr;
}
const char* TradeSystem::whySoldOut(const TradeRow& row) const {
  // The shop's stock comes before the hero's own limit, so an empty shop is the reason given when
  // both apply.
  return row.buy_count <= 0 ? "ITEM_BUY_ALL" : whyNoMore(row.entryId);
}
const char* TradeSystem::whySoldOut(int entry) const {
  // Stock from another day says nothing about today; then only the hero's own limit decides.
  const bool isOfToday = list_ && isSameServerDay(listedAt_, GetServerTime());
  const TradeRow* row = isOfToday ? findBy(list_->rows, &TradeRow::entryId, entry) : nullptr;
  return row ? whySoldOut(*row) : whyNoMore(entry);
}

const char* TradeSystem::whyUnsold(const TradeRow& row, bool isOwned) const {
  // The first reason that applies is the one shown: the shop is full, then the hero has none, then
  // his limit is used up.
  if (isFull(row)) return "ITEM_SELL_ENOUGH";
  if (!isOwned) return "HAVE_NONE_ITEM";
  return leftToSell(row.entryId).value_or(1) <= 0 ? "ITEM_SELL_ENOUGH_YOURSELF" : nullptr;
}

void TradeSystem::receive(const G2C_ITEM_TRADE_LIMIT& today) {
  today_ = today;
  // A negative amount would raise what is left when it is subtracted, so it becomes 0.
  for (Traded* traded : {&today_.sold, &today_.bought})
    for (auto& item : *traded) item.count = std::clamp(item.count, 0, MOST);
  receivedAt_ = GetServerTime();
  FireEvent(ITEM_LIMIT_UPDATE);
}
