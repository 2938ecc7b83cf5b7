#pragma once

// The hero's bag. It opens out of the bag button of the main menu (1) or of the robber dungeon's menu (2).
void showItemBeiBaoFrame(int opener = 1);
