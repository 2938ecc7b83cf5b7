#pragma once

#include <iterator>

// The diamonds that a player has bought when each VIP level begins.
inline constexpr int VIP_LEVELS[] = {0, 60, 330, 700, 1500, 3000, 5000, 7500, 10000, 13000, 17000, 22000, 28000};
inline constexpr int TOP_VIP = int(std::size(VIP_LEVELS)) - 1;

// The level that a right needs: one that nobody can reach does not compile.
consteval int fromVip(int level) { return level <= TOP_VIP ? level : throw "there is no such VIP level"; }
