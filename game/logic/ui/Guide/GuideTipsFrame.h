#pragma once

#include <string>

#include "engine/gui/Control.h"
#include "game/logic/ui/Guide/GuideAnchor.h"

// A few words: beside a control on the GuideSide that `dir` names, in a control without one, or at a place of the
// screen.
struct GuideTipsStep {
  std::string content, dir;
  int guideType = 0;  // 0: a touch closes them. Others wait for something, above 0 with all else out of reach
  engine::Point offset{100, 100};  // from the control's corner, or from the screen's
  GuideAnchor windox_pos = GuideAnchor::Center;
  std::string type = "tongYongXinXiDi_2", font = "ht_20_cc";  // the paper, and what is written on it
  float content_w = 200;                                      // the longest line
};
void showGuideTips(const GuideTipsStep& step, engine::Control* control = nullptr);
void hideGuideTips();
