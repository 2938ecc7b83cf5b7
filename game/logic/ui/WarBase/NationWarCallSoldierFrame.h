#pragma once

void showNationWarCallSoldierFrame(int num);  // the barracks at that place of the war base
