#pragma once

// The hero's pets, opened from the map (1) or inside a dungeon (2), where nobody can be recruited.
void showSubordinateInfoFrame(int opener = 1);

// Pages of it for openPage: it shows a pet that can do so. Quests name them, too.
inline constexpr int TO_WAKE_A_STAR = 1, TO_AWAKEN = 2;
