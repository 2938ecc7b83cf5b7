#pragma once

#include <map>
#include <optional>

#include "game/logic/role/Account.h"
#include "game/net/Deal.h"
#include "launch/framework/EventManager.h"

inline constexpr Event<NoArgs> ITEM_LINGSHI_SHOP_LIST{"ITEM_LINGSHI_SHOP_LIST"}, ITEM_LIMIT_UPDATE{"ITEM_LIMIT_UPDATE"};

inline constexpr Event<G2C_ITEM_BLACK_MARKET_LIST> BLACK_MARKET_LIST_RETURN{"BLACK_MARKET_LIST_RETURN"};

// The trade market: the list that it has sent last, and what the player may trade with it in a day.
class TradeSystem : public OfAccount<TradeSystem> {
 public:
  TradeSystem();
  void ask(DealGoods goods);                                   // for a new list; until it comes there is none
  const std::vector<TradeRow>& rowsOf(DealGoods goods) const;  // none while the list is another one
  bool hasList(DealGoods goods) const { return list_ && list_->first_type == goods; }
  bool hasOther(DealGoods goods) const { return list_ && list_->first_type != goods; }

  bool isSell(int entry) const;    // whether it takes such items at all
  bool isWanted(int entry) const;  // some of them each day
  bool isLimitKnown() const;       // until the day ends
  // What is left of today's limit; nothing when the item has none.
  std::optional<int> leftToBuy(int entry) const;
  std::optional<int> leftToSell(int entry) const;
  // Why the player can buy no more of an item, as a text; nothing while he can. Without its row, as far as he knows.
  const char* whySoldOut(const TradeRow& row) const;
  const char* whySoldOut(int entry) const;
  static bool isFull(const TradeRow& row) { return row.sell_max != -1 && row.sell_count >= row.sell_max; }
  const char* whyUnsold(const TradeRow& row, bool isOwned) const;  // the same of what he sells

  void receive(const G2C_ITEM_TRADE_LIST& list);
  void receive(const G2C_ITEM_TRADE_LIMIT& today);

 private:
  const char* whyNoMore(int entry) const;  // on this day
  std::map<int, TradeConfig> config_;
  std::optional<G2C_ITEM_TRADE_LIST> list_;
  int64_t listedAt_ = 0;
  G2C_ITEM_TRADE_LIMIT today_;
  std::optional<int64_t> receivedAt_;
};
