#pragma once

#include "game/logic/item/ItemSystem.h"
#include "game/net/Fairy.h"
#include "rules/MagicEquip.h"

std::vector<Item*> magicBag(MagicKind kind);   // of that kind, what nobody wears
std::vector<Item*> magicWorn(MagicKind kind);  // and what somebody does

using MagicWorn = std::array<Item*, std::tuple_size_v<MagicSlots>>;  // nothing in an empty slot
MagicWorn wornByFairy(const FairyRecord& fairy);
bool isResonating(const MagicWorn& worn, int level);  // all slots are filled, and enhanced so far

std::string GetEquipAttrRange(int entry);  // what a new piece of that kind may be worth
