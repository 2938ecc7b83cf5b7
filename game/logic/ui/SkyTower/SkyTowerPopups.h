#pragma once

#include <string>

#include "engine/core/Handler.h"

// Something that a floor has given besides its usual rewards. It goes by itself.
void showSkyTowerGetEnterKeyFrame(std::string title, std::string image, std::string itemName);
// Whose reward waits for the hero from now on, and what follows when he has seen that.
void showSkyTowerGetPrizeFrame(int floor, engine::Handler<> seen = {});
