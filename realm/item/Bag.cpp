#include "realm/item/Bag.h"

#include <algorithm>
#include <span>

#include "realm/equip/Workshop.h"
#include "realm/magicStone/MagicStones.h"
#include "realm/role/Hero.h"
#include "rules/Tables.h"
#include "rules/battle/CampaignConfig.h"

namespace realm {
namespace {

constexpr int MOST_AT_ONCE = 100000;

const Welcome BAG(&sendItems);

// In parts: a packet has to stay below 64 KiB. The first one may replace all that the client knows.
void send(Session& session, std::span<const ItemRecord> items, bool all) {
  constexpr size_t AT_ONCE = 200;
  do {
    const auto part = items.first(std::min(items.size(), AT_ONCE));
    session.send(G2C_ITEMS{{part.begin(), part.end()}, {}, std::exchange(all, false)});
    items = items.subspan(part.size());
  } while (!items.empty());
}

}  // namespace

const std::map<int, ItemTemplate>& itemTemplates() {
  static const auto items = rowsBy(&ItemTemplate::entry, tableRows<ItemTemplate>("Item/items/"));
  return items;
}

const ItemTemplate* owned(Session& session, int64_t id) {
  const ItemRecord* item = session.part<Bag>().find(id);
  return item ? valueAt(itemTemplates(), item->entry) : nullptr;
}

ItemRecord* Bag::find(int64_t id) { return findBy(items, &ItemRecord::id, id); }

ItemRecord& put(Bag& bag, int entry, int count, int source) {
  const auto& item = itemTemplates().at(entry);
  if (!item.isEquip())
    for (ItemRecord& stack : bag.items)
      if (stack.entry == entry && stack.source == source) {
        stack.count += count;
        return stack;
      }
  for (int i = 0; i < (item.isEquip() ? count : 1); ++i) {
    bag.items.push_back({.id = ++bag.lastId,
                         .entry = entry,
                         .count = item.isEquip() ? 1 : count,
                         .source = source,
                         .equip_quality = item.quality});
    if (equipRules().legend(entry)) forge(bag.items.back(), bag.lastId);
  }
  return bag.items.back();
}

const ItemTemplate* spend(Session& session, int64_t id, int count) {
  const ItemTemplate* ref = owned(session, id);
  if (!ref || count < 1 || count > MOST_AT_ONCE || session.part<Bag>().count(ref->entry) < count) {
    session.result(RESULT_ITEM_LACKING);
    return nullptr;
  }
  if (session.part<Hero>().level < ref->uselevel) {
    session.result(RESULT_ITEM_LEVEL, {std::to_string(ref->uselevel)});
    return nullptr;
  }
  const ItemRecord* item = session.part<Bag>().find(id);
  if (item->deadline_time && item->deadline_time < session.realm.now()) {
    session.result(RESULT_ITEM_EXPIRED);
    return nullptr;
  }
  const int here = std::min(item->count, count);
  take(session, id, here);
  takeOf(session, ref->entry, count - here);  // what was bought on the market lies apart
  return ref;
}

void sendItems(Session& session) { send(session, session.part<Bag>().items, true); }

void gain(Session& session, int entry, int count) {
  if (count < 1 || !itemTemplates().contains(entry)) return;
  const std::vector<ItemRecord>& items = session.part<Bag>().items;
  const size_t owned = items.size();
  ItemRecord& last = put(session.part<Bag>(), entry, count);
  last.enhance_level = stoneLevel(session, entry);
  send(session, items.size() > owned ? std::span(items).subspan(owned) : std::span(&last, 1), false);
  session.send(G2C_ITEM_GAIN{entry, count});
}

int Bag::count(int entry) const {
  int count = 0;
  for (const ItemRecord& item : items)
    if (item.entry == entry && !item.isWorn()) count += item.count;
  return count;
}

bool takeOf(Session& session, int entry, int count) {
  const Bag& bag = session.part<Bag>();
  if (count < 0 || bag.count(entry) < count) {
    session.result(RESULT_ITEM_LACKING);
    return false;
  }
  for (const ItemRecord& stack : std::vector(bag.items)) {
    if (stack.entry != entry || stack.isWorn() || count == 0) continue;
    const int some = std::min(stack.count, count);
    take(session, stack.id, some);
    count -= some;
  }
  return true;
}

bool take(Session& session, int64_t id, int count) {
  Bag& bag = session.part<Bag>();
  ItemRecord* item = bag.find(id);
  if (!item || item->count < count) return false;
  item->count -= count;
  G2C_ITEMS changed;
  if (item->count > 0) {
    changed.changed.push_back(*item);
  } else {
    changed.gone.push_back(id);
    std::erase_if(bag.items, [id](const ItemRecord& other) { return other.id == id; });
  }
  session.send(changed);
  return true;
}

}  // namespace realm
