#pragma once

#include <string>

namespace wnd {

// The tip of a skill.
struct AwakeSkillHintFrame {
  virtual void showTips(const std::string& name, const std::string& image, const std::string& content, bool active = false) = 0;
};

}  // namespace wnd
