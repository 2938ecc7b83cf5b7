#pragma once

// Games of luck. The realm draws from the tables in Luck/boards/; windows only show what was drawn.

#include <algorithm>
#include <cmath>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Fault.h"
#include "rules/Tables.h"

inline constexpr auto LUCK_FUNCTION = "FIELD_FUNC_LUCK";  // opens all of them for the hero

// The games that are played by rules of their own.
inline constexpr auto DAILY_DRAW = "meirichoujiang", LUCKY_BOXES = "xinDongChou", GOLDEN_EGGS = "zaJinDan",
                      EQUIP_WHEEL = "equipWheel", WELFARE_WHEEL = "welfareWheel";

// A row of Luck/games/: when a game is on, and what its draws cost.
struct LuckGame {
  std::string key, title;
  std::string window, image;          // that plays it, and its picture in the list of games
  int order = 0;                      // in that list
  int from = 0, days = 0, every = 0;  // in days of the account: its first one, how many, and when it comes again
  int price = 0, tenPrice = 0;        // diamonds for a draw, and for ten at once
  int free = 0;                       // draws a day
  std::string record;                 // the save record that counts those
  FIELDS(key, title, window, image, order, from, days, every, price, tenPrice, free, record)
};
inline const std::vector<LuckGame>& luckGames() { return tableRows<LuckGame>("Luck/games/"); }
const LuckGame& luckGame(std::string_view key);  // never on, for an unknown one

// What so many draws cost with so many free ones left. In ten at once each free one saves a tenth. Where the terms name
// no price for ten, one of them is free.
inline int priceOfDraws(int price, int tenPrice, int draws, int free) {
  if (draws == 1) return free > 0 ? 0 : price;
  if (!tenPrice) tenPrice = 9 * price;
  return int(std::ceil(tenPrice * (draws - std::clamp(free, 0, draws)) / double(draws)));
}

// One of the things that a board holds. Equal ones may lie in several cells.
struct LuckPrize {
  std::string board;
  int32_t cell = 0, entry = 0, count = 1, quality = 0;  // quality 0: its own
  int32_t weight = 1;                                   // how often it is drawn, beside the others
  FIELDS(board, cell, entry, count, quality, weight)
};
std::vector<LuckPrize> luckBoard(std::string_view board);  // in the order of its cells

// The thing that a random number stands for, each as often as its weight says.
template <class Thing>
const Thing& drawnBy(const std::vector<Thing>& things, uint32_t lot) {
  uint64_t all = 0;
  for (const Thing& thing : things) all += uint64_t(thing.weight);
  if (!all) throw engine::Fault("there is nothing to draw");
  auto left = int64_t(lot % all);
  return *std::ranges::find_if(things, [&](const Thing& thing) { return (left -= thing.weight) < 0; });
}

// When the daily draw opens.
struct LuckTime {
  int hour = 0, minute = 0;
  FIELDS(hour, minute)
  int minutes() const { return hour * 60 + minute; }  // of the day
};
inline const std::vector<LuckTime>& luckTimes() { return tableRows<LuckTime>("Luck/times.csv"); }

// A lucky box: what it stands for, the diamonds for an opening, and at which one it surely holds that.
struct LuckyBox {
  int index = 0, entry = 0, price = 0, times = 1;
  int chance = 0;  // of each opening before that, per cent
  int rest = 0;    // minutes until it can be opened again after that
  FIELDS(index, entry, price, times, chance, rest)
};
inline const std::vector<LuckyBox>& luckyBoxes() { return tableRows<LuckyBox>("Luck/boxes.csv"); }

// The golden eggs hold diamonds: what each costs, and how hammers come.
struct GoldenEggs {
  static constexpr int EGGS = 3, HAMMER = 40377;
  static constexpr int DIAMONDS = 50, HAMMERS = 1;
  static constexpr int DIAMONDS_A_HAMMER = 200, HAMMERS_A_DAY = 3;  // diamonds that are spent
};
