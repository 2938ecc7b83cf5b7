/*
 * Sells the goods of numbered lists, each list paid from one currency. Other code registers a
 * purse for its list, and a purchase needs both a row of the table and the purse of the same list.
 * The counts of what was bought lie in the hero's save record, while the day and the week they
 * belong to are kept apart. Whatever reads or shows the counts goes through bought() first, which
 * empties those that have run out.
 */
#include "realm/deal/NpcShop.h"

#include <algorithm>

#include "game/net/Item.h"
#include "game/net/NpcShop.h"
#include "realm/EachDay.h"
#include "realm/aims/Deeds.h"
#include "realm/equip/Workshop.h"
#include "realm/role/Hero.h"
#include "rules/KnownItems.h"
#include "rules/SellItemConfig.h"
#include "rules/Tables.h"

namespace realm {
namespace {

struct Shopping {
  static constexpr auto NAME = "shopping";
  int64_t day = 0, week = 0;
  FIELDS(day, week)
};

std::map<int, Purse>& purses() {
  // Made at the first call, so that a RegisterPurse built during static initialization of another
  // file finds the map ready whatever the order.
  static std::map<int, Purse> all;
  return all;
}

const std::vector<SellItemConfig>& goods() {
  static const auto rows = rowsOfItems("Deal/SellItemConfig.csv", &SellItemConfig::itemEntry);
  return rows;
}

G2C_ITEM_SELL_LIST::Good goodOf(const SellItemConfig& row) {
  const ItemTemplate& item = itemTemplates().at(row.itemEntry);
  return {row.Id, item.entry, item.quality, plainScore(item)};
}

// What the hero has bought counts until midnight, or until the week has ended.
engine::Value::Names& bought(Session& session) {
  auto& records = session.part<Hero>().saveRecord.names();
  Shopping& shopping = session.part<Shopping>();
  // Day and week are tested apart: a new day inside the same week empties the daily counts and
  // leaves the weekly ones.
  if (session.realm.isNewDay(shopping.day)) records[BOUGHT_TODAY] = engine::Value::record({});
  if (session.realm.isNewWeek(shopping.week)) records[BOUGHT_THIS_WEEK] = engine::Value::record({});
  return records;
}

const EachDay AGAIN(+[](Session& session) {
  // The old counts must go before the hero is sent, or his client would show them.
  bought(session);
  sendHero(session);
});

const Answer LIST(+[](Session& session, const C2G_ITEM_SELL_LIST& message) {
  if (message.seller != C2G_ITEM_SELL_LIST::NPC_TYPE) return;
  bought(session);
  sendHero(session);
  G2C_ITEM_SELL_LIST list{message.entryId, {}};
  for (const SellItemConfig& row : goods())
    if (row.sellId == message.entryId) list.items.push_back(goodOf(row));
  session.send(list);
});

void buy(Session& session, int sellId, int64_t id, int number) {
  constexpr int MOST = 100;
  const SellItemConfig* row = findBy(goods(), &SellItemConfig::Id, id);
  const Purse* purse = purseOf(sellId);
  // The row must belong to the list that was named, since the purse is chosen by the list.
  // Otherwise goods could be paid in the currency of another one.
  if (!row || !purse || row->sellId != sellId || !row->isSold()) return;
  if (number < 1 || number > MOST) return;
  engine::Value& count = bought(session)[row->record()].names()[std::to_string(row->Id)];
  // A most() of 0 sets no limit. An order is refused whole: with 5 allowed and 3 bought, 3 more
  // make 6 and none is sold.
  if (row->most() && count.whole() + number > row->most()) return session.result(RESULT_SHOP_LIMIT);
  Bag& bag = session.part<Bag>();
  if (bag.money(purse->currency) < row->price * number) return session.result(RESULT_SHOP_POOR);
  bag.earn(purse->currency, -row->price * number);
  count = count.whole() + number;
  tell(session, Deed::Barter, number);
  sendHero(session);
  bag.put(row->itemEntry, number);
  sendItems(session);
  session.send(G2C_ITEM_GAIN{row->itemEntry, number});
  purse->tell(session);  // last: some shops take new points for the end of the purchase
}
const Answer BUY(+[](Session& session, const C2G_NPC_ITEM_BUY& message) {
  buy(session, message.sellId, message.Id, message.count);
});
const Answer BUY_AT_A_TOUCH(+[](Session& session, const C2G_ITEM_BUY& message) {
  buy(session, message.npc_id, message.id, message.count);
});

}  // namespace

// The first purse registered for a list stays; emplace() ignores a second one.
RegisterPurse::RegisterPurse(int sellId, Purse purse) { purses().emplace(sellId, purse); }
const Purse* purseOf(int sellId) { return valueAt(purses(), sellId); }
bool isPaidWith(int currency) {
  return std::ranges::any_of(purses(), [currency](const auto& purse) { return purse.second.currency == currency; });
}

}  // namespace realm
