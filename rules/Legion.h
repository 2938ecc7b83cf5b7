#pragma once

// How legions grow: by what their members donate.
inline constexpr int legionLevel = 10;  // that a hero needs to join one
inline constexpr int legionDonation = 2000, legionDonations = 5, legionTopLevel = 15;

constexpr int legionNeeds(int level) { return level < legionTopLevel ? 40'000 * level : 0; }  // 0: it grows no more
