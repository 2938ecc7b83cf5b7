#pragma once

// How legions grow: by what their members donate.
inline constexpr auto legionFunction = "FIELD_FUNC_JUNTUAN";  // which opens them for the hero
inline constexpr int legionDonation = 2000, legionDonations = 5, legionTopLevel = 15;

inline constexpr int legionGrowth = 1;  // percent of attack and health that each new level brings to its members

constexpr int legionNeeds(int level) { return level < legionTopLevel ? 40'000 * level : 0; }  // 0: it grows no more
