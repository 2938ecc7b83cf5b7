#pragma once

// The player chooses whom a skill of the wings reaches: 1 a friend, 2 an enemy, 3 either.
void showFightFunnalTargetFrame(int targetType, int skillId);
