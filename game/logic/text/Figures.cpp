#include "game/logic/text/Figures.h"

#include <cmath>

#include "game/logic/text/Localize.h"
#include "launch/framework/Log.h"
#include "rules/Calendar.h"

std::string numberText(double value) {
  if (value != 0 && std::abs(value) < 0.05) return format("%.1g", value);  // something is not nothing
  std::string text = format("%.1f", std::round(value * 10) / 10);
  if (text.ends_with(".0")) text.resize(text.size() - 2);
  return text;
}

std::string percentText(double percent) { return numberText(percent) + "%"; }

std::string rangeText(double low, double high) { return numberText(low) + "-" + numberText(high); }

std::string shortText(int64_t count) {
  constexpr int64_t THOUSAND = 1000, MILLION = 1000000;
  if (count < 10 * THOUSAND) return std::to_string(count);
  return count < 10 * MILLION ? format("%dk", count / THOUSAND) : format("%dM", count / MILLION);
}

std::string countText(int64_t count) { return "x" + shortText(count); }

std::string levelText(int64_t level) { return Localize_cns("LEVEL_SHORT", level); }

std::string clockText(int64_t seconds) {
  constexpr int64_t MINUTE = 60, HOUR = 60 * MINUTE, DAY = 24 * HOUR;
  if (seconds >= DAY) return format("%dd %dh", seconds / DAY, seconds % DAY / HOUR);
  if (seconds >= HOUR) return format("%d:%02d:%02d", seconds / HOUR, seconds % HOUR / MINUTE, seconds % MINUTE);
  return format("%d:%02d", seconds / MINUTE, seconds % MINUTE);
}

std::string dayText(int64_t time) {
  const std::tm at = Engine::current().clock.local(time);
  return Localize_cns("DAY_OF_MONTH", at.tm_mday, Localize_cns("MONTH_" + std::to_string(at.tm_mon + 1)));
}

std::string momentText(int64_t time) {
  const std::tm at = Engine::current().clock.local(time);
  return format("%s, %d:%02d", dayText(time), at.tm_hour, at.tm_min);
}

std::string weekdayText(int day) {
  constexpr const char* DAYS[] = {"ZHOUYI", "ZHOUER", "ZHOUSAN", "ZHOUSI", "ZHOUWU", "ZHOULIU", "ZHOURI"};
  return Localize_cns(DAYS[day - 1]);
}

std::string hoursText(std::string_view activity, int day) {
  const CalendarRow& row = calendarRow(activity);
  std::string text;
  const auto add = [&](const std::string& part) { text += (text.empty() ? "" : Localize_cns("DOUHAO")) + part; };
  for (const int each : day ? std::vector{day} : row.weekdays()) add(weekdayText(each));
  for (const Value& time : row.times.items()) add(time.text());
  return text;
}
