#pragma once

#include <map>
#include <vector>

#include "game/logic/item/ItemSystem.h"
#include "game/net/NpcShop.h"
#include "rules/SellItemConfig.h"

inline constexpr Event<G2C_ITEM_SELL_LIST> ITEM_SELL_LIST{"ITEM_SELL_LIST"};

// The goods of those who sell for something else than coins, as previews, by sell list.
class NpcShop : public OfAccount<NpcShop> {
 public:
  std::vector<Item*> getItemListBatch(int sellId) const;  // none until the server has listed them
  static const SellItemConfig* rowOf(int sellId, int item);
  static int left(const SellItemConfig& row);  // that may still be bought, of a row with a limit
  void receive(const G2C_ITEM_SELL_LIST& list);

 private:
  std::map<int, std::vector<Own<Item>>> goods_;
};
