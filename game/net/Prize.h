#pragma once

#include <vector>

#include "launch/framework/Fields.h"
#include "rules/SpecialItems.h"

// What somebody is given, or has to give.
struct Prize {
  int32_t entry = 0, count = 1;
  FIELDS(entry, count)
};

// From the lists of pairs in the tables: {{40020, 1}, {50002, 50}}.
inline std::vector<Prize> prizesOf(const engine::Value& pairs) {
  std::vector<Prize> prizes;
  for (const engine::Value& pair : pairs.items())
    prizes.push_back({int32_t(pair[size_t(0)].whole()), int32_t(pair[size_t(1)].whole(1))});
  return prizes;
}
