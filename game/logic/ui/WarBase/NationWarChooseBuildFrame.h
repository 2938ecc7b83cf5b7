#pragma once

void showNationWarChooseBuildFrame(int num);  // what to build at that place of the war base
