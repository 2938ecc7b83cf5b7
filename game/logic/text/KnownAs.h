#pragma once

#include <cstdint>
#include <string>

// A server may know no more of a player than his number: then that stands for his name.
inline std::string knownAs(const std::string& name, int64_t id) {
  return name.empty() && id ? std::to_string(id) : name;
}
