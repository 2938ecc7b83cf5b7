#pragma once

#include <optional>
#include <string>

#include "engine/gui/Control.h"
#include "game/logic/ui/Guide/GuideAnchor.h"

// An animation of the guide's: over a control that it frames, beside one that it points at, or at a point.
struct AnimTipsStep {
  std::string animbox = "guideFang";
  bool loop = false;
  engine::Size size;  // beyond the control that it frames; else of the animation, where 0 is its own
  engine::Point offset;
  std::string dir;  // a GuideSide; empty: it frames the control
  GuideAnchor windox_pos = GuideAnchor::Center;
  int delayTime = 300, animSpeed = 100;  // milliseconds: until it shows, and of a picture
  int guideType = 0;                     // above 0 nothing else can be touched
  // To and fro between its place and another.
  struct Move {
    std::string target;                      // a control by its path, or
    std::optional<engine::Point> targetPos;  // a place of the screen, or
    std::optional<engine::Point> shakePos;   // so far from its own place
    int moveTime = 1000, startTime = 0;
    bool animLoop = true, backPlay = true;
  };
  std::optional<Move> moveInfo;
};
void showAnimTips(const AnimTipsStep& step, engine::Control* control = nullptr);
void hideAnimTips();
