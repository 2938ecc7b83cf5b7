#pragma once

// The offers around diamonds: 26001 to 26049, and 26101 to 26149 from the server.

#include "launch/framework/net/NetMessage.h"
#include "rules/Prize.h"

// In the hero's record: he has had the offer of that name today, and how many of each pack he has bought.
inline constexpr auto DAILY_RECHARGE = "dailyRecharge", BOUGHT_PACKS = "disCountLimitCount";

// Prizes for diamonds that are bought, or spent, while an offer lasts.
struct RechargeOffer {
  struct Tier {
    int32_t need = 0;  // diamonds, or whatever its missions count
    std::vector<Prize> prizes;
    int32_t open = 0, given = 0;  // how often its prizes wait for the player, and how often he has had them
    int32_t itemId = 0;           // names it where rebates are claimed
    std::string qudao;            // the channel whose purchases count for it; empty: every one
    FIELDS(need, prizes, open, given, itemId, qudao)
  };
  struct Pack {  // sold for fewer diamonds than usual
    std::string name;
    int32_t id = 0, usualPrice = 0, price = 0;
    std::vector<Prize> items;
    int32_t limit = -1, vip = 0;  // how many a player may buy, -1 for any number; and the level that he needs
    FIELDS(name, id, usualPrice, price, items, limit, vip)
  };
  struct Pet {  // easier to find, and so for fewer diamonds
    int32_t entry = 0, percent = 100;
    FIELDS(entry, percent)
  };
  struct Place {  // of a contest between servers, and who holds it now
    int32_t rank = 1;
    std::vector<Prize> prizes;
    int64_t roleId = 0;  // 0: nobody
    std::string server, name;
    int32_t amount = 0;
    FIELDS(rank, prizes, roleId, server, name, amount)
  };
  std::string key, title, actkey;  // its page, its name, and this run of it
  std::string record;              // the name by which its page asks for it
  int64_t stime = 0, etime = 0;
  int32_t day = 0;      // today: 1 is the first
  int32_t reached = 0;  // diamonds
  int32_t times = 1;    // how many times the diamonds bought are given
  std::vector<Tier> tiers, missions;
  int32_t missionCount = 0;  // towards them
  std::vector<Pack> packs;
  std::vector<Pet> pets;
  std::vector<Place> places;
  std::string servers;           // that take part in the contest
  int32_t extragold = 0;         // who reaches so many diamonds in it
  std::vector<Prize> extraitem;  // gets this too
  bool hasAward = false;         // it is over, and its prizes have been sent
  FIELDS(key, title, actkey, stime, etime, day, reached, times, tiers, missions, missionCount, packs, pets, places,
         servers, extragold, extraitem, hasAward, record)
};

// The offers that are on, in the order of their tabs. This answers each query, and follows whatever changes them.
struct G2C_RECHARGE_OFFERS {
  std::vector<RechargeOffer> offers;
  FIELDS(offers)
};
REGISTER_MESSAGE(G2C_RECHARGE_OFFERS, 26101);

// --- the queries
EMPTY_MESSAGE(C2G_RECHARGE_REBATE_QUERY, 26001);
EMPTY_MESSAGE(C2G_RECHARGE_SINGLE_REBATE_QUERY, 26002);
EMPTY_MESSAGE(C2G_PLAYER_EVE_DAY_ACCU_PAY, 26003);
EMPTY_MESSAGE(C2G_PLAYER_EVE_DAY_ACCU_CONSUME, 26004);
EMPTY_MESSAGE(C2G_PLAYER_RECHARGE_ACCUMULATIVE, 26005);
EMPTY_MESSAGE(C2G_CONSUME_ACCUMULATIVE, 26006);
EMPTY_MESSAGE(C2G_PLAYER_RECHARGE_EVERY_DAY_PRICE, 26007);
struct C2G_PLAYER_RECHARGE_DOUBLE_PRICE {
  std::string actKey;
  FIELDS(actKey)
};
REGISTER_MESSAGE(C2G_PLAYER_RECHARGE_DOUBLE_PRICE, 26008);

EMPTY_MESSAGE(C2G_RECHARGE_SERVERS_PRICE, 26009);
EMPTY_MESSAGE(C2G_CONSUME_SERVER_RANK, 26010);

// --- the prizes of a tier, which is named by its itemId, its place in the offer, from 1, or its channel and
// diamonds
struct C2G_RECHARGE_REBATE_PRIZE {
  int32_t itemId = 0;
  FIELDS(itemId)
};
REGISTER_MESSAGE(C2G_RECHARGE_REBATE_PRIZE, 26021, ORDER);
struct C2G_RECHARGE_SINGLE_REBATE_PRIZE {
  int32_t itemId = 0;
  FIELDS(itemId)
};
REGISTER_MESSAGE(C2G_RECHARGE_SINGLE_REBATE_PRIZE, 26022, ORDER);
struct C2G_PLAYER_GIVE_EVE_DAY_ACCU_PAY {
  std::string actKey;
  int32_t index = 0;
  FIELDS(actKey, index)
};
REGISTER_MESSAGE(C2G_PLAYER_GIVE_EVE_DAY_ACCU_PAY, 26023, ORDER);
struct C2G_PLAYER_GIVE_EVE_DAY_ACCU_CONSUME {
  std::string actKey;
  int32_t index = 0;
  FIELDS(actKey, index)
};
REGISTER_MESSAGE(C2G_PLAYER_GIVE_EVE_DAY_ACCU_CONSUME, 26024, ORDER);
struct C2G_GIVE_RECHARGE_ACCUMULATIVE {
  std::string actKey;
  int32_t givePoint = 0;
  std::string payQudao;
  FIELDS(actKey, givePoint, payQudao)
};
REGISTER_MESSAGE(C2G_GIVE_RECHARGE_ACCUMULATIVE, 26025, ORDER);

struct C2G_ITEM_TRADE_DISCOUNT_BUY {
  std::string actKey;
  int32_t giftId = 0;
  FIELDS(actKey, giftId)
};
REGISTER_MESSAGE(C2G_ITEM_TRADE_DISCOUNT_BUY, 26026, ORDER);
