#pragma once

#include <string>

#include "engine/core/Handler.h"

// Introduces a feature. With the stage that opens it, the player is told so and may ask not to hear of it again.
void showFuncTips(const std::string& function, int stage = 0, engine::Handler<> notAgain = {});
std::string funcImage(const std::string& function);
