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

// What the piece itself gives. Boots of legend give a share of all speed.
double baseValueOf(const Item& item) {
  constexpr int USUAL_SPEED = 300;
  if (const double share = equipRules().speedShare(item.data.piece())) return share * USUAL_SPEED;
  const EquipTemplate* plain = ItemSystem::getInstance().equip(item.data.entry);
  return plain ? (plain->low + plain->high) / 2 : equipRules().baseValue(item.data.piece());
}

// A new piece of a higher star may still be worth less than what the pet wears. Only scores of legend gear can be
// compared.
bool gainsBy(const Item& item, const Item& now) {
  if (item.ref->equipStar <= now.ref->equipStar) return false;
  const bool isLegend = equipRules().legend(item.data.entry), wasLegend = equipRules().legend(now.data.entry);
  if (isLegend != wasLegend) return baseValueOf(item) > baseValueOf(now);
  return !isLegend || item.data.equip_score > now.data.equip_score;
}

template <class Test>
BetterEquips bestInBag(const WornItems& worn, Test counts) {
  BetterEquips better{};
  for (Item* item : ItemSystem::getInstance().getStore(Equip)) {
    const auto slot = std::find(PET_SLOTS.begin(), PET_SLOTS.end(), item->ref->type);
    if (slot == PET_SLOTS.end() || !counts(*item)) continue;
    const Item* now = worn[size_t(slot - PET_SLOTS.begin())];
    BetterEquip& best = better[size_t(slot - PET_SLOTS.begin())];
    if (now && !gainsBy(*item, *now)) continue;
    if (now) best.why = BetterEquip::HIGHER_STAR;
    if (!best.item || isBetterPiece(item, best.item)) best.item = item;
  }
  return better;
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
  const WornItems worn = wornBy(pet.entry);
  for (const auto& [gem, count] : countGems(worn))
    if (count >= MAX_USE_GEMTYPE_COUNT) return {};
  return bestInBag(worn, [&](const Item& item) { return mayWear(pet, item); });
}

const Item* pieceForLater(const PetRecord& pet) {
  const auto isKnown = [](const Item& item) { return !item.data.take_effect; };
  const Item* next = nullptr;
  for (const BetterEquip& better : bestInBag(wornBy(pet.entry), isKnown))
    if (better.item && (!next || better.item->ref->uselevel < next->ref->uselevel)) next = better.item;
  return next;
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
