#pragma once

void showChampionPopFrame();  // the pets that defend the hero's rank
