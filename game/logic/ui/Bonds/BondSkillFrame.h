#pragma once

// What a bond can give the hero's pets, and how much of it has been reached.
void showZhanDuiSkillFrame(int friendShip);  // with the combat team, whose bonds add up to that
void showSouMateSkillFrame();                // with his mate
