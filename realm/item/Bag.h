#pragma once

#include <map>

#include "game/net/Item.h"
#include "realm/Realm.h"
#include "rules/ItemConfig.h"

namespace realm {

// The items of an account.
struct Bag {
  static constexpr auto NAME = "bag";
  std::vector<ItemRecord> items;
  int64_t lastId = 1000;
  FIELDS(items, lastId)

  ItemRecord* find(int64_t id);
  int count(int entry) const;  // of a kind, but for what is worn
};

const std::map<int, ItemTemplate>& itemTemplates();
const ItemTemplate* owned(Session& session, int64_t id);  // what one of the hero's items is; nothing: there is none
void sendItems(Session& session);                         // everything
void gain(Session& session, int entry, int count);        // and the player is told
bool take(Session& session, int64_t id, int count);       // false when there are fewer
bool takeOf(Session& session, int entry, int count);      // of a kind; else the player is told
// Onto the stack from the same source, or as pieces of their own.
ItemRecord& put(Bag& bag, int entry, int count, int source = 0);
// Takes so many of an item, and of its kind when its stack is too small, when the hero owns and may use them; its
// template, or nothing when the player was refused.
const ItemTemplate* spend(Session& session, int64_t id, int count);

// Registers what using items does, by the action in their table. It spends them itself.
struct ItemAction {
  using Use = void (*)(Session& session, const ItemTemplate& item, int64_t id, int count);
  ItemAction(std::string action, Use use) { all().emplace(std::move(action), use); }
  static std::map<std::string, Use>& all();
};

}  // namespace realm
