#pragma once

#include <optional>
#include <string>

// The tip of a skill. It says whether the skill is an active one or works by itself where that is told.
void showAwakeSkillHintFrame(const std::string& name, const std::string& image, const std::string& content,
                             std::optional<bool> active = {});
