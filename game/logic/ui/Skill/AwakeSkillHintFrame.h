#pragma once

#include <optional>
#include <string>

// The tip of a skill, which is active or works by itself. Of others that wait for a tap in battle it says neither.
void showAwakeSkillHintFrame(const std::string& name, const std::string& image, const std::string& content,
                             std::optional<bool> active = {});
