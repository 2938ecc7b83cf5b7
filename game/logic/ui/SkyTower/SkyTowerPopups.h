#pragma once

#include <string>

#include "engine/core/Handler.h"

// Something that a floor has given besides its usual rewards. It goes by itself.
void showSkyTowerGetEnterKeyFrame(std::string title, std::string image, std::string itemName);
// The floor whose reward waits for the hero from now on. `seen` follows when the player has read that.
void showSkyTowerGetPrizeFrame(int floor, engine::Handler<> seen = {});
