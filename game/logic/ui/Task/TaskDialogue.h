#pragma once

#include <cstdint>

void talkWithNpc(int64_t npc, int task);  // about one of his quests, and then about the others
