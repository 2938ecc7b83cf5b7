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

// The fields of a piece by which messages name its words: the attribute and the value of each slot.
constexpr int appendIndexField(int slot) { return 1068 + 2 * slot; }
constexpr int appendValueField(int slot) { return 1069 + 2 * slot; }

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
  int32_t rebuild_index = 0;                         // the field of the word refined last; 0 for none
  FIELDS(baseFactorValue, cast_value, wordTable, rebuild_value, finalPromote, tempPromote, rebuild_index)

  bool waits() const { return cast_value || !rebuild_value.empty() || tempPromote.isThere(); }
  // The waiting words stand for one slot, and the player picks one of them.
  bool offersChoice() const { return rebuild_value.size() > 1 && rebuild_value[0].slot == rebuild_value[1].slot; }
};

// A piece as the formulas see it.
struct EquipPiece {
  int entry = 0, level = 1, star = 0;
  EquipBuild build;
  std::vector<int32_t> gems = {};  // by socket, 0 for an empty one
};
