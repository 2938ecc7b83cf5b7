#pragma once

#include "realm/item/Bag.h"
#include "rules/equip/EquipRules.h"

namespace realm {

// What every work of the workshop has in common: find the piece, take the price, finish.

const EquipRules& equipRules();
void forge(ItemRecord& piece, int64_t seed);  // rolls what a new piece is worth
// The score of gear that is no legend gear: its quality alone counts.
inline int plainScore(const ItemTemplate& item) { return item.isEquip() ? item.quality * 40 : 0; }
// Nothing when the hero has no such piece of legend gear. Whatever is paid or gained may move the bag's items.
const ItemRecord* legendPiece(Session& session, int64_t id);
const ItemRecord* gearPiece(Session& session, int64_t id);  // or what a spirit or a mount wears

// Takes all of the cost or nothing, and tells the player what is short. Then the work is done, and the piece scored
// anew and sent.
bool doWork(Session& session, int64_t id, const Cost& cost, const std::function<void(ItemRecord& piece)>& work,
            const Why& why = Why::current());
// Whether the player adds a holy water of that kind; then it is part of the cost.
bool addWater(Session& session, int64_t id, int entry, Cost& cost);

// Whether this week's activity favours the work with that flag. Only then `countWork` counts it.
bool isWorkWeek(Session& session, std::string_view flag);
void countWork(Session& session, const std::string& flag, int times = 1);

}  // namespace realm
