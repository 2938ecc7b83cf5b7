#pragma once

// Element stones: they are fed until they can rise, and strengthen the legend weapon that they are set into.

#include <algorithm>
#include <string>

#include "launch/framework/Fields.h"
#include "rules/Bonus.h"
#include "rules/Prize.h"
#include "rules/Tables.h"

enum ElementType : int { Earth = 1, Water, Fire, Wind, Light, Dark };
inline constexpr int ELEMENTS = Dark, MOST_FED = 10;
inline constexpr int RAW_ELEMENT = 64301;  // the item that holds one
namespace opElementStone {
inline constexpr int carryLimit = 90;  // of each element
}
inline constexpr int Precious = 2;  // the grade of legend from which on a weapon can hold a stone

// What a stone takes at a level. The items are pairs of an entry and its count.
struct ElemGemRef {
  int level = 1, valueLimit = 0, feedNeedGold = 0;
  std::vector<Prize> addValue;             // items, and the experience in one
  std::vector<Prize> inlayItem, itemList;  // coins and items: to set it, and for the next level
  std::vector<Prize> splitList;            // what comes back when it is dismantled
  FIELDS(level, valueLimit, feedNeedGold, addValue, inlayItem, itemList, splitList)

  int coins() const {  // for the next level
    const auto first = std::ranges::find(itemList, int(COINS), &Prize::entry);
    return first == itemList.end() ? 0 : first->count;
  }
  std::vector<Prize> material() const {  // likewise: one kind at most
    std::vector<Prize> items = withoutMoney(itemList);
    if (items.size() > 1) items.resize(1);
    return items;
  }
};

struct ElemGemAttr {
  int subType = 1, level = 1;
  std::string tips;
  std::vector<Bonus> effects;  // pairs of an attribute and its value
  FIELDS(subType, level, tips, effects)
};
