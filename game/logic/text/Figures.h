#pragma once

// Figures as people read them. Every window takes them from here, so that all look alike.

#include <cstdint>
#include <string>
#include <string_view>

std::string numberText(double value);            // "66.8": one digit behind the point at most
std::string percentText(double percent);         // "3.6%"
std::string rangeText(double low, double high);  // "18-71"
std::string shortText(int64_t count);            // "950", and "10k" where all digits would not fit a cell
std::string countText(int64_t count);            // "x950", "x10k"
std::string levelText(int64_t level);            // "Lv. 38"
std::string clockText(int64_t seconds);          // what is left: "2:05", "1:02:05", "12d 3h"
std::string dayText(int64_t time);               // "24 Nov", by this device's calendar
std::string momentText(int64_t time);            // "24 Nov, 9:05"
std::string weekdayText(int day);                // "Mon" is 1, "Sun" 7
std::string hoursText(std::string_view activity, int day = 0);  // "Mon, Fri, 20:00-20:30", by its key in the calendar;
                                                                // of all its days, or one
