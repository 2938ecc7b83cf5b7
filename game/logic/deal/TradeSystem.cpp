#include "game/logic/deal/TradeSystem.h"

#include "game/logic/role/Config.h"
#include "game/logic/role/Tables.h"
#include "game/net/GameNetDispatcher.h"

namespace {

void onLimit(const G2C_ITEM_TRADE_LIMIT& message) { TradeSystem::getInstance().receive(message); }
ON_SERVER_MESSAGE(G2C_ITEM_TRADE_LIMIT, onLimit);

using Traded = std::vector<G2C_ITEM_TRADE_LIMIT::Traded>;
const Traded NOTHING;

std::optional<int> left(int limit, const Traded& traded, int entry) {
  if (limit <= 0) return std::nullopt;
  for (const auto& item : traded)
    if (item.entry == entry) limit -= item.count;
  return limit;
}

}  // namespace

TradeSystem::TradeSystem() : limits_(rowsBy(&Limit::item, configRows<Limit>("Deal/itemTrade.csv"))) {}

bool TradeSystem::isLimitKnown() const { return receivedAt_ && isSameServerDay(*receivedAt_, GetServerTime()); }

std::optional<int> TradeSystem::leftToBuy(int entry) const {
  const Limit* limit = valueAt(limits_, entry);
  return limit ? left(limit->limitSell, isLimitKnown() ? today_.bought : NOTHING, entry) : std::nullopt;
}
std::optional<int> TradeSystem::leftToSell(int entry) const {
  const Limit* limit = valueAt(limits_, entry);
  return limit ? left(limit->limitBuy, isLimitKnown() ? today_.sold : NOTHING, entry) : std::nullopt;
}

void TradeSystem::receive(const G2C_ITEM_TRADE_LIMIT& today) {
  today_ = today;
  receivedAt_ = GetServerTime();
  FireEvent(ITEM_LIMIT_UPDATE);
}
