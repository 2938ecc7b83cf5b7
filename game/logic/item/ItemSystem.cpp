/*
 * Keeps the account's items and the tables that describe them. The tables are loaded once in the
 * constructor; the items come from the server through receive(), which ties each record to its
 * template and then fires ITEM_UPDATE. Lookups walk the items by id and hand out plain pointers,
 * while items_ stays the owner. The message handlers and text transforms at the top reach the same
 * data through getInstance().
 */
#include "game/logic/item/ItemSystem.h"

#include <algorithm>

#include "Results.h"
#include "engine/draw/Pictures.h"
#include "game/logic/equip/Workshop.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/sound/GameSound.h"
#include "game/logic/text/XmlConverter.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Item.h"
#include "rules/Tables.h"

namespace {

ON_SERVER_MESSAGE(G2C_ITEMS, passTo<ItemSystem>);

void onGain(const G2C_ITEM_GAIN& message) {
  const std::string name = ItemSystem::getInstance().getItemName(message.itemEntryId);
  // An unknown item has an empty name and gives no tip, but ITEM_GAIN is fired for it all the
  // same.
  if (!name.empty()) tip("ITEM_GAIN_TIPS", name, message.count);
  FireEvent(ITEM_GAIN, {message.itemEntryId, message.count});
  if (message.itemEntryId != POWDER_BOX) return;
  // The event carries the id of a box that is held, so nothing is fired while items_ has none that
  // is unworn.
  if (const Item* box = ItemSystem::getInstance().getItemLogicInfoByEntry(POWDER_BOX))
    FireEvent(GOT_POWDER_BOX, {box->data.id});
}
ON_SERVER_MESSAGE(G2C_ITEM_GAIN, onGain);

ON_SERVER_MESSAGE(G2C_ROLE_CHANGE_NAME, announce<ROLE_CHANGE_NAME>);

// Counts are summed in 64 bits and cut to the range of int here: 3000000000 becomes 2147483647,
// and -5 becomes 0.
int clamped(int64_t count) { return int(std::clamp<int64_t>(count, 0, INT32_MAX)); }

// An item's entry becomes its name in texts of the server; the first kind drops a message about an unknown item.
std::optional<Value> nameOf(const Value& entry, bool needed) {
  const ItemTemplate* item = ItemSystem::getInstance().getItemTemplateInfo(int(entry.whole()));
  if (item) return Value(item->name);
  return needed ? std::nullopt : std::optional(entry);
}
const MsgTransform ITEM_NAME(1, [](const Value& entry, const Value*, bool&) { return nameOf(entry, true); });
const MsgTransform ITEM_NAME_OR_ENTRY(13, [](const Value& entry, const Value*, bool&) { return nameOf(entry, false); });

const MsgTransform QUALITY(2, [](const Value& quality, const Value*, bool&) {
  constexpr const char* WORDS[] = {"white", "white", "deepskyblue", "greenyellow", "darkorchid", "darkorange", "white"};
  // WORDS has seven entries, so colourOf must give an index from 0 to 6.
  return std::string("#") + WORDS[colourOf(int(quality.whole()))];
});
// Equipment is named in the colour of its quality, which stands behind the entry and is used up.
const MsgTransform COLOURED_NAME(15, [](const Value& entry, const Value* quality, bool& usesNext) {
  constexpr int NONE = 100;
  // Set before the item is looked at, so the quality is taken out of the text even when the name
  // ends up yellow.
  usesNext = quality != nullptr;
  const ItemTemplate* item = ItemSystem::getInstance().getItemTemplateInfo(int(entry.whole()));
  const bool coloured = item && item->isEquip() && quality && quality->whole() != NONE;
  // With false, nameOf gives a value for unknown items too, namely the entry itself, so it can be
  // dereferenced without a test.
  return XmlConverter::coloured(coloured ? std::string(qualityLook(int(quality->whole())).colour) + "stroke" : "yellow",
                                format("%s", *nameOf(entry, false)));
});

}  // namespace

ItemSystem::ItemSystem()
    : templates_(rowsBy(&ItemTemplate::entry, tableRows<ItemTemplate>("Item/items/"))),
      equips_(rowsBy(&EquipTemplate::entry, tableRows<EquipTemplate>("Item/equips.csv"))),
      suits_(rowsBy(&SuitTemplate::Id, tableRows<SuitTemplate>("Item/suits.csv"))),
      attributes_(rowsBy(&AttributeTemplate::Id, tableRows<AttributeTemplate>("Item/attributes.csv"))),
      choices_(tableRows<ChoiceItem>("Item/ChoiceItemConfig.csv")) {
  // The area names must be built as in GetItemImageNameByEntryId, or the icons would not be found.
  for (const auto& [entry, item] : templates_)
    Engine::current().pictures.addArea({.name = "item_" + std::to_string(item.Icon), .motif = item.motif});
  RegisterEvent(NET_RESULT, &ItemSystem::onResult, this);
}

// Items keep this pointer as their ref. It stays valid because templates_ is not changed after the
// constructor.
const ItemTemplate* ItemSystem::getItemTemplateInfo(int entry) const { return valueAt(templates_, entry); }
const EquipTemplate* ItemSystem::equip(int entry) const { return valueAt(equips_, entry); }

// What wakes a pet's star is easily missed among the rest.
bool ItemSystem::getItemNeedTipsByEntry(int entry) {
  return PetSystem::getInstance().getPetOfBreakThroughItem(entry) != 0;
}

std::string ItemSystem::getItemName(int entry) const {
  const ItemTemplate* item = getItemTemplateInfo(entry);
  return item ? item->name : "";
}

