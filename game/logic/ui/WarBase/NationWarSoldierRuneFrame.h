#pragma once

void showNationWarSoldierRuneFrame(int num);  // the rune hall at that place of the war base
