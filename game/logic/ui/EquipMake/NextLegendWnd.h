#pragma once

#include <string>
#include <vector>

#include "game/logic/ui/EquipMake/WorkshopWnd.h"

// A window that makes a piece the next legend of its line: both of them, what the new one brings, and the price, to
// which the player may add something that helps.
class NextLegendWnd : public WorkshopWnd {
 protected:
  bool hasSubject() const override { return WorkshopWnd::hasSubject() && isThere(); }

  void buildLegends(const char* titleKey, const char* costKey);
  void showLegends(const Item& next, const std::string& effect);
  void showCost(const std::vector<Prize>& materials, Prize powder, int help);
  int64_t help() const;  // 0 without it
  void finish(int64_t newItem);

  // What the piece becomes, as enhanced as it is now.
  Own<Item> nextOf(int entry) const;
  static std::string legendText(int entry);  // empty when it has none
};
