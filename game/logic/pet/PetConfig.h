#pragma once

#include <string>

#include "launch/framework/Fields.h"

// The pet templates. The practice realm reads the same table.
struct PetTemplate {
  int entry = 0;
  std::string Name;
  int Quality = 1, model = 0, AttackScope = 0;  // whom it hits: a lineup stands in this order
  std::string des, monologue;                   // how that reads, and what it says before a battle
  FIELDS(entry, Name, Quality, model, AttackScope, des, monologue)
};
