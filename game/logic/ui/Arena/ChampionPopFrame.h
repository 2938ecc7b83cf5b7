#pragma once

void showChampionPopFrame();  // the pets that defend the hero's rank
void showRelicPopFrame();     // those that defend his relic mine, which he can leave here
