#pragma once

#include <string>

#include "launch/framework/Fields.h"

// A feature that opens as the hero grows: at his level, and behind a stage of the campaign unless that is 0.
struct FunctionConfig {
  std::string Id;
  int level = 0, stage = 0;
  std::string title;
  FIELDS(Id, level, stage, title)
};
inline constexpr auto FUNCTIONS = "Guide/functions.csv";
inline constexpr auto ALL_FUNCTIONS = "allFunctions";  // the record of a hero for whom a developer has opened them all
