/*
 * Works out which pieces of the bag would improve a pet's gear, and from that which are worth
 * keeping. The core is bestOf, which gives one answer for each slot; the functions on top of it
 * differ in which pieces they admit and in what counts as an improvement. dressFighters plays one
 * of them through for the pets in the campaign lineup, on its own copies of the bag and the
 * outfits. Nothing is put on here: callers get pieces, ids or outfits to act on.
 */
#include "game/logic/pet/PetEquip.h"

#include <algorithm>
#include <map>
#include <set>

#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/equip/Workshop.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"

namespace {

std::set<int> gemsOf(const Item& item) { return equipRules().gems.kindsIn(item.data.gems); }

// How many pieces carry each kind of gem.
template <class Items>
std::map<int, int> countGems(const Items& items) {
  std::map<int, int> counts;
  for (const Item* item : items)
    if (item)
      for (const int gem : gemsOf(*item)) ++counts[gem];
  return counts;
}
// Whoever wears so many pieces with gems of one kind is dressed by hand.
bool isDressedByHand(const WornItems& worn) {
  // Reaching the limit is enough here, while bestEquipment drops a piece only when the limit is
  // passed.
  return std::ranges::any_of(countGems(worn), [](const auto& gem) { return gem.second >= MAX_USE_GEMTYPE_COUNT; });
}

bool mayWear(const PetRecord& pet, const Item& item) {
  // Both levels must do: a piece enhanced to 30 is refused to a pet of level 29, whatever the
  // hero's level.
  return !item.data.take_effect && pet.level >= item.data.enhance_level &&
         GetHeroProperty(HERO_LEVEL) >= item.ref->uselevel;
}

bool hasHigherStar(const Item* a, const Item* b) { return a->ref->equipStar > b->ref->equipStar; }
// A piece that was enhanced may be worth more than a fresh one of a higher star. Some servers tell no scores.
bool isWorthChanging(const Item* a, const Item* b) {
  // Equal scores pass, so where all of them are 0 the star alone decides.
  return hasHigherStar(a, b) && a->data.equip_score >= b->data.equip_score;
}

// `counts` says whether a piece may be used at all, `outdoes` whether it beats the worn one; among
// those that pass, isBetterPiece picks. Against a worn piece of star 3 and score 500,
// isWorthChanging turns down star 5 with 480 but admits star 4 with 520, so the star 4 is chosen.
template <class Test>
BetterEquips bestOf(const std::vector<Item*>& bag, const WornItems& worn, Test counts,
                    bool outdoes(const Item*, const Item*) = &isWorthChanging) {
  BetterEquips better{};
  for (Item* item : bag) {
    const auto slot = size_t(std::ranges::find(PET_SLOTS, item->ref->type) - PET_SLOTS.begin());
    // A type without a slot gives the size as its index, so it must be ruled out before worn[slot]
    // is read.
    if (slot == PET_SLOTS.size() || !counts(*item)) continue;
    if (worn[slot] && !outdoes(item, worn[slot])) continue;
    if (!better[slot].item || isBetterPiece(item, better[slot].item))
      better[slot] = {worn[slot] ? BetterEquip::HIGHER_STAR : BetterEquip::EMPTY_SLOT, item};
  }
  return better;
}

using Choice = BetterEquips(const std::vector<Item*>& bag, const PetRecord& pet, const WornItems& worn);

BetterEquips bestNow(const std::vector<Item*>& bag, const PetRecord& pet, const WornItems& worn) {
  if (isDressedByHand(worn)) return {};
  return bestOf(bag, worn, [&pet](const Item& item) { return mayWear(pet, item); });
}
// Compares stars alone: a fresh piece has a low score only until it is enhanced like the worn one.
BetterEquips bestOnceEnhanced(const std::vector<Item*>& bag, const PetRecord& pet, const WornItems& worn) {
  if (isDressedByHand(worn)) return {};
  return bestOf(bag, worn, [&pet](const Item& item) { return mayWear(pet, item); }, &hasHigherStar);
}
// A piece that is only a little better is no reason to change, but worth keeping.
BetterEquips anyBetter(const std::vector<Item*>& bag, const PetRecord& pet, const WornItems& worn) {
  return bestOf(bag, worn, [&pet](const Item& item) { return mayWear(pet, item); }, &isBetterPiece);
}
// Leaves the levels out, so that a piece counts which the pet or the hero has yet to grow into.
BetterEquips anyBetterLater(const std::vector<Item*>& bag, const PetRecord&, const WornItems& worn) {
  return bestOf(bag, worn, [](const Item& item) { return !item.data.take_effect; }, &isBetterPiece);
}

// Each piece serves one pet, and what that one lays aside may serve the next.
Outfits dressFighters(Choice& choose) {
  std::vector<PetRecord> pets = PetSystem::getInstance().getPetInfoList();
  const Lineup& lineup = CampaignSystem::getInstance().getCampaignArray(BattleQueueType::Campaign);
  std::erase_if(pets, [&lineup](const PetRecord& pet) { return !contains(lineup, pet.entry); });
  // Stable, so pets of equal quality and level keep the order of the list, the strongest first.
  std::ranges::stable_sort(pets, {}, &turnForGear);
  std::vector<Item*> bag = ItemSystem::getInstance().getStore(Equip);
  Outfits outfits;
  for (const PetRecord& pet : pets) {
    WornItems worn = wornBy(pet.entry);
    const BetterEquips better = choose(bag, pet, worn);
    for (size_t slot = 0; slot < worn.size(); ++slot) {
      if (!better[slot].item) continue;
      // The taken piece leaves the bag before the next pet chooses, and the one it replaces comes
      // in: a star 3 laid aside for a star 5 may still fill another pet's empty slot.
      std::erase(bag, better[slot].item);
      if (worn[slot]) bag.push_back(worn[slot]);
      worn[slot] = better[slot].item;
    }
    outfits.emplace_back(pet.entry, worn);
  }
  return outfits;
}

// The pieces in the bag that the pets who fight could wear, now or later.
std::set<int64_t> wantedByFighters() {
  // Each run starts again from the full bag, and a piece is wanted if either gives it to somebody.
  // The outfits also hold what is worn already, hence the check on isWorn.
  std::set<int64_t> wanted;
  for (const Outfits& outfits : {dressFighters(anyBetter), dressFighters(anyBetterLater)})
    for (const auto& [pet, worn] : outfits)
      for (const Item* piece : worn)
        if (piece && !piece->data.isWorn()) wanted.insert(piece->data.id);
  return wanted;
}

}  // namespace

