#pragma once

// The trade market. The practice realm reads the same tables.

#include <algorithm>

#include "rules/ItemConfig.h"
#include "rules/ItemQuality.h"

// What the market deals in, each in a list of its own.
enum DealGoods : int {
  NOT_DEALT_IN = 0,
  DEAL_COLOURS = 2,
  DEAL_MATERIAL = 3,
  DEAL_SOULS = 4,
  DEAL_GOODS = 6,
  DEAL_EQUIP = 7,
};

inline DealGoods dealGoodsOf(const ItemTemplate& item) {
  if (item.isForPets()) return DEAL_EQUIP;
  switch (item.type) {
    case ITEM_TYPE_SUCAI: return DEAL_COLOURS;
    case ITEM_TYPE_MATERIAL: return DEAL_MATERIAL;
    case ITEM_TYPE_HERO: return DEAL_SOULS;
    case ITEM_TYPE_GOODS: return DEAL_GOODS;
    default: return NOT_DEALT_IN;
  }
}

enum PriceCurrency : int { IN_COINS = 1, IN_DIAMONDS = 2 };
struct TradePrice {
  PriceCurrency currency = IN_COINS;
  int amount = 0;
  FIELDS(currency, amount)
};
// An item that the market deals in, each column as the market sees it.
struct TradeConfig {
  int item = 0;
  TradePrice salePrice;               // of one piece; 0: it does not sell any
  int buyPrice = -1;                  // what it pays, in the same currency; 0: it takes none, -1: the server knows
  int saleCount = -1, buyCount = -1;  // how many it has for each player in a day, and takes from him; -1: any number
  int limitSell = 0, limitBuy = 0;    // how many of these he may buy and sell; 0: no limit
  FIELDS(item, salePrice, buyPrice, saleCount, buyCount, limitSell, limitBuy)
};

// What the market pays for a piece: more for better equipment.
inline int64_t marketWorth(int64_t price, const ItemTemplate& item, int quality) {
  constexpr double opEquipBuyRatio[] = {1, 1, 1.5, 2, 3, 5};
  return item.isEquip() ? int64_t(double(price) * opEquipBuyRatio[std::min(colourOf(quality), 5)]) : price;
}
