#pragma once

enum ArenaStorePage : int { ARENA_GOODS = 1, ARENA_PRIZES };
void showChampionStoreFrame(ArenaStorePage page);
// The red dots of the arena, and their beginning: today's star stone can be bought for the points that he has, and a
// prize can be claimed.
inline constexpr auto ARENA_TIPS = "arena", ARENA_STONE_TIPS = "arenaStone", ARENA_PRIZE_TIPS = "arenaPrize";
