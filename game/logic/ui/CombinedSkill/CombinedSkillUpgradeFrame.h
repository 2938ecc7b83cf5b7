#pragma once

// The strength of one combined skill.
void showCombinedSkillUpgradeFrame(int skillId, bool viewOnly);
