#pragma once

#include <string>
#include <vector>

// While it lives, the windows that it names are hidden for a while only, and keep what the player has chosen in them.
// Who hides them so shows them again with BaseWnd::comeBack, or ends it with BaseWnd::letGo.
class SettingAside {
 public:
  explicit SettingAside(std::vector<std::string> windows);
  ~SettingAside();
  SettingAside(const SettingAside&) = delete;
  SettingAside& operator=(const SettingAside&) = delete;
  static bool holds(const std::string& window);

 private:
  std::vector<std::string> windows_;
  const SettingAside* around_;
};
