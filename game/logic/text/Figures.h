#pragma once

// Figures as people read them. Every window takes them from here, so that all look alike.

#include <cstdint>
#include <ctime>
#include <span>
#include <string>
#include <string_view>

#include "engine/core/Value.h"

std::string numberText(double value, int digits = 1);     // "66.8": so many digits behind the point at most
std::string percentText(double percent, int digits = 1);  // "3.6%"
std::string rangeText(double low, double high);           // "18-71"
std::string shortText(int64_t count);                     // "950", and "10k" where all digits would not fit a cell
std::string countText(int64_t count);                     // "x950"
inline constexpr size_t PACKET_PAGE_SIZE = 9999;          // of a bag
std::string roomText(size_t items);                       // "23/9999"
std::string numeralText(int number);                      // of one in a row: the first ten have words of their own
// "Lv.38". Some windows write "Lv ", "lv: " or "LV" by themselves. That is agreed: other teams know them so.
std::string levelText(int64_t level);
std::string scoreText(int score);                                    // of gear: "Score:324"
std::string bonusText(std::string name, const std::string& amount);  // "Attack+20"
std::string clockText(int64_t seconds);                              // what is left: "00:02:05", "165:02:05"
std::string daysLeftText(int64_t seconds);                           // to the second: "03d 01:22:05"
std::string waitText(int64_t seconds);     // until what may be days away: "02:05:00", "03d 01:22:05"
std::string minutesText(int64_t seconds);  // of what is mostly less than an hour: "02:05"
std::string weekdayText(int day);          // "Mon" is 1, "Sun" 7
// "Mon, Fri, 20:00-20:30 server time", by its key in the calendar; of all its days, or one.
std::string hoursText(std::string_view activity, int day = 0);

// When something was, begins or ends, by this device's calendar. The hours of activities, and midnight, are the
// realm's: those take the `local` of the clock.
std::tm onDevice(int64_t time);

// The same in the numbers that texts are filled with. A text that takes them one by one fits any language; ours write
// what is left of a time at once, as above: "%{clock}".
engine::Value dateOf(int64_t time);        // year, month, day
engine::Value momentOf(int64_t time);      // and hour, minute
engine::Value clockOf(int64_t seconds);    // hours, minutes, seconds: "%{clock}", "%{wait}"
engine::Value minutesOf(int64_t seconds);  // minutes, seconds: "%{minutes}"
// Each part in two digits, as strftime names them: "mdHMS", or "Ymd".
engine::Value partsOf(int64_t time, std::string_view parts);

struct Figure {
  std::string_view name;
  size_t numbers;
  std::string (*write)(std::span<const engine::Value> numbers);
};
const Figure* figureNamed(std::string_view name);
