#pragma once

#include <string>
#include <vector>

// Somebody speaks to the hero, line by line.
struct DramaTipsStep {
  std::vector<std::string> content;
  std::string headID = "3008";  // whose figure it is, or "player"
  bool rightType = false;       // the speaker stands at the right
  float window_y = 0;
  std::string font = "ht_24_lc";
  bool clickClose = false;  // touches lead on; else it stays until somebody hides it
  int guideType = 0;        // above 0 nothing else can be touched, but for modal windows of that group
};
void showDramaTips(const DramaTipsStep& step);
