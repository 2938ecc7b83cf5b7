#pragma once

#include "engine/gui/Controls.h"

// Clouds that drift over all that it holds; touches pass through them.
void addCloudSky(engine::Control& over, const char* image = "yunDuo");
