#pragma once

// The trade market and the black market. Numbers 11001 to 11199.

#include <vector>

#include "launch/framework/net/NetMessage.h"
#include "rules/Market.h"
#include "rules/SpecialItems.h"

struct Price {
  PriceCurrency currency = IN_COINS;
  int64_t amount = 0;  // 0: it has no price
  Currency item() const { return currency == IN_DIAMONDS ? DIAMONDS : COINS; }
  bool operator==(const Price&) const = default;
  FIELDS(currency, amount)
};

// A row of the trade market: what it asks and pays for one piece, and how much it still has and has taken. -1: no cap.
struct TradeRow {
  int32_t entryId = 0;
  Price buy_price, sell_price;
  int32_t buy_count = 0, buy_max = -1, sell_count = 0, sell_max = -1;
  FIELDS(entryId, buy_price, sell_price, buy_count, buy_max, sell_count, sell_max)
};

EMPTY_MESSAGE(C2G_ITEM_TRADE_LIMIT, 11001);

struct C2G_ITEM_TRADE_LIST {
  DealGoods first_type = DEAL_SOULS;
  FIELDS(first_type)
};
REGISTER_MESSAGE(C2G_ITEM_TRADE_LIST, 11002);

// The names are the market's: its sale is what the player buys.
struct C2G_ITEM_TRADE_SALE {
  int32_t id = 0, count = 0;  // an item's entry
  FIELDS(id, count)
};
REGISTER_MESSAGE(C2G_ITEM_TRADE_SALE, 11003, ORDER);

struct C2G_ITEM_TRADE_BUY {
  struct Sold {
    int64_t id = 0;  // the player's item
    int32_t count = 0;
    FIELDS(id, count)
  };
  std::vector<Sold> sellList;
  DealGoods itemType = DEAL_GOODS;
  FIELDS(sellList, itemType)
};
REGISTER_MESSAGE(C2G_ITEM_TRADE_BUY, 11004, ORDER);

struct C2G_ITEM_BLACK_MARKET_LIST {
  DealGoods getType = DEAL_GOODS;
  FIELDS(getType)
};
REGISTER_MESSAGE(C2G_ITEM_BLACK_MARKET_LIST, 11005);

struct C2G_ITEM_BLACK_MARKET_SALE {
  int32_t buyItemEntry = 0, buyItemCounty = 1;
  FIELDS(buyItemEntry, buyItemCounty)
};
REGISTER_MESSAGE(C2G_ITEM_BLACK_MARKET_SALE, 11006, ORDER);

// What the hero has traded with the market today.
struct G2C_ITEM_TRADE_LIMIT {
  struct Traded {
    int32_t entry = 0, count = 0;
    FIELDS(entry, count)
  };
  std::vector<Traded> sold, bought;
  FIELDS(sold, bought)
};
REGISTER_MESSAGE(G2C_ITEM_TRADE_LIMIT, 11101);

struct G2C_ITEM_TRADE_LIST {
  DealGoods first_type = DEAL_SOULS;
  std::vector<TradeRow> rows;
  FIELDS(first_type, rows)
};
REGISTER_MESSAGE(G2C_ITEM_TRADE_LIST, 11102);

// An offer of the black market, until a time of the day.
struct BlackMarketRow {
  int32_t itemEntry = 0;
  Price itemPrize;
  int32_t curCount = 0, limitButCount = 0;  // in stock, and how many of these the hero may still buy today
  int32_t timeHour = 0, timeMinute = 0;
  bool operator==(const BlackMarketRow&) const = default;
  FIELDS(itemEntry, itemPrize, curCount, limitButCount, timeHour, timeMinute)
};

struct G2C_ITEM_BLACK_MARKET_LIST {
  DealGoods getType = DEAL_GOODS;
  std::vector<BlackMarketRow> blackMarketList;
  bool operator==(const G2C_ITEM_BLACK_MARKET_LIST&) const = default;
  FIELDS(getType, blackMarketList)
};
REGISTER_MESSAGE(G2C_ITEM_BLACK_MARKET_LIST, 11103);