// Equal pieces do not beat each other, which sorting by this rule requires. Star 4 with score 100
// beats star 3 with 900.
bool isBetterPiece(const Item* a, const Item* b) {
  return std::pair(a->ref->equipStar, a->data.equip_score) > std::pair(b->ref->equipStar, b->data.equip_score);
}

std::vector<Item*> bagPieces(opItemType type) {
  std::vector<Item*> pieces = ItemSystem::getInstance().getStore(Equip);
  std::erase_if(pieces, [type](const Item* item) { return item->ref->type != type; });
  std::ranges::stable_sort(pieces, &isBetterPiece);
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

// Quality is negated to put the highest first: quality 4 at level 10 gives (-4, 10), ahead of (-4,
// 30) and of (-3, 1).
std::pair<int, int> turnForGear(const PetRecord& pet) { return {-pet.quality, pet.level}; }

Outfits bestOutfits() { return dressFighters(bestNow); }

std::set<int64_t> lastingGear() {
  std::set<int64_t> lasting;
  for (const auto& [pet, worn] : dressFighters(bestOnceEnhanced))
    for (const Item* piece : worn)
      if (piece) lasting.insert(piece->data.id);
  return lasting;
}

// Offers the piece as a bag of one to each outfit in turn, and the first pet that gains from it is
// returned. `outfits` may name only pets the hero still has, for their records are read without a
// check.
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

std::string whyKept(const Item& piece, const std::set<int64_t>& kept) {
  if (piece.data.isWorn() || !kept.contains(piece.data.id)) return "";
  return Localize_cns(isMadeStronger(piece) ? "KEEP_RISEN" : "KEEP_NEEDED");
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
    // Null when the pet is dressed by hand and nothing was chosen; the set is only asked about
    // chosen pieces, so that entry changes nothing.
    dropped.insert(poorest);
  }
  std::vector<int64_t> ids;
  for (Item* item : chosen)
    if (!dropped.contains(item)) ids.push_back(item->data.id);
  return ids;
}
