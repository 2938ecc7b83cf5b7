#include "game/logic/pet/PetEquip.h"

#include <algorithm>
#include <map>
#include <set>
#include <tuple>
#include <utility>

#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/equip/ElemGemSystem.h"
#include "game/logic/equip/EquipSkills.h"
#include "game/logic/equip/Workshop.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Hero.h"
#include "rules/equip/WornGear.h"

namespace {

std::set<int> gemsOf(const Item& item) { return equipRules().gems.kindsIn(item.data.gems); }

// Whether so many pieces carry gems of one of these kinds that no other may.
bool isFullOf(const std::set<int>& gems, const WornItems& worn) {
  return std::ranges::any_of(gems, [&worn](int gem) {
    const auto carries = [gem](const Item* item) { return item && gemsOf(*item).contains(gem); };
    return std::ranges::count_if(worn, carries) >= MAX_USE_GEMTYPE_COUNT;
  });
}
// Whoever wears that many is dressed by hand.
bool isDressedByHand(const WornItems& worn) {
  return std::ranges::any_of(worn, [&worn](const Item* item) { return item && isFullOf(gemsOf(*item), worn); });
}

bool mayWear(const PetRecord& pet, const Item& item) {
  return !item.data.take_effect && pet.level >= item.data.enhance_level &&
         GetHeroProperty(HERO_LEVEL) >= item.ref->uselevel;
}

void wear(const WornItems& worn, GearValues& gear) {
  WornPieces pieces;
  for (size_t slot = 0; slot < worn.size(); ++slot) {
    if (!worn[slot]) continue;
    const ItemRecord& piece = worn[slot]->data;
    pieces[slot] = piece.piece();
    for (const ItemAttribute& attribute : piece.attributes) gear.add(attribute.key, attribute.value);
    gear.add(EquipSkills::getInstance().values(piece.id));
    gear.add(ElemGemSystem::getInstance().values(piece.id));
  }
  addWorn(equipRules(), pieces, gear);
}

// All else that the pet is given strengthens it alike, whatever it wears.
int powerIn(const GearValues& gear, const PetRecord& pet) {
  const int own = pet.combateForce - pet.ofGear;
  const auto bare = fighterOf(GetBattleTables(), pet.entry, pet.level, own);
  const auto full = fighterOf(GetBattleTables(), pet.entry, pet.level, own, gear);
  return bare && full ? forceWith(own, *bare, *full) : own;
}
int powerIn(const WornItems& worn, const PetRecord& pet) {
  GearValues gear;
  wear(worn, gear);
  return powerIn(gear, pet);
}

// The pet's power with one of the pieces for a slot beside the others that it wears. What they give together as a set
// is left out.
class Fitting {
 public:
  Fitting(WornItems worn, size_t slot, const PetRecord& pet) : slot_(slot), pet_(pet) {
    worn[slot] = nullptr;
    wear(worn, others_);
  }
  int powerWith(Item* piece) const {
    WornItems alone{};
    alone[slot_] = piece;
    GearValues gear = others_;
    wear(alone, gear);
    return powerIn(gear, pet_);
  }

 private:
  const size_t slot_;
  const PetRecord& pet_;
  GearValues others_;
};

// A score leaves out what a skill or an element stone gives. Some servers tell none, and ordinary gear may have none.
std::tuple<int, int, int> rankOf(const Item& piece) {
  const int told = piece.data.equip_score;
  return {told ? told : equipRules().score(piece.data.piece()), piece.ref->uselevel, piece.quality()};
}
bool hasMoreThanItsScore(const Item& piece) {
  return (holdsElemGem(piece) && ElemGemSystem::getInstance().stoneIn(piece.data.id)) ||
         !EquipSkills::getInstance().values(piece.data.id).empty();
}

// Of the pieces for a slot that count, the finest of each grade: what a pet would choose is among them, and it need not
// try on what has gathered in the bag for a year.
template <class Test>
std::vector<Item*> worthTrying(const std::vector<Item*>& bag, opItemType slot, Test counts) {
  constexpr size_t ENOUGH = 16;
  using Ranked = std::pair<std::tuple<int, int, int>, Item*>;
  std::map<std::pair<int, bool>, std::vector<Ranked>> grades;
  for (Item* item : bag)
    if (item->ref->type == slot && counts(*item))
      grades[{EquipRules::starOf(equipRules().legend(item->data.entry)), hasMoreThanItsScore(*item)}].emplace_back(
          rankOf(*item), item);
  std::vector<Item*> pieces;
  for (auto& [grade, all] : grades) {
    if (all.size() > ENOUGH) {
      std::ranges::nth_element(all, all.begin() + ENOUGH, std::greater(), &Ranked::first);
      all.resize(ENOUGH);
    }
    for (const auto& [rank, item] : all) pieces.push_back(item);
  }
  return pieces;
}

// Slot by slot, each beside the best for those before it: so the pet never loses by all of them together.
template <class Test>
BetterEquips bestOf(const std::vector<Item*>& bag, const PetRecord& pet, WornItems worn, Test counts) {
  BetterEquips better{};
  for (size_t slot = 0; slot < PET_SLOTS.size(); ++slot) {
    const Fitting fitting(worn, slot, pet);
    Item* const now = worn[slot];
    Item* best = now;
    int most = now ? fitting.powerWith(now) : 0;
    for (Item* item : worthTrying(bag, PET_SLOTS[slot], counts))
      if (const int power = fitting.powerWith(item); power > most) most = power, best = item;
    if (best == now) continue;
    const int before = powerIn(worn, pet);
    worn[slot] = best;
    if (!now || powerIn(worn, pet) > before)
      better[slot] = {now ? BetterEquip::STRONGER : BetterEquip::EMPTY_SLOT, best};
    else
      worn[slot] = now;  // its set is worth more
  }
  return better;
}

using Choice = BetterEquips(const std::vector<Item*>& bag, const PetRecord& pet, const WornItems& worn);

BetterEquips bestNow(const std::vector<Item*>& bag, const PetRecord& pet, const WornItems& worn) {
  if (isDressedByHand(worn)) return {};
  return bestOf(bag, pet, worn, [&pet](const Item& item) { return mayWear(pet, item); });
}
BetterEquips bestLater(const std::vector<Item*>& bag, const PetRecord& pet, const WornItems& worn) {
  return bestOf(bag, pet, worn, [](const Item& item) { return !item.data.take_effect; });
}

// Each piece serves one pet, and what that one lays aside may serve the next.
Outfits dressFighters(Choice& choose) {
  std::vector<Item*> bag = ItemSystem::getInstance().getStore(Equip);
  Outfits outfits;
  for (const int entry : turnsForGear(CampaignSystem::getInstance().getCampaignArray(BattleQueueType::Campaign))) {
    const PetRecord& pet = *PetSystem::getInstance().getPetInfoEntry(entry);
    WornItems worn = wornBy(entry);
    const BetterEquips better = choose(bag, pet, worn);
    for (size_t slot = 0; slot < worn.size(); ++slot) {
      if (!better[slot].item) continue;
      std::erase(bag, better[slot].item);
      if (worn[slot]) bag.push_back(worn[slot]);
      worn[slot] = better[slot].item;
    }
    outfits.emplace_back(entry, worn);
  }
  return outfits;
}

// Of the bag, what those who fight could wear, now or later.
std::set<int64_t> wantedByFighters() {
  std::set<int64_t> wanted;
  for (const Outfits& outfits : {dressFighters(bestNow), dressFighters(bestLater)})
    for (const auto& [pet, worn] : outfits)
      for (const Item* piece : worn)
        if (piece && !piece->data.isWorn()) wanted.insert(piece->data.id);
  return wanted;
}

}  // namespace

