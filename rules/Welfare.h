#pragma once

#include <cstdint>

#include "launch/framework/Fields.h"
#include "rules/Prize.h"
#include "rules/Vip.h"

// A gift of the sign-in, whose tables write "gold" for diamonds.
struct SignInGift : Prize {
  void read(const engine::Value& list) {
    Prize::read(list);
    if (list[0].text() == "gold") entry = DIAMONDS;
  }
};

// What a day of the sign-in gives. The days of the first month have a table of their own, all later ones share another.
struct SignInPrize {
  int month = 1, day = 1;
  std::vector<SignInGift> prize;  // the first counts
  bool cursor = false;            // it shines: the best of its week
  int hornIcon = 0;               // as many times as that for whoever holds the month card
  FIELDS(month, day, prize, cursor, hornIcon)
  static constexpr int PLACES[] = {0, 0, 3};

  Prize gift() const { return prize.empty() ? Prize{} : Prize(prize.front()); }
};
inline constexpr int SIGN_IN_DAYS = 30;
inline int signInMonth(int times) { return times > SIGN_IN_DAYS ? 2 : 1; }
inline int signInDay(int times) { return (times - 1) % SIGN_IN_DAYS + 1; }

// A fund is known by its price in diamonds, and gives some back at each of its levels.
struct LevelFundConfig {
  int fund = 0, level = 0, rmbGold = 0;
  FIELDS(fund, level, rmbGold)
};
inline constexpr auto LEVEL_FUNDS = "levelFund", DUE_OF_FUNDS = "levelFundReward";  // in the hero's record
inline constexpr int64_t FUND_SECONDS = 604800;  // of a hero's life in which he may buy one
inline constexpr int FUND_VIP_LEVEL = fromVip(3);

// What may lie under a card: one of these.
struct CardPrize {
  int32_t funds = 0, gold = 0, power = 0;  // coins, diamonds, stamina
  std::vector<Prize> item;
  int weight = 1;
  FIELDS(funds, gold, power, item, weight)

  Prize prize() const {
    if (power) return {STAMINA, power};
    if (!item.empty()) return item.front();
    return gold ? Prize{DIAMONDS, gold} : funds ? Prize{COINS, funds} : Prize{};
  }
};
inline constexpr int CARD_DRAW_PRICE = 50, CARD_DRAW_VIP_LEVEL = fromVip(1);

inline constexpr int GIFT_CODE_LENGTH = 16;

inline constexpr int INVITED_DIAMONDS = 50;  // for whoever names the player who has brought him

inline constexpr auto FIRST_SHARES = "firstShare";  // in the hero's record: by the networks where he has shared

// What a player gets for having brought so many others.
struct AmbassadorAchieve {
  int need = 0;
  std::string tips;  // what it asks for
  int ptype = 1;     // 2: in place of prizes all players hear of it
  std::vector<Prize> prize;
  std::string praise;  // what they hear, with a place for his name
  FIELDS(need, tips, ptype, prize, praise)
};
inline constexpr int AMBASSADOR_GOAL = 2;  // the one whose progress stands beside the invitations

// What telling others of the game is thanked with, once for each place.
struct SharePrize {
  std::string key;
  std::vector<Prize> reward;
  FIELDS(key, reward)
};
inline constexpr auto FAN_SCORE = "FanScore";  // the game's official page
