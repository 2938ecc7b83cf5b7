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
// The pieces among `gear` that nobody should sell unawares: the pets who fight could wear them, now or later, or their
// owner has made them stronger.
std::set<int64_t> worthKeeping(const std::vector<Item*>& gear);
std::string whyKept(const Item& piece, const std::set<int64_t>& kept);  // as its row says where many are chosen at once

// In which order several pets are given their gear, the smallest first: the finest pets, and among equals the youngest.
std::pair<int, int> turnForGear(const PetRecord& pet);
using Outfits = std::vector<std::pair<int, WornItems>>;  // by pet, in their turns
Outfits bestOutfits();                                   // of those who fight, once they wear the best of the bag
std::set<int64_t> lastingGear();                         // what they wear, or would once it is enhanced like that
int whoNeeds(Item& piece, const Outfits& outfits);       // a pet for which it is better than its outfit; 0: none

std::vector<Item*> bagPieces(opItemType type);  // of that kind, the best first
