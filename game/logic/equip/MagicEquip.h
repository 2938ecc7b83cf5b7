#pragma once

#include "game/logic/item/ItemSystem.h"
#include "rules/MagicEquip.h"

std::vector<Item*> magicBag(MagicKind kind);   // of that kind, what nobody wears
std::vector<Item*> magicWorn(MagicKind kind);  // and what somebody does

std::string GetEquipAttrRange(int entry);  // what a new piece of that kind may be worth
