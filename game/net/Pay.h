#pragma once

// Numbers: 18001 and 18002.

#include "launch/framework/net/NetMessage.h"
#include "rules/SpecialItems.h"
#include "rules/Vip.h"

// Diamonds for money, as the platform's shop reports the purchase.
struct C2G_PAY {
  int32_t offer = 0;  // from 1, or a war horn
  FIELDS(offer)
};
REGISTER_MESSAGE(C2G_PAY, 18001, ORDER | OURS);

enum BoughtWithDiamonds : int32_t { BUY_COINS = 1, BUY_STAMINA };
struct C2G_BUY_WITH_DIAMONDS {
  int32_t what = BUY_COINS;
  FIELDS(what)
};
REGISTER_MESSAGE(C2G_BUY_WITH_DIAMONDS, 18002, ORDER | OURS);

inline constexpr auto RECHARGE_COUNT = "recharge_count";   // of the hero: the diamonds that he has ever bought
inline constexpr auto FIRST_RECHARGE = "IsFirstRecharge";  // in the hero's record: 1 until he pays for the first time
inline constexpr auto PLAY_MONEY = "PlayMoney";  // likewise: what he has left, as "2.01"; nothing where he needs none

struct PayOffer {
  const char* price;
  int diamonds;
};
inline constexpr PayOffer PAY_OFFERS[] = {{"0.99", 60},    {"4.99", 330},   {"9.99", 700},
                                          {"19.99", 1500}, {"49.99", 4000}, {"99.99", 8500}};

// Diamonds at once, and some more on each of its days. Players are sold the first horn alone, as their month card.
struct WarHorn {
  int id;
  const char* price;
  int diamonds, aDay;
  int level;  // of the hero who may buy it
};
inline constexpr int MONTH_CARD = 1000, WAR_HORN_DAYS = 30;
inline constexpr WarHorn WAR_HORNS[] = {
    {MONTH_CARD, "4.99", 300, 100, 1}, {1001, "9.99", 600, 220, 20}, {1002, "19.99", 1200, 480, 40}};
constexpr const WarHorn* warHorn(int id) {  // nothing for any other number
  for (const WarHorn& horn : WAR_HORNS)
    if (horn.id == id) return &horn;
  return nullptr;
}

struct DiamondDeal {
  BoughtWithDiamonds what;
  int entry, diamonds, amount;
};
inline constexpr DiamondDeal DIAMOND_DEALS[] = {{BUY_COINS, COINS, 20, 20000}, {BUY_STAMINA, STAMINA, 50, 150}};
