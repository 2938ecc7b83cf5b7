/*
 * Changes what an account owns and keeps the client's picture of it in step. The methods of Bag
 * alter stacks and money and note the amounts in the ledger, but send nothing. The free functions
 * below them check a request first, then change the bag and send the outcome. What was last sent
 * of each item is kept with the session as packed bytes, and `sendItems` without ids finds what is
 * new, changed or gone by comparing against that.
 */
#include "realm/item/Bag.h"

#include <algorithm>
#include <span>

#include "game/net/Item.h"
#include "realm/equip/Workshop.h"
#include "realm/magicStone/MagicStones.h"
#include "realm/role/Hero.h"
#include "rules/KnownItems.h"
#include "rules/Tables.h"
#include "rules/battle/CampaignConfig.h"

namespace realm {
namespace {

// The most that one `spend` accepts. Counts arrive in client messages and are multiplied by an
// item's effects afterwards.
constexpr int MOST_AT_ONCE = 100000;

// What the player has been told of each of his items.
struct ToldItems {
  explicit ToldItems(Session&) {}
  std::map<int64_t, std::string> packed;
};

// The bytes serve as a fingerprint: two records count as equal when they would be written alike,
// so no field needs a comparison of its own.
std::string packed(const ItemRecord& item) {
  engine::NetPackWriter writer;
  writeField(writer, item);
  return writer.body();
}

// In parts: a packet has to stay below 64 KiB. The first one may replace all that the client knows.
void send(Session& session, std::span<const ItemRecord> changed, const std::vector<int64_t>& gone, bool all) {
  constexpr size_t AT_ONCE = 200;
  auto& told = session.kept<ToldItems>().packed;
  // Whatever goes out becomes the new state to compare with, so the next `sendItems` doesn't
  // repeat it.
  for (const ItemRecord& item : changed) told[item.id] = packed(item);
  for (const int64_t id : gone) told.erase(id);
  G2C_ITEMS message{{}, gone, all};
  // The body runs at least once, because a message with only lost ids, or the welcome of an empty
  // bag, still has to go out. 450 records leave as 200, 200 and 50.
  do {
    const auto part = changed.first(std::min(changed.size(), AT_ONCE));
    message.changed.assign(part.begin(), part.end());
    // The exchange leaves an empty message behind, so `gone` and `all` travel with the first part
    // only. With `all` set again, a later part would replace the earlier ones.
    session.send(std::exchange(message, {}));
    changed = changed.subspan(part.size());
  } while (!changed.empty());
}

const Welcome BAG(+[](Session& session) {
  // Forgotten first, or ids from before this welcome would stay and later be reported as gone.
  session.kept<ToldItems>().packed.clear();
  send(session, session.part<Bag>().all(), {}, true);
});

}  // namespace

const std::map<int, ItemTemplate>& itemTemplates() {
  static const auto items = rowsBy(&ItemTemplate::entry, tableRows<ItemTemplate>("Item/items/"));
  return items;
}

// Null also when the item exists but its entry has no template.
const ItemTemplate* owned(Session& session, int64_t id) {
  const ItemRecord* item = session.part<Bag>().find(id);
  return item ? valueAt(itemTemplates(), item->entry) : nullptr;
}

ItemRecord* Bag::find(int64_t id) { return findBy(items, &ItemRecord::id, id); }

// Worn pieces are left out, so costs can't be paid with them. `takeOf` picks its stacks by the
// same condition and relies on this number.
int Bag::count(int entry) const {
  int count = 0;
  for (const ItemRecord& item : items)
    if (item.entry == entry && !item.isWorn()) count += item.count;
  return count;
}

int64_t Bag::money(int currency) const {
  const Money* money = findBy(purse, &Money::currency, currency);
  return money ? money->amount : 0;
}

// Worn pieces count here, unlike in `count`. Currencies at zero are left out, as `Ledger::sums`
// leaves out entries that come to nothing.
std::map<int, int64_t> Bag::wealth() const {
  std::map<int, int64_t> wealth;
  for (const ItemRecord& item : items) wealth[item.entry] += item.count;
  for (const auto& [currency, amount] : purse)
    if (amount) wealth[currency] = amount;
  return wealth;
}

// Three of an equipment entry become three records of count 1, each with its own id; three of
// anything else are one record or enlarge one. The reference points into the vector and holds only
// until records are added or erased.
ItemRecord& Bag::put(int entry, int count, int source, const Why& why) {
  // Throws for an entry without a template, before the ledger has noted anything.
  const auto& item = itemTemplates().at(entry);
  book.note(entry, count, why);
  if (!item.isEquip())
    for (ItemRecord& stack : items)
      if (stack.entry == entry && stack.source == source) {
        stack.count += count;
        return stack;
      }
  for (int i = 0; i < (item.isEquip() ? count : 1); ++i) {
    items.push_back({.id = newId(),
                     .entry = entry,
                     .count = item.isEquip() ? 1 : count,
                     .source = source,
                     .equip_quality = item.quality,
                     .equip_score = plainScore(item)});
    // `lastId` is the id just given to this piece, so pieces made in one call are forged from
    // different numbers.
    if (equipRules().legend(entry)) forge(items.back(), newLuck(uint32_t(lastId)));
  }
  return items.back();
}

// A negative count is refused because it would add. Emptied stacks are erased, so pointers to
// records must be looked up again afterwards.
bool Bag::remove(int64_t id, int count, const Why& why) {
  ItemRecord* item = find(id);
  if (!item || count < 0 || item->count < count) return false;
  book.note(item->entry, -count, why);
  item->count -= count;
  std::erase_if(items, [](const ItemRecord& left) { return left.count < 1; });
  return true;
}

// The id must be in the bag, and `how` must not add or remove records, since it works on a
// reference into them. Turning one piece of entry 10 into entry 11 notes -1 of 10 and +1 of 11;
// other alterations leave the ledger alone.
ItemRecord& Bag::change(int64_t id, const std::function<void(ItemRecord&)>& how, const Why& why) {
  ItemRecord& item = *find(id);
  const int entry = item.entry, count = item.count;
  how(item);
  if (item.entry == entry && item.count == count) return item;
  book.note(entry, -count, why);
  book.note(item.entry, item.count, why);
  return item;
}

// A currency gets its row at its first use. Nothing here stops an amount from falling below zero;
// `pay` compares before it calls this.
void Bag::earn(int currency, int64_t amount, const Why& why) {
  Money* money = findBy(purse, &Money::currency, currency);
  (money ? *money : purse.emplace_back(Money{currency, 0})).amount += amount;
  book.note(currency, amount, why);
}

void Bag::takeStock(const Why& why) {
  // A copy, so the notes made in the loop don't disturb it. With 50 owned and 30 noted, 20 are
  // added; a second call finds no difference and notes nothing.
  const auto known = book.sums();
  for (const auto& [entry, count] : wealth()) {
    const int64_t* noted = valueAt(known, entry);
    book.note(entry, count - (noted ? *noted : 0), why);
  }
}

const ItemTemplate* spend(Session& session, int64_t id, int count, const Why& why) {
  const ItemTemplate* ref = owned(session, id);
  // The whole kind is counted, not just the stack with this id.
  if (!ref || count < 1 || count > MOST_AT_ONCE || session.part<Bag>().count(ref->entry) < count) {
    session.result(RESULT_ITEM_LACKING);
    return nullptr;
  }
  if (session.part<Hero>().level < ref->uselevel) {
    session.result(RESULT_ITEM_LEVEL, {std::to_string(ref->uselevel)});
    return nullptr;
  }
  // A deadline of 0 means that the item doesn't expire.
  const ItemRecord* item = session.part<Bag>().find(id);
  if (item->deadline_time && item->deadline_time < session.realm.now()) {
    session.result(RESULT_ITEM_EXPIRED);
    return nullptr;
  }
  // Worked out before `take`, which may erase the stack that `item` points to. With 5 here and 8
  // wanted, 5 leave this stack and 3 come from others; a remainder of 0 takes nothing.
  const int here = std::min(item->count, count);
  take(session, id, here, why);
  takeOf(session, ref->entry, count - here, why);  // what was bought on the market lies apart
  return ref;
}

void sendItems(Session& session) {
  // Works on a copy: each item still owned is extracted from it, so what remains at the end are
  // the ids that have gone.
  auto gone = session.kept<ToldItems>().packed;
  std::vector<ItemRecord> changed;
  for (const ItemRecord& item : session.part<Bag>().all()) {
    const auto told = gone.extract(item.id);
    if (!told || told.mapped() != packed(item)) changed.push_back(item);
  }
  std::vector<int64_t> ids;
  for (const auto& [id, item] : gone) ids.push_back(id);
  if (!changed.empty() || !ids.empty()) send(session, changed, ids, false);
}

void sendItems(Session& session, const std::vector<int64_t>& ids) {
  std::vector<ItemRecord> changed;
  std::vector<int64_t> gone;
  for (const int64_t id : ids)
    if (const ItemRecord* item = session.part<Bag>().find(id))
      changed.push_back(*item);
    else
      gone.push_back(id);
  send(session, changed, gone, false);
}

void gain(Session& session, int entry, int count, const Why& why) {
  if (count < 1 || !isItem(entry)) return;
  Bag& bag = session.part<Bag>();
  // `put` appends new records at the end, so everything from this index on is new. When nothing
  // is, an existing stack has grown and its id is sent instead.
  const size_t owned = bag.all().size();
  ItemRecord& last = bag.put(entry, count, 0, why);
  last.enhance_level = stoneLevel(session, entry);
  std::vector<int64_t> ids;
  for (const ItemRecord& piece : bag.all().subspan(owned)) ids.push_back(piece.id);
  if (ids.empty()) ids.push_back(last.id);
  sendItems(session, ids);
  session.send(G2C_ITEM_GAIN{entry, count});
}

bool takeOf(Session& session, int entry, int count, const Why& why) {
  const Bag& bag = session.part<Bag>();
  // Checked before anything is taken, so a refusal leaves the bag untouched.
  if (count < 0 || bag.count(entry) < count) {
    session.result(RESULT_ITEM_LACKING);
    return false;
  }
  // The stack is searched anew each round because `take` may erase it. For 6 from stacks of 3 and
  // 5, the rounds take 3 and 3.
  while (count > 0) {
    const auto stack =
        std::ranges::find_if(bag.all(), [&](const ItemRecord& item) { return item.entry == entry && !item.isWorn(); });
    const int some = std::min(stack->count, count);
    take(session, stack->id, some, why);
    count -= some;
  }
  return true;
}

bool take(Session& session, int64_t id, int count, const Why& why) {
  if (!session.part<Bag>().remove(id, count, why)) return false;
  sendItems(session, {id});
  return true;
}

bool pay(Session& session, const Cost& cost, const Why& why) {
  Bag& bag = session.part<Bag>();
  std::map<int, int64_t> needed;
  // Adds up repeated materials: two lines of 3 of the same entry need 6 together, which separate
  // checks would miss.
  for (const Prize& item : cost.materials) needed[item.entry] += item.count;
  const auto isShort = [&](const auto& item) { return item.second < 0 || bag.count(item.first) < item.second; };
  // The first shortage in this order is the one reported. Negative costs count as short, since
  // subtracting them below would hand out money.
  const int reason = std::ranges::any_of(needed, isShort)                       ? RESULT_ITEM_LACKING
                     : cost.powder < 0 || bag.money(POWDER) < cost.powder       ? RESULT_NO_POWDER
                     : cost.diamonds < 0 || bag.money(DIAMONDS) < cost.diamonds ? RESULT_NO_DIAMONDS
                     : cost.coins < 0 || bag.money(COINS) < cost.coins          ? RESULT_NO_COINS
                                                                                : 0;
  if (reason) {
    session.result(reason);
    return false;
  }
  // Everything has been checked by now, so no payment stops halfway. Costs of 0 leave no trace in
  // the ledger.
  for (const auto& [entry, count] : needed) takeOf(session, entry, int(count), why);
  bag.earn(DIAMONDS, -cost.diamonds, why);
  bag.earn(COINS, -cost.coins, why);
  bag.earn(POWDER, -cost.powder, why);
  if (cost.diamonds) DiamondNews::tell(session, DiamondMove::SPENT, cost.diamonds);
  if (cost.diamonds || cost.coins || cost.powder) sendHero(session);
  return true;
}

}  // namespace realm
