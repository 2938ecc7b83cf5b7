#pragma once

#include "launch/framework/Fields.h"

// One row of what somebody sells. The practice realm reads the same table.
struct SellItemConfig {
  int sellId = 0, Id = 0;  // the list, and the row
  int itemEntry = 0;
  int price = -1;    // -1: not for sale at any price
  int limit = 0;     // a day; 0: none
  bool pop = false;  // the buyer is asked whether he means it
  FIELDS(sellId, Id, itemEntry, price, limit, pop)
};
inline constexpr int BRAVE_SHOP = 19, KNIGHT_SHOP = 23, NATION_SHOP = 30;
inline constexpr auto BOUGHT_TODAY = "itemMgrCountLimit";  // the hero's record of it, by row
