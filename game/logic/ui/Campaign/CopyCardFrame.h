#pragma once

// The chapter map: of the current map, or of another; open at a chapter, or at a stage that it marks. Nothing changes
// while it is shown.
void showCopyCard(int map = 0, int chapter = 0, int stage = 0);
void setCopyCardTouchMove(bool enable);  // whether a swipe turns its pages
