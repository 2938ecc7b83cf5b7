#pragma once

#include <vector>

#include "engine/gui/Controls.h"

struct SkyCloud {
  const char* image;
  engine::Rect at;  // at first
  float seconds;    // from one side to the other
  float first = 0;  // from its first place to the other side; 0: as fast as later
};

// Clouds that drift over all that a control holds, again and again, in place of those before; touches pass through.
void addCloudSky(engine::Control& over, const std::vector<SkyCloud>& clouds);
