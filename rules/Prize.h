#pragma once

#include <vector>

#include "launch/framework/Fields.h"
#include "rules/SpecialItems.h"

// What somebody is given, or has to give.
struct Prize {
  int32_t entry = 0, count = 1;
  int32_t quality = 0;  // 0: as its template says
  FIELDS(entry, count, quality)

  // As tables write it: {"item", 40021, 1}, with its quality behind it when that matters, {"pet", 105}, {"rmb", 50},
  // {"powder", 50}, {"fund", 50} for the legion, or coins with any other word: {"funds", 10000}. Where nothing but
  // items can stand: {40021, 1}.
  void read(const engine::Value& list);
};

int amountOf(const std::vector<Prize>& prizes, int currency);   // of money among them
std::vector<Prize> withoutMoney(std::vector<Prize> prizes);     // coins, diamonds and powder
std::vector<Prize> summedUp(const std::vector<Prize>& prizes);  // each thing once
