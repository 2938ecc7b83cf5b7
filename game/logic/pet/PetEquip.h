#pragma once

#include <set>
#include <vector>

#include "game/logic/item/ItemSystem.h"
#include "game/net/Pet.h"
#include "rules/PetSlots.h"

using WornItems = std::array<Item*, PET_SLOTS.size()>;  // nothing in an empty slot
WornItems wornBy(int pet);

// The one rule for what is better: by its star, then by its score. Hints, red dots, the forge and the sale share it.
bool isBetterPiece(const Item* a, const Item* b);

struct BetterEquip {
  enum Why : int { EMPTY_SLOT = 2, HIGHER_STAR = 4 };  // as the hints' texts are numbered
  Why why = EMPTY_SLOT;
  Item* item = nullptr;
};
using BetterEquips = std::array<BetterEquip, PET_SLOTS.size()>;  // without an item: the slot needs nothing

BetterEquips checkEquipment(const PetRecord& pet);         // slot by slot: a higher star, and no lower score
std::vector<int64_t> bestEquipment(const PetRecord& pet);  // what to put on at once, within the gems' limit
// Of such gear, what those who fight could wear, now or later, and what its owner has made stronger.
std::set<int64_t> worthKeeping(const std::vector<Item*>& gear);

// When several pets are given their gear, the finest come first, and of those the young ones: the lowest is the first.
std::pair<int, int> turnForGear(const PetRecord& pet);
using Outfits = std::vector<std::pair<int, WornItems>>;  // by pet, in their turns
Outfits bestOutfits();                                   // of those who fight, once they wear the best of the bag
std::set<int64_t> lastingGear();                         // what they wear, or would once it is enhanced like that
int whoNeeds(Item& piece, const Outfits& outfits);       // who would put on such a piece, too; 0: nobody

std::vector<Item*> bagPieces(opItemType type);  // of that kind, the best first
