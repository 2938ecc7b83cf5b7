#pragma once

#include <map>
#include <optional>

#include "game/logic/role/Account.h"
#include "game/net/Deal.h"
#include "launch/framework/EventManager.h"

enum Currency { COINS = 1, DIAMONDS = 2 };
struct Price {
  int currency = COINS;
  int64_t amount = 0;
  FIELDS(currency, amount)
};

// A row of the trade market: what it asks and pays for one piece, and how much it still has and takes. -1: no cap.
struct TradeRow {
  int entryId = 0;
  Price buy_price, sell_price;
  int buy_count = 0, buy_max = -1, sell_count = 0, sell_max = -1;
  FIELDS(entryId, buy_price, sell_price, buy_count, buy_max, sell_count, sell_max)
};

inline constexpr Event<NoArgs> ITEM_LIMIT_UPDATE{"ITEM_LIMIT_UPDATE"};

// What the player may trade with the market in a day.
class TradeSystem : public OfAccount<TradeSystem> {
 public:
  TradeSystem();
  bool isLimitKnown() const;  // until the day ends
  // What is left of today's limit; nothing when the item has none.
  std::optional<int> leftToBuy(int entry) const;
  std::optional<int> leftToSell(int entry) const;
  void receive(const G2C_ITEM_TRADE_LIMIT& today);

 private:
  struct Limit {
    int item = 0, limitSell = 0, limitBuy = 0;  // as the market sees it: what it sells, what it buys
    FIELDS(item, limitSell, limitBuy)
  };
  std::map<int, Limit> limits_;
  G2C_ITEM_TRADE_LIMIT today_;
  std::optional<int64_t> receivedAt_;
};
