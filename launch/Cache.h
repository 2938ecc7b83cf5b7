#pragma once

#include <string>

#include "launch/define.h"

// What one start notes for the next ones, in that file of a folder: that of the host, if no other one is named.
inline constexpr auto CACHE_FILE = "cache.ini";
std::string cached(const std::string& section, const std::string& key,
                   const std::string& folder = launcher().g_WritablePath);
bool cache(const std::string& section, const std::string& key, const std::string& value,
           const std::string& folder = launcher().g_WritablePath);  // false: it is not kept
