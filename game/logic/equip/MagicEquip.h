#pragma once

#include "game/logic/item/ItemSystem.h"
#include "rules/MagicEquip.h"

using MagicWorn = std::array<Item*, std::tuple_size_v<MagicSlots>>;  // nothing in an empty slot
MagicWorn wornByFairy(int fairyEntryId);
bool isResonating(const MagicWorn& worn, int level);  // all slots are filled, and enhanced so far

std::string GetShortTips(const Item& item);  // what a piece gives, in a line
