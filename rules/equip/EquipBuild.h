#pragma once

// What the workshop has made of a piece of legend gear: what was rolled, never what follows from that. EquipRules tells
// what it is worth.

#include <vector>

#include "launch/framework/Fields.h"

struct RolledWord {
  int32_t slot = 1, attribute = 0;  // slots count from 1
  double value = 0;
  FIELDS(slot, attribute, value)
};

struct PromoteWord {
  int32_t attribute = 0, value = 0;
  FIELDS(attribute, value)
  bool isThere() const { return attribute; }
};

// The results that wait for the player to keep or drop them stand beside what they would replace.
struct EquipBuild {
  double baseFactorValue = 1, cast_value = 0;        // the roll of the base value; the second waits unless it is 0
  std::vector<RolledWord> wordTable, rebuild_value;  // the extra words; the second waits unless it is empty
  PromoteWord finalPromote, tempPromote;             // the second waits
  int32_t rebuild_index = 0;                         // marks a piece whose words have been refined
  FIELDS(baseFactorValue, cast_value, wordTable, rebuild_value, finalPromote, tempPromote, rebuild_index)
};

// A piece as the formulas see it.
struct EquipPiece {
  int entry = 0, level = 1, star = 0;
  EquipBuild build;
};
