#pragma once

#include "game/logic/fairy/FairySystem.h"
#include "launch/ui/ui_util.h"

// A skill in a list, as far as the hero's companions have brought it, with the button "act".
inline constexpr Size SKILL_ROW{592, 124};
ElemTable fairySkillRow();

// Fills the row of a skill, which `first` names by its first level. The button shows once the companion is old enough.
void fillFairySkillRow(ElemList& elems, const FairySkillConfig& first, const FairyRecord* fairy);
