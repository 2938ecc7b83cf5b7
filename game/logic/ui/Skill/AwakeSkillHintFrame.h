#pragma once

#include <string>

// The tip of a skill.
void showAwakeSkillHintFrame(const std::string& name, const std::string& image, const std::string& content,
                             bool active = false);
