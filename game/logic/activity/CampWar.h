#pragma once

#include "game/logic/activity/Activity.h"

// The two camps of the camp war: the queen's, and the witch's.
enum CampWarSide { NVWANG = 1, MONV = 2 };

struct CampWar : Activity<CampWar> {
  bool isStart() const { return running; }
  bool running = false;
};
