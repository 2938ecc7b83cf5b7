#pragma once

#include <vector>

#include "game/net/ItemRecord.h"

// The four pieces that one pet, a companion spirit or somebody's mounts wear, and what they gain together.
void showPetResonance(std::vector<ItemRecord> gear);
void showFairyResonance(std::vector<ItemRecord> gear);
void showRideResonance(std::vector<ItemRecord> gear);
