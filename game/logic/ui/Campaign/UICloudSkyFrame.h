#pragma once

#include "engine/gui/Controls.h"

void addCloudSky(engine::Control& over);  // clouds that drift over all that it holds; touches pass through them
