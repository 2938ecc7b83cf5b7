#pragma once

#include <cstdint>
#include <map>
#include <random>
#include <source_location>
#include <string>

namespace realm {

// The luck of all players. Whatever file draws has a row of numbers of its own, so that one draw more in one feature
// leaves what all others give as it was. A served realm throws anew each time: rules/Secret.h.
class Dice {
 public:
  uint32_t operator()(std::source_location drawn = std::source_location::current());
  std::mt19937& row(std::source_location drawn = std::source_location::current());
  void seed(uint32_t seed);  // all rows begin anew, as tests want it

 private:
  std::mt19937& rowOf(const std::source_location& drawn);

  uint32_t seed_ = 7;
  std::map<std::string, std::mt19937> rows_;  // by the name of the file, wherever its folder lies
};

}  // namespace realm
