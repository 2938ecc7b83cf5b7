#pragma once

#include <algorithm>

#include "engine/gui/Control.h"

using namespace engine;

// Shows how much of what is needed is there. Nothing needed leaves the bar empty.
inline void setBar(Draw& fill, double have, double needed) {
  fill.shownAcross = needed > 0 ? float(std::clamp(have / needed, 0.0, 1.0)) : 0;
  fill.changed();
}
