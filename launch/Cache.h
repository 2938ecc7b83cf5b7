#pragma once

#include <string>

// What one start notes for the next ones, in cache.ini.
std::string cached(const std::string& section, const std::string& key);
bool cache(const std::string& section, const std::string& key, const std::string& value);  // false: it is not kept
