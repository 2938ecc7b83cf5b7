#include "realm/Dice.h"

#include <string_view>

#include "rules/ForRealm.h"
#include "rules/Secret.h"

namespace realm {

uint32_t Dice::operator()(std::source_location drawn) { return newLuck(uint32_t(rowOf(drawn)())); }

std::mt19937& Dice::row(std::source_location drawn) {
  std::mt19937& row = rowOf(drawn);
  if (ForRealm::secrets) row.seed(newLuck(0));  // or whoever has seen enough of its numbers would know the next ones
  return row;
}

std::mt19937& Dice::rowOf(const std::source_location& drawn) {
  const std::string_view path = drawn.file_name();
  const std::string file(path.substr(path.rfind('/') + 1));
  return rows_.try_emplace(file, seed_).first->second;
}

void Dice::seed(uint32_t seed) {
  seed_ = seed;
  rows_.clear();
}

}  // namespace realm
