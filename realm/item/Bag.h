#pragma once

#include <functional>
#include <map>
#include <span>

#include "game/net/ItemRecord.h"
#include "realm/Realm.h"
#include "realm/item/Ledger.h"
#include "rules/ItemConfig.h"
#include "rules/Prize.h"

namespace realm {

// All that an account owns, its money too. Nothing comes or goes but by what stands here, and the ledger knows of it.
class Bag {
 public:
  static constexpr auto NAME = "bag";

  // What a piece is like may be changed here; `change` makes something else of it.
  std::span<ItemRecord> all() { return items; }
  std::span<const ItemRecord> all() const { return items; }
  ItemRecord* find(int64_t id);
  int count(int entry) const;  // of a kind, but for what is worn
  int64_t money(int currency) const;
  std::map<int, int64_t> wealth() const;  // how much there is of everything, as the ledger has to say
  const Ledger& ledger() const { return book; }

  // Onto the stack from the same source, or as pieces of their own.
  ItemRecord& put(int entry, int count, int source = 0, const Why& why = Why::current());
  bool remove(int64_t id, int count, const Why& why = Why::current());  // false when there are fewer
  ItemRecord& change(int64_t id, const std::function<void(ItemRecord&)>& how, const Why& why = Why::current());
  int64_t newId() { return ++lastId; }
  void earn(int currency, int64_t amount, const Why& why = Why::current());  // below 0: it is spent
  void takeStock(const Why& why = Why::current());  // the ledger learns of what it has not heard of

 private:
  struct Money {
    int32_t currency = 0;
    int64_t amount = 0;
    FIELDS(currency, amount)
  };
  std::vector<ItemRecord> items;
  std::vector<Money> purse;
  Ledger book;
  int64_t lastId = 1000;

 public:
  FIELDS(items, purse, book, lastId)
};

const std::map<int, ItemTemplate>& itemTemplates();
const ItemTemplate* owned(Session& session, int64_t id);  // what one of the hero's items is; nothing: there is none
void sendItems(Session& session);                         // all that is other than the player knows it
void sendItems(Session& session, const std::vector<int64_t>& ids);  // these, as they are now, or that they have gone
// These tell the player.
void gain(Session& session, int entry, int count, const Why& why = Why::current());
bool take(Session& session, int64_t id, int count, const Why& why = Why::current());   // false when there are fewer
bool takeOf(Session& session, int entry, int count, const Why& why = Why::current());  // of a kind
// Takes so many of an item, and of its kind when its stack is too small, when the hero owns and may use them; its
// template, or nothing when the player was refused.
const ItemTemplate* spend(Session& session, int64_t id, int count, const Why& why = Why::current());

struct Cost {
  int64_t coins = 0, diamonds = 0;
  int powder = 0;
  std::vector<Prize> materials;
};
// All of it, or nothing; then the player is told what is short.
bool pay(Session& session, const Cost& cost, const Why& why = Why::current());

// Registers what using items does, by the action in their table. It spends them itself.
struct ItemAction {
  using Use = void (*)(Session& session, const ItemTemplate& item, int64_t id, int count);
  ItemAction(std::string action, Use use) { all().emplace(std::move(action), use); }
  static std::map<std::string, Use>& all();
};

}  // namespace realm
