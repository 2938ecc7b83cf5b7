#pragma once

#include <string>

#include "launch/framework/Fields.h"
#include "rules/Prize.h"

// A war formation at one level, and what the step to the next takes.
struct WarFormation {
  int type = 0, level = 0, order = 0;
  std::string icon, fName, formationAttrii, tacticsAttri;
  int sacrifieceLevel = 0;    // of the hero, for the step
  std::vector<Prize> item;    // the first pair counts
  int maxAdd = 100, add = 1;  // how much success a step needs, and what a failed attempt adds
  std::string restrain, beRestrain;
  FIELDS(type, level, order, icon, fName, formationAttrii, tacticsAttri, sacrifieceLevel, item, maxAdd, add, restrain,
         beRestrain)

  Prize cost() const { return item.empty() ? Prize{40000, 0} : item.front(); }
};
