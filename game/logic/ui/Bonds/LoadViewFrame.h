#pragma once

#include "engine/core/Handler.h"

// Hearts over the whole screen. With a delay in milliseconds it takes all touches and ends by itself; else it lets them
// through until it is hidden. Then it calls back.
void showLoadViewFrame(int delay = 0, engine::Handler<> callback = {});
