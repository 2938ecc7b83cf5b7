#pragma once

void showFairyPromoteFrame(int skillId);  // the price of a skill's next level; named by its first
