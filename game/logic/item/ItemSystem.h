#pragma once

#include <map>
#include <vector>

#include "game/logic/item/Quality.h"
#include "game/logic/role/Account.h"
#include "game/net/ItemRecord.h"
#include "launch/framework/EventManager.h"
#include "rules/ItemConfig.h"

// An item of the hero, or a preview of one: its own values and its template.
struct Item : Object {
  ItemRecord data;
  const ItemTemplate* ref = nullptr;
  bool isOwned() const { return data.id != 0; }
  std::string getName() const { return ref->name; }
  int quality() const { return ref->isEquip() && data.equip_quality ? data.equip_quality : ref->quality; }
};

struct G2C_ITEMS;

struct ItemGain {
  int itemEntryId = 0, count = 0;
};
inline constexpr Event<NoArgs> ITEM_UPDATE{"ITEM_UPDATE"}, ROLE_CHANGE_NAME{"ROLE_CHANGE_NAME"};
inline constexpr Event<ItemGain> ITEM_GAIN{"ITEM_GAIN"};

class ItemSystem : public OfAccount<ItemSystem> {
 public:
  ItemSystem();
  const ItemTemplate* getItemTemplateInfo(int entry) const;
  const std::vector<ChoiceItem>& choices() const { return choices_; }
  static bool getItemNeedTipsByEntry(int entry);        // stands first among the goods
  std::string getItemName(int entry) const;             // empty for an unknown item
  Own<Item> preview(int entry, int quality = 0) const;  // 0: of its own quality; nothing for an unknown item
  Own<Item> preview(const ItemRecord& theirs) const;    // a piece of another player; who wears it is his affair
  const EquipTemplate* equip(int entry) const;
  const SuitTemplate* suit(int entry) const;  // the set that a piece belongs to
  std::vector<const ItemTemplate*> suitPieces(int suit) const;
  const AttributeTemplate& attribute(int key) const;  // empty for an unknown one
  Item* find(int64_t id) const;
  Item* getItemLogicInfoByEntry(int entry) const;         // one in the bag, not bound if it can be
  int ItemCount(int entry, int quality = 0) const;        // of that quality alone; coins and their like count too
  std::vector<Item*> getStore(itemRefStore store) const;  // what lies there, not what is worn
  std::vector<Item*> GetPetEquip() const;                 // what the pets wear
  std::vector<Item*> getFairyEquipList() const;           // what the companion spirit wears
  std::vector<Item*> getMountEquipList() const;           // what the mounts wear
  void receive(const G2C_ITEMS& message);

 private:
  void onResult(const struct NetResult& result);
  std::vector<Item*> all(const std::function<bool(const Item&)>& wanted) const;
  std::map<int, ItemTemplate> templates_;
  std::map<int, EquipTemplate> equips_;
  std::map<int, SuitTemplate> suits_;
  std::map<int, AttributeTemplate> attributes_;
  std::vector<ChoiceItem> choices_;
  std::map<int64_t, Own<Item>> items_;
};

std::string GetItemImageNameByEntryId(int entry);         // its icon
std::string GetItemQualityImageNameByEntryId(int entry);  // the frame around it
