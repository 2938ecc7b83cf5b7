#pragma once

#include <string>

// Something that a floor has given besides its usual rewards. It goes by itself.
void showSkyTowerGetEnterKeyFrame(std::string title, std::string image, std::string itemName);
void showSkyTowerGetPrizeFrame(int floor);  // whose box waits for the hero now
