#pragma once

void showFairyPromoteFrame(int skillId);  // the price of a skill's next level; `skillId` is that of its first one
