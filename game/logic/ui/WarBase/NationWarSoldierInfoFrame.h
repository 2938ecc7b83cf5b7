#pragma once

void showNationWarSoldierInfoFrame(int num, int index);  // a training, in the training ground at that place
