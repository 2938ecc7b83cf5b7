#pragma once

#include <string>

#include "engine/gui/Control.h"
#include "game/logic/ui/Guide/GuideAnchor.h"

// A few words: beside a control on the GuideSide that `dir` names, or at a place of the screen. With a control and no
// side they stay there as long as it is to be seen.
struct GuideTipsStep {
  std::string content, dir;
  int guideType = 0;  // 0: a touch closes them. Others wait for something, above 0 with all else out of reach
  engine::Point offset{100, 100};
  GuideAnchor windox_pos = GuideAnchor::Center;
  std::string type = "tongYongXinXiDi_2", font = "ht_20_cc";  // the paper, and what is written on it
  float content_w = 200;                                      // the longest line
};
void showGuideTips(const GuideTipsStep& step, engine::Control* control = nullptr);
void hideGuideTips();
