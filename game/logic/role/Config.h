#pragma once

#include <string>

#include "launch/framework/EventManager.h"
#include "launch/framework/class.h"

// What this device remembers for the role that plays. At the title it is the one that played last.
class Config : public Singleton<Config> {
 public:
  Config();
  void setRole(const std::string& roleId);  // its digits name the file
  std::string getRoleSetting(const std::string& type, const std::string& key, const std::string& fallback = {}) const;
  void setRoleSetting(const std::string& type, const std::string& key, const std::string& value);

 private:
  std::string file_;
};

// The server's clock in seconds; every countdown and date comes from it.
int64_t GetServerTime();
void SetServerTime(int64_t seconds);  // as the server just told it

// The player's clock strikes, at midnight too. A window that shows what a day or an hour brings asks the server anew.
inline constexpr Event<NoArgs> NEW_HOUR{"NEW_HOUR"};
inline constexpr Event<NoArgs> NEW_DAY{"NEW_DAY"};          // behind the hour: for what is asked without a window
inline constexpr Event<NoArgs> HOUR_ENDS{"HOUR_ENDS"};      // within a second: prices may change then
inline constexpr Event<NoArgs> NEXT_SECOND{"NEXT_SECOND"};  // has begun

// A duration in the parts that are shown.
struct TimeParts {
  int64_t days, hours, mins, secs;
};
TimeParts simple_transform_time(int64_t seconds);
int64_t serverDay(int64_t time);  // by its number: summer time makes one longer, and one shorter
bool isSameServerDay(int64_t a, int64_t b);
