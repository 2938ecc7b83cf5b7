#pragma once

#include <cstdint>

void showPlayerInfoFrame(int64_t roleId);  // another player's card
