#include "realm/Dice.h"

#include <string_view>

namespace realm {

std::mt19937& Dice::row(std::source_location drawn) {
  const std::string_view path = drawn.file_name();
  const std::string file(path.substr(path.rfind('/') + 1));
  if (const auto found = rows_.find(file); found != rows_.end()) return found->second;
  if (seed_.size() == 1) return rows_.emplace(file, seed_.front()).first->second;
  std::vector<uint32_t> numbers = seed_;
  numbers.insert(numbers.end(), file.begin(), file.end());
  std::seed_seq seed(numbers.begin(), numbers.end());
  return rows_.emplace(file, std::mt19937(seed)).first->second;
}

void Dice::seed(std::vector<uint32_t> seed) {
  seed_ = std::move(seed);
  rows_.clear();
}

}  // namespace realm
