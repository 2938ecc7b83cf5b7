#pragma once

#include <algorithm>
#include <array>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "rules/Prize.h"
#include "rules/SpecialItems.h"

// Festivals last some days of every year. Their days stand together in one table; all else about a festival is its own.

// A festival from its beginning to its end, which is the midnight after its last day.
struct FestivalTime {
  int64_t begin = 0, end = 0;
  int64_t year = 0;  // in which it began. The rest moves with the player's clock

  int64_t lastSecond() const { return end - 1; }  // as players read it: midnight would name the day after the last
};
// Nothing while the festival is not held. The zone: how many seconds the player's clock is ahead of the world's.
std::optional<FestivalTime> festivalAt(std::string_view key, int64_t now, int64_t zone);

// What players find by what they do while a festival is held: so many each time that they have done it so often, up to
// the most in a day.
struct FestivalFind {
  std::string festival, deed;
  int every = 1, item = 0, count = 1, most = 0;
  FIELDS(festival, deed, every, item, count, most)
};
const std::vector<FestivalFind>& festivalFinds();

// What a festival makes of other things.
struct FestivalRecipe {
  Prize get;
  std::vector<Prize> need;
  FIELDS(get, need)

  // What it brings where only so many of the things that it needs still count.
  Prize getFor(int counted) const {
    const int all = std::max(need.at(0).count, 1);
    return {get.entry, (get.count * counted + all - 1) / all};
  }
};
std::vector<FestivalRecipe> festivalRecipes(std::string_view key);  // in the order of their buttons

// --- the singles' day

struct opFestiveConfig {
  static constexpr int encounterGold = 20;        // diamonds, to meet somebody at once
  static constexpr int singlesDayFlower = 40325;  // the item that is given
};

// The ladies, from the left. A row of the table takes the place of the one that a screen would show without it.
std::array<int, 4> festivalLadies(std::array<int, 4> usual);

// What a lady asks, and how much she likes each of the answers.
struct SingleDayQuestion {
  int entry = 0, index = 0;
  std::string intro, question, answer1, answer2, answer3;
  std::vector<int> likes;
  FIELDS(entry, index, intro, question, answer1, answer2, answer3, likes)
};
const SingleDayQuestion* singleDayQuestion(int lady, int index);  // nothing when she has no such question

// What all ladies together give for so many love points.
struct SinglesDayReward {
  int need = 0;
  std::vector<Prize> prizes;
  FIELDS(need, prizes)
};
const std::vector<SinglesDayReward>& singlesDayRewards();

// --- Halloween

struct opHalloween {
  static constexpr int PrizeTime = 7200;      // seconds online in another shape, for a reward
  static constexpr int pumpkinPrice = 88;     // diamonds, for a haunted one
  static constexpr int pet = 18052;           // whom a haunted pumpkin may hold, and whose shape the hero takes
  static constexpr int grades[] = {1, 4, 5};  // that there are, in the order of their recipes
  // The rewards: for two hours in another shape, and for the chocolates that all players have given.
  static inline const std::vector<Prize> forBody{{COINS, 8000}, {40326, 10}}, forAll{{DIAMONDS, 50}, {40330, 1}};
  static constexpr auto buff = "halloweenBody";  // the hero's record: the figure that others see in his place
};

// --- the days of the nation and of the children

struct opNationalDay {
  static constexpr int needed = 3600, kills = 5;  // in a day: seconds online, and victories in the world of chaos
  static inline const std::vector<Prize> forTime{{DIAMONDS, 10}, {COINS, 10000}},
      forKills{{DIAMONDS, 15}, {COINS, 5000}};
};
struct opChildrenDay {
  static constexpr int needed = 3600;  // seconds online, in a day
  static inline const std::vector<Prize> prizes{{DIAMONDS, 10}, {COINS, 8000}};
};

// --- the spring festival

struct opSpringFestival {
  static constexpr int moneyTree = 40356, treeValue = 600;  // the item, and the diamonds that each puts into a tree
  static constexpr int needed = 3600;                       // seconds online, for the gift
  static inline const std::vector<Prize> gift{{DIAMONDS, 60}, {COINS, 20000}, {moneyTree, 1}};
  static inline const std::vector<Prize> wishes[] = {  // what each brings, in the order of the buttons
      {{COINS, 15000}},
      {{PET_BISCUIT, 10}},
      {{STAR_SPLINTERS, 2}},
      {{40001, 3}}};
};
