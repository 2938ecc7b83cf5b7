#pragma once

void showFairyLockSkillFrame(bool unlocks);  // keeps skills in their holes, or frees all that are kept
