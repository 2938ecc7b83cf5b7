#pragma once

#include <set>
#include <vector>

#include "game/logic/item/ItemSystem.h"
#include "game/net/Pet.h"
#include "rules/PetSlots.h"

using WornItems = std::array<Item*, PET_SLOTS.size()>;  // nothing in an empty slot
WornItems wornBy(int pet);

struct BetterEquip {
  enum Why : int { EMPTY_SLOT = 2, STRONGER = 4 };  // as the hints' texts are numbered
  Why why = EMPTY_SLOT;
  Item* item = nullptr;
};
using BetterEquips = std::array<BetterEquip, PET_SLOTS.size()>;  // without an item: the slot needs nothing

BetterEquips checkEquipment(const PetRecord& pet);         // slot by slot, whatever gives the pet more power
std::vector<int64_t> bestEquipment(const PetRecord& pet);  // what to put on at once, within the gems' limit
const Item* pieceForLater(const PetRecord& pet);           // a better one that the pet may not wear yet
// Of such gear, what those who fight could wear, now or later, and what its owner has made stronger.
std::set<int64_t> worthKeeping(const std::vector<Item*>& gear);

// When several pets are given their gear, the finest come first, and of those the young ones.
std::pair<int, int> turnForGear(const PetRecord& pet);          // the lowest is the first
std::vector<int> turnsForGear(const std::vector<int>& lineup);  // all who stand in it
using Outfits = std::vector<std::pair<int, WornItems>>;         // by pet, in their turns
Outfits bestOutfits();                              // of those who fight, once they wear the best of the bag
int whoNeeds(Item& piece, const Outfits& outfits);  // who would put on such a piece, too; 0: nobody

std::vector<Item*> bagPieces(const PetRecord& pet, opItemType type);  // of that kind, the best for it first
