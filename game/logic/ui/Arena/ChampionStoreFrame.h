#pragma once

enum ArenaStorePage : int { ARENA_GOODS = 1, ARENA_PRIZES };
void showChampionStoreFrame(ArenaStorePage page);
// The keys of the arena's red dots: what all begin with; today's star stone can be bought for the points that he has; a
// prize can be claimed.
inline constexpr auto ARENA_TIPS = "arena", ARENA_STONE_TIPS = "arenaStone", ARENA_PRIZE_TIPS = "arenaPrize";
