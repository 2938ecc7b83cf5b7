#pragma once

enum ArenaStorePage : int { ARENA_GOODS = 1, ARENA_PRIZES };
void showChampionStoreFrame(ArenaStorePage page);
bool canBuyStarStone();  // today, for the points that he has
