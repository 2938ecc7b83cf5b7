#pragma once

// Figures as people read them. Every window takes them from here, so that all look alike.

#include <cstdint>
#include <string>

std::string numberText(double value);            // "66.8": one digit behind the point at most
std::string percentText(double percent);         // "3.6%"
std::string rangeText(double low, double high);  // "18-71"
std::string shortText(int64_t count);            // "950", and "10k" where all digits would not fit a cell
std::string countText(int64_t count);            // "x950", "x10k"
std::string levelText(int64_t level);            // "Lv. 38"
std::string clockText(int64_t seconds);          // what is left: "2:05", "1:02:05", "12d 3h"
std::string dayText(int64_t time);               // "24 Nov", by this device's calendar
std::string momentText(int64_t time);            // "24 Nov, 9:05"
