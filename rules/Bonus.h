#pragma once

#include <map>
#include <string_view>
#include <vector>

#include "launch/framework/Fields.h"

// What strengthens a pet: a PetValue by its number, and how much more of it. A fraction is a share of what the pet has.
struct Bonus {
  int attribute = 0;
  double value = 0;
  FIELDS(attribute, value)

  void read(const engine::Value& list);  // {"attack", 10}, or {1, 10}
};

// All that several give together, by attribute.
using Bonuses = std::map<int, double>;
void add(Bonuses& all, const std::vector<Bonus>& more);

int abilityNameToIndex(std::string_view name);  // 0 for an unknown one
