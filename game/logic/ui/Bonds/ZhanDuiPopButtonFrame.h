#pragma once

#include <cstdint>

void showZhanDuiPopButtonFrame(int64_t id, bool isLeader);  // what to do with a member of the hero's combat team
