#pragma once

#include "launch/framework/Fields.h"

// The hero's records of what he has bought, by row.
inline constexpr auto BOUGHT_TODAY = "itemMgrCountLimit", BOUGHT_THIS_WEEK = "itemMgrWeekLimit";

// One row of what somebody sells. The practice realm reads the same table.
struct SellItemConfig {
  int sellId = 0, Id = 0;  // the list, and the row
  int itemEntry = 0;
  int price = 0;      // none: not for sale
  int limit = 0;      // a day; 0: none
  bool pop = false;   // the buyer is asked whether he means it
  int weekLimit = 0;  // in place of the one a day
  FIELDS(sellId, Id, itemEntry, price, limit, pop, weekLimit)

  bool isSold() const { return price > 0; }
  int most() const { return weekLimit ? weekLimit : limit; }
  const char* record() const { return weekLimit ? BOUGHT_THIS_WEEK : BOUGHT_TODAY; }
};
inline constexpr int BRAVE_SHOP = 19, KNIGHT_SHOP = 23, NATION_SHOP = 30;
