#include "game/logic/deal/TradeSystem.h"

#include "game/logic/role/Tables.h"
#include "game/net/GameNetDispatcher.h"

namespace {

void onLimit(const G2C_ITEM_TRADE_LIMIT& message) { TradeSystem::getInstance().receive(message); }
ON_SERVER_MESSAGE(G2C_ITEM_TRADE_LIMIT, onLimit);

std::optional<int> left(int limit, const std::vector<G2C_ITEM_TRADE_LIMIT::Traded>& traded, int entry) {
  if (limit <= 0) return std::nullopt;
  for (const auto& item : traded)
    if (item.entry == entry) limit -= item.count;
  return limit;
}

}  // namespace

TradeSystem::TradeSystem() : limits_(rowsBy(&Limit::item, configRows<Limit>("Deal/itemTrade.csv"))) {}

std::optional<int> TradeSystem::leftToBuy(int entry) const {
  const Limit* limit = valueAt(limits_, entry);
  return limit ? left(limit->limitSell, today_.value_or(G2C_ITEM_TRADE_LIMIT{}).bought, entry) : std::nullopt;
}
std::optional<int> TradeSystem::leftToSell(int entry) const {
  const Limit* limit = valueAt(limits_, entry);
  return limit ? left(limit->limitBuy, today_.value_or(G2C_ITEM_TRADE_LIMIT{}).sold, entry) : std::nullopt;
}

void TradeSystem::receive(const G2C_ITEM_TRADE_LIMIT& today) {
  today_ = today;
  FireEvent(ITEM_LIMIT_UPDATE);
}