std::vector<Item*> bagPieces(const PetRecord& pet, opItemType type) {
  const Fitting fitting(wornBy(pet.entry), size_t(std::ranges::find(PET_SLOTS, type) - PET_SLOTS.begin()), pet);
  std::vector<std::pair<int, Item*>> found;
  for (Item* item : ItemSystem::getInstance().getStore(Equip))
    if (item->ref->type == type) found.emplace_back(fitting.powerWith(item), item);
  std::ranges::stable_sort(found, std::greater(), &std::pair<int, Item*>::first);
  std::vector<Item*> pieces;
  for (const auto& [power, item] : found) pieces.push_back(item);
  return pieces;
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
  return bestNow(ItemSystem::getInstance().getStore(Equip), pet, wornBy(pet.entry));
}

std::pair<int, int> turnForGear(const PetRecord& pet) { return {-pet.quality, pet.level}; }

std::vector<int> turnsForGear(const std::vector<int>& lineup) {
  std::vector<PetRecord> pets = PetSystem::getInstance().getPetInfoList();
  std::erase_if(pets, [&lineup](const PetRecord& pet) { return !contains(lineup, pet.entry); });
  std::ranges::stable_sort(pets, {}, &turnForGear);
  std::vector<int> turns;
  for (const PetRecord& pet : pets) turns.push_back(pet.entry);
  return turns;
}

Outfits bestOutfits() { return dressFighters(bestNow); }

int whoNeeds(Item& piece, const Outfits& outfits) {
  for (const auto& [entry, worn] : outfits) {
    const PetRecord& pet = *PetSystem::getInstance().getPetInfoEntry(entry);
    if (std::ranges::any_of(bestNow({&piece}, pet, worn), &BetterEquip::item)) return entry;
  }
  return 0;
}

std::set<int64_t> worthKeeping(const std::vector<Item*>& gear) {
  const std::set<int64_t> wanted = wantedByFighters();
  std::set<int64_t> kept;
  for (const Item* piece : gear)
    if (wanted.contains(piece->data.id) || isMadeStronger(*piece)) kept.insert(piece->data.id);
  return kept;
}

const Item* pieceForLater(const PetRecord& pet) {
  const Item* next = nullptr;
  for (const BetterEquip& better : bestLater(ItemSystem::getInstance().getStore(Equip), pet, wornBy(pet.entry)))
    if (better.item && (!next || better.item->ref->uselevel < next->ref->uselevel)) next = better.item;
  return next;
}

// They are put on one by one, and each has to fit beside what is worn by then. So one that takes away a gem may have to
// come first. When some never fit, the poorest stay in the bag.
std::vector<int64_t> bestEquipment(const PetRecord& pet) {
  const WornItems before = wornBy(pet.entry);
  const BetterEquips better = checkEquipment(pet);
  std::vector<size_t> order;  // of the slots
  for (size_t slot = 0; slot < better.size(); ++slot)
    if (better[slot].item) order.push_back(slot);
  const auto isFiner = [&better](size_t one, size_t other) {
    return std::tuple(rankOf(*better[one].item), other) > std::tuple(rankOf(*better[other].item), one);
  };
  std::ranges::sort(order, isFiner);
  std::vector<int64_t> most;
  do {
    std::vector<int64_t> fitting;
    WornItems worn = before;
    for (const size_t slot : order) {
      Item* const replaced = std::exchange(worn[slot], nullptr);
      const bool fits = !isFullOf(gemsOf(*better[slot].item), worn);
      worn[slot] = fits ? better[slot].item : replaced;
      if (fits) fitting.push_back(better[slot].item->data.id);
    }
    if (fitting.size() > most.size()) most = std::move(fitting);
  } while (most.size() < order.size() && std::ranges::next_permutation(order, isFiner).found);
  return most;
}
