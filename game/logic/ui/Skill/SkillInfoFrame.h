#pragma once

#include <string>

// Skills have three homes: the companion spirit, the wings, and all others.
enum class SkillHome { Spirit = 1, Wing, Pet };

struct SkillInfo {
  std::string name, icon, des;  // without a name: nobody knows it
};
SkillInfo skillInfo(SkillHome home, int skillId);

void showSkillInfoFrame(SkillHome home, int skillId);
