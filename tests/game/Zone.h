#pragma once

#include <cstdlib>

// While it lasts, the players live in that time zone.
class Zone {
 public:
  explicit Zone(const char* rule) { set(rule); }
  Zone(const Zone&) = delete;
  ~Zone() { set("UTC"); }
  static void set(const char* rule) {
    setenv("TZ", rule, 1);
    tzset();
  }
};

inline constexpr auto BERLIN = "CET-1CEST,M3.5.0,M10.5.0/3";
inline constexpr auto TOKYO = "JST-9";
inline constexpr auto NEW_YORK = "EST5EDT,M3.2.0,M11.1.0";
inline constexpr auto HAVANA = "CST5CDT,M3.2.0/0,M11.1.0/1";  // there summer time begins and ends at midnight
inline constexpr auto GAZA = "EET-2EEST,M3.5.6/0,M10.5.6/1";  // likewise
