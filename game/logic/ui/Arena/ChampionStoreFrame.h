#pragma once

enum ArenaStorePage { ARENA_GOODS = 1, ARENA_PRIZES };
void showChampionStoreFrame(ArenaStorePage page);
