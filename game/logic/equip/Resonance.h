#pragma once

#include <string>

#include "rules/equip/EquipRules.h"

// What gear gains that is worn together, a line for each tier; those that are reached shine.
std::string resonanceText(EquipResonateType kind, const std::vector<EquipPiece>& worn);
