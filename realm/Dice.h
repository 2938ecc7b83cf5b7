#pragma once

#include <cstdint>
#include <map>
#include <random>
#include <source_location>
#include <string>
#include <vector>

namespace realm {

// The luck of all players. Whatever file draws has a row of numbers of its own, so that one draw more in one feature
// leaves what all others give as it was.
class Dice {
 public:
  uint32_t operator()(std::source_location drawn = std::source_location::current()) { return uint32_t(row(drawn)()); }
  std::mt19937& row(std::source_location drawn = std::source_location::current());
  // All rows begin anew: from a single number all alike, as tests want it; from several each in its own way, so that
  // nobody learns from one feature what the next one will give.
  void seed(std::vector<uint32_t> seed);

 private:
  std::vector<uint32_t> seed_{7};
  std::map<std::string, std::mt19937> rows_;  // by the name of the file, wherever its folder lies
};

}  // namespace realm
