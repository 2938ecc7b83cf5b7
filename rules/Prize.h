#pragma once

#include <vector>

#include "launch/framework/Fields.h"
#include "rules/SpecialItems.h"

// What somebody is given, or has to give.
struct Prize {
  int32_t entry = 0, count = 1;
  int32_t quality = 0;  // 0: as its template says
  FIELDS(entry, count, quality)
};

// From the lists in the tables, each prize with its quality behind it when that matters: {{40021, 1}, {50002, 50}}, or
// in words: {{"item", 40021, 1}, {"rmb", 50}, {"funds", 10000}}.
std::vector<Prize> prizesOf(const engine::Value& list);

std::vector<Prize> summedUp(const std::vector<Prize>& prizes);  // each thing once
