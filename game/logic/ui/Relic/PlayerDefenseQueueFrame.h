#pragma once

#include <cstdint>
#include <vector>

void showPlayerDefenseQueueFrame(const std::vector<int32_t>& queue, int force);  // a lineup by its places
