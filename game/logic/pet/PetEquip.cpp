#include "game/logic/pet/PetEquip.h"

#include <algorithm>
#include <map>
#include <set>

#include "game/logic/equip/Workshop.h"
#include "game/logic/role/Hero.h"

namespace {

std::set<int> gemsOf(const Item& item) { return equipRules().gems.kindsIn(item.data.gems); }

// How many pieces carry each kind of gem.
template <class Items>
std::map<int, int> countGems(const Items& items) {
  std::map<int, int> counts;
  for (const Item* item : items)
    if (item)
      for (int gem : gemsOf(*item)) ++counts[gem];
  return counts;
}

bool mayWear(const PetRecord& pet, const Item& item) {
  return !item.data.take_effect && pet.level >= item.data.enhance_level &&
         GetHeroProperty(HERO_LEVEL) >= item.ref->uselevel;
}

}  // namespace

bool isBetterPiece(const Item* a, const Item* b) {
  return std::pair(a->ref->equipStar, a->data.equip_score) > std::pair(b->ref->equipStar, b->data.equip_score);
}

WornItems wornBy(int pet) {
  WornItems worn{};
  for (Item* item : ItemSystem::getInstance().GetPetEquip()) {
    if (item->data.equip_owner != pet) continue;
    const auto slot = std::find(PET_SLOTS.begin(), PET_SLOTS.end(), item->ref->type);
    if (slot != PET_SLOTS.end()) worn[size_t(slot - PET_SLOTS.begin())] = item;
  }
  return worn;
}

BetterEquips checkEquipment(const PetRecord& pet) {
  BetterEquips better{};
  const WornItems worn = wornBy(pet.entry);
  for (const auto& [gem, count] : countGems(worn))
    if (count >= MAX_USE_GEMTYPE_COUNT) return better;
  for (Item* item : ItemSystem::getInstance().getStore(Equip)) {
    const auto slot = std::find(PET_SLOTS.begin(), PET_SLOTS.end(), item->ref->type);
    if (slot == PET_SLOTS.end() || !mayWear(pet, *item)) continue;
    BetterEquip& best = better[size_t(slot - PET_SLOTS.begin())];
    if (!best.item || isBetterPiece(item, best.item)) best.item = item;
  }
  for (size_t i = 0; i < better.size(); ++i) {
    if (!worn[i] || !better[i].item) continue;
    better[i].why = BetterEquip::HIGHER_STAR;
    if (worn[i]->ref->equipStar >= better[i].item->ref->equipStar) better[i].item = nullptr;
  }
  return better;
}

// Of the pieces that would bring too many gems of one kind, the poorest stays in the bag.
std::vector<int64_t> bestEquipment(const PetRecord& pet) {
  std::vector<Item*> chosen;
  for (const BetterEquip& better : checkEquipment(pet))
    if (better.item) chosen.push_back(better.item);
  std::map<int, int> counts = countGems(wornBy(pet.entry));
  for (const auto& [gem, count] : countGems(chosen)) counts[gem] += count;
  std::set<Item*> dropped;
  for (const auto& [gem, count] : counts) {
    if (count <= MAX_USE_GEMTYPE_COUNT) continue;
    Item* poorest = nullptr;
    for (Item* item : chosen)
      if (gemsOf(*item).contains(gem) && (!poorest || item->data.equip_score < poorest->data.equip_score))
        poorest = item;
    dropped.insert(poorest);
  }
  std::vector<int64_t> ids;
  for (Item* item : chosen)
    if (!dropped.contains(item)) ids.push_back(item->data.id);
  return ids;
}
