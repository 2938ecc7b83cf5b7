#pragma once

#include <cstdint>

void talkWithNpc(int64_t npcId);  // about the quests that he knows of
