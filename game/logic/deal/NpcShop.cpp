/*
 * Turns the server's sell lists into preview items, kept by sell list, and tells from the table
 * and the saved records how many may still be bought.
 */
#include "game/logic/deal/NpcShop.h"

#include "game/logic/role/Hero.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/Tables.h"

ON_SERVER_MESSAGE(G2C_ITEM_SELL_LIST, passTo<NpcShop>);

// The items stay the shop's own: the pointers hold only until receive clears the same sell list.
std::vector<Item*> NpcShop::getItemListBatch(int sellId) const {
  std::vector<Item*> list;
  if (const auto* goods = valueAt(goods_, sellId))
    for (const Own<Item>& item : *goods) list.push_back(item.get());
  return list;
}

const SellItemConfig* NpcShop::rowOf(int sellId, int item) {
  for (const SellItemConfig& row : tableRows<SellItemConfig>("Deal/SellItemConfig.csv"))
    if (row.sellId == sellId && row.itemEntry == item) return &row;
  return nullptr;
}

int NpcShop::left(const SellItemConfig& row) {
  // With a limit of 5 and 2 recorded under the row's Id, 3 are left.
  return row.most() - int(getSaveRecord(row.record())[std::to_string(row.Id)].whole());
}

void NpcShop::receive(const G2C_ITEM_SELL_LIST& list) {
  auto& goods = goods_[list.sellId];
  goods.clear();
  for (const auto& [id, entry, quality, score] : list.items) {
    auto item = ItemSystem::getInstance().preview(entry, quality);
    if (!item) continue;  // an older client does not know every item
    item->data.id = id;
    item->data.equip_score = score;
    goods.push_back(std::move(item));
  }
  // Fired last, when the new goods can be fetched.
  FireEvent(ITEM_SELL_LIST, list);
}
