#pragma once

#include <functional>
#include <string_view>

namespace engine {

enum class LogLevel { Debug, Assert, Error, Warning };

// Writes one finished text to the log device. The text is never read as a format.
void log(LogLevel level, std::string_view text);
void setLogEnabled(bool on);

// Hears every text of this thread until it goes; tests and the picture tool look for errors with it.
class LogListener {
 public:
  explicit LogListener(std::function<void(LogLevel, std::string_view)> hear);
  ~LogListener();
  LogListener(const LogListener&) = delete;

 private:
  friend void log(LogLevel, std::string_view);
  std::function<void(LogLevel, std::string_view)> hear_;
  LogListener* next_;
};

}  // namespace engine
