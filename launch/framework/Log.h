#pragma once

#include <string>

#include "engine/core/Format.h"
#include "launch/framework/class.h"

// The client's log. A text names its place first, as class and method joined by a point, then what went wrong.
struct Log {
  template <class... Values>
  static void Debug(std::string_view text, Values&&... values) {
    if (isDebug()) write(LogLevelDebug, format(text, std::forward<Values>(values)...));
  }
  template <class... Values>
  static void Warning(std::string_view text, Values&&... values) {
    if (isDebug()) write(LogLevelWarning, format(text, std::forward<Values>(values)...));
  }
  template <class... Values>
  static void Error(std::string_view text, Values&&... values) {
    write(LogLevelError, format(text, std::forward<Values>(values)...));
  }
  // False: the text is written and the call does not return.
  template <class... Values>
  static bool Assert(bool condition, std::string_view text, Values&&... values) {
    if (!condition) fail(format(text, std::forward<Values>(values)...));
    return true;
  }
  [[noreturn]] static void throw_(const std::string& what = "programming error");
  static void SetEnable(bool on);

  static bool isDebug();  // the debug switch of "launch.ini"
  static void setDebug(bool on);

 private:
  enum Level : int { LogLevelDebug, LogLevelWarning, LogLevelError };
  static void write(Level level, const std::string& text);
  [[noreturn]] static void fail(const std::string& text);
};
