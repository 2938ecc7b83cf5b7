#pragma once

// The hero's pets, opened from the map (1) or inside a dungeon (2), where nobody can be recruited.
void showSubordinateInfoFrame(int opener = 1);