Own<Item> ItemSystem::preview(int entry, int quality) const {
  const ItemTemplate* ref = getItemTemplateInfo(entry);
  if (!ref) return nullptr;
  auto item = make<Item>();
  item->data.entry = entry;
  item->data.equip_quality = quality ? quality : ref->quality;
  item->ref = ref;
  return item;
}

Own<Item> ItemSystem::preview(const ItemRecord& theirs) const {
  Own<Item> item = preview(theirs.entry);
  if (!item) return item;
  // Replaces the entry and quality that the other preview filled in; the ref found there stays.
  // The wearer is cleared afterwards, since this copy brings it along.
  item->data = theirs;
  item->data.store = item->data.equip_owner = 0;
  return item;
}

const SuitTemplate* ItemSystem::suit(int entry) const {
  const EquipTemplate* piece = equip(entry);
  return piece ? valueAt(suits_, piece->suit) : nullptr;
}

std::vector<const ItemTemplate*> ItemSystem::suitPieces(int suit) const {
  std::vector<const ItemTemplate*> pieces;
  // Pieces without an item template are left out, so the result holds no null. The order is that
  // of the entries.
  for (const auto& [entry, piece] : equips_)
    if (piece.suit == suit && getItemTemplateInfo(entry)) pieces.push_back(getItemTemplateInfo(entry));
  return pieces;
}

const AttributeTemplate& ItemSystem::attribute(int key) const {
  // Static, so that the reference returned for an unknown key outlives the call.
  static const AttributeTemplate UNKNOWN;
  const AttributeTemplate* found = valueAt(attributes_, key);
  return found ? *found : UNKNOWN;
}

Item* ItemSystem::find(int64_t id) const {
  const auto found = items_.find(id);
  return found == items_.end() ? nullptr : found->second.get();
}

Item* ItemSystem::getItemLogicInfoByEntry(int entry) const {
  // A bound item is kept just until another match turns up; the first unbound one stays. With 5
  // bound, 7 and 9 unbound, the result is 7.
  Item* found = nullptr;
  for (const auto& [id, item] : items_)
    if (item->data.entry == entry && !item->data.isWorn() && (!found || found->data.isBound())) found = item.get();
  return found;
}

int ItemSystem::ItemCount(int entry, int quality) const {
  // A currency is not counted among the items: its first effect names the hero property that holds
  // the amount, and the quality asked for plays no part.
  if (const ItemTemplate* ref = getItemTemplateInfo(entry); ref && ref->type == ITEM_TYPE_CURRENCY)
    return clamped(GetHeroPropertyInfo()[ref->effects[0].text()].whole());
  int64_t count = 0;
  for (const auto& [id, item] : items_)
    if (item->data.entry == entry && !item->data.isWorn() && (!quality || item->quality() == quality))
      count += item->data.count;
  return clamped(count);
}

// The pointers belong to items_ and hold until receive() removes the item, so callers should not
// keep them across an update.
std::vector<Item*> ItemSystem::all(const std::function<bool(const Item&)>& wanted) const {
  std::vector<Item*> found;
  for (const auto& [id, item] : items_)
    if (wanted(*item)) found.push_back(item.get());
  return found;
}

// Goes by the template's store, whereas the three lists below go by the store in the record, which
// tells who wears the item.
std::vector<Item*> ItemSystem::getStore(itemRefStore store) const {
  return all([store](const Item& item) { return item.ref->store() == store && !item.data.isWorn(); });
}
std::vector<Item*> ItemSystem::GetPetEquip() const {
  return all([](const Item& item) { return item.data.store == ItemRecord::WORN_BY_PET; });
}
std::vector<Item*> ItemSystem::getFairyEquipList() const {
  return all([](const Item& item) { return item.data.store == ItemRecord::WORN_BY_FAIRY; });
}
std::vector<Item*> ItemSystem::getMountEquipList() const {
  return all([](const Item& item) { return item.data.store == ItemRecord::WORN_BY_RIDE; });
}

void ItemSystem::receive(const G2C_ITEMS& message) {
  // The order matters: first the clearing, then what is gone, then what has changed. An id that is
  // both gone and changed is in the bag at the end.
  if (message.all) items_.clear();
  for (int64_t id : message.gone) items_.erase(id);
  for (const ItemRecord& record : message.changed) {
    const ItemTemplate* ref = getItemTemplateInfo(record.entry);
    if (!ref || !record.id) continue;  // an older client does not know every item
    auto& item = items_[record.id];
    // An item already known keeps its object and gets new values, so pointers to it survive a
    // partial update. After a full one the objects are new.
    if (!item) item = make<Item>();
    item->data = record;
    item->ref = ref;
  }
  // Fired once, after the whole message is taken in, so listeners do not see a half-changed bag.
  FireEvent(ITEM_UPDATE);
}

void ItemSystem::onResult(const NetResult& result) {
  if (result.code == RESULT_ITEM_USE) GameSound::playEffect("effect_itemUse");
}

std::string GetItemImageNameByEntryId(int entry) {
  constexpr int UNKNOWN = 10001;
  const ItemTemplate* item = ItemSystem::getInstance().getItemTemplateInfo(entry);
  // The placeholder icon stands in both for an unknown item and for a template whose Icon is 0.
  return "item_" + std::to_string(item && item->Icon ? item->Icon : UNKNOWN);
}

std::string GetItemQualityImageNameByEntryId(int entry) {
  const ItemTemplate* item = ItemSystem::getInstance().getItemTemplateInfo(entry);
  // An unknown item gets the frame of quality 0.
  return qualityLook(item ? item->quality : 0).frame;
}
