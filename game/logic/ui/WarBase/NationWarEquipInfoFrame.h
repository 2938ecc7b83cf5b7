#pragma once

#include "rules/NationWar.h"

void showNationWarEquipInfoFrame(int num, const GuoZhanWeaponConfig& weapon);  // made in the workshop at that place
