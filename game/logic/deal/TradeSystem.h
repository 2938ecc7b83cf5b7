#pragma once

#include <map>
#include <optional>

#include "game/logic/role/Account.h"
#include "game/net/Deal.h"
#include "launch/framework/EventManager.h"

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
