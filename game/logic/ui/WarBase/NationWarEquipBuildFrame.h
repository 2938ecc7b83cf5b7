#pragma once

void showNationWarEquipBuildFrame(int num);  // the weapon workshop at that place of the war base
