#pragma once

#include <iterator>

// The diamonds that a player has bought when each VIP level begins.
inline constexpr int VIP_LEVELS[] = {0, 60, 330, 1000, 2500, 5000, 10000, 20000, 40000, 80000, 120000, 160000, 200000};
inline constexpr int TOP_VIP = int(std::size(VIP_LEVELS)) - 1;

// The level that a right needs: one that nobody can reach does not compile.
consteval int fromVip(int level) { return level <= TOP_VIP ? level : throw "there is no such VIP level"; }
