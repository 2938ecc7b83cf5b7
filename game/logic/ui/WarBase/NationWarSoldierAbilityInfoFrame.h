#pragma once

void showNationWarSoldierAbilityInfoFrame(int soldierType);  // what these troops become next
