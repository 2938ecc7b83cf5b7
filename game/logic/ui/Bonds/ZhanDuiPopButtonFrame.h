#pragma once

#include <cstdint>

void showZhanDuiPopButtonFrame(int64_t id);  // what to do with a member of the hero's combat team
