#pragma once

void showNationWarTrainBuildFrame(int num);  // the training ground at that place of the war base
