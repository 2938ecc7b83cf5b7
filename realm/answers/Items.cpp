/*
 * Holds the bag and what is done with the items in it: using, composing, choosing and renaming.
 * Handlers that use up items go through `spend`, which either refuses with a result or takes the
 * items, and the effect follows only when it returns a template. Beneath them, `put` changes a bag
 * without telling anybody, while `gain` and `take` change it and inform the client. Templates and
 * choices come from `itemTables`, which reads its files once.
 */
#include <algorithm>
#include <fstream>
#include <iterator>

#include "engine/files/DataFolder.h"
#include "realm/Bag.h"
#include "realm/Hero.h"

namespace realm {
namespace {

constexpr int SUPER_COMPOSE = 1, SUPER_USE = 2, MOST_AT_ONCE = 100000;
// Compared with `size`, which counts bytes: a letter outside ASCII takes more than one in UTF-8.
constexpr size_t LONGEST_NAME = 18;

std::string shipped(const char* file) {
  // Binary mode keeps the line ends as they are in the file. A file that cannot be opened gives an
  // empty text, not an exception.
  std::ifstream stream(engine::dataFolder() + "config/Item/" + file, std::ios::binary);
  return {std::istreambuf_iterator<char>(stream), {}};
}

// Takes so many of an item when the hero owns and may use them; its template, or nothing when the player was refused.
const ItemTemplate* spend(Session& session, int64_t id, int count) {
  const ItemRecord* item = session.part<Bag>().find(id);
  // A missing item is turned into `end()`, the same as an unknown template, so one test covers
  // both. It must stay first in the condition below, because `item` may be null until it has
  // passed.
  const auto found = item ? itemTables().items.find(item->entry) : itemTables().items.end();
  if (found == itemTables().items.end() || count < 1 || count > MOST_AT_ONCE || item->count < count) {
    session.result(RESULT_ITEM_LACKING);
    return nullptr;
  }
  const ItemTemplate& ref = found->second;
  if (session.part<Hero>().level < ref.uselevel) {
    session.result(RESULT_ITEM_LEVEL, {std::to_string(ref.uselevel)});
    return nullptr;
  }
  // A deadline of 0 means that the item does not expire. In the very second of its deadline it can
  // still be used.
  if (item->deadline_time && item->deadline_time < session.realm.now()) {
    session.result(RESULT_ITEM_EXPIRED);
    return nullptr;
  }
  // May remove the stack, after which `item` points to nothing valid. `ref` lies in the static
  // tables and outlives it, so it can be returned.
  take(session, id, count);
  return &ref;
}

void apply(Session& session, const ItemTemplate& item, int count) {
  Hero& hero = session.part<Hero>();
  const std::string& what = item.effects[size_t(0)].text();
  // The effects hold a name and an amount for one piece: "gold" and 50, used three times, add 150.
  const int64_t amount = item.effects[size_t(1)].whole() * count;
  if (what == "power") hero.power += int32_t(amount);
  if (what == "store_cash") hero.store_cash += amount;
  if (what == "gold") hero.gold += amount;
  sendHero(session);
  session.result(RESULT_ITEM_USE, {std::to_string(item.entry)});
}

const Answer USE(+[](Session& session, const C2G_ITEM_USE& message) {
  const ItemRecord* item = session.part<Bag>().find(message.id);
  const auto ref = item ? itemTables().items.find(item->entry) : itemTables().items.end();
  if (ref == itemTables().items.end()) return session.result(RESULT_ITEM_LACKING);
  if (ref->second.action == "exchangeItem") {
    const int needed = int(ref->second.effects[size_t(1)].whole());
    // Only whole groups are exchanged. If 10 are needed, 30 give 3 of the new item, while 25 are
    // refused before anything is taken. The test for less than 1 also keeps the remainder from
    // dividing by zero; a count of 0 gets past here, but `spend` refuses it.
    if (needed < 1 || message.count % needed) return session.result(RESULT_ITEM_LACKING);
    if (const ItemTemplate* spent = spend(session, message.id, message.count))
      gain(session, int(spent->effects[size_t(0)].whole()), message.count / needed);
  } else if (ref->second.action == "gain") {
    if (const ItemTemplate* spent = spend(session, message.id, message.count)) apply(session, *spent, message.count);
  } else {
    session.result(RESULT_ITEM_LACKING);
  }
});

const Answer USE_SUPER(+[](Session& session, const C2G_ITEM_USE_EX& message) {
  const ItemTemplate* spent = spend(session, message.itemUID, message.itemUseCount);
  if (!spent) return;
  if (message.itemUseType == SUPER_USE) return apply(session, *spent, message.itemUseCount);
  if (message.itemUseType == SUPER_COMPOSE && spent->compose > 0)
    gain(session, spent->entry + 1, message.itemUseCount / spent->compose);
});

const Answer RENAME(+[](Session& session, const C2G_ROLE_CHANGE_NAME& message) {
  const ItemRecord* item = session.part<Bag>().find(message.itemID);
  if (!item || itemTables().items.at(item->entry).action != "rename") return session.result(RESULT_ITEM_LACKING);
  // The name is checked before `spend`, so that a bad one does not cost the player his item.
  if (message.newName.empty() || message.newName.size() > LONGEST_NAME) return session.result(RESULT_NAME_BAD);
  if (!spend(session, message.itemID, 1)) return;
  session.part<Hero>().name = message.newName;
  sendHero(session);
  session.send(G2C_ROLE_CHANGE_NAME{});
});

const Answer CHOOSE(+[](Session& session, const C2G_ITEM_USE_CHOICE_ITEM& message) {
  const ItemRecord* item = session.part<Bag>().find(message.itemUid);
  // The first effect of such an item is the number of its library of choices.
  const int64_t library = item ? itemTables().items.at(item->entry).effects[size_t(0)].whole() : 0;
  const auto& choices = itemTables().choices;
  // The client names the entry he wants, so it must be found in the library of this very item;
  // otherwise he could pick from another one.
  const bool offered = std::any_of(choices.begin(), choices.end(), [&](const ChoiceItem& c) {
    return c.lib == library && c.itemEntryId == message.chooseItemEntry;
  });
  if (!offered) return session.result(RESULT_ITEM_LACKING);
  if (spend(session, message.itemUid, message.chooseItemCount))
    gain(session, message.chooseItemEntry, message.chooseItemCount);
});

const Welcome BAG(&sendItems);

const Beginning SAMPLE([](Account& account) {
  Bag& bag = account.part<Bag>();
  for (const auto& [entry, item] : itemTables().items) {
    // The variable hides the function of the same name, hence the `realm::` in front of the call.
    ItemRecord& put = realm::put(bag, entry,
                                 item.isEquip()   ? 1
                                 : entry == 40030 ? 12
                                 : entry == 40040 ? 65
                                 : entry == 40010 ? 2
                                                  : 8);
    // Spreads the levels from 1 to 7 by entry: 40030 leaves 4 when divided by 7 and gets level 5.
    put.enhance_level = 1 + entry % 7;
    // Equipment of quality 4 with entry 1023 scores 480 + 23 = 503.
    put.equip_score = item.isEquip() ? item.quality * 120 + entry % 50 : 0;
    put.equip_star = item.isEquip() && item.quality > 3 ? 2 : 0;
  }
});

}  // namespace

const ItemTables& itemTables() {
  static const ItemTables tables = ItemTables::read(shipped("items.csv"), shipped("choices.csv"), true);
  return tables;
}

// The pointer leads into the bag itself, so changes through it last, but it must not be kept once
// items are added or removed. Null when the bag has no such id.
ItemRecord* Bag::find(int64_t id) {
  const auto found = std::find_if(items.begin(), items.end(), [id](const ItemRecord& item) { return item.id == id; });
  return found == items.end() ? nullptr : &*found;
}

// Equipment does not stack: three pieces become three records with a count of 1 and an id each.
// Other goods join the stack of their entry, so 5 added to 8 make 13, and get a new record only
// when there is none. The count must be at least 1, and an unknown entry throws; `gain` checks
// both beforehand. The reference returned holds until the bag next changes.
ItemRecord& put(Bag& bag, int entry, int count) {
  const auto& item = itemTables().items.at(entry);
  if (!item.isEquip())
    for (ItemRecord& stack : bag.items)
      if (stack.entry == entry) {
        stack.count += count;
        return stack;
      }
  // `lastId` only rises, so a new record does not get the id of one that has gone.
  for (int i = 0; i < (item.isEquip() ? count : 1); ++i)
    bag.items.push_back(
        {.id = ++bag.lastId, .entry = entry, .count = item.isEquip() ? 1 : count, .equip_quality = item.quality});
  return bag.items.back();
}

void sendItems(Session& session) { session.send(G2C_ITEMS{session.part<Bag>().items, {}, true}); }

void gain(Session& session, int entry, int count) {
  if (count < 1 || !itemTables().items.contains(entry)) return;
  put(session.part<Bag>(), entry, count);
  sendItems(session);
  session.send(G2C_ITEM_GAIN{entry, count});
}

// Takes all or nothing: when the stack is too small it returns false, and neither the bag nor the
// client hears of it. A stack that reaches 0 is removed, and the client gets its id under `gone`;
// otherwise he gets the record, copied after the count was lowered.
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
